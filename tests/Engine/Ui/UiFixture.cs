using System.Numerics;

namespace Engine.Tests;

/// <summary>A screen of 960 x 640 pixels, where one UI unit is two pixels and the origin is in the middle.</summary>
internal sealed class UiFixture : IDisposable
{
    public UiFixture()
    {
        Loop = new Loop(Backend);
        Root = new SceneObject("UI Root (2D)");
        Root.Add<UiRoot>();
        Root.Add<UiPanel>();
    }

    public HeadlessBackend Backend { get; } = new(960, 640);

    public Loop Loop { get; }

    public SceneObject Root { get; }

    public T Add<T>(string name, float x = 0, float y = 0, SceneObject? parent = null) where T : Component, new()
    {
        var item = new SceneObject(name, parent ?? Root);
        item.Transform.LocalPosition = new Vector3(x, y, 0);
        return item.Add<T>();
    }

    /// <summary>A plain area that catches the pointer.</summary>
    public UiTexture Area(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var area = Add<UiTexture>(name, x, y, parent);
        (area.Width, area.Height, area.Solid) = (width, height, true);
        return area;
    }

    public string? Under(float x, float y) => UiEvents.Under(Pixels(x, y))?.Name;

    /// <param name="button">"down", "up", "held" or nothing; "click" is down and up within one frame.</param>
    public void Pointer(float x, float y, string button = "", float wheel = 0)
    {
        var input = Backend.Input;
        (input.Pointer, input.Wheel) = (Pixels(x, y), wheel);
        (input.MouseDown, input.MouseUp, input.MouseHeld) =
            (button is "down" or "click", button is "up" or "click", button is "down" or "held");
        Step();
        (input.MouseDown, input.MouseUp, input.Wheel) = (false, false, 0);
    }

    public void Type(string letters, Keys keys = Keys.None, bool shift = false)
    {
        var input = Backend.Input;
        input.Typed.AddRange(letters.EnumerateRunes().Select(letter => letter.Value));
        (input.KeysDown, input.Shift) = (keys, shift);
        Step();
        input.Typed.Clear();
        (input.KeysDown, input.Shift) = (Keys.None, false);
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            Loop.Step(1 / 48f);
    }

    public void Dispose() => Backend.Dispose();

    private Vector2 Pixels(float x, float y) => Backend.ScreenPixels / 2 + new Vector2(x, y) * 2;
}
