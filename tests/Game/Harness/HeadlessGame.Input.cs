using System.Numerics;

namespace Tormelin.Tests;

/// <remarks>Here: mouse and keyboard. Points are pixels from the lower left corner.</remarks>
internal sealed partial class HeadlessGame
{
    private const int DragFrames = 10;

    /// <summary>Presses a key as soon as the game listens: while something in a window loads, it doesn't.</summary>
    public void Press(Keys key)
    {
        RunUntil(() => !IsWindowLoading);
        Backend.Input.KeysDown = key;
        Step();
        (Backend.Input.KeysDown, Backend.Input.KeysUp) = (Keys.None, key);
        Step();
        Backend.Input.KeysUp = Keys.None;
    }

    /// <summary>Types into the field or dialog that has the keyboard.</summary>
    public void Type(string text)
    {
        RunUntil(() => Backend.TextInput, seconds: 1);
        Backend.Input.Typed.AddRange(text.EnumerateRunes().Select(letter => letter.Value));
        Step();
        Backend.Input.Typed.Clear();
    }

    public void Hover(Vector2 point)
    {
        Backend.Input.Pointer = point;
        Step();
    }

    /// <summary>Turns the wheel where the pointer is, and lets what it moves come to rest.</summary>
    /// <param name="notches">Positive is away from the player.</param>
    public void Wheel(float notches)
    {
        Backend.Input.Wheel = notches;
        Step();
        Backend.Input.Wheel = 0;
        Run(0.6);
    }

    /// <summary>Clicks on whatever lies there, and waits for the frame in which it answers.</summary>
    public void Click(Vector2 point)
    {
        var input = Backend.Input;
        (input.Pointer, input.MouseDown, input.MouseUp) = (point, true, true);
        Step();
        (input.MouseDown, input.MouseUp) = (false, false);
        Step();
    }

    /// <param name="framesBetween">A worn button clicks again before anything has answered: 0.</param>
    public void DoubleClick(Vector2 point, int framesBetween)
    {
        var input = Backend.Input;
        (input.Pointer, input.MouseDown, input.MouseUp) = (point, true, true);
        Step();
        (input.MouseDown, input.MouseUp) = (false, false);
        for (int frame = 0; frame < framesBetween; frame++)
            Step();
        Click(point);
    }

    /// <summary>Holds the button down, until <see cref="Release"/>.</summary>
    public void Hold(Vector2 point)
    {
        var input = Backend.Input;
        (input.Pointer, input.MouseDown, input.MouseHeld) = (point, true, true);
        Step();
        input.MouseDown = false;
    }

    /// <summary>Moves the pointer there in some frames, as a hand does.</summary>
    public void MoveTo(Vector2 point)
    {
        var from = Backend.Input.Pointer;
        for (int frame = 1; frame <= DragFrames; frame++)
            Hover(Vector2.Lerp(from, point, (float)frame / DragFrames));
    }

    public void Release()
    {
        (Backend.Input.MouseHeld, Backend.Input.MouseUp) = (false, true);
        Step();
        Backend.Input.MouseUp = false;
        Step();
    }

    /// <summary>The hand rests before it lets go, so nothing is thrown.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Hold(from);
        MoveTo(to);
        Run(0.4);
        Release();
    }

    /// <summary>Drags from one tile to another; the camera goes between them first.</summary>
    public void Drag((int X, int Z) from, (int X, int Z) to)
    {
        var (start, end) = (Playfield.Middle(from.X, from.Z), Playfield.Middle(to.X, to.Z));
        LookAt((start + end) / 2);
        Drag(OnPlayfield(start), PointOf(end));
    }

    /// <summary>Brings a tile into view and clicks on its middle.</summary>
    public void TapTile(int x, int z) => Tap(Playfield.Middle(x, z));

    /// <summary>Brings a place of the world into view and clicks on it. Fails if a window lies before it.</summary>
    public void Tap(Vector3 place)
    {
        LookAt(place);
        Click(OnPlayfield(place));
    }

    /// <summary>Puts a place of the world into the middle of the screen, as far as the camera may go.</summary>
    public void LookAt(Vector3 place)
    {
        var camera = Facade.CameraManager.MainCamera;
        camera.Position = place with { Z = camera.Position.Z };
    }

    /// <summary>Where on the screen a place of the world is seen now.</summary>
    public Vector2 PointOf(Vector3 place) => Facade.CameraManager.MainCamera.WorldToScreenPoint(place).AsVector2();

    public void Resize(int width, int height)
    {
        Backend.ScreenPixels = new Vector2(width, height);
        Step();
        Step();
    }

    private Vector2 OnPlayfield(Vector3 place)
    {
        RunUntil(() => !IsWindowLoading);
        var point = PointOf(place);
        if (UiEvents.Under(point) is { } cover && cover.GetAbove<WidgetWindow>() != null)
            Assert.Fail($"\"{ScreenPlace.PathOf(cover)}\" lies before the playfield at {point}.");
        return point;
    }
}
