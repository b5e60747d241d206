namespace Tormelin;

/// <summary>Marks things that belong to a festive day which isn't running.</summary>
public sealed class DialogueShopOfferCustomizerSeason : DialogueShopOfferCustomizerBase
{
    public string OutOfSeasonTag = "";

    protected override string? GetTag(OfferItem offer, ItemManager itemManager) =>
        offer.State == OfferState.NoOfferedRequirements
        && offer.Definition.GetObserved().OfType<CampaignDefinition>().Any(campaign => !campaign.IsRunning(itemManager))
            ? OutOfSeasonTag
            : null;
}
