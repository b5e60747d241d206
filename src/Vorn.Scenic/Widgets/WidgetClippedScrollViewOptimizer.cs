using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Switches off the entries of a long list that are out of sight. Stands beside the list's panel.</summary>
public sealed class WidgetClippedScrollViewOptimizer : SceneScript
{
    /// <summary>What holds the entries, each with a <see cref="UiDragScroll"/>.</summary>
    public Transform? Parent;

    /// <summary>How far beyond the edge an entry is still shown.</summary>
    public Vector2 Tolerance;

    /// <summary>Without it an entry is not measured: it reaches <see cref="CellWidth"/> and <see cref="CellHeight"/> each way.</summary>
    public bool CalculateSize = true;

    public float CellWidth, CellHeight;

    private readonly List<(UiDragScroll Entry, Rect Extent)> entries = [];

    /// <summary>
    /// To be called when entries came, went or were switched, before the list is laid out anew. Those that are off now are
    /// no longer in the list.
    /// </summary>
    public void Refresh()
    {
        foreach (var child in Parent ?? Transform)
            child.Object.Get<UiDragScroll>()?.OutOfSight = false;
        FindEntries();
    }

    protected override void OnEnable() => FindEntries();

    protected override void OnLateUpdate()
    {
        if (entries.Count == 0 || Object.Get<UiPanel>() is not { } panel)
            return;

        var clip = panel.ClipBox;
        var band = new Rect(clip.Left - Tolerance.X, clip.Bottom - Tolerance.Y, clip.Right + Tolerance.X, clip.Top + Tolerance.Y);
        foreach (var (entry, extent) in entries)
        {
            var at = Transform.ToLocal(entry.Transform.Position);
            bool isSeen = extent.Moved(new Vector2(at.X, at.Y)).Meets(band);
            // Somebody else may have switched it off.
            if (entry.Object.ActiveSelf == isSeen || (isSeen && !entry.OutOfSight))
                continue;

            entry.OutOfSight = !isSeen;
            entry.Object.SetActive(isSeen);
        }
    }

    private void FindEntries()
    {
        entries.Clear();
        if (Parent is not { } parent || Object.Get<UiPanel>() is not { Clips: true })
            return;

        foreach (var child in parent)
        {
            if (child.Object.Get<UiDragScroll>() is { } entry && (child.Object.ActiveSelf || entry.OutOfSight)
                && ExtentOf(child) is { } extent)
            {
                entries.Add((entry, extent));
            }
        }
    }

    private Rect? ExtentOf(Transform entry) =>
        CalculateSize ? UiWidget.BoundsBelow(entry, entry, inactive: true) : new Rect(-CellWidth, -CellHeight, CellWidth, CellHeight);
}
