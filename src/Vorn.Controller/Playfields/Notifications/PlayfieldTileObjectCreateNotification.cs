namespace Vorn.Controller;

/// <summary>Makes an object that the player is about to place.</summary>
public sealed class PlayfieldTileObjectCreateNotification
    : CustomControllerNotification<PlayfieldTileObjectCreateNotification>
{
    public required TileObjectDefinition Definition;

    /// <summary>Passed on with the announcement.</summary>
    public object? Owner;
}
