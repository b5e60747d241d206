/*
 * Lets string.Format pass each value through PlainText and then turns every line feed in it into a
 * space; carriage returns stay.
 */
namespace Common.Formatter;

/// <summary>Keeps formatted values on one line.</summary>
public sealed class SingleLineFormatProvider : IFormatProvider, ICustomFormatter
{
    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider) =>
        PlainText.Of(format, arg, formatProvider).Replace('\n', ' ');
}
