namespace Vorn.Model;

/// <summary>The bounds of a zone's outline.</summary>
public sealed record ZonePoints(float MinX, float MinZ, float MaxX, float MaxZ);
