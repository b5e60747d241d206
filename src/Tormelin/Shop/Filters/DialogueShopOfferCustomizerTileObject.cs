namespace Tormelin;

/// <summary>Locks buildings that want a licence while the player has none.</summary>
public sealed class DialogueShopOfferCustomizerTileObject : DialogueShopOfferCustomizerBase
{
    public string LockedTag = "";

    protected override string? GetTag(OfferItem offer, ItemManager itemManager) =>
        offer is { State: not OfferState.LimitExceeded, Definition.OfferedDefinition: TileObjectDefinition }
            && ConditionShopLocked.NeedsLicence(offer.Definition, itemManager)
            ? LockedTag
            : null;
}
