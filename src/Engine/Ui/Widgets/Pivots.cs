using System.Numerics;

namespace Engine;

public static class Pivots
{
    /// <summary>-1 is left or bottom, 0 the middle, 1 right or top.</summary>
    public static Vector2 Direction(this Pivot pivot) => pivot switch
    {
        Pivot.TopLeft => new(-1, 1),
        Pivot.Top => new(0, 1),
        Pivot.TopRight => new(1, 1),
        Pivot.Left => new(-1, 0),
        Pivot.Right => new(1, 0),
        Pivot.BottomLeft => new(-1, -1),
        Pivot.Bottom => new(0, -1),
        Pivot.BottomRight => new(1, -1),
        _ => Vector2.Zero,
    };

    /// <summary>A box of this size around the origin, moved so that the pivot lies on the origin.</summary>
    public static Rect Box(this Pivot pivot, Vector2 size)
    {
        var middle = pivot.Direction() * size * -0.5f;
        return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, middle.X + size.X / 2, middle.Y + size.Y / 2);
    }
}
