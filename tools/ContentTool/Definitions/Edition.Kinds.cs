/*
 * Reads source blocks with two tables: Kinds picks the maker by the first word of a block, Fields
 * picks the setter by the key of a line in it. Make finds the maker, marks the block as used, runs
 * it and reports the lines that are still unused. Most makers call Begin, which adds the
 * definition, copies from a model and lets Fill apply the general fields. A maker that needs such
 * a line for itself must take it before Begin, since Fill uses up what it knows.
 */
using Vorn.Model;

namespace ContentTool;

/// <summary>The first word of a source block says what it makes, the words below it say how it is.</summary>
internal sealed partial class Edition
{
    /// <summary>
    /// Adding a kind takes one row here, and the message for an unknown kind lists it by itself.
    /// Rows with Plain need nothing beyond the general fields, those with Building also get levels
    /// and offers, and the rest have makers of their own. The table is static, so makers are handed
    /// the edition they work on.
    /// </summary>
    private static readonly Dictionary<string, Action<Edition, Node>> Kinds = new()
    {
        ["good"] = Plain(Group.Resource, Family.ResourceCollectable),
        ["currency"] = Plain(Group.Resource, Family.ResourceCurrencies),
        ["meter"] = Plain(Group.Resource, Family.ResourceMeters),
        ["category"] = Plain(Group.Category),
        ["shop"] = Plain(Group.Shop, Family.InherenceShop),
        ["market"] = Plain(Group.Shop),
        ["hud"] = Plain(Group.Repository, Family.RespositoryHud),
        ["store"] = Plain(Group.Repository, Family.RespositoryInventory),
        ["playfield"] = Plain(Group.Playfield),
        ["booster"] = Plain(Group.Booster, Family.BoosterTime),
        ["timer"] = Plain(Group.Timer),
        ["artifact"] = Plain(Group.Artifact),
        ["walker"] = Plain(Group.Character, Family.CharacterPedestrian),
        ["citizen"] = Plain(Group.Character, Family.CharacterNpc),
        ["campaign"] = Plain(Group.Campaign),
        ["news"] = Plain(Group.FloatingCampaign),
        ["condition"] = Plain(Group.Requirement, Family.RequirementBarrier),
        ["reward"] = Plain(Group.Reward),
        ["order-line"] = Plain(Group.DemandOffer),
        ["user"] = Plain(Group.User),
        ["offer"] = Plain(Group.Offer, Family.OfferShop),
        ["service"] = (edition, node) => edition.MakeService(node),
        ["bird"] = (edition, node) => edition.MakeBird(node),

        ["home"] = Building(Group.HarvestBuilding, Family.HarvestBuildingSoftcurrency),
        ["pit"] = Building(Group.HarvestBuilding, Family.HarvestBuildingMaterials),
        ["farm"] = Building(Group.HarvestBuilding, Family.HarvestBuildingPlants),
        ["charm"] = Building(Group.HarvestBuilding, Family.HarvestBuildingHardcurrency),
        ["nest"] = Building(Group.HarvestBuilding, Family.HarvestBuildingMonster),
        ["workshop"] = Building(Group.HarvestBuilding, Family.HarvestBuildingCrafting),
        ["patch"] = Building(Group.IdleBuilding, Family.IdleBuildingPatch),
        ["castle"] = Building(Group.IdleBuilding, Family.IdleBuildingMainBuilding),
        ["decoration"] = Building(Group.IdleBuilding, Family.IdleBuildingDecorations),
        ["wild"] = Building(Group.IdleBuilding, Family.IdleBuildingEnvironmentDefault),
        ["landmark"] = Building(Group.IdleBuilding, Family.IdleBuildingEnvironmentStatic),
        ["ruin"] = Building(Group.IdleBuilding, Family.IdleBuildingQuestBuildingStatic),
        ["restored"] = Building(Group.IdleBuilding, Family.IdleBuildingQuestBuildingDefault),
        ["street"] = Building(Group.Street, Family.StreetBasic),
        ["site"] = Building(Group.Site, Family.TileObjectBuildingSites),
        ["fixed-site"] = Building(Group.Site, Family.TileObjectBuildingSiteStatic),
        ["plant"] = (edition, node) => edition.MakePlant(node),

        ["land"] = (edition, node) => edition.MakeLand(node),
        ["quest"] = (edition, node) => edition.MakeQuest(node),
        ["errand"] = (edition, node) => edition.MakeQuest(node),
        ["achievement"] = (edition, node) => edition.MakeAchievement(node),
        ["levels"] = (edition, node) => edition.MakeLevels(node),
        ["orders"] = (edition, node) => edition.MakeOrders(node),
        ["wishes"] = (edition, node) => edition.MakeWishes(node),
        ["stalls"] = (edition, node) => edition.MakeStalls(node),
        ["wheel"] = (edition, node) => edition.MakeWheel(node),
        ["start"] = (edition, node) => edition.NoteStart(node),
        ["days"] = (edition, node) => edition.NoteService(node),
        ["code"] = (edition, node) => edition.NoteService(node),
        ["neighbour"] = (edition, node) => edition.NoteService(node),
    };

