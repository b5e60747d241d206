using Common.Mvc;
using static Vorn.Model.ItemManager;

namespace Vorn.Model;

/// <summary>
/// The gate to the player's world: rules lock, change, commit and unlock. A commit shows the changes in all lists and
/// tells the views which classes of items have changed.
/// </summary>
public sealed partial class PlayerProxy(
    ItemManager itemManager, TransactionManager transactionManager, uint levelDefinitionId)
    : CustomProxy<PlayerProxy>, IUserProxy
{
    /// <summary>The name under which the proxy is registered.</summary>
    public static readonly string ID = CustomProxyHelper.GetProxyName(typeof(PlayerProxy));

    private readonly Lock proxyLock = new();
    private readonly Lock notificationLock = new();
    private List<Type> changedTypes = [];
    private List<Type> enteredOrLeftTypes = [];

    public ItemManager ItemManager => itemManager;

    public TransactionManager TransactionManager => transactionManager;

    /// <summary>The resource whose stock is the player's level.</summary>
    public uint LevelDefinitionId => levelDefinitionId;

    public override void OnRegister() => itemManager.RegisterEventCallback(OnChange);

    public override void OnRemove() => itemManager.UnregisterEventCallback(OnChange);

    public bool Lock()
    {
        proxyLock.Enter();
        return true;
    }

    public bool Unlock()
    {
        proxyLock.Exit();
        return true;
    }

    public void Commit()
    {
        foreach (var group in itemManager.Groups)
            group.SetDirty();

        lock (notificationLock)
        {
            if (changedTypes.Count > 0)
            {
                SendNotification(new UserUpdateItemValueNotification { AffectedItemTypes = changedTypes });
                changedTypes = [];
            }

            if (enteredOrLeftTypes.Count > 0)
            {
                SendNotification(new UserUpdateManagerEntryNotification { AffectedItemTypes = enteredOrLeftTypes });
                enteredOrLeftTypes = [];
            }
        }
    }

    public long GetLevel() => itemManager.Resources.GetStock(levelDefinitionId);

    /// <summary>Only the game's own clock calls this, once per frame.</summary>
    public void UpdateTick(long tick) => itemManager.CurrentTick = tick;

    public void WasRewarded(IReadOnlyList<RewardDefinition.RewardStruct> rewarded, RootItem? parentItem) =>
        SendNotification(new UserRewardedNotification { Rewarded = rewarded, ParentItem = parentItem });

    public void LeveledUp(long level) => SendNotification(new UserLeveledUpNotification { Level = level });

    private void OnChange(Event eventType, NotifyEventArgs args)
    {
        lock (notificationLock)
        {
            var types = eventType == Event.UpdatedValue ? changedTypes : enteredOrLeftTypes;
            if (!types.Contains(args.Type))
                types.Add(args.Type);
        }

        WatchExpiry(eventType, args.SourceItem);

        // The change is announced under several classes, but the level is told once.
        if (args.Property == Property.ResourceStockAmount
            && args.SourceItem.DefinitionId == levelDefinitionId
            && args.Type == args.SourceItem.GetType())
        {
            LeveledUp((long)args.Value!);
        }
    }
}
