namespace Tormelin;

/// <summary>
/// An award at its present tier: its badge, bars and rewards, "title" and "message", "current" or "progress_current" of "limit",
/// "progress_total" or "amount_min", "observe_definition.N" from 1, and "task_finished.K" from 0 for each tier that is reached.
/// </summary>
public sealed class DialogueAchievementItem : DialogueBase
{
    /// <summary>Rewards are listed where this template stands; without one there are none.</summary>
    public DialoguePromptAmountContainer? RewardBlueprint;

    public void SetAchievement(QuestItem achievement, ScenicViewProxy facade)
    {
        var (world, tiers, start) = (facade.ItemManager, achievement.Definition.QuestObserveTasks, achievement.QuestTimeStart);
        int index = 0;
        while (index < tiers.Length - 1 && tiers[index].IsCompleted(world, start))
            index++;
        var tier = tiers[index];

        // Collections count on from the tier before.
        long before = index > 0 && tiers[index - 1].ObserveDefinitions.Any(thing => thing.Family == Family.ResourceCollectable)
            ? tiers[index - 1].ObserveMinimumAmount
            : 0;
        long limit = tier.ObserveMinimumAmount - before;
        // A stock can fall below the tier before, and the last tier can be passed.
        long value = Math.Max(0, Math.Min(GetTotal(tier, world, start) - before, limit));
        foreach (var bar in Object.GetAllBelow<UiProgressBar>(inactive: true))
            bar.Value = limit == 0 ? 0 : (float)value / limit;

        for (int reached = tiers.Count(task => task.IsCompleted(world, start)); reached > 0; reached--)
            I18nPlaceholders[$"task_finished.{reached - 1}"] = "";
        I18nPlaceholders["current"] = I18nPlaceholders["progress_current"] = value;
        I18nPlaceholders["limit"] = I18nPlaceholders["progress_total"] = I18nPlaceholders["amount_min"] = limit;
        SetTexts(tier, facade.I18nManager, asksForMore: before > 0 && !tier.IsCompleted(world, start));
        ShowDefinition(achievement.Definition);
        CreateRewards(tier, facade);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    private static long GetTotal(TaskDefinition tier, ItemManager world, long start) =>
        tier.ObservePropertyId == (uint)Property.ResourceStockPeakAmount
        && tier.ObserveDefinitions.OfType<ResourceDefinition>().FirstOrDefault() is { } resource
            ? world.Resources.GetStock(resource)
            : tier.GetPropertyTotal(world, start);

    /// <summary>Only a text that says "more" is given the difference to the tier before; any other names the whole amount.</summary>
    private void SetTexts(TaskDefinition tier, I18nManager texts, bool asksForMore)
    {
        foreach (var (index, thing) in tier.ObserveDefinitions.Index())
            I18nPlaceholders[$"observe_definition.{index + 1}"] = texts.GetFormatted(thing.LocalizationTag);
        string tag = tier.LocalizationTag;
        I18nPlaceholders["title"] = texts.GetFormatted($"{tag}_title", I18nPlaceholders);
        I18nPlaceholders["message"] = asksForMore && texts.HasText($"{tag}_more")
            ? texts.GetFormatted($"{tag}_more", I18nPlaceholders)
            : texts.GetFormatted($"{tag}_description", new(I18nPlaceholders) { ["amount_min"] = tier.ObserveMinimumAmount });
    }

    private void CreateRewards(TaskDefinition tier, ScenicViewProxy facade)
    {
        if (RewardBlueprint?.Object is not { Parent: { } parent } template)
            return;
        // The template stays in the row, so that it is destroyed with it.
        template.SetActive(false);
        foreach (var (index, reward) in tier.FinishRewards.OrderBy(reward => reward.SortIndex).Index())
        {
            var line = ScenicUIHelper.CreateChild(parent, template).Get<DialoguePromptAmountContainer>()!;
            line.Object.Name = $"{index:00000}";
            line.SetText(reward.GainAmount, reward.GainDefinition!);
            line.Load(facade);
        }
    }
}
