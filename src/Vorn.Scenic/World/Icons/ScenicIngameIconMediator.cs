namespace Vorn.Scenic;

/// <summary>Shows the icons that others ask for, and tells when one is tapped.</summary>
public sealed class ScenicIngameIconMediator(
    Func<IScenicModuleMediator, ScenicIngameIconViewComponent> viewComponentDelegate, IngameIconsBehaviourBase behaviour)
    : ScenicMediator<ScenicIngameIconMediator>, IDisposable
{
    private QueuedTreeExecuter? treeExecuter;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicIngameIconSetNotification.ID,
        ScenicIngameIconRemoveNotification.ID,
        ScenicIngameIconRemoveAllFromItemNotification.ID,
        ScenicIngameIconOneShotNotification.ID,
        ScenicIngameIconOneShotItemNotification.ID,
        ScenicDisplayObjectChangedNotification.ID,
        UserRewardedNotification.ID,
    ]);

    public override void Load()
    {
        behaviour.ViewComponent = viewComponentDelegate(this);
        behaviour.ViewComponent.OnIconSelected += HandleIconSelected;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification) => treeExecuter?.Tick(new NotificationEvent(notification));

    public void Dispose() => treeExecuter?.Dispose();

    private void HandleIconSelected(IDisplayObject icon, RootItem? parent, string? id) =>
        View.SendNotification(new ScenicIngameIconSelectedNotification { Icon = icon, Parent = parent, Id = id });
}
