/*
 * Carries out purchases for the tile object whose window was opened last. The tree calls these
 * methods once it has sorted an event by offer family; ApplyEvent and BoostEvent go the other way
 * and feed a click back to the tree as an ExecuteOfferEvent. Each purchase ends in a controller
 * command, and some ask the player first through a prompt. Callbacks and prompts are answered
 * later, so the methods keep the building in a local.
 */
using Common.Tree;

namespace Tormelin;

/// <remarks>Here: what the player pays for. A building that has moved on since its window opened takes no money.</remarks>
public sealed partial class ScenicPopupTileObjectMediator
{
    /// <summary>
    /// Outlives the window, as CurrentItem is not cleared on closing; it throws only if no window
    /// has been opened yet.
    /// </summary>
    private TileObjectItem Item => CurrentItem ?? throw new InvalidOperationException("No popup has been opened.");

    public void UpdateOffer(OfferItem offer, float share) =>
        Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer, Share = share });

    /// <summary>
    /// The offer is brought up to date first, and the tree gets the updated one from the callback,
    /// not the one that was clicked.
    /// </summary>
    public void ApplyEvent(OfferItem offer) => Controller.ExecuteCommand(new OfferUpdateSingleNotification
    {
        OfferItem = offer,
        Callback = updated => tree?.Tick(new ExecuteOfferEvent(updated, new ApplyEvent())),
    });

    /// <summary>
    /// The booster's factor travels with the event and reaches the building only after payment. An
    /// offer of anything but a booster is ignored.
    /// </summary>
    public void BoostEvent(OfferItem offer)
    {
        if (offer.Definition.OfferedDefinition is BoosterDefinition booster)
            tree?.Tick(new ExecuteOfferEvent(offer, new BoostEvent { BoostFactor = booster.BoostFactor }));
    }

    /// <summary>
    /// Pays for the offer and, if that succeeds, sends the event to the building's own tree. A null
    /// event means that nothing is to follow the payment.
    /// </summary>
    public void ExecuteOffer(OfferItem offer, IBehaviourTreeEvent? treeEvent)
    {
        var (item, family) = (Item, offer.Definition.Family);
        // "is not < 1" also catches a null progress: a boost goes through at 0.99 but not at 1,
        // nor when nothing is running. A repair needs a building that is still broken.
        if ((treeEvent is BoostEvent && item.GetProgress(Facade.ItemManager.CurrentTick) is not < 1)
            || (family == Family.OfferRepair && item.ViewState != TileObjectViewState.WaitForRepair))
        {
            return;
        }

        Controller.ExecuteCommand(new OfferExecuteNotification
        {
            OfferItem = offer,
            Owner = item,
            Callback = (isExecuted, _) =>
            {
                // Buying a missing good is no order to the building.
                if (isExecuted && treeEvent != null && family != Family.OfferShop)
                {
                    Controller.ExecuteCommand(
                        new BehaviourFireEventRegisteredNotification { BehaviourActor = item, BehaviourTreeEvent = treeEvent });
                }
            },
        });
    }

    public void ExecuteUpgradeOffer(OfferItem offer)
    {
        // An offer of another family is an error in how the tree is put together, hence an
        // exception and not a quiet return.
        CheckFamily(offer, Family.OfferConstruct);
        var playfield = Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;
        // The next level may need other ground than this one, so it is checked at the building's
        // present tile before anything is paid. Offers of something other than a tile object skip
        // the check.
        if (offer.Definition.OfferedDefinition is TileObjectDefinition next
            && !next.CheckIsTileObjectPlaceable(playfield, Item.PositionTileX, Item.PositionTileZ, Item))
        {
            OpenPrompt(new ScenicPromptGenericAlertViewComponent(
                Facade, "info_no_room_title", "info_no_room", "ui_button_apply", "popup_prompt_generic_alert_default", "Icons/error"));
            return;
        }

        Controller.ExecuteCommand(
            new PlayfieldTileObjectReplaceOfferNotification { OfferItem = offer, PlayfieldItem = playfield, ReplaceTileObjectItem = Item });
    }

    public void ExecuteProduceOffer(OfferItem offer)
    {
        CheckFamily(offer, Family.OfferProduce);
        // A workshop that has started work since the click takes no second order; the click is
        // dropped without a message.
        if (Item is not HarvestBuildingItem { ViewState: TileObjectViewState.Idle, ActionState: TileObjectActionState.Default } workshop)
            return;

        // The offer may belong to another harvest building than the workshop itself, so the
        // command gets both: the one looked up for the offer, and the workshop as its parent.
        Controller.ExecuteCommand(new PlayfieldHarvestBuildingExecuteProduceOfferNotification
        {
            OfferItem = offer,
            OfferHarvestBuildingItem = workshop.GetHarvestBuildingByOfferDefinition(offer.Definition),
            ParentHarvestBuildingItem = workshop,
        });
    }

    public void ExecuteWidgetOffer(OfferItem offer)
    {
        // Taken now, because another window may have changed the current item by the time the
        // player answers.
        var cage = Item;
        string icon = $"Icons/{offer.Definition.Asset}";
        OpenPrompt(new ScenicPromptOfferItemViewComponent(Facade, "popup_shop_market_offer_bird", offer, icon, OnApply(() =>
        {
            Controller.ExecuteCommand(new PlayfieldTileObjectBookWidgetNotification { OfferItem = offer, Owner = cage });
            CloseAll();
        })));
    }

    public void RemoveWidget(WidgetItem widget)
    {
        var cage = Item;
        // The first release offer that names this bird's definition and whose requirements are
        // met. Without one the method ends and no prompt appears.
        var release = Facade.DefinitionManager.Offers.GetEntriesByFamily(Family.OfferDestruct).FirstOrDefault(offer =>
            offer.OfferOwnerDefinitions.Contains(widget.Definition) && offer.FulfilsAllRequirements(Facade.ItemManager));
        if (release == null)
            return;

        I18nPlaceholders texts = new()
        {
            ["title"] = Facade.I18nManager.GetFormatted("ui_prompt_birdcage_delete_bird_title"),
            ["message"] = Facade.I18nManager.GetFormatted("ui_prompt_birdcage_delete_bird_info"),
            ["button_apply"] = Facade.I18nManager.GetFormatted("ui_button_yes"),
            ["button_cancel"] = Facade.I18nManager.GetFormatted("ui_button_no"),
        };
        // The offer is created only after the player has said yes, and the bird goes only in the
        // callback, once the offer is there.
        OpenPrompt(new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_generic_apply_cancel_no_icon", "", texts, OnApply(() =>
            Controller.ExecuteCommand(new OfferCreateSingleNotification { Definition = release, Owner = cage, Callback = Remove }))));

        void Remove(OfferItem offer)
        {
            // An offer in another state leaves the bird where it is.
            if (offer.State == OfferState.OK)
            {
                Controller.ExecuteCommand(
                    new PlayfieldTileObjectRemoveWidgetNotification { OfferItem = offer, Owner = cage, WidgetItem = widget });
            }
        }
    }

    /// <summary>
    /// Uses CurrentItem, so the notification carries null where Item would throw.
    /// </summary>
    public void ExecuteAdvertisementBoost() =>
        View.SendNotification(new TileObjectAdvertisementBoostExecuteNotification { Item = CurrentItem });

    /// <summary>
    /// The listener is attached before the prompt is sent off, so no answer can slip by.
    /// </summary>
    public void OpenPrompt(ScenicPromptViewComponentBase prompt, params object?[] arguments)
    {
        // The way to another building: its window opens only if no other is open.
        prompt.OnEvent += (_, answer) =>
        {
            if (answer is { Event: ViewEventAction.TakeMeThere, StringParameter: not "general" })
                CloseAll();
        };
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this, arguments));
    }

    /// <summary>
    /// Other answers, such as a cancel, do nothing.
    /// </summary>
    private static Action<object?, ViewEventArguments> OnApply(Action action) => (_, answer) =>
    {
        if (answer.Event == ViewEventAction.Apply)
            action();
    };

    private static void CheckFamily(OfferItem offer, Family family)
    {
        if (offer.Definition.Family != family)
            throw new ArgumentException("Offer has wrong family.", nameof(offer));
    }
}
