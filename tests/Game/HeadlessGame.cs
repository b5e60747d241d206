using Common.Logging;

[assembly: FixtureLifeCycle(LifeCycle.InstancePerTestCase)]

namespace Tormelin.Tests;

/// <summary>
/// The whole game without a window, with the content that players get and a clock that moves only with its frames.
/// An error in the log fails the test, unless it says beforehand that it provokes some.
/// </summary>
internal sealed partial class HeadlessGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    private static readonly ErrorLog errorLog = new();

    private readonly GameClock clock = new();
    private readonly ScenicApplicationContext context;
    private readonly Loop loop;
    private readonly Entry entry;

    static HeadlessGame()
    {
        GameComponents.Register();
        Log.RegisterAppenders(errorLog);
    }

    private HeadlessGame(string folder)
    {
        errorLog.Entries.Clear();
        Preferences.Open(Path.Combine(folder, "preferences.json"));
        context = new ScenicApplicationContext(folder, "Tormelin", new VersionInfo("0.1", 190, "", ""));
        loop = new Loop(Backend);
        entry = Entry.Open(context, clock);
    }

    public HeadlessBackend Backend { get; } = new(1280, 720);

    public Game Game => entry.Game;

    public ItemManager World => Game.Mvc.Model.RequireProxy<PlayerProxy>().ItemManager;

    public bool Ended => loop.Ended;

    /// <summary>Set by tests that provoke errors; they find them here.</summary>
    public List<string>? ExpectedErrors { get; set; }

    /// <summary>A game whose loading picture has just appeared.</summary>
    /// <param name="folder">Where it keeps what outlives it.</param>
    public static HeadlessGame Open(string folder) => new(folder);

    /// <summary>A game that has begun.</summary>
    public static HeadlessGame Start(string folder)
    {
        var game = Open(folder);
        game.RunUntil(() => game.Game.IsActive);
        return game;
    }

    public void Run(double seconds)
    {
        for (double end = loop.Time + seconds; loop.Time < end && !Ended;)
            Step();
    }

    /// <summary>Files are read on other threads, so that the number of frames differs a little from run to run.</summary>
    public void RunUntil(Func<bool> done, double seconds = 60)
    {
        for (double end = loop.Time + seconds; !done(); Step())
        {
            Assert.That(loop.Time, Is.LessThan(end), "what the test waits for does not come");
            // Its frames fly by, but files take as long as ever.
            Thread.Sleep(Game.IsActive ? 0 : 5);
        }
    }

    /// <summary>Presses a key as soon as the game listens: while something in a window loads, it doesn't.</summary>
    public void Press(Keys key)
    {
        RunUntil(() => SceneObject.Find("popup_windowmanager_loading(Clone)") is not { Active: true });
        Backend.Input.KeysDown = key;
        Step();
        Backend.Input.KeysDown = Keys.None;
        Step();
    }

    public void Execute(IControllerNotification notification) => Game.Mvc.Controller.ExecuteCommand(notification);

    public void Dispose()
    {
        if (!Ended)
        {
            Backend.Quit();
            Step();
        }

        context.Dispose();
        Backend.Dispose();
    }

    private void Step()
    {
        clock.Now += TimeSpan.FromSeconds(FrameSeconds);
        loop.Step(FrameSeconds);
        string[] errors = errorLog.Take();
        if (ExpectedErrors is null)
            Assert.That(errors, Is.Empty);
        else
            ExpectedErrors.AddRange(errors);
    }

    private sealed class GameClock : TimeProvider
    {
        /// <summary>A Thursday.</summary>
        public DateTimeOffset Now { get; set; } = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }

    private sealed class ErrorLog : IAppender
    {
        public List<string> Entries { get; } = [];

        public string Name => "Errors of the game";

        public void Append(LogEntry logEntry)
        {
            lock (Entries)
                Entries.Add($"{string.Join('.', logEntry.Contexts)}: {logEntry}");
        }

        public bool HasLevel(Level level) => level >= Level.Error;

        public string[] Take()
        {
            lock (Entries)
            {
                string[] taken = [.. Entries];
                Entries.Clear();
                return taken;
            }
        }
    }
}
