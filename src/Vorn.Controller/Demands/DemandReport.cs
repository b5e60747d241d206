using System.Globalization;

namespace Vorn.Controller;

/// <summary>A report for those who balance the customers' orders; the game itself writes none.</summary>
public static class DemandReport
{
    private const int FirstLevel = 7;
    private const int LastLevel = 40;
    private const int OrdersPerLevel = 50;

    /// <summary>Draws orders for players of each level, and tells how good a reward they would earn.</summary>
    public static void WriteDebugBalancingData(DefinitionManager content, string path = "examples.txt")
    {
        var definition = content.Demands.Entries.First(order => order.Family != Family.DemandCustom);
        var thresholds = definition.DemandExecuteRewards.Values;
        using var file = new StreamWriter(path);
        file.WriteLine("EXAMPLES");
        for (int level = FirstLevel; level <= LastLevel; level++)
        {
            file.WriteLine();
            file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"LEVEL {level}"));
            var generator = new DemandGenerator(definition, new(content), level);
            for (int order = 0; order < OrdersPerLevel; order++)
            {
                double score = generator.Simulate(new());
                int rank = thresholds.Count(threshold => threshold < score);
                file.WriteLine(string.Create(
                    CultureInfo.InvariantCulture, $" -> Score: {rank}/{thresholds.Count}, {score:0.#}"));
            }
        }
    }
}
