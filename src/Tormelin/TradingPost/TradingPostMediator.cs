using Common.Logging;
using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>Shows the customers' order: the griffin at his post, and the window in which his basket is filled.</summary>
public sealed partial class TradingPostMediator(IScenicScene scene, ScenicInputHandler inputHandler) : ScenicMediator<TradingPostMediator>
{
    private static readonly uint[] HiddenRewardDefinitionIds = [KnownIds.GreenGlass, KnownIds.WhiteGlass, KnownIds.RedGlass];

    /// <summary>What the lines have paid in this batch of notifications.</summary>
    private readonly OrderedDictionary<DemandOfferItem, List<TradingPostBridge.Reward>> rewardsByDemandOffer = [];

    private ScenicUISimpleViewComponent? viewComponent;
    private bool viewStarted, isEditing;

    /// <summary>None until the order is known. The rules renew one and the same order, so it never changes.</summary>
    public TradingPostBridge? Bridge { get; private set; }

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID, OfferExecutedNotification.ID, DemandCreatedNotification.ID, DemandViewStateChangedNotification.ID,
        DemandExecutedIncreasedNotification.ID, DemandCanceledNotification.ID, DemandExpiredNotification.ID, UserRewardedNotification.ID,
        ScenicTileObjectEditEnableNotification.ID, ScenicTileObjectEditDisableNotification.ID,
    ]);

    public override void Load()
    {
        inputHandler.RegisterUpdate(HandleInputEvent);
        LoadRepresentation();
        base.Load();
    }

    public override void Unload()
    {
        inputHandler.UnregisterUpdate(HandleInputEvent);
        UnloadRepresentation();
        viewComponent?.Dispose();
        (viewComponent, Bridge, viewStarted, isEditing) = (null, null, false, false);
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case OfferExecutedNotification executed when viewComponent != null:
                if (GetDemandOfferItem(executed.OfferItem) is { } served && executed.BookedItem?.Definition is { } booked)
                    AddRewarded(served, booked, executed.OfferItem.GetTotalAmount());
                // Any purchase may change what the player can deliver.
                UpdateViewComponent();
                break;
            case UserRewardedNotification { ParentItem: DemandOfferItem line } rewarded
                when viewComponent != null && Bridge!.DemandItem.DemandOffers.Contains(line):
                foreach (var (definition, amount) in rewarded.Rewarded)
                    AddRewarded(line, definition, amount);
                break;
            case UserRewardedNotification { ParentItem: DemandItem order } paid when IsOrder(order):
                ShowRewards([.. paid.Rewarded]);
                break;
            case DemandViewStateChangedNotification changed when IsOrder(changed.DemandItem):
                HandleViewStateChanged(changed.DemandItem, changed.PreviousViewState);
                break;
            // In a new world the order comes after the view has started, and has no state before its level.
            case DemandCreatedNotification created when IsOrder(created.DemandItem):
                CreateBridge(created.DemandItem);
                break;
            case DemandExecutedIncreasedNotification sent when IsOrder(sent.DemandItem):
                Griffin?.FlyOutFull();
                viewComponent?.SetActive(false);
                break;
            case DemandExpiredNotification { DemandItem.Definition.Family: Family.DemandAutoExpire }:
            case DemandCanceledNotification { DemandItem.Definition.Family: Family.DemandAutoExpire }:
                Griffin?.FlyOutEmpty();
                viewComponent?.SetActive(false);
                break;
            case ScenicTileObjectEditEnableNotification:
                isEditing = true;
                viewComponent?.SetActive(false);
                break;
            case ScenicTileObjectEditDisableNotification:
                isEditing = false;
                break;
            case ViewStartedNotification:
                viewStarted = true;
                if (Facade.ItemManager.Demands.FirstOrDefault(IsOrder) is not { } demand)
                    break;
                CreateBridge(demand);
                DisplayRunningSprites(demand);
                ResetGriffin(demand);
                break;
        }
    }

    public override void AfterHandleNotifications()
    {
        if (rewardsByDemandOffer.Count > 0)
        {
            foreach (var (line, rewards) in rewardsByDemandOffer)
                Bridge!.OfferExecuted(line, rewards);
            rewardsByDemandOffer.Clear();
        }

        base.AfterHandleNotifications();
    }

    private static bool IsOrder(DemandItem demand) => demand.Definition.Family == Family.DemandAutoExpire;

    private void HandleViewStateChanged(DemandItem demand, DemandViewState previous)
    {
        var bridge = CreateBridge(demand);
        bridge.SetPublicRewards(CollectRewards(demand, hidden: false, "DemandMediator:SetupPublicRewards"));
        bridge.SetHiddenRewards(CollectRewards(demand, hidden: true, "DemandMediator:SetupHiddenRewards"));
        DisplayRunningSprites(demand);
        bridge.ChangeViewState(previous);
        if (!viewStarted)
            return;

        if (!griffinStarted)
            ResetGriffin(demand);
        else if (demand.ViewState is DemandViewState.Running or DemandViewState.Complete && previous != DemandViewState.Undefined)
            Griffin?.FlyInEmpty();
        else if (demand.ViewState == DemandViewState.Waiting)
            Griffin?.FlyOutEmpty(); // he is still there only if the clock was set back
    }

    private TradingPostBridge CreateBridge(DemandItem demand) =>
        Bridge ??= new(demand, CreateOffer(demand, Family.OfferDestruct, null), CreateOffer(demand, Family.OfferBoostConstruct, demand));

    private OfferItem? CreateOffer(DemandItem demand, Family family, DemandItem? owner)
    {
        OfferItem? created = null;
        if (demand.Definition.GetOwningOffersByFamily(family).FirstOrDefault() is { } definition)
        {
            Controller.ExecuteCommand(
                new OfferCreateSingleNotification { Definition = definition, Owner = owner, Callback = offer => created = offer });
        }

        return created;
    }

    private List<RewardStruct> CollectRewards(DemandItem demand, bool hidden, string context)
    {
        List<RewardStruct> rewards = [];
        foreach (var reward in Facade.ItemManager.Rewards.Where(reward =>
            reward.RewardSourceItemId == demand.Id && HiddenRewardDefinitionIds.Contains(reward.GainUpfrontDefinitionId) == hidden))
        {
            if (Facade.DefinitionManager.Roots[reward.GainUpfrontDefinitionId] is { } definition)
                rewards.Add(new(definition, reward.GainedAmount));
            else
                Log.Error(context, "There is no definition {0}.", reward.GainUpfrontDefinitionId);
        }

        return rewards;
    }

    private DemandOfferItem? GetDemandOfferItem(OfferItem? offer) =>
        offer == null ? null : Bridge?.DemandItem.DemandOffers.FirstOrDefault(line => offer.Equals(line.DemandOfferOfferItem));

    private void AddRewarded(DemandOfferItem line, RootDefinition definition, long amount)
    {
        if (!rewardsByDemandOffer.TryGetValue(line, out var rewards))
            rewardsByDemandOffer[line] = rewards = [];
        int index = rewards.FindIndex(reward => reward.GainedDefinition.Equals(definition));
        if (index < 0)
            rewards.Add(new(definition, amount));
        else
            rewards[index] = new(definition, rewards[index].GainedAmount + amount);
    }
}
