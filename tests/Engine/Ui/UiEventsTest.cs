using System.Numerics;

namespace Engine.Tests;

public sealed class UiEventsTest
{
    [Test]
    public void ThePointerFindsTheTopmostWidgetInsideTheClip()
    {
        using var ui = new UiFixture();
        ui.Area("behind", 0, 0, 100, 100);
        ui.Area("front", 20, 0, 100, 100);
        ui.Area("raised", 40, 0, 100, 100).Depth = 1;
        ui.Add<UiTexture>("thin air", 0, 0).Depth = 5;
        var panel = ui.Add<UiPanel>("list", -60, 0);
        (panel.Depth, panel.Clips, panel.ClipRegion) = (3, true, new Vector4(0, 0, 40, 40));
        ui.Area("row", 0, 0, 200, 20, panel.Object);

        Assert.That(new[] { ui.Under(-20, 0), ui.Under(-20, 30), ui.Under(-25, 30), ui.Under(30, 0), ui.Under(-41, 0), ui.Under(0, 60) },
            Is.EqualTo(new[] { "front", "front", "front", "raised", "row", null }));
        ui.Root.FindBelow("raised", inactive: true)!.SetActive(false);
        Assert.That(ui.Under(30, 0), Is.EqualTo("front"));
    }

    [Test]
    public void AClickWithinOneFrameCountsAndItsHandlersRunAfterTheFrame()
    {
        using var ui = new UiFixture();
        var button = ui.Area("button", 0, 0, 80, 20).Object.Add<UiButton>();
        int clicks = 0, seenByUpdate = -1;
        button.Clicked.Add(() => clicks++);
        ui.Root.Add<Watcher>().Work = () => seenByUpdate = clicks;

        ui.Pointer(0, 0, "click");
        Assert.That((clicks, seenByUpdate), Is.EqualTo((1, 0)));
        ui.Pointer(0, 0, "down");
        ui.Pointer(0, 30, "up");
        Assert.That(clicks, Is.EqualTo(1), "released beside the button");
        button.Interactable = false;
        ui.Pointer(0, 0, "click");
        Assert.That(clicks, Is.EqualTo(1), "disabled");
    }

    [TestCase(1 / 60f)]
    [TestCase(0.25f)]
    public void ADoubleClickReachesNothingBehindWhatItsFirstHalfHasClosed(float frame)
    {
        using var ui = new UiFixture();
        int behind = 0;
        var window = ui.Area("window", 0, 0, 80, 20).Object;
        var below = ui.Area("below", 0, 0, 80, 20);
        below.Depth = -1;
        below.Object.Add<UiButton>().Clicked.Add(() => behind++);
        window.Add<UiButton>().Clicked.Add(() => window.SetActive(false));

        ui.Pointer(0, 0, "click");
        ui.Loop.Step(frame);
        ui.Pointer(0, 0, "click");
        Assert.That((window.Active, UiEvents.IsStray, behind), Is.EqualTo((false, true, 0)));
        ui.Loop.Step(0.25f);
        ui.Loop.Step(0.25f);
        ui.Pointer(0, 0, "click");
        Assert.That((UiEvents.IsStray, behind), Is.EqualTo((false, 1)), "meant for what the player sees");
    }

    [Test]
    public void AWornButtonThatClicksTwiceHasClickedOnce()
    {
        using var ui = new UiFixture();
        int clicks = 0;
        ui.Area("button", 0, 0, 80, 20).Object.Add<UiButton>().Clicked.Add(() => clicks++);
        foreach (int expected in new[] { 1, 1, 2, 3, 4 })
        {
            ui.Pointer(0, 0, "click");
            ui.Step();
            Assert.That(clicks, Is.EqualTo(expected), "who goes on clicking means it");
        }

        ui.Step(20);
        ui.Pointer(0, 30, "down");
        foreach (string button in new[] { "held", "up", "click" })
            ui.Pointer(0, 0, button);
        Assert.That(clicks, Is.EqualTo(4), "at the end of a drag");
        ui.Area("next", 0, 60, 80, 20).Object.Add<UiButton>().Clicked.Add(() => clicks++);
        ui.Step(2);
        for (int i = 0; i < 3; i++)
        {
            ui.Pointer(0, 60, "click");
            ui.Loop.Step(0.01f);
        }

        Assert.That(clicks, Is.EqualTo(5), "soon after, elsewhere, and three times");
    }

    [Test]
    public void ADoubleClickClosesOneOfTwoWindowsThatFollowEachOther()
    {
        using var ui = new UiFixture();
        int closed = 0;
        var window = ui.Area("window", 0, 0, 80, 20).Object;
        window.Add<UiButton>().Clicked.Add(() =>
        {
            closed++;
            window.SetActive(false);
        });

        ui.Pointer(0, 0, "click");
        ui.Step();
        window.SetActive(true);
        ui.Step(4);
        ui.Pointer(0, 0, "click");
        Assert.That(closed, Is.EqualTo(1));
        ui.Loop.Step(0.5f);
        ui.Pointer(0, 0, "click");
        Assert.That(closed, Is.EqualTo(2));
    }

