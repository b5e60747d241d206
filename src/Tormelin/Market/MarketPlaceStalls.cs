namespace Tormelin;

/// <summary>The market's stalls and what can be done at them. It needs no window, so the simulated player buys here too.</summary>
/// <param name="hasText">Whether a merchant's name can be shown.</param>
public sealed partial class MarketPlaceStalls(
    ItemManager world, IController controller, MarketPlaceStorage storage, Func<string, bool> hasText)
{
    private const int DefaultDestructDurationInSeconds = 600;
    private const long WaitTicks = DefaultDestructDurationInSeconds * TimeSpan.TicksPerSecond;

    private readonly List<ViewMarketPlaceOfferHolder> offerHolders = [];

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<ViewMarketPlaceOfferHolder> OfferHolders => offerHolders;

    /// <summary>Whether a wait has ended, or has become too long because the clock was set back. Asked every frame.</summary>
    public bool IsRefreshDue
    {
        get
        {
            foreach (var stall in offerHolders)
            {
                if (stall.DestructTimeFinish != 0 && stall.DestructTimeFinish - world.CurrentTick is <= 0 or > WaitTicks)
                    return true;
            }

            return false;
        }
    }

    private int Level => (int)world.Resources.GetStock(KnownIds.PlayerLevel);

    /// <summary>Reads the stored stalls and adds those that the player's level has opened. A refresh has to follow.</summary>
    public void GenerateOffersWhenAvailable()
    {
        if (candidatesLevel != Level)
            LoadAvailableOfferDefinitions();
        int wanted = Math.Min(GetHolderCount(Level), totalAvailableOfferCount);
        if (offerHolders.Count >= wanted)
            return;

        offerHolders.Clear();
        offerHolders.AddRange(storage.Read());
        while (offerHolders.Count < wanted)
        {
            var stall = new ViewMarketPlaceOfferHolder((offerHolders.LastOrDefault()?.Index ?? 0) + 10);
            ResetEntities(stall);
            offerHolders.Add(stall);
        }

        Store();
    }

    /// <summary>Judges all offers anew, refills stalls whose offers are gone, and marks those dirty whose state has changed.</summary>
    public void Refresh()
    {
        long now = world.CurrentTick;
        bool changed = false;
        foreach (var stall in offerHolders)
        {
            // An ended wait is forgotten, so that a clock set back cannot bring it back.
            long finish = stall.DestructTimeFinish <= now ? 0 : Math.Min(stall.DestructTimeFinish, now + WaitTicks);
            changed |= finish != stall.DestructTimeFinish;
            stall.DestructTimeFinish = finish;
            changed |= stall.OfferEntities.RemoveAll(entity => world.Definitions.Offers[entity.DefinitionId] == null) > 0;
            SetupEntities(stall);
            if (stall.OfferEntities.Count == 0 || stall.GetState(now) == OfferState.NoRequirements)
            {
                LoadAvailableOfferDefinitions();
                ResetEntities(stall);
                SetupEntities(stall);
                changed = true;
            }

            var state = stall.GetState(now);
            stall.IsDirty |= state != stall.ShownState;
            stall.ShownState = state;
        }

        if (changed)
            Store();
    }

    /// <summary>Buys all offers of the stall and refills it, or does nothing.</summary>
    /// <param name="gained">The goods, then the rewards.</param>
    /// <returns><see cref="OfferState.OK"/>, or why nothing was bought.</returns>
    public OfferState Buy(ViewMarketPlaceOfferHolder stall, out List<RewardDefinition.RewardStruct> gained)
    {
        gained = [];
        SetupEntities(stall);
        if (world.CurrentTick < stall.DestructTimeFinish)
            return OfferState.Pending;
        if (stall.GetInvoices().Any(invoice => invoice.IsDeficiency))
            return OfferState.NoChargeBalance;
        if (stall.OfferItems.FirstOrDefault(item => item.State != OfferState.OK) is { } refused)
            return refused.State;

        gained = ViewMarketPlaceOfferHolder.Total([.. stall.GetGoods(), .. stall.GetRewards(world)]);
        foreach (var item in stall.OfferItems.ToList())
            controller.ExecuteCommand(new OfferExecuteNotification { OfferItem = item });
        controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.MarketStallCounter });
        LoadAvailableOfferDefinitions();
        Refill(stall, waitsUntil: 0);
        return OfferState.OK;
    }

    /// <summary>The stall gets other goods, and waits for them.</summary>
    public void Renew(ViewMarketPlaceOfferHolder stall) => Refill(stall, world.CurrentTick + WaitTicks);

    /// <returns>Whether the stall waits no longer. One whose wait is over costs nothing.</returns>
    public bool Boost(ViewMarketPlaceOfferHolder stall)
    {
        SetupEntities(stall);
        bool isOpen = world.CurrentTick >= stall.DestructTimeFinish;
        if (!isOpen && stall.BoostOfferItem is { State: OfferState.OK } boost)
            controller.ExecuteCommand(new OfferExecuteNotification { OfferItem = boost, Callback = (paid, _) => isOpen = paid });
        if (isOpen)
        {
            (stall.DestructTimeFinish, stall.IsDirty) = (0, true);
            Store();
        }

        return isOpen;
    }

    /// <summary>One offer that carries the price of the whole stall, to tell the player all that he lacks.</summary>
    public OfferItem GetWholeOffer(ViewMarketPlaceOfferHolder stall)
    {
        var whole = Create(stall.OfferItems.First().Definition.Id)!;
        (whole.Invoices, whole.State) = (stall.GetInvoices(), OfferState.NoChargeBalance);
        return whole;
    }

    private void Refill(ViewMarketPlaceOfferHolder stall, long waitsUntil)
    {
        ResetEntities(stall);
        stall.DestructTimeFinish = waitsUntil;
        SetupEntities(stall);
        Store();
    }

    /// <summary>The save's copy of the setting wins at the next start, so the save has to be written again too.</summary>
    private void Store()
    {
        storage.Write(offerHolders);
        controller.ExecuteCommand(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Normal });
    }

    private void SetupEntities(ViewMarketPlaceOfferHolder stall)
    {
        stall.BoostOfferItem = Create(KnownIds.MarketStallBoost);
        foreach (var entity in stall.OfferEntities)
        {
            if (entity.OfferItem is { } item)
                controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = item });
            else
                entity.OfferItem = Create(entity.DefinitionId, entity.Count, entity.Share);
        }
    }

    private OfferItem? Create(uint definitionId, ushort count = 1, float share = 1)
    {
        OfferItem? created = null;
        controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = world.Definitions.Offers[definitionId]!,
            Count = count,
            Share = share,
            Callback = item => created = item,
        });
        return created;
    }
}
