/*
 * Sent by PlayfieldProxy.CreateTileObject before it returns the item, with the caller's owner.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class PlayfieldTileObjectCreatedNotification : CustomViewNotification<PlayfieldTileObjectCreatedNotification>
{
    public required TileObjectItem TileObjectItem;

    public object? Owner;
}
