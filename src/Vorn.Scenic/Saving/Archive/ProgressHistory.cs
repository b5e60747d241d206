namespace Vorn.Scenic;

/// <summary>
/// The visits that have made a castle what it is, the last one at the end. Only those count in which something was done. Each has
/// a random name, so that no two are taken for the same, whether a folder was copied or a backup restored.
/// </summary>
public sealed class ProgressHistory
{
    /// <summary>A computer that was away for longer makes the player choose, and loses nothing.</summary>
    private const int Limit = 1000;

    private const char GivenUpMark = '-';

    private readonly string[] visits;

    public ProgressHistory(string? text = null)
        : this((text ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
    {
    }

    private ProgressHistory(IEnumerable<string> visits) => this.visits = [.. visits.TakeLast(Limit)];

    /// <summary>Earlier versions noted no visits, and a new castle has none.</summary>
    public bool IsEmpty => Last is null;

    private string? Last => visits.LastOrDefault(visit => visit[0] != GivenUpMark);

    /// <summary>This castle is the other one, and may have been played on.</summary>
    public bool Follows(ProgressHistory other) => visits.Contains(other.Last);

    /// <summary>This castle may take the other one's place: it follows it, or the player has decided so.</summary>
    public bool Settles(ProgressHistory other) => Follows(other) || visits.Contains(GivenUpMark + other.Last);

    public ProgressHistory AddVisit() => new([.. visits, Guid.NewGuid().ToString("N")[..8]]);

    /// <summary>The player keeps this castle and not the other one. That is a step like any other.</summary>
    public ProgressHistory GiveUp(ProgressHistory other) =>
        other.IsEmpty ? this : new ProgressHistory([.. visits, GivenUpMark + other.Last]).AddVisit();

    /// <summary>The player goes back from the other castle to this earlier state of it.</summary>
    public ProgressHistory Replace(ProgressHistory other) => new ProgressHistory(visits.Union(other.visits)).AddVisit();

    public override string ToString() => string.Join(' ', visits);
}
