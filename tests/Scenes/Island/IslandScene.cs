/*
 * Builds the island with its UI on top and plays through it in a test without a window. Build
 * makes the UI root before the widgets that hang below it, and hands one purse to both the shop
 * button and Visitor, so that coins earned on the island pay in the market. The test then follows
 * that purse: a tap earns, a second tap opens the market, a purchase costs, Escape closes.
 */
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>An island that lives and answers: drag it, turn the wheel, tap its buildings once and twice.</summary>
public sealed class IslandScene : TestScene
{
    protected override void Build()
    {
        var island = Island.Open();
        var root = new SceneObject("UI Root (2D)") { Layer = Layers.UI };
        root.Add<UiRoot>();
        Blueprint.Create("Audio/default_audio_controller");
        var hud = Blueprint.Create("Samples/hud", root);
        var screen = new SceneObject("coins", root);
        screen.Add<UiPanel>();
        var purse = hud.FindBelow("coin", inactive: false)!.Add<Purse>();
        hud.FindBelow("shop", inactive: false)!.Get<UiButton>()!.Clicked.Add(() => Market.Open(purse));
        Visitor.Welcome(island, purse, screen);
    }

    [Test]
    public void TappedBuildingPaysAndThenOpensTheMarket()
    {
        using var backend = new HeadlessBackend();
        var loop = Open(backend);
        loop.Step(0.1f);
        var purse = SceneObject.Find("coin")!.Get<Purse>()!;
        int before = purse.Amount;
        var roof = SceneObject.Find("bakery01_level1")!.Get<Renderer>()!.Bounds.Center;
        var place = Camera.Main!.WorldToScreen(roof);

        Click(place);
        Run(loop, frames: 150);
        // The four coins of one tap are worth 5 + 12 + 8 + 20 = 45.
        Assert.That(purse.Amount, Is.EqualTo(before + 45));
        Assert.That(purse.Object.GetBelow<UiLabel>()!.Text, Is.EqualTo("24,895"));

        Click(place);
        Run(loop, frames: 30);
        var market = SceneObject.Find("window")!.GetAbove<Market>()!;
        // The first price on the tab that is open is 1200 coins.
        Click(ScreenPlace(market.Object.FindBelow("buy", inactive: false)!));
        Run(loop, frames: 30);
        Assert.That(purse.Amount, Is.EqualTo(before + 45 - 1200));

        backend.Input.KeysDown = Keys.Escape;
        loop.Step(0.1f);
        Assert.That(market.Exists, Is.False);

        // Press and release fall into one frame, which Visitor takes as a tap because it looks at
        // the press first.
        void Click(Vector3 at)
        {
            (backend.Input.Pointer, backend.Input.MouseDown, backend.Input.MouseUp) = (new Vector2(at.X, at.Y), true, true);
            loop.Step(1 / 60f);
            (backend.Input.MouseDown, backend.Input.MouseUp) = (false, false);
        }
    }

    /// <summary>
    /// UI units count from the middle of the screen, pixels from its corner: at 2 pixels per unit
    /// on 800 x 600, (100, -50) becomes (600, 200).
    /// </summary>
    private static Vector3 ScreenPlace(SceneObject widget)
    {
        var place = UiRoot.Current!.Transform.ToLocal(widget.Transform.Position);
        return new Vector3(Screen.Size / 2 + new Vector2(place.X, place.Y) * UiRoot.PixelsPerUnit, 0);
    }
}
