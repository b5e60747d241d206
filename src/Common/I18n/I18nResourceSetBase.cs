/*
 * Answers the lookups of one culture from the lists of translations that a derived class supplies.
 * GetString takes the first form, while GetPluralString lets the culture's rule choose. Both give
 * null for a tag without translations, which sends I18nResourceManager on to its next catalogue.
 */
using System.Globalization;
using Common.I18n.GettextUtility;

namespace Common.I18n;

public abstract class I18nResourceSetBase(CultureInfo culture) : II18nResourceSet
{
    /// <summary>
    /// The rule is parsed once, when the first count is evaluated.
    /// </summary>
    private readonly Lazy<PluralFormsCalculator?> pfc =
        new(() => PluralFormsCalculator.Make(PluralStrings.GetByCulture(culture)));

    public virtual CultureInfo Culture => culture;

    public virtual string? GetString(string tag, bool ignoreCase) =>
        GetTranslations(tag, ignoreCase) is [var text, ..] ? text : null;

    public virtual string? GetPluralString(string tag, bool ignoreCase, long n)
    {
        if (GetTranslations(tag, ignoreCase) is not { Count: > 0 } translations)
            return null;

        // A translation may have fewer forms than the rule: form 2 of two texts falls back to the
        // first.
        int form = PluralEval(n);
        return translations[form >= 0 && form < translations.Count ? form : 0];
    }

    /// <summary>The plural form for the count n.</summary>
    public virtual int PluralEval(long n) => pfc.Value?.Evaluate(n) ?? 0;

    /// <summary>The plural forms of a text in the order of the culture's rule.</summary>
    public abstract IReadOnlyList<string>? GetTranslations(string tag, bool ignoreCase);

    public abstract string? GetFollowTag(string tag, bool ignoreCase);
}
