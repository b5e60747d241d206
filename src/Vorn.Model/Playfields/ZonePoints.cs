namespace Vorn.Model;

/// <summary>The bounds of a zone's outline.</summary>
public sealed record ZonePoints(float MinX, float MinZ, float MaxX, float MaxZ)
{
    /// <summary>The tiles within the bounds, those of both bounds included.</summary>
    public TileArea Area { get; } = new((int)MinX, (int)MinZ, (int)MaxX, (int)MaxZ);
}
