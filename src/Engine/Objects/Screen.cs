using System.Numerics;

namespace Engine;

/// <summary>The drawable area of the window, as of this frame.</summary>
public static class Screen
{
    private const float UsualDpi = 96;

    /// <summary>In pixels.</summary>
    public static Vector2 Size { get; private set; } = new(1920, 1080);

    public static int Width => (int)Size.X;

    public static int Height => (int)Size.Y;

    /// <summary>Never 0, even where the system does not know.</summary>
    public static float Dpi { get; private set; } = UsualDpi;

    internal static void Measure(IBackend backend)
    {
        // A minimised window has no size; what is laid out by it keeps the last one.
        if (backend.ScreenPixels is { X: >= 1, Y: >= 1 } size)
            Size = size;
        Dpi = backend.Dpi > 0 ? backend.Dpi : UsualDpi;
    }
}
