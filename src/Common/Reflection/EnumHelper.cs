/*
 * Translates between enum values and the texts in their attributes, and tests flags.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Common.Utility;

public static class EnumHelper
{
    /// <summary>
    /// Remembers a missing text as null too, so reflection is not repeated. Keys of different enum
    /// types never collide, even with equal numbers.
    /// </summary>
    private static readonly ConcurrentDictionary<Enum, string?> StringValues = new();

    /// <summary>The text of the value's <see cref="StringValueAttribute"/>, if it has one.</summary>
    public static string? GetString(Enum value) =>
        StringValues.GetOrAdd(value, static value => ReflectionHelper.GetAttribute<StringValueAttribute>(value)?.Value);

    /// <summary>
    /// Compares exactly, case included, and the first match wins. A null text matches the first
    /// value without a text.
    /// </summary>
    public static T GetEnum<T>(string? stringValue, T defaultValue) where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
        {
            if (GetString(value) == stringValue)
                return value;
        }

        return defaultValue;
    }

    /// <summary>Asks for one named flag; a combination is refused.</summary>
    public static bool HasFlag(Enum? variable, Enum value)
    {
        if (variable is null)
            return false;

        ArgumentNullException.ThrowIfNull(value);
        // With only 1 and 2 defined, asking for 3 throws; if 3 has a name of its own, both bits
        // must be set.
        if (value.GetType() != variable.GetType() || !Enum.IsDefined(variable.GetType(), value))
        {
            throw new ArgumentException(string.Format(
                CultureInfo.InvariantCulture,
                "Enumeration type mismatch.  The flag is of type '{0}', was expecting '{1}'.",
                value.GetType(), variable.GetType()));
        }

        return variable.HasFlag(value);
    }

    /// <summary>
    /// Combinations are allowed here but need all their bits: 1 does not have 3. No values give
    /// false.
    /// </summary>
    public static bool HasAnyFlag(Enum? variable, params Enum[] values) =>
        variable is not null && values.Any(variable.HasFlag);
}
