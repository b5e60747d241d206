namespace Tormelin;

/// <summary>Leaves out a deed that can't be had yet while its "fake" twin has reached its limit.</summary>
public sealed class DialogueShopFilterCertificate : DialogueShopFilterDefault
{
    public override OrderedDictionary<OfferItem, string> FilterOfferItems(IReadOnlyList<OfferItem> offerItems, ScenicViewProxy facade)
    {
        return GetTagsByOfferItems(offerItems.Where(IsKept));

        bool IsKept(OfferItem offer) => IsFake(offer) || offer.State != OfferState.NoRequirements
            || offerItems.Where(IsFake).FirstOrDefault(twin => twin.Definition.OfferedDefinition == offer.Definition.OfferedDefinition)
                is not { State: OfferState.LimitExceeded };
    }

    private static bool IsFake(OfferItem offer) => offer.Definition.Asset.Contains("fake", StringComparison.OrdinalIgnoreCase);
}
