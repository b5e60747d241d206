/*
 * Stores only centre and size, and works out corners and edges from them at each read. Setting a
 * corner goes through SetMinMax, which rebuilds both stored values.
 */
namespace Common.Math;

/// <summary>A box along the axes, kept as centre and size; its borders belong to it.</summary>
public struct Bounds2D(Vector2F center, Vector2F size)
{
    public Vector2F Center { get; set; } = center;

    public Vector2F Size { get; set; } = size;

    public readonly Vector2F Extents => Size * 0.5f;

    public Vector2F Min
    {
        readonly get => Center - Extents;
        // Max is read before anything changes, so the opposite corner stays put and the box is
        // resized, not moved.
        set => SetMinMax(value, Max);
    }

    public Vector2F Max
    {
        readonly get => Center + Extents;
        set => SetMinMax(Min, value);
    }

    public readonly float Width => Size.X;

    public readonly float Height => Size.Y;

    public readonly float Left => Min.X;

    public readonly float Right => Max.X;

    public readonly float Bottom => Min.Y;

    public readonly float Top => Max.Y;

    public void SetMinMax(Vector2F min, Vector2F max)
    {
        // Size comes first because Extents is read from it: corners (0, 0) and (4, 2) give size
        // (4, 2), then centre (2, 1).
        Size = max - min;
        Center = min + Extents;
    }

    public readonly bool ContainsPoint(Vector2F target) => target >= Min && target <= Max;
}
