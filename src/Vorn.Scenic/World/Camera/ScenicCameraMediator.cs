namespace Vorn.Scenic;

/// <summary>Lets the player move the camera.</summary>
public sealed class ScenicCameraMediator(Func<IScenicModuleMediator, ScenicCameraViewComponent> viewComponentDelegate)
    : ScenicMediator<ScenicCameraMediator>
{
    private ScenicCameraViewComponent? viewComponent;

    public override void Load()
    {
        viewComponent = viewComponentDelegate(this);
        viewComponent.Activate();
        OnLoadFinished();
    }

    public override void Unload()
    {
        viewComponent?.Deactivate();
        base.Unload();
    }
}
