namespace Tormelin;

/// <summary>A window about a finished task of an achievement: "title", "description", "amount_min" and "amount_max".</summary>
public abstract class DialogueRewardTaskBase : DialogueStoryBase
{
    /// <summary>Lists the task's rewards.</summary>
    public UIRepositionGrid ItemsGrid = null!;

    public SceneObject? ItemBlueprint;

    /// <summary>They follow the task's tag.</summary>
    public string TitleTag = "_title", DescriptionTag = "_description";

    protected QuestItem? QuestItem { get; private set; }

    protected TaskDefinition? TaskDefinition { get; private set; }

    public override void SetCustomData(ViewCustomDataSet data) =>
        (QuestItem, TaskDefinition) = (data["quest_item"] as QuestItem, data["task_definition"] as TaskDefinition);

    public override void Unload()
    {
        base.Unload();
        Clear(ItemsGrid);
        (QuestItem, TaskDefinition) = (null, null);
    }

    protected override void Prepare()
    {
        QueueAll<DialogueParticleContainer>();
        if (TaskDefinition is not { } task)
            return;

        I18nPlaceholders["title"] = (task.LocalizationTag + TitleTag).ToI18nPlaceholder();
        I18nPlaceholders["description"] = (task.LocalizationTag + DescriptionTag).ToI18nPlaceholder();
        (I18nPlaceholders["amount_min"], I18nPlaceholders["amount_max"]) = (task.ObserveMinimumAmount, task.ObserveMaximumAmount);
    }
}
