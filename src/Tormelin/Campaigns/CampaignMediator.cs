/*
 * Keeps a list of active campaigns in step with the item manager and owns at most one campaign
 * window. A timer and two notifications lead to UpdateCampaigns, which compares the list with the
 * world, while a building's change of view state can end campaigns through UpdateCampaignItems.
 * CreateCampaign and RemoveCampaign change the list and announce it. An open request leads to
 * OpenWindow, which serves only campaigns in the list; the window's events come back through
 * HandleCustomEvent, which may lead on to the shop.
 */
namespace Tormelin;

/// <summary>
/// Knows which campaigns run, announces each beginning and end, and opens their windows. One begins when the player has its item
/// and fulfils its requirements; it ends with its item.
/// </summary>
public sealed class CampaignMediator(UpdateHandler updateHandler) : ScenicMediator<CampaignMediator>
{
    private const float UpdateInterval = 1;

    private readonly List<CampaignData> activeCampaigns = [];
    /// <summary>
    /// Null while no window is open. OpenWindow refuses as long as it is set, so a window has to be
    /// closed through CloseWindow, which clears it.
    /// </summary>
    private CampaignViewComponent? viewComponent;

    /// <summary>
    /// The first match wins: the two ids count before the asset is looked at, and a campaign that
    /// matches nothing uses its own asset. One with the asset "hc_package13" gets
    /// "single_package01", and thus the path "UI/popup_single_package01" or, as a teaser,
    /// "UI/popup_single_package01_teaser".
    /// </summary>
    public static string GetWindowAssetNameByCampaign(CampaignDefinition campaign) => campaign switch
    {
        { Id: KnownIds.CoinDay } => "single_softcurrency01",
        { Id: KnownIds.GemDay } => "single_hardcurrency01",
        { Asset: "hc_package13" or "sc_package13" } => "single_package01",
        { Asset: "certificates_package01" or "pearls_package01" } => "single_package02",
        _ => campaign.Asset,
    };

