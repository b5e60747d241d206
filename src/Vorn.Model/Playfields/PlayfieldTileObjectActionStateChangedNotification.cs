using Common.Mvc;

namespace Vorn.Model;

/// <summary>The new state is the item's own.</summary>
public sealed class PlayfieldTileObjectActionStateChangedNotification
    : CustomViewNotification<PlayfieldTileObjectActionStateChangedNotification>
{
    public required TileObjectItem TileObjectItem;

    public TileObjectActionState PreviousActionState;
}
