using Node = Common.Tree.Composite<Vorn.Controller.QuestBehaviourContext>;

namespace Vorn.Controller;

/// <summary>Pays one task after the other, in their order; it knows no deadline and no reward of its own.</summary>
public sealed class DefaultAchievementBehaviour : QuestBehaviourBase
{
    protected override Node GetComposite() =>
        IfElse(context => context.QuestItem.IsAccepted(), Do(CheckTasks), Do(Restart));

    // When two goals are reached at once, only the higher one is announced.
    private void CheckTasks(QuestBehaviourContext context)
    {
        TaskDefinition? lastFinished = null;
        bool isOpen = false;
        foreach (var task in context.Definition.QuestObserveTasks)
        {
            if (TryFinishTask(context, task))
                lastFinished = task;

            isOpen = IsTaskOpen(context, task);
            if (isOpen)
                break;
        }

        if (!isOpen)
            Unregister(context);
        if (lastFinished is not null)
            Announce(context, lastFinished);
    }
}
