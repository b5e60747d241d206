/*
 * Registers a handler for each kind of player notification, together with the text for its failure
 * message, and carries out the two kinds of expiry. Each frame first moves the clock and then
 * debits what has run out by that time. DebitExpired sends its debits through the same command
 * path as other callers, so a failure reaches it as the exception that CreateFailure builds.
 */
using Common.Logging;

namespace Vorn.Controller;

/// <summary>
/// What the player has: gives and takes, rewards and charges, stores and expires. It also moves the game clock, once per
/// frame and before everybody else's callbacks, so that all rules of a frame see the same time.
/// </summary>
public sealed partial class PlayerModule : ModuleBase
{
    private readonly Func<long> getTick;

    /// <param name="getTickDelegate">The device's time in ticks, UTC.</param>
    /// <param name="levelDefinitionId">The resource whose stock is the player's level.</param>
    public PlayerModule(
        IMvcHandler mvc,
        ItemManager itemManager,
        UpdateHandler? updateHandler,
        TransactionManager transactionManager,
        Func<long> getTickDelegate,
        uint levelDefinitionId)
        : base(mvc, PlayerProxy.ID)
    {
        getTick = getTickDelegate;
        PlayerProxy = new(itemManager, transactionManager, levelDefinitionId);
        // The clock is set once by hand, so that there is a time before the first frame and also
        // when no update handler is given. getTick has to be assigned before this.
        UpdateTick(0);
        AddProxy(PlayerProxy);
        if (updateHandler is not null)
        {
            RunEveryFrame(updateHandler, UpdateTick);
            // Registered after UpdateTick, so that expiry is judged by the time of the same frame.
            RunEveryFrame(updateHandler, DebitExpired);
        }

        AddCommand<PlayerBookNotification>("Book failed: ", Book);
        // Single and list debits share the name Debit; the notification type picks the overload,
        // as it does for the two Expire handlers below.
        AddCommand<PlayerDebitSingleNotification>("Debit failed: ", Debit);
        AddCommand<PlayerDebitListNotification>("Debit failed: ", Debit);
        AddCommand<PlayerRewardsNotification>("Reward failed: ", Reward);
        AddCommand<PlayerDismissRewardsNotification>("Reward failed: ", DismissRewards);
        AddCommand<PlayerRewardUpfrontNotification>("Reward upfront failed: ", RewardUpfront);
        AddCommand<PlayerChargesDebitNotification>("Charge action failed: ", DebitCharges);
        AddCommand<PlayerChargesBailmentNotification>("Charge action failed: ", BookBailments);
        AddCommand<PlayerChargesRefundNotification>("Charge action failed: ", BookRefund);
        AddCommand<PlayerTrustAccountStoreNotification>("TrustAccount action failed: ", StoreTrustAccount);
        AddCommand<PlayerTrustAccountClearNotification>("TrustAccount action failed: ", ClearTrustAccount);
        AddCommand<PlayerTrustAccountDebitNotification>("TrustAccount action failed: ", DebitTrustAccount);
        AddCommand<PlayerSwitchRepositoryNotification>("Switch repository failed: ", SwitchRepository);
        AddCommand<PlayerRemoveFromRepositoriesNotification>("Remove from repositories failed: ", RemoveFromRepositories);
        AddCommand<PlayerHandleTransactionsNotification>("Handle transactions failed: ", HandleTransactions);
        AddCommand<PlayerSetupRepositoriesNotification>("Setup repositories failed: ", SetupRepositories);
        AddCommand<PlayerSetupTileObjectsNotification>("Setup tileobjects failed: ", SetupUpgradeReferences);
        AddCommand<PlayerExpireDurationNotification>("Expiration failed: ", Expire);
        AddCommand<PlayerExpireFixedNotification>("Expiration failed: ", Expire);
    }

    public PlayerProxy PlayerProxy { get; }

    /// <summary>
    /// DebitExpired catches exactly this type. With another one, a failed debit would leave the
    /// frame callback and the item would keep its expiry.
    /// </summary>
    protected override Exception CreateFailure(string message, Exception cause) =>
        new PlayerModuleException(message, cause);

    private void Expire(PlayerExpireDurationNotification request)
    {
        // The duration is in seconds and counts from the current game tick: 60 lets the item
        // expire one minute after this frame's time.
        PlayerProxy.Expire(request.Item, GameTime.AddSeconds(World.CurrentTick, request.Duration));
        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    private void Expire(PlayerExpireFixedNotification request)
    {
        // The tick is absolute and is handed on as it is, without regard to the current time.
        PlayerProxy.Expire(request.Item, request.ExpirationTick);
        Finish(ProgressScoreWeight.Normal, request.Silent);
    }

    private void DebitExpired(float deltaTime)
    {
        if (!PlayerProxy.TryGetExpiredItems(out var expired))
            return;

        foreach (var item in expired)
        {
            // The try stands inside the loop, so that one item that can't be debited does not keep
            // the others from being handled.
            try
            {
                Execute(new PlayerDebitSingleNotification { ItemId = item.Id });
            }
            catch (PlayerModuleException failure)
            {
                // Without this the item would fail again in every frame and after every start.
                Log.Error("Player", "{0} stays although it has expired: {1}", item, failure);
                item.Expired = 0;
            }
        }
    }
}
