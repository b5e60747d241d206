using Common.Utility;

namespace Vorn.Model;

public sealed partial class PlayfieldZoneDefinition
{
    private ZonePoints? points;

    /// <summary>The bounds of the outline; without one they enclose nothing.</summary>
    public ZonePoints Points => points ??= FindBounds();

    /// <summary>The tiles within the bounds, those of both bounds included.</summary>
    public TileArea Area => new((int)Points.MinX, (int)Points.MinZ, (int)Points.MaxX, (int)Points.MaxZ);

    private ZonePoints FindBounds() => PlayfieldDefinition.SvgToCommon(SvgHelper.ParsePath(SvgPathData)).Aggregate(
        new ZonePoints(float.MaxValue, float.MaxValue, -float.MaxValue, -float.MaxValue),
        (bounds, corner) => new(
            Math.Min(bounds.MinX, corner.X),
            Math.Min(bounds.MinZ, corner.Z),
            Math.Max(bounds.MaxX, corner.X),
            Math.Max(bounds.MaxZ, corner.Z)));
}
