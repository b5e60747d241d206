/*
 * Carries an action state for one object to PlayfieldProxy, through a command that makes no
 * commit.
 */
namespace Vorn.Controller;

public sealed class PlayfieldTileObjectSetActionStateNotification
    : CustomControllerNotification<PlayfieldTileObjectSetActionStateNotification>
{
    public required TileObjectItem TileObjectItem;

    public TileObjectActionState ActionState;
}
