using Engine;
using Tormelin;
using Vorn.Scenic;

namespace Bench;

/// <summary>A new game without a window, in a folder of its own, after its loading picture has gone.</summary>
internal sealed class RunningGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;
    private readonly ScenicApplicationContext context;
    private readonly Loop loop;

    public RunningGame()
    {
        context = new ScenicApplicationContext(folder, "Benchmark", GameVersion.Current);
        GameComponents.Register();
        loop = new Loop(Backend);
        Game = Entry.Open(context, TimeProvider.System).Game;
        while (!Game.IsActive)
        {
            Step();
            Thread.Sleep(5);
        }

        // The first quest greets a new player with a window, which would lie over all that is measured.
        Game.Mvc.View.RemoveMediator<ScenicQuestMediator>()?.Unload();
        Game.Mvc.View.RemoveMediator<PromotionsMediator>()?.Unload();
    }

    public HeadlessBackend Backend { get; } = new(1920, 1080);

    public Game Game { get; }

    public void Step() => loop.Step(1 / 60f);

    public void Dispose()
    {
        Backend.Dispose();
        context.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
