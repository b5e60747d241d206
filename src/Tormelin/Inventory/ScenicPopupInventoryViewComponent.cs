/*
 * Hands the stores to the window's processor once the window has loaded, and opens the wanted
 * store when the content has loaded too. A store asked for before there is a window waits in
 * pendingInventory.
 */
namespace Tormelin;

/// <summary>Drives the storeroom's window, which begins to load at once.</summary>
public sealed class ScenicPopupInventoryViewComponent : ScenicPromptViewComponentBase
{
    private readonly IReadOnlyCollection<RepositoryItem> groupItems;
    /// <summary>
    /// Holds one store, so the last request before the window exists wins.
    /// </summary>
    private RepositoryItem? pendingInventory;

    /// <param name="asset">The window's blueprint, such as "UI/popup_inventory".</param>
    public ScenicPopupInventoryViewComponent(IScenicModuleMediator mediator, IReadOnlyCollection<RepositoryItem> groupItems, string asset)
        : base(mediator.Facade, WindowName(asset))
    {
        // Has to be set before Load, because OnLoadComplete reads it.
        this.groupItems = groupItems;
        Load();
    }

    /// <summary>Opens the store's tab, at the latest before the window is seen.</summary>
    public void SetActiveInventory(RepositoryItem repository)
    {
        if (WindowElement is { } element)
            element.GetProcessor<IScenicInventoryItemsProcessor>().SetActiveInventory(repository);
        else
            pendingInventory = repository;
    }

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicInventoryItemsProcessor>().AddInventoryItems(groupItems);
        // Subscribed before the base call, so that content which finishes loading during that call
        // is still noticed.
        Window.Content.OnLoadComplete += OpenPendingInventory;
        base.OnLoadComplete();
    }

    protected override void Dispose(bool disposing)
    {
        WindowElement?.Content.OnLoadComplete -= OpenPendingInventory;
        base.Dispose(disposing);
    }

    private void OpenPendingInventory(IScenicWindowContentLoader content)
    {
        // Heard once only, so that a later load of the content does not bring the pending store
        // back.
        content.OnLoadComplete -= OpenPendingInventory;
        if (pendingInventory != null)
            SetActiveInventory(pendingInventory);
    }
}
