namespace Vorn.Model;

/// <summary>Stands there and produces nothing: decorations, quest buildings, patches.</summary>
public sealed class IdleBuildingDefinition : TileObjectDefinition;
