/*
 * Wires a small but complete game around one save folder: definitions, player, behaviours, file
 * store, progress manager and saving module. Tests call Begin to load and write a first full save,
 * change the world with Book, and call Save. Notifications run through the controller, and what
 * they send to the view is recorded for Statuses and RestoreStatus. Dispose one game before
 * starting the next over the same folder.
 */
using Common.Tree;
using Common.Utility;

namespace Vorn.Scenic.Tests;

/// <summary>A game that is saved in a folder of its own. Another one over the same folder is the next start.</summary>
internal sealed class SavedGame : IDisposable
{
    /// <summary>
    /// These must match the definitions loaded in the constructor: 12 and 14 under "3", 300 under
    /// "53".
    /// </summary>
    public const uint Coins = 12, Experience = 14, Farm = 300;

    private readonly RecordingView view = new();

    /// <param name="keys">For the signature, and for the oldest saves.</param>
    public SavedGame(
        string folder,
        int version = 190,
        FileReplacer? files = null,
        IProgressIO? remote = null,
        IProgressIO? cloud = null,
        TimeProvider? clock = null,
        params string[] keys)
    {
        // Four generations of two copies each, which makes eight files at most.
        Store = new(4, 2, new PersistentDataHandler(files ?? new(), folder));
        Mvc = new(view: view);
        var definitions = new DefinitionManager();
        // Achievement 401 names the tasks 500 and 501, whose values 100 and 300 serve as the level
        // thresholds.
        JsonMapper.LoadList(definitions, new Dictionary<string, string>
        {
            ["3"] = """[{"i":12},{"i":14},{"i":100}]""",
            ["17"] = """[{"i":17}]""",
            ["39"] = """[{"i":400},{"i":401,"f":"QuestAchievement","P2":"achievement_collect-xp","P123":[500,501]}]""",
            ["40"] = """[{"i":500,"P113":100},{"i":501,"P113":300}]""",
            ["53"] = """[{"i":300}]""",
        });
        Player = new PlayerModule(Mvc, new(definitions), null, new(), () => new DateTime(2026, 1, 1).Ticks, 100).PlayerProxy;
        _ = new BehaviourModule(Mvc, null);
        var config = new ProgressConfig(version);
        // "old key" gets the vector "old vector"; a key without that word serves as its own
        // vector.
        foreach (string key in keys)
            config.SetEncryption(key, key.Replace("key", "vector", StringComparison.Ordinal));
        Manager = new(config, Settings, Store, remote, cloud, clock);
        // The progress value of a save is the experience in stock, so tests steer it by booking
        // Experience.
        Manager.CalculateProgressValue += world => world.Resources.GetStock(Experience);
        Saving = new(Mvc, PlayerProxy.ID, Manager, World);
    }

    public MvcHandler Mvc { get; }

    public PlayerProxy Player { get; }

    public ItemManager World => Player.ItemManager;

    public FileSystemProgressIO Store { get; }

    public SettingManager Settings { get; } = new();

    public ProgressManager Manager { get; }

    public ProgressModule Saving { get; }

    /// <summary>What the player is told or asked.</summary>
    public List<ProgressPrompt> Prompts { get; } = [];

    public IEnumerable<ProgressSaveStatusChangedNotification> Statuses => Sent<ProgressSaveStatusChangedNotification>();

    public ProgressStatus? RestoreStatus => Sent<ProgressRestoreStatusChangedNotification>().LastOrDefault()?.RestoreStatus;

    public long Stock(uint resource) => World.Resources.GetStock(resource);

    public SavedGame Book(uint definition, long amount = 1)
    {
        Execute(new PlayerBookNotification { DefinitionId = definition, Amount = amount });
        return this;
    }

    public void Execute(IControllerNotification notification) => Mvc.Controller.ExecuteCommand(notification);

    /// <summary>Chooses and loads a save as the start-up does.</summary>
    /// <param name="answers">The player's, in their order. Hints take none.</param>
    public ProgressBehaviourActor Load(ICloudStorageImplementor? service = null, params IBehaviourTreeEvent[] answers)
    {
        var given = new Queue<IBehaviourTreeEvent>(answers);
        // Subscribed before the tick, because prompts are raised during it. A question without an
        // answer left makes Dequeue throw.
        Saving.ProgressProxy.PromptExpected += (prompt, answer, _, _) =>
        {
            Prompts.Add(prompt);
            if (prompt is not (ProgressPrompt.HintOffline or ProgressPrompt.HintFallback))
                answer(given.Dequeue());
        };
        var actor = new ProgressBehaviourActor(service);
        // A single tick must finish the load, so the stores have to answer at once. Tests with
        // late answers run the behaviour themselves.
        new ProgressLoadBehaviour(Mvc).Tick(Mvc, actor, null);
        Assert.That(actor.IsProgressLoaded);
        return actor;
    }

    /// <summary>Loads, and writes the first full save.</summary>
    public SavedGame Begin()
    {
        // Loading comes first, since a save before it is refused.
        Assert.That(Load().LoadException, Is.Null);
        Execute(new ProgressStartAdoptionNotification());
        // Waits until the full save is on disk, so that tests may count or read files right after
        // Begin.
        Assert.That(Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10)));
        return this;
    }

    public SavedGame Save()
    {
        Execute(new ProgressSaveNotification());
        return this;
    }

    public void Dispose() => Saving.Dispose();

    private T[] Sent<T>()
    {
        // Notifications can come from another thread while a save is written. The copy is made
        // under the lock that SendNotification takes, so callers can enumerate it freely.
        lock (view.Sent)
            return [.. view.Sent.OfType<T>()];
    }

    private sealed class RecordingView : View
    {
        public List<IViewNotification> Sent { get; } = [];

        public override void SendNotification(IViewNotification notification)
        {
            lock (Sent)
                Sent.Add(notification);
        }
    }
}
