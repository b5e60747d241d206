using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class ConstructionTest
{
    private const uint Site = 1, Hut = 2, House = 3, AtOnce = 4, Gift = 13;

    // Building pays 1 coin at the start and 10 at the end, and lends a gift; tearing down pays 100 and 1000.
    private readonly TestGame game = new(
        (3, """[{"i":12},{"i":13}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":12},{"i":21,"GainDefinitionId":12,"GainAmount":10},{"i":22,"GainDefinitionId":12,"GainAmount":100},
             {"i":23,"GainDefinitionId":12,"GainAmount":1000},{"i":24,"GainDefinitionId":13}]
            """),
        (5, """
            [{"i":1,"f":"TileObjectBuildingSites"},
            {"i":2,"f":"IdleBuildingDecorations","ConstructTimeDuration":3600,"ConstructStartRewardsIds":[20],
            "ConstructFinishRewardsIds":[21],"ConstructFinishRewardLoansIds":[24],"DestructStartRewardsIds":[22],
            "DestructFinishRewardsIds":[23],"DestructTimeDuration":60},
            {"i":3,"f":"IdleBuildingDecorations","ConstructTimeDuration":60},
            {"i":4,"f":"IdleBuildingDecorations","ConstructStartRewardsIds":[20],"ConstructFinishRewardsIds":[21]}]
            """),
        Playfields,
        Ground);

    [Test]
    public void TakesItsTimeAndPaysAtBothEnds()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Constructing, 1)));
        game.Wait(3599);
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Constructing, 1)));

        // The end counts from the clock, not from the frame that notices it.
        game.Wait(86400);
        game.Wait();
        Assert.That((hut.ViewState, game.Stock(Coins), game.Stock(Gift)), Is.EqualTo((TileObjectViewState.Idle, 11, 1)));
        Assert.That(hut.ConstructTimeFinished, Is.EqualTo(GameTime.AddSeconds(TestGame.Start, 3600)));

        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = hut });
        Assert.That((game.Stock(Coins), game.Stock(Gift)), Is.EqualTo((11, 0)), "what was lent goes with it");
    }

    [Test]
    public void MayTakeNoTime()
    {
        Assert.That(game.Place<TileObjectItem>(AtOnce).ViewState, Is.EqualTo(TileObjectViewState.Idle));
        Assert.That(game.Stock(Coins), Is.EqualTo(11));
    }

    [TestCase(0.5f, BoostEvent.BoostType.Percentage, 1800)]
    [TestCase(600f, BoostEvent.BoostType.Seconds, 3000)]
    [TestCase(2f, BoostEvent.BoostType.Percentage, 0)]
    public void IsShortenedButNeverEndsInThePast(float factor, BoostEvent.BoostType type, int secondsLeft)
    {
        var hut = game.Place<TileObjectItem>(Hut);
        game.Fire(hut, new BoostEvent { BoostFactor = factor, Type = type });
        Assert.That(hut.ConstructTimeFinish, Is.EqualTo(GameTime.AddSeconds(game.Now, secondsLeft)));
        Assert.That(hut.ConstructBoostedCount, Is.EqualTo(1));
        Assert.That(hut.ViewState == TileObjectViewState.Idle, Is.EqualTo(secondsLeft == 0));
    }

    [Test]
    public void RemembersTheFirstBuildingOfTheLineButNotItsSite()
    {
        var site = game.Place<TileObjectItem>(Site);
        game.Wait(10);
        var hut = Build(Hut, site);
        game.Wait(3600);
        long built = game.Now;
        Assert.That((hut.ConstructInitialTimeFinished, hut.ConstructVanillaTimeFinished), Is.EqualTo((built, built)));

        var house = Build(House, hut);
        game.Wait(60);
        Assert.That((house.ConstructInitialTimeFinished, house.ConstructVanillaTimeFinished), Is.EqualTo((0, built)));

        TileObjectItem Build(uint definition, TileObjectItem predecessor)
        {
            game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = predecessor });
            var building = game.Book<TileObjectItem>(definition);
            building.UpgradeFromItems.TryAdd(predecessor);
            game.Move(building, 5, 5, game.Playfield());
            return building;
        }
    }

    [Test]
    public void ADemolitionCanBeHurried()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        game.Wait(3600);
        game.Fire(hut, new RemoveEvent());
        game.Fire(hut, new BoostEvent { BoostFactor = 0.5f });
        Assert.That((hut.DestructTimeFinish, hut.DestructBoostedCount), Is.EqualTo((GameTime.AddSeconds(game.Now, 30), 1)));
        game.Fire(hut, new BoostEvent { BoostFactor = 1 });
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Destructed, 1111)));
    }

    [Test]
    public void ADemolitionCanBeCancelledUntilItEnds()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        game.Fire(hut, new RemoveEvent());
        Assert.That(hut.ViewState, Is.EqualTo(TileObjectViewState.Constructing), "not before it is built");
        game.Wait(3600);

        game.Fire(hut, new RemoveEvent());
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Destructing, 111)));
        game.Fire(hut, new RemoveEvent());
        game.Wait(60);
        Assert.That(hut.ViewState, Is.EqualTo(TileObjectViewState.Idle));
        game.Fire(hut, new RemoveEvent());
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Destructing, 111)));

        game.Wait(60);
        Assert.That((hut.ViewState, game.Stock(Coins)), Is.EqualTo((TileObjectViewState.Destructed, 1111)));
        game.Fire(hut, new RemoveEvent());
        game.Wait();
        Assert.That(hut.ViewState, Is.EqualTo(TileObjectViewState.Destructed));
    }
}
