namespace Vorn.Scenic;

/// <summary>How far the player is within the present tier of an achievement: a bar, and "current" and "limit" for the text.</summary>
public sealed class WidgetAchievementProgress : WidgetLabel
{
    public string AchievementAssetName = "";

    public UiProgressBar? ProgressBar;

    /// <summary>The text once the last tier is reached, with "total"; without one the text stays.</summary>
    public string CompletedI18nTag = "";

    private QuestItem? achievementItem;
    private (long Current, long Limit)? shown;

    public override void Refresh()
    {
        shown = null;
        UpdateProgress();
    }

    protected override void OnPreloadComplete()
    {
        Refresh();
        InitialTimer();
    }

    protected override void OnUpdate()
    {
        if (CheckTimer())
            UpdateProgress();
    }

    private void UpdateProgress()
    {
        if (ParentContent is not { HasFacade: true, Facade.ItemManager: { } itemManager }
            || Find(itemManager) is not { Definition.QuestObserveTasks: { IsEmpty: false } tiers } achievement)
        {
            return;
        }

        int tier = 0;
        while (tier < tiers.Length - 1 && tiers[tier].IsCompleted(itemManager, achievement.QuestTimeStart))
            tier++;
        long before = tier > 0 ? tiers[tier - 1].ObserveMinimumAmount : 0;
        long current = tiers[tier].GetPropertyTotal(itemManager, achievement.QuestTimeStart) - before,
            limit = tiers[tier].ObserveMinimumAmount - before;
        if (shown == (current, limit))
            return;

        shown = (current, limit);
        ProgressBar?.Value = limit == 0 ? 0 : (float)current / limit;
        LocalI18nPlaceholders["current"] = current;
        LocalI18nPlaceholders["limit"] = limit;
        LocalI18nPlaceholders["total"] = before + current;
        if (current >= limit && CompletedI18nTag.Length > 0)
            I18nTag = CompletedI18nTag;
        UpdateLabelContent();
    }

    private QuestItem? Find(ItemManager itemManager) => achievementItem ??= itemManager.Quests.GetSnapshot()
        .FirstOrDefault(quest => quest.Definition.Family == Family.QuestAchievement && quest.Definition.Asset == AchievementAssetName);
}