    /// <summary>
    /// Fill passes the edition, the definition and the line. A setter does not check that the field
    /// suits the kind, so a row applies to all kinds that go through Fill. "most" and "category"
    /// choose their property by group, because resources keep theirs apart. "worth" does nothing:
    /// NoteWorth reads that line, and the row keeps it from being reported. A later line with the
    /// same key replaces the value of an earlier one.
    /// </summary>
    private static readonly Dictionary<string, Action<Edition, Definition, Node>> Fields = new()
    {
        ["asset"] = (_, it, line) => it[Property.RootAsset] = line.Value,
        ["needs"] = (edition, it, line) => it[Property.RootRequirements] = edition.Conditions(line),
        ["most"] = (_, it, line) => it[it.Group == Group.Resource ? Property.ResourceStockMaxLimit : Property.RootLimit] = line.Number,
        ["lends now"] = (edition, it, line) => it[Property.RootLoans] = edition.Gains(line),
        ["text"] = (edition, it, line) => edition.texts.Say($"{it[Property.RootLocalizationTag]}_description", line),
        ["hint"] = (edition, it, line) => edition.texts.Say($"{it[Property.RootLocalizationTag]}_hint", line),
        ["category"] = (_, it, line) =>
            it[it.Group == Group.Resource ? Property.ResourceResourceCategoryDefinitions : Property.OfferOfferCategoryDefinitions] =
                Names(line),

        ["kept in"] = (_, it, line) => it[Property.RootRepositoryDefinitions] = Names(line),
        ["worth"] = (_, _, _) => { },
        ["share of"] = (_, it, line) =>
        {
            // Just two names are accepted: "joy in folk" puts joy above and folk below the line of
            // the fraction.
            var parts = line.Value.Split(" in ") is [var above, var below] ? (above, below) : throw line.Fault("is not \"joy in folk\"");
            it[Property.ResourceNumeratorResource] = new Reference(parts.above, line);
            it[Property.ResourceDenominatorResource] = new Reference(parts.below, line);
        },
        ["parts"] = (_, it, line) => it[Property.CategorySubCategories] = Names(line),
        ["takes off"] = (_, it, line) => it[Property.BoosterBoostFactor] = line.Number / 100.0,
        ["lasts"] = (_, it, line) => it[Property.TimerDuration] = Words.Seconds(line.Value, line),
        ["watches"] = (_, it, line) => it[Property.RequirementObserveDefinitions] = Names(line),
        ["with"] = (edition, it, line) => it[Property.RequirementSubRequirements] = edition.Conditions(line),
        ["only in"] = (_, it, line) => it[Property.RequirementObserveFilterInsideRepositories] = Names(line),
        ["at least"] = (_, it, line) => it[Property.RequirementObserveMinimumAmount] = line.Number,
        ["at most"] = (_, it, line) => it[Property.RequirementObserveMaximumAmount] = line.Number,
        ["property"] = (_, it, line) => it[Property.RequirementObservePropertyId] =
            Enum.TryParse<Property>(line.Value, out var number) ? (long)number : throw line.Fault("is no property"),

        ["pays"] = (_, it, line) =>
        {
            // Fills the same two properties as Gain does, but on a reward that has its own name,
            // so lines such as "lends" can refer to it by that name.
            var (count, thing) = Words.Amount(line.Value, line);
            it[Property.RewardGainDefinition] = new Reference(thing, line);
            it[Property.RewardGainAmount] = count;
        },
        ["hidden"] = (_, it, _) => it[Property.RewardIsInternal] = true,
        ["one of"] = (edition, it, line) => it[Property.RewardSubRewards] = edition.Weighted(line),

        ["sells"] = (_, it, line) =>
        {
            // Takes a count as well as a thing, whereas the offers made for buildings set just the
            // thing.
            var (count, thing) = Words.Amount(line.Value, line);
            it[Property.OfferOfferedDefinition] = new Reference(thing, line);
            it[Property.OfferOfferedAmount] = count;
        },
        ["from"] = (_, it, line) => it[Property.OfferOfferOwnerDefinitions] = Names(line),
        ["cost"] = (edition, it, line) => it[Property.OfferOfferChargeDefinitions] = edition.Prices(line),
        ["also"] = (edition, it, line) => it[Property.OfferOfferExecutedRewards] = edition.Gains(line),

        ["size"] = (_, it, line) =>
        {
            // "2 x 3" is a width of 2 and a depth of 3. The numbers are kept as long because Looks
            // casts them to long, and a stored int would fail there.
            if (line.Value.Split(" x ") is not [var width, var depth] || !long.TryParse(width, out long x)
                || !long.TryParse(depth, out long z))
            {
                // Thrown before anything is set, so a bad size never leaves one side filled in.
                throw line.Fault("is no size such as \"2 x 2\"");
            }

            (it[Property.TileObjectDimensionTileWidth], it[Property.TileObjectDimensionTileDepth]) = (x, z);
        },
        ["built in"] = (_, it, line) => it[Property.TileObjectConstructTimeDuration] = Words.Seconds(line.Value, line),
        ["lends"] = (edition, it, line) => it[Property.TileObjectConstructFinishRewardLoans] = edition.Gains(line),
        ["leaves"] = (edition, it, line) => it[Property.TileObjectDestructFinishRewards] = edition.Gains(line),
    };

