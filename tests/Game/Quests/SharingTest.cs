using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

/// <summary>The windows have no button for it, so the tests raise its event; a network that answers as told takes the posts.</summary>
public sealed class SharingTest
{
    [TestCase(SocialResult.Success, 4)]
    [TestCase(SocialResult.Cancel, 0)]
    public void PostOfALevelPaysATenthOfItsCoinsOnce(SocialResult result, int bonus)
    {
        using var game = HeadlessGame.Start();
        var posts = TakePosts(game);
        var mediator = game.Game.Mvc.View.Mediator<ScenicRewardMediator>()!;
        long coins = game.Stock("coins"), gems = game.Stock("gems");
        for (int i = 0; i < 2; i++)
        {
            Celebrate(game, "levels", 0);
            game.Window(LevelUp);
            mediator.HandleCustomEvent(null, new(ViewEventAction.Buy));
        }

        posts.Single().Callback!(result);

        Assert.That(game.IsOpen(LevelUp), Is.False);
        Assert.That((game.Stock("coins"), game.Stock("gems")), Is.EqualTo((coins + bonus, gems)));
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

    private static List<SocialPublishMessageNotification> TakePosts(HeadlessGame game)
    {
        var network = new Network();
        game.Game.Mvc.Controller.RemoveCommands([SocialPublishMessageNotification.ID]);
        game.Game.Mvc.Controller.RegisterCommand(SocialPublishMessageNotification.ID, network);
        return network.Posts;
    }

    private sealed class Network : ICommand
    {
        public IController Controller { get; set; } = null!;

        public IModel Model { get; set; } = null!;

        public List<SocialPublishMessageNotification> Posts { get; } = [];

        public void Execute(IControllerNotification notification) => Posts.Add((SocialPublishMessageNotification)notification);
    }
}
