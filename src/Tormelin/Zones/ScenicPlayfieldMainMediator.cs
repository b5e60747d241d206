/*
 * Connects the playfield's view with the purchase tree: selected lands and observed notifications
 * are both wrapped as events and ticked through one executer. Load creates the view, hands this
 * mediator to the behaviour and then builds the tree.
 */
namespace Tormelin;

/// <summary>Runs the tree by which land is bought back from the mist.</summary>
public sealed class ScenicPlayfieldMainMediator(
    Func<IScenicModuleMediator, ScenicPlayfieldMainViewComponent> playfieldViewComponentDelegate, PlayfieldBehaviourBase behaviour)
    : ScenicMediator<ScenicPlayfieldMainMediator>
{
    private QueuedTreeExecuter? treeExecuter;

    public ScenicPlayfieldMainViewComponent Zones { get; private set; } = null!;

    public PlayfieldItem? ActivePlayfieldItem => Model.RequireProxy<PlayfieldProxy>().ActivePlayfield;

    public override void OnRegister() => View.RegisterObserver(this,
        [ScenicDefaultCustomEventNotification.ID, OfferCreatedNotification.ID, UserUpdateManagerEntryNotification.ID]);

    /// <summary>
    /// Without an executer, before Load and after Unload, the notification is dropped.
    /// </summary>
    public override void HandleNotification(IViewNotification notification) => treeExecuter?.Tick(new NotificationEvent(notification));

    public override void Load()
    {
        Zones = playfieldViewComponentDelegate(this);
        Zones.OnZoneSelected += zone => treeExecuter?.Tick(new PlayfieldZoneSelectedEvent(zone));
        // The nodes use the mediator as soon as they run, so it is set before the executer exists.
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        OnLoadFinished();
    }

    public override void Unload()
    {
        treeExecuter = null;
        base.Unload();
    }
}
