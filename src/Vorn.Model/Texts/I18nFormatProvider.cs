/*
 * Writes a value by the registered formatter whose name equals the format exactly, and otherwise
 * by the value's own formatting in ParentProvider, which I18nManager sets anew in SetCulture.
 */
using System.Globalization;

namespace Vorn.Model;

/// <summary>Knows the formatters of the game beside the formats of the culture.</summary>
public sealed class I18nFormatProvider : IFormatProvider, ICustomFormatter
{
    private readonly Dictionary<string, I18nFormatterBase> formatters = [];

    public IFormatProvider ParentProvider { get; internal set; } = CultureInfo.CurrentCulture;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (arg is not null && format is not null && formatters.TryGetValue(format, out var formatter))
            return formatter.Format(arg);
        // The formatProvider argument is not used, so numbers follow ParentProvider; a null value
        // becomes an empty text.
        return arg is IFormattable formattable ? formattable.ToString(format, ParentProvider) : $"{arg}";
    }

    internal void Add(I18nFormatterBase formatter) => formatters.TryAdd(formatter.Name, formatter);

    internal void Remove(string name) => formatters.Remove(name);
}
