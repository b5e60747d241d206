using System.Globalization;
using Common.I18n;

namespace Vorn.Model;

/// <summary>Turns a tag into the text that the player reads. A tag without a text is shown as it is.</summary>
public sealed partial class I18nManager
{
    public const string FallbackLocale = "en-US";

    private readonly I18nResourceManager resourceManager = new();
    private readonly I18nFormatProvider formatProvider = new();
    private CultureInfo culture = CultureInfo.GetCultureInfo(FallbackLocale);

    public I18nManager(params II18nResourceSetLoader[] loaders)
    {
        foreach (var loader in loaders)
            resourceManager.RegisterLoader(loader, loader.GetType().Name);
        SetCulture(FallbackLocale);
    }

    /// <summary>Values for all texts; they win over those of a caller.</summary>
    public I18nPlaceholders GlobalPlaceholders { get; } = new(256);

    public IReadOnlyList<string> SupportedLocales { get; private set; } = [];

    /// <summary>Two letters, such as "de".</summary>
    public string Language => culture.TwoLetterISOLanguageName;

    /// <summary>Two letters, such as "DE".</summary>
    public string Country => culture.Name[3..];

    public void SetSupported(params string[] supportedLocales) => SupportedLocales = supportedLocales;

    /// <summary>A locale that the game does not speak becomes English.</summary>
    /// <returns>The locale that was taken.</returns>
    public string SetCulture(string locale)
    {
        string name = SupportedLocales.FirstOrDefault(supported => supported.Equals(locale, StringComparison.OrdinalIgnoreCase))
            ?? SupportedLocales.LastOrDefault(supported => locale.StartsWith(supported, StringComparison.OrdinalIgnoreCase))
            ?? FallbackLocale;
        var next = CultureInfo.GetCultureInfo(name);
        // A language alone does not tell how numbers are written.
        if (next.IsNeutralCulture)
            next = CultureInfo.GetCultureInfo(name = FallbackLocale);
        if (next.TwoLetterISOLanguageName != Language)
            resourceManager.ClearCache();
        formatProvider.ParentProvider = culture = next;
        return name;
    }

    /// <summary>An Austrian reads German too.</summary>
    public void SetNearestCulture(string locale) =>
        SetCulture(SupportedLocales.FirstOrDefault(supported => locale.StartsWith(supported[..2], StringComparison.Ordinal)) ?? locale);

    /// <summary>The first formatter of a name stays.</summary>
    public void RegisterFormatter(I18nFormatterBase formatter) => formatProvider.Add(formatter);

    public void UnregisterFormatter(string name) => formatProvider.Remove(name);

    public bool HasText(string tag) => resourceManager.HasString(culture, tag);

    /// <summary>The text as it stands in the catalogue.</summary>
    public string GetText(string tag) => resourceManager.GetString(culture, tag);

    /// <summary>The text that fits the number, which stands for {0}.</summary>
    public string GetText(string tag, long n) =>
        resourceManager.GetPluralString(culture, tag, n).Replace("{0}", n.ToString(culture), StringComparison.Ordinal);

    public bool TryGetNextDialogueTag(string tag, out string nextTag)
    {
        bool found = resourceManager.GetFollowTags().TryGetValue(tag, out string? next);
        nextTag = next ?? "";
        return found;
    }

    /// <summary>The start, then at most so many tags that follow it.</summary>
    public List<string> GetDialogueSequenceTags(string startTag, int limit)
    {
        List<string> tags = [startTag];
        while (tags.Count <= limit && TryGetNextDialogueTag(tags[^1], out string next))
            tags.Add(next);
        return tags;
    }
}
