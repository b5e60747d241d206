namespace Vorn.Controller.Tests;

public class DemandTest
{
    private const uint Coins = 12, Wheat = 20, Experience = 14;

    private readonly TestGame game = new(
        (3, """[{"i":12}, {"i":14}, {"i":20}, {"i":21}, {"i":100}]"""),
        (8, """
            [{"i":30,"GainDefinitionId":14,"GainAmount":1}, {"i":31,"GainDefinitionId":14,"GainAmount":2},
             {"i":32,"GainDefinitionId":14,"GainAmount":3}]
            """),
        (9, """[{"i":40,"FeeDefinitionId":20,"FeeAmount":12}, {"i":41,"FeeDefinitionId":21,"FeeAmount":12}]"""),
        (10, """[{"i":50,"f":46,"ObserveDefinitionsIds":[100],"ObserveMinimumAmount":1}]"""),
        (14, """
            [{"i":60,"f":47,"OfferedDefinitionId":12,"OfferedAmount":36,"OfferOwnerDefinitionsIds":[70],"RequirementsIds":[50],
             "OfferChargeDefinitionsIds":[40],"Limit":5},
             {"i":61,"f":47,"OfferedDefinitionId":12,"OfferedAmount":36,"OfferOwnerDefinitionsIds":[70],"RequirementsIds":[50],
             "OfferChargeDefinitionsIds":[41],"Limit":5}]
            """),
        (58, """[{"i":69,"f":60}, {"i":70,"f":59,"DemandExecuteRewardsDict":{"30":500,"31":10,"32":20}}]"""),
        (59, """[{"i":9365}]"""));

    public DemandTest()
    {
        // The wheel's order is none that could be served.
        game.Book(69);
        game.Book(100);
        game.Execute(new DemandStartupNotification());
    }

    private DemandItem Order => game.Items.Demands.GetEntryByDefinition(70)!;

    [Test]
    public void AnOrderForAnotherLevelIsOnlyDrawn()
    {
        var (balancing, promised) = (new Balancing(), game.Items.Rewards.Count);
        double total = game.Demands.FakeCreateDemandOffersAndRewards(Order, 3, balancing);
        game.Player.Commit();
        Assert.That((balancing.Level, balancing.Scores.Count, balancing.SelectedScores.Count), Is.EqualTo((3, 6, 2)));
        Assert.That((balancing.MinScore, balancing.MaxScore), Is.EqualTo((20.5, 23.5)));
        Assert.That(total, Is.InRange(41, 47));
        Assert.That((balancing.Reward!.Id, game.Items.Rewards.Count, game.Items.DemandOffers.Count), Is.EqualTo((32, promised + 1, 2)));
    }

    [Test]
    public void TheReportHasFiftyOrdersForEachLevel()
    {
        string file = Path.GetTempFileName();
        DemandReport.WriteDebugBalancingData(game.Content, file);
        string[] lines = File.ReadAllLines(file);
        File.Delete(file);
        Assert.That(lines[..3], Is.EqualTo(["EXAMPLES", "", "LEVEL 7"]));
        Assert.That(lines[3..53], Is.All.Matches(@"^ -> Score: 2/3, \d+"));
        Assert.That(lines[^51], Is.EqualTo("LEVEL 40"));
    }

    [Test]
    public void ACustomerIsThankedAndComesBack()
    {
        Assert.That(game.Items.Demands.Count, Is.EqualTo(2));
        Assert.That(Order.ViewState, Is.EqualTo(DemandViewState.Running));
        Assert.That(Order.DemandTimeFinish, Is.EqualTo(After(17)));
        Assert.That(Order.DemandOffers.Select(line => line.DemandOfferDefinitionId), Is.EquivalentTo([60, 61]));

        var first = Order.DemandOffers.First!;
        Fire(new ExecuteEvent { Item = first });
        Assert.That(first.DemandOfferExecuted, Is.False, "there is no wheat");
        Fire(new ApplyEvent());
        Assert.That(Order.DemandExecutedCount, Is.Zero);

        game.Book(Wheat, 12);
        game.Book(Wheat + 1, 12);
        foreach (var line in Order.DemandOffers)
            Fire(new ExecuteEvent { Item = line });
        Fire(new ExecuteEvent { Item = first });
        Assert.That((game.Stock(Wheat), game.Stock(Coins)), Is.EqualTo((0, 72)));
        Assert.That(Order.ViewState, Is.EqualTo(DemandViewState.Complete));

        // The reward waits longer than the customer would have.
        game.Wait(18 * 3600);
        Fire(new ApplyEvent());
        Assert.That((game.Stock(Experience), Order.DemandExecutedCount), Is.EqualTo((3, 1)));
        Assert.That((Order.DemandTimeStart, Order.DemandTimeFinish), Is.EqualTo((After(22), After(39))));
        Assert.That(game.Items.DemandOffers.Count, Is.EqualTo(2), "the old lines are gone");
        game.Wait();
        Assert.That(Order.ViewState, Is.EqualTo(DemandViewState.Waiting));

        Fire(new BoostEvent { BoostFactor = 0.25f });
        Assert.That(Order.DemandTimeStart, Is.EqualTo(After(21)));
        Fire(new BoostEvent { BoostFactor = 1 });
        Assert.That((Order.DemandTimeStart, Order.DemandTimeFinish), Is.EqualTo((After(18), After(35))));
    }

    [Test]
    public void WhoeverIsSentAwayReturnsInTheirRhythm()
    {
        game.Wait(1 * 3600);
        Fire(new CancelEvent());
        Assert.That(Order.ViewState, Is.EqualTo(DemandViewState.Canceled));
        Assert.That((Order.DemandTimeStart, Order.DemandTimeFinish), Is.EqualTo((After(5), After(22))));
        Assert.That(game.Items.Rewards.Count, Is.EqualTo(1), "the old promise is forgotten");

        // Nine hours into the second cycle that nobody has seen.
        game.Wait(51 * 3600);
        Assert.That((Order.DemandTimeStart, Order.DemandTimeFinish), Is.EqualTo((After(47), After(64))));
        game.Wait();
        Assert.That((Order.ViewState, game.Stock(Experience)), Is.EqualTo((DemandViewState.Running, 0)));
    }

    [Test]
    public void ALoadedOrderGetsItsOffersBack()
    {
        var order = Order;
        var (finish, lines) = (order.DemandTimeFinish, order.DemandOffers.ToArray());
        lines[0].DemandOfferOfferItem = null;
        game.Wait(60);
        Assert.That((order.IsSetup(), order.DemandTimeFinish), Is.EqualTo((true, finish)));
        Assert.That(order.DemandOffers, Is.EqualTo(lines));

        // The next version of the game does not know these goods.
        lines[0].DemandOfferDefinitionId = 99;
        lines[0].DemandOfferOfferItem = null;
        game.Wait(60);
        Assert.That((order.IsSetup(), order.DemandOffers.Contains(lines[0])), Is.EqualTo((true, false)));
        Assert.That(game.Items.Rewards.Count, Is.EqualTo(1));
    }

    private static long After(int hours) => TestGame.Start + (hours * TimeSpan.TicksPerHour);

    private void Fire(IBehaviourTreeEvent treeEvent) => game.Execute(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = Order, BehaviourTreeEvent = treeEvent });
}
