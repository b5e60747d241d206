/*
 * Times what changes cost a grown world, and what it costs afterwards to ask all quests and farms
 * about their state. Grow builds that world once, and the three measurements run on it in turn,
 * each leaving its changes to the next. Lap 0 is the change with its commit, lap 1 the answers.
 */
using Common.Mvc;
using Vorn.Model;

namespace Bench;

/// <summary>The questions that 80 quests and 500 buildings ask of a world with a long past.</summary>
internal static class WorldBench
{
    private const uint Farm = 1000;

    public static void Run()
    {
        var (player, farms) = Grow();
        var content = player.ItemManager.Definitions;
        Measure("nothing has changed", () => { });
        Measure("a harvest in every frame", () =>
        {
            farms[0].ProduceRewardedCount++;
            player.Commit();
        });
        // One building is created and one archived, so the number of live ones stays the same
        // while the past grows with each frame. The farms array is not updated and keeps asking
        // the same 500.
        Measure("a building comes and another goes in every frame", () =>
        {
            player.Create<HarvestBuildingItem>(content.Roots[Farm]!);
            player.Archive(player.ItemManager.HarvestBuildings.First!);
            player.Commit();
        });

        void Measure(string how, Action change)
        {
            var watch = new Stopwatches(2);
            int fulfilled = 0;
            watch.Run(() =>
            {
                change();
                watch.Lap(0);
                foreach (var task in content.Tasks.Entries)
                    fulfilled += task.IsCompleted(player.ItemManager, 1) ? 1 : 0;
                foreach (var farm in farms)
                    fulfilled += farm.CalculateCurrentProductionRatio(player.ItemManager.CurrentTick) < 1 ? 1 : 0;
                watch.Lap(1);
            });
            Console.WriteLine(
                $"{how}: {watch.Median(0):0} for the change, {watch.Median(1):0} for the answers, "
                + $"{watch.AllocatedPerFrame:0} bytes allocated");
        }
    }

    private static (PlayerProxy Player, HarvestBuildingItem[] Farms) Grow()
    {
        var content = new DefinitionManager();
        JsonMapper.LoadList(content, new Dictionary<string, string>
        {
            ["40"] = $"[{string.Join(',', Enumerable.Range(1, 80).Select(Task))}]",
            ["53"] = $"[{string.Join(',', Enumerable.Range(0, 50).Select(i => $$"""{"i":{{Farm + i}},"P59":60}"""))}]",
        });
        var player = new PlayerProxy(new(content), new(), 100);
        new MvcHandler().Model.RegisterProxy(player);
        // A fixed date, set before the first building is created, makes the world's time the same
        // in every run.
        player.UpdateTick(new DateTime(2026, 1, 1).Ticks);

        // Of 10,500 buildings the first 500 stay, ten of each kind, and the other 10,000 are
        // archived as the long past.
        var farms = new HarvestBuildingItem[10_500];
        for (int i = 0; i < farms.Length; i++)
            farms[i] = player.Create<HarvestBuildingItem>(content.Roots[Farm + (uint)(i % 50)]!)!;
        foreach (var harvested in farms[500..])
            player.Archive(harvested);
        player.Commit();
        return (player, farms[..500]);
    }

    // Half of the tasks count buildings, the other half harvests.
    private static string Task(int i) =>
        $$"""{"i":{{i}},"P115":[{{Farm + (i % 50)}}],"P114":{{(i % 2) * 98}},"P113":1}""";
}
