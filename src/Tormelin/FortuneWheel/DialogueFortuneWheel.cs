/*
 * Fills the fortune wheel window from its bridge and turns the player's coin drop into an event.
 * Setup is the central refresh: it runs when content has loaded, when the window is enabled and
 * when the bridge reports new offers or rewards, and does nothing until bridge, content and an
 * active window are all there. Rewards are queued in the bridge and shown by the routine that
 * StartShow begins. The bridge's AnimationRunning covers a whole show, while the field
 * animationRunning covers only the flight of a bought coin.
 */
using System.Globalization;
using System.Numerics;
using static Vorn.Model.RewardDefinition;

namespace Tormelin;

/// <summary>
/// The window over the close-up of the well: the prizes of the day, the row of days, the coin and the spin for gems. It takes a
/// <see cref="FortuneWheelBridge"/> as "bridge", and raises <see cref="ViewEventAction.Apply"/> for a coin dropped into the water.
/// </summary>
public sealed partial class DialogueFortuneWheel : DialogueBase
{
    private const float CoinReturnSeconds = 0.2f;

    /// <summary>The coin; it rests at the origin of the object above it.</summary>
    public DragDropItemWithEvent? DragItem;

    public SceneObject? DropTarget;
    public DialogueChargeInvoiceContainer CurrentCoinsChargeContainer = null!;
    public DialogueChargeInvoiceContainer BoostChargeContainer = null!;
    public DialogueChargeInvoiceContainer BoostInactiveChargeContainer = null!;
    public SceneObject ActiveBoostButton = null!;
    public SceneObject ResourceRewardBlueprint = null!;
    public Transform RewardParentTransform = null!;

    /// <summary>The first day first.</summary>
    public FortuneWheelProgressItem[] ProgressItemList = [];

    public FortuneWheelResourceReward[] PossibleRewardsList = [];
    public ParticleSystem? RewardedParticle;

    /// <summary>Its state "buy_coin" tosses the coin that was bought with gems.</summary>
    public ScenicAnimatorObserver? BuyAnimatorObserver;

    public ParticleSystem? SplashParticle;
    public SceneObject? HintParent;

    private FortuneWheelBridge? bridge;
    private bool allLoaded;

    /// <summary>The coin that was bought is in the air.</summary>
    private bool animationRunning;

    /// <summary>
    /// The stock is read from the first public invoice of the coin spin; without a bridge, an offer
    /// or such an invoice there is no coin.
    /// </summary>
    private bool HasCoin => PriceOf(bridge?.ExecuteOffer) is { TotalStockAmount: > 0 };

    public override void SetCustomData(ViewCustomDataSet data)
    {
        if (data["bridge"] is not FortuneWheelBridge given)
            return;

        // The old bridge is left first, so being given the same one again does not attach the
        // handlers twice.
        LeaveBridge();
        bridge = given;
        bridge.OffersUpdatedEvent += BridgeOffersUpdated;
        bridge.UserRewardedEvent += BridgeUserRewardedEvent;
        bridge.BoostOfferClickedEvent += BridgeBoostOfferClickedEvent;
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        DragItem?.Released += DragItemReleased;
        BuyAnimatorObserver?.CustomEvent += HandleAnimationEvent;
        BuyAnimatorObserver?.AnimationStartedEvent += HandleAnimationStarted;
        BuyAnimatorObserver?.AnimationReadyEvent += HandleAnimationReady;
        // The window's child dialogues, inactive ones included, join the content to load. The
        // search can return the window itself, which must not wait for its own loading.
        PendingLoadContent.AddRange(Object.GetAllBelow<DialogueBase>(inactive: true).Where(child => child != this));
        LoadContent();
    }

    public override void Unload()
    {
        DragItem?.Released -= DragItemReleased;
        BuyAnimatorObserver?.CustomEvent -= HandleAnimationEvent;
        BuyAnimatorObserver?.AnimationStartedEvent -= HandleAnimationStarted;
        BuyAnimatorObserver?.AnimationReadyEvent -= HandleAnimationReady;
        LeaveBridge();
        allLoaded = false;
        base.Unload();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        HandleLoadComplete();
        // Set before Setup, which returns at once without it.
        allLoaded = true;
        Setup(renewPossibleRewards: true);
    }

    protected override void OnEnable()
    {
        // On the first enabling the content may still be loading; OnContentLoaded then does the
        // setup instead.
        if (allLoaded)
            Setup(renewPossibleRewards: true);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        EndShow();
        // The window may go while the coin is in the player's hand.
        DragItem?.Transform.LocalPosition = Vector3.Zero;
        base.OnDisable();
    }

    private static ChargeInvoice? PriceOf(OfferItem? offer) => offer?.Invoices.FirstOrDefault(invoice => invoice.IsPublic);

    private static void ShowPrice(DialogueChargeInvoiceContainer line, OfferItem? offer)
    {
        // Without an offer the line receives a null invoice and an empty list, so no earlier price
        // remains.
        line.SetChargeInvoice(PriceOf(offer));
        line.SetCustomOfferItems(offer == null ? [] : [offer]);
        line.Refresh();
    }

    /// <summary>
    /// The first reward with a matching range wins. A range of 3 to 5 matches days 3, 4 and 5; a
    /// minimum of -1 matches each day of the row, whatever the maximum.
    /// </summary>
    private static RewardDefinition? GetRewardForProgress(int progress, OfferDefinition? offerDefinition) =>
        offerDefinition?.OfferExecutedRewards.FirstOrDefault(reward => reward.Requirements.Any(days =>
            days.ObserveMinimumAmount <= progress && (days.ObserveMinimumAmount == -1 || days.ObserveMaximumAmount >= progress)));

