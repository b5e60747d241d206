namespace Tormelin;

/// <summary>The move tool: runs its tree and shows its bar.</summary>
public sealed class ScenicHudToolMediator(
    Func<ScenicHudToolMediator, ScenicHudToolViewComponent> viewComponentDelegate, TileObjectsToolBehaviourBase behaviour)
    : ScenicMediator<ScenicHudToolMediator>
{
    private ScenicHudToolViewComponent? viewComponent;
    private QueuedTreeExecuter? treeExecuter;

    public bool Active
    {
        get;
        set
        {
            field = value;
            viewComponent?.Active = value;
        }
    }

    public TileObjectItem? CurrentItem { get; set; }

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicDefaultCustomEventNotification.ID,
        ScenicTileObjectEditItemFinishedNotification.ID,
        ScenicTileObjectEditDisableNotification.ID,
        PlayfieldTileObjectActionStateChangedNotification.ID,
        PlayfieldFocusListChangedNotification.ID,
    ]);

    public override void HandleNotification(IViewNotification notification) => treeExecuter?.Tick(new NotificationEvent(notification));

    public override void Load()
    {
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        viewComponent = viewComponentDelegate(this);
        viewComponent.OnEvent += (_, args) =>
            View.SendNotification(new ScenicDefaultCustomEventNotification { Event = args.Event, Parameter = args.StringParameter });
        viewComponent.Load("UI/hud_move_interact");
    }

    public override void Unload()
    {
        viewComponent?.Dispose();
        viewComponent = null;
        base.Unload();
    }
}
