/*
 * Stands between notifications and the view component. The start of the view goes straight to the
 * component; the other notifications are wrapped in an event and ticked through the behaviour's
 * tree. The behaviour is given this mediator and can call the public methods from AddCitizen to
 * UpdateMapData. Load has to come first, as it creates the component and the tree's executer.
 */
namespace Vorn.Scenic;

/// <summary>Shows the citizens that others ask for, and keeps them on the streets.</summary>
public sealed class ScenicCitizenRepresentationMediator(
    Func<IScenicModuleMediator, ScenicCitizenRepresentationViewComponent> citizenComponentDelegate,
    UpdateHandler updateHandler,
    CitizenMainBehaviourBase behaviour)
    : ScenicMediator<ScenicCitizenRepresentationMediator>, IDisposable
{
    private ScenicCitizenRepresentationViewComponent citizenComponent = null!;
    private QueuedTreeExecuter? treeExecuter;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        UserUpdateItemValueNotification.ID,
        ViewStartedNotification.ID,
        ScenicCitizenAddNotification.ID,
        ScenicCitizenRemoveNotification.ID,
        ScenicCitizenChangeBehaviourNotification.ID,
        ScenicCitizenOneShotBehaviourNotification.ID,
    ]);

    public override void Load()
    {
        citizenComponent = citizenComponentDelegate(this);
        updateHandler.Register(citizenComponent.HandleUpdateCallback);
        // Set before the executer is made, so that the behaviour has its mediator from the first
        // tick.
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        OnLoadFinished();
    }

    public override void Unload()
    {
        // An executer exists only after Load, so it tells whether a callback was registered;
        // without Load the component is null too.
        if (treeExecuter != null)
            updateHandler.Unregister(citizenComponent.HandleUpdateCallback);
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ViewStartedNotification)
            citizenComponent.Start();
        else
            treeExecuter?.Tick(new NotificationEvent(notification));
    }

    public void AddCitizen(CharacterItem characterItem, string behaviour) => citizenComponent.AddCitizen(characterItem, behaviour);

    public void RemoveCitizen(CharacterItem characterItem) => citizenComponent.RemoveCitizen(characterItem);

    public void ChangeBehaviour(CharacterItem characterItem, string behaviour) =>
        citizenComponent.ChangeBehaviour(characterItem, behaviour);

    public void OneShotBehaviour(CharacterItem characterItem, string behaviour) =>
        citizenComponent.OneShotBehaviour(characterItem, behaviour);

    public void UpdateMapData() => citizenComponent.UpdateMapData();

    public void Dispose() => treeExecuter?.Dispose();
}
