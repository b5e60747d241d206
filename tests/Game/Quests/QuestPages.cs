namespace Tormelin.Tests;

internal sealed class QuestPages : IPages
{
    public const string Book = "popup_quest_book", Description = "popup_story_item_description", Tasks = "popup_story_item_tasks";
    public const string Outro = "popup_story_item_outro", Reward = "popup_reward_story";
    public const string LevelUp = "popup_reward_level_up", Award = "popup_reward_achievement";

    public static readonly GameSetup Story = new() { TellsStory = true, KeepsGreetings = true };

    public IEnumerable<Page> Pages =>
    [
        new(Book, OpenBook),
        new(Book + "-two", game => OpenBook(game, 8, "wishes", "donkeys_list")),
        new(Book + "-three", game => OpenBook(game, 8, "wishes", "donkeys_list", "feast")),
        new(Book + "-many", game => OpenBook(game, 8, "wishes", "donkeys_list", "feast", "sixty_years_of_post", "hens", "apples", "sails")),
        new(Book + "-pause", game => OpenEmptyBook(game, level: 17)),
        new(Book + "-end", game => OpenEmptyBook(game, level: 30)),
        new(Description, _ => { }) { Setup = Story },
        new(Tasks, game => Open(game, "honest_coins", Tasks)),
        new(Tasks + "-delivery", game => Open(game, "boat_that_sniffs", Tasks, ("bread", 40))),
        new(Tasks + "-feast", game => Open(game, "feast", Tasks, ("bread", 8))),
        new(Outro, game => Open(game, "smell_of_morning", Outro)),
        new(Reward, game => Open(game, "long_planks", Reward)),
        new(Reward + "-thing", game => Open(game, "dry_feet", Reward)),
        new(LevelUp, game => Earn(game, "xp", 25)) { Setup = Story },
        new(LevelUp + "-many", game => Celebrate(game, "levels", 4)) { Setup = new() { Level = 6 } },
        new(Award, game => Earn(game, "bread", 20)) { Setup = Story },
    ];

    public static QuestItem Quest(HeadlessGame game, string name) =>
        game.World.Quests.GetSnapshot().First(quest => quest.Definition.Name == name || quest.Definition.Name == $"quest {name}");

    /// <summary>Counts the quest before it as done, and takes on this one.</summary>
    public static QuestItem BeginAfter(HeadlessGame game, string name, string earlier)
    {
        var (before, quest) = (Quest(game, earlier), Quest(game, name));
        CountAsDone(game, before);
        game.Give("coins");
        game.RunUntil(() => quest.ViewState is QuestViewState.Unaccepted or QuestViewState.Running);
        game.Run(1);
        game.CloseWindows();
        if (quest.ViewState == QuestViewState.Unaccepted)
        {
            Open(game, name, Tasks);
            game.Window(Tasks).Click("accept");
            game.RunUntil(() => quest.ViewState == QuestViewState.Running);
            game.Run(1);
            game.CloseWindows();
        }

        return quest;
    }

    public static void OpenEmptyBook(HeadlessGame game, int level)
    {
        foreach (var quest in game.World.Quests.GetSnapshot().Where(quest => quest.Definition.Family == Family.QuestStory))
        {
            CountAsDone(game, quest);
            game.Execute(new QuestSetViewStateNotification { QuestItem = quest, ViewState = QuestViewState.Completed });
        }

        game.SetStock("level", level);
        OpenBook(game);
    }

    private static void CountAsDone(HeadlessGame game, QuestItem quest)
    {
        (quest.QuestTimeStart, quest.QuestTimeFinished, quest.QuestFinishedCount) = (1, game.World.CurrentTick, 1);
        quest.QuestResult = true;
    }

    /// <summary>With these quests alone: a new one, one that is done, then those under way.</summary>
    public static void OpenBook(HeadlessGame game, int bread, params string[] quests)
    {
        game.SetStock("bread", bread);
        Show("one_warm_window", QuestViewState.Completed);
        for (int i = 0; i < quests.Length; i++)
            Show(quests[i], i == 0 ? QuestViewState.Unaccepted : i == 1 ? QuestViewState.Yield : QuestViewState.Running);
        OpenBook(game);

        void Show(string quest, QuestViewState state) =>
            game.Execute(new QuestSetViewStateNotification { QuestItem = Quest(game, quest), ViewState = state });
    }

    public static void OpenBook(HeadlessGame game) => game.Window("hud_base").Click("book/button");

    /// <summary>As the bubble of an errand does.</summary>
    public static void Open(HeadlessGame game, string quest, string window, params (string Good, long Amount)[] stocks)
    {
        foreach (var (good, amount) in stocks)
            game.SetStock(good, amount);
        game.Send(new ScenicOpenQuestItemNotification { QuestItem = Quest(game, quest), Asset = window["popup_".Length..] });
    }

    /// <summary>Shows the window of a tier, whether it is reached or not.</summary>
    public static void Celebrate(HeadlessGame game, string achievement, int tier)
    {
        var quest = Quest(game, achievement);
        game.Game.Mvc.View.Mediator<ScenicRewardMediator>()!.Open(
            quest, quest.Definition.QuestObserveTasks[tier], achievement == "levels" ? "reward_level_up" : "reward_achievement");
    }

    private static void Earn(HeadlessGame game, string good, long amount)
    {
        game.Window(Description).Click("shut");
        game.Give(good, amount);
    }
}
