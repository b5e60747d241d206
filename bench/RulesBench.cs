/*
 * Builds a world out of made-up definitions and drives its rules without a scene or a window. The
 * constructor registers the modules and books the stock, Start attaches the behaviours, and Frame
 * then moves the time on and updates the handlers; Start has to come before the first Frame. Run
 * measures this with different limits on jobs per frame, and then one frame that spans two weeks.
 * All parts of a world read the time from the field now, which only Frame changes.
 */
using System.Diagnostics;
using Common.Mvc;
using Vorn.Controller;
using Vorn.Model;

namespace Bench;

/// <summary>A grown world at work: 500 producing buildings, 80 quests and 3 orders, frame by frame and after an absence.</summary>
internal sealed class RulesBench : IDisposable
{
    private const int Buildings = 500, Kinds = 50, Quests = 80, Orders = 3;
    /// <summary>
    /// Tasks take 300 to 379, quests 400 to 479, orders 500 to 502 and buildings 1000 to 1049. Book
    /// knows a definition by its id alone, so these ranges must not run into each other when the
    /// counts grow.
    /// </summary>
    private const uint Land = 17, Zone = 21, FirstTask = 300, FirstQuest = 400, FirstOrder = 500, FirstBuilding = 1000;

    private readonly MvcHandler mvc = new();
    private readonly UpdateHandler frames = new();
    private readonly FrameWorkerPool rules;
    private readonly PlayerProxy player;
    /// <summary>
    /// The time in ticks starts at a fixed date, so the runs do not depend on the day they are
    /// made.
    /// </summary>
    private long now = new DateTime(2026, 1, 1).Ticks;

    private RulesBench(int jobsPerFrame)
    {
        rules = new(jobsPerFrame);
        // The player's module comes first, as the ones after it refer to its proxy by ID. It gets
        // the time as a function, not a value, and so sees each later change of now.
        player = new PlayerModule(mvc, new(LoadContent()), frames, new(), () => now, KnownIds.PlayerLevel).PlayerProxy;
        _ = new PlayfieldModule(mvc, PlayerProxy.ID);
        _ = new QuestModule(mvc, PlayerProxy.ID);
        _ = new TimerModule(mvc, frames);
        _ = new DemandModule(mvc, PlayerProxy.ID);
        _ = new OfferModule(mvc, PlayerProxy.ID);
        _ = new BehaviourModule(mvc, rules);

        // The level, the zone and the land are booked before the buildings. The loop at the end
        // takes the first playfield, so one must exist by then.
        Book(KnownIds.PlayerLevel, 5);
        Book(Zone);
        Book(Land);
        // 500 buildings of 50 kinds are ten of each: numbers 0, 50, 100 and so on all book the id
        // 1000.
        for (uint i = 0; i < Buildings; i++)
            Book(FirstBuilding + (i % Kinds));
        for (uint i = 0; i < Quests; i++)
            Book(FirstQuest + i);
        for (uint i = 0; i < Orders; i++)
            Book(FirstOrder + i);
        // Booked buildings belong to the player but do not yet stand anywhere; here they are put
        // into the stock of the playfield.
        foreach (var building in player.ItemManager.HarvestBuildings)
            player.ItemManager.Playfields.First!.PersistentStock.TryAdd(building);
    }

    public static void Run()
    {
        Measure("100 in each frame", 100, _ => { });
        Measure("all in each frame", int.MaxValue, _ => { });
        Measure("all, and one harvest", int.MaxValue, game => game.HarvestOne());
        MeasureAbsence();
    }

    public void Dispose() => rules.Dispose();

