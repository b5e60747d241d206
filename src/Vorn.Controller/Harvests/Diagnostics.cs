using System.Xml.Linq;
using Common.Logging;

namespace Tormelin;

/// <summary>Reports for those who balance the game; the game itself writes none.</summary>
public static class Diagnostics
{
    /// <summary>
    /// Lists what repairs cost of each producing building in the shop: of itself, and on average with all the buildings
    /// that it can become.
    /// </summary>
    /// <param name="translate">Gives the text of a tag.</param>
    /// <returns>False if the content lacks a price; then the log says which, and nothing is written.</returns>
    public static bool WriteHarvestBuildingsRepair(
        string path, DefinitionManager content, Func<string, string> translate)
    {
#pragma warning disable CA1031 // whatever is wrong with the content or the file belongs into the log
        try
        {
            var lines = content.Offers.GetEntriesByFamily(Family.OfferShop)
                .Select(offer => offer.OfferedDefinition).OfType<HarvestBuildingDefinition>()
                .Where(building => !building.GetOwningOffersByFamily(Family.OfferRepair).IsEmpty)
                .Select(building => Describe(building, translate).ToString());
            string[] report = ["""<?xml version="1.0"?>""", "<TileObjects>", .. lines, "</TileObjects>"];
            File.WriteAllText(path, string.Concat(report.Select(line => line + '\n')));
            return true;
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return false;
        }
#pragma warning restore CA1031
    }

    private static XElement Describe(HarvestBuildingDefinition building, Func<string, string> translate)
    {
        var levels = GetUpgrades(building);
        return new(
            "TileObject",
            new XAttribute("name", translate(building.LocalizationTag)),
            new XAttribute("limit", building.Limit),
            new XAttribute("repair_costs", RepairFee(building)),
            new XAttribute("repair_boost", BoostFee(building)),
            new XAttribute("min_level", GetMinimumLevel(building)),
            new XAttribute("repair_costs_average", Average(levels, RepairFee)),
            new XAttribute("repair_boost_average", Average(levels, BoostFee)));
    }

    /// <summary>The building and, level by level, what it becomes.</summary>
    private static List<HarvestBuildingDefinition> GetUpgrades(HarvestBuildingDefinition building)
    {
        var levels = new List<HarvestBuildingDefinition> { building };
        while (levels[^1].GetOwningOffersByFamily(Family.OfferConstruct) is [var upgrade, ..])
        {
            if (upgrade.OfferedDefinition is not HarvestBuildingDefinition next)
                throw new InvalidOperationException($"{levels[^1]} becomes something that needs no repair: {upgrade}");
            if (levels.Contains(next))
                break;
            levels.Add(next);
        }

        return levels;
    }

    private static long RepairFee(HarvestBuildingDefinition building) =>
        GetFee(building, Family.OfferRepair, KnownIds.SoftCurrency);

    private static long BoostFee(HarvestBuildingDefinition building) =>
        GetFee(building, Family.OfferBoostRepair, KnownIds.HardCurrency);

    private static long GetFee(HarvestBuildingDefinition building, Family family, uint feeId) =>
        building.GetOwningOffersByFamily(family).FirstOrDefault()?.OfferChargeDefinitions
            .FirstOrDefault(charge => charge.FeeDefinitionId == feeId)?.FeeAmount
        ?? throw new InvalidOperationException($"{building} has no {family} that costs {feeId}");

    private static long Average(List<HarvestBuildingDefinition> levels, Func<HarvestBuildingDefinition, long> getFee) =>
        (long)((float)levels.Sum(getFee) / levels.Count);

    private static long GetMinimumLevel(HarvestBuildingDefinition building) => building.Requirements
        .FirstOrDefault(requirement => requirement.ObserveDefinitionsIds.Contains(KnownIds.PlayerLevel))
        ?.ObserveMinimumAmount ?? 0;
}
