/*
 * Carries the states before and after, which may be equal, as PlayfieldProxy sends it without
 * comparing.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class PlayfieldTileObjectViewStateChangedNotification
    : CustomViewNotification<PlayfieldTileObjectViewStateChangedNotification>
{
    public required TileObjectItem TileObjectItem;

    public TileObjectViewState ViewState;

    public TileObjectViewState PreviousViewState;
}
