using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>What the well's mediator, the well on the playfield and its window share.</summary>
public sealed class FortuneWheelBridge(DemandItem demandItem)
{
    public event Action? OffersUpdatedEvent;

    /// <summary>Hears of every reward, whatever its source.</summary>
    public event Action<IReadOnlyList<RewardStruct>>? UserRewardedEvent;

    public event Action? BoostOfferClickedEvent;

    /// <summary>A coin has reached the water.</summary>
    public event Action? SplashedEvent;

    /// <summary>The spin for a coin; none below its level.</summary>
    public OfferItem? ExecuteOffer { get; private set; }

    /// <summary>The next spin for gems; none below its level.</summary>
    public OfferItem? BoostOffer { get; private set; }

    public DemandItem DemandItem => demandItem;

    /// <summary>While the window shows something, there is no spin and only Escape closes it.</summary>
    public bool AnimationRunning { get; set; }

    /// <summary>Booked, but not shown yet. They outlast a window that comes between, such as that of a new level.</summary>
    public List<RewardStruct> UnseenRewards { get; } = [];

    /// <summary>The prizes of the day, the large one first.</summary>
    public List<RewardItem> GetPossibleRewards() => [.. demandItem.GetLoanRewards()];

    public void UpdateOffers(OfferItem? executeOffer, OfferItem? boostOffer)
    {
        (ExecuteOffer, BoostOffer) = (executeOffer, boostOffer);
        OffersUpdatedEvent?.Invoke();
    }

    public void UserRewarded(IReadOnlyList<RewardStruct> rewards) => UserRewardedEvent?.Invoke(rewards);

    public void BoostOfferClicked() => BoostOfferClickedEvent?.Invoke();

    public void Splashed() => SplashedEvent?.Invoke();
}
