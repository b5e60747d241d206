using Common.Utility;

namespace Crash;

/// <summary>
/// The game that gets killed. It earns a coin in every turn, saves without pause and says how many coins are safe. A
/// patient one earns a coin each second and leaves the saving to the game.
/// </summary>
internal sealed class Player(string folder, bool patient)
{
    private const uint Coins = 12, Farm = 300;

    private readonly Reporter reporter = new();

    public void Play()
    {
        var mvc = new MvcHandler(view: reporter);
        var definitions = new DefinitionManager();
        JsonMapper.LoadList(definitions, new Dictionary<string, string> { ["3"] = """[{"i":12},{"i":100}]""", ["53"] = """[{"i":300}]""" });
        var player = new PlayerModule(mvc, new(definitions), null, new(), () => TimeProvider.System.GetUtcNow().UtcTicks, 100).PlayerProxy;
        _ = new BehaviourModule(mvc, null);
        var store = new FileSystemProgressIO(4, 2, new(patient ? new FileReplacer() : new SlowDisk(), folder));
        var manager = new ProgressManager(new(1), new(), store);
        manager.CalculateProgressValue += world => world.Resources.GetStock(Coins);
        reporter.Manager = manager;
        var saving = new ProgressModule(mvc, PlayerProxy.ID, manager, player.ItemManager);
        saving.ProgressProxy.PromptExpected += (prompt, _, _, _) => Reporter.Say($"fault: {prompt}");

        var actor = new ProgressBehaviourActor(null);
        new ProgressLoadBehaviour(mvc).Tick(mvc, actor, null);
        if (actor.LoadException is { } failure)
        {
            Reporter.Say($"fault: {failure.Message}");
            return;
        }

        Reporter.Say($"loaded {player.ItemManager.Resources.GetStock(Coins)}");
        mvc.Controller.ExecuteCommand(new ProgressBackupLocalNotification());
        mvc.Controller.ExecuteCommand(new ProgressStartAdoptionNotification());
        mvc.Controller.ExecuteCommand(new ProgressStartupNotification());
        for (int turn = 1; ; turn++)
        {
            mvc.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = Coins, Amount = 1 });
            if (!patient && player.ItemManager.HarvestBuildings.Count < 500)
                mvc.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = Farm, Amount = 1 });
            Reporter.Say($"played {player.ItemManager.Resources.GetStock(Coins)}");
            Thread.Sleep(patient ? 1000 : 1);
            if (!patient)
                mvc.Controller.ExecuteCommand(SaveSomehow(turn));
        }
    }

    private static IControllerNotification SaveSomehow(int turn) => (turn % 20) switch
    {
        0 => new ProgressSaveNotification(),
        10 => new ProgressStartAdoptionNotification(),
        _ => new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Immediate },
    };

    private sealed class Reporter : View
    {
        public ProgressManager Manager { get; set; } = null!;

        public static void Say(string line)
        {
            Console.Out.WriteLine(line);
            Console.Out.Flush();
        }

        public override void SendNotification(IViewNotification notification)
        {
            if (notification is ProgressSavedNotification { LastError: null })
                Say($"saved {Manager.GetLatest(ProgressSource.Local)!.Value}");
        }
    }

    /// <summary>Stretches every step of a write, so that kills hit them all.</summary>
    private sealed class SlowDisk : FileReplacer
    {
        protected override void Write(FileStream file, byte[] content)
        {
            int half = Random.Shared.Next(content.Length);
            file.Write(content.AsSpan(0, half));
            Wait();
            file.Write(content.AsSpan(half));
        }

        protected override void Rename(string half, string path)
        {
            Wait();
            base.Rename(half, path);
        }

        protected override void FlushFolder(string folder)
        {
            Wait();
            base.FlushFolder(folder);
        }

        private static void Wait() => Thread.Sleep(Random.Shared.Next(4));
    }
}
