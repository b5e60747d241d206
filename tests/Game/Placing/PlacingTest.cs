using System.Numerics;
using static Tormelin.Tests.PlacingPages;

namespace Tormelin.Tests;

public sealed partial class PlacingTest
{
    [Test]
    public void APurchaseIsPaidOnceItStandsAndNotBefore()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 500);
        int before = Standing(game, "cottage01").Count;
        Buy(game, "cottage01");
        game.Window(Buttons);
        game.Press(Keys.Escape);
        game.Window("hud_base");
        Assert.That((game.Stock("coins"), Standing(game, "cottage01").Count), Is.EqualTo((500L, before)));

        ShopPages.Send(game, ViewEventAction.SelectItem, game.Offer("buy cottage01"));
        game.Window(ShopPages.Offer).Click("buy");
        game.Window(Buttons);
        game.SetStock("coins", 59);
        game.Window(Buttons).Click("apply");
        game.Window("popup_prompt_deficiency").Click("close");
        game.SetStock("coins", 500);
        game.Window(Buttons).Click("apply");
        AssertItIsAlwaysSeen(game, "cottage01", before + 1);
        Assert.That((game.Stock("coins"), Standing(game, "cottage01").Count), Is.EqualTo((440L, before + 1)));
        AssertNothingIsLeft(game);
    }

    [Test]
    public void PavingGoesOnBesideTheLastTileAndLeavesNoFigureWhenItIsCutShort([Range(0, 3)] int frames)
    {
        using var game = HeadlessGame.Start();
        var old = Standing(game, "path01");
        Buy(game, "path01");
        Assert.That(game.Window(Buttons).Has("rotate"), Is.False);
        for (int i = 0; i < 3; i++)
            game.Window(Buttons).Click("apply");
        game.Window(Buttons);
        var laid = Standing(game, "path01").Except(old).ToList();
        Assert.That(laid.Select(path => path.GetAdjacentTileObjectItems(laid)), Has.Exactly(3).Not.Empty);

        Buy(game, "path01");
        for (int i = 0; i < frames; i++)
            game.Step();
        game.Send(new ScenicTileObjectPlaceOfferDisableNotification());
        game.Run(1);
        AssertNothingIsLeft(game);
    }

    [TestCase("path01", 4)]
    [TestCase("rosearch01", 1)]
    [TestCase("singingshell01", 1)]
    public void WhoeverGoesOnClickingPavesButBuysNoSecondDearThing(string thing, int bought)
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 10 });
        game.SetStock("coins", 5000);
        game.SetStock("gems", 50);
        int before = Standing(game, thing).Count;
        Buy(game, thing);
        var tick = game.Window(Buttons).Hover("apply").Point;
        game.Run(0.5);
        for (int i = 0; i < 4; i++)
        {
            game.Hold(tick);
            game.Run(0.1);
            game.Release();
            game.Run(0.25);
        }

        Assert.That(Standing(game, thing), Has.Count.EqualTo(before + bought));
    }

    [Test]
    public void TheToolMovesAndTurnsButNotOntoSomethingElse()
    {
        using var game = HeadlessGame.Start();
        var (cottage, other) = (game.Build("cottage01"), game.Build("cottage01"));
        game.Skip(TimeSpan.FromMinutes(5));
        game.CloseWindows();
        var (from, to) = (TileOf(cottage), game.FindRoom(cottage.Definition));
        var standing = Look();
        StartTool(game);
        game.Tap(cottage);
        game.Window(Buttons);
        game.Drag(from, TileOf(other));
        Assert.That(game.Window(Buttons).Has("hint_blocked"), Is.True);
        Assert.That(Look(), Is.Not.EqualTo(standing));
        game.Window(Buttons).Click("apply");
        game.Window(Buttons).Click("cancel");
        game.Window(Tool);
        Assert.That((TileOf(cottage), FigureOf(game, cottage)), Is.EqualTo((from, from)));
        Assert.That(Look(), Is.EqualTo(standing));

        game.Tap(cottage);
        game.Window(Buttons);
        game.Drag(from, to);
        game.Window(Buttons).Click("rotate");
        ClickAgain(game, frames: 8);
        game.Window(Buttons).Click("apply");
        game.Window(Tool).Click("done");
        game.Window("hud_base");
        game.Restart();
        Assert.That(Standing(game, "cottage01").Where(item => item.Rotation == 1).Select(TileOf), Is.EqualTo(new[] { to }));

        (float Height, Color32 Color) Look()
        {
            var figure = game.Facade.RepresentationManager.GetItemRepresentation(cottage)!.Transform;
            return (figure.Position.Y, figure.Object.GetAllBelow<SpriteRenderer>().First(s => s.Queue != GroundQueue.Shadow).Color);
        }
    }

    [Test]
    public void AClickOnATakenTileCallsTheThingToAFreeOneBesideIt()
    {
        using var game = HeadlessGame.Start();
        var (x, z) = TileOf(game.Building("duck_pond"));
        Buy(game, "cottage01");
        game.Window(Buttons);
        game.TapTile(x, z);
        ClickAgain(game, frames: 8);
        game.Window(Buttons).Click("apply");
        var cottage = TileOf(Standing(game, "cottage01").Single());
        Assert.That(Math.Abs(cottage.X - x) + Math.Abs(cottage.Z - z), Is.LessThanOrEqualTo(4));

        BuyWithoutRoom(game);
        var (pond, camera) = (Playfield.Middle(x, z), game.Facade.CameraManager.MainCamera);
        game.LookAt(pond - new Vector3(0, 0.9f * camera.OrthographicSize, 0));
        game.Click(game.PointOf(pond));
        game.Run(0.5);
        Assert.That(game.PointOf(pond).Y, Is.LessThan(game.Window(Buttons).Hover("apply").Point.Y - 50), "the buttons don't cover it");
        var pit = Seen().Except(game.World.Playfields.First!.PersistentStock.OfType<TileObjectItem>()).Single();
        var (pitX, pitZ) = FigureOf(game, pit);
        Assert.That(pit.Definition.GetFootprint(pitX, pitZ).Contains(x, z), "where nothing is free it comes all the same");
    }

    [Test]
    public void AStoredThingIsPlacedOrStaysStored([Values("apply", "cancel")] string answer)
    {
        using var game = HeadlessGame.Start();
        game.Give("fountain01");
        StoreroomPages.Open(game);
        game.Window(StoreroomPages.Storeroom).Click("place");
        game.Window(Buttons).Click(answer);
        if (answer == "apply")
            AssertItIsAlwaysSeen(game, "fountain01", 1);
        game.Run(1);
        AssertNothingIsLeft(game);
        game.Restart();
        Assert.That(Standing(game, "fountain01"), Has.Count.EqualTo(answer == "apply" ? 1 : 0));
    }

    [Test]
    public void ATreeIsTakenDownForItsPrice()
    {
        using var game = HeadlessGame.Start();
        var tree = Standing(game, "tree01").First(item => item.IsPartlyInsideOwningPlayfieldZones(game.World.Playfields.First!));
        long coins = game.Stock("coins");
        game.Tap(tree);
        game.Window("popup_prompt_destructing").Click("destruct");
        game.Skip(TimeSpan.FromMinutes(5));
        Assert.That((game.Stock("coins"), Standing(game, "tree01").Contains(tree)), Is.EqualTo((coins - 5, false)));
    }

    [Test]
    public void LandNamesWhatIsLackingAndIsThenBought()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("level", 3);
        game.SetStock("coins", 0);
        game.Run(1);
        game.CloseWindows();
        List<string> heard = [];
        AudioPlayer.Current!.Played += heard.Add;
        game.TapTile(25, -25);
        game.Run(0.5);
        Assert.That(
            (game.IsOpen("popup_prompt_requirement_zone"), heard.Contains("ui_error")), Is.EqualTo((false, true)),
            "it touches home at a corner only");
        TapMeadow(game);
        game.Window("popup_prompt_deficiency_certificate");
        var light = SceneObject.Find("zoneHighlight")!;
        Assert.That(light.Active);
        game.Press(Keys.Escape);
        game.Run(0.5);
        Assert.That(light.Active, Is.False);
        game.Give("deed");
        TapMeadow(game);
        Assert.That(game.Window("popup_prompt_deficiency").Text("source"), Is.EqualTo(game.Game.I18nManager.GetText("coins_hint")));
        game.Window("popup_prompt_deficiency").Click("close");
        game.SetStock("coins", 200);
        TapMeadow(game);
        var (tapped, frame) = (UiRoot.FromScreen(Input.Pointer), game.Window("popup_prompt_purchase").Get<UiFitScreen>("stage"));
        Assert.That(Math.Abs(frame.Transform.LocalPosition.X - tapped.X), Is.GreaterThan(frame.Widget!.Width / 2));
        var labels = game.Listen<ScenicIngameIconOneShotNotification>();
        var answers = game.Listen<ScenicDefaultCustomEventNotification>();
        Assert.That(light.Active);
        game.Window("popup_prompt_purchase").Click("buy");
        game.Run(1);
        // A double click has brought up two prompts.
        game.Send(answers.Last(answer => answer.Event == ViewEventAction.Apply));
        game.Run(1);
        Assert.That(light.Active, Is.False);
        Assert.That(labels.Select(label => label.Content), Has.One.StartsWith("8 {"));
        Assert.That(game.Stock("coins"), Is.EqualTo(120));
        Assert.That(PlayfieldZoneDefinition.GetOwningZonesDefinitions(game.World),
            Has.Member(game.Definition<PlayfieldZoneDefinition>("dawn_meadow")));
    }

    private static (int X, int Z) TileOf(TileObjectItem item) => (item.PositionTileX, item.PositionTileZ);

    private static (int X, int Z) FigureOf(HeadlessGame game, TileObjectItem item)
    {
        var place = game.Facade.RepresentationManager.GetItemRepresentation(item)!.Position;
        return ((int)place.X, (int)place.Z);
    }

    private static List<TileObjectItem> Standing(HeadlessGame game, string name) =>
    [
        .. game.World.Playfields.First!.PersistentStock.OfType<TileObjectItem>()
            .Where(item => item.Definition == game.Definition<TileObjectDefinition>(name)),
    ];

    private static IEnumerable<TileObjectItem> Seen() =>
        SceneObject.Find("_TileObjects")!.GetAllBelow<TileObjectDisplayObject>().Select(figure => figure.Model).OfType<TileObjectItem>();

    /// <summary>First as the figure in the hand, then as what stands on the land.</summary>
    private static void AssertItIsAlwaysSeen(HeadlessGame game, string name, int count)
    {
        for (int i = 0; i < 60; i++)
        {
            Assert.That(Seen().Count(item => item.Definition.Name == name), Is.EqualTo(count), $"frame {i}");
            game.Step();
        }
    }

    private static void AssertNothingIsLeft(HeadlessGame game)
    {
        Assert.That(Seen(), Is.Unique.And.SubsetOf(game.World.Playfields.First!.PersistentStock));
        Assert.That(game.IsOpen(Buttons), Is.False);
    }
}
