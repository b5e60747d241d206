using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Compares a value of the dialogue with a number or with another value.</summary>
public sealed class ConditionIntegerComparer : ConditionBase
{
    public string PropertyName = "";

    public NumberComparison Comparison;

    public int CompareValue;

    /// <summary>Empty to compare with the number.</summary>
    public string ComparePropertyName = "";

    protected override bool? Test()
    {
        if (PropertyName.Length == 0)
            return null;

        long other = CompareValue;
        return TryGetNumber(GetPlaceholder(PropertyName), out long value)
            && (ComparePropertyName.Length == 0 || TryGetNumber(GetPlaceholder(ComparePropertyName) ?? 0, out other))
            && Comparison.Holds(value, other);
    }

    private static bool TryGetNumber(object? value, out long number) =>
        long.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), NumberStyles.AllowLeadingSign,
            CultureInfo.InvariantCulture, out number);
}
