using System.Globalization;
using System.Text.RegularExpressions;
using Vorn.Model;

namespace ContentTool;

/// <summary>Quests, achievements and levels: all count what the player does.</summary>
internal sealed partial class Edition
{
    /// <summary>What is counted for a verb. "own" counts what is there, "finish" and the like count stamps.</summary>
    private static readonly Dictionary<string, Property> Verbs = new()
    {
        ["own"] = Property.None,
        ["begin"] = Property.TileObjectConstructStartRewarded,
        ["build"] = Property.TileObjectConstructInitialTimeFinished,
        ["grant"] = Property.ResourceStockTotalIncreasedAmount,
        ["spin"] = Property.ResourceStockTotalDecreasedAmount,
        ["upgrade"] = Property.TileObjectConstructTimeFinished,
        ["restore"] = Property.TileObjectConstructTimeFinished,
        ["visit"] = Property.HarvestBuildingProduceRewarded,
        ["harvest"] = Property.HarvestBuildingProduceRewardedCount,
        ["gain"] = Property.ResourceStockTotalIncreasedAmount,
        ["spend"] = Property.ResourceStockTotalDecreasedAmount,
        ["reach"] = Property.ResourceStockPeakAmount,
        ["clear"] = Property.TileObjectDestructTimeFinished,
        ["explore"] = Property.PlayfieldZoneUnlockRewarded,
        ["accept"] = Property.QuestQuestTimeStart,
        ["serve"] = Property.DemandDemandExecutedCount,
        ["hurry-building"] = Property.TileObjectConstructBoostedCount,
        ["hurry-work"] = Property.HarvestBuildingProduceBoostedCount,
        ["move"] = Property.TileObjectPlacedOnPlayfieldCount,
        ["repair"] = Property.TileObjectRepairTimeFinishedCount,
    };

    /// <summary>Time stamps can be told from earlier ones. What only adds up, or lies in store, counts all history.</summary>
    private static readonly string[] Stamped = ["begin", "build", "upgrade", "restore", "visit", "clear", "explore", "accept"];

    private readonly List<(string Tag, string Verb, string Thing)> taskTexts = [];

    /// <summary>
    /// Quests stand in the big book. Errands are told in the street by somebody who walks there; nobody has to accept them.
    /// </summary>
    private void MakeQuest(Node node)
    {
        string name = $"quest {node.Name}";
        bool isErrand = node.Kind == "errand";
        var who = node.Need("who");
        var quest = Add(Group.Quest, name, node, isErrand ? Family.QuestNpc : Family.QuestStory);
        quest[Property.RootAsset] = $"quest_{who.Value}";
        quest[Property.RootLocalizationTag] = texts.Say(name, node);
        texts.SayAll($"{Texts.Tag(name)}_description", node.All("says").ToList());
        if (node.Find("after") is { } after)
        {
            quest[Property.QuestQuestFinishedDependencies] =
                Words.List(after.Value).Select(other => new Reference($"quest {other}", after)).ToList();
        }

        if (node.All("thanks").ToList() is [_, ..] thanks)
        {
            quest[Property.QuestQuestLocalizationOutroTag] = $"{Texts.Tag(name)}_outro";
            texts.Repeat($"{name} outro", name, node);
            texts.SayAll($"{Texts.Tag(name)}_outro_description", thanks);
        }
        quest[isErrand ? Property.QuestQuestOwnerDefinitions : Property.QuestQuestCategoryDefinitions] =
            Names(isErrand ? who : node.Need("chapter"));
        quest[Property.QuestAwaitsConfirmation] = isErrand || node.Find("asks") is not null;
        quest[Property.QuestQuestSuccessRewards] = Gains(node.Need("reward"));
        if (node.Find("gift") is { } gift)
            quest[Property.QuestQuestFirstStartRewards] = Gains(gift);
        if (node.Find("needs") is { } needs)
            quest[Property.RootRequirements] = Conditions(needs);
        int number = 0;
        quest[Property.QuestQuestObserveTasks] =
            node.All("task").Select(line => MakeTask($"{name} task {++number}", line, Family.TaskRequired)).ToList();
    }

