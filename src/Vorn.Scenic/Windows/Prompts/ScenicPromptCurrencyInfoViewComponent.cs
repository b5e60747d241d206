namespace Vorn.Scenic;

/// <summary>
/// Explains something that is paid with, and where it comes from: the window gets "resource" and, as the case may be, the
/// "category" where it is sold or the "offers" of what produces it.
/// </summary>
public sealed class ScenicPromptCurrencyInfoViewComponent(
    ScenicViewProxy facade, IController controller, string asset, string iconAsset, RootDefinition definition)
    : ScenicPromptSimpleViewComponent(facade, asset, iconAsset)
{
    protected override void OnLoadComplete()
    {
        var data = new Dictionary<string, object> { ["resource"] = definition };
        if (definition is ResourceDefinition resource
            && resource.ResourceCategoryDefinitions.Any(category => category.Id == KnownIds.SoldByCategory))
        {
            // A shelf that is still closed would be no help.
            if (resource.ResourceCategoryDefinitions.FirstOrDefault(category => category.Asset.Length > 0) is { } shelf
                && shelf.FulfilsAllRequirements(Facade.ItemManager))
            {
                data["category"] = shelf;
            }
        }
        else if (FindProducers() is { Count: > 0 } offers)
        {
            controller.ExecuteCommand(new OfferCreateListNotification
            {
                Definitions = offers,
                Owner = this,
                Callback = items => data["offers"] = items.Where(item => item.State != OfferState.NoRequirements).ToList(),
            });
        }

        Window.GetProcessor<IScenicDataProcessor>().SetData(data);
        base.OnLoadComplete();
    }

    /// <summary>Shop offers of the buildings that make it. Workshops count at every level.</summary>
    private List<OfferDefinition> FindProducers() =>
    [
        .. Facade.DefinitionManager.HarvestBuildings.Entries
            .Where(building => building.BuildingLevel == 1 || building.Family == Family.HarvestBuildingCrafting)
            .Where(building => building.ProduceRewards.Any(reward => reward.GainDefinitionId == definition.Id))
            .SelectMany(building => building.GetBasicShopOffers()),
    ];
}
