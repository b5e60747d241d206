using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>What the trading post's mediator tells its window.</summary>
/// <param name="cancelOffer">Pays for giving the order up.</param>
/// <param name="boostOffer">Pays for ending the wait.</param>
public sealed class TradingPostBridge(DemandItem demandItem, OfferItem? cancelOffer, OfferItem? boostOffer)
{
    /// <summary>Gives the order and the state that it has left.</summary>
    public event Action<DemandItem, DemandViewState>? OnViewStateChangedEvent;

    public event Action<DemandItem>? OnPublicRewardsChangedEvent;

    public event Action<DemandItem>? OnHiddenRewardsChangedEvent;

    public event Action<DemandOfferItem?>? OnSelectedOfferChangedEvent;

    /// <summary>A line was served, and this is what it paid.</summary>
    public event Action<DemandOfferItem, IReadOnlyList<Reward>>? OnOfferExecutedEvent;

    /// <summary>The window has to show everything anew.</summary>
    public event Action? OnResetEvent;

    public DemandItem DemandItem => demandItem;

    public DemandOfferItem? SelectedOfferItem { get; private set; }

    public OfferItem? CancelOffer => cancelOffer;

    public OfferItem? BoostOffer => boostOffer;

    /// <summary>What a full basket brings, as far as the player may know.</summary>
    public IReadOnlyList<RewardStruct> PublicRewards { get; private set; } = [];

    /// <summary>The surprise.</summary>
    public IReadOnlyList<RewardStruct> HiddenRewards { get; private set; } = [];

    public void ChangeViewState(DemandViewState previous) => OnViewStateChangedEvent?.Invoke(demandItem, previous);

    public void SetPublicRewards(IEnumerable<RewardStruct> rewards)
    {
        PublicRewards = [.. rewards];
        OnPublicRewardsChangedEvent?.Invoke(demandItem);
    }

    public void SetHiddenRewards(IEnumerable<RewardStruct> rewards)
    {
        HiddenRewards = [.. rewards];
        OnHiddenRewardsChangedEvent?.Invoke(demandItem);
    }

    public void SetSelectedOffer(DemandOfferItem? item)
    {
        SelectedOfferItem = item;
        OnSelectedOfferChangedEvent?.Invoke(item);
    }

    public void OfferExecuted(DemandOfferItem item, IReadOnlyList<Reward> rewards) => OnOfferExecutedEvent?.Invoke(item, rewards);

    public void Reset() => OnResetEvent?.Invoke();

    public readonly record struct Reward(RootDefinition GainedDefinition, long GainedAmount);
}
