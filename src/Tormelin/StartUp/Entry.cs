using Common.Logging;

namespace Tormelin;

/// <summary>Hands every call of the scene to the game.</summary>
public sealed class Entry : SceneScript
{
    private readonly HashSet<string> reported = [];
    private Game? game;

    /// <summary>The running game, for those who look at it from outside.</summary>
    public Game Game => game ?? throw new InvalidOperationException("The game has not begun.");

    /// <summary>Makes the game in an empty scene.</summary>
    /// <param name="clock">All time of the game comes from it.</param>
    /// <param name="configuration">An INI text whose keys replace those of the build.</param>
    public static Entry Open(IApplicationContext context, TimeProvider clock, string configuration = "")
    {
        Blueprint.Create("UI/root");
        var entry = new SceneObject("game").Add<Entry>();
        Loop.Entry = entry;
        Loop.Failed += entry.Report;
        entry.game = new Game(entry, context, Config.Load(configuration), clock);
        entry.game.HandleCreate();
        if (entry.game.Config.Application.Developer)
            Blueprint.Create(DeveloperTools.Asset, UiRoot.Current?.Object);
        return entry;
    }

    protected override void OnStart() => game?.HandleStart();

    protected override void OnUpdate() => game?.HandleFrame();

    protected override void OnLateUpdate() => game?.HandleLateFrame();

    protected override void OnPause(bool paused) => game?.HandleFocus(!paused);

    protected override void OnQuit() => game?.HandleQuit();

    /// <summary>A script that fails does so in every frame; the game goes on without it.</summary>
    private void Report(Component script, Exception failure)
    {
        if (reported.Add($"{script.GetType()} {failure.Message}"))
            Log.Error($"{script}", failure);
    }
}
