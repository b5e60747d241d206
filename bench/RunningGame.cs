using System.Diagnostics;
using Engine;
using Tormelin;
using Vorn.Scenic;

namespace Bench;

/// <summary>A game without a window, in a folder of its own, after its loading picture has gone.</summary>
internal sealed class RunningGame : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;
    private readonly ScenicApplicationContext context;
    private readonly Loop loop;

    /// <param name="days">For so long the simulated player has played it, who needs the repository as the working folder.</param>
    public RunningGame(int days = 0)
    {
        if (days > 0)
            Simulate(days);
        context = new ScenicApplicationContext(folder, "Benchmark", GameVersion.Current);
        GameComponents.Register();
        loop = new Loop(Backend);
        Game = Entry.Open(context, TimeProvider.System, "[application]\ntutorial = no").Game;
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

    private void Simulate(int days)
    {
        string tool = ContentFolder.File("../bin/ContentTool/release/ContentTool.dll");
        using var player = Process.Start(
            new ProcessStartInfo("dotnet", [tool, Assets.Root, "simulate", "--days", $"{days}", "--save", folder])
            {
                RedirectStandardOutput = true,
            })!;
        player.StandardOutput.ReadToEnd();
        player.WaitForExit();
        if (player.ExitCode != 0)
            throw new StartUpException("The castle could not be simulated: nothing was measured.");
    }
}
