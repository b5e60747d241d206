/*
 * Waits for a notification to open the storeroom window and acts on the events that the window
 * raises. A window is open exactly while viewComponent is set, and Close is where it is disposed
 * and forgotten. Before each opening, and once at Load, tile objects that are in neither the
 * active playfield nor the storeroom are moved into the storeroom by command, so the stores are
 * complete when they are shown.
 */
using Common.Logging;

namespace Tormelin;

/// <summary>Opens the storeroom, hands what is taken from it over for placing, and stores the tile objects that have no place.</summary>
public sealed class ScenicInventoryMediator(
    Func<ScenicInventoryMediator, IReadOnlyCollection<RepositoryItem>, string, ScenicPopupInventoryViewComponent> viewComponentDelegate)
    : ScenicMediator<ScenicInventoryMediator>
{
    private ScenicPopupInventoryViewComponent? viewComponent;

    private PlayfieldItem? Playfield => Model.RequireProxy<PlayfieldProxy>().ActivePlayfield;

    public override void OnRegister()
    {
        base.OnRegister();
        View.RegisterObserver(this, [ScenicInventoryEventNotification.ID]);
    }

    public override void Load()
    {
        if (!StoreStrayTileObjects(silent: true))
            Log.Warn($"There is no repository {KnownIds.Storeroom} for tile objects without a place.");
        base.Load();
    }

    public override void Unload()
    {
        Close();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        // While a window is open, a further request is dropped as a whole, including the store
        // that it names.
        if (notification is not ScenicInventoryEventNotification { Event: ViewEventAction.Open } request || viewComponent != null)
            return;

        // A tile object that came as a reward since the start is in no repository yet.
        StoreStrayTileObjects(silent: false);
        var world = Facade.ItemManager;
        // The order of the repositories is kept, and it decides which store gets which tab and
        // which one opens first.
        List<RepositoryItem> stores =
        [
            .. world.Repositories.Where(store =>
                store.Definition.Family == Family.RespositoryInventory && store.Definition.FulfilsAllRequirements(world)),
        ];
        viewComponent = viewComponentDelegate(this, stores, "UI/popup_inventory");
        viewComponent.OnEvent += HandleEvent;
        viewComponent.OnLoadFailedEvent += _ => Close();
        // The id has to be a uint: an int of the same value does not match. With an id that is not
        // among the stores, the window opens on its first one.
        if (request.Data?["activeInventoryID"] is uint id && stores.Find(store => store.Definition.Id == id) is { } wanted)
            viewComponent.SetActiveInventory(wanted);
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        // The named actions are tried first. One whose parameter is of another type falls through
        // to the check for closing.
        if (arguments is { StringParameter: "PlaceOnPlayfield", ObjectParameter: TileObjectItem item })
            PlaceTileObject(item);
        else if (arguments is { StringParameter: "CurrencyInfo", ObjectParameter: RootItem { Definition: { } good } })
            ShowOrigin(good);
        else if (arguments.Event is ViewEventAction.Close or ViewEventAction.Back)
            Close();
    }

    /// <summary>
    /// Only asks for the placing. It needs an active playfield as the target, and the storeroom
    /// closes so that the playfield can be seen.
    /// </summary>
    private void PlaceTileObject(TileObjectItem item)
    {
        View.SendNotification(
            new ScenicTileObjectPlaceOnPlayfieldNotification { TileObjectItem = item, TargetPlayfieldItem = Playfield! });
        Close();
    }

    private void ShowOrigin(RootDefinition good)
    {
        // The storeroom stays open behind the prompt unless one of the two answers below is given.
        var prompt = new ScenicPromptCurrencyInfoViewComponent(Facade, Controller, "popup_prompt_info_resource", "", good);
        // These answers lead into the shop, and from there to the playfield, which the storeroom would cover.
        prompt.OnEvent += (_, answer) =>
        {
            if (answer.Event is ViewEventAction.TakeMeThere or ViewEventAction.SelectCategory)
                Close();
        };
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this, []));
    }

    /// <returns>Whether there is a store for them.</returns>
    private bool StoreStrayTileObjects(bool silent)
    {
        var world = Facade.ItemManager;
        // Without an active playfield it cannot be told which tile objects have a place, so
        // nothing is moved and the result is false as well.
        if (world.Repositories.GetEntryByDefinition(KnownIds.Storeroom) is not { } store || Playfield is not { } playfield)
            return false;

        // Both stocks together form the set of what has a place. It is built once, before the loop
        // moves anything.
        HashSet<RootItem> settled = [.. playfield.PersistentStock, .. store.PersistentStock];
        // Runs over a snapshot, since the command inside the loop moves items between
        // repositories.
        foreach (var item in world.TileObjects.GetSnapshot())
        {
            // What is being placed from the shop is not the player's yet.
            if (item.Scope == ItemManager.Scope.Permanent && !settled.Contains(item))
                Controller.ExecuteCommand(new PlayerSwitchRepositoryNotification { Item = item, Target = store, Silent = silent });
        }
        return true;
    }

    private void Close()
    {
        // Does nothing without a window, so Unload may call it at any time.
        viewComponent?.Dispose();
        viewComponent = null;
    }
}
