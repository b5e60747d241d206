namespace Vorn.Controller.Tests;

public class FortuneWheelTest
{
    private const uint Bread = 20, Coin = 9583, Meter = 9584, Bought = 9671;

    private readonly TestGame game = new(
        (3, """[{"i":12}, {"i":20}, {"i":100}, {"i":9583}, {"i":9584}, {"i":9671}]"""),
        (8, """
            [{"i":9664,"GainDefinitionId":9584}, {"i":30,"GainDefinitionId":20}, {"i":31,"GainDefinitionId":20},
             {"i":32,"GainDefinitionId":20}, {"i":33,"GainDefinitionId":20},
             {"i":9598,"GainAmount":3,"SubRewardsDict":{"30":2,"31":3,"32":20,"33":14}}]
            """),
        (14, """
            [{"i":60,"f":2,"OfferedDefinitionId":9583,"OfferOwnerDefinitionsIds":[9594]},
             {"i":61,"f":1,"OfferedDefinitionId":20,"OfferOwnerDefinitionsIds":[9594]}]
            """),
        (58, """[{"i":9594,"f":60}]"""));

    public FortuneWheelTest()
    {
        game.Now += 23 * TimeSpan.TicksPerHour;
        game.Frames.Update(0);
        game.Execute(new FortuneWheelStartUpNotification());
    }

    private DemandItem Wheel => game.Items.Demands.First!;

    private uint[] Prizes => [.. game.Items.Rewards.Select(prize => prize.DefinitionId)];

    [Test]
    public void ADayBeginsAtThree()
    {
        Assert.That((game.Stock(Meter), game.Stock(Coin), Wheel.DemandTimeStart), Is.EqualTo((1, 1, game.Now)));
        Assert.That(Wheel.DemandRunningDuration, Is.EqualTo(4 * TimeSpan.TicksPerHour));
        game.Book(Coin, 5);
        game.Book(Bought, 2);

        game.Wait((4 * 3600) - 1);
        Assert.That((game.Stock(Meter), game.Stock(Coin)), Is.EqualTo((1, 6)));
        game.Wait(1);
        Assert.That((game.Stock(Meter), game.Stock(Coin), game.Stock(Bought)), Is.EqualTo((2, 1, 0)));
    }

    [Test]
    public void TheMeterCountsSevenDaysWithoutAGap()
    {
        var meter = new List<long> { game.Stock(Meter) };
        for (int day = 0; day < 8; day++)
        {
            game.Wait(86400);
            meter.Add(game.Stock(Meter));
        }

        Assert.That(meter, Is.EqualTo([1, 2, 3, 4, 5, 6, 7, 1, 2]));
        game.Wait(2 * 86400);
        Assert.That(game.Stock(Meter), Is.EqualTo(1), "a day was missed");
        Assert.That(game.TakeSent<DemandCanceledNotification>(), Has.Exactly(1).Items);
    }

    [TestCase(2, 24.0)]
    [TestCase(0.8, 24.4)]
    public void AnEveningInAmericaIsADayToo(double hoursLater, double pause)
    {
        game.Wait((int)(hoursLater * 3600));
        for (int day = 2; day < 5; day++)
        {
            game.Wait((int)(pause * 3600));
            Assert.That((game.Stock(Meter), game.Stock(Coin)), Is.EqualTo((day, 1)));
        }
    }

    [TestCase(new[] { 3, 11, 13, 24 }, new[] { 1L, 2, 2, 3 }, Description = "once in the morning too")]
    [TestCase(new[] { 14, 39 }, new[] { 2L, 3 }, Description = "in the morning, then late in the evening")]
    public void WhoComesEveryDayMissesNoneInAmerica(int[] pauses, long[] days)
    {
        var meter = new List<long>();
        foreach (int hours in pauses)
        {
            game.Scores.Clear();
            game.Wait(hours * 3600);
            meter.Add(game.Stock(Meter));
            Assert.That(game.Scores, Is.Not.Empty, "it is saved");
        }

        Assert.That(meter, Is.EqualTo(days));
    }

    /// <summary>32 is large; a budget of 33.9 less 20 leaves room for prizes up to 4.</summary>
    [Test]
    public void OneLargePrizeIsFollowedBySmallOnes()
    {
        for (int day = 0; day < 20; day++)
        {
            Assert.That(Prizes, Is.SubsetOf((uint[])[30, 31, 32, 33]).And.Length.EqualTo(3));
            Assert.That(Prizes[0], Is.AnyOf(32u, 33u));
            Assert.That(Prizes[1..], Is.EquivalentTo((uint[])[30, 31]));
            game.Wait(86400);
        }

        game.Execute(new PlayerDismissRewardsNotification { ParentItem = Wheel });
        game.Wait(5);
        Assert.That(Prizes, Has.Length.EqualTo(3), "new ones came");
    }

    [TestCase(OfferState.OK, 1)]
    [TestCase(OfferState.LimitExceeded, 0)]
    public void ATurnIsPaidWithTheWheelAsOwner(OfferState state, int bread)
    {
        OfferItem? offer = null;
        game.Execute(new OfferCreateSingleNotification
        {
            Definition = game.Content.Offers[61]!,
            Callback = created => offer = created,
        });
        offer!.State = state;
        game.Execute(new BehaviourFireEventRegisteredNotification
        {
            BehaviourActor = Wheel,
            BehaviourTreeEvent = new ExecuteEvent { Item = offer },
        });
        Assert.That(game.Stock(Bread), Is.EqualTo(bread));
    }
}
