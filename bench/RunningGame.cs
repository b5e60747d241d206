/*
 * Opens the whole game in a temporary folder and steps it by hand, for the other benchmarks to
 * share. The constructor optionally lets a tool play some days into that folder, then steps until
 * the game is active and removes two mediators. After that Step is the one way time goes on: it
 * moves the game's clock and the loop by the same sixtieth of a second. Give, Buy and Place change
 * the world through commands to the controller, as Enrich does with their help. Dispose deletes
 * the folder.
 */
using System.Diagnostics;
using Common.Math;
using Common.Mvc;
using Engine;
using Engine.Desktop;
using Tormelin;
using Vorn.Controller;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>A game, mostly without a window, in a folder of its own, after its loading picture has gone.</summary>
internal sealed class RunningGame : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;
    private readonly ScenicApplicationContext context;
    private readonly Loop loop;

    /// <param name="days">For so long the simulated player has played it, who needs the repository as the working folder.</param>
    /// <param name="window">Shows it.</param>
    public RunningGame(int days = 0, SdlBackend? window = null)
    {
        // The tool saves into the folder, so it has to be done before the context opens it.
        if (days > 0)
            Simulate(days);
        context = new ScenicApplicationContext(folder, "Benchmark", GameVersion.Current);
        GameComponents.Register();
        // Backend and Clock are made by their initializers and so exist already. With a window the
        // loop draws to it but still takes the script's input from Backend; without one it uses
        // Backend alone.
        Screen = window == null ? null : new(window, Backend);
        loop = new Loop(Screen ?? (IBackend)Backend);
        Game = Entry.Open(context, Clock, "[application]\ntutorial = no").Game;
        while (!Game.IsActive)
        {
            // Game time passes only through Step, while the short sleep gives other threads real
            // time for their share of the loading.
            Step();
            Thread.Sleep(5);
        }

        // The first quest greets a new player with a window, which would lie over all that is measured.
        Game.Mvc.View.RemoveMediator<ScenicQuestMediator>()?.Unload();
        Game.Mvc.View.RemoveMediator<PromotionsMediator>()?.Unload();
    }

    public HeadlessBackend Backend { get; } = new(1920, 1080);

    public MeasuredWindow? Screen { get; }

    public FrameClock Clock { get; } = new();

    public Game Game { get; }

    public ItemManager World => Game.Mvc.Model.RequireProxy<PlayerProxy>().ItemManager;

    /// <summary>From the castle outward.</summary>
    public static IEnumerable<Vector2I> Tiles() =>
        Enumerable.Range(0, 40 * 40).Select(i => new Vector2I(1 + (i % 40), -1 - (i / 40))).OrderBy(tile => Math.Max(tile.X, -tile.Y));

    public void Step()
    {
        // The clock goes first, so that the frame already sees its new time.
        Clock.Advance(FrameSeconds);
        loop.Step(FrameSeconds);
    }

    public void Settle()
    {
        // 600 frames are ten seconds in the game. The sleep adds at least 0.6 real seconds for
        // work on other threads.
        for (int i = 0; i < 600; i++)
        {
            Step();
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// The name must exist, else First throws, and the definition must be a T, else the cast
    /// throws. A misspelt name thus ends the benchmark at once.
    /// </summary>
    public T Find<T>(string name)
        where T : RootDefinition => (T)World.Definitions.Roots.Entries.First(definition => definition.Name == name);

    public void Execute(IControllerNotification notification) => Game.Mvc.Controller.ExecuteCommand(notification);

    public void Give(string name, long amount) =>
        Execute(new PlayerBookNotification { DefinitionId = Find<RootDefinition>(name).Id, Amount = amount });

    /// <summary>
    /// Takes two commands: the first creates an offer item from the definition named "buy " and the
    /// name, for example "buy path01". Its callback then hands that item to the caller's function
    /// and executes the command it returns.
    /// </summary>
    public void Buy(string name, Func<OfferItem, IControllerNotification> command) => Execute(
        new OfferCreateSingleNotification { Definition = Find<OfferDefinition>($"buy {name}"), Callback = it => Execute(command(it)) });

    /// <summary>Makes the player rich and buys him fourteen lands.</summary>
    public void Enrich()
    {
        // Levels and awards would open their windows.
        Game.Mvc.View.RemoveMediator<ScenicRewardMediator>()?.Unload();
        // Coins, level and goods come before the lands, which are bought through offers like
        // everything else.
        Give("coins", 10_000_000);
        Give("level", 29);
        foreach (string good in (string[])["pearls", "joy", "folk", "deed"])
            Give(good, 100);
        foreach (var land in World.Definitions.PlayfieldZones.Entries.Where(land => land.Name != "home").Take(14))
            Buy(land.Name, offer => new PlayfieldZoneOfferNotification { OfferItem = offer });
    }

    /// <summary>
    /// Does not check whether the tile is free; the callers do that beforehand. One frame runs
    /// after each purchase, so filling the land also moves the game's time on.
    /// </summary>
    public void Place(TileObjectDefinition definition, Vector2I tile)
    {
        Buy(definition.Name, offer => new PlayfieldTileObjectPlaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = World.Playfields.First!,
            PositionTileX = tile.X,
            PositionTileZ = tile.Y,
        });
        Step();
    }

    /// <summary>
    /// The folder goes last, after the context that was opened on it. The window is not closed
    /// here: it belongs to the caller who passed it in.
    /// </summary>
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
        // The output is read to its end before waiting. The tool would block on a full pipe if
        // nobody read it, and the wait would not end.
        player.StandardOutput.ReadToEnd();
        player.WaitForExit();
        // A failed simulation stops the benchmark, which would otherwise measure a new game under
        // the name of an old one.
        if (player.ExitCode != 0)
            throw new StartUpException("The castle could not be simulated: nothing was measured.");
    }
}
