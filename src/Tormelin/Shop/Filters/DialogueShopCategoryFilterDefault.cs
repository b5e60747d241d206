namespace Tormelin;

/// <summary>Says which categories the overview beside it shows, and with the template of which tag.</summary>
public class DialogueShopCategoryFilterDefault : SceneScript
{
    public State[] States = [];

    /// <summary>One for each state.</summary>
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
