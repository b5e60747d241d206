using Vorn.Model;

namespace ContentTool;

/// <summary>Half a year of play by the real rules, without a gem spent but for the two that are given to try.</summary>
internal sealed class GameCanBePlayedThrough : IContentRule
{
    private const int Days = 200, FirstHour = 60, LevelOfFirstHour = 5, IdleCoins = 500_000, FirstWeeks = 45, QuietDays = 8;

    public IEnumerable<string> Faults(string folder)
    {
        var content = Content.Current;
        using var game = new SimulatedGame(content, seed: 1);
        var report = new PlayReport(game);
        report.Run(Days, TimeSpan.FromMinutes(5));

        foreach (string error in SimulatedGame.Errors.Distinct())
            yield return $"The rules: {error}";
        foreach (var quest in content.Definitions.Quests.Entries.Where(quest => quest.Family != Family.QuestAchievement)
            .Except(report.Quests.Keys))
        {
            yield return content.Fault(quest, $"is not finished after {Days} days");
        }

        foreach (var building in content.Definitions.TileObjects.Entries.Where(building => !CanBeHad(building, game)))
            yield return content.Fault(building, $"can't be reached after {Days} days");
        var days = report.Quests.Values.Distinct().Order().ToList();
        foreach (var (day, next) in days.Zip(days.Skip(1))
            .Where(pause => pause.First < FirstWeeks && pause.Second - pause.First > QuietDays))
        {
            yield return $"Nobody tells anything new between the days {day} and {next}";
        }

        if (game.Stock("coins") > IdleCoins)
            yield return $"There is nothing left to buy: {game.Stock("coins")} coins lie idle after {Days} days";
        if (report.Levels.Count < LevelOfFirstHour || report.Levels[LevelOfFirstHour - 1] > FirstHour)
            yield return $"Level {LevelOfFirstHour} takes longer than the first hour";
        if (report.DullMinutes.Count(minute => minute < 30) > 2)
            yield return $"In the first half hour there is nothing to do in the minutes {string.Join(", ", report.DullMinutes)}";
        for (int level = 3; level < report.Levels.Count; level++)
        {
            if (report.Levels[level] - report.Levels[level - 1] > 3 * Math.Max(5, report.Levels[level - 1] - report.Levels[level - 2]))
                yield return $"Level {level + 1} takes more than three times as long as level {level}: {string.Join(' ', report.Levels)}";
        }
    }

    /// <summary>Festive days come and go; whatever else is for sale opens at some time, and its price can be earned.</summary>
    private static bool CanBeHad(TileObjectDefinition building, SimulatedGame game)
    {
        var ways = game.World.Definitions.Offers.Entries
            .Where(offer => offer.OfferedDefinition == building && offer.Family is Family.OfferShop or Family.OfferConstruct).ToList();
        var locks = ways.SelectMany(offer => offer.Requirements).Concat(building.Requirements);
        return ways.Count == 0 || locks.Any(condition => condition.ObserveDefinitions.Any(it => it is CampaignDefinition))
            || building.FulfilsAllRequirements(game.World)
                && ways.Exists(offer => offer.FulfilsAllRequirements(game.World) && offer.OfferChargeDefinitions.All(IsKnown));

        bool IsKnown(ChargeDefinition charge) => game.World.Roots.GetEntriesByDefinition(charge.FeeDefinitionId, true)
            .Any(item => item is not ResourceItem resource || resource.StockTotalIncreasedAmount >= charge.FeeAmount);
    }
}
