/*
 * Turns building blocks into definitions for each level, together with the offers to buy, build,
 * hurry, repair and remove them. MakeBuilding makes the first level and copies each further one
 * from the level before; Furnish then adds production, experience, building site and offers
 * through Produce, Sell and Serve. Serve merely collects owners by service and price, and
 * ShareServices makes one offer from each collection, so it must run after all blocks are made.
 * Plants, birds and plain services have makers of their own that use the same helpers.
 */
using Vorn.Model;

namespace ContentTool;

/// <summary>Everything that stands on the playfield, with its levels and all that can be bought for it.</summary>
internal sealed partial class Edition
{
    /// <summary>
    /// Both are in seconds: work of 15 minutes or more can break a building.
    /// </summary>
    private const double BreaksFrom = 900, RepairTime = 60;
    /// <summary>
    /// The price is kept as text, so two buildings share an offer when family and wording are the
    /// same.
    /// </summary>
    private readonly Dictionary<(Family Family, string Price), List<Reference>> services = [];
    private readonly Dictionary<string, string> tabs = [], cages = [];

    /// <summary>
    /// The table of kinds is static, so the edition comes in as an argument when the maker runs.
    /// </summary>
    private static Action<Edition, Node> Building(Group group, Family family) =>
        (edition, node) => edition.MakeBuilding(group, family, node);

    private void MakeBuilding(Group group, Family family, Node node)
    {
        // The cost is taken before Begin, because Begin fills in the lines still unused, and the
        // general "cost" field would put the charge on the building instead of its offer.
        var (cost, hands) = (node.Find("cost"), node.Find("hands"));
        var below = node.Find("built from") is { } site ? Get(site.Value, site) : null;
        var building = Begin(group, family, node.Name, node);
        // A lower building without a level counts as 1, so this one becomes 2. It is set after
        // Begin to win over a level copied by "like".
        if (below is not null)
            building[Property.TileObjectBuildingLevel] = (long)(below[Property.TileObjectBuildingLevel] ?? 1L) + 1;
        Furnish(building, node, cost, hands, below);
        foreach (var step in node.Children.Where(line => line.Kind == "level").ToList())
        {
            // Level 2 of "hut" is named "hut/2", and Use keeps the step from being reported as a
            // line without meaning.
            var next = Add(group, $"{node.Name}/{step.Name}", step.Use(), family);
            // Copies from the level just below, not from the first, so what level 2 changes also
            // holds for level 3.
            next.CopyFrom(building);
            // These belong to one level and must not be inherited. They are cleared after the copy
            // but before Fill, so that a step's own "needs" or "most" still counts.
            next[Property.RootRequirements] = next[Property.RootLimit] = next[Property.TileObjectConstructFinishRewards] = null;
            next[Property.TileObjectBuildingLevel] = long.TryParse(step.Name, out long level) ? level : throw step.Fault("is no level");
            // A cost holds for its own step and is null when left out, while hands carry over from
            // the step before. It is read ahead of Fill for the same reason as above.
            cost = step.Find("cost");
            Fill(next, step);
            Furnish(next, step, cost, hands = step.Find("hands") ?? hands, building);
            building = next;
        }
    }