    private void LeaveBridge()
    {
        bridge?.OffersUpdatedEvent -= BridgeOffersUpdated;
        bridge?.UserRewardedEvent -= BridgeUserRewardedEvent;
        bridge?.BoostOfferClickedEvent -= BridgeBoostOfferClickedEvent;
    }

    private void Setup(bool renewPossibleRewards)
    {
        if (bridge == null || !allLoaded || !Object.Active)
            return;

        ShowPrice(CurrentCoinsChargeContainer, bridge.ExecuteOffer);
        ShowPrice(BoostChargeContainer, bridge.BoostOffer);
        ShowPrice(BoostInactiveChargeContainer, bridge.BoostOffer);
        // Gems are offered only when no coin is left and the coin spin's state requirements are
        // met. A missing offer gives null, which is not true, so the button stays off and the
        // inactive line below shows instead.
        ActiveBoostButton.SetActive(!HasCoin && bridge.ExecuteOffer?.FulfillsStateRequirements(Facade.ItemManager) == true);
        BoostInactiveChargeContainer.Object.SetActive(!ActiveBoostButton.ActiveSelf);
        DragItem?.Enabled = bridge.ExecuteOffer?.State == OfferState.OK;
        SetupProgress(bridge.BoostOffer?.Definition);

        // Only ever adds: a refresh without renewal must not cancel prizes that a running show has
        // yet to present.
        arePossibleRewardsDue |= renewPossibleRewards;
        if (renewPossibleRewards)
            StartShow();
        UpdateHint();
    }

    /// <summary>Of several days with the same gift only the first shows it.</summary>
    private void SetupProgress(OfferDefinition? offerDefinition)
    {
        long meter = Facade.ItemManager.Resources.GetStock(KnownIds.LoginMeter);
        RewardDefinition? previous = null;
        for (int day = 1; day <= ProgressItemList.Length; day++)
        {
            var reward = GetRewardForProgress(day, offerDefinition);
            // If days 1 to 3 give A and day 4 gives B, the items receive A, null, null, B. The
            // comparison uses the day's real reward and not the null that was passed on, or day 3
            // would show A again.
            ProgressItemList[day - 1].SetUp(
                meter >= day, day.ToString(CultureInfo.InvariantCulture), reward?.Id == previous?.Id ? null : reward);
            previous = reward;
        }
    }

    /// <summary>
    /// Invites to drop a coin only while a drop would be accepted, so it is renewed whenever a show
    /// starts or ends its run.
    /// </summary>
    private void UpdateHint() => HintParent?.SetActive(bridge is { AnimationRunning: false } && HasCoin);

    private void DragItemReleased(DragDropItemWithEvent dragItem, SceneObject? target)
    {
        // The null test comes first because DropTarget may be null as well, and a coin released
        // over nothing would then count as a hit. During a show the coin glides back too.
        if (target == null || target != DropTarget || bridge is not { AnimationRunning: false })
        {
            dragItem.ResetPosition(withAnimation: true, CoinReturnSeconds);
            return;
        }

        dragItem.ResetPosition(withAnimation: false, 0);
        // A show started in answer to this event opens with a wait, which gives the splash below
        // time to start; the show then lasts it out before presenting anything.
        OnEvent(new ViewEventArguments(ViewEventAction.Apply));
        PlaySplash();
    }

    private void BridgeOffersUpdated() => Setup(renewPossibleRewards: false);

    private void BridgeBoostOfferClickedEvent()
    {
        if (animationRunning)
            return;

        // The bridge reports the click before the spin is executed, so the show is already running
        // when the reward comes in and finds it in the queue after the coin has landed.
        BuyAnimatorObserver?.PlayAnimation("buy_coin");
        StartShow();
    }

    private void BridgeUserRewardedEvent(IReadOnlyList<RewardStruct> rewards)
    {
        if (!Object.Active)
            return;

        // The coin is left out, as it is not a prize. Meters are taken out in the next step, and
        // their number decides on the renewal: gems, a meter and a coin leave only the gems to
        // show, and the prizes of the day are renewed.
        var gained = rewards.Where(reward => reward.Definition.Id != KnownIds.FortuneWheelCoin).ToList();
        // A meter moves when a new day has brought new prizes.
        Setup(renewPossibleRewards: gained.RemoveAll(reward => reward.Definition.Family == Family.ResourceMeters) > 0);
        // Setup may have started a show already, but its opening wait lets these rewards still
        // join it; StartShow is then refused by the lock. Rewards that come while the window is
        // inactive are not queued here.
        bridge!.UnseenRewards.AddRange(gained);
        if (gained.Count > 0)
            StartShow();
    }

    private void HandleAnimationStarted() => animationRunning = true;

    private void HandleAnimationReady() => animationRunning = false;

    /// <summary>
    /// The toss animation reports the moment of contact, so a bought coin splashes through the same
    /// method as a dropped one.
    /// </summary>
    private void HandleAnimationEvent(string name)
    {
        if (name == "splash")
            PlaySplash();
    }

    private void PlaySplash()
    {
        SplashParticle?.Play();
        Facade.AudioManager.Play("splash");
        // Passes the splash on to the bridge's listeners, such as the one that plays the spin clip
        // on the close-up.
        bridge?.Splashed();
    }
}
