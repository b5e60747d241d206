using System.Numerics;

namespace Engine.Tests;

/// <summary>Ten rows of 20 units behind a window of 100.</summary>
public sealed class UiScrollViewTest
{
    private UiFixture ui = null!;
    private UiScrollView view = null!;

    [SetUp]
    public void Build()
    {
        ui = new UiFixture();
        var panel = ui.Add<UiPanel>("list");
        (panel.Clips, panel.ClipRegion) = (true, new Vector4(0, 0, 100, 100));
        view = panel.Object.Add<UiScrollView>();
        for (int i = 0; i < 10; i++)
            ui.Area($"{i}", 0, -20 * i, 100, 20, panel.Object).Object.Add<UiDragScroll>();
        ui.Step(2);
    }

    [TearDown]
    public void Close() => ui.Dispose();

    [Test]
    public void BeginsAtItsUpperEndAndNeverRestsBeyondIt()
    {
        Assert.That((ui.Under(0, 45), ui.Under(0, -45)), Is.EqualTo(("0", "4")));
        Drag(from: 0, to: -40);
        Assert.That(ui.Under(0, 45), Is.Not.EqualTo("0"), "it gives way while it is held");
        ui.Pointer(0, -40, "up");
        ui.Step(96);
        Assert.That(ui.Under(0, 45), Is.EqualTo("0"));
    }

    [Test]
    public void GoesOnWithMomentumUntilItsLowerEnd()
    {
        Drag(from: -40, to: -10);
        ui.Pointer(0, -10, "up");
        string? released = ui.Under(0, -45);
        ui.Step(24);
        Assert.That(string.CompareOrdinal(ui.Under(0, -45), released), Is.Positive);
        ui.Pointer(0, 0, "down");
        string? held = ui.Under(0, -45);
        ui.Step(24);
        Assert.That(ui.Under(0, -45), Is.EqualTo(held), "a finger stops it");
        ui.Pointer(0, 0, "up");
        Drag(from: -40, to: 40);
        ui.Pointer(0, 40, "up");
        ui.Step(200);
        Assert.That(ui.Under(0, -45), Is.EqualTo("9"));
    }

    [Test]
    public void TheWheelAndAFingerOnAButtonInARowMoveItToo()
    {
        ui.Pointer(0, 0, wheel: -1);
        ui.Step(48);
        Assert.That(ui.Under(0, 45), Is.EqualTo("2"));

        int clicks = 0;
        var button = ui.Area("button", 0, 0, 50, 10, ui.Root.FindBelow("4", inactive: true)).Object.Add<UiButton>();
        button.Clicked.Add(() => clicks++);
        Drag(from: 0, to: 20);
        ui.Pointer(0, 20, "up");
        Assert.That((ui.Under(0, 45), clicks), Is.EqualTo(("3", 0)));
    }

    [Test]
    public void TheBarShowsAndMovesIt()
    {
        var bar = ui.Area("bar", 60, 0, 10, 100).Object.Add<UiScrollBar>();
        bar.Thumb = ui.Add<UiSprite>("thumb", parent: bar.Object);
        (bar.Thumb.SpriteName, bar.Thumb.Width, bar.Thumb.Solid) = ("scroll-thumb", 10, true);
        (view.VerticalBar, bar.View) = (bar, view);
        view.UpdateBars(recalculate: true);
        Assert.That((bar.Thumb.Height, bar.Thumb.Transform.LocalPosition.Y), Is.EqualTo((50f, 25f)));
        ui.Pointer(60, 25, "down");
        ui.Pointer(60, 0, "held");
        ui.Pointer(60, -25, "held");
        Assert.That(ui.Under(0, -45), Is.EqualTo("9"));
        ui.Pointer(60, -25, "up");
        ui.Pointer(60, 45, "click");
        Assert.That(ui.Under(0, 45), Is.EqualTo("0"), "a click beside the thumb");
    }

    [TestCase("5", 0f, "5")]
    [TestCase("9", -45f, "9")]
    public void SpringsToARowAsFarAsTheListReaches(string row, float seenAt, string seen)
    {
        // Rows out of sight may be hidden; the list is as long as before.
        Hide(true);
        view.SpringTo(ui.Root.FindBelow(row, inactive: true)!.Transform);
        Hide(false);
        ui.Step(96);
        Assert.That(ui.Under(0, seenAt), Is.EqualTo(seen));

        void Hide(bool hide)
        {
            for (int i = 6; i < 10; i++)
            {
                var hidden = ui.Root.FindBelow($"{i}", inactive: true)!;
                hidden.Get<UiDragScroll>()!.OutOfSight = hide;
                hidden.SetActive(!hide);
            }
        }
    }

    private void Drag(float from, float to)
    {
        ui.Pointer(0, from, "down");
        for (int i = 1; i <= 4; i++)
            ui.Pointer(0, from + (to - from) * i / 4, "held");
    }
}
