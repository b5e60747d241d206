/*
 * Sets the view state and the behaviour of a quest item and tells the views of state changes and
 * finished tasks. It keeps no data of its own: what it sets lives in the item.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class QuestProxy : CustomProxy<QuestProxy>
{
    /// <summary>Announced also when the state stays.</summary>
    public void SetViewState(QuestItem item, QuestViewState viewState)
    {
        ArgumentNullException.ThrowIfNull(item);
        // Read before the assignment, since the notification carries the old state beside an item
        // that already holds the new one.
        var previous = item.ViewState;
        item.ViewState = viewState;
        SendNotification(new QuestViewStateChangedNotification { QuestItem = item, PreviousViewState = previous });
    }

    public void TaskFinished(TaskDefinition taskDefinition, QuestItem parentItem) => SendNotification(
        new QuestTaskFinishedNotification { TaskDefinition = taskDefinition, ParentQuestItem = parentItem });

    /// <summary>
    /// Sends no notification, unlike a change of the view state; null leaves the item without a
    /// behaviour.
    /// </summary>
    public static void SetComposite(QuestItem item, IBehaviourContainer? composite)
    {
        ArgumentNullException.ThrowIfNull(item);
        item.Behaviour = composite;
    }
}
