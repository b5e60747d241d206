/*
 * Passes three kinds of input to behaviour trees: view notifications, the view component's timer
 * and task events, and an InitializeEvent near the end of loading. The trees answer by calling the
 * small methods here, which change the component's table of citizens. Creating or removing a wish
 * there raises an event that starts or disposes the wish's own tree. Load must run before those
 * methods, since it creates the component they forward to.
 */
namespace Vorn.Scenic;

/// <summary>Runs the tree that decides about the crowd and its wishes, and one tree for each wish.</summary>
public sealed class ScenicCitizenTaskMediator(
    Func<ScenicCitizenTaskViewComponent> citizenComponentDelegate,
    UpdateHandler updateHandler,
    CitizenTaskBehaviourBase behaviour,
    Func<ScenicCitizenTaskMediator, ViewCitizenTaskEntity, CitizenTaskEntityBehaviourBase> taskEntityDelegate)
    : ScenicMediator<ScenicCitizenTaskMediator>, IDisposable
{
    private readonly EntityTrees taskEntityTrees = new();
    private ScenicCitizenTaskViewComponent citizenComponent = null!;
    private QueuedTreeExecuter? treeExecuter;

    /// <summary>Citizens who were asked for and have not arrived.</summary>
    public int PendingCitizenItems { get; set; }

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID,
        UserUpdateItemValueNotification.ID,
        CharacterCreatedNotification.ID,
        OfferCreatedNotification.ID,
        OfferExecutedNotification.ID,
        OfferUpdatedNotification.ID,
        ScenicIngameIconSelectedNotification.ID,
        ScenicDefaultCustomEventNotification.ID,
    ]);

    public override void Load()
    {
        citizenComponent = citizenComponentDelegate();
        updateHandler.Register(citizenComponent.HandleUpdate);
        // The key is the citizen, so he can have one wish's tree at a time. The handlers are in
        // place before the first tick, because that tick may already set the timer or create a
        // wish.
        citizenComponent.OnAddTask += task =>
            taskEntityTrees.Add(task.ParentItem, taskEntityDelegate(this, task).Composite, new AddTaskEvent(task));
        citizenComponent.OnRemoveTask += task => taskEntityTrees.Remove(task.ParentItem);
        citizenComponent.OnCreateTaskTimerExpired += () => treeExecuter?.Tick(new CreateTaskTimerExpiredEvent());
        citizenComponent.OnTaskExpired += task => taskEntityTrees.Tick(new TaskExpiredEvent(task));
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        treeExecuter.Tick(new InitializeEvent());
        OnLoadFinished();
    }

    public override void Unload()
    {
        // treeExecuter tells whether Load has run, and Dispose clears it, so this test has to come
        // before Dispose.
        if (treeExecuter != null)
            updateHandler.Unregister(citizenComponent.HandleUpdate);
        Dispose();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        var context = new NotificationEvent(notification);
        treeExecuter?.Tick(context);
        taskEntityTrees.Tick(context);
    }

    public void AddCitizen(CharacterItem characterItem) => citizenComponent.AddCitizen(characterItem);

    /// <summary>
    /// Drops the entry without raising OnRemoveTask, so the tree of a wish would live on: pass only
    /// an idle citizen.
    /// </summary>
    public void RemoveCitizen(CharacterItem characterItem) => citizenComponent.RemoveCitizen(characterItem);

    /// <summary>
    /// Fires once and must then be set again; a duration of 0 or less never fires.
    /// </summary>
    public void SetCreateTaskTimer(float duration) => citizenComponent.SetCreateTaskTimer(duration);

    /// <summary>
    /// The citizen must be idle: a second tree under the same key makes the dictionary throw.
    /// </summary>
    public void CreateTask(CharacterItem characterItem) => citizenComponent.CreateTask(characterItem);

    public void RemoveTask(CharacterItem characterItem) => citizenComponent.RemoveTask(characterItem);

    /// <summary>
    /// Needs a wish made by CreateTask, which it gives its offer and its countdown.
    /// </summary>
    public void StartTask(CharacterItem characterItem, OfferItem offerItem, float duration) =>
        citizenComponent.StartTask(characterItem, offerItem, duration);

    /// <inheritdoc cref="ScenicCitizenTaskViewComponent.GetTasks"/>
    public IReadOnlyDictionary<CharacterItem, ViewCitizenTaskEntity?> GetTasks() => citizenComponent.GetTasks();

    public int GetCitizenCountByDefinition(CharacterDefinition characterDefinition) =>
        citizenComponent.GetCitizens().Count(citizen => citizen.DefinitionId == characterDefinition.Id);

    public void Dispose()
    {
        treeExecuter?.Dispose();
        treeExecuter = null;
        taskEntityTrees.Clear();
    }
}
