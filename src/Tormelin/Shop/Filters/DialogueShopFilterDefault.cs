namespace Tormelin;

/// <summary>Says which offers of some categories the shelf beside it shows, and with the template of which tag.</summary>
public class DialogueShopFilterDefault : SceneScript
{
    public OfferState[] OfferStates = [];

    /// <summary>The tags of the <see cref="OfferStates"/>, in the same order.</summary>
    public string[] Tags = [];

    /// <summary>The assets of the categories to which the filter applies.</summary>
    public string[] SupportedCategories = [];

    public bool SupportsCategory(CategoryDefinition category) => SupportedCategories.Contains(category.Asset);

    public virtual OrderedDictionary<OfferItem, string> FilterOfferItems(IReadOnlyList<OfferItem> offerItems, ScenicViewProxy facade) =>
        GetTagsByOfferItems(offerItems);

    /// <summary>Offers whose state has no tag are left out.</summary>
    protected OrderedDictionary<OfferItem, string> GetTagsByOfferItems(IEnumerable<OfferItem> offerItems)
    {
        OrderedDictionary<OfferItem, string> tags = new(ReferenceEqualityComparer.Instance);
        foreach (var offer in offerItems)
        {
            if (StateTags.Find(OfferStates, Tags, offer.State) is { } tag)
                tags[offer] = tag;
        }

        return tags;
    }
}
