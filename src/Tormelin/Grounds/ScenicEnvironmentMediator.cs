namespace Tormelin;

/// <summary>Lets the air over the land come to life once the player can see it.</summary>
internal sealed class ScenicEnvironmentMediator(Func<IScenicModuleMediator, ScenicEnvironmentViewComponent> viewComponentDelegate)
    : ScenicMediator<ScenicEnvironmentMediator>
{
    private ScenicEnvironmentViewComponent? viewComponent;

    public override void OnRegister() => View.RegisterObserver(this, [ViewStartedNotification.ID]);

    public override void HandleNotification(IViewNotification notification) => viewComponent ??= viewComponentDelegate(this);
}
