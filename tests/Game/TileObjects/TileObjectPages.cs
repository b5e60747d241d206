/*
 * Lists the building windows as named pages, each with the steps that bring a game to the point
 * where that window is open. The steps are chained from small helpers: Rich fills the stock, Stand
 * or Uncover provides a building, Grow raises it, and Open taps it. Helpers return the game or the
 * building they worked on, so calls can be nested. Several are public because tests elsewhere in
 * this namespace prepare buildings with them. A suffix after a dash marks another state of a
 * window that also has a plain page.
 */
namespace Tormelin.Tests;

internal sealed class TileObjectPages : IPages
{
    public IEnumerable<Page> Pages =>
    [
        new("popup_info_main_building", game => Open(game, game.Building("castle01"))),
        new("popup_info_main_building-dear", game =>
        {
            // Growing comes first because Rich sets coins and tiles to high amounts; lowering them
            // earlier would be undone. The low stock then meets the price of the next level.
            var castle = Grow(Rich(game), game.Building("castle01"), times: 6);
            game.SetStock("tile", 30);
            game.SetStock("red_glass", 1);
            game.SetStock("coins", 150_000);
            Open(game, castle);
        }),
        new("popup_info_main_construction", game => Open(game, Upgrade(game, game.Building("castle01")))),
        Site("popup_info_construction", "rowhouse01"),
        Site("popup_info_construction_monster", "dragonnest01"),
        Site("popup_info_construction_plant", "farm01"),
        Site("popup_info_crafting_construction", "bakery01"),
        Site("popup_info_main_construction_goblin", "birdcage01"),
        Site("popup_info_main_construction_merchant", "merchant_house01"),
        Standing("popup_info_main_building_merchant", "merchant_house01"),
        Standing("popup_info_production", "rowhouse01"),
        new("popup_info_production-locked", game => Open(game, Stand(game, "cottage01"))),
        Standing("popup_info_production_monster", "dragonnest01"),
        Standing("popup_info_production_monster-four", "misthollow01"),
        new("popup_info_production_plant", game =>
        {
            var farm = Stand(Rich(game), "farm01");
            // Its first handful of wheat lies in the way of the tap.
            game.Run(6);
            Open(game, farm);
        }),
        Standing("popup_info_upgrade_small_advanced", "light_foundation"),
        new("popup_info_plant_patch_overview", game => Open(game, Stand(Rich(game, level: 6), "patch01"))),
        new("popup_info_crafting_idle", game =>
        {
            var bakery = Grow(Rich(game), Stand(game, "bakery01"));
            game.SetStock("flour", 9);
            game.SetStock("egg", 14);
            Open(game, bakery);
        }),
        new("popup_info_crafting_idle-first", game => Open(game, Stand(game, "bakery01"))),
        new("popup_info_crafting_production", game =>
        {
            // The bakery is opened twice: the first window takes the order to make something, and
            // the second tap finds the bakery at work and gets the production window.
            var bakery = Stand(Rich(game), "bakery01");
            Open(game, bakery);
            game.Window("popup_info_crafting_idle").Click("make");
            Open(game, bakery);
        }),
        new("popup_prompt_info_resource", game =>
        {
            Open(game, Stand(Rich(game), "bakery01"));
            game.Window("popup_info_crafting_idle").Click("ingredients/good");
        }),
        new("popup_info_damaged", game => Open(game, Break(game))),
        new("popup_info_repairing", game =>
        {
            var home = Break(game);
            Open(game, home);
            game.Window("popup_info_damaged").Click("repair");
            Open(game, home);
        }),
        new("popup_info_birdcage_overview", game => Open(game, BuyBird(game))),
        new("popup_info_birdcage_overview-shop", game => OpenBirdShop(game)),
        new("popup_shop_market_offer_bird", game =>
        {
            OpenBirdShop(game);
            game.Window("popup_info_birdcage_overview").Click("cards/00000");
        }),
        new("popup_info_quest_idle", game => Open(game, Uncover(game, "star_ruin"))),
        new("popup_info_upgrade_small", game => Open(game, Uncover(game, "moss_site"))),
        new("popup_info_upgrade_small-early", game =>
        {
            // The quest is left unfinished, so the window has to show its "waits" part. The
            // assertion keeps this page from silently becoming a copy of the plain one.
            Open(game, Uncover(game, "moss_site", isItsTurn: false));
            Assert.That(game.Window("popup_info_upgrade_small").Has("waits"), Is.True);
        }),
        new("popup_info_main_building_goblin", game => Open(game, Grow(game, Uncover(game, "moss_site"), times: 2))),
        new("popup_info_destructing", game =>
        {
            var home = Stand(game, "cottage01");
            game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = home, BehaviourTreeEvent = new RemoveEvent() });
            Open(game, home);
            // Its rules would finish the work, and close the window, before the picture is taken.
            game.Execute(new BehaviourUnregisterTileObjectNotification { TileObjectItem = home });
        }),
        // No workshop of this island has this window.
        new("popup_info_crafting_idle_advanced", game => game.Send(new ScenicOpenPopupTileObjectNotification
        {
            Identifier = "idle_craft",
            Asset = "popup_info_crafting_idle_advanced",
            Item = Stand(game, "bakery01"),
        })),
    ];

    /// <summary>
    /// Sets amounts and does not add to them, so it must run before a page picks its own stock.
    /// Goods outside the list, such as red glass or repair kits, keep what they had.
    /// </summary>
    public static HeadlessGame Rich(HeadlessGame game, int level = 24)
    {
        game.SetStock("level", level);
        game.SetStock("coins", 900_000);
        foreach (string good in (string[])["gems", "timber", "stone", "tile", "wheat", "water", "green_glass", "white_glass"])
            game.SetStock(good, 500);
        return game;
    }

    public static void Open(HeadlessGame game, TileObjectItem building)
    {
        // Gives earlier actions time to finish and to bring up windows of their own, which are
        // then closed so that none of them catches the tap.
        game.Run(0.6);
        game.CloseWindows();
        game.Tap(building);
    }

    public static TileObjectItem Stand(HeadlessGame game, string name) => Finish(game, game.Build(name));

    /// <summary>
    /// Each round finishes one upgrade and goes on with the item that came out of it. With times at
    /// 2, the building becomes its next stage, that stage the one after, and the call with 0
    /// returns it. Use the returned item, not the one passed in; times must not be negative, since
    /// zero is what ends the recursion.
    /// </summary>
    public static TileObjectItem Grow(HeadlessGame game, TileObjectItem building, int times = 1) =>
        times == 0 ? building : Grow(game, Finish(game, Upgrade(game, building)), times - 1);

    /// <summary>Buys the land on which something waits under the mist.</summary>
    public static TileObjectItem Uncover(HeadlessGame game, string name, bool isItsTurn = true)
    {
        // The quest counts as finished from the current tick. This is done before the land is
        // bought, so the site is already due when it comes into the open.
        if (isItsTurn)
            QuestPages.Quest(game, "grandmas_reeds").QuestTimeFinished = game.World.CurrentTick;
        return BuyLandOf(Rich(game), name);
    }

    /// <summary>
    /// Finds the land from the map: the first zone whose area overlaps the footprint of the
    /// building, which must exist or First throws. The deeds are given before the offer named after
    /// that zone is used. The building returned is the same item as before the purchase.
    /// </summary>
    public static TileObjectItem BuyLandOf(HeadlessGame game, string name)
    {
        var hidden = game.Building(name);
        var land = game.World.Definitions.PlayfieldZones.Entries.First(zone => zone.Area.Overlaps(hidden.Footprint));
        game.Give("deed", 30);
        game.Execute(new PlayfieldZoneOfferNotification { OfferItem = game.Offer($"buy {land.Name}") });
        return hidden;
    }

    /// <summary>
    /// Waits until a finished rowhouse asks for repair. Setting both repair times to zero brings
    /// that moment on, and the stock of repair kits is emptied first.
    /// </summary>
    public static TileObjectItem Break(HeadlessGame game)
    {
        var home = (HarvestBuildingItem)Stand(Rich(game), "rowhouse01");
        game.SetStock("repair_kit", 0);
        (home.RepairTimeFinish, home.RepairTimeFinished) = (0, 0);
        game.RunUntil(() => home.ViewState == TileObjectViewState.WaitForRepair);
        return home;
    }

    /// <summary>
    /// Buys the first bird on the cards and returns the cage, not the bird, so that callers can tap
    /// the cage again.
    /// </summary>
    public static TileObjectItem BuyBird(HeadlessGame game)
    {
        var cage = OpenBirdShop(game);
        game.Window("popup_info_birdcage_overview").Click("cards/00000");
        game.Window("popup_shop_market_offer_bird").Click("buy");
        return cage;
    }

    private static TileObjectItem OpenBirdShop(HeadlessGame game)
    {
        var cage = Stand(Rich(game), "birdcage01");
        Open(game, cage);
        // The cards that callers click next belong to the shop side of this window, which "invite"
        // brings up.
        game.Window("popup_info_birdcage_overview").Click("invite");
        return cage;
    }

    /// <summary>
    /// Replaces the building through its first construction offer, so it must have one. The result
    /// is the new stage in its unfinished state; pass it to Finish before using it as a standing
    /// building.
    /// </summary>
    private static TileObjectItem Upgrade(HeadlessGame game, TileObjectItem building)
    {
        game.Replace(building, building.Definition.GetOwningOffersByFamily(Family.OfferConstruct)[0]);
        return building.FloatingUpgradedTo.First!;
    }

    private static TileObjectItem Finish(HeadlessGame game, TileObjectItem building)
    {
        // The boost is fired once the building is seen to be constructing, because a boost sent
        // earlier would find no work to shorten. Some buildings end idle and others start
        // producing at once, so either state counts as finished.
        game.RunUntil(() => building.ViewState == TileObjectViewState.Constructing);
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = building, BehaviourTreeEvent = new BoostEvent() });
        game.RunUntil(() => building.ViewState is TileObjectViewState.Idle or TileObjectViewState.Producing);
        return building;
    }

    /// <summary>
    /// Builds without finishing, so the tap meets the construction window. Standing differs just in
    /// going through Stand first.
    /// </summary>
    private static Page Site(string window, string building) => new(window, game => Open(game, Rich(game).Build(building)));

    private static Page Standing(string window, string building) => new(window, game => Open(game, Stand(Rich(game), building)));
}
