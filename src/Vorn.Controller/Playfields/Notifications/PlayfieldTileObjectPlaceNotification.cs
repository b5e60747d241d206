namespace Vorn.Controller;

/// <summary>Places or moves an object.</summary>
public sealed class PlayfieldTileObjectPlaceNotification
    : CustomControllerNotification<PlayfieldTileObjectPlaceNotification>
{
    public required TileObjectItem TileObjectItem;

    /// <summary>Without one, the object stays on the playfield where it is.</summary>
    public PlayfieldItem? PlayfieldItem;

    public int PositionTileX;

    public int PositionTileZ;

    public byte Rotation;

    /// <summary>Lets the rules of its kind begin to run for the object.</summary>
    public bool SetBehaviour;
}
