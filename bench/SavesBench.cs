/*
 * Times the saving of a world with 2,000 buildings to a temporary folder. The constructor hangs
 * the player, the rules and the saving module on one MvcHandler, so the measurements drive
 * everything by commands through it. Full saves are forced and awaited one at a time; after that
 * the same frame loop runs twice, without requests for a save and with one in every tenth frame,
 * so that the two printed lines can be compared.
 */
using System.Diagnostics;
using Common.Mvc;
using Vorn.Controller;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>What saving a world of 2,000 items takes, and what the frame notices of it.</summary>
internal sealed class SavesBench : IDisposable
{
    private const int Items = 2000, Kinds = 50, Saves = 50, Frames = 2000;
    private const uint FirstBuilding = 1000;

    private readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;
    private readonly MvcHandler mvc = new();
    private readonly ProgressManager manager;
    private readonly ProgressModule saving;
    private readonly PlayerProxy player;

    private SavesBench()
    {
        var definitions = new DefinitionManager();
        JsonMapper.LoadList(definitions, new Dictionary<string, string>
        {
            ["3"] = """[{"i":12},{"i":100}]""",
            ["53"] = $"[{string.Join(',', Enumerable.Range(0, Kinds).Select(kind => $$"""{"i":{{FirstBuilding + kind}}}"""))}]",
        });
        player = new PlayerModule(mvc, new(definitions), null, new(), () => TimeProvider.System.GetUtcNow().UtcTicks,
            KnownIds.PlayerLevel).PlayerProxy;
        _ = new BehaviourModule(mvc, null);
        manager = new(new(1), new(), new FileSystemProgressIO(4, 2, new(folder)));
        saving = new(mvc, PlayerProxy.ID, manager, player.ItemManager);
        new ProgressLoadBehaviour(mvc).Tick(mvc, new ProgressBehaviourActor(null), null);
        // Going round the 50 definitions books 40 buildings of each: item 49 has definition 1049,
        // and item 50 starts again at 1000.
        for (uint item = 0; item < Items; item++)
            mvc.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = FirstBuilding + (item % Kinds), Amount = 1 });
        Change(Items);
    }

    public static void Run()
    {
        using var game = new SavesBench();
        game.MeasureFullSaves();
        game.MeasureFrames("without saves", 0);
        game.MeasureFrames("a save every 10 frames", 10);
    }

    public void Dispose()
    {
        // The saving module goes first, because the progress files lie in the folder that is
        // deleted next.
        saving.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void MeasureFullSaves()
    {
        // Both times of a round count from the same start: a capture ends when the command
        // returns, a save when the flush does. A save therefore contains its capture.
        double[] captures = new double[Saves], saves = new double[Saves];
        for (int save = 0; save < Saves; save++)
        {
            long start = Stopwatch.GetTimestamp();
            mvc.Controller.ExecuteCommand(new ProgressStartAdoptionNotification());
            captures[save] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // Waits without a time limit, so a slow disk lengthens the measured save instead of
            // cutting it short.
            manager.Flush(ProgressSource.Local, Timeout.InfiniteTimeSpan);
            saves[save] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        // The first save stands alone because it also pays for all that runs for the first time.
        // It is left out of the worst save below, but not out of the medians.
        Console.WriteLine($"the first full save: {saves[0]:0.0} ms, {captures[0]:0.0} ms of them with the world held");
        Console.WriteLine($"a full save: {saves.Order().ElementAt(Saves / 2):0.0} ms, {saves.Skip(1).Max():0.0} ms at worst; "
            + $"{captures.Order().ElementAt(Saves / 2):0.0} ms of them with the world held");
    }

    /// <summary>In every frame the rules change ten buildings, and commit; the saving thread does its work beside them.</summary>
    private void MeasureFrames(string how, int framesPerSave)
    {
        mvc.Controller.ExecuteCommand(new ProgressStartupNotification());
        double[] times = new double[Frames];
        for (int frame = 0; frame < Frames; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            player.Lock();
            Change(10);
            // The changes are committed while the lock is still held.
            player.Commit();
            player.Unlock();
            // With framesPerSave at 0 the first test ends the condition, so there is no division
            // by zero. With 10, frames 0, 10 and so on up to 1990 ask for an immediate save, 200
            // in all.
            mvc.Controller.ExecuteCommand(new ProgressPushScoreNotification
            {
                Weight = framesPerSave > 0 && frame % framesPerSave == 0 ? ProgressScoreWeight.Immediate : ProgressScoreWeight.None,
            });
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            // The pause comes after the time was taken, so it adds nothing to the frame but leaves
            // the saving thread time to work.
            Thread.Sleep(2);
        }

        // Once sorted, index 1000 is the median and index 1980 the time that only 19 frames may
        // exceed.
        Array.Sort(times);
        Console.WriteLine(
            $"a frame, {how}: {times[Frames / 2]:0.000} ms, {times[Frames * 99 / 100]:0.000} ms in one of a "
                + $"hundred, {times[^1]:0.00} ms at worst");
    }

    private void Change(int count)
    {
        long now = TimeProvider.System.GetUtcNow().UtcTicks;
        var buildings = player.ItemManager.HarvestBuildings.GetSnapshot();
        for (int change = 0; change < count; change++)
        {
            // Buildings are drawn with repetition, so one may be changed twice in a call and
            // another not at all.
            var building = buildings[Random.Shared.Next(buildings.Length)];
            (building.PositionTileX, building.PositionTileZ, building.ProduceTimeStart, building.ProduceTimeFinish) =
                (change, -change, now, now + 1000);
            building.ConstructTimeFinished = now;
        }
    }
}
