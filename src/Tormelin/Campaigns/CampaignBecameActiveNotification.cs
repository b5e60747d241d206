namespace Tormelin;

/// <summary>A campaign has begun for this player.</summary>
public sealed class CampaignBecameActiveNotification : CustomViewNotification<CampaignBecameActiveNotification>
{
    public required CampaignItem Campaign;
}
