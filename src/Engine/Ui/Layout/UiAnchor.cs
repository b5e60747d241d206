using System.Numerics;

namespace Engine;

/// <summary>
/// Keeps its object at a side, a corner or the middle of the screen, whatever the window's size. Objects above it must not be
/// turned or scaled for good; while a window grows into view, the anchor does not mind.
/// </summary>
public class UiAnchor : Component
{
    public Pivot Side;

    /// <summary>From that side, in UI units; x to the right, y up.</summary>
    public Vector2 Offset;

    /// <summary>How wide a screen all below it needs; on a narrower one it gets smaller. 0 sets no limit.</summary>
    public float Room;

    internal virtual void Fit()
    {
        var place = Side.Direction() * UiRoot.Visible / 2 + Offset;
        for (var above = Transform.Parent; above != null && above.Object != UiRoot.Current?.Object; above = above.Parent)
            place -= new Vector2(above.LocalPosition.X, above.LocalPosition.Y);
        Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
        if (Room > 0)
            Transform.LocalScale = new Vector3(new Vector2(Math.Min(1, UiRoot.Visible.X / Room)), 1);
    }

    protected override void OnEnable() => Fit();
}
