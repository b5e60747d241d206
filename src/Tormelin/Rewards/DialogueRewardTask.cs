namespace Tormelin;

/// <summary>An award and what it has brought. A <see cref="DialogueDefinitionIconContainer"/> below shows its picture.</summary>
public sealed class DialogueRewardTask : DialogueRewardTaskBase
{
    protected override void Prepare()
    {
        base.Prepare();
        QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(QuestItem?.Definition));
        AddRewards(ItemsGrid, ItemBlueprint, TaskDefinition?.FinishRewards ?? []);
    }
}
