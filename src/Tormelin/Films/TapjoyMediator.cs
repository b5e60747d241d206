namespace Tormelin;

/// <summary>Opens an offer wall that keeps a balance, and turns the balance into gems once it is spent there.</summary>
public sealed class TapjoyMediator(ScenicAdvertisementTapjoy plugin) : AdvertisementMediatorBase<TapjoyMediator>
{
    /// <summary>The points of the spend that is running.</summary>
    private int? spendAmount;
    private bool hasFailed;

    public override void OnRegister() => View.RegisterObserver(
        this, [ScenicShopOfferItemSelectedNotification.ID, ScenicFocusRegainedNotification.ID, ViewStartedNotification.ID]);

    public override void Load()
    {
        plugin.CoinsReceived += HandleCoinsReceived;
        plugin.CoinsSpent += HandleCoinsSpent;
        plugin.SpendFailed += HandleSpendFailed;
        plugin.OfferWallClosed += plugin.RequestCoins;
        base.Load();
    }

    public override void Unload()
    {
        plugin.CoinsReceived -= HandleCoinsReceived;
        plugin.CoinsSpent -= HandleCoinsSpent;
        plugin.SpendFailed -= HandleSpendFailed;
        plugin.OfferWallClosed -= plugin.RequestCoins;
        plugin.Dispose();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ViewStartedNotification:
                plugin.Start();
                plugin.RequestCoins();
                break;
            case ScenicFocusRegainedNotification:
                plugin.RequestCoins();
                break;
            case ScenicShopOfferItemSelectedNotification { OfferItem.Definition.Id: KnownIds.SecondOfferWall }:
                plugin.LaunchOfferWall();
                break;
        }
    }

    private void HandleCoinsReceived(object sender, CoinsArgs balance)
    {
        // While a spend runs, the balance still holds its points.
        if (balance.Amount < 1 || spendAmount != null)
            return;

        spendAmount = balance.Amount;
        plugin.SpendCoins(balance.Amount);
    }

    private void HandleCoinsSpent(object sender, CoinsArgs left)
    {
        if (spendAmount is not { } spent)
            return;

        (spendAmount, hasFailed) = (null, false);
        BookHardCurrency(spent);
        // The player may have earned more while these were being spent.
        plugin.RequestCoins();
    }

    private void HandleSpendFailed()
    {
        spendAmount = null;
        // Once: a service that refuses every spend would be asked without end.
        hasFailed = !hasFailed;
        if (hasFailed)
            plugin.RequestCoins();
    }
}
