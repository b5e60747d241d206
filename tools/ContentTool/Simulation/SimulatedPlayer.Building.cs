using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    private readonly ILookup<RootDefinition?, OfferDefinition> waysTo = game.World.Definitions.Offers.Entries
        .Where(offer => offer.Family is Family.OfferShop or Family.OfferConstruct).ToLookup(offer => offer.OfferedDefinition);

    /// <summary>Kept for the workshops that quests will ask for.</summary>
    private const int FreeHands = 4;

    private (int Objects, int Lands) fullAt;

    /// <summary>The first of them that can be had now; else the player saves for the cheapest.</summary>
    private bool Build(IEnumerable<TileObjectDefinition> choice)
    {
        long cheapest = long.MaxValue;
        foreach (var building in choice)
        {
            foreach (var offer in waysTo[building])
            {
                if (Build(offer))
                    return true;
                else if (building.FulfilsAllRequirements(World))
                    cheapest = Math.Min(cheapest, Price(offer));
            }
        }

        if (cheapest < long.MaxValue)
            saving = Math.Max(saving, cheapest);
        return false;
    }

    private bool Build(OfferDefinition offer, bool buyMaterial = true)
    {
        List<TileObjectItem?> old = offer.Family == Family.OfferConstruct
            ? [.. World.TileObjects.Where(
                item => offer.OfferOwnerDefinitions.Contains(item.Definition) && IsAtHand(item)
                    && item.ViewState != TileObjectViewState.Constructing)]
            : [null];
        // What is built on something else needs that first.
        if (old.Count == 0 && buyMaterial)
            return Build(offer.OfferOwnerDefinitions.OfType<TileObjectDefinition>());
        foreach (var replaced in old)
        {
            var offered = game.Ask(offer, replaced);
            if (offered is { State: OfferState.NoChargeBalance } && buyMaterial && (BuyMaterial(offered) || FreeSomeHands(offered)))
                offered = game.Ask(offer, replaced);
            if (offered is { State: OfferState.OK } && Place(offered, replaced))
            {
                Deeds++;
                return true;
            }
        }
        return false;
    }

    private bool Place(OfferItem offer, TileObjectItem? replaced)
    {
        if (replaced is not null)
        {
            game.Execute(new PlayfieldTileObjectReplaceOfferNotification
            {
                OfferItem = offer,
                ReplaceTileObjectItem = replaced,
                PlayfieldItem = game.Land,
            });
        }
        else if ((TileObjectDefinition)offer.Definition.OfferedDefinition! is var building && FindPlace(building) is { } place)
        {
            Place(offer, place);
            PlanStreets(building.GetFootprint(place.X, place.Z));
        }
        else
        {
            return BuyLand() || Clear(item => item.Definition.Family == Family.IdleBuildingEnvironmentDefault);
        }

        return true;
    }

    private void Place(OfferItem offer, (int X, int Z) tile) => game.Execute(new PlayfieldTileObjectPlaceOfferNotification
    {
        OfferItem = offer,
        PlayfieldItem = game.Land,
        PositionTileX = tile.X,
        PositionTileZ = tile.Z,
    });

    private (int X, int Z)? FindPlace(TileObjectDefinition building)
    {
        var full = (World.TileObjects.Count, World.PlayfieldZones.Count);
        if (full == fullAt)
            return null;
        (int X, int Z)? inStreet = null;
        foreach (var area in World.PlayfieldZones.Select(zone => zone.Definition.Area).ToList())
        {
            for (int x = area.MinX; x <= area.MaxX; x++)
            {
                for (int z = area.MinZ; z <= area.MaxZ; z++)
                {
                    bool blocksStreet = CoversStreet(building.GetFootprint(x, z));
                    if (blocksStreet && inStreet is not null || !building.CheckIsTileObjectPlaceableAndCompleteInside(game.Land, x, z))
                        continue;
                    if (!blocksStreet)
                        return (x, z);
                    inStreet = (x, z);
                }
            }
        }

        if (inStreet is null)
            fullAt = full;
        return inStreet;
    }

    private bool Clear(Predicate<TileObjectItem> choice)
    {
        var item = World.TileObjects.FirstOrDefault(item => choice(item) && IsAtHand(item)
            && item.ViewState is TileObjectViewState.Idle or TileObjectViewState.Producing or TileObjectViewState.WaitForHarvestFull);
        if (item is null || item.Definition.GetOwningOffersByFamily(Family.OfferDestruct) is not [var offer, ..] || !game.Take(offer, item))
            return false;
        game.Fire(item, new RemoveEvent());
        cleared.Add(item);
        Deeds++;
        return true;
    }

    private readonly List<TileObjectItem> cleared = [];

    /// <summary>A screen takes away what has been torn down.</summary>
    private void Sweep()
    {
        foreach (var item in cleared.Where(item => item.ViewState == TileObjectViewState.Destructed).ToList())
        {
            game.Execute(new PlayfieldTileObjectRemoveNotification { TileObjectItem = item });
            cleared.Remove(item);
        }
    }

    private bool BuyMaterial(OfferItem offer)
    {
        bool bought = false;
        foreach (var invoice in offer.Invoices)
        {
            if (invoice.FeeDefinition is not ResourceDefinition fee || fee.Id == KnownIds.SoftCurrency
                || World.Resources.GetStock(fee.Id) >= invoice.TotalFeeAmount)
            {
                continue;
            }

            Want(fee, invoice.TotalFeeAmount);
            bought |= waysTo[fee].Any(
                way => way.Family == Family.OfferShop && CostsCoinsOnly(way) && Coins > Price(offer.Definition) + (4 * Price(way))
                    && game.Take(way));
        }
        return bought;
    }

    /// <summary>Of what stands here more than once, one can go.</summary>
    private bool FreeSomeHands(OfferItem offer) =>
        offer.Invoices.Any(invoice => invoice.FeeDefinition == game.Find("hands") && game.Stock("hands") < invoice.TotalFeeAmount)
        && Clear(
            item => item.Definition.Asset != offer.Definition.OfferedDefinition!.Asset
                && item.Definition.GetBasicShopOffers().Any(way => Hands(way) > 0)
            && World.TileObjects.Count(other => other.Definition.Asset == item.Definition.Asset) > 1);

    /// <param name="wanted">Comes first, once its neighbours are there.</param>
    private bool BuyLand(IReadOnlyCollection<RootDefinition>? wanted = null)
    {
        foreach (var land in World.Definitions.PlayfieldZones.Entries.Where(
            land => !World.PlayfieldZones.Any(own => own.Definition == land)).OrderBy(land => wanted?.Contains(land) == false))
        {
            foreach (var offer in waysTo[land])
            {
                if (game.Ask(offer) is not { } deal)
                    continue;
                if (deal.State == OfferState.NoChargeBalance
                    && waysTo[game.Find("deed")].Any(deed => CostsCoinsOnly(deed) && game.Take(deed)))
                {
                    deal = game.Ask(offer)!;
                }

                if (deal.State == OfferState.OK)
                {
                    game.Execute(new PlayfieldZoneOfferNotification { OfferItem = deal, PlayfieldItem = game.Land });
                    Deeds++;
                    return true;
                }
                if (deal.State == OfferState.NoChargeBalance)
                {
                    // The deed comes first, and may cost more than the land.
                    saving = Math.Max(saving, waysTo[game.Find("deed")]
                        .Where(deed => CostsCoinsOnly(deed) && game.Ask(deed) is { State: OfferState.NoChargeBalance })
                        .Select(deed => Price(deed)).DefaultIfEmpty(Price(offer)).Max());
                    return false;
                }
            }
        }

        return false;
    }

    /// <summary>On land that has been bought.</summary>
    private bool IsAtHand(TileObjectItem item) => item.IsPartlyInsideOwningPlayfieldZones(game.Land);

    private static bool CostsCoinsOnly(OfferDefinition offer) =>
        offer.OfferChargeDefinitions.All(charge => charge.FeeDefinitionId == KnownIds.SoftCurrency);

    private bool LeavesWanted(OfferDefinition offer) =>
        offer.OfferChargeDefinitions.All(charge =>
            !wanted.ContainsKey(charge.FeeDefinition!) || Spare(charge.FeeDefinition!) >= charge.FeeAmount);

    private static bool IsLuxury(OfferDefinition offer) =>
        offer.OfferedDefinition!.Family == Family.IdleBuildingDecorations && Price(offer) >= 5000;

    private bool IsNew(OfferDefinition offer) => World.Roots.GetEntriesByDefinition(offer.OfferedDefinitionId, true).Length == 0;

    // An upgrade gives back the hands of what it replaces.
    private long Hands(OfferDefinition offer) => offer.Family == Family.OfferShop ? Price(offer, game.Find("hands").Id) : 0;

    private static long Price(OfferDefinition offer, uint resource = KnownIds.SoftCurrency) =>
        offer.OfferChargeDefinitions.Where(charge => charge.FeeDefinitionId == resource).Sum(charge => charge.FeeAmount);

    /// <summary>Spends what no quest needs: on hands first, then on new things, then on more and better of them.</summary>
    private void Grow()
    {
        Sweep();
        Pave();
        var castle = World.IdleBuildings.First(item => item.Definition.Asset == "castle01").Definition;
        var nextCastle =
            castle.GetOwningOffersByFamily(Family.OfferConstruct).Select(offer => offer.OfferedDefinition).OfType<TileObjectDefinition>();
        if (game.Stock("hands") < FreeHands + 2 && Build(nextCastle))
            return;
        long spare = Coins - saving;
        if (World.Quests.GetEntryByDefinition(game.Find("quest dry_feet").Id) is { QuestTimeFinished: 0 })
            return;

        // Merry neighbours pay best. Beyond that, beautiful things are for those who have plenty.
        bool isGloomy = game.Stock("satisfaction") < 86;
        var offers = waysTo
            .Where(way => way.Key is TileObjectDefinition { Family: not (Family.StreetBasic or Family.HarvestBuildingPlantDecay) })
            .SelectMany(way => way)
            .Where(offer => offer.OfferedDefinition!.Family != Family.IdleBuildingDecorations || isGloomy
                || IsLuxury(offer) && Coins > Plenty * Price(offer))
            .Where(offer => Price(offer) > 0 && Price(offer) <= spare)
            .OrderBy(offer => IsLuxury(offer)
                ? 3
                : offer.OfferedDefinition!.Family == Family.IdleBuildingDecorations ? 0 : IsNew(offer) ? 1 : 2)
            .ThenBy(offer => Price(offer))
            .ToList();
        foreach (var offer in offers)
        {
            if ((Hands(offer) == 0 || game.Stock("hands") - Hands(offer) >= FreeHands || IsNew(offer)) && LeavesWanted(offer)
                && Build(offer, buyMaterial: false))
            {
                return;
            }
        }

        if (spare > 4000)
            BuyLand();
    }
}
