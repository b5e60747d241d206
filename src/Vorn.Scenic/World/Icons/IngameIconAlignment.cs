using Common.Math;

namespace Vorn.Scenic;

/// <summary>Where an icon stands on its item: y from bottom (-1) to top (1), z from front to back.</summary>
public static class IngameIconAlignment
{
    public static readonly Vector3F Centered = Vector3F.Zero;
    public static readonly Vector3F CenteredTop = new(0, 1, 0);
    public static readonly Vector3F CenteredTopFront = new(0, 1, -1);
    public static readonly Vector3F CenteredTopBack = new(0, 1, 1);
    public static readonly Vector3F CenteredBottom = new(0, -1, 0);
    public static readonly Vector3F CenteredBottomFront = new(0, -1, -1);
    public static readonly Vector3F CenteredBottomBack = new(0, -1, 1);
}
