namespace Tormelin;

/// <summary>Pays gems for films and offer walls, and may show the film button at the side of the screen.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class AdvertisementMediatorBase<T> : ScenicMediator<T>
{
    private const string VideoAdOpenEventName = "OpenVideoAd", VideoAdUIAsset = "hud_promo_video_ad";

    private ScenicUISimpleViewComponent? videoAdViewComponent;

    public override void Unload()
    {
        EnableVideoAdUI(false);
        base.Unload();
    }

    /// <summary>The film button was clicked.</summary>
    protected virtual void OpenVideoAd()
    {
    }

    protected void EnableVideoAdUI(bool show)
    {
        if (!show)
        {
            videoAdViewComponent?.Dispose();
            videoAdViewComponent = null;
        }
        else if (videoAdViewComponent == null)
        {
            videoAdViewComponent = new(Facade, VideoAdUIAsset, new(Callback: HandleButton));
            videoAdViewComponent.Load();
        }
    }

    /// <summary>Whether the player has chosen the shop's offer wall; if so, the visit is counted.</summary>
    protected bool CountOfferWallRequest(ScenicShopOfferItemSelectedNotification selected)
    {
        if (selected.OfferItem?.Definition.Id != KnownIds.OfferWall)
            return false;

        Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.OfferWallCounter });
        return true;
    }

    protected void PayReward(AdvertisementReward reward)
    {
        if (reward.Amount < 1)
            return;

        AdvertisementMessages.Congratulate(Facade, reward.Amount);
        BookHardCurrency(reward.Amount);
    }

    /// <param name="booked">What has to be in the same save as the gems.</param>
    protected void BookHardCurrency(long amount, Action? booked = null)
    {
        Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.HardCurrency, Amount = amount });
        booked?.Invoke();
        Controller.ExecuteCommand(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate });
    }

    protected CampaignFloatingItem? FindCampaign(uint definitionId) =>
        Facade.ItemManager.CampaignsFloating.GetEntryByDefinition(definitionId);

    protected bool IsFulfilled(CampaignFloatingItem? campaign) => campaign?.Definition.FulfilsAllRequirements(Facade.ItemManager) == true;

    private void HandleButton(object? sender, ViewEventArguments arguments)
    {
        if (arguments.StringParameter == VideoAdOpenEventName)
            OpenVideoAd();
    }
}
