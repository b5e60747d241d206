namespace Tormelin;

/// <summary>Opens the window of a running campaign, or its teaser.</summary>
public sealed class CampaignOpenNotification : CustomViewNotification<CampaignOpenNotification>
{
    public CampaignItem? Campaign;

    /// <summary>Names the window in place of the campaign's own asset.</summary>
    public string? CustomAsset;
}
