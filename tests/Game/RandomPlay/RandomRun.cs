using System.Numerics;

namespace Tormelin.Tests;

/// <summary>Lets a <see cref="RandomPlayer"/> play, restarts the game now and then, and checks after each action that it holds.</summary>
/// <param name="day">Of the simulated castle; none for a new game, which has its tutorial.</param>
/// <param name="seed">Also chooses the language. With an even one the player is rich at each start, and gets further.</param>
internal sealed class RandomRun(int? day, int seed) : IDisposable
{
    private const int LongestLockSeconds = 5, RememberedActions = 25;

    private readonly GameSetup setup = Newcomer.Setup with
    {
        Day = day,
        Language = GameSetup.Languages[seed % GameSetup.Languages.Length],
        IsRepeatable = true,
    };

    private readonly Random chance = new(seed);
    private readonly Queue<string> lastActions = [];
    private HeadlessGame? game;
    private RandomPlayer player = null!;
    private string windows = "";
    private int sameWindows, lastAskedToGiveUp = -RememberedActions;
    private long level;

    /// <summary>On average; the player ends the game with its own buttons too. With 0 he stays, so that leaks add up.</summary>
    public int ActionsPerRestart { get; init; }

    /// <summary>Gets a line before each action.</summary>
    public Action<string>? Trace { get; init; }

    /// <summary>A window that stays open for more actions is a trap.</summary>
    public int MostActionsInOneWindow { get; init; } = 1000;

    /// <summary>For the tests of these checks: it spoils the game before each action.</summary>
    public Action<HeadlessGame>? Fault { get; init; }

    public int Actions { get; private set; }

    public int Restarts { get; private set; }

    public SortedSet<string> SeenWindows { get; } = new(StringComparer.Ordinal);

    public override string ToString() =>
        $"{Actions} actions, {Restarts} restarts, {SeenWindows.Count} windows, {player.Tried} controls, level {game?.Stock("level")}";

    public void Play(int actions)
    {
        try
        {
            if (game == null)
                Begin();
            for (int end = Actions + actions; Actions < end; Actions++)
                Act(game!);
        }
        catch (Exception failure)
        {
            game?.ExpectedErrors = [];
            string castle = day == null ? "" : $" --day {day}";
            string options = $"--random {Actions + 1}{castle} --seed {seed} --restarts {ActionsPerRestart}";
            throw new InvalidOperationException($"{options} fails after:\n{string.Join('\n', lastActions)}\n", failure);
        }
    }

    public void Dispose() => game?.Dispose();

    private void Begin()
    {
        game?.Dispose();
        game = HeadlessGame.Start(setup);
        (player, level) = (new RandomPlayer(game, chance) { MayLeave = ActionsPerRestart > 0 }, game.Stock("level"));
        Endow(game);
    }

    private void Endow(HeadlessGame game)
    {
        if (seed % 2 != 0)
            return;

        game.Give("coins", 100_000);
        game.Give("gems", 1000);
    }

    private void Act(HeadlessGame game)
    {
        Fault?.Invoke(game);
        var controls = AwaitControls(game);
        if (!game.Game.IsActive || (player.MayLeave && chance.Next(ActionsPerRestart) == 0))
        {
            Restart(game);
            return;
        }

        Check(game);
        var (text, act) = player.Choose(controls);
        Note($"{text} [{windows}] {game.Stock("coins")} coins, frame {Time.Frame}");
        act();
        player.Pause();
    }

    private static List<(string Name, Vector2 Point)> AwaitControls(HeadlessGame game)
    {
        for (var end = game.Now.AddSeconds(LongestLockSeconds); game.Game.IsActive && !game.Ended; game.Step(0.1f))
        {
            if (!HeadlessGame.IsWindowLoading && RandomPlayer.Controls() is [_, ..] controls)
                return controls;
            if (game.Now > end)
                Assert.Fail($"Nothing can be clicked for {LongestLockSeconds} s. Open are: {string.Join(", ", game.OpenWindows)}");
        }

        return [];
    }

    /// <summary>The dialog of a fatal failure needs no check of its own: it comes with an error in the log.</summary>
    private void Check(HeadlessGame game)
    {
        if (game.World.Resources.FirstOrDefault(resource => resource.StockAmount < 0) is { } debt)
            Assert.Fail($"The stock of {debt.Definition.Name} is {debt.StockAmount}.");

        level = game.Stock("level");
        if (player.IsAskedToGiveUp)
            lastAskedToGiveUp = Actions;
        string[] open = [.. game.OpenWindows];
        SeenWindows.UnionWith(open);
        string now = string.Join(' ', open);
        (windows, sameWindows) = (now, now == windows ? sameWindows + 1 : 0);
        if (sameWindows > MostActionsInOneWindow)
            Assert.Fail($"Nothing leads out of: {windows}");
    }

    private void Restart(HeadlessGame game)
    {
        // Months too, which lead to the festive days.
        var away = chance.Next(2) == 0 ? TimeSpan.FromDays(chance.Next(100)) : TimeSpan.FromMinutes((1 << chance.Next(11)) - 1);
        bool endsItself = !game.Game.IsActive;
        Note(endsItself ? $"the game ends; start after {away}" : $"restart after {away}");
        if (endsItself)
            game.RunUntil(() => game.Ended, LongestLockSeconds);
        game.Restart(away);
        Restarts++;
        if (game.Stock("level") >= level)
            Endow(game);
        else if (endsItself && Actions - lastAskedToGiveUp < RememberedActions)
            Begin();
        else
            Assert.Fail($"A castle of level {level} is lost: the game begins on level {game.Stock("level")}.");
    }

    private void Note(string action)
    {
        string line = $"{Actions}: {action}";
        Trace?.Invoke(line);
        lastActions.Enqueue(line);
        if (lastActions.Count > RememberedActions)
            lastActions.Dequeue();
    }
}
