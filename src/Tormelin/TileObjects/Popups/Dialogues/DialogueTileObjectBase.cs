namespace Tormelin;

/// <summary>
/// The window of a tile object. Its values are those of <see cref="DefinitionPlaceholders.AddTileObject"/> and "level_max"; of a next
/// level the same behind "upgrade.1.", or "upgrade.locked", with "upgrade.required_level" if the player's level is too low; of boosts
/// "boost.1.factor" and "boost.1.charge.1.amount" and ".icon".
/// </summary>
public abstract class DialogueTileObjectBase
    : DialogueBase, IScenicTileObjectItemsProcessor, IScenicBoostOfferItemsProcessor, ITileObjectContent
{
    private IReadOnlyCollection<OfferItem> boostOfferItems = [];

    public event Action<OfferItem, float>? TriggerOfferUpdate;

    public TileObjectItem? TileObjectItem { get; private set; }

    /// <summary>Gathered here until <see cref="UpdateLocaTags"/>.</summary>
    protected I18nPlaceholders TileObjectI18nPlaceholders { get; } = [];

    protected I18nPlaceholders OfferDefinitionsI18nPlaceholders { get; } = [];

    protected long CurrentTick => Facade.ItemManager.CurrentTick;

    public virtual void SetTileObjectItems(IEnumerable<TileObjectItem> items)
    {
        var definition = (TileObjectItem = items.First()).Definition;
        TileObjectI18nPlaceholders["level_max"] = definition.GetMaximumBuildingLevel(Facade.ItemManager);
        CollectBaseInformation(definition, "");
    }

    public void SetBoostOfferItems(IReadOnlyCollection<OfferItem> offerItems) => boostOfferItems = offerItems;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        PendingLoadContent.Clear();
        foreach (var child in GetProcessorsRecursively<IScenicTileObjectItemsProcessor>(includeInactive: true))
        {
            if (child == this)
                continue;

            child.SetTileObjectItems([TileObjectItem!]);
            PendingLoadContent.Add((DialogueBase)child);
        }

        Collect();
        UpdateLocaTags();
        CreateContent();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Refresh()
    {
        Collect();
        UpdateLocaTags();
        base.Refresh();
    }

    public virtual void OnOfferExecuted(OfferItem offerItem, RootItem? bookedItem, object? owner)
    {
    }

    /// <summary>From 0 to 1.</summary>
    public virtual float GetProgress() => 0;

    /// <summary>Binds the buttons, gathers the values and feeds the lists of prices: at loading and at each refresh.</summary>
    protected virtual void Collect()
    {
    }

    /// <summary>Once for each loading: queues the dialogues below that are no part of every such window.</summary>
    protected virtual void CreateContent()
    {
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    protected void UpdateLocaTags()
    {
        I18nPlaceholders.AddRange(TileObjectI18nPlaceholders, OfferDefinitionsI18nPlaceholders);
        TileObjectI18nPlaceholders.Clear();
        OfferDefinitionsI18nPlaceholders.Clear();
    }

    protected void CollectBaseInformation(TileObjectDefinition definition, string prefix) =>
        TileObjectI18nPlaceholders.AddTileObject(definition, Facade.ItemManager, prefix);

    /// <param name="dynamic">The price is that of the wait which is left whenever a text asks for it.</param>
    protected void CollectBoosts(bool dynamic)
    {
        foreach (var (index, (offer, button)) in boostOfferItems.Where(IsEligible).Zip(ResetButtons(ViewEventAction.Boost)).Index())
        {
            string prefix = $"boost.{index + 1}.";
            button.ObjectParameter = offer;
            if (offer.Definition.OfferedDefinition is BoosterDefinition booster)
                OfferDefinitionsI18nPlaceholders[prefix + "factor"] = (int)(booster.BoostFactor * 100);
            CollectCharges(prefix, offer.Invoices);
            foreach (int line in Enumerable.Range(0, dynamic ? offer.Invoices.Count : 0))
                OfferDefinitionsI18nPlaceholders[$"{prefix}charge.{line + 1}.amount"] = offer.ToI18nPlaceholder(_ => GetPrice(offer, line));
        }
    }

    /// <summary>Gives those that can be had to the buttons, in their order. Each offer uses up a number.</summary>
    protected void CollectUpgrades(IEnumerable<OfferItem> offers, IEnumerable<ButtonCustomEvent> buttons)
    {
        var free = new Queue<ButtonCustomEvent>(buttons);
        foreach (var (index, offer) in offers.Index())
        {
            if (!IsEligible(offer) || offer.Definition.OfferedDefinition is not TileObjectDefinition next)
                continue;

            if (free.TryDequeue(out var button))
                button.ObjectParameter = offer;
            CollectBaseInformation(next, $"upgrade.{index + 1}.");
            CollectCharges($"upgrade.{index + 1}.", offer.Invoices.Where(invoice => invoice.IsPublic));
        }

        var locked = offers.Any(IsEligible) ? null : TileObjectItem!.Definition.GetNextLevel();
        var level = locked?.Requirements.FirstOrDefault(requirement => requirement.ObserveDefinitions.Any(observed =>
            observed is ResourceDefinition { Id: KnownIds.PlayerLevel } levels
            && Facade.ItemManager.Resources.GetStock(levels) < requirement.ObserveMinimumAmount));
        TileObjectI18nPlaceholders["upgrade.locked"] = locked?.BuildingLevel;
        TileObjectI18nPlaceholders["upgrade.required_level"] = level?.ObserveMinimumAmount;
    }

    protected void CollectCharges(string prefix, IEnumerable<ChargeInvoice> invoices)
    {
        foreach (var (index, invoice) in invoices.Index())
        {
            string charge = $"{prefix}charge.{index + 1}.";
            OfferDefinitionsI18nPlaceholders[charge + "amount"] = invoice.TotalFeeAmount;
            OfferDefinitionsI18nPlaceholders[charge + "icon"] = ScenicUIHelper.GetIconString(invoice.FeeDefinition.Asset);
        }
    }

    /// <summary>
    /// The window's own buttons for an action, freed of the offers of the building that it showed before. Lines of a price keep theirs.
    /// </summary>
    protected List<ButtonCustomEvent> ResetButtons(ViewEventAction action)
    {
        var buttons = Object.GetAllBelow<ButtonCustomEvent>(inactive: true).FindAll(button =>
            button.OnClickEvent == action && button.StringParameter is not ("OneHourBoost" or "AdvertisementBoost")
            && button.Object.GetAbove<DialogueChargeInvoiceContainer>(inactive: true) == null);
        buttons.ForEach(button => button.ObjectParameter = null);
        return buttons;
    }

    /// <summary>Feeds lists of prices; without an offer they are hidden.</summary>
    protected static void SetupContainers(DialogueBase[] containers, IEnumerable<OfferItem> offers, IEnumerable<OfferItem>? invoiceOffers)
    {
        List<OfferItem> shown = [.. offers];
        foreach (var container in containers)
        {
            container.Object.Get<IScenicGeneralOfferItemsProcessor>()?.SetGeneralOfferItems(shown);
            container.Object.Get<IScenicCustomOfferItemsProcessor>()?.SetCustomOfferItems(invoiceOffers);
            ScenicUIHelper.SetActive(container.Object, shown.Count > 0);
        }
    }

    /// <summary>The value "timer_seconds": whole seconds until a tick, counted anew whenever a text asks.</summary>
    protected void CollectCountdown(Func<long> finish) => TileObjectI18nPlaceholders["timer_seconds"] =
        TileObjectItem!.ToI18nPlaceholder(_ => GameTime.GetWholeSeconds(finish() - CurrentTick));

    protected static bool IsEligible(OfferItem offer) => offer.State is OfferState.OK or OfferState.NoChargeBalance;

    private long GetPrice(OfferItem offer, int line)
    {
        TriggerOfferUpdate?.Invoke(offer, 1 - GetProgress());
        return offer.Invoices.ElementAtOrDefault(line)?.TotalFeeAmount ?? 0;
    }
}
