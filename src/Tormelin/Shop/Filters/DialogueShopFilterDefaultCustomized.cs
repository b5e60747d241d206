namespace Tormelin;

/// <summary>Shows at most one of the two offer walls: the first whose mediator is there, once the player meets its requirements.</summary>
public sealed class DialogueShopFilterDefaultCustomized : DialogueShopFilterDefault
{
    public int SponsorPayFreeOfferId, TapjoyFreeOfferId;

    public string PaymentOfferFreeTag = "";

    public override OrderedDictionary<OfferItem, string> FilterOfferItems(IReadOnlyList<OfferItem> offerItems, ScenicViewProxy facade)
    {
        var tags = GetTagsByOfferItems(offerItems);
        int? shown = Has<AdvertisementOfferWallMediator>() || Has<SponsorPayMediator>() ? SponsorPayFreeOfferId
            : Has<TapjoyMediator>() ? TapjoyFreeOfferId : null;
        foreach (var offer in tags.Keys.ToList())
        {
            long id = offer.Definition.Id;
            if (id == shown && offer.State != OfferState.NoRequirements)
                tags[offer] = PaymentOfferFreeTag;
            else if (id == SponsorPayFreeOfferId || id == TapjoyFreeOfferId)
                tags.Remove(offer);
        }

        return tags;

        bool Has<T>() => facade.View.RetrieveMediators(null).OfType<T>().Any();
    }
}
