namespace Tormelin;

/// <summary>For tasks that count goods. It does nothing, and the mediator leaves such tasks to the player.</summary>
public sealed class AutobotTaskJobProduce(IScenicModuleMediator parentMediator, TaskDefinition taskDefinition, QuestItem questItem)
    : AutobotTaskJobBase(parentMediator, taskDefinition, questItem);
