using System.Numerics;

namespace Engine;

/// <summary>
/// The last picture of something that was hidden, fading away. It is only drawn: the object itself is gone at once, for
/// the pointer and for scripts, and may be shown again meanwhile.
/// </summary>
public sealed class UiAfterimage
{
    private const double LongestHold = 0.4;

    private static readonly List<UiAfterimage> Fading = [];
    private static readonly UiMesh Faded = new();

    private readonly List<(UiMesh Mesh, RectInt? Clip)> pieces = [];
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

        foreach (var (mesh, clip) in pieces)
        {
            Faded.Clear();
            Faded.Add(mesh, Matrix4x4.Identity, alpha);
            target.SetClip(clip);
            Faded.Draw(target);
        }

        target.SetClip(null);
        return true;
    }
}
