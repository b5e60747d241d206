/*
 * Removes a widget from its owner through a destruct offer; the widget goes only if the offer is
 * executed.
 */
namespace Vorn.Controller;

public sealed class PlayfieldTileObjectRemoveWidgetNotification
    : CustomControllerNotification<PlayfieldTileObjectRemoveWidgetNotification>
{
    public required OfferItem OfferItem;

    public required TileObjectItem Owner;

    public required WidgetItem WidgetItem;
}