    private static void Measure(string how, int jobsPerFrame, Action<RulesBench> act)
    {
        // Each measurement gets a world of its own, so the harvests of one do not change the next.
        // Attaching the rules stays outside of the timing.
        using var game = new RulesBench(jobsPerFrame);
        game.Start();
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            // The action belongs to the measured time, together with the frame that deals with
            // what it has set off.
            act(game);
            game.Frame(TimeSpan.FromSeconds(1 / 60d));
            watch.Lap(0);
        });
        Console.WriteLine(
            $"{how}: {watch.Median(0):0} µs, {watch.AllocatedPerFrame:0} bytes allocated, {game.Coins} coins earned");
    }

    // Twice, because the first one also pays for the code that has never run before.
    private static void MeasureAbsence()
    {
        for (int round = 1; round <= 2; round++)
        {
            // A new world for each round gives the second the same work as the first.
            using var game = new RulesBench(int.MaxValue);
            double start = Time(game.Start);
            // An hour passes in one frame without being timed, so that the next figure is about
            // the long absence and not about the first frame after the start.
            game.Frame(TimeSpan.FromHours(1));
            double frame = Time(() => game.Frame(TimeSpan.FromDays(14)));
            Console.WriteLine($"two weeks later, time {round}: {frame:0.0} ms for the frame; {start:0.0} ms to attach all rules");
        }
    }

    private long Coins => player.ItemManager.Resources.GetStock(KnownIds.SoftCurrency);

    private static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private void Start()
    {
        mvc.Controller.ExecuteCommand(new PlayfieldSetupTileObjectsBehaviourNotification());
        mvc.Controller.ExecuteCommand(new QuestSetupBehavioursNotification());
        mvc.Controller.ExecuteCommand(new DemandStartupNotification());
    }

    private void Frame(TimeSpan duration)
    {
        // The time moves on before the updates, so that whatever they call already reads the end
        // of the frame. The tick count and the seconds handed on come from the same duration and
        // have to stay in step.
        now += duration.Ticks;
        frames.Update((float)duration.TotalSeconds);
        rules.Update((float)duration.TotalSeconds);
    }

    private void HarvestOne()
    {
        var building = player.ItemManager.HarvestBuildings.First!;
        // The end of production is set to the present, so the harvest does not wait for the
        // building's own time to run out.
        building.ProduceTimeFinish = now;
        mvc.Controller.ExecuteCommand(
            new BehaviourFireEventRegisteredNotification { BehaviourActor = building, BehaviourTreeEvent = new ApplyEvent() });
    }

    private void Book(uint definition, long amount = 1) =>
        mvc.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = definition, Amount = amount });

    private static DefinitionManager LoadContent()
    {
        // The 50 kinds go through these in turn: 1000 is the first family, 1001 the second, 1004
        // the first again.
        string[] families = ["HarvestBuildingMaterials", "HarvestBuildingPlants", "HarvestBuildingSoftcurrency", "HarvestBuildingCrafting"];
        var content = new DefinitionManager();
        // The lists refer to one another by id: quest 401 names task 301, and that names building
        // 1001. Some ids are written out by hand, such as 17, 21 and the orders 500 to 502 in the
        // offer, and must be changed together with the constants above.
        JsonMapper.LoadList(content, new Dictionary<string, string>
        {
            ["3"] = """[{"i":2},{"i":12},{"i":100},{"i":9283}]""",
            ["8"] = """[{"i":20,"P25":12,"P1":10},{"i":22,"P25":2}]""",
            ["9"] = """[{"i":30,"P30":2,"P31":5}]""",
            ["10"] = """[{"i":40,"f":"RequirementProgression","P115":[100],"P113":1}]""",
            ["14"] = """[{"i":50,"f":"OfferMarketPlace","P12":12,"P14":[500,501,502],"P15":[40],"P16":[30],"P51":9}]""",
            ["17"] = """[{"i":17}]""",
            ["21"] = """[{"i":21,"P145":"M 0 0 H 99 V 99"}]""",
            ["39"] = List(Quests, i => $$"""{"i":{{FirstQuest + i}},"f":"QuestStory","P15":[40],"P123":[{{FirstTask + i}}]}"""),

            // Half of the tasks count buildings, the other half harvests.
            ["40"] = List(
                Quests, i => $$"""{"i":{{FirstTask + i}},"P115":[{{FirstBuilding + (i % Kinds)}}],"P114":{{i % 2 * 98}},"P113":9999}"""),
            ["53"] =
                List(Kinds, i => $$"""{"i":{{FirstBuilding + i}},"f":"{{families[i % families.Length]}}","P58":[20],"P59":{{600 + i}}}"""),
            ["58"] = List(Orders, i => $$"""{"i":{{FirstOrder + i}},"P231":{"22":0} }"""),
            ["59"] = """[{"i":9365}]""",
        });
        return content;
    }

    /// <summary>
    /// Writes a JSON array with a comma between the entries, and [] for a count of zero. The index
    /// is passed as uint, the type of the ids it is added to.
    /// </summary>
    private static string List(int count, Func<uint, string> write) =>
        $"[{string.Join(',', Enumerable.Range(0, count).Select(i => write((uint)i)))}]";
}
