using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

/// <summary>Where the answer matters, a network that answers as told takes the posts.</summary>
public sealed class SharingTest
{
    [Test]
    public void WhoTellsAFriendCanPasteItAndGetsATenthOfTheCoinsAgain()
    {
        using var game = HeadlessGame.Start();
        long coins = game.Stock("coins");
        Celebrate(game, "levels", 0);
        game.Window(LevelUp).Click("tell");
        game.Run(0.5);
        Assert.That(game.Backend.Clipboard, Is.EqualTo(
            "Something to celebrate in Tormelin – My castle has a new lit window. Come and wave!"));
        Assert.That((game.IsOpen(LevelUp), game.Stock("coins")), Is.EqualTo((false, coins + 4)));

        Open(game, "long_planks", Reward);
        var reward = game.Window(Reward);
        // The rules take this back within half a second.
        game.Execute(new QuestSetViewStateNotification { QuestItem = Quest(game, "smell_of_morning"), ViewState = QuestViewState.Yield });
        reward.Click("tell");
        game.Window(Outro);
        Assert.That(game.Backend.Clipboard, Does.Contain("Long planks"));
        Assert.That(game.IsOpen(Reward), Is.False);
    }

    [TestCase(SocialResult.Success, 4)]
    [TestCase(SocialResult.Cancel, 0)]
    public void PostOfALevelPaysATenthOfItsCoinsOnce(SocialResult result, int bonus)
    {
        using var game = HeadlessGame.Start();
        var posts = TakePosts(game);
        long coins = game.Stock("coins"), gems = game.Stock("gems");
        for (int i = 0; i < 2; i++)
        {
            Celebrate(game, "levels", 0);
            game.Window(LevelUp).Click("tell");
        }

        posts.Single().Callback!(result);

        Assert.That(game.IsOpen(LevelUp), Is.False);
        Assert.That((game.Stock("coins"), game.Stock("gems")), Is.EqualTo((coins + bonus, gems)));
    }

    [Test]
    public void APostThatFailsToGoOutDoesNotBlockTheNext()
    {
        using var game = HeadlessGame.Start();
        var mediator = game.Game.Mvc.View.Mediator<ScenicRewardMediator>()!;
        Celebrate(game, "levels", 0);
        game.Window(LevelUp);
        TakePosts(game, fails: true);
        Assert.That(mediator.Publish, Throws.Exception);
        var posts = TakePosts(game);
        mediator.Publish();
        Assert.That(posts, Has.Count.EqualTo(1));
    }

    [Test]
    public void AnAwardThatAGamesServiceShowsOpensNoWindow()
    {
        using var game = HeadlessGame.Start(Story);
        game.Window(Description).Click("shut");
        var (levels, oven) = (Quest(game, "levels"), Quest(game, "achievement warm_oven"));
        var mapping = new Dictionary<uint, string> { [levels.Definition.Id] = "levels" };
        var mediator = new ScenicRewardMediator(new DefaultRewardBehaviour(), null, mapping);
        game.Game.Mvc.View.RemoveMediator<ScenicRewardMediator>();
        game.Game.Mvc.View.RegisterMediator(mediator);
        mediator.Load();
        foreach (var quest in new[] { levels, oven })
            mediator.Model.RequireProxy<QuestProxy>().TaskFinished(quest.Definition.QuestObserveTasks[0], quest);
        game.Window(Award);
        Assert.That(game.IsOpen(LevelUp), Is.False);
    }

    [Test]
    public void PostOfAQuestNamesIt()
    {
        using var game = HeadlessGame.Start();
        var posts = TakePosts(game);
        long coins = game.Stock("coins");
        game.Game.Mvc.View.Mediator<ScenicQuestMediator>()!
            .HandleCustomEvent(null, new(ViewEventAction.Buy, "", Quest(game, "one_warm_window")));
        posts.Single().Callback!(SocialResult.Success);

        Assert.That(posts[0].PublishEntity.Message, Does.Contain("One warm window"));
        Assert.That(game.Stock("coins") - coins, Is.InRange(4, 5));
    }

    private static List<SocialPublishMessageNotification> TakePosts(HeadlessGame game, bool fails = false)
    {
        var network = new Network(fails);
        game.Game.Mvc.Controller.RemoveCommands([SocialPublishMessageNotification.ID]);
        game.Game.Mvc.Controller.RegisterCommand(SocialPublishMessageNotification.ID, network);
        return network.Posts;
    }

    private sealed class Network(bool fails) : ICommand
    {
        public IController Controller { get; set; } = null!;

        public IModel Model { get; set; } = null!;

        public List<SocialPublishMessageNotification> Posts { get; } = [];

        public void Execute(IControllerNotification notification) =>
            Posts.Add(fails ? throw new InvalidOperationException("No network.") : (SocialPublishMessageNotification)notification);
    }
}