    public static string GetWindowPath(string asset, bool isTeaser) => isTeaser ? $"UI/popup_{asset}_teaser" : $"UI/popup_{asset}";

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID, UserUpdateManagerEntryNotification.ID, PlayfieldTileObjectViewStateChangedNotification.ID,
        CampaignOpenNotification.ID, ScenicFocusRegainedNotification.ID, ScenicTileObjectPlaceOfferEnableNotification.ID,
    ]);

    public override void Load()
    {
        updateHandler.Register(HandleUpdateCallback, UpdateInterval, 0, 0);
        base.Load();
    }

    public override void Unload()
    {
        updateHandler.Unregister(HandleUpdateCallback);
        CloseWindow();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ViewStartedNotification:
            // Types derived from CampaignItem count too; changes to other items do not start a
            // comparison.
            case UserUpdateManagerEntryNotification changed when changed.AffectedItemTypes.Any(typeof(CampaignItem).IsAssignableFrom):
                UpdateCampaigns();
                break;
            case PlayfieldTileObjectViewStateChangedNotification building:
                UpdateCampaignItems(building.TileObjectItem.Definition);
                break;
            case CampaignOpenNotification open:
                OpenWindow(open.Campaign, open.CustomAsset);
                break;
            case ScenicFocusRegainedNotification:
                Controller.ExecuteCommand(new RemotePromoRequestNotification());
                break;
            case ScenicTileObjectPlaceOfferEnableNotification:
                // It would cover the land on which the player has to choose a place.
                CloseWindow();
                break;
        }
    }

    /// <summary>
    /// Goes down through nested requirements to any depth, so an offer belongs to a campaign even
    /// if only a part of a part observes it.
    /// </summary>
    private static bool HasRequirementObserveDefinition(RequirementDefinition requirement, RootDefinition definition) =>
        requirement.ObserveDefinitions.Contains(definition)
        || requirement.SubRequirements.Any(part => HasRequirementObserveDefinition(part, definition));

    /// <summary>
    /// Null if there is no offer, no owner of the shop family, or if the first such owner is no
    /// InherenceDefinition. OpenShop and SelectItem take null to mean that there is no shop to
    /// show.
    /// </summary>
    private static InherenceDefinition? GetShop(OfferItem? offerItem) =>
        offerItem?.Definition.OfferOwnerDefinitions.FirstOrDefault(owner => owner.Family == Family.InherenceShop) as InherenceDefinition;

    private void HandleUpdateCallback(float delta) => UpdateCampaigns();

    /// <summary>
    /// Endings come before beginnings: when a new item has taken an old one's number, the old
    /// campaign ends and the new one can begin in the same pass.
    /// </summary>
    private void UpdateCampaigns()
    {
        var world = Facade.ItemManager;
        // RemoveCampaign shortens the list, so the index steps back with it. After removing entry
        // 1, i becomes 0 and the loop returns to 1, where the former entry 2 now stands; without
        // that step it would be skipped.
        for (int i = 0; i < activeCampaigns.Count; i++)
        {
            // A campaign that comes again may take the number that it had before.
            if (!ReferenceEquals(world.Campaigns[activeCampaigns[i].CampaignItem.Id], activeCampaigns[i].CampaignItem))
                RemoveCampaign(activeCampaigns[i--]);
        }

        foreach (var item in world.Campaigns)
        {
            // News belong to the same group, but nobody shows them.
            if (item is not CampaignFloatingItem && Find(item) == null && item.Definition.IsRunning(world))
                CreateCampaign(item);
        }
    }

    /// <summary>Ends the campaigns that needed a building as it was.</summary>
    private void UpdateCampaignItems(RootDefinition definition) => activeCampaigns
        .FindAll(campaign => campaign.CampaignItem.Definition is { } own
            && own.Requirements.Any(requirement => requirement.ObserveDefinitions.Contains(definition))
            && own.IsFinished(Facade.ItemManager))
        .ForEach(RemoveCampaign);

    /// <summary>
    /// Compares by reference and not by number, since a number can come again. Null finds nothing,
    /// so an open request without a campaign ends at the guard in OpenWindow.
    /// </summary>
    private CampaignData? Find(CampaignItem? campaignItem)
    {
        foreach (var campaign in activeCampaigns)
        {
            if (ReferenceEquals(campaign.CampaignItem, campaignItem))
                return campaign;
        }

        return null;
    }

    private void CreateCampaign(CampaignItem campaignItem)
    {
        // Listed before it is announced, so that an observer who answers with an open request is
        // not turned away.
        activeCampaigns.Add(new(campaignItem));
        View.SendNotification(new CampaignBecameActiveNotification { Campaign = campaignItem });
    }

    private void RemoveCampaign(CampaignData campaign)
    {
        // Only the window of the campaign that ends is closed; that of another stays open.
        if (viewComponent?.CampaignData == campaign)
            CloseWindow();
        activeCampaigns.Remove(campaign);
        View.SendNotification(new CampaignBecameInactiveNotification { Campaign = campaign.CampaignItem });
    }

    private void OpenWindow(CampaignItem? campaignItem, string? customAsset)
    {
        if (viewComponent != null || Find(campaignItem) is not { CampaignItem.Definition: { } definition } campaign)
            return;

        // Has to come before the window is made: the choice of the teaser and the window's list of
        // cells both read campaign.OfferItems, and the window reads it only once, in its
        // constructor. Offers in the state NoRequirements are left out.
        if (GetCampaignOffers(definition) is { Count: > 0 } offers)
        {
            Controller.ExecuteCommand(new OfferCreateListNotification
            {
                Definitions = offers,
                Callback = created => campaign.UpdateOfferItems(created.Where(offer => offer.State != OfferState.NoRequirements)),
            });
        }

        string asset = string.IsNullOrEmpty(customAsset) ? GetWindowAssetNameByCampaign(definition) : customAsset;
        viewComponent = new(Facade, GetWindowPath(asset, isTeaser: campaign.OfferItems.Count == 0), campaign);
        // Both handlers are attached before Load, so that an early failure is heard. A failed load
        // clears the field, and the next request can try again.
        viewComponent.OnEvent += (_, args) => HandleCustomEvent(args, campaign);
        viewComponent.OnLoadFailedEvent += _ => CloseWindow();
        viewComponent.Load();
    }

    private void CloseWindow()
    {
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private List<OfferDefinition> GetCampaignOffers(CampaignDefinition campaign) =>
    [
        .. Facade.DefinitionManager.Offers.GetEntriesByFamily(Family.OfferShop)
            .Where(offer => offer.Requirements.Any(requirement => HasRequirementObserveDefinition(requirement, campaign))),
    ];

    private void HandleCustomEvent(ViewEventArguments args, CampaignData campaign)
    {
        switch (args.Event)
        {
            case ViewEventAction.Open:
                OpenShop(campaign);
                break;
            case ViewEventAction.SelectItem:
                // An event without an offer means the campaign's first one. If there is none
                // either, SelectItem gets null and does nothing.
                SelectItem(args.ObjectParameter as OfferItem ?? (campaign.OfferItems is [var first, ..] ? first : null));
                break;
            case ViewEventAction.Close:
                CloseWindow();
                break;
            default:
                View.SendNotification(new ScenicDefaultCustomEventNotification
                {
                    Event = args.Event,
                    Parameter = args.StringParameter,
                    ObjectParameters = [args.ObjectParameter],
                });
                break;
        }
    }

    /// <summary>At the shelf of its first building, or else of its first offer.</summary>
    private void OpenShop(CampaignData campaign)
    {
        // True sorts above false and the sort is stable, so buildings come first and otherwise the
        // list's order holds: of a decoration, building A and building B, A is taken. Offers
        // without a shop have dropped out before.
        var offer = campaign.OfferItems.Where(item => GetShop(item) != null)
            .OrderByDescending(item => item.Definition.OfferedDefinition is TileObjectDefinition).FirstOrDefault();
        // Without a category there is no shelf to go to, and the campaign window stays open.
        if (offer?.Definition.OfferCategoryDefinitions is not [var category, ..])
            return;

        CloseWindow();
        View.SendNotification(new ScenicShopEventNotification
        {
            Event = ViewEventAction.SelectCategory,
            ObjectParameters = [category],
            ShopDefinition = GetShop(offer),
        });
    }

    private void SelectItem(OfferItem? offer)
    {
        // This also catches a null offer, for which GetShop gives null; the offer! below relies on
        // it.
        if (GetShop(offer) is not { } shop)
            return;

        // The window stays open behind the shop, so the offer may have been bought since it was made.
        Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer!, Owner = this });
        View.SendNotification(new ScenicShopEventNotification
        {
            Event = ViewEventAction.SelectItem,
            ObjectParameters = [offer],
            ShopDefinition = shop,
            Owner = this,
        });
    }
}
