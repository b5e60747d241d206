/*
 * Guards that return silently on a good argument and otherwise throw ArgumentNullException with
 * the argument's name and a message formatted alike under every culture.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Common.Utility;

/// <summary>Checks of arguments that name the argument in the failure.</summary>
public static class Assertion
{
    public static void ArgumentNotNull([NotNull] object? argument, string name)
    {
        if (argument is null)
            throw new ArgumentNullException(name, Message("Argument '{0}' must not be null.", name));
    }

    public static void HasText([NotNull] string? argument, string name)
    {
        // Empty and blank strings raise the same exception type as null, so a caller has one type
        // to catch.
        if (string.IsNullOrWhiteSpace(argument))
        {
            throw new ArgumentNullException(name, Message(
                "String argument '{0}' must have text; it must not be null, empty, or blank.", name));
        }
    }

    private static string Message(string format, string name) =>
        string.Format(CultureInfo.InvariantCulture, format, name);
}
