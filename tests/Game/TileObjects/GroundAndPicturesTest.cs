/*
 * Starts a new headless game in each test, puts a building or picture into a particular state,
 * lets game time pass and then reads windows, stock, layers or transforms. Waiting matters because
 * results are read after Run or RunUntil has given the game its time. Picture finds the display
 * object that stands for a named building, and BuildsWhatIsOffered supplies the behaviour that the
 * refusal test hands to a site. Nothing is shared between tests, so they may run in any order.
 */
using System.Numerics;
using Common.Tree;

namespace Tormelin.Tests;

/// <summary>What on the playfield takes a tap, and what its pictures keep.</summary>
public sealed class GroundAndPicturesTest
{
    [Test]
    public void TheIconOfASiteUnderTheMistDoesNotAnswer()
    {
        // The tap is sent as a notification, bypassing the ray cast, so the second that follows
        // tests how the game handles the icon and not whether the icon can be hit.
        using var game = HeadlessGame.Start();
        game.Send(new ScenicIngameIconSelectedNotification { Icon = Picture(game, "moss_site"), Parent = game.Building("moss_site") });
        game.Run(1);
        Assert.That(game.OpenWindows, Has.None.StartsWith("popup"));
    }

    [Test]
    public void AnUpgradeThatTheRulesWouldRefuseIsNotExecuted()
    {
        using var game = HeadlessGame.Start();
        var site = game.Building("moss_site");
        // Level, coins, timber and quest are prepared first, so that the offer can come back as
        // OK. The refusal must then show in the untouched 900 coins, while the game stays active.
        QuestPages.Quest(game, "grandmas_reeds").QuestTimeFinished = game.World.CurrentTick;
        game.SetStock("level", 8);
        game.SetStock("coins", 900);
        game.SetStock("timber", 40);
        game.Teach(site, new BuildsWhatIsOffered());
        OfferState? state = null;
        game.Execute(new OfferCreateSingleNotification
        {
            Definition = site.Definition.GetOwningOffersByFamily(Family.OfferConstruct)[0],
            Owner = site,
            Callback = offer => state = offer.State,
        });
        game.Run(0.5);
        Assert.That((state, game.Game.IsActive, game.Stock("coins")), Is.EqualTo((OfferState.OK, true, 900)));
    }

    [Test]
    public void TheHillRoadIsInTheWayOfNoTap()
    {
        using var game = HeadlessGame.Start();
        var camera = game.Facade.CameraManager.MainCamera;
        var road = Coast.Tiles().Where(tile => Coast.IsHillRoad(tile.X, tile.Z)).ToList();
        var hits = road
            .Select(tile => camera.ScreenPointToRay(new Vector3(game.PointOf(Playfield.Middle(tile.X, tile.Z)), 0)))
            .SelectMany(ray => ScenicCollision.RaycastAll(ray, camera.CullingMask));
        // Without this check an empty road would give no hits, and the next assertion would pass
        // without testing anything.
        Assert.That(road, Is.Not.Empty);
        Assert.That(hits.Where(hit => hit.Transform.Object.Get<TileObjectDisplayObject>() is { Model: null }), Is.Empty);
    }

    /// <summary>
    /// The item is put back on its own tile with rotation 1, so nothing but the turn can change its
    /// picture. The cobbles must keep the identity rotation, while the flowers must leave it.
    /// </summary>
    [TestCase("cobble01", false)]
    [TestCase("flowers01", true)]
    public void TurningMirrorsEverythingButStreets(string name, bool isMirrored)
    {
        using var game = HeadlessGame.Start();
        var item = game.Building(name);
        game.Execute(new PlayfieldTileObjectPlaceNotification
        {
            TileObjectItem = item,
            PositionTileX = item.PositionTileX,
            PositionTileZ = item.PositionTileZ,
            Rotation = 1,
        });
        game.Run(0.2);
        Assert.That(Picture(game, name).Transform.LocalRotation != Quaternion.Identity, Is.EqualTo(isMirrored));
    }

    [Test]
    public void TheClosedMarketKeepsItsShadow()
    {
        using var game = HeadlessGame.Start();
        var market = game.World.TileObjects.GetEntryByDefinition(KnownIds.MarketPlace)!;
        game.Teach(market, new TutorialMarketPlaceBehaviour());
        // Inactive children are dropped first, because a hidden stall may still be among the
        // children of the picture.
        var parts = Picture(game, market.Definition.Name).Transform.Object.Children.Where(part => part.Active).Select(part => part.Name);
        Assert.That(parts, Has.Member("shadow").And.None.Contains("stall"));
    }

    [Test]
    public void AGrowingCropIsSeenWhileThingsAreMovedAndGoesWhenItIsRipe()
    {
        using var game = HeadlessGame.Start();
        var farm = TileObjectPages.Stand(TileObjectPages.Rich(game), "farm01");
        game.RunUntil(() => farm.ViewState == TileObjectViewState.Producing && Crop() != null);
        game.Send(new ScenicTileObjectEditEnableNotification());
        Assert.That(Camera.Main!.Mask & Layers.Bit(Crop()!.Object.Layer), Is.Not.Zero);
        game.Send(new ScenicTileObjectEditDisableNotification());
        game.Skip(TimeSpan.FromHours(1));
        game.RunUntil(() => Crop() == null);

        // Searches again on every call and gives null when the growing sprite is absent, which is
        // how the last RunUntil notices that the crop has gone.
        SpriteRenderer? Crop() => game.Facade.RepresentationManager.GetItemRepresentation(farm)?.Transform.Object
            .GetAllBelow<SpriteRenderer>().Find(picture => picture.Sprite == "farm01_growing");
    }

    [Test]
    public void AButtonWithABridgeGetsTheFirstOfferOfItsFamilies()
    {
        using var game = HeadlessGame.Start();
        TileObjectPages.Open(game, TileObjectPages.Uncover(game, "moss_site"));
        var window = game.Window("popup_info_upgrade_small");
        var (dialogue, button) = (window.Get<DialogueTileObjectGeneral>(), window.Get<ButtonCustomEvent>("upgrade"));
        var (supply, stage) = (game.Offer("timber_cart"), (OfferItem)button.ObjectParameter!);
        var bridge = button.Object.Add<ButtonCustomEventOfferBridge>();
        // The order of this list decides the first case: with no families to filter by, the bridge
        // takes the supply offer because it comes first. OfferConstruct skips it and finds the
        // stage, and OfferQuestTask matches neither and leaves null.
        dialogue.SetGeneralOfferItems([supply, stage]);
        foreach (var (families, offer) in new (Family[], OfferItem?)[]
            { ([], supply), ([Family.OfferConstruct], stage), ([Family.OfferQuestTask], null) })
        {
            bridge.OfferFamiliesFilter = families;
            dialogue.Refresh();
            Assert.That(button.ObjectParameter, Is.SameAs(offer));
        }
    }

    private static IDisplayObject Picture(HeadlessGame game, string name) =>
        game.Facade.RepresentationManager.GetItemRepresentation(game.Building(name))!;

    private sealed class BuildsWhatIsOffered : TileObjectCompositeBaseView
    {
        public override Composite<object> Composite => ExecuteCreatedOfferItemAction();
    }
}
