using SDL;
using static SDL.SDL3;

namespace Engine.Desktop.Tests;

[Platform(Exclude = "MacOsX", Reason = "A window belongs to the first thread there.")]
public sealed unsafe class SdlBackendTest
{
    /// <summary>All this happens within one frame of a slow computer.</summary>
    [Test]
    public void ADragBeginsWhereTheButtonWentDown()
    {
        using var window = SdlBackend.Open("", 480, 320);
        var input = new InputState();
        window.Poll(input);
        Move(100);
        var press = new SDL_Event { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 100, y = 9 } };
        SDL_PushEvent(&press);
        foreach (int x in new[] { 102, 104, 106, 200 })
            Move(x);

        window.Poll(input);
        Assert.That((input.MouseDown, input.Pointer.X), Is.EqualTo((true, 104)));
        window.Poll(input);
        Assert.That((input.MouseDown, input.MouseHeld, input.Pointer.X), Is.EqualTo((false, true, 200)));
    }

    /// <summary>A gesture of the system swallows releases. Two fingers that seem to stay would keep every click from the island.</summary>
    [Test]
    public void APressForgetsTheFingersBeforeIt()
    {
        using var window = SdlBackend.Open("", 480, 320);
        var input = new InputState();
        var touch = new SDL_Event { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)1 } };
        var press = new SDL_Event { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1 } };
        SDL_PushEvent(&touch);
        SDL_PushEvent(&press);
        window.Poll(input);
        Assert.That(input.Touches, Is.Empty);
    }

    [Test]
    public void ASwipeOnATouchpadIsNoDozenNotches() =>
        Assert.That(Turn(1.3f, 1.3f, 2, 1.3f, 1.3f, 2, 1.3f, 1.3f, 2), Is.InRange(1, 3));

    [Test]
    public void AMouseWheelTurnsByWholeNotches() => Assert.That(Turn(1, 1, 1, 1, 1), Is.EqualTo(5));

    private static float Turn(params float[] notches)
    {
        using var window = SdlBackend.Open("", 480, 320);
        // Nobody turns the wheel sooner.
        SDL_Delay(100);
        foreach (float y in notches)
        {
            // X11 tells the time in milliseconds.
            var wheel = new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, timestamp = 2_000_000, y = y } };
            SDL_PushEvent(&wheel);
        }

        var input = new InputState();
        window.Poll(input);
        return input.Wheel;
    }

    private static void Move(int x)
    {
        var motion = new SDL_Event { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = x, y = 9 } };
        SDL_PushEvent(&motion);
    }
}
