namespace Tormelin;

/// <summary>Brings a thing from the storeroom onto the land.</summary>
public sealed class ScenicTileObjectPlaceMediator(ScenicWindowElement windowElement) : ScenicMediator<ScenicTileObjectPlaceMediator>
{
    private ScenicTileObjectOfferViewComponent? viewComponent;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicTileObjectPlaceOnPlayfieldNotification.ID,
        ScenicTileObjectFireEventNotification.ID,
        ScenicTileObjectPlaceOfferDisableNotification.ID,
    ]);

    public override void Load()
    {
        viewComponent = new(this);
        viewComponent.OnRepresentationLoaded += HandleRepresentationLoaded;
        OnLoadFinished();
    }

    public override void Unload()
    {
        viewComponent?.OnRepresentationLoaded -= HandleRepresentationLoaded;
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicTileObjectPlaceOnPlayfieldNotification wanted)
            SetItem(wanted.TileObjectItem);
        if (viewComponent?.Item is not { } item)
            return;
        var evt = notification is ScenicTileObjectFireEventNotification fired && item.Equals(fired.Item) ? fired.BehaviourTreeEvent : null;
        if (evt is TileObjectPlaceEvent place)
            FinishPlaceItem(item, place);
        else if (evt is CancelEvent || notification is ScenicTileObjectPlaceOfferDisableNotification)
            EndPlaceItem(item);
    }

    private void SetItem(TileObjectItem? item)
    {
        windowElement.SetMode(item != null);
        viewComponent?.SetItem(item);
        viewComponent?.SetActive(item != null);
    }

    private void HandleRepresentationLoaded(TileObjectItem item)
    {
        this.GlideTo(item, 0.3f);
        View.SendNotification(new ScenicTileObjectEditEnableNotification());
        View.SendNotification(new ScenicTileObjectEditSetItemNotification
        {
            Item = item,
            Options = [ViewEventAction.Apply, ViewEventAction.Rotate, ViewEventAction.Cancel],
        });
    }

    private void FinishPlaceItem(TileObjectItem item, TileObjectPlaceEvent place)
    {
        Controller.ExecuteCommand(new PlayfieldTileObjectPlaceNotification
        {
            TileObjectItem = item,
            PlayfieldItem = place.PlayfieldItem,
            PositionTileX = place.PositionTileX,
            PositionTileZ = place.PositionTileZ,
            Rotation = place.Rotation,
            SetBehaviour = true,
        });
        // The figure goes too: what stands on the land gets a picture of its own.
        EndPlaceItem(item);
    }

    private void EndPlaceItem(TileObjectItem item)
    {
        View.SendNotification(new ScenicTileObjectEditItemFinishedNotification { Item = item });
        View.SendNotification(new ScenicTileObjectEditDisableNotification());
        SetItem(null);
    }
}
