namespace Vorn.Controller;

/// <summary>Links replaced buildings with their successors; needed after each load.</summary>
public sealed class PlayerSetupTileObjectsNotification
    : CustomControllerNotification<PlayerSetupTileObjectsNotification>;
