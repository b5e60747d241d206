namespace Vorn.Model;

/// <summary>Citizens walk on it.</summary>
public sealed class StreetDefinition : TileObjectDefinition;
