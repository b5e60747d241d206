namespace Vorn.Scenic;

/// <summary>One line in the list of a quest's tasks.</summary>
/// <param name="OfferItem">By which the task can be done at once, if there is any.</param>
public sealed record ViewQuestTaskEntity(QuestItem QuestItem, TaskDefinition TaskDefinition, OfferItem? OfferItem)
{
    public bool HasOffer() => OfferItem != null;
}
