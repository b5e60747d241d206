namespace Tormelin;

/// <summary>
/// One quest as an entry: its "name", and a button that is about it. "can_give" has a value while the player has all that one of
/// its tasks asks him to hand over.
/// </summary>
public sealed class DialogueQuestContainer : DialogueStoryBase, IScenicQuestProcessor, IQuestContent
{
    public QuestItem? QuestItem { get; private set; }

    public void SetQuest(QuestItem questItem) => QuestItem = questItem;

    protected override void Prepare()
    {
        I18nPlaceholders["name"] = QuestItem?.Definition.LocalizationTag.ToI18nPlaceholder();
        I18nPlaceholders["can_give"] = QuestItem?.ViewState == QuestViewState.Running && CanGive(QuestItem) ? true : null;
        Object.GetBelow<ButtonCustomEvent>(inactive: true)?.ObjectParameter = QuestItem;
    }

    private bool CanGive(QuestItem quest) => quest.Definition.QuestObserveTasks.Any(task =>
        !quest.FinishedTaskIds.Contains(task.Id)
        && task.GetOwningOffersByFamily(Family.OfferQuestTask) is [var offer, ..]
        && offer.OfferChargeDefinitions.All(charge =>
            Facade.ItemManager.GetDefinitionTotalStockAmount(charge.FeeDefinition!, false) >= charge.GetFeeAmount(count: 1, share: 1)));
}
