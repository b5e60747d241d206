using System.Numerics;

namespace Engine;

/// <summary>
/// Keeps its object at a side of the widget above it, and lets its own widget, or a panel's clip region, grow with that one:
/// so a part of a window needs no new numbers when somebody changes its size.
/// </summary>
public sealed class UiPin : SceneScript
{
    public Pivot Side;

    /// <summary>From that side; x to the right, y up.</summary>
    public Vector2 Offset;

    /// <summary>Without one the nearest widget above.</summary>
    public UiWidget? To;

    /// <summary>Room left at both ends; below zero the width, or height, stays as it is.</summary>
    public float MarginX = -1, MarginY = -1;

    private int seen = -1;

    protected override void OnEnable()
    {
        To ??= Object.Parent?.GetAbove<UiWidget>(inactive: true);
        seen = -1;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (To is not { } other || seen == other.Version)
            return;
        var box = other.Box;
        seen = other.Version;
        var place = box.Center + Side.Direction() * new Vector2(box.Width, box.Height) / 2 + Offset;
        // Not by way of the world: a window that grows into view may have no size yet.
        place += Sum(other.Transform) - Sum(Transform.Parent) + Scrolled(Transform);
        Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
        bool lies = Math.Abs(Transform.LocalRotation.Z) > 0.5f;
        Stretch((lies ? new Vector2(box.Height, box.Width) : new Vector2(box.Width, box.Height)) - 2 * new Vector2(MarginX, MarginY));
    }

    private static Vector2 Sum(Transform? place)
    {
        var sum = Vector2.Zero;
        for (; place != null; place = place.Parent)
            sum += new Vector2(place.LocalPosition.X, place.LocalPosition.Y) - Scrolled(place);
        return sum;
    }

    /// <summary>How far a list has been scrolled; pins leave that as it is.</summary>
    private static Vector2 Scrolled(Transform place) =>
        place.Object.Get<UiScrollView>() is { } view ? -view.Panel.ClipOffset : Vector2.Zero;

    private void Stretch(Vector2 size)
    {
        if (Object.Get<UiWidget>() is { } widget)
        {
            if (MarginX >= 0)
                widget.Width = size.X;
            if (MarginY >= 0)
                widget.Height = size.Y;
        }
        if (Object.Get<UiPanel>() is { } panel)
            panel.ClipRegion = new Vector4(0, 0, MarginX >= 0 ? size.X : panel.ClipRegion.Z, MarginY >= 0 ? size.Y : panel.ClipRegion.W);
    }
}
