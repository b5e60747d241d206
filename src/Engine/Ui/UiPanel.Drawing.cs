/*
 * Gathers the running widgets below a panel, keeps their rectangles in layers and draws these,
 * building the layers anew only after a change. Draw works out the clip first; Update then
 * compares clip, alpha and each widget's versions with those of the last build. Apart from that,
 * the static Shape counter tells the Widgets getter when the list itself is stale, and Gather
 * renews it together with the panel above and the pointer's catchers.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class UiPanel
{
    // Outlines and shadows stick out of their widgets by less than this.
    private const float Overhang = 16;

    private readonly List<UiWidget> widgets = [];
    private readonly List<long> order = [];
    private readonly List<(int Place, int Look)> drawn = [];
    private readonly UiLayers layers = new();
    private UiPanel? above;
    private int shape = -1;
    private Rect? drawnClip;
    private RectInt? drawnPixels;
    private float drawnAlpha;

    /// <summary>In drawing order.</summary>
    internal List<UiWidget> Widgets
    {
        get
        {
            if (shape != Shape)
                Gather();
            return widgets;
        }
    }

    /// <summary>In the last frame.</summary>
    internal int DrawnDepth { get; private set; }

    /// <summary>
    /// Alphas multiply up the chain: 0.5 within a panel of 0.5 gives 0.25. It relies on the panel
    /// above being up to date, which Draw ensures by asking for the clip first.
    /// </summary>
    private float FinalAlpha => Alpha * (above?.FinalAlpha ?? 1);

    /// <summary>What the panels above leave of the region, in the world; null where nothing is cut off.</summary>
    internal Rect? WorldClip()
    {
        // Read for its side effect: a stale list is gathered again, which also renews the panel
        // above that the next line asks.
        _ = Widgets;
        var outer = above?.WorldClip();
        if (!Clips)
            return outer;
        var own = ClipBox.Within(Transform.World);
        return outer?.Common(own) ?? own;
    }

    /// <param name="view">From the world to the screen, where -1 is left or bottom and 1 right or top.</param>
    internal void Draw(IBackend target, in Matrix4x4 view)
    {
        var clip = WorldClip();
        Update(clip);
        (DrawnDepth, drawnPixels) = (Depth, clip is { } region ? Pixels(region.Within(view)) : null);
        if (clip != null)
            target.SetClip(drawnPixels);
        DrawList.DrawIn(this, behind: true, target, view);
        layers.Draw(target);
        DrawList.DrawIn(this, behind: false, target, view);
        if (clip != null)
            target.SetClip(null);
    }

    internal (int Depth, UiMesh Mesh, RectInt? Clip) CopyDrawn() => (DrawnDepth, layers.Copy(), drawnPixels);

    private static RectInt Pixels(Rect view)
    {
        var half = Screen.Size / 2;
        // Edges are rounded, not sizes, so regions that share an edge meet without a gap. With a
        // half width of 960, -0.5 to 0.5 becomes left 480 and width 960.
        int left = (int)MathF.Round((view.Left + 1) * half.X), bottom = (int)MathF.Round((view.Bottom + 1) * half.Y);
        return new(left, bottom, (int)MathF.Round((view.Right + 1) * half.X) - left, (int)MathF.Round((view.Top + 1) * half.Y) - bottom);
    }

    /// <summary>Puts the widgets' rectangles together, unless all is as it was in the last frame.</summary>
    private void Update(Rect? clip)
    {
        float alpha = FinalAlpha;
        if (!HasChanged(clip, alpha))
            return;
        (drawnClip, drawnAlpha) = (clip, alpha);
        drawn.Clear();
        layers.Clear();
        foreach (var widget in widgets)
        {
            // Noted before anything is skipped: HasChanged compares by index, so each widget needs
            // its entry, and one outside the clip must still trigger a build when it moves in.
            drawn.Add((widget.Transform.Version, widget.Version));
            if (alpha <= 0)
                continue;
            ref readonly var world = ref widget.Transform.World;
            if (clip is { } region && !widget.Box.Grown(Overhang).Within(world).Meets(region))
                continue;
            layers.Add(widget.Mesh(), world, alpha);
        }
    }

    private bool HasChanged(Rect? clip, float alpha)
    {
        var now = CollectionsMarshal.AsSpan(Widgets);
        var before = CollectionsMarshal.AsSpan(drawn);
        if (now.Length != before.Length || clip != drawnClip || alpha != drawnAlpha)
            return true;
        for (int i = 0; i < now.Length; i++)
        {
            if (now[i].Transform.Version != before[i].Place || now[i].Version != before[i].Look)
                return true;
        }

        return false;
    }

    private void Gather()
    {
        shape = Shape;
        above = Object.Parent?.GetAbove<UiPanel>();
        widgets.Clear();
        order.Clear();
        // Draws anew, also when the last widget has gone.
        drawnAlpha = -1;
        Collect(Object);
        CollectionsMarshal.AsSpan(order).Sort(CollectionsMarshal.AsSpan(widgets));
        catchers.Clear();
        foreach (var widget in widgets)
        {
            if (widget.Solid || CatchesPointer(widget.Object))
                catchers.Add(widget);
        }
    }

    private void Collect(SceneObject item)
    {
        foreach (var component in item.Components)
        {
            if (component is UiWidget { Running: true } widget)
            {
                // Depth fills the high half and the running number the low one, so equal depths
                // keep tree order although the sort is not stable. The third widget at depth 2
                // gets 2 * 2^32 + 2.
                order.Add((long)widget.Depth << 32 | (uint)widgets.Count);
                widgets.Add(widget);
            }
        }

        foreach (var child in item.Transform)
        {
            // A running panel gathers its own widgets; those below a panel that is not running
            // fall to this one.
            if (child.Object.ActiveSelf && child.Object.Get<UiPanel>() is not { Running: true })
                Collect(child.Object);
        }
    }
}
