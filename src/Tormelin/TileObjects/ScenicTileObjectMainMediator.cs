using Common.Math;
using Common.Utility;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>
/// Shows every tile object of the playfield by the tree of its kind, and tells the trees what happens: in the rules, on the
/// screen, and under the player's finger.
/// </summary>
public sealed partial class ScenicTileObjectMainMediator(
    Func<ScenicTileObjectMainMediator, ScenicTileObjectMainViewComponent> tileObjectsComponentDelegate)
    : ScenicMediator<ScenicTileObjectMainMediator>
{
    private readonly ScenicTileObjectBehaviourTreesViewComponent behaviourTrees = new();

    // What came together is handled together, after all notifications: additions first, removals last.
    private readonly HashSet<TileObjectItem> addItems = [], removeItems = [];
    private readonly List<PlayfieldTileObjectViewStateChangedNotification> viewStates = [];

    // Nobody shall see how the land fills: the game begins when all of these have their pictures.
    private readonly HashSet<TileObjectItem> unseen = [];
    private ScenicTileObjectMainViewComponent? tileObjects;
    private List<TileObjectItem> currentFocusList = [];

    // False while the player moves things: taps choose what to move then.
    private bool useAccessTileObject = true;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        OfferCreatedNotification.ID,
        PlayfieldFocusListChangedNotification.ID,
        PlayfieldTileObjectViewStateChangedNotification.ID,
        PlayfieldTileObjectActionStateChangedNotification.ID,
        PlayfieldTileObjectPlacedNotification.ID,
        ScenicTileObjectUseAssetNotification.ID,
        ScenicTileObjectRegisterBehaviourNotification.ID,
        ScenicTileObjectUnregisterBehaviourNotification.ID,
        ScenicIngameIconSelectedNotification.ID,
        ScenicTileObjectFireEventNotification.ID,
        OfferExecutedNotification.ID,
        ScenicDefaultCustomEventNotification.ID,
    ]);

    public override void Load()
    {
        tileObjects = tileObjectsComponentDelegate(this);
        tileObjects.RepresentationLoaded += HandleRepresentationLoaded;
        if (Model.RequireProxy<PlayfieldProxy>().ActivePlayfield is { } playfield)
        {
            foreach (var item in playfield.PersistentStock.OfType<TileObjectItem>())
                Add(item);
        }

        // The rules of the tile objects set their states, by which the trees choose the pictures.
        Controller.ExecuteCommand(new PlayfieldSetupTileObjectsBehaviourNotification());
        unseen.UnionWith(tileObjects.Items.Where(item =>
            behaviourTrees.HasTree(item) && item.Definition.Asset.Length > 0
            && item.ViewState is not (TileObjectViewState.Undefined or TileObjectViewState.Destructed)));
        if (unseen.Count == 0)
            OnLoadFinished();
    }

    public override void Unload()
    {
        tileObjects?.RepresentationLoaded -= HandleRepresentationLoaded;
        base.Unload();
    }

    /// <summary>The player has tapped a tile object.</summary>
    /// <param name="localHit">Where, seen from its place.</param>
    public void OnAccessTileObject(TileObjectItem item, Vector3F localHit)
    {
        behaviourTrees.ApplyEvent(item, new TileObjectBehaviourTreeEvent(Selected, localHit));
        Controller.ExecuteCommand(new PlayfieldChangeFocusListNotification { Items = [item] });
    }

    public override void HandleNotification(IViewNotification notification)
    {
        Benchmark.Micro.Counter(notification.GetType().Name);
        try
        {
            Handle(notification);
        }
        catch (NullReferenceException failure)
        {
            // A bare NullReferenceException does not tell which notification caused it.
            throw new InvalidOperationException($"Exception: {failure}\nNotification: {notification}.", failure);
        }
    }

    public override void AfterHandleNotifications()
    {
        if (tileObjects == null)
            return;

        foreach (var item in addItems)
            Add(item);
        addItems.Clear();

        foreach (var changed in viewStates)
        {
            behaviourTrees.ApplyEvent(changed.TileObjectItem,
                new TileObjectBehaviourTreeEvent(ViewStateChanged, changed.PreviousViewState));
        }

        viewStates.Clear();

        foreach (var item in removeItems)
        {
            behaviourTrees.ApplyEvent(item, new TileObjectRemoveEvent());
            tileObjects.RemoveItem(item);
            behaviourTrees.RemoveTree(item);
            CountDown(item);
        }

        removeItems.Clear();
    }

    private void Handle(IViewNotification notification)
    {
        switch (notification)
        {
            case PlayfieldTileObjectPlacedNotification placed:
                Place(placed.TileObjectItem, placed.ReplacedTileObjectItem);
                break;
            case PlayfieldTileObjectViewStateChangedNotification changed:
                if (changed.ViewState == TileObjectViewState.Destructed)
                    removeItems.Add(changed.TileObjectItem);
                viewStates.Add(changed);
                break;
            case PlayfieldTileObjectActionStateChangedNotification changed:
                behaviourTrees.ApplyEvent(changed.TileObjectItem,
                    new TileObjectBehaviourTreeEvent(ActionStateChanged, changed.PreviousActionState));
                break;
            case PlayfieldFocusListChangedNotification:
                UpdateFocus();
                break;
            case ScenicIngameIconSelectedNotification { Parent: TileObjectItem item } icon when string.IsNullOrEmpty(icon.Id):
                // As for a tap on its picture: what stands under the mist does not answer.
                if (item.IsPartlyInsideOwningPlayfieldZones(Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!))
                    behaviourTrees.ApplyEvent(item, new TileObjectBehaviourTreeEvent(Focused));
                break;
            case OfferCreatedNotification { Owner: TileObjectItem item }:
                behaviourTrees.ApplyEvent(item, new NotificationEvent(notification));
                break;
            case OfferExecutedNotification { ParentOwner: RootItem parent } executed:
                ShowEffect(executed.OfferItem.Definition, parent);
                break;
            case ScenicTileObjectUseAssetNotification { Asset.Length: > 0 } look when behaviourTrees.HasTree(look.TileObjectItem):
                tileObjects!.SetAsset(look.TileObjectItem, look.Asset, look.Level);
                break;
            case ScenicTileObjectFireEventNotification fired:
                behaviourTrees.ApplyEvent(fired.Item as TileObjectItem, fired.BehaviourTreeEvent);
                break;
            case ScenicTileObjectRegisterBehaviourNotification custom:
                behaviourTrees.AddTree(custom.TileObjectItem, new SharedComposite(custom.Composite));
                behaviourTrees.ApplyEvent(custom.TileObjectItem, new InitializeEvent());
                break;
            case ScenicTileObjectUnregisterBehaviourNotification custom:
                behaviourTrees.RemoveTree(custom.TileObjectItem);
                break;
            case ScenicDefaultCustomEventNotification { Parameter: "TileObjectsEditStart" or "TileObjectsEditEnd" } edit:
                useAccessTileObject = edit.Parameter == "TileObjectsEditEnd";
                break;
        }
    }

    private void Add(TileObjectItem item)
    {
        // An item placed during loading is found in the world before its notification arrives.
        if (tileObjects!.HasItem(item))
            return;

        tileObjects.AddItem(item);
        if (GetDefaultBehaviour(item.Definition) is { } behaviour)
            behaviourTrees.AddTree(item, behaviour);
    }

    private void Place(TileObjectItem item, TileObjectItem? replaced)
    {
        if (tileObjects?.HasItem(item) == true)
            tileObjects.UpdateItem(item);
        else
            addItems.Add(item);
        if (replaced != null)
            removeItems.Add(replaced);
    }

    private void UpdateFocus()
    {
        if (!useAccessTileObject)
            return;

        var focused = Model.RequireProxy<PlayfieldProxy>().GetFocusList<TileObjectItem>();
        foreach (var item in currentFocusList.Except(focused))
            behaviourTrees.ApplyEvent(item, new TileObjectBehaviourTreeEvent(Unfocused));
        // Items that already had the focus get Focused again, so a second tap works, but not on what the first has replaced.
        foreach (var item in focused.Except(removeItems))
            behaviourTrees.ApplyEvent(item, new TileObjectBehaviourTreeEvent(Focused));
        currentFocusList = focused;
    }

    private void ShowEffect(OfferDefinition offer, RootItem parent)
    {
        if (offer.Id == KnownIds.AutomaticRepair)
            View.SendNotification(new IngameEffectOneShotItemNotification { Asset = "Particles/auto_repair01", ParentItem = parent });
        else if (offer.OfferedDefinition is WidgetDefinition widget && widget.Asset.StartsWith("bird", StringComparison.Ordinal))
            View.SendNotification(new IngameEffectOneShotItemNotification { Asset = "Particles/buy_bird01", ParentItem = parent });
    }

    private void HandleRepresentationLoaded(TileObjectItem item, IDisplayObject displayObject)
    {
        View.SendNotification(new ScenicDisplayObjectChangedNotification { Item = item, DisplayObject = displayObject });
        View.SendNotification(
            new ScenicTileObjectFireEventNotification { Item = item, BehaviourTreeEvent = new RepresentationLoadedEvent(item) });
        CountDown(item);
    }

    private void CountDown(TileObjectItem item)
    {
        if (unseen.Remove(item) && unseen.Count == 0)
            OnLoadFinished();
    }
}
