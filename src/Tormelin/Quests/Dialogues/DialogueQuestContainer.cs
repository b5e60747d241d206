namespace Tormelin;

/// <summary>One quest as an entry: its "name", and a button that is about it.</summary>
public sealed class DialogueQuestContainer : DialogueStoryBase, IScenicQuestProcessor, IQuestContent
{
    public QuestItem? QuestItem { get; private set; }

    public void SetQuest(QuestItem questItem) => QuestItem = questItem;

    protected override void Prepare()
    {
        I18nPlaceholders["name"] = QuestItem?.Definition.LocalizationTag.ToI18nPlaceholder();
        Object.GetBelow<ButtonCustomEvent>(inactive: true)?.ObjectParameter = QuestItem;
    }
}
