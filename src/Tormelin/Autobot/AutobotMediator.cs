/*
 * Drives quests forward in response to notifications. The two switches are observed from
 * registration on, the four kinds of change only while it is enabled. A quest change goes to
 * HandleQuest, which applies the quest or creates a job for each open task that it can work at;
 * the other changes only make Update tick the jobs. A job leaves the dictionary once its quest
 * lists the task as finished.
 */
namespace Tormelin;

/// <summary>Plays quests by itself while it is switched on: accepts and claims them, builds, collects and clears for them.</summary>
public sealed class AutobotMediator : ScenicMediator<AutobotMediator>
{
    /// <summary>
    /// The switches are not among these, so StopListening does not keep the autobot from being
    /// enabled again.
    /// </summary>
    private static readonly string[] changes =
    [
        QuestViewStateChangedNotification.ID,
        UserUpdateItemValueNotification.ID,
        UserUpdateManagerEntryNotification.ID,
        PlayfieldTileObjectViewStateChangedNotification.ID,
    ];

    /// <summary>
    /// One job per task definition. Disabling does not clear them: they rest until changes are
    /// heard again.
    /// </summary>
    private readonly Dictionary<TaskDefinition, AutobotTaskJobBase> jobs = [];

    public override void OnRegister() => View.RegisterObserver(this, [AutobotEnableNotification.ID, AutobotDisableNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case AutobotEnableNotification:
                // Switched on twice, it would hear everything twice and stay on after one switching off.
                StopListening();
                View.RegisterObserver(this, changes);
                // Quests that are already waiting or running may send no change for a long time,
                // so each is looked at once.
                foreach (var quest in Facade.ItemManager.Quests.GetSnapshot())
                    HandleQuest(quest);
                break;
            case AutobotDisableNotification:
                StopListening();
                break;
            case QuestViewStateChangedNotification changed:
                HandleQuest(changed.QuestItem);
                break;
            // The content of these changes is not used; any of them may mean that a job can now do
            // its next step.
            default:
                Update();
                break;
        }
    }

    private void StopListening() => Array.ForEach(changes, change => View.RemoveObserver(change, this));

    private void HandleQuest(QuestItem quest)
    {
        switch (quest.ViewState)
        {
            case QuestViewState.Unaccepted:
                Apply(quest);
                break;
            case QuestViewState.Running:
                // The same running quest can come here repeatedly, as on each enabling. Tasks with
                // a job are skipped, since Add would throw on a second one, and so are finished
                // tasks and those for which CreateJob has no job.
                foreach (var task in quest.Definition.QuestObserveTasks)
                {
                    if (!quest.FinishedTaskIds.Contains(task.Id) && !jobs.ContainsKey(task) && CreateJob(task, quest) is { } job)
                        jobs.Add(task, job);
                }

                // Lets new jobs begin at once instead of waiting for the next change.
                Update();
                break;
            case QuestViewState.Yield:
                Apply(quest);
                RemoveFinishedJobs();
                break;
        }
    }

    /// <summary>
    /// Chooses the job by the property that the task observes. Null leaves the task to the player.
    /// </summary>
    private AutobotTaskJobBase? CreateJob(TaskDefinition task, QuestItem quest) => (Property)task.ObservePropertyId switch
    {
        Property.TileObjectConstructStartRewarded or Property.TileObjectConstructInitialTimeFinished
            or Property.TileObjectConstructTimeFinished => new AutobotTaskJobConstruct(this, task, quest),
        Property.HarvestBuildingProduceRewarded => new AutobotTaskJobCollect(this, task, quest),
        Property.TileObjectDestructTimeFinished => new AutobotTaskJobDestruct(this, task, quest),
        _ => null,
    };

    private void Update()
    {
        foreach (var job in jobs.Values)
            job.Tick();
        RemoveFinishedJobs();
    }

    private void RemoveFinishedJobs()
    {
        // A Dictionary allows Remove during its own enumeration; adding an entry here would make
        // the loop throw.
        foreach (var (task, job) in jobs)
        {
            if (job.IsFinished())
                jobs.Remove(task);
        }
    }

    /// <summary>
    /// The same event serves an unaccepted quest and one in Yield.
    /// </summary>
    private void Apply(QuestItem quest) => Controller.ExecuteCommand(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = quest, BehaviourTreeEvent = new ApplyEvent() });
}
