/*
 * Runs offers through creation, purchase and refund against a small JSON content held in memory.
 * Create sends one notification and hands back the offer that arrives in its callback; Buy
 * executes that offer and returns the items booked for it. The tests compare offer states, stocks
 * and sent notifications with numbers worked out from the content. Those numbers count from an
 * empty stock, so each case needs a game that no other case has used.
 */
namespace Vorn.Controller.Tests;

public class OfferTest
{
    private const uint Coins = 1, Wood = 2, House = 10, Rich = 31;

    // A house costs 10 coins, 4 of them as a deposit, and lends a hut; there may be three.
    private readonly TestGame game = new(
        (3, """[{"i":1},{"i":2,"StockMaxLimit":20},{"i":3}]"""),
        (5, """[{"i":10,"Limit":3,"LoansIds":[22]},{"i":11},{"i":12,"LoansIds":[23]},{"i":13,"RequirementsIds":[30]}]"""),
        (8, """
            [{"i":20,"GainDefinitionId":3}, {"i":21,"GainDefinitionId":12}, {"i":22,"GainDefinitionId":11}, {"i":23,"GainDefinitionId":12}]
            """),
        (9, """
            [{"i":40,"FeeDefinitionId":1,"FeeAmount":6}, {"i":41,"f":"ChargeBailment","FeeDefinitionId":1,"FeeAmount":4},
             {"i":42,"FeeDefinitionId":10}]
            """),
        (10, """[{"i":30,"ObserveDefinitionsIds":[1],"ObserveMinimumAmount":1000}]"""),
        (14, """
            [{"i":50,"OfferedDefinitionId":10,"OfferChargeDefinitionsIds":[40,41],"OfferExecutedRewardsIds":[20]},
             {"i":51,"OfferedDefinitionId":10,"RequirementsIds":[30]}, {"i":52,"OfferedDefinitionId":13},
            {"i":53,"OfferedDefinitionId":10,"OfferChargeDefinitionsIds":[40,41,42],"OfferExecutedRewardsIds":[21]},
            {"i":54,"OfferedDefinitionId":2,"OfferedAmount":15}, {"i":55,"OfferedDefinitionId":999,"OfferChargeDefinitionsIds":[40]}]
            """));

    /// <summary>
    /// A house costs 6 + 4 = 10 coins, so 10 buy one, while 19 fall short of the 20 for two. Four
    /// houses exceed the limit of 3 although 99 coins would pay for them, and an offset of -4 lets
    /// them through. Offer 51 also asks for four, yet reports its unmet requirement of 1000 coins,
    /// so requirements outrank the limit. In 52 the requirement hangs on the offered building 13,
    /// not on the offer. A count of 0 and the undefined id 999 both give Unknown.
    /// </summary>
    [TestCase(50u, 1, 10, 0, ExpectedResult = OfferState.OK)]
    [TestCase(50u, 0, 10, 0, ExpectedResult = OfferState.Unknown)]
    [TestCase(50u, 2, 19, 0, ExpectedResult = OfferState.NoChargeBalance)]
    [TestCase(50u, 4, 99, 0, ExpectedResult = OfferState.LimitExceeded)]
    [TestCase(50u, 4, 99, -4, ExpectedResult = OfferState.OK)]
    [TestCase(51u, 4, 99, 0, ExpectedResult = OfferState.NoRequirements)]
    [TestCase(52u, 1, 99, 0, ExpectedResult = OfferState.NoOfferedRequirements)]
    [TestCase(55u, 1, 99, 0, ExpectedResult = OfferState.Unknown)]
    public OfferState IsJudged(uint definition, int count, long coins, int limitOffset)
    {
        game.Book(Coins, coins);
        return Create(definition, (ushort)count, limitOffset).State;
    }

    /// <summary>
    /// Two houses use up all 20 coins. The callback's list holds both houses and then the hut that
    /// each lends, while the two units paid by reward 20 show up in the stock alone.
    /// </summary>
    [Test]
    public void ChargesAndGrantsOnce()
    {
        game.Book(Coins, 20);
        var offer = Create(50, 2);
        game.TakeSent();
        var booked = Buy(offer);

        Assert.That(booked.Select(item => item.DefinitionId), Is.EqualTo([House, House, 11u, 11u]));
        Assert.That((game.Stock(Coins), game.Stock(3)), Is.EqualTo((0, 2)));
        // Each booked item is announced on its own, with the index it has in the callback's list.
        Assert.That(
            game.TakeSent<OfferExecutedNotification>().Select(sent => (sent.BookedItem!, sent.Index)),
            Is.EqualTo(booked.Select((item, index) => (item, index))));
        Assert.That(() => Buy(offer), Throws.TypeOf<OfferModuleException>().With.Message
            .EqualTo("Execute offer failed: Given offer was already executed"));
    }

