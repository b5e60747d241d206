namespace Vorn.Scenic;

/// <summary>Leads the camera to what others want to show.</summary>
public sealed class ScenicCameraFocusMediator(Func<IScenicModuleMediator, ScenicCameraFocusViewComponent> viewComponentDelegate)
    : ScenicMediator<ScenicCameraFocusMediator>
{
    private ScenicCameraFocusViewComponent viewComponent = null!;

    public override void OnRegister() => View.RegisterObserver(this, [ScenicCameraFocusTileObjectNotification.ID]);

    public override void Load()
    {
        viewComponent = viewComponentDelegate(this);
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicCameraFocusTileObjectNotification focus)
            viewComponent.FocusTileObject(focus.TileObjectItem, focus.Offset, focus.Duration);
    }
}
