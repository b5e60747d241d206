/*
 * Takes an object out of the world together with the widgets it owns.
 */
namespace Vorn.Controller;

public sealed class PlayfieldTileObjectRemoveNotification
    : CustomControllerNotification<PlayfieldTileObjectRemoveNotification>
{
    public required TileObjectItem TileObjectItem;
}
