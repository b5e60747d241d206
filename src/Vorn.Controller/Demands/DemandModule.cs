namespace Vorn.Controller;

/// <summary>Keeps the customers' orders; their rules decide when something happens to them.</summary>
public sealed class DemandModule : ModuleBase
{
    private readonly DemandProxy proxy;

    public DemandModule(IMvcHandler mvc, string userProxyName) : base(mvc, userProxyName)
    {
        proxy = AddProxy(new DemandProxy());

        const string failureText = "DemandItem setup failed: ";
        AddCommand<DemandCancelNotification>(failureText, sent => proxy.Cancel(sent.DemandItem));
        AddCommand<DemandExpireNotification>(failureText, sent => proxy.SetExpired(sent.DemandItem));
        AddCommand<DemandIncreaseExecutedNotification>(
            failureText, sent => proxy.IncreaseExecutedCount(sent.DemandItem));
        AddCommand<DemandSetViewStateNotification>(
            failureText, sent => proxy.SetViewState(sent.DemandItem, sent.ViewState));
        AddCommand<DemandSetupItemNotification>(
            failureText, sent => SetupItem(sent.DemandItem, sent.DemandAbsenceDuration, sent.DemandRunningDuration));
        AddCommand<DemandRenewNotification>(
            "DemandItem create failed: ",
            sent => RenewItem(sent.DemandItem, sent.DemandAbsenceDuration, sent.DemandRunningDuration));
        AddCommand<DemandStartupNotification>("Demand startup failed: ", _ => Startup());
    }

    /// <summary>For those who balance orders: draws one for a level, and promises its reward quietly without booking a line.</summary>
    /// <returns>The score of its lines.</returns>
    public double FakeCreateDemandOffersAndRewards(DemandItem item, uint fakeLevel, Balancing balancing)
    {
        double total = new DemandGenerator(item.Definition, World, fakeLevel).Simulate(balancing);
        if (balancing.Reward is { } reward)
            Promise(item, reward, quietly: true);
        return total;
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new DemandModuleException(message, cause);

    private void Startup()
    {
        if (!World.Demands.Any(IsOrder))
            CreateItem();

        foreach (var demand in World.Demands.Where(IsOrder))
        {
            Execute(new BehaviourRegisterDemandNotification
            {
                DemandItem = demand,
                Behaviour = new DemandDefaultBehaviour { Controller = Mvc.Controller },
            });
        }

        // The fortune wheel has rules of its own.
        static bool IsOrder(DemandItem demand) => demand.Definition.Family != Family.DemandCustom;
    }

    private void CreateItem()
    {
        var definition = World.Definitions.Demands.Entries.FirstOrDefault(order => order.Family != Family.DemandCustom);
        if (definition is null)
            return;

        Execute(new PlayerBookNotification
        {
            DefinitionId = definition.Id,
            Callback = booked => proxy.CreatedDemand((DemandItem)booked[0]),
        });
    }

    private void SetupItem(DemandItem demand, long absenceDuration, long runningDuration)
    {
        // An update of the game may no longer know the goods of an order that was saved.
        if (demand.DemandOffers.Any(line => World.Definitions.Offers[line.DemandOfferDefinitionId] is null))
        {
            Execute(new PlayerDismissRewardsNotification { ParentItem = demand });
            DeleteDemandOffers(demand);
        }

        if (demand.DemandOffers.Count == 0 && !CreateDemandOffersAndRewards(demand))
            return;

        if (demand.DemandAbsenceTimeStarted == 0)
            SetTimes(demand, World.CurrentTick, absenceDuration, runningDuration);
        CreateOffers(demand);
    }

    /// <summary>The rhythm stays: after a long absence of the player, the next order may be running for a while.</summary>
    private void RenewItem(DemandItem demand, long absenceDuration, long runningDuration)
    {
        long now = World.CurrentTick;
        long elapsed = now - demand.DemandTimeFinish;
        long period = demand.DemandAbsenceDuration + demand.DemandRunningDuration;
        SetTimes(demand, now - (period == 0 ? elapsed : elapsed % period), absenceDuration, runningDuration);
        demand.DemandTimeFinished = 0;

        DeleteDemandOffers(demand);
        CreateDemandOffersAndRewards(demand);
        CreateOffers(demand);
    }

    private static void SetTimes(DemandItem demand, long absenceStart, long absenceDuration, long runningDuration)
    {
        demand.DemandAbsenceTimeStarted = absenceStart;
        demand.DemandAbsenceDuration = absenceDuration;
        demand.DemandRunningDuration = runningDuration;
        demand.DemandTimeStart = absenceStart + absenceDuration;
        demand.DemandTimeFinish = demand.DemandTimeStart + runningDuration;
    }

    private void DeleteDemandOffers(DemandItem demand)
    {
        while (demand.DemandOffers.First is { } line)
        {
            demand.DemandOffers.Remove(line);
            World.Remove(line);
        }
    }

    private void CreateOffers(DemandItem demand)
    {
        foreach (var line in demand.DemandOffers)
        {
            Execute(new OfferCreateSingleNotification
            {
                Definition = World.Definitions.Offers[line.DemandOfferDefinitionId]!,
                Count = line.DemandOfferCount,
                Share = line.DemandOfferShare,
                Callback = offer => line.DemandOfferOfferItem = offer,
            });
        }
    }

    /// <summary>False, and nothing is booked, when there is nothing to order or nothing to give for it.</summary>
    private bool CreateDemandOffersAndRewards(DemandItem demand)
    {
        if (!demand.Definition.FulfilsAllRequirements(World))
            return false;

        var generator = new DemandGenerator(demand.Definition, World, UserProxy.GetLevel());
        var lines = generator.ChooseLines(offer => offer.FulfilsAllRequirements(World));
        if (lines.Count == 0 || generator.ChooseReward(lines) is not { } reward)
            return false;

        foreach (var line in lines)
        {
            Execute(new PlayerBookNotification
            {
                DefinitionId = KnownIds.DemandOffer,
                Silent = true,
                Callback = booked => AddLine(demand, line, (DemandOfferItem)booked[0]),
            });
        }

        Promise(demand, reward, quietly: false);
        return true;
    }

    private void Promise(DemandItem demand, RewardDefinition reward, bool quietly) => Execute(new PlayerRewardsNotification
    {
        ParentItem = demand,
        RewardDefinitions = [reward],
        RewardType = RewardDefinition.RewardType.Upfront,
        DoNotNotify = quietly,
        Silent = quietly,
    });

    private static void AddLine(DemandItem demand, MarketPlaceOfferScore line, DemandOfferItem item)
    {
        item.DemandOfferDefinitionId = line.OfferDefinition.Id;
        item.DemandOfferCount = line.Count;
        item.DemandOfferShare = line.Share;
        demand.DemandOffers.TryAdd(item);
    }
}
