namespace Tormelin.Tests;

public sealed class ErrandTest : IDisposable
{
    private readonly HeadlessGame game = Town.Start(level: 1);

    private CharacterDisplayObject? Tilda =>
        game.Seen<CharacterDisplayObject>().SingleOrDefault(figure => figure.Object.Name.StartsWith("tilda", StringComparison.Ordinal));

    public void Dispose() => game.Dispose();

    [Test]
    public void TildaWalksWithHerErrandUntilItIsDoneAlsoAfterARestart()
    {
        Assert.That(Tilda, Is.Null);
        Quest("something_useless").QuestTimeFinished = game.World.CurrentTick;
        game.SetStock("level", 4);
        Expect("citizen_story01", "story_item_description");
        game.Restart();
        Expect("citizen_story01", "story_item_description");

        game.Fire(Errand(), new ApplyEvent());
        Expect("citizen_story_running01", "story_item_tasks");
        game.Give("bread", 4);
        game.Restart();
        Expect("citizen_story_running01", "story_item_tasks");

        var task = Errand().Definition.QuestObserveTasks[0];
        var delivery = game.Offer(task.GetOwningOffersByFamily(Family.OfferQuestTask)[0].Name);
        game.Execute(new QuestTaskOfferExecuteNotification { TaskDefinition = task, ParentQuestItem = Errand(), OfferItem = delivery });
        Expect("citizen_story_yield01", "story_item_outro");

        game.Fire(Errand(), new ApplyEvent());
        game.RunUntil(() => Tilda == null, seconds: 5);
        var icons = Town.Icons().Select(icon => icon.Name).ToList();
        Assert.That(icons, Has.One.StartsWith("effect_story_npc01").And.One.StartsWith("sprite_reward_jumping"));
        Assert.That(icons, Has.None.StartsWith("citizen_story"));

        QuestItem Errand() => Quest("crumbs_for_the_ducks");

        QuestItem Quest(string name) => game.World.Quests.Single(quest => quest.Definition.Name == $"quest {name}");

        void Expect(string bubble, string window)
        {
            game.Run(1);
            Assert.That(Tilda?.Bubble(), Is.EqualTo(bubble), $"the errand is {Errand().ViewState}");
            game.Run(0.5);
            game.CloseWindows();
            var listener = new Listener();
            game.Game.Mvc.View.RegisterMediator(listener);
            game.Tap(Tilda!);
            game.RunUntil(() => listener.Asked != null, seconds: 1);
            Assert.That((listener.Asked!.Asset, listener.Asked.QuestItem), Is.EqualTo((window, Errand())));
            game.Game.Mvc.View.RemoveMediator<Listener>();
            game.Run(0.5);
            game.CloseWindows();
        }
    }

    private sealed class Listener : ScenicMediator<Listener>
    {
        public ScenicOpenQuestItemNotification? Asked { get; private set; }

        public override void OnRegister() => View.RegisterObserver(this, [ScenicOpenQuestItemNotification.ID]);

        public override void HandleNotification(IViewNotification notification) => Asked = (ScenicOpenQuestItemNotification)notification;
    }
}
