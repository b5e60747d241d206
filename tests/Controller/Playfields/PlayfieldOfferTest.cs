/*
 * Tests what offers do on the playfield: buy a building, upgrade one, add land, attach or remove a
 * widget, and what becomes of the coins. The JSON lists define a small world in which an offer
 * names what it gives, the building it starts from and its price. A test puts objects on the field
 * with the shared field steps, executes an offer, and then reads the stock and the items back.
 * Refusals for place, owner or family surface as exceptions, while a lack of coins leaves the
 * field as it was without one.
 */
using static Vorn.Controller.Tests.FieldSteps;

namespace Vorn.Controller.Tests;

public class PlayfieldOfferTest
{
    private const uint Hut = 1, House = 2, Palace = 3, Gate = 4, Bird = 60;
    /// <summary>
    /// Charge 30 makes these offers cost 10 coins, except for BuyBird, which names no charge. The
    /// two upgrades list in OfferOwnerDefinitionsIds the building they start from: 1 for
    /// HutToHouse, 2 for HouseToPalace.
    /// </summary>
    private const uint BuyHut = 50, HutToHouse = 51, HouseToPalace = 52, BuyLand = 53, BuyBird = 54, RemoveBird = 55;

    // A hut is one tile wide, the palace needs four. There may be one hut.
    private readonly TestGame game = new(
        (3, """[{"i":12}]"""),
        (5, """
            [{"i":1,"Limit":1,"ConstructTimeDuration":60,"f":31},{"i":2,"f":31},{"i":3,"DimensionTileWidth":4,"f":31},
             {"i":4,"f":25}]
            """),
        (8, """[{"i":20,"GainDefinitionId":12,"GainAmount":3}]"""),
        (9, """[{"i":30,"FeeDefinitionId":12,"FeeAmount":10}]"""),
        (14, """
            [{"i":50,"f":"OfferShop","OfferedDefinitionId":1,"OfferChargeDefinitionsIds":[30]},
             {"i":51,"f":"OfferConstruct","OfferedDefinitionId":2,"OfferOwnerDefinitionsIds":[1],"OfferChargeDefinitionsIds":[30]},
            {"i":52,"f":"OfferConstruct","OfferedDefinitionId":3,"OfferOwnerDefinitionsIds":[2],"OfferChargeDefinitionsIds":[30]},
            {"i":53,"f":"OfferShop","OfferedDefinitionId":22,"OfferChargeDefinitionsIds":[30]},
            {"i":54,"f":"OfferShop","OfferedDefinitionId":60},{"i":55,"f":"OfferDestruct","OfferChargeDefinitionsIds":[30]}]
            """),
        Playfields,
        (21, """[{"i":21,"SvgPathData":"M 0 0 H 20 V 20"},{"i":22,"SvgPathData":"M 30 0 H 10 V 10","UnlockRewardsIds":[20]}]"""),
        (60, """[{"i":60}]"""));

    /// <summary>
    /// Enough for three offers at 10 coins. The fixture is created anew for each test case, so this
    /// runs before each of them.
    /// </summary>
    public PlayfieldOfferTest() => game.Book(Coins, 30);

    [Test]
    public void ABoughtObjectStandsWhereItWasPut()
    {
        game.Build(game.Offer(BuyHut), 7, 8);
        var hut = (TileObjectItem)game.Playfield().PersistentStock.Single();

        Assert.That((hut.PositionTileX, hut.PositionTileZ), Is.EqualTo((7, 8)));
        Assert.That(hut.ViewState, Is.EqualTo(TileObjectViewState.Constructing), "its rules run");
        Assert.That(game.Stock(Coins), Is.EqualTo(20));

        // Giving up gives the price back; a finished building has no price any more.
        Assert.That(game.Items.Charges.Single().ChargeSourceItemId, Is.EqualTo(hut.Id));
        // The hut's ConstructTimeDuration is 60, so this one frame completes it.
        game.Wait(60);
        Assert.That(game.Items.Charges, Is.Empty);
    }

