using System.Collections.Concurrent;
using System.Globalization;

namespace Common.Utility;

/// <summary>Cultures and currencies by the code of a territory, such as "DE".</summary>
public static class CultureHelper
{
    private static readonly ConcurrentDictionary<string, CultureInfo> CountryCultureCache = new();

    /// <summary>The price as it is written in the territory.</summary>
    public static string FormatCurrency(string territory, float price)
    {
        string text = price.ToString("C", CountryCultureCache.GetOrAdd(territory, FindCulture));
        return territory == "JP" ? text[1..] + " ¥" : text;
    }

    /// <returns>The ISO code; empty for a territory that the platform doesn't know.</returns>
    public static string GetSafeCurrency(string territory) =>
        GetSafeRegionInfo(territory)?.ISOCurrencySymbol ?? (territory == "CY" ? "EUR" : string.Empty);

    public static bool IsSupported(string locale) =>
        CultureInfo.GetCultures(CultureTypes.AllCultures).Any(culture => culture.Name == locale);

    public static bool IsValidRegion(string? region) => GetSafeRegionInfo(region) is not null;

    public static RegionInfo? GetSafeRegionInfo(string? region)
    {
        if (string.IsNullOrEmpty(region))
            return null;

        try
        {
            return new RegionInfo(region);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The culture of language and country, else one of the language in another country.</summary>
    public static CultureInfo? GetSafeCultureInfo(string language, string country)
    {
        string name = $"{language}-{country}";
        if (IsSupported(name))
            return CultureInfo.GetCultureInfo(name);

        var parent = CultureInfo.GetCultureInfo(language);
        return Array.Find(CultureInfo.GetCultures(CultureTypes.SpecificCultures), culture => culture.Parent.Equals(parent));
    }

    // The language that is named like the land is spoken there; else English is better than the first by alphabet.
    private static CultureInfo FindCulture(string territory)
    {
        string ending = "-" + territory.ToUpperInvariant();
        return CultureInfo.GetCultures(CultureTypes.AllCultures)
            .Where(culture => culture.Name.EndsWith(ending, StringComparison.Ordinal))
            .OrderByDescending(culture => culture.Name.Equals(territory + ending, StringComparison.OrdinalIgnoreCase))
            .ThenByDescending(culture => culture.Name == "en" + ending)
            .FirstOrDefault() ?? throw new ArgumentException($"Given territory({territory}) is not supported");
    }
}
