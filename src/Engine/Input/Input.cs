using System.Numerics;

namespace Engine;

/// <summary>What the player did in this frame, for scripts.</summary>
public static class Input
{
    /// <summary>In pixels from the lower left corner.</summary>
    public static Vector2 Pointer => State.Pointer;

    /// <summary>A click may go down and up within one frame: handle down before up.</summary>
    public static bool MouseDown => State.MouseDown;

    public static bool MouseHeld => State.MouseHeld;

    public static bool MouseUp => State.MouseUp;

    /// <summary>Notches; positive is away from the player.</summary>
    public static float Wheel => State.Wheel;

    /// <summary>For two-finger gestures only: a single finger is the mouse too.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    internal static InputState State { get; set; } = new();

    public static bool KeyPressed(Keys key) => (State.KeysDown & key) != 0;

    public static bool KeyReleased(Keys key) => (State.KeysUp & key) != 0;
}
