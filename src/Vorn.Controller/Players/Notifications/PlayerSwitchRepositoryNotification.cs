namespace Vorn.Controller;

/// <summary>Moves an item from wherever it is stored into a repository.</summary>
public sealed class PlayerSwitchRepositoryNotification
    : CustomControllerNotification<PlayerSwitchRepositoryNotification>
{
    public required RootItem Item;

    public required RepositoryItem Target;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
