namespace Tormelin;

/// <summary>Shows what was chosen in the shop on the land, where it is paid for once it has its place.</summary>
public sealed class ScenicTileObjectOfferMediator(
    Func<ScenicTileObjectOfferMediator, ScenicTileObjectOfferViewComponent> viewComponentDelegate,
    ScenicWindowElement windowElement,
    TileObjectsOfferBehaviourBase behaviour) : ScenicMediator<ScenicTileObjectOfferMediator>
{
    private ScenicTileObjectOfferViewComponent viewComponent = null!;
    private QueuedTreeExecuter? treeExecuter;

    public OfferItem? OfferItem { get; set; }

    public bool IsActive => viewComponent.IsActive;

    public bool IsRepeating => viewComponent.IsRepeating;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicTileObjectPlaceOfferEnableNotification.ID,
        ScenicTileObjectPlaceOfferSetItemNotification.ID,
        ScenicTileObjectPlaceOfferDisableNotification.ID,
        OfferUpdatedNotification.ID,
        PlayfieldTileObjectCreatedNotification.ID,
    ]);

    public override void Load()
    {
        viewComponent = viewComponentDelegate(this);
        viewComponent.OnRepresentationLoaded += item => treeExecuter?.Tick(new RepresentationLoadedEvent(item));
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        OnLoadFinished();
    }

    public override void Unload()
    {
        treeExecuter = null;
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification) => treeExecuter?.Tick(new NotificationEvent(notification));

    public void SetActive(bool active)
    {
        viewComponent.SetActive(active);
        windowElement.SetMode(active);
        Facade.WindowManager.RemovePendingLoad(ScenicTileObjectPlaceOfferEnableNotification.ID);
    }

    public void LoadRepresentation(TileObjectItem item)
    {
        UnloadRepresentation();
        viewComponent.SetItem(item);
    }

    public void UnloadRepresentation()
    {
        if (viewComponent.Item is { } item)
            View.SendNotification(new ScenicTileObjectUnregisterBehaviourNotification { TileObjectItem = item });
        viewComponent.SetItem(null);
    }
}
