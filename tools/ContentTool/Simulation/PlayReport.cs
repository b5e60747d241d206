using System.Globalization;
using Vorn.Model;

namespace ContentTool;

/// <summary>How a game goes: an hour at first, then short visits, three a day if nothing else is said.</summary>
internal sealed class PlayReport(SimulatedGame game, int visits = PlayReport.UsualVisits)
{
    public const int UsualVisits = 3;
    private static readonly TimeSpan[] usualPauses = [TimeSpan.FromHours(5), TimeSpan.FromHours(7), TimeSpan.FromHours(12)];
    private readonly TimeSpan[] pauses = GetPauses(visits);
    private readonly SimulatedPlayer player = new(game);
    private readonly BookWatch book = new(game.World);
    private readonly List<string> table = [];
    private const int MostInStore = 20;
    private double minutes;

    /// <summary>A short line for every day.</summary>
    public List<string> Days { get; } = [];

    /// <summary>Minutes of the first hour in which there was nothing to do.</summary>
    public List<int> DullMinutes { get; } = [];

    /// <summary>The minutes played before each level was reached.</summary>
    public List<double> Levels { get; } = [0];

    /// <summary>The day on which each quest was finished; 0 is the first hour.</summary>
    public Dictionary<QuestDefinition, int> Quests { get; } = [];

    /// <summary>How much time a run takes in the game.</summary>
    public static TimeSpan GetLength(int days, TimeSpan visit, int visits = UsualVisits) =>
        TimeSpan.FromHours(1) + (days * (GetPauses(visits).Aggregate((sum, pause) => sum + pause) + (visits * visit)));

    /// <param name="level">Ends the run early, with the minute or the visit that reaches it.</param>
    public void Run(int days, TimeSpan visit, int level = int.MaxValue)
    {
        table.Add("| day | level | XP | coins | buildings | hands | lands | quests | satisfaction | orders |\n|-|-|-|-|-|-|-|-|-|-|");
        for (int minute = 0; minute < 60 && game.Stock("level") < level; minute++)
        {
            Play(TimeSpan.FromMinutes(1), minute < 55 ? TimeSpan.FromMinutes(10) : pauses[0], 0);
            if (player.TakeDeeds() == 0)
                DullMinutes.Add(minute);
            if (minute % 10 == 9)
                NoteDay($"{minute + 1} min");
        }
        book.Note(0);
        for (int day = 1; day <= days && game.Stock("level") < level; day++)
        {
            foreach (var pause in pauses.TakeWhile(_ => game.Stock("level") < level))
            {
                game.Wait(pause);
                Play(visit, pause, day);
            }
            book.Note(day);
            Days.Add(Describe(day));
            if (day is 1 or 2 or 3 or 5 or 7 or 10 or 14 or 21 || day % 15 == 0)
                NoteDay($"{day}");
        }
    }

    /// <summary>A table of the important days, and what the authors of the content want to know beside it.</summary>
    public List<string> Describe() =>
    [
        .. table,
        $"Levels after minutes of play: {string.Join(' ', Levels)}",
        $"Minutes of the first hour without anything to do: {string.Join(' ', DullMinutes)}",
        "Quests, from the day of their telling to that of their end: " + string.Join(", ", book.Told.Select(told =>
            $"{told.Key.Name["quest ".Length..]} {told.Value}-{(Quests.TryGetValue(told.Key, out int end) ? $"{end}" : "")}")),
        .. book.Describe(),
        "In store: " + string.Join(", ", game.World.Resources
            .Where(item => item.Definition.Family == Family.ResourceCollectable)
            .OrderByDescending(item => item.StockAmount)
            .Take(MostInStore)
            .Select(item => $"{item.Definition.Name} {item.StockAmount}")),
    ];

    private static TimeSpan[] GetPauses(int visits) =>
        visits == UsualVisits ? usualPauses : [.. Enumerable.Repeat(TimeSpan.FromDays(1) / visits, visits)];

    private void Play(TimeSpan duration, TimeSpan away, int day)
    {
        player.Play(duration, away);
        minutes += duration.TotalMinutes;
        while (Levels.Count < game.Stock("level"))
            Levels.Add(minutes);
        foreach (var quest in game.World.Quests.Where(quest => quest.QuestTimeFinished > 0))
            Quests.TryAdd(quest.Definition, day);
    }

    /// <summary>Without streets, ornaments and what grows or has always stood there.</summary>
    private int Buildings => game.World.TileObjects.Count(item => item.Definition.Family is not
        (Family.IdleBuildingEnvironmentDefault or Family.IdleBuildingEnvironmentStatic or Family.IdleBuildingDecorations
            or Family.StreetBasic));

    private string Describe(int day) => string.Create(
        CultureInfo.InvariantCulture,
        $"day {day}: level {game.Stock("level")}, coins {game.Stock("coins")}, gems {game.Stock("gems")}, xp {game.Stock("xp")}, "
            + $"buildings {Buildings}, quests {Quests.Count}");

    private void NoteDay(string day)
    {
        object[] cells =
        [
            day, game.Stock("level"), game.Stock("xp"), game.Stock("coins"), Buildings, game.Stock("hands"),
            game.World.PlayfieldZones.Count - 1,
            Quests.Count, game.Stock("satisfaction"), game.World.Demands.Sum(demand => demand.DemandExecutedCount),
        ];
        table.Add($"| {string.Join(" | ", cells.Select(cell => string.Create(CultureInfo.InvariantCulture, $"{cell:N0}")))} |");
    }
}
