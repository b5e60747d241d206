using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The player wants the tile object to stand there.</summary>
public sealed record TileObjectPlaceEvent(PlayfieldItem PlayfieldItem, int PositionTileX, int PositionTileZ, byte Rotation)
    : IBehaviourTreeEvent;