    /// <summary>
    /// Without a building below, this is a lowest level, which is bought in the shop; otherwise it
    /// is built out of the one below.
    /// </summary>
    private void Furnish(Definition building, Node node, Node? cost, Node? hands, Definition? below)
    {
        if (node.Find("makes") is { } makes)
            building[Property.TileObjectConstructFinishRewards] = Produce(building, makes, below is null);
        bool isOrnament = building.Family is Family.IdleBuildingDecorations or Family.StreetBasic or Family.IdleBuildingPatch;
        // Cheap ornaments teach nothing, or building and tearing them down would be the quickest way to the next level.
        bool teaches = cost is not null && building.Family != Family.IdleBuildingEnvironmentDefault
            && (!isOrnament || Worth(cost) >= CoinsForOneExperience);
        // With 100 coins of cost a hut teaches 4 + 2 = 6 and an ornament 4. The null also wipes
        // what was copied from the level below.
        building[Property.TileObjectConstructStartRewards] = teaches
            ? new List<Reference> { Experience(Worth(cost), node, isOrnament ? 0 : 2) }
            : null;

        // Wild things are not for sale: their cost is the price of clearing them away. Others get
        // an offer when they have a cost or a building below.
        if (building.Family == Family.IdleBuildingEnvironmentDefault)
            Serve(Family.OfferDestruct, cost?.Value ?? "", building, node);
        else if (cost is not null || below is not null)
            Sell(building, cost, hands, node, below);

        NoteParts(building, node);
        // The time may also come from the copied level, so a step without "built in" gets a site
        // and a boost as well.
        if (building[Property.TileObjectConstructTimeDuration] is double time)
        {
            var (width, depth) =
                (building[Property.TileObjectDimensionTileWidth] ?? 1, building[Property.TileObjectDimensionTileDepth] ?? 1);
            // A nest is its own building site: its creature is fed there meanwhile.
            // A patch is dug, not built, and again after each harvest.
            if (building.Family == Family.IdleBuildingPatch)
                building[Property.TileObjectConstructAsset] = "site_patch";
            else if (building.Family != Family.HarvestBuildingMonster)
                building[Property.TileObjectConstructAsset] = $"site_{width}x{depth}";
            // A building time of 4000 seconds is more than one hour, so it costs 2 gems.
            Serve(Family.OfferBoostConstruct, Gems(time), building, node);
        }
        if (IsRemovable(building.Family))
        {
            Serve(Family.OfferDestruct, "", building, node);
            // A third of the coins comes back, rounded down: 100 give 33. Under 3 coins, or with
            // no coins in the cost, nothing is written here and what "leaves" or the copy set
            // remains.
            if (cost is not null && Words.Amounts(cost).FirstOrDefault(a => a.Thing == "coins").Count / 3 is > 0 and var third)
                building[Property.TileObjectDestructFinishRewards] = new List<Reference> { Gain(third, "coins", node) };
        }
    }

    /// <summary>
    /// Parts and creatures are kept by asset, not by building: all levels and buildings with the
    /// same picture add to one list of parts, while the last creature named wins.
    /// </summary>
    private void NoteParts(Definition building, Node node)
    {
        string asset = (string)building[Property.RootAsset]!;
        // This runs when the line below spreads it, and that is also when the part lines are
        // marked as used.
        var parts = node.Children.Where(line => line.Kind == "part").Select(line => line.Use());
        extraParts[asset] = [.. extraParts.GetValueOrDefault(asset) ?? [], .. parts];
        if (node.Find("creature") is { } creature)
            creatures[asset] = creature.Value;
    }

    private static bool IsRemovable(Family family) => family is not (Family.IdleBuildingMainBuilding
        or Family.IdleBuildingQuestBuildingStatic
        or Family.IdleBuildingQuestBuildingDefault or Family.TileObjectBuildingSiteStatic or Family.IdleBuildingEnvironmentDefault);

