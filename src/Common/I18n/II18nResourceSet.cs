using System.Globalization;

namespace Common.I18n;

/// <summary>The texts of one culture.</summary>
public interface II18nResourceSet
{
    CultureInfo Culture { get; }

    string? GetString(string tag, bool ignoreCase);

    /// <summary>The text that fits the count n.</summary>
    string? GetPluralString(string tag, bool ignoreCase, long n);
}
