namespace Vorn.Controller;

/// <summary>Executes an offer of a task, which finishes the task.</summary>
public sealed class QuestTaskOfferExecuteNotification : CustomControllerNotification<QuestTaskOfferExecuteNotification>
{
    public required TaskDefinition TaskDefinition;

    public required QuestItem ParentQuestItem;

    public required OfferItem OfferItem;
}
