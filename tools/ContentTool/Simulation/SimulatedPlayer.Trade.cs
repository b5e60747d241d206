using Common.Utility;
using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    /// <summary>What customers pay for one piece.</summary>
    private readonly Dictionary<RootDefinition, double> worth = game.World.Definitions.Offers.GetEntriesByFamily(Family.OfferMarketPlace)
        .Where(offer => offer.OfferedDefinitionId == KnownIds.SoftCurrency)
        .ToDictionary(offer => offer.OfferChargeDefinitions[0].FeeDefinition!,
            offer => (double)offer.OfferedAmount / offer.OfferChargeDefinitions[0].FeeAmount);

    /// <summary>So many times the price has to be there before somebody gives it away for fun.</summary>
    private const int Plenty = 4;

    private int untilNextWish;

    /// <summary>Workshops and garden patches get their next order: what is wanted, else what is worth most.</summary>
    private void KeepWorking(TimeSpan away)
    {
        WantIngredients();
        foreach (var workshop in World.HarvestBuildings.Where(
            item => item.Definition.Family == Family.HarvestBuildingCrafting && item.ViewState == TileObjectViewState.Idle).ToList())
        {
            Craft(workshop, away);
        }

        foreach (var patch in World.IdleBuildings.Where(
            item => item.Definition.Family == Family.IdleBuildingPatch && item.ViewState == TileObjectViewState.Idle).ToList())
        {
            Plant(patch, away);
        }
    }

    /// <summary>Wants the ingredients too, recursively: candles need linen, linen needs flax.</summary>
    private void WantIngredients()
    {
        var recipes = World.HarvestBuildings.Where(item => item.Definition.Family == Family.HarvestBuildingCrafting)
            .SelectMany(workshop => workshop.GetHarvestOffersWithChildren(Family.OfferProduce),
                (_, level) => (Maker: level.Key.Definition, Offers: level.Value)).DistinctBy(recipe => recipe.Maker).ToList();
        while (recipes.FirstOrDefault(recipe => IsWanted(recipe.Maker)) is { Maker: not null } next)
        {
            recipes.Remove(next);
            foreach (var charge in next.Offers[0].OfferChargeDefinitions)
                Want(charge.FeeDefinition!, charge.FeeAmount);
        }
    }

    private void Craft(HarvestBuildingItem workshop, TimeSpan away)
    {
        var recipes = workshop.GetHarvestOffersWithChildren(Family.OfferProduce)
            .SelectMany(level => level.Value, (level, offer) => (Maker: level.Key, Offer: offer))
            .OrderByDescending(recipe => Gain(recipe.Maker.Definition)).ToList();
        foreach (var (maker, offer) in recipes)
        {
            if ((IsWanted(maker.Definition) || Fits(maker.Definition, away) && LeavesWanted(offer))
                && game.Ask(offer) is { State: OfferState.OK } order)
            {
                game.Execute(new PlayfieldHarvestBuildingExecuteProduceOfferNotification
                {
                    OfferItem = order,
                    OfferHarvestBuildingItem = maker,
                    ParentHarvestBuildingItem = workshop,
                });
                Deeds++;
                return;
            }
        }
    }

    private void Plant(TileObjectItem patch, TimeSpan away)
    {
        var plants = patch.Definition.GetOwningOffersByFamily(Family.OfferConstruct)
            .Select(offer => (Offer: offer, Plant: (HarvestBuildingDefinition)offer.OfferedDefinition!));
        foreach (var (offer, plant) in plants.OrderByDescending(choice => Gain(choice.Plant)))
        {
            if ((Fits(plant, away) || IsWanted(plant)) && game.Ask(offer, patch) is { State: OfferState.OK } seed)
            {
                Place(seed, patch);
                Deeds++;
                return;
            }
        }
    }

    private static bool Fits(HarvestBuildingDefinition maker, TimeSpan away) =>
        maker.ProduceTimeDuration <= Math.Max(away.TotalSeconds, 300) * 1.5;

    private bool IsWanted(HarvestBuildingDefinition maker) =>
        maker.ProduceRewards.Any(reward => Spare(reward.GainDefinition!) < ordered.GetValueOrDefault(reward.GainDefinition!));

    private IEnumerable<DemandItem> Orders => World.Demands.Where(demand => demand.Definition.Family == Family.DemandAutoExpire).ToList();

    /// <summary>What customers wait for is made, but never kept from a quest.</summary>
    private void NoteOrders()
    {
        ordered.Clear();
        foreach (var line in Orders.SelectMany(order => order.DemandOffers).Where(line => line.DemandOfferExecuted != true))
        {
            foreach (var invoice in line.DemandOfferOfferItem?.Invoices ?? [])
                ordered[invoice.FeeDefinition] = invoice.TotalFeeAmount;
        }
    }

    // Much of one thing is worth less: nobody can eat that much bread.
    private double Gain(HarvestBuildingDefinition maker)
    {
        double coins = 0;
        foreach (var reward in maker.ProduceRewards)
        {
            coins += worth.GetValueOrDefault(reward.GainDefinition!)
                * (reward.GainAmount - (0.3 * Math.Max(0, Spare(reward.GainDefinition!))));
        }
        // Quests come before customers.
        return maker.ProduceRewards.Any(reward => Spare(reward.GainDefinition!) < 0) ? coins + 2e6 : IsWanted(maker) ? coins + 1e6 : coins;
    }

    private void Trade()
    {
        foreach (var order in Orders)
        {
            foreach (var line in order.DemandOffers.ToList())
            {
                if (line.DemandOfferExecuted != true && line.DemandOfferOfferItem is { } goods && CanSpare(goods.Definition))
                    game.Fire(order, new ExecuteEvent { Item = line });
            }

            if (order is { ViewState: DemandViewState.Complete })
                Tap(order);
        }
        // What a customer still waits for is not sold in the street.
        NoteOrders();
        foreach (var (good, amount) in ordered)
            Want(good, amount);
        KeepMaterial();
        if (--untilNextWish <= 0)
        {
            var wishes = World.Definitions.Offers.GetEntriesByFamily(Family.OfferSupport)
                .Where(offer => CanSpare(offer) && game.Ask(offer) is { State: OfferState.OK }).ToList();
            if (wishes.Count > 0 && game.Take(wishes[RandomHelper.GetRandomInteger(0, wishes.Count)]))
            {
                untilNextWish = 3;
                Deeds++;
            }
        }
        VisitMarket();
        Celebrate();
        Spin();
    }

    /// <summary>What lies about in plenty makes a feast.</summary>
    private void Celebrate()
    {
        var feast = waysTo[game.Find("garland")]
            .LastOrDefault(feast => feast.OfferChargeDefinitions.All(charge => Spare(charge.FeeDefinition!) >= Plenty * charge.FeeAmount));
        if (feast is not null && Coins - saving >= Plenty * Price(feast) && game.Take(feast))
            Deeds++;
    }

    /// <summary>Timber and stone are kept for building, a basket of each.</summary>
    private void KeepMaterial()
    {
        foreach (string material in new[] { "timber", "stone", "tile", "nails", "clay" })
            Want(game.Find(material), 5 * game.Stock("level"));
    }

    private bool CanSpare(OfferDefinition offer) =>
        offer.OfferChargeDefinitions.All(charge => Spare(charge.FeeDefinition!) >= charge.FeeAmount);

    private void Spin()
    {
        var well = World.Demands.FirstOrDefault(demand => demand.Definition.Family == Family.DemandCustom);
        if (well is null || !game.Take(well.Definition.GetOwningOffersByFamily(Family.OfferProduce)[0], well))
            return;
        var prizes = World.Rewards.Where(reward => reward.RewardSourceItemId == well.Id).ToList();
        if (prizes.Count > 0)
        {
            var prize = prizes[RandomHelper.GetRandomInteger(0, prizes.Count)];
            game.Execute(new PlayerRewardsNotification { RewardDefinitions = [prize.Definition], ParentItem = well });
        }
        Deeds++;
    }
}
