/*
 * Tests that a debit on the trust account returns the price of an unfinished hut a single time,
 * and returns nothing after the cancel notification has dropped the charge.
 */
using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class TrustAccountTest
{
    // A hut costs 30 coins.
    private readonly TestGame game = new(
        (3, """[{"i":12}]"""),
        (5, """[{"i":2,"f":"IdleBuildingDecorations","ConstructTimeDuration":3600}]"""),
        (9, """[{"i":30,"FeeDefinitionId":12,"FeeAmount":30}]"""),
        (14, """[{"i":50,"f":"OfferShop","OfferedDefinitionId":2,"OfferChargeDefinitionsIds":[30]}]"""),
        Playfields,
        Ground);

    /// <summary>
    /// 100 coins less 30 leave 70. The debit brings them back to 100, unless the charge was dropped
    /// first.
    /// </summary>
    [TestCase(false, 100)]
    [TestCase(true, 70)]
    public void ThePriceComesBackOnceUnlessItWasForgotten(bool isForgotten, int coins)
    {
        game.Book(Coins, 100);
        game.Build(game.Offer(50));
        var hut = game.Items.TileObjects.Single();
        if (isForgotten)
            game.Execute(new PlayfieldTileObjectCancelOfferNotification { TileObjectItem = hut });
        game.Execute(new PlayerTrustAccountDebitNotification { ParentItem = hut });
        // The charge is gone by now; paying it back again would give 130.
        game.Execute(new PlayerTrustAccountDebitNotification { ParentItem = hut });
        Assert.That((game.Stock(Coins), game.Items.Charges.Count), Is.EqualTo((coins, 0)));
    }
}