    /// <summary>
    /// The entry for one block; afterwards its definitions exist and its faults are noted.
    /// </summary>
    private void Make(Node node)
    {
        // Without a maker nothing in the block can be read, so this throws, while a line without
        // meaning is merely noted.
        if (!Kinds.TryGetValue(node.Kind, out var make))
            throw node.Fault($"\"{node.Kind}\" is none of {string.Join(", ", Kinds.Keys)}");
        // The block itself is marked as used before its maker sees it.
        make(this, node.Use());
        // This has to come after the maker, which takes its own lines as it goes. The faults are
        // gathered instead of thrown, so one run shows all stray lines of the block.
        foreach (var line in node.Unused)
            faults.Add(line.Fault($"means nothing for a {node.Kind}").Message);
    }

    /// <summary>
    /// Gives back a maker that does no more than Begin under the name of the block. Kinds without a
    /// family get None.
    /// </summary>
    private static Action<Edition, Node> Plain(Group group, Family family = Family.None) =>
        (edition, node) => edition.Begin(group, family, node.Name, node);

    /// <summary>A definition with its name, picture, text and all fields that mean the same everywhere.</summary>
    private Definition Begin(Group group, Family family, string name, Node node)
    {
        // The definition is added under its name first, and everything after this changes that
        // same object.
        var definition = Add(group, name, node, family);
        // The picture is named after the definition unless an "asset" line says otherwise: "old
        // mill/2" gives "old_mill_2".
        definition[Property.RootAsset] = name.Replace(' ', '_').Replace('/', '_');
        // The model is copied before Fill, so that the block's own lines win over what was copied.
        if (node.Find("like") is { } like)
            definition.CopyFrom(Get(like.Value, like));
        // The tag must be there before Fill runs, because "text" and "hint" build their keys from
        // it, such as the tag followed by "_description". A block without a text of its own sets
        // no tag here.
        if (node.Value.Length > 0)
            definition[Property.RootLocalizationTag] = texts.Say(name, node);
        // Comes last, so a line in the block has the final word over the default picture and the
        // model.
        Fill(definition, node);
        return definition;
    }

    /// <summary>
    /// Also called for the steps of a building, which pass through no Begin. Lines without a row,
    /// such as "makes" or "creature", stay unused, so the maker can still read them later; those
    /// nobody takes are reported by Make.
    /// </summary>
    private void Fill(Definition definition, Node node)
    {
        // The list is fixed first, because Use changes which lines count as unused while the loop
        // runs.
        foreach (var line in node.Unused.ToList())
        {
            // The line is marked as used before its setter runs.
            if (Fields.TryGetValue(line.Key, out var fill))
                fill(this, definition, line.Use());
        }
    }

    /// <summary>
    /// Each part is an amount and its weight, and the pairs keep the order of the line. The weights
    /// are stored as written and need not add up to anything.
    /// </summary>
    private List<(Reference, double)> Weighted(Node line) => Words.List(line.Value).Select(part =>
    {
        // Looks for the last " x", so a thing with " x" in its name can still be weighed.
        int end = part.LastIndexOf(" x", StringComparison.Ordinal);
        // "1 pearls x5" is cut at 8 into "1 pearls" and 5. A place of 0 would leave no amount and
        // -1 means no weight, so both are faults. The amount goes through Gain, so it may also be
        // a known reward's name.
        return end > 0 && double.TryParse(part[(end + 2)..], out double weight)
            ? (Gain(part[..end], line), weight)
            : throw line.Fault($"\"{part}\" has no weight such as \"1 pearls x5\"");
    }).ToList();
}
