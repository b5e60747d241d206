namespace Tormelin;

/// <summary>A campaign has ended for this player.</summary>
public sealed class CampaignBecameInactiveNotification : CustomViewNotification<CampaignBecameInactiveNotification>
{
    public required CampaignItem Campaign;
}