    [Test]
    public void AButtonShowsItsState()
    {
        using var ui = new UiFixture();
        var sprite = ui.Add<UiSprite>("button");
        (sprite.SpriteName, sprite.Width, sprite.Height) = ("button-green", 80, 20);
        var button = sprite.Object.Add<UiButton>();
        var seen = new List<string>();
        // The last press begins on the open playfield.
        foreach (var (x, pointer) in new[]
        {
            (0f, ""), (0f, "down"), (200f, "held"), (0f, "held"), (0f, "up"), (200f, "down"), (0f, "held"), (0f, "up"), (0f, ""),
        })
        {
            ui.Pointer(x, 0, pointer);
            seen.Add(sprite.SpriteName);
        }
        button.Interactable = false;
        seen.Add(sprite.SpriteName);
        sprite.SpriteName = "coin";
        button.Interactable = true;
        Assert.That(
            seen,
            Is.EqualTo(
                ["button-green-hover", "button-green-pressed", "button-green", "button-green-pressed", "button-green-hover", "button-green",
                    "button-green", "button-green", "button-green-hover", "button-green-disabled"]));
        Assert.That(sprite.SpriteName, Is.EqualTo("coin"), "a new picture has no states");
    }

    [Test]
    public void ADraggedItemIsDroppedOnWhatLiesBelowIt()
    {
        using var ui = new UiFixture();
        var target = ui.Area("pot", 100, 0, 40, 40).Object.Add<Receiver>();
        var item = ui.Area("herb", 0, 0, 20, 20).Object.Add<UiDragDropItem>();
        ui.Pointer(0, 0, "down");
        ui.Pointer(50, 0, "held");
        ui.Pointer(100, 0, "held");
        ui.Pointer(100, 0, "up");
        Assert.That((target.Dropped?.Name, item.Transform.LocalPosition.X), Is.EqualTo(("herb", 100f)));

        ui.Pointer(100, 0, "down");
        ui.Pointer(50, 0, "held");
        ui.Pointer(50, 0);
        ui.Pointer(0, 0);
        Assert.That(item.Transform.LocalPosition.X, Is.EqualTo(50), "another window has heard of the release");
    }

    [Test]
    public void AnOpenDialogKeepsTheInputAndAnswersInTheNextFrame()
    {
        using var ui = new UiFixture();
        int clicks = 0;
        var answers = new List<string>();
        ui.Area("button", 0, 0, 400, 300).Object.Add<UiButton>().Clicked.Add(() => clicks++);
        Dialogs.Choice("", "Which island?", ["This", "That"], button => answers.Add($"choice {button}"));
        Dialogs.Text("", "", "", "ab", "OK", "Cancel", text => answers.Add($"text {text}"), maxLength: 3);

        ui.Pointer(0, 0, "click");
        ui.Type("", Keys.Escape);
        Assert.That((clicks, answers.Count), Is.EqualTo((0, 0)), "neither the game nor Escape may answer");
        ui.Type("", Keys.Enter);
        Assert.That(answers, Is.Empty);
        ui.Step();
        Assert.That(answers, Is.EqualTo(new[] { "choice 0" }));
        ui.Type("xyz");
        ui.Type("", Keys.Enter);
        ui.Step();
        Assert.That(answers, Is.EqualTo(new[] { "choice 0", "text abx" }));
        ui.Pointer(0, 0, "click");
        Assert.That(clicks, Is.EqualTo(1));
    }

    [Test]
    public void TheSecondHalfOfADoubleClickAnswersNoDialogAndReachesNothingBehindOne()
    {
        using var ui = new UiFixture();
        int answers = 0, behind = 0;
        Dialogs.Alert("", "Sure?", "Yes", () => answers++);
        ui.Step();
        var yes = UiRoot.FromScreen(Dialogs.PointOf("Yes")!.Value);
        ui.Area("behind", yes.X, yes.Y, 80, 20).Object.Add<UiButton>().Clicked.Add(() => behind++);
        Click((0, 0));
        ui.Loop.Step(0.3f);
        Click((1, 0));
        Click((1, 0));
        ui.Loop.Step(0.3f);
        Click((1, 1));

        void Click((int Answers, int Behind) expected)
        {
            ui.Pointer(yes.X, yes.Y, "click");
            ui.Step(4);
            Assert.That((answers, behind), Is.EqualTo(expected));
        }
    }

    private sealed class Watcher : SceneScript
    {
        public Action? Work;

        protected override void OnUpdate() => Work?.Invoke();
    }

    private sealed class Receiver : Component, IPointer
    {
        public SceneObject? Dropped { get; private set; }

        void IPointer.OnDrop(SceneObject dragged) => Dropped = dragged;
    }
}
