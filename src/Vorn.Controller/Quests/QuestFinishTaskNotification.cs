namespace Vorn.Controller;

/// <summary>Tells the views that a task is done.</summary>
public sealed class QuestFinishTaskNotification : CustomControllerNotification<QuestFinishTaskNotification>
{
    public required TaskDefinition TaskDefinition;

    public required QuestItem ParentQuestItem;
}
