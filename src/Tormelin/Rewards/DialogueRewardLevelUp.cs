namespace Tormelin;

/// <summary>A new "level": what it has brought, and what can be had from now on.</summary>
public sealed class DialogueRewardLevelUp : DialogueRewardTaskBase
{
    public UIRepositionGrid UnlockedItemsGrid = null!;

    /// <summary>A <see cref="DialogueRewardItemContainer"/>.</summary>
    public SceneObject? UnlockedItemBlueprint;

    public override void Refresh()
    {
        base.Refresh();
        UnlockedItemsGrid.Object.GetAbove<UiScrollView>()?.ResetPosition();
    }

    public override void Unload()
    {
        base.Unload();
        Clear(UnlockedItemsGrid);
    }

    protected override void Prepare()
    {
        base.Prepare();
        ScenicUIHelper.HideBlueprints(ItemBlueprint, UnlockedItemBlueprint);
        var world = Facade.ItemManager;
        foreach (var reward in (TaskDefinition?.FinishRewards ?? []).GetPublic(world))
            AddCell<DialogueRewardCurrencyContainer>(ItemsGrid, ItemBlueprint).SetItem(reward);
        ItemsGrid.Reposition();

        I18nPlaceholders["level"] = GetReached(world.Definitions.Resources.Entries.First(resource => resource.Asset == "level"));
        // Two offers may look and be called the same.
        var news = world.Definitions.Roots.Entries.Where(IsJustReached).Where(IsListed)
            .DistinctBy(found => (found.Asset, Facade.I18nManager.GetText(found.LocalizationTag)));
        foreach (var unlocked in news.OrderBy(found => found.Family))
            AddCell<DialogueRewardItemContainer>(UnlockedItemsGrid, UnlockedItemBlueprint).SetText(unlocked);
        UnlockedItemsGrid.Reposition();
    }

    private static bool IsFake(RootDefinition definition) => definition.Asset.Contains("fake", StringComparison.OrdinalIgnoreCase);

    /// <summary>The stock as it was with this level: while its window waited, later ones may have been paid.</summary>
    private long GetReached(ResourceDefinition resource)
    {
        var later = QuestItem?.Definition.QuestObserveTasks.SkipWhile(task => task != TaskDefinition).Skip(1)
            .Where(task => QuestItem.RewardedTaskIds.Contains(task.Id)) ?? [];
        return Facade.ItemManager.Resources.GetStock(resource)
            - later.SelectMany(task => task.FinishRewards).Where(reward => reward.GainDefinition == resource).Sum(gain => gain.GainAmount);
    }

    private bool IsJustReached(RootDefinition definition) => definition is not CampaignDefinition && definition.Requirements.Any(
        requirement => requirement.Family == Family.RequirementProgression
            && requirement.ObserveDefinitions.OfType<ResourceDefinition>().FirstOrDefault() is { } resource
            && requirement.ObserveMinimumAmount == GetReached(resource));

    private bool IsListed(RootDefinition definition) => definition.Asset.Length > 0 && !IsOutOfSeason(definition) && definition switch
    {
        OfferDefinition offer =>
            offer is { Family: Family.OfferShop, OfferedDefinition: not (ResourceDefinition or TileObjectDefinition) } && !IsOwned(offer),
        QuestDefinition or CategoryDefinition => false,
        _ => definition.Family is not (Family.TileObjectBuildingSites or Family.TileObjectBuildingSiteStatic),
    };

    private bool IsOutOfSeason(RootDefinition definition) => definition.Requirements
        .SelectMany(requirement => requirement.ObserveDefinitions).OfType<CampaignDefinition>()
        .Any(campaign => !campaign.IsRunning(Facade.ItemManager));

    /// <summary>Whether the player has got the same thing from the offer's cheaper twin.</summary>
    private bool IsOwned(OfferDefinition offer)
    {
        var world = Facade.ItemManager;
        return !IsFake(offer) && offer.FulfilsAllRequirements(world)
            && world.Definitions.Roots.Entries.OfType<OfferDefinition>()
                .Any(twin => twin.OfferedDefinition == offer.OfferedDefinition && IsFake(twin))
            && world.Artifacts.GetSnapshot().Any(artifact => artifact.Definition == offer.OfferedDefinition);
    }
}
