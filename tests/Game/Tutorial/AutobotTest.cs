using static Tormelin.Tests.QuestPages;

namespace Tormelin.Tests;

public sealed class AutobotTest
{
    [Test]
    public void ItAcceptsBuildsHurriesCollectsAndClaimsUntilItIsSwitchedOff()
    {
        using var game = HeadlessGame.Start();
        game.Replace(game.Building("castle01"), game.Definition<OfferDefinition>("build castle01/2"));
        long gems = game.Stock("gems");
        game.Send(new AutobotEnableNotification());
        game.Send(new AutobotEnableNotification());
        game.RunUntil(() => Quest(game, "honest_coins").ViewState == QuestViewState.Running, seconds: 10);
        game.Skip(TimeSpan.FromSeconds(20));
        game.RunUntil(() => Quest(game, "honest_coins").QuestTimeFinished > 0, seconds: 10);
        game.Send(new AutobotDisableNotification());
        game.Run(3);

        Assert.That(Count(game, "cottage01"), Is.EqualTo(1));
        Assert.That(game.Stock("gems"), Is.EqualTo(gems - 1));
        Assert.That((Quest(game, "smell_of_morning").ViewState, Count(game, "bakery01")), Is.EqualTo((QuestViewState.Running, 0)));
    }

    [Test]
    public void ItClearsOnlyWhatIsAskedFor()
    {
        using var game = HeadlessGame.Start(Newcomer.Setup);
        var player = new Newcomer(game);
        player.PlayUpTo("hats_in_the_grass");
        int mushrooms = Count(game, "shroom01");
        game.Send(new AutobotEnableNotification());
        game.RunUntil(() => Quest(game, "hats_in_the_grass").QuestTimeFinished > 0, seconds: 20);
        game.Run(0.1);
        Assert.That((Count(game, "shroom01"), player.Arrows.Count), Is.EqualTo((mushrooms - 2, 0)));
    }

    [Test]
    public void AnUpgradeBuildsWhatIsMissingAndWaitsForTheSite()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 3);
        var job = new Upgrader(game);
        Assert.That((job.Try(), Count(game, "cottage01")), Is.EqualTo((true, 1)));
        game.Run(0.2);
        Assert.That(job.Try(), Is.False);
        game.Skip(TimeSpan.FromSeconds(30));
        Assert.That((job.Try(), Count(game, "cottage01"), Count(game, "cottage01/2")), Is.EqualTo((true, 0, 1)));
    }

    [Test]
    public void GoodsAreLeftToThePlayer()
    {
        using var game = HeadlessGame.Start();
        var quest = Quest(game, "honest_coins");
        var task = quest.Definition.QuestObserveTasks[0];
        var job = new AutobotTaskJobProduce(game.Game.Mvc.View.Mediator<AutobotMediator>()!, task, quest);
        var before = (game.World.TileObjects.Count, game.Stock("coins"));
        job.Tick();
        Assert.That(((game.World.TileObjects.Count, game.Stock("coins")), job.IsFinished()), Is.EqualTo((before, false)));
    }

    private static int Count(HeadlessGame game, string name) => game.World.TileObjects.Count(item => item.Definition.Name == name);

    private sealed class Upgrader(HeadlessGame game)
        : AutobotTaskJobBase(game.Game.Mvc.View.Mediator<AutobotMediator>()!, null!, Quest(game, "bigger_boots"))
    {
        public bool Try() => Upgrade(game.Definition<TileObjectDefinition>("cottage01"));
    }
}
