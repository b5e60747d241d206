namespace Tormelin.Service;

/// <summary>An entry of the calendar. A month of 0 stands for every month; the last day may lie in the next year or month.</summary>
/// <param name="Weekdays">None stands for all.</param>
/// <param name="IsNews">Whether the gift is of a kind that worlds do not save.</param>
internal sealed record FestiveDays((int Month, int Day) First, (int Month, int Day) Last, DayOfWeek[] Weekdays, Gift Gift, bool IsNews)
{
    private const int LongestRun = 366;

    public bool Includes(DateOnly day)
    {
        bool hasBegun = PlaceOf(day).CompareTo(First) >= 0, isNotOver = PlaceOf(day).CompareTo(Last) <= 0;
        return (First.CompareTo(Last) <= 0 ? hasBegun && isNotOver : hasBegun || isNotOver) && IsWeekday(day.DayOfWeek);
    }

    /// <summary>The unbroken run of festive days that holds this one: its first day, and the day after its last.</summary>
    public (DateOnly First, DateOnly End) RunAround(DateOnly day)
    {
        DateOnly first = day, end = day.AddDays(1);
        for (int i = 0; i < LongestRun && !Begins(first); i++)
            first = first.AddDays(-1);
        for (int i = 0; i < LongestRun && Includes(end) && !Begins(end); i++)
            end = end.AddDays(1);
        return (first, end);
    }

    /// <summary>Days that never pause begin anew each year; a weekend goes on across New Year.</summary>
    private bool Begins(DateOnly day) =>
        !Includes(day.AddDays(-1)) || (PlaceOf(day) == First && Enum.GetValues<DayOfWeek>().All(IsWeekday));

    private bool IsWeekday(DayOfWeek day) => Weekdays.Length == 0 || Weekdays.Contains(day);

    private (int Month, int Day) PlaceOf(DateOnly day) => (First.Month == 0 ? 0 : day.Month, day.Day);
}
