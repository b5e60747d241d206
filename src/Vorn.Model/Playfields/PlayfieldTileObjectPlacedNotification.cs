/*
 * Carries what PlayfieldProxy.HasPlaced was given; all but the playfield and the placed object may
 * be null, so receivers must check before use.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class PlayfieldTileObjectPlacedNotification : CustomViewNotification<PlayfieldTileObjectPlacedNotification>
{
    public required PlayfieldItem PlayfieldItem;

    public required TileObjectItem TileObjectItem;

    public TileObjectItem? ReplacedTileObjectItem;

    public RepositoryItem? PreviousRepositoryItem;

    public int? PreviousPositionTileX;

    public int? PreviousPositionTileZ;

    public byte? PreviousRotation;
}
