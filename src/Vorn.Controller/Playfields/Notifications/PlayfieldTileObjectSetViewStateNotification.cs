/*
 * Carries a view state for one object to PlayfieldProxy, through a command that makes no commit.
 */
namespace Vorn.Controller;

public sealed class PlayfieldTileObjectSetViewStateNotification
    : CustomControllerNotification<PlayfieldTileObjectSetViewStateNotification>
{
    public required TileObjectItem TileObjectItem;

    public TileObjectViewState ViewState;
}
