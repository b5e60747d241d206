namespace Tormelin;

/// <summary>Ends a campaign as soon as one of its offers has been taken.</summary>
public sealed class PromotionOneTimeCampaign(IScenicModuleMediator parentMediator, uint campaignId) : IPromotion
{
    private bool removed;

    public event Action<IPromotion>? FinishedCallback;

    public bool IsAvailable => !removed;

    public void Start()
    {
    }

    public void HandleNotification(IViewNotification notification)
    {
        if (notification is not OfferExecutedNotification executed
            || !executed.OfferItem.Definition.Requirements.Any(requirement => requirement.ObserveDefinitionsIds.Contains(campaignId)))
        {
            return;
        }

        // By its definition: in an old world another item may have taken the campaign's number.
        if (parentMediator.Facade.ItemManager.Campaigns.GetEntryByDefinition(campaignId) is { } campaign)
            parentMediator.Controller.ExecuteCommand(new PlayerDebitSingleNotification { ItemId = campaign.Id });
        removed = true;
        FinishedCallback?.Invoke(this);
    }

    public void Dispose()
    {
    }
}