    /// <summary>"build 2 henyard01", "own 4 path01", "visit bakery01 since start", "deliver 24 carrot".</summary>
    private Reference MakeTask(string name, Node line, Family family, string? tag = null)
    {
        var match = TaskForm().Match(line.Value);
        string verb = match.Groups["verb"].Value;
        bool delivers = verb == "deliver";
        if (!match.Success || !delivers && !Verbs.ContainsKey(verb))
            throw line.Fault($"is not \"VERB NUMBER THING\" with one of {string.Join(", ", Verbs.Keys)}, deliver");
        if (match.Groups["since"].Success && !Stamped.Contains(verb))
            throw line.Fault($"\"since start\" goes only with {string.Join(", ", Stamped)}");
        long count = match.Groups["count"].Value is { Length: > 0 } digits
            ? long.Parse(digits.Replace(",", ""), CultureInfo.InvariantCulture)
            : 1;
        string[] things = match.Groups["things"].Value.Split(" or ");
        bool isOneLand = verb == "explore" && things is [not "lands"];
        var task = Add(Group.Task, name, line, delivers ? Family.TaskOffer : family);
        task[Property.RequirementObserveMinimumAmount] = count;
        if (delivers)
        {
            foreach (string thing in things)
            {
                var offer = Add(Group.Offer, $"{name} gives {thing}", line, Family.OfferQuestTask);
                offer[Property.OfferOfferOwnerDefinitions] = new List<Reference> { new(name, line) };
                offer[Property.OfferOfferChargeDefinitions] = new List<Reference> { Pay(count, thing, line) };
            }
            // The task is done by one delivery, however much that is.
            task[Property.RequirementObserveMinimumAmount] = 1L;
        }
        else
        {
            task[Property.RequirementObserveDefinitions] = things.SelectMany(thing => AllLevels(thing, line)).ToList();
            task[Property.RequirementObservePropertyId] = Verbs[verb] == Property.None ? null : (long)Verbs[verb];
            task[Property.TaskIsFutureCheck] = match.Groups["since"].Success;
            // The shop sells deeds, not lands, of a building only the first level, and no birds but their aviary.
            string[] wares = isOneLand ? []
                : verb == "upgrade" ? [things[0].Split('/')[0]]
                : cages.TryGetValue(things[0], out string? cage) ? [cage]
                : things;
            string? tab = isOneLand ? "deeds" : tabs.ContainsValue(wares[0]) ? wares[0] : tabs.GetValueOrDefault(wares[0]);
            // The castle is not for sale; but it always stands, so that its upgrade never leads to this tab.
            if (verb == "upgrade")
                tab ??= "homes";
            if (tab is not null && verb is "begin" or "build" or "own" or "explore" or "upgrade")
            {
                task[Property.TaskLinkedShopDefinition] = new Reference("shop_market", line);
                task[Property.TaskLinkedCategoryDefinition] = new Reference(tab, line);
            }
            task[Property.TaskHighlightOffers] = wares.Select(ware => $"buy {ware}").Where(byName.ContainsKey)
                .Select(offer => new Reference(offer, line)).ToList();
        }
        if (line.Find("text") is { } text)
            tag = texts.Say(name, text);
        if (tag is null)
        {
            string said = verb == "build" && count > 1 ? "build several" : verb;
            string pattern = isOneLand ? "explore land" : things[0].Contains('/') ? "upgrade" : said;
            taskTexts.Add((tag = Texts.Tag($"task {said} {things[0]}"), pattern, things[0]));
        }
        task[Property.RootLocalizationTag] = tag;
        return new Reference(name, line);
    }