    [Test]
    public void WhatGoesUnfinishedIsForgottenWithItsPrice()
    {
        // No time passes before the removal, so the hut is still under construction and its charge
        // still exists.
        game.Build(game.Offer(BuyHut));
        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = game.Items.TileObjects.First! });
        Assert.That(game.Items.Charges, Is.Empty);
    }

    [Test]
    public void WhatFindsNoPlaceCostsNothing()
    {
        // With the house at 5 and the hut at 3, a new hut on 5 meets the house, and a palace in
        // the house's place lacks room for its four tiles.
        var house = game.Place<TileObjectItem>(House, 5);
        game.Place<TileObjectItem>(Hut, 3);

        Assert.That(() => game.Build(game.Offer(BuyHut), 5), Throws.TypeOf<PlayfieldModuleException>().With.Message
            .EqualTo("TileObject Offer failed: Cannot place this item here."));
        Assert.That(() => game.Replace(game.Offer(HouseToPalace), house), Throws.TypeOf<PlayfieldModuleException>());
        Assert.That(() => game.Replace(game.Offer(HouseToPalace, 2), house), Throws.TypeOf<PlayfieldModuleException>()
            .With.Message.Contains("OfferCount has to be 1"));
        // A refusal may neither keep coins nor archive the building that was to be replaced.
        Assert.That((game.Stock(Coins), house.IsArchived()), Is.EqualTo((30, false)));
    }

    [Test]
    public void AnUpgradeTakesThePlaceAndTheRankOfTheOldBuilding()
    {
        var hut = game.Place<TileObjectItem>(Hut, 9);
        game.Move(hut, 9, 4, rotation: 1);
        game.Replace(game.Offer(HutToHouse), hut);
        var house = (TileObjectItem)game.Playfield().PersistentStock.Single();

        Assert.That((house.DefinitionId, house.PositionTileX, house.PositionTileZ, house.Rotation), Is.EqualTo((House, 9, 4, 1)));
        Assert.That((hut.IsArchived(), house.UpgradeFromItems.Single()), Is.EqualTo((true, hut)));
        // The hut is archived, yet it still counts towards its Limit of 1 through the house that
        // keeps it in UpgradeFromItems. Otherwise a player could upgrade the hut and buy another.
        // Removing the house frees the limit again.
        Assert.That(game.Offer(BuyHut).State, Is.EqualTo(OfferState.LimitExceeded));

        game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = house });
        Assert.That(game.Offer(BuyHut).State, Is.EqualTo(OfferState.OK));
    }

    [Test]
    public void ADowngradeLeavesNoTrace()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        // In a downgrade the old building is not recorded in UpgradeFromItems, so nothing counts
        // towards the hut's limit afterwards.
        game.Replace(game.Offer(HutToHouse), hut, isDowngrade: true);
        Assert.That(game.Items.IdleBuildings.Single().UpgradeFromItems, Is.Empty);
        Assert.That(game.Offer(BuyHut).State, Is.EqualTo(OfferState.OK));
    }

    [Test]
    public void AnOfferThatCannotBePaidChangesNothing()
    {
        var house = game.Place<TileObjectItem>(House);
        // Leaves 5 of 30 coins, less than the 10 that either offer costs.
        game.Execute(new PlayerDebitSingleNotification { ItemId = game.Items.Resources.First!.Id, Amount = 25 });
        game.Replace(game.Offer(HouseToPalace), house);
        game.Build(game.Offer(BuyHut), 15);
        Assert.That(game.Playfield().PersistentStock, Is.EqualTo([house]));
    }

    [Test]
    public void LandPaysOnceWhenItIsBought()
    {
        var house = game.Book<TileObjectItem>(House);
        // The zone is not bought yet, so the same move that succeeds at the end of the test has to
        // fail here.
        Assert.That(() => game.Move(house, 35, 5, game.Playfield()), Throws.Exception);
        var gate = game.Book<TileObjectItem>(Gate);
        (gate.PositionTileX, gate.PositionTileZ) = (32, 5);
        // Empties the record, so that the next look at it holds only what the purchase sends.
        game.TakeSent();

        game.Execute(new PlayfieldZoneOfferNotification { OfferItem = game.Offer(BuyLand) });
        var refreshed = game.TakeSent<PlayfieldTileObjectViewStateChangedNotification>().Select(sent => sent.TileObjectItem);
        Assert.That(refreshed, Is.EqualTo([gate]), "it may look different now");
        game.Wait();
        // 30 coins less 10 for the land plus 3 from the unlock reward. Paying the reward twice
        // would make 26.
        Assert.That(game.Stock(Coins), Is.EqualTo(23));
        game.Move(house, 35, 5, game.Playfield());
    }

    [Test]
    public void AWidgetBelongsToWhatItWasBoughtFor()
    {
        var hut = game.Place<TileObjectItem>(Hut);
        game.Execute(new PlayfieldTileObjectBookWidgetNotification { OfferItem = game.Offer(BuyBird), Owner = hut });
        var bird = game.Items.Widgets.Single();
        Assert.That((bird.DefinitionId, bird.WidgetOwnerItemId), Is.EqualTo((Bird, hut.Id)));

        // A widget is removed by an offer of the family OfferDestruct, which here costs 10 of the
        // 30 coins. An offer that sells widgets is refused and leaves the bird in place.
        Assert.That(() => Remove(BuyBird), Throws.TypeOf<PlayfieldModuleException>().With.Message
            .EqualTo("TileObject widget offer failed: Widget remove OfferItem has wrong family(OfferShop)."));
        Remove(RemoveBird);
        Assert.That((bird.IsArchived(), game.Stock(Coins)), Is.EqualTo((true, 20)));

        void Remove(uint offer) => game.Execute(new PlayfieldTileObjectRemoveWidgetNotification
        {
            OfferItem = game.Offer(offer),
            Owner = hut,
            WidgetItem = bird,
        });
    }

    [Test]
    public void TheUpgradeOfAnotherBuildingIsRefusedBeforeItIsPaid()
    {
        var palace = game.Place<TileObjectItem>(Palace);
        // HutToHouse accepts definition 1 as its owner, and the palace is 3.
        Assert.That(() => game.Replace(game.Offer(HutToHouse), palace), Throws.Exception.With.Message.Contains("is not owned by"));
        Assert.That((game.Stock(Coins), palace.IsArchived()), Is.EqualTo((30, false)));
    }
}
