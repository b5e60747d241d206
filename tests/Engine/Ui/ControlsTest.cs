using System.Numerics;

namespace Engine.Tests;

public sealed class ControlsTest
{
    private UiFixture ui = null!;

    [SetUp]
    public void Open() => ui = new UiFixture();

    [TearDown]
    public void Close() => ui.Dispose();

    [Test]
    public void InAGroupOneToggleIsOn()
    {
        int changes = 0;
        UiToggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => ui.Area($"{i}", i * 50, 0, 40, 20).Object.Add<UiToggle>())];
        foreach (var toggle in toggles)
        {
            toggle.Group = 7;
            toggle.Changed.Add(() => changes++);
        }
        foreach (int x in new[] { 0, 100, 100 })
            ui.Pointer(x, 0, "click");
        Assert.That(
            (toggles.Select(toggle => toggle.Value), changes),
            Is.EqualTo((new[] { false, false, true }, 3))
                .Using<(IEnumerable<bool>, int)>((a, b) => a.Item1.SequenceEqual(b.Item1) && a.Item2 == b.Item2));
    }

    [Test]
    public void APopupListOpensChoosesAndClosesAlone()
    {
        var list = ui.Area("list", 0, 0, 100, 20).Object.Add<UiPopupList>();
        (list.Items, list.List) = (["Deutsch", "English"], new SceneObject("rows", list.Object));
        list.Row = ui.Area("row", 0, -20, 100, 20, list.List).Object;
        list.Row.Add<UiButton>();
        list.List.SetActive(false);
        list.Row.SetActive(false);

        ui.Pointer(0, 0, "click");
        ui.Pointer(0, -40, "click");
        Assert.That((list.Value, list.IsOpen), Is.EqualTo(("English", false)));
        ui.Pointer(0, 0, "click");
        ui.Type("", Keys.Escape);
        Assert.That((list.IsOpen, Input.KeyPressed(Keys.Escape)), Is.EqualTo((false, false)), "the window stays open");
    }

    [Test]
    public void AFieldIsTypedMarkedAndLeft()
    {
        var input = ui.Area("field", 0, 0, 200, 20).Object.Add<UiInput>();
        input.MaxLength = 8;
        bool escaped = false, entered = false;
        input.Submitted.Add(() => entered = true);
        ui.Type("lost");
        ui.Pointer(0, 0, "click");
        ui.Type("Nimbo 🌧!");
        Assert.That((input.Text, ui.Backend.TextInput), Is.EqualTo(("Nimbo 🌧", true)), "eight characters");
        ui.Type("", Keys.Backspace);
        ui.Type("", Keys.Left, shift: true);
        ui.Type("", Keys.Home, shift: true);
        ui.Type("", Keys.Cut);
        Assert.That((input.Text, ui.Backend.Clipboard), Is.EqualTo(("", "Nimbo ")));
        ui.Type("", Keys.Paste);
        ui.Type("", Keys.Left);
        ui.Type("s", Keys.None);
        Assert.That(input.Text, Is.EqualTo("Nimbos "));
        ui.Type("", Keys.Enter);
        ui.Pointer(0, 0, "click");
        ui.Type("", Keys.Escape);
        escaped = Input.KeyPressed(Keys.Escape);
        Assert.That((entered, escaped, UiInput.Focused), Is.EqualTo((true, false, (UiInput?)null)),
            "Escape leaves the field, not the window");
    }

    [Test]
    public void AFailingHandlerStopsNeitherTheFieldNorTheGame()
    {
        var failures = new List<string>();
        Loop.Failed += (script, failure) => failures.Add($"{script}: {failure.Message}");
        var input = ui.Area("field", 0, 0, 200, 20).Object.Add<UiInput>();
        input.Changed.Add(() => throw new FormatException("no"));
        input.Submitted.Add(() => throw new FormatException("never"));
        ui.Pointer(0, 0, "click");
        ui.Type("a", Keys.Enter);
        Assert.That((input.Text, UiInput.Focused), Is.EqualTo(("a", (UiInput?)null)));
        Assert.That(failures, Is.EqualTo(["field#UiInput: no", "field#UiInput: never"]));
    }

    [Test]
    public void AnchorsAndPinsFollowTheWindowAndTheirWidget()
    {
        var corner = ui.Add<UiAnchor>("corner",
            parent: new SceneObject("window", ui.Root) { Transform = { LocalPosition = new Vector3(-0.25f, 0.25f, 0) } });
        (corner.Side, corner.Offset) = (Pivot.TopRight, new Vector2(-10, -5));
        corner.Room = 600;
        corner.Enabled = false;
        corner.Enabled = true;
        var frame = ui.Area("frame", 0, 0, 100, 60);
        var pin = ui.Add<UiPin>("close", parent: frame.Object);
        pin.Side = Pivot.TopRight;
        ui.Backend.ScreenPixels = new Vector2(1920, 1080);
        frame.Width = 120;
        ui.Step();
        Assert.Multiple(() =>
        {
            Assert.That(UiRoot.Visible.Y, Is.EqualTo(320).Within(0.01));
            Assert.That(corner.Transform.LocalPosition.X, Is.EqualTo(1920 / 3.375 / 2 - 10 + 0.25).Within(0.01));
            Assert.That(corner.Transform.LocalScale.X, Is.EqualTo(1920 / 3.375 / 600).Within(0.001));
            Assert.That(corner.Transform.LocalPosition.Y, Is.EqualTo(160 - 5 - 0.25).Within(0.01));
            Assert.That(pin.Transform.LocalPosition, Is.EqualTo(new Vector3(60, 30, 0)));
        });
    }

    [Test]
    public void AHandlerMayTakeTheWholeWindowAway()
    {
        var window = ui.Area("window", 0, 0, 200, 200);
        var button = ui.Area("close", 0, 0, 20, 20, window.Object).Object.Add<UiButton>();
        button.Clicked.Add(window.Object.Destroy);
        ui.Pointer(0, 0, "click");
        ui.Step();
        Assert.That(ui.Under(0, 0), Is.Null);
    }

    [Test]
    public void APanelDrawsNothingWhenItsLastWidgetHasGone()
    {
        var area = ui.Area("area", 0, 0, 10, 10);
        ui.Step();
        Assert.That(ui.Backend.Frame.Vertices.Length, Is.EqualTo(4));
        area.Object.Destroy();
        ui.Step(2);
        Assert.That(ui.Backend.Frame.Vertices.Length, Is.Zero);
    }
}
