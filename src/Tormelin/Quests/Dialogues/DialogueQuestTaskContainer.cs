/*
 * Fills one row of a quest's task list from the entity given to SetTask, which must come before
 * Prepare, since Prepare unpacks it. A task without an offer shows counted progress; one with an
 * offer shows the first invoice whose fee is a ResourceDefinition, or no amounts if there is none.
 */
namespace Tormelin;

/// <summary>
/// One task: "name", and "progress_current" of "progress_total"; for a delivery "stock_current" of "charge_total" and the "hint"
/// where the good comes from. A bar and a <see cref="DialogueDefinitionIconContainer"/> below show the same.
/// </summary>
public sealed class DialogueQuestTaskContainer : DialogueStoryBase
{
    private ViewQuestTaskEntity task = null!;

    public void SetTask(ViewQuestTaskEntity task) => this.task = task;

    protected override void Prepare()
    {
        var (quest, definition, offer) = task;
        I18nPlaceholders["name"] = definition.LocalizationTag.ToI18nPlaceholder();
        Object.GetBelow<ButtonCustomEvent>(inactive: true)?.ObjectParameter = task;
        if (offer == null)
        {
            var world = Facade.ItemManager;
            // Without IsFutureCheck the count has no lower bound in time. Otherwise it starts at
            // the quest's acceptance, or at the current tick while the quest is not accepted yet.
            long start = !definition.IsFutureCheck ? long.MinValue : quest.IsAccepted() ? quest.QuestTimeStart : world.CurrentTick;
            long current = definition.GetPropertyTotal(world, start), total = definition.ObserveMinimumAmount;
            (I18nPlaceholders["progress_current"], I18nPlaceholders["progress_total"]) = (current, total);
            Show(definition.ObserveDefinitions.FirstOrDefault(), current, total);
        }
        else if (offer.Invoices.FirstOrDefault(invoice => invoice.FeeDefinition is ResourceDefinition) is { } invoice)
        {
            // Capped at the fee: with 80 in stock and a fee of 50, the row reads 50 of 50.
            long current = Math.Min(invoice.TotalFeeAmount, invoice.TotalStockAmount);
            (I18nPlaceholders["stock_current"], I18nPlaceholders["charge_total"]) = (current, invoice.TotalFeeAmount);
            I18nPlaceholders["hint"] = $"{invoice.FeeDefinition.LocalizationTag}_hint".ToI18nPlaceholder();
            ShowDefinition(invoice.FeeDefinition);
            Show(invoice.FeeDefinition, current, invoice.TotalFeeAmount);
        }
    }

    private void Show(RootDefinition? thing, long current, long total)
    {
        // A total of zero gives a full bar and avoids dividing by zero. The cast comes before the
        // division, so 3 of 4 gives 0.75 and not 0.
        Object.GetBelow<UiProgressBar>(inactive: true)?.Value = total > 0 ? (float)current / total : 1;
        QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(thing));
    }
}
