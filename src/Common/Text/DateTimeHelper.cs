/*
 * Converts between dates, ticks and Unix times, and writes week numbers and ISO 8601 texts. The
 * time stamp overloads without a parameter start from Now; those with a DateTime turn it to UTC
 * first, while those with ticks use the number as it stands and so need UTC ticks.
 */
using System.Globalization;

namespace Common.Utility;

/// <summary>Unix time stamps, weeks and ISO 8601 texts.</summary>
public static class DateTimeHelper
{
    public static long GetUnixTimeStampMilliseconds() => GetUnixTimeStampMilliseconds(Now);

    public static long GetUnixTimeStampMilliseconds(long ticks) =>
        (ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    /// <summary>
    /// A date of unspecified kind counts as local time here, since ToUniversalTime takes it so.
    /// </summary>
    public static long GetUnixTimeStampMilliseconds(DateTime date) =>
        GetUnixTimeStampMilliseconds(date.ToUniversalTime().Ticks);

    public static int GetUnixTimeStamp() => GetUnixTimeStamp(Now);

    /// <summary>Cut towards the epoch.</summary>
    public static int GetUnixTimeStamp(long ticks) =>
        unchecked((int)((ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond));

    /// <summary>Rounded down.</summary>
    public static int GetUnixTimeStamp(DateTime date) =>
        unchecked((int)new DateTimeOffset(date.ToUniversalTime()).ToUnixTimeSeconds());

    /// <summary>
    /// The result is of kind UTC, as UnixEpoch is; 86400 gives 2 January 1970.
    /// </summary>
    public static DateTime GetDateTimeFromUnixTimeStamp(long unixTimeStamp) =>
        DateTime.UnixEpoch.AddTicks(unixTimeStamp * TimeSpan.TicksPerSecond);

    /// <summary>Week 1 is the first full one; weeks begin on Sunday.</summary>
    public static int GetInvariantWeekNumber(DateTime date) =>
        CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(date, CalendarWeekRule.FirstFullWeek, DayOfWeek.Sunday);

    /// <param name="millisecondPrecision">Digits behind the seconds, 0 to 7.</param>
    public static string ToISO8601(DateTime date, int millisecondPrecision)
    {
        if (millisecondPrecision is < 0 or > 7)
        {
            throw new ArgumentOutOfRangeException(
                nameof(millisecondPrecision), "millisecondPrecision has to be min 0 and max 7.");
        }

        string fraction = millisecondPrecision == 0 ? string.Empty : "." + new string('f', millisecondPrecision);
        // Digits are cut, not rounded, and K writes Z for UTC, an offset for local time and
        // nothing for an unspecified kind: half a second past noon UTC with precision 3 ends in
        // 12:00:00.500Z.
        return date.ToString($"yyyy-MM-ddTHH:mm:ss{fraction}K", CultureInfo.InvariantCulture);
    }

    private static DateTime Now => TimeProvider.System.GetUtcNow().UtcDateTime;
}
