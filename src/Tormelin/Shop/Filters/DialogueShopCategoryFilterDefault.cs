using Common.Logging;

namespace Tormelin;

/// <summary>Says which categories the overview beside it shows, and with the template of which tag.</summary>
public class DialogueShopCategoryFilterDefault : SceneScript
{
    public State[] States = [];

    /// <summary>The tags of the <see cref="States"/>, in the same order.</summary>
    public string[] Tags = [];

    public string[] SupportedCategoryAssetNames = [];

    public enum State
    {
        OK = 0,
        NoRequirements = 1,
        NoOffers = 2,
    }

    public virtual OrderedDictionary<CategoryDefinition, string> FilterCategories(
        IEnumerable<CategoryDefinition> categoryDefinitions, InherenceDefinition shopDefinition, ItemManager itemManager)
    {
        try
        {
            return GetTagsByCategoryDefinitions(categoryDefinitions, shopDefinition, itemManager);
        }
        catch
        {
            LogMissing(categoryDefinitions?.ToList(), shopDefinition, itemManager);
            throw;
        }
    }

    private void LogMissing(List<CategoryDefinition>? categoryDefinitions, InherenceDefinition? shopDefinition, ItemManager? itemManager)
    {
        const string Context = "ShopCategoryFilterDefault";
        (object? Value, string Name)[] needed =
        [
            (categoryDefinitions, nameof(categoryDefinitions)), (itemManager, nameof(itemManager)), (States, nameof(States)),
            (Tags, nameof(Tags)), (shopDefinition, nameof(shopDefinition)),
        ];
        foreach (var (_, name) in needed.Where(entry => entry.Value == null))
            Log.Error(Context, "{0} is null", name);
        foreach (var (index, _) in (categoryDefinitions ?? []).Index().Where(entry => entry.Item is null))
            Log.Error(Context, "entry is null, {0} / {1}", index + 1, categoryDefinitions!.Count);
    }

    private OrderedDictionary<CategoryDefinition, string> GetTagsByCategoryDefinitions(
        IEnumerable<CategoryDefinition> categoryDefinitions, InherenceDefinition shopDefinition, ItemManager itemManager)
    {
        OrderedDictionary<CategoryDefinition, string> tags = [];
        foreach (var category in categoryDefinitions.Where(category => SupportedCategoryAssetNames.Contains(category.Asset)))
        {
            var state = !category.FulfilsAllRequirements(itemManager) ? State.NoRequirements
                : category.HasAnyOffer(shopDefinition, itemManager) ? State.OK
                : State.NoOffers;
            if (StateTags.Find(States, Tags, state) is { } tag)
                tags[category] = tag;
        }

        return tags;
    }
}
