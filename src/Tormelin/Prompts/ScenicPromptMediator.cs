namespace Tormelin;

/// <summary>
/// Opens the prompts of the whole game. What the player answers goes to the caller, as a
/// <see cref="ScenicDefaultCustomEventNotification"/>; some buttons lead to a building or into a shop. An answer closes the prompt.
/// </summary>
public sealed class ScenicPromptMediator : ScenicPromptMediatorBase<ScenicPromptMediator>
{
    /// <summary>A second click may come before the first has brought up its explanation; one is enough.</summary>
    protected override void LoadViewComponent(ScenicPromptViewComponentBase viewComponent, object? owner, object?[] arguments)
    {
        if (viewComponent is ScenicPromptCurrencyInfoViewComponent or ScenicPromptChargeDeficienciesViewComponent
                or ScenicPromptOfferItemViewComponent
            && IsOpen(viewComponent.Asset))
        {
            viewComponent.Dispose();
        }
        else
        {
            base.LoadViewComponent(viewComponent, owner, arguments);
        }
    }

    protected override void HandleCustomEvent(ScenicPromptViewComponentBase sender, ViewEventArguments args, CurrentData data)
    {
        if (args.Event == ViewEventAction.TakeMeThere)
            TakeThere(args, data);
        else if (args.Event == ViewEventAction.SelectCategory)
            OpenShelf(FindShop(args.StringParameter), [args.ObjectParameter]);
        else
            Answer(args.Event, args.StringParameter, data);

        // The upload goes on within its prompt.
        if (args is not { Event: ViewEventAction.Open, StringParameter: "OpenBackupUpload" })
            UnloadViewComponent(sender);
    }

    private void TakeThere(ViewEventArguments args, CurrentData data)
    {
        switch (args.StringParameter)
        {
            case "certificates":
                Answer(ViewEventAction.Close, "", data);
                var categories = Facade.DefinitionManager.Categories.Entries;
                OpenShelf(FindShop("shop_market"), [categories.FirstOrDefault(deeds => deeds.Asset == "category_good_certificates")]);
                break;
            case "general" when args.ObjectParameter is OfferItem offer:
                LeadTo(offer);
                break;
            case "marketlicense":
                if (Focus("merchant_house01"))
                    CloseShop(data);
                break;
            default:
                string building = args.StringParameter == "goblins" ? "tribe_shaman_tent01" : "castle01";
                if (!Focus(building))
                    ShowSite(building);
                CloseShop(data);
                break;
        }
    }

    /// <summary>To the shelf of a building or, if the player has all that he can have, to the building itself.</summary>
    private void LeadTo(OfferItem offer)
    {
        if (offer.State == OfferState.LimitExceeded && FindBuilt(offer.Definition) is { } built)
        {
            Facade.WindowManager.CloseAll();
            this.PointAt(built);
        }
        else if (offer.Definition is { OfferCategoryDefinitions: [var shelf, ..], OfferOwnerDefinitions: var owners })
        {
            OpenShelf(owners.OfType<InherenceDefinition>().FirstOrDefault(), [shelf, new[] { offer.Definition }]);
        }
    }

    /// <summary>At whatever level it is now.</summary>
    private TileObjectItem? FindBuilt(OfferDefinition offer) => Model.RequireProxy<PlayfieldProxy>().ActivePlayfield?.PersistentStock
        .OfType<TileObjectItem>().DistinctBy(item => item.Definition)
        .FirstOrDefault(item => item.Definition.GetBasicShopOffers().Contains(offer));

    private void Answer(ViewEventAction action, string parameter, CurrentData data) => View.SendNotification(
        new ScenicDefaultCustomEventNotification
        {
            Event = action,
            Parameter = parameter,
            ObjectParameters = data.Arguments,
            Owner = data.Owner,
        });

    private InherenceDefinition? FindShop(string asset) =>
        Facade.DefinitionManager.Inherences.Entries.FirstOrDefault(shop => shop.Family == Family.InherenceShop && shop.Asset == asset);

    private void OpenShelf(InherenceDefinition? shop, object?[] parameters) => View.SendNotification(
        new ScenicShopEventNotification { ShopDefinition = shop, Event = ViewEventAction.SelectCategory, ObjectParameters = parameters });

    private void CloseShop(CurrentData data) => View.SendNotification(new ScenicShopEventNotification
    {
        ShopDefinition = data.Owner as InherenceDefinition,
        Event = ViewEventAction.Close,
        ObjectParameters = data.Arguments,
        Owner = data.Owner,
    });

    /// <summary>Leads the view to what will become the building.</summary>
    private void ShowSite(string building)
    {
        var playfield = Model.RequireProxy<PlayfieldProxy>().ActivePlayfield;
        if (playfield?.PersistentStock.OfType<TileObjectItem>().FirstOrDefault(item => Becomes(item.Definition)) is { } site)
            View.SendNotification(new ScenicCameraFocusTileObjectNotification { TileObjectItem = site, Duration = 0.8f });

        bool Becomes(TileObjectDefinition stage) => stage.GetNextLevel() is { } next && (next.Asset == building || Becomes(next));
    }

    private bool Focus(string building)
    {
        if (Facade.ItemManager.IdleBuildings.GetSnapshot().FirstOrDefault(item => item.Definition.Asset == building) is not { } found)
            return false;

        Controller.ExecuteCommand(new PlayfieldChangeFocusListNotification { Items = [found] });
        return true;
    }
}