    private void Sell(Definition building, Node? cost, Node? hands, Node node, Definition? below)
    {
        // The verb in the name tells the two ways apart: "buy hut" for the lowest level, "build
        // hut/2" for one that replaces another.
        var offer = below is null
            ? Add(Group.Offer, $"buy {building.Name}", node, Family.OfferShop)
            : Add(Group.Offer, $"build {building.Name}", node, Family.OfferConstruct);
        offer[Property.OfferOfferedDefinition] = new Reference(building.Name, node);
        if (cost is not null)
            offer[Property.OfferOfferChargeDefinitions] = Prices(cost);
        // The deposit is added to the price, so this has to follow the assignment above, which
        // would overwrite it.
        if (hands is not null)
            offer.Extend(Property.OfferOfferChargeDefinitions, Words.Amounts(hands).Select(a => Bind(a.Count, a.Thing, hands)));
        if (below is null)
        {
            // The lowest level is sold by the market and needs a tab to be shown under.
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new("shop_market", node) };
            offer[Property.OfferOfferCategoryDefinitions] = Names(node.Need("tab"));
            tabs[building.Name] = node.Need("tab").Value;
            // A festive day finds its things by their offers; all who tell of a building look at the building.
            if (node.Find("season") is { } season)
            {
                // The offer is new and simply gets the conditions, while the building may have
                // "needs" of its own, which Extend keeps.
                offer[Property.RootRequirements] = Conditions(season);
                building.Extend(Property.RootRequirements, Conditions(season));
            }
        }
        else
        {
            // The standing building owns the offer for its next level.
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(below.Name, node) };
        }
    }

    /// <summary>"10 wheat every 4 min", "2 bread in 2 min from 4 wheat, 2 water".</summary>
    /// <returns>A first handful, so that recipes which need these goods can start.</returns>
    private List<Reference> Produce(Definition building, Node makes, bool isNew)
    {
        // The first half holds goods and time, the second, if there is one, what is used up.
        string[] halves = makes.Value.Split(" from ");
        // A word that is missing gives -1, so the larger number is the place of the one that is
        // there. Searching from the end leaves an earlier " in " to the goods.
        int at =
            Math.Max(halves[0].LastIndexOf(" every ", StringComparison.Ordinal), halves[0].LastIndexOf(" in ", StringComparison.Ordinal));
        if (at < 0)
            throw makes.Fault("is not \"10 wheat every 4 min\" or \"2 bread in 2 min from 4 wheat\"");
        string time = halves[0][at..].Trim();
        // Drops the first word: "every 4 min" becomes "4 min".
        double seconds = Words.Seconds(time[(time.IndexOf(' ') + 1)..], makes);
        var goods = Words.List(halves[0][..at]).Select(part => Words.Amount(part, makes)).ToList();
        // The worth of one batch decides both the experience and the price of a repair.
        double coins = goods.Sum(good => good.Count * worth.GetValueOrDefault(good.Thing));
        building[Property.HarvestBuildingProduceTimeDuration] = seconds;
        // A batch worth 100 coins teaches 4, but 2 when it grows on a plant.
        building[Property.HarvestBuildingProduceRewards] = goods.Select(good => Gain(good.Count, good.Thing, makes))
            .Append(Experience(building.Family == Family.HarvestBuildingPlantDecay ? coins / 2 : coins, makes)).ToList();

        bool breaks = seconds >= BreaksFrom
            && building.Family is Family.HarvestBuildingSoftcurrency or Family.HarvestBuildingMaterials or Family.HarvestBuildingPlants;
        // A building that can't break gets -1, written out so that a value copied from the level
        // below doesn't stay. Looks takes any time above 0 as a sign that it breaks.
        building[Property.HarvestBuildingRepairTimeDuration] = breaks ? RepairTime : -1.0;
        if (breaks)
        {
            // A repair costs what one batch is worth, rounded up to whole coins.
            Serve(Family.OfferRepair, $"{Math.Ceiling(coins)} coins", building, makes);
            Serve(Family.OfferBoostRepair, "1 gems", building, makes);
        }
        Serve(Family.OfferBoostProduce, Gems(seconds), building, makes);

        if (building.Family == Family.HarvestBuildingCrafting)
        {
            // The workshop is part of the name, so two workshops can make the same goods without
            // their recipes sharing a name.
            var recipe = Add(Group.Offer, $"make {string.Join(" and ", goods.Select(good => good.Thing))} in {building.Name}", makes,
                Family.OfferProduce);
            recipe[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(building.Name, makes) };
            recipe[Property.OfferOfferChargeDefinitions] = halves.Length > 1
                ? Prices(halves[1], makes)
                : throw makes.Fault("needs \"from …\"");
        }
        // Half a batch, rounded up: 10 wheat give 5, and 5 give 3. Higher levels and other
        // families get an empty list.
        return isNew && building.Family is Family.HarvestBuildingMaterials or Family.HarvestBuildingPlants
            ? goods.Select(good => Gain((good.Count + 1) / 2, good.Thing, makes)).ToList() : [];
    }

    /// <summary>One gem for each hour begun.</summary>
    private static string Gems(double seconds) => $"{Math.Ceiling(seconds / 3600)} gems";

    /// <summary>
    /// Makes no offer yet; it notes the building under its service and price and starts a list at
    /// the first one.
    /// </summary>
    private void Serve(Family family, string price, Definition building, Node source)
    {
        if (!services.TryGetValue((family, price), out var owners))
            services[(family, price)] = owners = [];
        owners.Add(new Reference(building.Name, source));
    }

    /// <summary>Buildings that pay the same for the same service share the offer.</summary>
    private void ShareServices()
    {
        foreach (var ((family, price), owners) in services)
        {
            // A new family passed to Serve needs a name here, or the run ends with the exception
            // below.
            string verb = family switch
            {
                Family.OfferDestruct => "tear down",
                Family.OfferRepair => "repair",
                Family.OfferBoostConstruct => "finish building",
                Family.OfferBoostProduce => "finish work",
                Family.OfferBoostRepair => "finish repair",
                _ => throw new InvalidOperationException($"no name for {family}"),
            };
            // There is at least one owner, as Serve adds one to each list it starts. The first
            // stands as the source for the whole shared offer.
            var offer = Add(Group.Offer, price.Length == 0 ? verb : $"{verb} for {price}", owners[0].Source, family);
            offer[Property.OfferOfferOwnerDefinitions] = owners;
            offer[Property.OfferOfferChargeDefinitions] = Prices(price, owners[0].Source);
            // The three boosts hand out "finish now"; tearing down and repairing offer no
            // definition.
            if (verb.StartsWith("finish", StringComparison.Ordinal))
                offer[Property.OfferOfferedDefinition] = new Reference("finish now", owners[0].Source);
        }
    }

    /// <summary>A plant replaces its patch and leaves it again after the harvest.</summary>
    private void MakePlant(Node node)
    {
        var seed = node.Need("seed");
        string patch = node.Need("on").Value;
        var plant = Begin(Group.HarvestBuilding, Family.HarvestBuildingPlantDecay, node.Name, node);
        // The first handful is not asked for and the result is dropped; what counts is what
        // Produce writes into the plant.
        Produce(plant, node.Need("grows"), false);
        // Two offers form the circle: the patch owns the one that turns it into the plant for the
        // price of the seed, and the plant owns the one that leads back, without a charge.
        Replace($"plant {node.Name}", patch, node.Name)[Property.OfferOfferChargeDefinitions] = Prices(seed);
        Replace($"clear {node.Name}", node.Name, patch);

        Definition Replace(string name, string old, string @new)
        {
            var offer = Add(Group.Offer, name, node, Family.OfferConstruct);
            offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(old, node) };
            offer[Property.OfferOfferedDefinition] = new Reference(@new, node);
            return offer;
        }
    }

    private void MakeBird(Node node)
    {
        // Taken before Begin, as for buildings, so that the price lands on the offer and not on
        // the bird.
        var cost = node.Need("cost");
        var cage = Names(node.Need("lives in"));
        cages[node.Name] = node.Need("lives in").Value;
        Begin(Group.Widget, Family.WidgetBird, node.Name, node);
        var offer = Add(Group.Offer, $"buy {node.Name}", node, Family.OfferShop);
        offer[Property.RootAsset] = node.Name;
        // The offer borrows the bird's picture name and text, so the bird must have been begun
        // before.
        offer[Property.RootLocalizationTag] = byName[node.Name][Property.RootLocalizationTag];
        offer[Property.OfferOfferedDefinition] = new Reference(node.Name, node);
        offer[Property.OfferOfferOwnerDefinitions] = cage;
        offer[Property.OfferOfferChargeDefinitions] = Prices(cost);
        // A bird can be given away without a price and shares that offer with the buildings that
        // are torn down for nothing.
        Serve(Family.OfferDestruct, "", byName[node.Name], node);
    }

    private void MakeService(Node node)
    {
        var kind = node.Need("kind");
        // The kind is the end of a family's name, with its capitals: "Shop" is found as OfferShop,
        // "shop" is a fault.
        Begin(Group.Offer, Enum.TryParse($"Offer{kind.Value}", out Family family) ? family : throw kind.Fault("is no kind of offer"),
            node.Name, node);
    }
}
