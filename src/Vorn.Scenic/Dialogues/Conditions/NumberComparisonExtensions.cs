/*
 * Turns a NumberComparison into a test, with the tested value on the left: Greater with 3 and 2
 * holds.
 */
namespace Vorn.Scenic;

internal static class NumberComparisonExtensions
{
    /// <summary>
    /// LesserEqual has no arm of its own; it takes the last one, as would an undefined number.
    /// </summary>
    public static bool Holds(this NumberComparison comparison, long value, long other) => comparison switch
    {
        NumberComparison.Equal => value == other,
        NumberComparison.Unequal => value != other,
        NumberComparison.Greater => value > other,
        NumberComparison.Lesser => value < other,
        NumberComparison.GreaterEqual => value >= other,
        _ => value <= other,
    };
}
