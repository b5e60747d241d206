/*
 * Stores only centre and size, and derives the corners and the six edges from them. As a struct it
 * is copied when read from a property such as Dimension.Bounds, so a changed box must be assigned
 * back.
 */
namespace Common.Math;

/// <summary>A box along the axes, kept as centre and size; its borders belong to it.</summary>
public struct Bounds3D(Vector3F center, Vector3F size)
{
    public Vector3F Center { get; set; } = center;

    public Vector3F Size { get; set; } = size;

    public readonly Vector3F Extents => Size * 0.5f;

    public Vector3F Min
    {
        readonly get => Center - Extents;
        // The other corner is read first and kept, so this resizes the box.
        set => SetMinMax(value, Max);
    }

    public Vector3F Max
    {
        readonly get => Center + Extents;
        set => SetMinMax(Min, value);
    }

    public readonly float Width => Size.X;

    public readonly float Height => Size.Y;

    public readonly float Depth => Size.Z;

    public readonly float Left => Min.X;

    public readonly float Right => Max.X;

    public readonly float Bottom => Min.Y;

    public readonly float Top => Max.Y;

    /// <summary>
    /// Front is the smaller Z and Back the larger.
    /// </summary>
    public readonly float Front => Min.Z;

    public readonly float Back => Max.Z;

    public void SetMinMax(Vector3F min, Vector3F max)
    {
        // Extents depends on the new Size, so the centre must be set second.
        Size = max - min;
        Center = min + Extents;
    }

    public readonly bool ContainsPoint(Vector3F target) => target >= Min && target <= Max;
}