    /// <summary>
    /// A building stands for its higher levels too, a shop's tab for all that it sells, "lands" for all that can be bought. Patches are
    /// left out of their tab: each harvest puts a new one in the plant's place, and nobody has built that.
    /// </summary>
    private List<Reference> AllLevels(string thing, Node line)
    {
        if (thing == "lands")
            return All(one => one.Group == Group.Zone && one[Property.PlayfieldZoneUnlockRewards] is not null);
        if (thing == "upgrades")
            return All(one => one.IsTileObject && one.Name.Contains('/'));
        // Quests may ask for later ones.
        if (thing.StartsWith("quest ", StringComparison.Ordinal))
            return [new Reference(thing, line)];
        var first = Get(thing, line);
        if (first.Group == Group.Category)
        {
            return All(
                one => one.IsTileObject && one.Family != Family.IdleBuildingPatch
                    && tabs.GetValueOrDefault(one.Name.Split('/')[0]) == thing);
        }

        if (!first.IsTileObject)
            return [new Reference(thing, line)];
        string family = thing.Split('/')[0];
        long level = (long)(first[Property.TileObjectBuildingLevel] ?? 1L);
        return All(
            one => one.IsTileObject && one.Name.Split('/')[0] == family && (long)(one[Property.TileObjectBuildingLevel] ?? 1L) >= level);

        List<Reference> All(Func<Definition, bool> isMeant) => all.Where(isMeant).Select(one => new Reference(one.Name, line)).ToList();
    }

    private void MakeAchievement(Node node)
    {
        string name = $"achievement {node.Name}";
        var quest = Add(Group.Quest, name, node, Family.QuestAchievement);
        quest[Property.RootAsset] = $"achievement_{node.Name}";
        quest[Property.RootLocalizationTag] = texts.Say(name, node);
        texts.Repeat($"{name} title", name, node);
        texts.Say($"{name} description", node.Need("text"));
        var tiers = new List<Reference>();
        foreach (var tier in node.All("tier"))
        {
            var task = MakeTask($"{name} tier {tiers.Count + 1}", tier, Family.TaskAchievement, Texts.Tag(name));
            byName[task.Name][Property.TaskFinishRewards] = Gains(tier.Need("reward"));
            tiers.Add(task);
        }
        quest[Property.QuestQuestObserveTasks] = tiers;
    }

    /// <summary>The levels are an achievement too: each task is the experience of the next one.</summary>
    private void MakeLevels(Node node)
    {
        var quest = Add(Group.Quest, "levels", node, Family.QuestAchievement);
        quest[Property.RootAsset] = "achievement_collect-xp";
        quest[Property.RootLocalizationTag] = texts.Say("levels", node);
        quest[Property.QuestIsQuestHidden] = true;
        var tasks = new List<Reference>();
        foreach (var level in node.Children.Where(line => line.Kind == "level"))
        {
            var task = Add(Group.Task, $"level {level.Name}", level.Use(), Family.TaskAchievement);
            task[Property.RequirementObserveDefinitions] = new List<Reference> { new("xp", level) };
            task[Property.RequirementObserveMinimumAmount] = level.Number;
            task[Property.TaskFinishRewards] = new List<Reference>(
                [.. Gains(level.Need("reward")), Gain(1, "level", level, hidden: true), Gain(1, "meter_worldlevel", level, hidden: true)]);
            task[Property.RootLocalizationTag] = Texts.Tag($"level {level.Name}");
            taskTexts.Add((Texts.Tag($"level {level.Name}"), "level", level.Name));
            taskTexts.Add((Texts.Tag($"level {level.Name} title"), "level", level.Name));
            texts.Say($"level {level.Name} description", level.Need("text"));
            tasks.Add(new Reference(task.Name, level));
        }
        quest[Property.QuestQuestObserveTasks] = tasks;
    }

    /// <summary>Most tasks need no text of their own: "Build: Hen yard" is made of two words that have been translated.</summary>
    private void MakeTaskTexts()
    {
        foreach (var (tag, verb, thing) in taskTexts.Distinct())
            texts.Compose(tag, Texts.Tag($"task {verb}"), thing, byName.GetValueOrDefault(thing)?[Property.RootLocalizationTag] as string);
    }

    [GeneratedRegex(@"^(?<verb>[a-z-]+) (?:(?<count>[\d,]+) )?(?<things>.+?)(?<since> since start)?$")]
    private static partial Regex TaskForm();
}
