namespace Tormelin;

/// <summary>A running campaign, with its offers as they were when its window last opened.</summary>
public sealed class CampaignData(CampaignItem campaignItem)
{
    public CampaignItem CampaignItem => campaignItem;

    public IReadOnlyList<OfferItem> OfferItems { get; private set; } = [];

    public void UpdateOfferItems(IEnumerable<OfferItem> offerItems) => OfferItems = [.. offerItems];

    public long GetRemainingTicks(long currentTick) => Math.Max(0, campaignItem.Expired - currentTick);
}
