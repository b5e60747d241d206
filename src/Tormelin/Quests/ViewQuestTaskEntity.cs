namespace Tormelin;

/// <summary>What a click on a task is about.</summary>
/// <param name="OfferItem">The delivery that finishes the task, if it is one.</param>
public sealed record ViewQuestTaskEntity(QuestItem QuestItem, TaskDefinition TaskDefinition, OfferItem? OfferItem);
