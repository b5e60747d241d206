/*
 * Finds the smallest rectangle around a zone's outline on first use and keeps it, so a later
 * change of SvgPathData is not seen.
 */
using Common.Utility;

namespace Vorn.Model;

public sealed partial class PlayfieldZoneDefinition
{
    private ZonePoints? points;

    /// <summary>The bounds of the outline; without one they enclose nothing.</summary>
    public ZonePoints Points => points ??= FindBounds();

    /// <inheritdoc cref="ZonePoints.Area"/>
    public TileArea Area => Points.Area;

    /// <summary>
    /// The reversed start values give way to the first corner. Corners (2,3), (6,3) and (6,8) give
    /// 2, 3, 6, 8.
    /// </summary>
    private ZonePoints FindBounds() => PlayfieldDefinition.SvgToCommon(SvgHelper.ParsePath(SvgPathData)).Aggregate(
        new ZonePoints(float.MaxValue, float.MaxValue, -float.MaxValue, -float.MaxValue),
        (bounds, corner) => new(
            Math.Min(bounds.MinX, corner.X),
            Math.Min(bounds.MinZ, corner.Z),
            Math.Max(bounds.MaxX, corner.X),
            Math.Max(bounds.MaxZ, corner.Z)));
}
