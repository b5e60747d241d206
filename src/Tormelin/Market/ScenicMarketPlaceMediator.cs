/*
 * Ties notifications, a callback for each frame and the window's events to one MarketPlaceStalls,
 * which lives from the start of the view until Unload. Changes to the stalls lead to
 * UpdateMarketOfferHolders, which refreshes them, redraws the window and clears the dirty marks.
 * It also sets the time at which HandleUpdateCallback informs the building, so that a burst of
 * refreshes reaches the building as one event. If a needed definition is missing, the stalls are
 * not created and notifications have no effect.
 */
using Common.Logging;

namespace Tormelin;

/// <summary>Keeps the stalls fresh, shows them on the market's building and in its window, and does what the player asks there.</summary>
public sealed class ScenicMarketPlaceMediator(UpdateHandler updateHandler) : ScenicMediator<ScenicMarketPlaceMediator>
{
    private const int UpdateTileObjectDelayInMilliseconds = 1000;

    /// <summary>
    /// Load checks these beforehand, because the stalls use them later without asking whether they
    /// exist.
    /// </summary>
    private static readonly uint[] NeededIds = [KnownIds.MarketStalls, KnownIds.MarketStallBoost, KnownIds.MarketStallCounter];

    /// <summary>
    /// Null means that the market is not running. The frame callback is registered exactly while
    /// this is set.
    /// </summary>
    private MarketPlaceStalls? stalls;
    /// <summary>
    /// Made at the first opening and kept until Unload; closing the window does not reset it.
    /// </summary>
    private ScenicMarketPlaceViewComponent? viewComponent;
    private bool isContentWhole;

    /// <summary>When the building hears of the last refresh; 0 if it has.</summary>
    private long updateTileObjectTick;

    /// <summary>None before the view has started.</summary>
    public IReadOnlyList<ViewMarketPlaceOfferHolder> OfferHolders => stalls?.OfferHolders ?? [];

    /// <summary>
    /// Null while the market is not among the idle buildings. Events and reward icons for it are
    /// then left out.
    /// </summary>
    private RootItem? Building => Facade.ItemManager.IdleBuildings.GetEntryByDefinition(KnownIds.MarketPlace);

    public override void OnRegister()
    {
        base.OnRegister();
        View.RegisterObserver(this,
        [
            ViewStartedNotification.ID, ScenicOpenMarketPlaceNotification.ID, UserUpdateItemValueNotification.ID,
            ScenicTileObjectEditEnableNotification.ID, ScenicTileObjectRegisterBehaviourNotification.ID,
        ]);
    }

    public override void Load()
    {
        var missing = NeededIds.Where(id => Facade.DefinitionManager.Roots[id] == null).ToList();
        foreach (uint id in missing)
            Log.Error("MarketPlace", "The market stays closed: there is no definition {0}.", id);
        isContentWhole = missing.Count == 0;
        // Loading counts as finished even when definitions are missing: the market stays closed,
        // but the rest can go on.
        OnLoadFinished();
    }

    public override void Unload()
    {
        // Unsubscribed before the disposal, so that an event raised while the window goes away is
        // not handled here.
        viewComponent?.OnEvent -= HandleCustomEvent;
        viewComponent?.Dispose();
        if (stalls != null)
            updateHandler.Unregister(HandleUpdateCallback);
        (viewComponent, stalls, updateTileObjectTick) = (null, null, 0);
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        // Creates the stalls once. A further start of the view finds them in place and only goes
        // through the switch below.
        if (notification is ViewStartedNotification && stalls == null && isContentWhole)
        {
            stalls = new(Facade.ItemManager, Controller, new(Facade.SettingManager), Facade.I18nManager.HasText);
            updateHandler.Register(HandleUpdateCallback);
        }

        if (stalls == null)
            return;

        switch (notification)
        {
            case ViewStartedNotification:
                // The order matters: new stalls have offers but no offer items until the refresh
                // in the next call, and the building should hear of the refreshed state.
                stalls.GenerateOffersWhenAvailable();
                UpdateMarketOfferHolders();
                SendUpdateInfo();
                break;
            case ScenicOpenMarketPlaceNotification:
                OpenWindow();
                break;
            case ScenicTileObjectEditEnableNotification:
                viewComponent?.Close();
                break;
            // The locked market has heard nothing of its stalls.
            case ScenicTileObjectRegisterBehaviourNotification unlocked when unlocked.TileObjectItem.Equals(Building):
                SendUpdateInfo();
                break;
            // The player's level is a resource, so a change may open a stall, and any other
            // resource may decide whether an offer can be paid.
            case UserUpdateItemValueNotification changed when changed.AffectedItemTypes.Contains(typeof(ResourceItem)):
                stalls.GenerateOffersWhenAvailable();
                UpdateMarketOfferHolders();
                break;
        }
    }

    private void OpenWindow()
    {
        if (viewComponent == null)
        {
            viewComponent = new ScenicMarketPlaceViewComponent(Facade, "popup_marketplace_overview");
            viewComponent.OnEvent += HandleCustomEvent;
            viewComponent.Load();
        }

        stalls!.Refresh();
        // Updates without a window have cleared the marks too, so a window that opens now would
        // miss those changes. Marking all stalls makes the update below pass each of them on as
        // changed.
        foreach (var stall in OfferHolders)
            stall.IsDirty = true;
        viewComponent.Open();
        UpdateMarketOfferHolders();
    }

