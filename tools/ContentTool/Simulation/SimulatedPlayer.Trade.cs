using Common.Utility;
using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    /// <summary>What customers pay for one piece.</summary>
    private readonly Dictionary<RootDefinition, double> worth = game.World.Definitions.Offers.GetEntriesByFamily(Family.OfferMarketPlace)
        .Where(offer => offer.OfferedDefinitionId == KnownIds.SoftCurrency)
        .ToDictionary(offer => offer.OfferChargeDefinitions[0].FeeDefinition!, offer => (double)offer.OfferedAmount / offer.OfferChargeDefinitions[0].FeeAmount);

    private int untilNextWish;

    /// <summary>Workshops and garden patches get their next order: what is wanted, else what is worth most.</summary>
    private void KeepWorking(TimeSpan away)
    {
        foreach (var workshop in World.HarvestBuildings.Where(item => item is { Definition.Family: Family.HarvestBuildingCrafting, ViewState: TileObjectViewState.Idle }).ToList())
        {
            var recipes = workshop.GetHarvestOffersWithChildren(Family.OfferProduce).SelectMany(level => level.Value, (level, offer) => (Maker: level.Key, Offer: offer)).ToList();
            foreach (var (maker, _) in recipes.Where(recipe => IsWanted(recipe.Maker.Definition)))
                foreach (var charge in maker.Definition.GetOwningOffersByFamily(Family.OfferProduce)[0].OfferChargeDefinitions)
                    Want(charge.FeeDefinition!, charge.FeeAmount);
            foreach (var (maker, offer) in recipes.Where(recipe => Fits(recipe.Maker.Definition, away)).OrderByDescending(recipe => Gain(recipe.Maker.Definition)))
                if (game.Ask(offer) is { State: OfferState.OK } order)
                {
                    game.Execute(new PlayfieldHarvestBuildingExecuteProduceOfferNotification { OfferItem = order, OfferHarvestBuildingItem = maker, ParentHarvestBuildingItem = workshop });
                    Deeds++;
                    break;
                }
        }
        foreach (var patch in World.IdleBuildings.Where(item => item is { Definition.Family: Family.IdleBuildingPatch, ViewState: TileObjectViewState.Idle }).ToList())
            foreach (var offer in patch.Definition.GetOwningOffersByFamily(Family.OfferConstruct).Where(offer => Fits((HarvestBuildingDefinition)offer.OfferedDefinition!, away)).OrderByDescending(offer => Gain((HarvestBuildingDefinition)offer.OfferedDefinition!)))
                if (game.Ask(offer, patch) is { State: OfferState.OK } seed)
                {
                    Place(seed, patch);
                    Deeds++;
                    break;
                }
    }

    private static bool Fits(HarvestBuildingDefinition maker, TimeSpan away) => maker.ProduceTimeDuration <= Math.Max(away.TotalSeconds, 300) * 1.5;

    private bool IsWanted(HarvestBuildingDefinition maker) => maker.ProduceRewards.Any(reward => reward.GainDefinition is ResourceDefinition good && Spare(good) < ordered.GetValueOrDefault(good));

    private IEnumerable<DemandItem> Orders => World.Demands.Where(demand => demand.Definition.Family == Family.DemandAutoExpire).ToList();

    /// <summary>What customers wait for is made, but never kept from a quest.</summary>
    private void NoteOrders()
    {
        ordered.Clear();
        foreach (var line in Orders.SelectMany(order => order.DemandOffers).Where(line => line.DemandOfferExecuted != true))
            foreach (var invoice in line.DemandOfferOfferItem?.Invoices ?? [])
                ordered[invoice.FeeDefinition] = invoice.TotalFeeAmount;
    }

    // Much of one thing is worth less: nobody can eat that much bread.
    private double Gain(HarvestBuildingDefinition maker) => maker.ProduceRewards.Where(reward => reward.GainDefinition is ResourceDefinition)
        .Sum(reward => worth.GetValueOrDefault(reward.GainDefinition!) * (reward.GainAmount - 0.3 * Math.Max(0, Spare(reward.GainDefinition!)))) + (IsWanted(maker) ? 1e6 : 0);

    private void Trade()
    {
        KeepMaterial();
        if (--untilNextWish <= 0)
        {
            var wishes = World.Definitions.Offers.GetEntriesByFamily(Family.OfferSupport).Where(CanSpare).Where(offer => game.Ask(offer) is { State: OfferState.OK }).ToList();
            if (wishes.Count > 0 && game.Take(wishes[RandomHelper.GetRandomInteger(0, wishes.Count)]))
            {
                untilNextWish = 3;
                Deeds++;
            }
        }
        foreach (var order in Orders)
        {
            foreach (var line in order.DemandOffers.Where(line => line.DemandOfferExecuted != true && line.DemandOfferOfferItem is { } goods && CanSpare(goods.Definition)).ToList())
                game.Fire(order, new ExecuteEvent { Item = line });
            if (order is { ViewState: DemandViewState.Complete })
                Tap(order);
        }
        Spin();
    }

    /// <summary>Timber and stone are kept for building, a basket of each.</summary>
    private void KeepMaterial()
    {
        foreach (string material in new[] { "timber", "stone", "tile", "nails", "clay" })
            Want(game.Find(material), 5 * game.Stock("level"));
    }

    private bool CanSpare(OfferDefinition offer) => offer.OfferChargeDefinitions.All(charge => Spare(charge.FeeDefinition!) >= charge.FeeAmount);

    private void Spin()
    {
        var well = World.Demands.FirstOrDefault(demand => demand.Definition.Family == Family.DemandCustom);
        if (well is null || !game.Take(well.Definition.GetOwningOffersByFamily(Family.OfferProduce)[0], well))
            return;
        var prizes = World.Rewards.Where(reward => reward.RewardSourceItemId == well.Id).ToList();
        if (prizes.Count > 0)
            game.Execute(new PlayerRewardsNotification { RewardDefinitions = [prizes[RandomHelper.GetRandomInteger(0, prizes.Count)].Definition], ParentItem = well });
        Deeds++;
    }
}
