using Common.Tree;

namespace Tormelin.Tests;

public sealed class BuildingsTest
{
    private const uint Cottage = 178, Bakery = 5506, Patch = 20354, FirstCastle = 4121, RepairKit = 9274;

    [Test]
    public void AHomeIsBuiltAndPaysOnceForEachHarvest()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build(Cottage);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing);
        game.Run(0.1);
        Assert.That(IsShown("icon_constructing01"), Is.False);

        game.Skip(TimeSpan.FromMinutes(2));
        game.RunUntil(() => home.ViewState == TileObjectViewState.WaitForHarvestFull, seconds: 10);
        game.RunUntil(() => IsShown("icon_softcurrency_full01"));
        long coins = game.World.Resources.GetStock(KnownIds.SoftCurrency);
        game.Tap(home);
        Assert.That(game.World.Resources.GetStock(KnownIds.SoftCurrency), Is.EqualTo(coins + 9), "the tap is answered in the next frame");
        game.RunUntil(() => IsShown("sprite_reward_jumping"));
        game.Run(0.3);
        Assert.That(IsShown("icon_softcurrency_full01"), Is.False);

        game.Tap(home);
        Assert.That(game.World.Resources.GetStock(KnownIds.SoftCurrency), Is.EqualTo(coins + 9), "nothing has grown yet");
        game.Window("popup_info_production");
        game.Press(Keys.Escape);
        game.Run(0.1);
        Assert.That(game.IsOpen("popup_info_production"), Is.False);
        Assert.That(game.Game.IsActive);
    }

    [Test]
    public void TheWindowOfABuildingSiteClosesWhenTheHouseIsReady()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build(Cottage);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.Run(0.5);
        game.Tap(home);
        game.Window("popup_info_construction");
        game.RunUntil(() => home.ViewState != TileObjectViewState.Constructing);
        game.Run(0.1);
        Assert.That(game.IsOpen("popup_info_construction"), Is.False);
    }

    [Test]
    public void ABuildingThatGoesLeavesNothingBehind()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build(Cottage);
        game.RunUntil(() => IsShown("icon_constructing01"));
        game.Execute(new PlayfieldTileObjectSetViewStateNotification { TileObjectItem = home, ViewState = TileObjectViewState.Destructed });
        game.Run(0.2);
        Assert.That(IsShown("icon_constructing01"), Is.False);
        Assert.That(game.IsSeen(home), Is.False);
        Assert.That(game.World.Playfields.First!.PersistentStock, Has.No.Member(home));
    }

    [TestCase(Cottage, TileObjectViewState.Constructing, "icon_constructing01", "popup_info_construction")]
    [TestCase(Cottage, TileObjectViewState.WaitForRepair, "icon_damaged01", "popup_info_damaged")]
    [TestCase(Cottage, TileObjectViewState.Repairing, "icon_repairing01", "popup_info_repairing")]
    [TestCase(Cottage, TileObjectViewState.Destructing, "icon_destructing01", "popup_info_destructing")]
    [TestCase(Bakery, TileObjectViewState.Idle, "icon_waiting01", "popup_info_crafting_idle")]
    public void EachStateHasItsIconAndItsWindow(uint building, TileObjectViewState state, string icon, string window)
    {
        using var game = HeadlessGame.Start();
        var item = game.Build(building);
        game.RunUntil(() => game.IsSeen(item));
        // Its rules would lead it back to the state that it is really in.
        game.Execute(new BehaviourUnregisterTileObjectNotification { TileObjectItem = item });
        game.Execute(new PlayfieldTileObjectSetViewStateNotification { TileObjectItem = item, ViewState = TileObjectViewState.Producing });
        game.Execute(new PlayfieldTileObjectSetViewStateNotification { TileObjectItem = item, ViewState = state });
        game.RunUntil(() => IsShown(icon));

        game.Execute(new PlayfieldChangeFocusListNotification { Items = [item] });
        game.Window(window);
    }

    [Test]
    public void ABrokenHomeIsMendedByATapOfWhoHasTheKit()
    {
        using var game = HeadlessGame.Start();
        var home = (HarvestBuildingItem)game.Build(Cottage);
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing && game.IsSeen(home));
        (home.RepairTimeFinish, home.RepairTimeFinished) = (0, 0);
        game.RunUntil(() => IsShown("icon_damaged01"));
        game.Tap(home);
        game.Window("popup_info_damaged");
        game.Press(Keys.Escape);

        game.Execute(new PlayerBookNotification { DefinitionId = RepairKit });
        game.Run(0.1);
        game.Tap(home);
        game.RunUntil(() => IsShown("auto_repair01"));
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing);
        Assert.That(IsShown("icon_damaged01"), Is.False);
    }

    [Test]
    public void AnUpgradeNeverLeavesAGap()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build(Cottage);
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing && game.IsSeen(home));
        foreach (uint resource in (uint[])[KnownIds.SoftCurrency, KnownIds.MaterialResource, KnownIds.PlayerLevel])
            game.Execute(new PlayerBookNotification { DefinitionId = resource, Amount = 100 });
        game.Replace(home, home.Definition.GetOwningOffersByFamily(Family.OfferConstruct)[0]);
        var next = home.FloatingUpgradedTo.First!;
        game.RunUntil(() =>
        {
            Assert.That(game.IsSeen(home) || game.IsSeen(next), "one of them stands there");
            return next.ViewState == TileObjectViewState.Producing;
        });
        Assert.That(game.IsSeen(home), Is.False);
    }

    [Test]
    public void AGardenPatchBearsOnceAndIsFreeAgain()
    {
        using var game = HeadlessGame.Start();
        foreach (uint resource in (uint[])[KnownIds.SoftCurrency, KnownIds.MaterialResource, KnownIds.PlayerLevel])
            game.Execute(new PlayerBookNotification { DefinitionId = resource, Amount = 1000 });
        var patch = game.Build(Patch);
        game.RunUntil(() => IsShown("icon_patch_idle01"), seconds: 60);
        game.Tap(patch);
        game.Window("popup_info_plant_patch_overview");
        game.Press(Keys.Escape);

        game.Replace(patch, patch.Definition.GetOwningOffersByFamily(Family.OfferConstruct)[0]);
        var plant = patch.FloatingUpgradedTo.First!;
        game.RunUntil(() => plant.ViewState == TileObjectViewState.Producing && IsShown("carrotbed01_interstage01_level1"));
        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = plant, BehaviourTreeEvent = new BoostEvent() });
        game.RunUntil(() => IsShown("icon_carrot01") && IsShown("carrotbed01_level1"));
        Assert.That(IsShown("carrotbed01_interstage01_level1"), Is.False);
        game.Tap(plant);
        game.RunUntil(() => IsShown("site_patch_level1"));
        game.RunUntil(() => IsShown("icon_patch_idle01"));
        Assert.That((game.IsSeen(plant), IsShown("icon_carrot01")), Is.EqualTo((false, false)));
    }

    [Test]
    public void ASiteTellsWhatComesNextButARuinOutsideTheLandIsSilent()
    {
        using var game = HeadlessGame.Start();
        Focus("star_tower01");
        game.Run(0.5);
        Assert.That(game.IsOpen("popup_info_quest_idle"), Is.False);
        Focus("moss_site01");
        game.Window("popup_info_upgrade_small");

        void Focus(string asset) => game.Execute(new PlayfieldChangeFocusListNotification
        {
            Items = [game.World.TileObjects.GetSnapshot().First(item => item.Definition.Asset == asset)],
        });
    }

    [Test]
    public void BeginnersFindTheMarketClosedAndRaiseTheCastleByATap()
    {
        using var game = HeadlessGame.Start();
        var market = Teach(KnownIds.MarketPlace, new TutorialMarketPlaceBehaviour());
        game.RunUntil(() => !IsShown("market_place01_stall1"));
        Focus(market);
        game.Window("popup_prompt_generic_alert_default");

        var castle = Teach(FirstCastle, new TutorialMainBuildingComposite(() => true));
        game.Run(0.1);
        Focus(castle);
        game.RunUntil(() => castle.FloatingUpgradedTo.First is { Definition.BuildingLevel: 2 } next && game.IsSeen(next));

        TileObjectItem Teach(uint building, TileObjectCompositeBaseView tree) =>
            game.Teach(game.World.TileObjects.GetEntryByDefinition(building)!, tree);

        void Focus(TileObjectItem item) => game.Execute(new PlayfieldChangeFocusListNotification { Items = [item] });
    }

    [Test]
    public void ABuildingIsMovedAndPutBack()
    {
        using var game = HeadlessGame.Start();
        var home = game.Build(Cottage);
        game.RunUntil(() => home.ViewState == TileObjectViewState.Producing && game.IsSeen(home));
        var edits = new List<string>();
        game.Game.Mvc.View.RegisterMediator(new EditListener(edits));

        game.Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = home, BehaviourTreeEvent = new EditEnterEvent() });
        game.Run(0.1);
        var (x, z) = game.FindRoom(home.Definition);
        Tell(new TileObjectPlaceEvent(game.World.Playfields.First!, x, z, 1));
        Assert.That((home.PositionTileX, home.PositionTileZ, home.Rotation), Is.EqualTo((x, z, (byte)1)));
        Tell(new CancelEvent());
        Assert.That((home.PositionTileX, home.PositionTileZ), Is.EqualTo((x, z)), "where the rules have it");
        Assert.That(edits, Is.EqualTo(["Apply, Cancel, Rotate, Destruct", "finished", "finished"]));

        void Tell(IBehaviourTreeEvent treeEvent)
        {
            game.Game.Mvc.View.SendNotification(new ScenicTileObjectFireEventNotification { Item = home, BehaviourTreeEvent = treeEvent });
            game.Run(0.1);
        }
    }

    private static bool IsShown(string name) => SceneObject.Find(name) is { Active: true };

    private sealed class EditListener(List<string> edits) : ScenicMediator<EditListener>
    {
        public override void OnRegister() =>
            View.RegisterObserver(this, [ScenicTileObjectEditSetItemNotification.ID, ScenicTileObjectEditItemFinishedNotification.ID]);

        public override void HandleNotification(IViewNotification notification) =>
            edits.Add(notification is ScenicTileObjectEditSetItemNotification begun ? string.Join(", ", begun.Options) : "finished");
    }
}
