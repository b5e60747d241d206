namespace Vorn.Controller;

/// <summary>Sorts all items into the repositories that their definitions name; needed after each load.</summary>
public sealed class PlayerSetupRepositoriesNotification
    : CustomControllerNotification<PlayerSetupRepositoriesNotification>;
