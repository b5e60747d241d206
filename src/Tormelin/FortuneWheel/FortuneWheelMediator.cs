/*
 * Places two models of the well at one spot, a distant one and a close-up, and runs a visit from
 * tap to return. FocusOnRepresentation swaps the models and starts the zoom, and Update drives the
 * camera each frame. Its Arrived event opens the window through ShowUIElement, and HandleUIEvents
 * turns the player's choices into a spin or a wish to leave. ZoomOut ends every visit: it hides
 * the window and sends the camera back, whose Returned event makes HandleCameraReturned undo the
 * swap. Load has to come before all of this, since it creates the zoom and hooks up the events.
 */
using Common.Math;
using Phase = Tormelin.FortuneWheelZoom.Phase;

namespace Tormelin;

/// <summary>Puts the wishing well beside the hill road. A tap on it brings the camera close and opens its window.</summary>
/// <param name="uiAssetName">The window's name, without "UI/".</param>
public sealed partial class FortuneWheelMediator(
    string representationAssetName,
    string representationZoomedAssetName,
    string uiAssetName,
    IScenicScene scene,
    Family executeOfferFamily,
    Family boostOfferFamily,
    ScenicInputHandler inputHandler)
    : ScenicMediator<FortuneWheelMediator>
{
    /// <summary>In seconds: so long at most the close button waits for the end of the show.</summary>
    private const float LongestCloseDelay = 5;

    /// <summary>
    /// Shared by both models, so that swapping them does not shift the well; leftover rewards jump
    /// out from here too.
    /// </summary>
    private static readonly Vector3F RepresentationPosition = new(13.2f, 1.1f, 5);

    /// <summary>
    /// Null until its asset has arrived, and taps do nothing until then.
    /// </summary>
    private TileObjectFortuneWheel? representation;
    private TileObjectDisplayObject? representationZoomed;
    /// <summary>
    /// Built at the first arrival and only hidden between visits; null again after a failed load,
    /// so that the next visit tries anew.
    /// </summary>
    private ScenicUISimpleViewComponent? uiComponent;
    private FortuneWheelZoom zoom = null!;

    /// <summary>Hears the player as the playfield does: not behind a window, nor while something is placed or moved.</summary>
    private ScenicWindowElement tapElement = null!;

    /// <summary>While the camera is away, it hides all windows behind it and keeps the player from the playfield.</summary>
    private ScenicWindowElement zoomElement = null!;

    /// <summary>Seconds since the player has asked to leave; none if he has not.</summary>
    private float? sinceClose;

    public override void OnRegister()
    {
        base.OnRegister();
        Facade.RepresentationManager.RegisterItemRepresentationAddedCallback(HideTree);
        View.RegisterObserver(
            this, [UserRewardedNotification.ID, OfferExecutedNotification.ID, ViewStartedNotification.ID, ScenicShopEventNotification.ID]);
    }

    public override void Load()
    {
        zoom = new(Facade.CameraManager.MainCamera);
        zoom.Arrived += ShowUIElement;
        zoom.Returned += HandleCameraReturned;
        zoomElement = Facade.WindowManager.CreateElement();
        zoomElement.Visibility = VisibilityType.Single;
        zoomElement.OnInputEvent += HandleInputWhileZooming;
        tapElement = Facade.WindowManager.CreateAttachedSlot("default");
        tapElement.OnInputEvent += FocusOnRepresentation;
        // Comes after the zoom is created, because Update uses it on each call.
        inputHandler.RegisterUpdate(Update);

        // OnLoadFinished hangs on this asset alone, even if it yields null; the close-up may come
        // later.
        Place<TileObjectFortuneWheel>(representationAssetName, well =>
        {
            representation = well;
            well?.SetBridge(GetBridge());
            OnLoadFinished();
        });
        Place<TileObjectDisplayObject>(representationZoomedAssetName, closeUp =>
        {
            representationZoomed = closeUp;
            // Read only when it is first drawn, the picture would be missing as the zoom begins.
            if (closeUp?.Object.GetBelow<SpriteRenderer>()?.Picture is { } picture)
                Facade.ResourceManager.QueuePages([picture.Texture], static () => { });
            // Stays hidden until SetZoomed swaps it with the distant model; otherwise both would
            // be drawn in the same place.
            closeUp?.Object.SetActive(false);
        });
    }

    public override void Unload()
    {
        inputHandler.UnregisterUpdate(Update);
        tapElement?.OnInputEvent -= FocusOnRepresentation;
        uiComponent?.Dispose();
        uiComponent = null;
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (GetBridge() is not { } wheel)
            return;

        switch (notification)
        {
            case UserRewardedNotification rewarded:
                // A quest may give a coin too.
                if (rewarded.Rewarded.Any(reward => reward.Definition.Id == KnownIds.FortuneWheelCoin))
                    RenewOffers(wheel);
                wheel.UserRewarded(rewarded.Rewarded);
                break;
            case OfferExecutedNotification executed:
                HandleOfferExecuted(wheel, executed);
                break;
            // The prompt of what is lacking leads into the shop, which opens behind the well.
            case ScenicShopEventNotification { Event: not ViewEventAction.Close } when zoom.State != Phase.Closed:
                // With atOnce the zoom takes its full 0.5 seconds in one step, so progress drops
                // to 0 and HandleCameraReturned has run before this call ends.
                ZoomOut(atOnce: true);
                break;
        }
    }

    public void HideUIElement() => uiComponent?.SetActive(false);

    /// <summary>Hides the trees that would stand before the close-up of the well.</summary>
    private static void HideTree(RootItem item, IDisplayObject? shown)
    {
        // Family, asset name and one of three exact tiles must all match, so other scenery of the
        // same family stays visible.
        if (item is TileObjectItem { Definition: { Family: Family.IdleBuildingEnvironmentDefault } definition } tree
            && definition.Asset.Contains("tree", StringComparison.Ordinal)
            && (tree.PositionTileX, tree.PositionTileZ) is (19, 1) or (16, 2) or (17, 4))
        {
            (shown as Component)?.Object.SetActive(false);
        }
    }

    /// <summary>
    /// Hands null to the callback when the asset is missing or has no T, so callbacks must cope
    /// with null.
    /// </summary>
    private void Place<T>(string asset, Action<T?> placed)
        where T : TileObjectDisplayObject => Facade.ResourceManager.QueueExquisite<SceneObject>(
        asset,
        loaded =>
        {
            var shown = loaded.GetValueOrDefault(asset)?.Get<T>();
            shown?.SetPosition(RepresentationPosition);
            shown?.SetScene(scene);
            placed(shown);
        },
        instantiate: true);

    private void Update(ScenicInputHandler sender, float deltaTime)
    {
        // Adding to null leaves null, so time counts only once the player has asked to leave.
        sinceClose += deltaTime;
        // With no show running, the player leaves in the next update. If a show ends 2 seconds
        // after the request, he leaves then; if it lasts 8, he leaves after 5.
        if (sinceClose != null && (!bridge!.AnimationRunning || sinceClose >= LongestCloseDelay))
            ZoomOut(atOnce: false);
        zoom.Update(deltaTime);
    }

    private void FocusOnRepresentation(ScenicWindowElement sender, InputEventArgs args)
    {
        if (representation is not { Transform: var well } || !inputHandler.TakesTap(well) || GetBridge() is not { } wheel)
            return;

        // Reached only when the tap hits the well and a bridge exists; otherwise the input stays
        // unused here.
        args.Use();
        // Has to precede the check below, which reads ExecuteOffer.
        RenewOffers(wheel);
        if (wheel.ExecuteOffer?.FulfillsStateRequirements(Facade.ItemManager) == true)
        {
            Facade.AudioManager.Play("ui_click");
            SetZoomed(true);
            zoom.ZoomIn(well.Position);
        }
        else if ((wheel.ExecuteOffer ?? CreateOffer(executeOfferFamily, wheel.DemandItem, haveToFulfilRequirements: false)) is { } offer)
        {
            // Without a current offer, one is created regardless of its requirements, just so that
            // the prompt can read the level from them.
            OpenLevelTooLowPopUp(offer);
        }
    }

    private void SetZoomed(bool isZoomed)
    {
        // Needs the loaded well: a visit can only start after FocusOnRepresentation has found it.
        representation!.Object.SetActive(!isZoomed);
        representationZoomed?.Object.SetActive(isZoomed);
        // The neighbours' bubbles would stand among the prizes.
        Facade.CameraManager.EnableLayer("IngameIcon", !isZoomed);
        if (isZoomed)
            Facade.WindowManager.Attach(zoomElement, "popup");
        else
            Facade.WindowManager.Detach(zoomElement);
    }

    private void HandleInputWhileZooming(ScenicWindowElement sender, InputEventArgs args)
    {
        // Escape counts only on the way in; once the window is open, leaving goes through
        // HandleUIEvents. The camera turns round where it is: from progress 0.4 the way back takes
        // 0.2 seconds.
        if (zoom.State == Phase.ZoomingIn && Input.KeyPressed(Keys.Escape))
            ZoomOut(atOnce: false);
    }

    /// <summary>What the show had no time for jumps out of the well.</summary>
    private void HandleCameraReturned()
    {
        // Precedes the early return, since the playfield must come back whether or not rewards are
        // left over.
        SetZoomed(false);
        if (bridge!.UnseenRewards.Count == 0)
            return;

        View.SendNotification(new ScenicIngameIconOneShotNotification
        {
            Position = RepresentationPosition,
            Data = new() { { "items", bridge.UnseenRewards.ToList() } },
            Asset = "Sprites/sprite_reward_jumping",
        });
        // The notification holds its own list from ToList, so this does not empty it. Without
        // clearing, the same rewards would jump out again after the next visit.
        bridge.UnseenRewards.Clear();
    }

    private void ZoomOut(bool atOnce)
    {
        // Otherwise Update would call ZoomOut again each frame, and the next visit would be cut
        // short.
        sinceClose = null;
        HideUIElement();
        zoom.ZoomOut(atOnce);
    }

    private void ShowUIElement()
    {
        if (uiComponent != null)
        {
            // The hidden window may still show the offer of the last visit, so the current one is
            // sent before it reappears.
            if (bridge!.ExecuteOffer is { } offer)
                Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer });
            uiComponent.SetActive(true);
            return;
        }

        uiComponent = new(Facade, uiAssetName, new(Callback: HandleUIEvents));
        uiComponent.OnLoadFailedEvent += _ =>
        {
            // Cleared before ZoomOut, which would otherwise try to hide the window that failed.
            uiComponent = null;
            ZoomOut(atOnce: false);
        };
        uiComponent.SendCustomDataSet(new() { { "bridge", bridge } });
        uiComponent.Load();
    }

    private void HandleUIEvents(object? sender, ViewEventArguments eventArguments)
    {
        // Drops clicks that arrive while the camera is moving, such as a second Back during the
        // way out.
        if (zoom.State != Phase.Open)
            return;

        // Back leaves even in the middle of a show, and unseen rewards then jump out of the well.
        // Close and Cancel wait for the show, and pressing them again does not restart the wait.
        // Neither kind of spin starts while one is running.
        if (eventArguments.Event == ViewEventAction.Back)
            ZoomOut(atOnce: false);
        else if (eventArguments.Event is ViewEventAction.Close or ViewEventAction.Cancel)
            sinceClose ??= 0;
        else if (eventArguments.Event is ViewEventAction.Apply or ViewEventAction.Boost && !bridge!.AnimationRunning)
            Spin(bridge, isBoost: eventArguments.Event == ViewEventAction.Boost);
    }

    private void OpenLevelTooLowPopUp(OfferItem offer)
    {
        // Only the first requirement that observes the player's level is named; if there is none,
        // no prompt opens.
        var needed = offer.Definition.Requirements
            .FirstOrDefault(requirement => requirement.ObserveDefinitions.Any(observed => observed.Id == KnownIds.PlayerLevel));
        if (needed == null)
            return;

        var texts = Facade.I18nManager;
        string message = texts.GetFormatted("ui_generic_item_container_required", new I18nPlaceholders
        {
            { "res_level", texts.GetFormatted(Facade.DefinitionManager.Roots[KnownIds.PlayerLevel]!.LocalizationTag) },
            { "requirement.level.min", needed.ObserveMinimumAmount },
        });
        var alert = new ScenicPromptGenericAlertViewComponent(
            Facade, "ui_fortune_wheel_title", message, "ui_button_close", "popup_prompt_generic_alert_default", "Icons/error");
        View.SendNotification(new ScenicOpenPromptNotification(alert, this));
    }
}