    /// <summary>
    /// The bought house keeps its deposit of 4 coins. Traded in, it lowers the next bill from 10 to
    /// 6; debited, it returns the 4 coins to a stock that the purchase had emptied.
    /// </summary>
    [Test]
    public void DepositsComeBackWithTheHouseOrPayForTheNext()
    {
        game.Book(Coins, 10);
        var house = Buy(Create(50))[0];
        Assert.That(Create(50, tradeIn: house).Invoices.Single().TotalFeeAmount, Is.EqualTo(6));

        game.Execute(new PlayerDebitSingleNotification { ItemId = house.Id });
        Assert.That(game.Stock(Coins), Is.EqualTo(4));
        // The archive is searched too, so the record of the charge has to be gone and not merely
        // archived.
        Assert.That(game.Items.Charges.GetSnapshotWithArchive(), Is.Empty);
    }

    /// <summary>
    /// The offer is created while 10 coins cover it and loses one of them before the purchase.
    /// Execution judges it again, so nothing is booked and the other 9 coins stay.
    /// </summary>
    [Test]
    public void IsJudgedAnewWhenItIsExecuted()
    {
        game.Book(Coins, 10);
        var offer = Create(50);
        game.Execute(new PlayerDebitSingleNotification { ItemId = game.Items.Resources.First!.Id });

        Assert.That(Buy(offer), Is.Empty);
        Assert.That((offer.State, game.Stock(Coins)), Is.EqualTo((OfferState.NoChargeBalance, 9)));
    }

    /// <summary>
    /// Offer 53 also charges a house, and its reward 21 gains building 12, which lends itself
    /// without end and so runs into the depth limit. The 10 coins are back afterwards, and the two
    /// houses are the one owned before and the one offered.
    /// </summary>
    [Test]
    public void ARewardThatFailsGivesBackWhatWasTaken()
    {
        game.Book(Coins, 10);
        game.Book(House);
        var offer = Create(53);

        Assert.That(() => Buy(offer), Throws.TypeOf<OfferModuleException>().With.Message
            .StartsWith("Execute offer failed: Reward failed: Depth of 5"));
        Assert.That(game.Stock(Coins), Is.EqualTo(10));
        Assert.That(game.Items.IdleBuildings.GetEntriesByDefinition(House, false), Has.Length.EqualTo(2));
    }

    /// <summary>
    /// 8 in stock and 15 offered make 23, which is 3 above the stock limit of 20.
    /// </summary>
    [Test]
    public void TellsByHowMuchItExceedsALimit()
    {
        game.Book(Wood, 8);
        Assert.That(Create(54).ExceedLimitAmount, Is.EqualTo(3));
    }

    /// <summary>
    /// Five of the six offers come back; 55 is dropped, as its offered id 999 has no definition.
    /// </summary>
    [Test]
    public void ListsLeaveOutWhatCannotBeJudged()
    {
        IReadOnlyList<OfferItem> offers = [];
        game.Execute(new OfferCreateListNotification
        {
            Definitions = game.Content.Offers.Entries,
            Callback = created => offers = created,
        });
        Assert.That(offers, Has.Count.EqualTo(5));

        // The update changes the same offer objects, so their states can be read from the old
        // list.
        game.Execute(new OfferUpdateListNotification { OfferItems = offers, Count = 0 });
        Assert.That(offers.Select(offer => offer.State), Is.All.EqualTo(OfferState.Unknown));
    }

    /// <summary>
    /// The offer is caught in a callback, so this relies on Execute running the callback before it
    /// returns.
    /// </summary>
    private OfferItem Create(uint definition, ushort count = 1, int limitOffset = 0, RootItem? tradeIn = null)
    {
        OfferItem? offer = null;
        game.Execute(new OfferCreateSingleNotification
        {
            Definition = game.Content.Offers[definition]!,
            Count = count,
            LimitOffset = (short)limitOffset,
            TradeIns = tradeIn is null ? [] : [tradeIn],
            Callback = created => offer = created,
        });
        return offer!;
    }

    /// <summary>
    /// The list starts out empty, so a refused offer gives an empty result even if the callback is
    /// not called.
    /// </summary>
    private IReadOnlyList<RootItem> Buy(OfferItem offer)
    {
        IReadOnlyList<RootItem> booked = [];
        game.Execute(new OfferExecuteNotification { OfferItem = offer, Callback = (_, items) => booked = items });
        return booked;
    }
}
