namespace Vorn.Controller;

public sealed class PlayerRemoveFromRepositoriesNotification
    : CustomControllerNotification<PlayerRemoveFromRepositoriesNotification>
{
    public required RootItem Item;

    /// <summary>The sender commits.</summary>
    public bool Silent;
}