    private void UpdateMarketOfferHolders()
    {
        stalls!.Refresh();
        // 1000 milliseconds at 10,000 ticks each are 10,000,000 ticks, one second. Each refresh
        // starts the second anew, so the building hears after the last one.
        updateTileObjectTick = Facade.ItemManager.CurrentTick + (UpdateTileObjectDelayInMilliseconds * TimeSpan.TicksPerMillisecond);
        viewComponent?.UpdateOffers(OfferHolders, refresh: true);
        // Cleared only after the window has been given the stalls, as the marks tell it what has
        // changed.
        foreach (var stall in OfferHolders)
            stall.IsDirty = false;
    }

    /// <summary>Tells the building which stalls are open.</summary>
    private void SendUpdateInfo()
    {
        if (Building is not { } building)
            return;

        View.SendNotification(new ScenicTileObjectFireEventNotification
        {
            Item = building,
            BehaviourTreeEvent = new ScenicMarketPlaceOfferChangeBehaviour(OfferHolders),
        });
    }

    private void HandleUpdateCallback(float deltaTime)
    {
        if (updateTileObjectTick > 0 && Facade.ItemManager.CurrentTick >= updateTileObjectTick)
        {
            // Reset first, so that the building is told once and not in every frame that follows.
            updateTileObjectTick = 0;
            SendUpdateInfo();
        }

        // The refresh sets an ended wait to 0 and shortens one that is too long, so the condition
        // is false again in the next frame.
        if (stalls is { IsRefreshDue: true })
            UpdateMarketOfferHolders();
    }

    private void HandleCustomEvent(object sender, ViewEventArguments arguments)
    {
        switch (arguments.Event, arguments.ObjectParameter)
        {
            case (ViewEventAction.Close, _):
                viewComponent!.Close();
                break;
            case (ViewEventAction.Open, RootDefinition definition):
                View.SendNotification(new ScenicOpenPromptNotification(
                    new ScenicPromptCurrencyInfoViewComponent(Facade, Controller, "popup_prompt_info_resource", "", definition), this));
                break;
            // Only stalls of the current list are accepted. When a new level opens a stall, the
            // list is read anew from the storage, and an object from before may no longer belong
            // to it.
            case (var action, ViewMarketPlaceOfferHolder stall) when OfferHolders.Contains(stall):
                HandleStallEvent(action, stall);
                break;
        }
    }

    private void HandleStallEvent(ViewEventAction action, ViewMarketPlaceOfferHolder stall)
    {
        switch (action)
        {
            case ViewEventAction.SelectItem:
                // Selecting changes nothing about the stalls, so this returns without the refresh
                // that the other actions end with.
                viewComponent!.SetSelectedMarketOffer(stall, refresh: true);
                return;
            case ViewEventAction.Boost:
                // False means that the wait goes on because the boost was not paid. The call has
                // set the stall's boost offer, which the prompt needs to show what is lacking.
                if (stalls!.Boost(stall))
                    Facade.AudioManager.Play("tileobject_boost");
                else
                    OpenDeficiencies(stall.BoostOfferItem!);
                break;
            case ViewEventAction.Cancel:
                // The stall gets other goods and a wait of 600 seconds, so the selection would
                // point to goods that are gone. The window is not refreshed by the next call,
                // because the update after the switch does that.
                stalls!.Renew(stall);
                viewComponent!.SetSelectedMarketOffer(null, refresh: false);
                break;
            case ViewEventAction.Buy:
                Buy(stall);
                break;
        }

        UpdateMarketOfferHolders();
    }

    private void Buy(ViewMarketPlaceOfferHolder stall)
    {
        // A purchase counts for the whole stall. A result that is not listed, such as Pending
        // while the stall waits, opens no prompt; the refresh that follows still runs.
        switch (stalls!.Buy(stall, out var gained))
        {
            case OfferState.OK:
                Facade.AudioManager.Play("stall_bought");
                // The list of gains was taken before the stall was refilled, so it still names
                // what was bought.
                viewComponent!.Close();
                SendOfferItemsRewards(gained);
                break;
            case OfferState.NoChargeBalance:
                OpenDeficiencies(stalls.GetWholeOffer(stall));
                break;
            case OfferState.LimitExceeded or OfferState.NoRepositorySpace:
                OpenDeficiencies(stalls.GetWholeOffer(stall), "popup_prompt_limit_exceeded", "Icons/limit_exceeded");
                break;
        }
    }

    private void SendOfferItemsRewards(List<RewardDefinition.RewardStruct> gained)
    {
        // Only the icons are skipped here. The goods have been booked by then.
        if (gained.Count == 0 || Building is not { } building)
            return;

        View.SendNotification(new ScenicIngameIconOneShotItemNotification
        {
            Item = building,
            Data = new() { { "items", gained } },
            Asset = "Sprites/sprite_reward_jumping",
        });
    }

    /// <summary>
    /// The defaults fit an offer that cannot be paid. For a limit or a full repository the caller
    /// gives another prompt and icon.
    /// </summary>
    private void OpenDeficiencies(OfferItem offer, string prompt = "popup_prompt_deficiency", string icon = "Icons/deficiency_default") =>
        View.SendNotification(new ScenicOpenPromptNotification(
            new ScenicPromptChargeDeficienciesViewComponent(Facade, prompt, icon, offer), arguments: [offer]));
}
