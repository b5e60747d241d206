namespace Tormelin;

/// <summary>Changes the tags that a filter has given. Those of one shelf work in their order.</summary>
public abstract class DialogueShopOfferCustomizerBase : SceneScript
{
    public void Customize(OrderedDictionary<OfferItem, string> tags, ScenicViewProxy facade)
    {
        for (int i = 0; i < tags.Count; i++)
        {
            if (GetTag(tags.GetAt(i).Key, facade.ItemManager) is { } tag)
                tags.SetAt(i, tag);
        }
    }

    /// <returns>None leaves the tag as it is.</returns>
    protected abstract string? GetTag(OfferItem offer, ItemManager itemManager);
}
