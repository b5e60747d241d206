using System.Diagnostics;
using System.Numerics;
using Tormelin.Tests;

namespace Tormelin.Scenes;

/// <summary>
/// The first quest in the real window with a real pointer. Where to click in each window is learnt from a game without a window;
/// which window is in front, the real game tells in its log. So a slow machine only takes longer.
/// </summary>
internal static class PointerRun
{
    private const string Quest = "one_warm_window", Coins = "coins";

    /// <summary>How long a window gets to come to rest, and a click to be answered before it is made again.</summary>
    private static readonly TimeSpan rest = TimeSpan.FromSeconds(1), answer = TimeSpan.FromSeconds(3);

    /// <returns>Whether the next start had the quest finished and its reward paid.</returns>
    public static bool Play(string program)
    {
        string folder = Directory.CreateTempSubdirectory("tormelin").FullName;
        try
        {
            var (points, coins) = Rehearse();
            Visit(program, folder, game =>
            {
                PlayQuest(game, points);
                game.CutOff();
            });
            Visit(program, folder, game => game.Close());

            using var found = HeadlessGame.Start(new GameSetup { Save = folder, Date = TimeProvider.System.GetUtcNow() });
            if (QuestPages.Quest(found, Quest).QuestTimeFinished == 0 || found.Stock(Coins) != coins)
                throw new InvalidOperationException($"The quest or its reward is lost: {found.Stock(Coins)} coins instead of {coins}.");

            Console.WriteLine($"The first quest was played with the pointer; the next start had it, and {coins} coins.");
            return true;
        }
        catch (InvalidOperationException failure)
        {
            Console.WriteLine(failure.Message);
            return false;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static (OrderedDictionary<string, Vector2> Points, long Coins) Rehearse()
    {
        using var game = HeadlessGame.Start(Newcomer.Setup with { KeepsGreetings = true });
        var player = new Newcomer(game);
        OrderedDictionary<string, Vector2> points = [];
        string? clicked = null;
        player.PlayUntil(() =>
        {
            if (clicked != null)
                points[clicked] = game.Backend.Input.Pointer;
            clicked = player.TopWindow ?? RealGame.Playfield;
            return points.ContainsKey(QuestPages.Reward);
        });
        return (points, game.Stock(Coins));
    }

    /// <summary>It has to leave a save of its own, and no error in the log.</summary>
    private static void Visit(string program, string folder, Action<RealGame> play)
    {
        var start = TimeProvider.System.GetUtcNow().UtcDateTime;
        using var game = new RealGame(program, folder, Newcomer.Setup.Size);
        try
        {
            if (!game.Await(() => game.Log.Any(line => line.Contains("Loaded(", StringComparison.Ordinal)), RealGame.Patience))
                throw new InvalidOperationException("The game does not get beyond its loading picture.");

            play(game);
            if (game.Log.Any(line => line.Split(' ') is [_, _, "ERROR:" or "FATAL:", ..]))
                throw new InvalidOperationException("The game has logged an error.");
            if (Directory.GetFiles(Path.Combine(folder, "progress")).Max(File.GetLastWriteTimeUtc) < start)
                throw new InvalidOperationException("The game has saved nothing.");
        }
        catch (InvalidOperationException)
        {
            Array.ForEach(game.Log, Console.WriteLine);
            throw;
        }
    }

    private static void PlayQuest(RealGame game, OrderedDictionary<string, Vector2> points)
    {
        string? clicked = null;
        for (var played = Stopwatch.StartNew(); clicked != QuestPages.Reward || game.Fronts[^1] == clicked;)
        {
            string[] seen = game.Fronts;
            if (played.Elapsed > RealGame.Patience)
                throw new InvalidOperationException($"The pointer does not get beyond {seen.LastOrDefault()}.");
            if (game.Await(HasChanged, rest) || seen is not [.., var front])
                continue;

            // Between two windows the playfield is in front too, and a repeated click may have opened something else.
            int step = points.IndexOf(front);
            if (front == RealGame.Playfield && !seen.Contains(points.GetAt(step - 1).Key))
                continue;

            Console.WriteLine($"{(step < 0 ? "Escape" : "Click")} in {front}");
            if (step < 0)
                RealGame.Escape();
            else
                game.Click(points[clicked = front]);
            game.Await(HasChanged, answer);

            bool HasChanged() => game.Fronts.Length != seen.Length;
        }
    }
}
