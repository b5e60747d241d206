using Common.Utility;

namespace Tormelin;

/// <summary>
/// A bundle that is to be had for half a day and then pauses for two days or a little more. The cycle moves only when the game
/// begins; while it is on, every start shows its window.
/// </summary>
public sealed class PromotionBundle(
    IScenicModuleMediator parentMediator, Func<IScenicModuleMediator, PromoBundleViewComponent> viewComponentDelegate) : IPromotion
{
    public const string StateChangeTimeKey = "_PromoBundle02StateChangeTime", CurrentStateKey = "_PromoBundle02CurrentState";
    public const int StateUnknown = -1, StateInactive = 0, StateActive = 1;

    private const int DurationActiveInSeconds = 43_200, DurationInactiveInSecondsMin = 172_800, DurationInactiveInSecondsMax = 216_000;

    // The player sees his castle first.
    private const float SecondsToLook = 1;

    private readonly OfferDefinition? offer = parentMediator.Facade.DefinitionManager.Offers[KnownIds.PicnicBundle];
    private readonly ArtifactDefinition? artifact = parentMediator.Facade.DefinitionManager.Artifacts[KnownIds.PicnicBundleTaken];
    private PromoBundleViewComponent? viewComponent;

    public event Action<IPromotion>? FinishedCallback;

    public bool IsAvailable => offer != null && artifact?.IsTaken(World) == false;

    private ItemManager World => parentMediator.Facade.ItemManager;

    public void Start()
    {
        if (viewComponent == null)
            HandleStateChange();
    }

    public void HandleNotification(IViewNotification notification)
    {
        if (viewComponent != null && notification.Executes(offer))
            Finish();
    }

    public void Dispose()
    {
        parentMediator.Facade.WindowManager.ForgetUnasked(this);
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private void HandleStateChange()
    {
        int state = Preferences.Get(CurrentStateKey, StateUnknown);
        long now = World.CurrentTick, end = PromotionExtensions.ReadTick(StateChangeTimeKey);
        // Nothing lasts longer than the longest pause, unless the clock was ahead when it began.
        bool isOver = now > end || end > now + (DurationInactiveInSecondsMax * TimeSpan.TicksPerSecond);
        if (state == StateUnknown || (state == StateInactive && isOver))
        {
            Activate();
        }
        else if (state != StateInactive && isOver)
        {
            DebitMarker();
            Store(StateInactive, RandomHelper.GetRandomInteger(DurationInactiveInSecondsMin, DurationInactiveInSecondsMax));
        }
        else if (state != StateInactive && PutOnSale())
        {
            OpenViewComponent();
        }
    }

    private void Activate()
    {
        if (!PutOnSale())
        {
            DebitMarker();
            return;
        }

        Store(StateActive, DurationActiveInSeconds);
        OpenViewComponent();
    }

    /// <returns>Whether the offer is to be had with the marker, if only after some saving.</returns>
    private bool PutOnSale()
    {
        OfferItem? created = null;
        parentMediator.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.BundleMark, Silent = true });
        parentMediator.Controller.ExecuteCommand(
            new OfferCreateSingleNotification { Definition = offer!, Callback = item => created = item });
        return created?.State is OfferState.AvailableForSale or OfferState.OK or OfferState.NoChargeBalance;
    }

    /// <summary>All of it: each start during the sale has booked one.</summary>
    private void DebitMarker()
    {
        if (World.Resources.GetEntryByDefinition(KnownIds.BundleMark) is { StockAmount: > 0 } marker)
        {
            parentMediator.Controller.ExecuteCommand(
                new PlayerDebitSingleNotification { ItemId = marker.Id, Amount = marker.StockAmount, Silent = true });
        }
    }

    private void Store(int state, int seconds)
    {
        Preferences.Set(CurrentStateKey, state);
        PromotionExtensions.StoreTick(StateChangeTimeKey, World.CurrentTick + (seconds * TimeSpan.TicksPerSecond));
    }

    private void OpenViewComponent()
    {
        long end = PromotionExtensions.ReadTick(StateChangeTimeKey);
        viewComponent = viewComponentDelegate(parentMediator);
        viewComponent.SetI18nPlaceholders(Countdown.Of(World, now => end - now));
        viewComponent.OnEvent += HandleEvent;
        parentMediator.Facade.WindowManager.OpenUnasked(this, SecondsToLook, viewComponent.Load);
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        if (arguments.Event != ViewEventAction.Close)
            parentMediator.ShowInShop(offer!);
        Finish();
    }

    private void Finish()
    {
        Dispose();
        FinishedCallback?.Invoke(this);
    }
}
