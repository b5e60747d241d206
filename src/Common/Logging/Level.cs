/*
 * Ranks log entries by a number, so that an appender can compare an entry's level with its
 * threshold, as ErrorCollector does with Error. Comparison, equality and hash code rest on Value
 * alone; two levels with the same number are equal whatever their names. The operators == and !=
 * go through Compare and accept null, whereas <, >, <= and >= read Value directly and need a level
 * on both sides.
 */
namespace Common.Logging;

/// <summary>How grave a log entry is; levels are compared by value.</summary>
public sealed class Level : IComparable, IComparable<Level>, IEquatable<Level>
{
    /// <summary>
    /// As a threshold the highest value shuts out every level below it, while All, the lowest, lets
    /// each one pass.
    /// </summary>
    public static readonly Level Off = new(int.MaxValue, "OFF");
    public static readonly Level Emergency = new(120_000, "EMERGENCY");
    public static readonly Level Fatal = new(110_000, "FATAL");
    public static readonly Level Alert = new(100_000, "ALERT");
    public static readonly Level Critical = new(90_000, "CRITICAL");
    public static readonly Level Severe = new(80_000, "SEVERE");
    public static readonly Level Error = new(70_000, "ERROR");
    public static readonly Level Warn = new(60_000, "WARN");
    public static readonly Level Notice = new(50_000, "NOTICE");
    public static readonly Level Info = new(40_000, "INFO");
    public static readonly Level Debug = new(30_000, "DEBUG");
    public static readonly Level Trace = new(20_000, "TRACE");
    public static readonly Level Verbose = new(10_000, "VERBOSE");
    public static readonly Level All = new(int.MinValue, "ALL");
    /// <summary>
    /// Static fields are set in the order they are written, so Max and Min must stay below
    /// Emergency and All or they would be null. Max is the gravest real level, not Off.
    /// </summary>
    public static readonly Level Max = Emergency;
    public static readonly Level Min = All;

    public Level(int levelValue, string levelName) : this(levelValue, levelName, levelName) { }

    public Level(int levelValue, string levelName, string displayName)
    {
        ArgumentNullException.ThrowIfNull(levelName);
        ArgumentNullException.ThrowIfNull(displayName);
        Value = levelValue;
        Name = levelName;
        DisplayName = displayName;
    }

    public int Value { get; }

    public string Name { get; }

    public string DisplayName { get; }

    public static bool operator ==(Level? left, Level? right) => Compare(left, right) == 0;

    public static bool operator !=(Level? left, Level? right) => !(left == right);

    public static bool operator <(Level left, Level right) => left.Value < right.Value;

    public static bool operator >(Level left, Level right) => left.Value > right.Value;

    public static bool operator <=(Level left, Level right) => left.Value <= right.Value;

    public static bool operator >=(Level left, Level right) => left.Value >= right.Value;

    /// <summary>No level comes before every level.</summary>
    public static int Compare(Level? left, Level? right)
    {
        // Null counts as 0 and a level as 1: null against Error gives 0 - 1 = -1, and two nulls
        // give 0. The test uses "is null" because == calls this method and would recurse without
        // end.
        if (left is null || right is null)
            return (left is null ? 0 : 1) - (right is null ? 0 : 1);
        // Subtracting the values instead could overflow, since All and Off sit at the two ends of
        // int.
        return left.Value.CompareTo(right.Value);
    }

    public int CompareTo(Level? other) => CompareTo((object?)other);

    public int CompareTo(object? obj) => obj is Level level
        ? Compare(this, level)
        : throw new ArgumentException($"Parameter: r, Value: [{obj}] is not an instance of Level");

    /// <summary>
    /// For null, Compare gives 1, so the answer is false and no exception is thrown.
    /// </summary>
    public bool Equals(Level? other) => this == other;

    public override bool Equals(object? obj) => obj is Level level && this == level;

    /// <summary>
    /// Must use nothing but Value, as equal levels may differ in name and still need the same hash
    /// code.
    /// </summary>
    public override int GetHashCode() => Value;

    public override string ToString() => Name;
}
