using System.Numerics;
using static Vorn.Scenic.ScenicInputHandler.EventTarget;

namespace Vorn.Scenic.Tests;

public sealed class ScenicInputHandlerTest : SceneFixture
{
    private readonly ScenicInputHandler input = new();
    private Vector3 dragged;

    [SetUp]
    public void Show()
    {
        // Ten units high on a thousand pixels.
        new SceneObject("camera").Add<Camera>().Size = 5;
        var button = new SceneObject("UI Root (2D)") { Layer = Layers.UI };
        button.Add<UiRoot>();
        button.Add<UiPanel>();
        var widget = new SceneObject("button", button).Add<UiTexture>();
        (widget.Width, widget.Height, widget.Solid) = (100, 100, true);
        input.RegisterUpdate((self, _) => dragged = self.TouchDelta);
    }

    [TestCase(100, 15, World, TestName = "A click on the world may tremble")]
    [TestCase(100, 30, None, TestName = "Who drags the world there and back does not click")]
    [TestCase(500, 30, UI, TestName = "On a button only the end counts")]
    public void Clicks(float x, float reach, ScenicInputHandler.EventTarget expected)
    {
        Press(x);
        Hold(x + reach);
        Release(x);
        Assert.That(input.Clicked, Is.EqualTo(expected));
        Point(x, 500);
        input.Update(0.1f);
        Assert.That(input.Clicked, Is.EqualTo(None), "in the next frame");
    }

    [Test]
    public void AClickWithinOneFrameCounts()
    {
        Point(100, 500, down: true, up: true);
        input.Update(0.1f);
        Assert.That((input.Clicked, input.ClickPosition), Is.EqualTo((World, new Vector2(100, 500))));
    }

    [Test]
    public void TheWorldFollowsThePointer()
    {
        Press(100);
        Assert.That(dragged, Is.EqualTo(Vector3.Zero));
        Hold(200);
        Assert.That((dragged.X, input.TouchDelta), Is.EqualTo((-1f, Vector3.Zero)));
        Press(500);
        Hold(600);
        Assert.That(dragged, Is.EqualTo(Vector3.Zero), "from a button");
    }

    [Test]
    public void ASecondFingerEndsClickAndDrag()
    {
        Press(100);
        Backend.Input.Touches.AddRange([new Touch(1, default), new Touch(2, default)]);
        Hold(100);
        Backend.Input.Touches.Clear();
        Hold(150);
        Assert.That(dragged, Is.EqualTo(Vector3.Zero));
        Release(150);
        Assert.That(input.Clicked, Is.EqualTo(None));
    }

    private void Press(float x) => Do(x, down: true, held: true);

    private void Hold(float x) => Do(x, held: true);

    private void Release(float x) => Do(x, up: true);

    private void Do(float x, bool down = false, bool held = false, bool up = false)
    {
        Point(x, 500, down, held, up);
        input.Update(0.1f);
    }
}
