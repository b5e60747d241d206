using System.Numerics;

namespace Engine;

/// <summary>
/// The last picture of something that was hidden, fading away as a whole: what lies behind it comes through, not its own
/// layers. It is only drawn: the object itself is gone at once, for the pointer and for scripts, and may be shown again
/// meanwhile.
/// </summary>
public sealed class UiAfterimage
{
    private const double LongestHold = 0.4;

    private static readonly List<UiAfterimage> Fading = [];
    private static readonly UiMesh Kept = new();

    private List<(int Depth, UiMesh Mesh, RectInt? Clip)> pieces = [];
    private readonly double latestBeginning = Time.Now + LongestHold;
    private double begun = Time.Now, age;
    private bool isHeld, wasHeld;
    private float seconds;
    private int depth;

    /// <summary>Keeps what the panels of an object have shown in the last frame.</summary>
    public static void Leave(SceneObject item, float seconds)
    {
        var panels = UiRoot.Current?.Drawn.FindAll(panel => panel.Exists && panel.Object.IsWithin(item));
        if (panels is not [var lowest, ..])
            return;

        // Shown and hidden again before the next frame, it leaves no second picture.
        UiRoot.Current!.Drawn.RemoveAll(panels.Contains);
        var image = new UiAfterimage { seconds = seconds, depth = lowest.DrawnDepth };
        image.pieces.AddRange(panels.Select(panel => panel.CopyDrawn()));
        // What closes together fades together, or the lower window would be seen through the upper one.
        if (Fading.Find(other => other.begun == image.begun && other.seconds == seconds) is { } twin)
        {
            Fading.Remove(twin);
            (image.depth, image.isHeld, image.wasHeld) = (Math.Min(image.depth, twin.depth), twin.isHeld, twin.wasHeld);
            image.pieces = [.. image.pieces.Concat(twin.pieces).OrderBy(piece => piece.Depth)];
        }

        Fading.Insert(Fading.FindLastIndex(other => other.depth <= image.depth) + 1, image);
    }

    /// <summary>Lets those that are fading now wait, for a moment at most, or go on.</summary>
    public static void Hold(bool isHeld)
    {
        foreach (var image in Fading)
            (image.isHeld, image.wasHeld) = (isHeld, image.wasHeld || isHeld);
    }

    /// <summary>Draws those that lie behind a depth.</summary>
    /// <param name="next">The first one that has not been drawn in this frame.</param>
    internal static void DrawBehind(int depth, ref int next, IBackend target)
    {
        while (next < Fading.Count && Fading[next].depth <= depth)
        {
            if (Fading[next].Draw(target))
                next++;
            else
                Fading.RemoveAt(next);
        }
    }

    internal static void Reset() => Fading.Clear();

    private bool Draw(IBackend target)
    {
        if (wasHeld)
            begun = Math.Min(Time.Now - age, latestBeginning);
        (age, wasHeld) = (Time.Now - begun, isHeld);
        float alpha = 1 - (float)(age / seconds);
        if (alpha <= 0)
            return false;

        if (alpha < 1)
            target.KeepScreen();
        foreach (var (_, mesh, clip) in pieces)
        {
            target.SetClip(clip);
            mesh.Draw(target);
        }

        target.SetClip(null);
        if (alpha < 1)
            DrawKept(1 - alpha, target);
        return true;
    }

    private static void DrawKept(float alpha, IBackend target)
    {
        var (low, high) = (UiRoot.Current!.ToWorld(Vector2.Zero), UiRoot.Current.ToWorld(Screen.Size));
        Kept.Clear();
        Kept.Add(Texture.Kept, new(low.X, low.Y, high.X, high.Y), new(0, 1, 1, 0), Color32.White.Faded(alpha).Premultiplied);
        Kept.Draw(target);
    }
}
