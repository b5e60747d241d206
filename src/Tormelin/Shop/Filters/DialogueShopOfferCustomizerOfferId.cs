namespace Tormelin;

/// <summary>Gives some offers tags of their own.</summary>
public sealed class DialogueShopOfferCustomizerOfferId : DialogueShopOfferCustomizerBase
{
    public OfferState[] OfferStates = [];

    /// <summary>The tags of the <see cref="OfferStates"/>, in the same order.</summary>
    public string[] Tags = [];

    public int[] DefinitionIDs = [];

    protected override string? GetTag(OfferItem offer, ItemManager itemManager) =>
        DefinitionIDs.Contains((int)offer.Definition.Id) ? StateTags.Find(OfferStates, Tags, offer.State) : null;
}
