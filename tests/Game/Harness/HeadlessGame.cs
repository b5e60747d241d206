using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Common.Logging;
using Common.Utility;

[assembly: FixtureLifeCycle(LifeCycle.InstancePerTestCase)]

namespace Tormelin.Tests;

/// <summary>
/// The whole game without a window, with the content that players get and a clock that moves only with its frames.
/// An error in the log fails the test, unless it says beforehand that it provokes some.
/// </summary>
internal sealed partial class HeadlessGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;
    private const int Seed = 1;

    /// <summary>Real time that other threads get when the game time of a wait is over.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private static readonly GameErrors errorLog = new();

    private readonly GameClock clock;
    private readonly GameSetup setup;
    private readonly bool ownsFolder;
    private readonly TextWriter terminal = Console.Error;
    private ScenicApplicationContext? context;
    private Loop loop = null!;
    private Entry entry = null!;
    private RemoteProxy? remoteProxy;
    private ProgressProxy? progressProxy;
    private bool hasBegun, mutesStory;

    static HeadlessGame()
    {
        GameComponents.Register();
        Log.RegisterAppenders(errorLog);
    }

    private HeadlessGame(GameSetup setup, string? folder)
    {
        (this.setup, ownsFolder, clock) = (setup, folder == null, new GameClock(setup.IsRepeatable));
        Assets.ReadsAtOnce = setup.IsRepeatable;
        var castle = setup.Day != null || setup.Level != null ? SimulatedCastle.Get(setup.Day, setup.Level) : null;
        if (setup.Date < castle?.LeftAt)
            throw new ArgumentException($"The simulated player leaves this castle on {castle.LeftAt:u}; take a later date.", nameof(setup));

        Folder = folder ?? Directory.CreateTempSubdirectory("tormelin").FullName;
        if ((castle?.Folder ?? setup.Save) is { } save)
            CopySaves(save);
        clock.Now = setup.Date ?? castle?.LeftAt ?? clock.Now;
        RandomHelper.Randomizer = new Random(Seed);
        Rnd.Seed(Seed);
        errorLog.BeginRun();
        errorLog.Take();
        Launch();
    }

    /// <summary>Where the game keeps what outlives it. It goes with the game, unless the test has brought it.</summary>
    public string Folder { get; }

    /// <summary>Another one after each restart, as are <see cref="Game"/>, <see cref="World"/> and its items.</summary>
    public HeadlessBackend Backend { get; private set; } = null!;

    public Game Game => entry.Game;

    public ScenicViewProxy Facade => Game.Mvc.Model.RequireProxy<ScenicViewProxy>();

    public ItemManager World => Game.Mvc.Model.RequireProxy<PlayerProxy>().ItemManager;

    public DateTimeOffset Now => clock.Now;

    public bool Ended => loop.Ended;

    /// <summary>Set by tests that provoke errors; they find them here, and nobody on the terminal.</summary>
    public List<string>? ExpectedErrors
    {
        get;
        set
        {
            field = value;
            Console.SetError(value == null ? terminal : TextWriter.Null);
        }
    }

    /// <summary>A game whose loading picture has just appeared.</summary>
    public static HeadlessGame Open(GameSetup? setup = null) => new(setup ?? new(), null);

    /// <summary>The same in a folder that the test prepares and removes.</summary>
    public static HeadlessGame Open(string folder) => new(new(), folder);

    /// <summary>A game that has begun and listens to the player.</summary>
    public static HeadlessGame Start() => Start(new GameSetup());

    /// <inheritdoc cref="Start()"/>
    public static HeadlessGame Start(GameSetup setup) => Begun(Open(setup));

    /// <summary>The same in a folder that the test prepares and removes.</summary>
    public static HeadlessGame Start(string folder) => Begun(Open(folder));

    /// <summary>Ends the game in order and starts it again with what it has saved.</summary>
    /// <param name="away">How long the player stays away.</param>
    public void Restart(TimeSpan away = default)
    {
        Reopen(away);
        Begin();
    }

    /// <summary>The same as far as the loading picture.</summary>
    public void Reopen(TimeSpan away = default)
    {
        Quit();
        clock.Now += away;
        Launch();
    }

    /// <summary>Plays every frame of this time. <see cref="Skip"/> is far cheaper for more than some seconds.</summary>
    public void Run(double seconds)
    {
        for (double end = loop.Time + seconds; loop.Time < end && !Ended;)
            Step();
    }

    /// <summary>The clock jumps, as after a sleep of the computer, and the game catches up.</summary>
    /// <param name="seconds">That it gets for this.</param>
    public void Skip(TimeSpan time, double seconds = 0.5)
    {
        clock.Now += time;
        Run(seconds);
    }

    /// <summary>The same moment has another local time.</summary>
    public void Travel(TimeSpan aheadOfUtc) => clock.Zone = TimeZoneInfo.CreateCustomTimeZone("there", aheadOfUtc, null, null);

    /// <param name="seconds">Of game time.</param>
    public void RunUntil(Func<bool> done, double seconds = 60, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        if (!Await(done, seconds))
            Assert.Fail($"Waited {seconds} s in vain for {what}");
    }

    /// <summary>One frame. The content that it asked for is read before the next, so a busy machine plays the same frames.</summary>
    public void Step(float seconds = FrameSeconds)
    {
        // How many frames the start takes depends on the disk.
        if (hasBegun |= Game.IsActive)
            clock.Now += TimeSpan.FromSeconds(seconds);
        loop.Step(seconds);
        SpinWait.SpinUntil(static () => !Assets.IsReading);
        AwaitService();
        MuteStory();
        if (errorLog.Take() is not { Length: > 0 } errors)
            return;

        if (ExpectedErrors is null)
            Assert.Fail($"The game has logged errors:\n{string.Join('\n', errors)}");
        ExpectedErrors?.AddRange(errors);
    }

    public void Execute(IControllerNotification notification) => Game.Mvc.Controller.ExecuteCommand(notification);

    /// <summary>The mediators hear of it in the next frame at the latest.</summary>
    public void Send(IViewNotification notification) => Game.Mvc.View.SendNotification(notification);

    /// <summary>Ends the game as the window's cross does, and leaves its folder for the test to look at.</summary>
    public void Quit()
    {
        try
        {
            if (!Ended && context != null)
            {
                Backend.Quit();
                Step();
            }
        }
        finally
        {
            context?.Dispose();
            context = null;
        }
    }

    public void Dispose()
    {
        try
        {
            Quit();
        }
        finally
        {
            Console.SetError(terminal);
            if (ownsFolder && Directory.Exists(Folder))
                Directory.Delete(Folder, recursive: true);
        }
    }

    /// <summary>Plays until something is true. Saves and the network then get some real time, while the game's stands still.</summary>
    /// <returns>False if it does not come.</returns>
    internal bool Await(Func<bool> done, double seconds)
    {
        for (double end = loop.Time + seconds; loop.Time < end && !Ended; Step())
        {
            if (done())
                return true;
            if (!hasBegun)
                Thread.Sleep(1);
        }

        for (var waited = Stopwatch.StartNew(); !done(); Step(0))
        {
            if (Ended || waited.Elapsed > patience)
                return false;
            Thread.Sleep(5);
        }

        return true;
    }

    private static HeadlessGame Begun(HeadlessGame game)
    {
        try
        {
            game.Begin();
            return game;
        }
        catch
        {
            // The test has not got it, and the next one must find no game running.
            game.ExpectedErrors = [];
            game.Dispose();
            throw;
        }
    }

    private void Launch()
    {
        errorLog.BeginRun();
        // What a lesson has lit would end with the process.
        TutorialCondition.ResetSections();
        CultureInfo.CurrentUICulture = CultureInfo.CreateSpecificCulture(setup.Language);
        Preferences.Open(Path.Combine(Folder, "preferences.json"));
        if (!setup.OffersBundle)
        {
            Preferences.Set(PromotionBundle.CurrentStateKey, PromotionBundle.StateInactive);
            Preferences.Set(PromotionBundle.StateChangeTimeKey, $"{clock.Now.AddDays(2).UtcTicks}");
        }

        context = new ScenicApplicationContext(Folder, "Tormelin", GameVersion.Current);
        Backend = new HeadlessBackend(setup.Size.Width, setup.Size.Height);
        loop = new Loop(setup.Display?.Invoke(Backend) ?? Backend);
        string guide = setup.IsGuided ? "" : "\n[application]\ntutorial = no";
        (entry, hasBegun) = (Entry.Open(context, clock, setup.Configuration + guide), false);
        (remoteProxy, progressProxy, mutesStory) = (null, null, !setup.TellsStory);
    }

    /// <summary>
    /// The service answers before the next frame, unless its host keeps a request waiting. Else a request of the start could
    /// still be running when the test sends one of the same kind, and the game would drop that.
    /// </summary>
    private void AwaitService()
    {
        if (Game.Config.Online.Analytics.HasHost && setup.Host is null)
            return;

        remoteProxy ??= Game.Mvc.Model.Proxy<RemoteProxy>();
        while (remoteProxy is { IsBusy: true } && setup.Host is not { IsHolding: true })
            Thread.Sleep(1);
        // An advanced castle is backed up at its start.
        if (setup.Host is null && Game.IsActive)
            (progressProxy ??= Game.Mvc.Model.RequireProxy<ProgressProxy>()).ProgressManager.Flush(ProgressSource.Remote, patience);
        if (setup.IsRepeatable)
            (progressProxy ??= Game.Mvc.Model.Proxy<ProgressProxy>())?.ProgressManager.Flush(ProgressSource.Local, patience);
    }

    /// <summary>As soon as their mediators are there, finished quests and new levels no longer open windows over a test.</summary>
    private void MuteStory()
    {
        if (!mutesStory || Game.Mvc.View is not { } view || view.Mediator<ScenicRewardMediator>() is not { } rewards)
            return;

        mutesStory = false;
        view.RemoveObserver(QuestTaskFinishedNotification.ID, rewards);
        view.RemoveObserver(QuestViewStateChangedNotification.ID, view.Mediator<ScenicQuestMediator>()!);
    }

    private void Begin()
    {
        RunUntil(() => Game.IsActive);
        RunUntil(() => SceneObject.Find("loading_screen") == null);
        if (!setup.KeepsGreetings)
            CloseWindows();
    }

    private void CopySaves(string from)
    {
        string saves = Directory.CreateDirectory(Path.Combine(Folder, "progress")).FullName;
        foreach (string file in Directory.GetFiles(Path.Combine(from, "progress")))
            File.Copy(file, Path.Combine(saves, Path.GetFileName(file)));
    }
}
