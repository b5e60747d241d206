namespace Common.Formatter;

internal static class PlainText
{
    /// <summary>The text that a value has without a formatter of ours.</summary>
    public static string Of(string? format, object? value, IFormatProvider? provider) =>
        (value is IFormattable formattable ? formattable.ToString(format, provider) : value?.ToString()) ?? string.Empty;
}
