/*
 * Plugs into composite formatting: string.Format asks GetFormat for an ICustomFormatter and then
 * hands each placeholder's value to Format, which scales sizes and leaves other values to
 * PlainText.
 */
using System.Globalization;

namespace Common.Formatter;

/// <summary>Writes byte counts as kB, MB or GB: "{0:fs1}" gives one digit behind the point, "{0:fs}" two.</summary>
public sealed class FileSizeFormatProvider : IFormatProvider, ICustomFormatter
{
    private const string FileSizeFormat = "fs";
    private const decimal OneKiloByte = 1024;
    private const decimal OneMegaByte = OneKiloByte * 1024;
    private const decimal OneGigaByte = OneMegaByte * 1024;

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        // Strings take the plain way even under an fs format, as nulls do.
        if (format is null || !format.StartsWith(FileSizeFormat, StringComparison.Ordinal) || arg is null or string)
            return PlainText.Of(format, arg, formatProvider);

        decimal size = Convert.ToDecimal(arg, CultureInfo.CurrentCulture);
        // The bounds are exclusive: 1536 is scaled to 1.5 kB, but exactly 1024 is still written in
        // bytes.
        var (unit, name) = size switch
        {
            > OneGigaByte => (OneGigaByte, "GB"),
            > OneMegaByte => (OneMegaByte, "MB"),
            > OneKiloByte => (OneKiloByte, "kB"),
            _ => (1, " B"),
        };
        // What follows fs goes into the N format as it stands, so fs1 gives N1.
        string decimals = format.Length > FileSizeFormat.Length ? format[FileSizeFormat.Length..] : "2";
        return (size / unit).ToString("N" + decimals, CultureInfo.CurrentCulture) + " " + name;
    }
}
