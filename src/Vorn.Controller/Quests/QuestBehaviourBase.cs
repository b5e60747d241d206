namespace Vorn.Controller;

/// <summary>What the rules of all quests share: their runs and their tasks.</summary>
public abstract class QuestBehaviourBase : BehaviourBase<QuestBehaviourContext>
{
    protected override QuestBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((QuestItem)actor, treeEvent);

    /// <summary>Starts a run. Tasks once finished stay finished.</summary>
    private protected static void Restart(QuestBehaviourContext context)
    {
        var (quest, definition) = (context.QuestItem, context.Definition);
        long start = GameTime.AddSeconds(context.CurrentTick, definition.QuestStartDelay);
        quest.QuestTimeStart = start;
        quest.QuestTimeFinished = 0;
        quest.QuestResult = null;
        quest.QuestTimeFinish =
            definition.QuestTimeDuration > 0 ? GameTime.AddSeconds(start, definition.QuestTimeDuration) : 0;
    }

    /// <summary>Ends the quest's rules for good.</summary>
    private protected void Unregister(QuestBehaviourContext context) =>
        Controller.ExecuteCommand(new BehaviourUnregisterQuestNotification { QuestItem = context.QuestItem });

    /// <summary>Whether the quest still waits for the task; for an optional one it never does.</summary>
    private protected static bool IsTaskOpen(QuestBehaviourContext context, TaskDefinition task) =>
        task.Family != Family.TaskOptional && !context.QuestItem.RewardedTaskIds.Contains(task.Id);

    /// <summary>True if the task was finished, and paid, by this very run.</summary>
    private protected bool TryFinishTask(QuestBehaviourContext context, TaskDefinition task)
    {
        var quest = context.QuestItem;
        if (quest.RewardedTaskIds.Contains(task.Id))
            return false;

        if (!quest.FinishedTaskIds.Contains(task.Id))
        {
            if (!IsCompleted(context, task))
                return false;
            quest.FinishedTaskIds.Add(task.Id);
        }

        Reward(quest, task.FinishRewards);
        quest.RewardedTaskIds.Add(task.Id);
        PushScore();
        return true;
    }

    /// <summary>The save game hears of rewards by itself, but not of a step that pays nothing.</summary>
    private protected void PushScore() =>
        Controller.ExecuteCommand(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Low });

    private protected void Announce(QuestBehaviourContext context, TaskDefinition task) => Controller.ExecuteCommand(
        new QuestFinishTaskNotification { TaskDefinition = task, ParentQuestItem = context.QuestItem });

    private protected void Reward(QuestItem quest, ImmutableArray<RewardDefinition> rewards)
    {
        if (!rewards.IsEmpty)
            Controller.ExecuteCommand(new PlayerRewardsNotification { RewardDefinitions = rewards, ParentItem = quest });
    }

    // The task of an offer has nothing to count: it is done in the moment when its offer is executed.
    private static bool IsCompleted(QuestBehaviourContext context, TaskDefinition task) =>
        task.Family == Family.TaskOffer
            ? context.Event is QuestTaskFinishEvent finish && finish.TaskDefinition == task
            : task.IsCompleted(context.World, context.QuestItem.QuestTimeStart);
}
