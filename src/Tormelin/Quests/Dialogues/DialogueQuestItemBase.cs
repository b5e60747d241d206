namespace Tormelin;

/// <summary>A window about one quest: "name", "description" and "giver". All its buttons are about the quest.</summary>
public abstract class DialogueQuestItemBase : DialogueStoryBase, IScenicQuestProcessor
{
    protected const int MostPages = 100;

    /// <summary>What the texts call the two values.</summary>
    public string TagName = "name", TagDescription = "description";

    /// <summary>Follows the quest's tag, or that of its outro, in the tag of the description.</summary>
    public string DescriptionTag = "_description";

    public bool UseOutro;

    /// <summary>Lists the quest's rewards, where the window has room for them.</summary>
    public UIRepositionGrid? ItemsGrid;

    public SceneObject? ItemBlueprint;

    /// <summary>None while the window is closed.</summary>
    protected QuestItem? QuestItem { get; private set; }

    protected QuestItem Quest => QuestItem ?? throw new InvalidOperationException("QuestItem is null!");

    protected string FirstPageTag =>
        (UseOutro ? Quest.Definition.QuestLocalizationOutroTag : Quest.Definition.LocalizationTag) + DescriptionTag;

    public void SetQuest(QuestItem questItem) => QuestItem = questItem;

    public override void SetCustomData(ViewCustomDataSet data)
    {
        if (data.Contains("quest_item"))
            QuestItem = data["quest_item"] as QuestItem;
    }

    public override void Unload()
    {
        base.Unload();
        Clear(ItemsGrid);
        QuestItem = null;
    }

    protected override void Prepare()
    {
        var definition = Quest.Definition;
        CategoryDefinitions.AddRange(definition.QuestCategoryDefinitions);
        I18nPlaceholders[TagName] = definition.LocalizationTag.ToI18nPlaceholder();
        I18nPlaceholders[TagDescription] = FirstPageTag.ToI18nPlaceholder();
        I18nPlaceholders["giver"] = $"giver_{definition.Asset}".ToI18nPlaceholder();
        QueueAll<DialogueQuestContainer>(entry => entry.SetQuest(Quest));
        QueueAll<DialogueQuestGiverIconContainer>(face => face.SetQuest(Quest));
        SetButtonParameters(Quest);
        AddRewards(ItemsGrid, ItemBlueprint, definition.QuestSuccessRewards);
    }
}
