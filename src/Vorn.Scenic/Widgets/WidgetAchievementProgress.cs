namespace Vorn.Scenic;

/// <summary>How far the player is within the present tier of an achievement: a bar, and "current" and "limit" for the text.</summary>
public sealed class WidgetAchievementProgress : WidgetLabel
{
    public string AchievementAssetName = "";

    public UiProgressBar? ProgressBar;

    /// <summary>What was earned flies there; the bar then looks in every frame.</summary>
    public RewardCounter? Counter;

    /// <summary>The text once the last tier is reached, with "total"; without one the text stays.</summary>
    public string CompletedI18nTag = "";

    private QuestItem? achievementItem;
    private (long Current, long Limit)? shown;
    private long awaitedLimit;
    private double? earned;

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
        if (Counter != null || CheckTimer())
            UpdateProgress();
    }

    private void UpdateProgress()
    {
        if (ParentContent is not { HasFacade: true, Facade.ItemManager: { } itemManager }
            || Find(itemManager) is not { Definition.QuestObserveTasks: { IsEmpty: false } tiers } achievement)
        {
            return;
        }

        // The next tier begins with the reward for this one, which the rules bring a moment later.
        int tier = 0;
        while (tier < tiers.Length - 1 && achievement.RewardedTaskIds.Contains(tiers[tier].Id))
            tier++;
        long before = tier > 0 ? tiers[tier - 1].ObserveMinimumAmount : 0;
        long current = tiers[tier].GetPropertyTotal(itemManager, achievement.QuestTimeStart) - before,
            limit = tiers[tier].ObserveMinimumAmount - before;
        bool isLast = tier == tiers.Length - 1;
        if (!isLast)
            current = Math.Min(current, limit);
        if (shown == (current, limit) || (shown != null && IsOnItsWay(limit)))
            return;

        shown = (current, limit);
        earned = null;
        ProgressBar?.Value = limit == 0 ? 0 : (float)current / limit;
        LocalI18nPlaceholders["current"] = current;
        LocalI18nPlaceholders["limit"] = limit;
        LocalI18nPlaceholders["total"] = before + current;
        if (isLast && current >= limit && CompletedI18nTag.Length > 0)
            I18nTag = CompletedI18nTag;
        UpdateLabelContent();
    }

    /// <summary>More does not hold up what came before it, but a new tier begins only when the last of what it took arrives.</summary>
    private bool IsOnItsWay(long limit)
    {
        if (earned == null || limit != awaitedLimit)
            (earned, awaitedLimit) = (Time.Now, limit);
        return Counter?.Awaits(earned.Value) == true;
    }

    private QuestItem? Find(ItemManager itemManager) => achievementItem ??= itemManager.Quests.GetSnapshot()
        .FirstOrDefault(quest => quest.Definition.Family == Family.QuestAchievement && quest.Definition.Asset == AchievementAssetName);
}
