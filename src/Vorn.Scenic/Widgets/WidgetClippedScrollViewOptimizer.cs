using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Switches off the entries of a long list that are out of sight. Stands beside the list's panel.</summary>
public sealed class WidgetClippedScrollViewOptimizer : SceneScript
{
    /// <summary>What holds the entries.</summary>
    public Transform? Parent;

    /// <summary>How far beyond the edge an entry is still shown.</summary>
    public Vector2 Tolerance;

    private readonly List<(Transform Place, Rect Extent)> entries = [];

    /// <summary>To be called when entries came or went.</summary>
    public void Refresh()
    {
        foreach (var (place, _) in entries)
            place.Object.SetActive(true);
        entries.Clear();
        if (Parent is not { } parent || Object.Get<UiPanel>() is not { Clips: true })
            return;

        foreach (var child in parent)
        {
            if (child.Object.ActiveSelf && child.Object.Get<UiDragScroll>() != null && UiWidget.BoundsBelow(child, child) is { } extent)
                entries.Add((child, extent));
        }
    }

    protected override void OnEnable() => Refresh();

    protected override void OnLateUpdate()
    {
        if (entries.Count == 0 || Object.Get<UiPanel>() is not { } panel)
            return;

        var clip = panel.ClipBox;
        var band = new Rect(clip.Left - Tolerance.X, clip.Bottom - Tolerance.Y, clip.Right + Tolerance.X, clip.Top + Tolerance.Y);
        foreach (var (place, extent) in entries)
        {
            var at = Transform.ToLocal(place.Position);
            bool isSeen = extent.Moved(new Vector2(at.X, at.Y)).Meets(band);
            if (place.Object.ActiveSelf != isSeen)
                place.Object.SetActive(isSeen);
        }
    }
}
