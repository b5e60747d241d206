/*
 * Maps a language to the text of its plural rule, which PluralFormsCalculator.Make parses later.
 * GetByCulture reduces a culture to its language code and asks GetByShort, which looks in the
 * table and falls back to DefaultPlural. The rules have to keep to what PluralFormsParser can
 * read: for any other text Make returns null, and I18nResourceSetBase then takes form 0 for every
 * count.
 */
using System.Globalization;

namespace Common.I18n.GettextUtility;

/// <summary>Which plural form a language takes for a count, in the notation of gettext.</summary>
public static class PluralStrings
{
    /// <summary>
    /// Only a count of 1 takes form 0; 0 takes form 1 like 2 and above. English and German have no
    /// row below and get this rule.
    /// </summary>
    public const string DefaultPlural = "nplurals=2; plural=(n != 1)";

    /// <summary>
    /// SelectMany turns each row into one entry per language, so the codes must be separated by
    /// exactly one blank. A language listed twice makes ToDictionary throw while the class is
    /// initialized. In the row with "ru", 21 gives form 0, 22 gives form 1, and 12 gives form 2
    /// because 12%100 lies between 10 and 19.
    /// </summary>
    private static readonly Dictionary<string, string> PluralMapping = new (string Languages, string Rule)[]
    {
        ("ay bo dz fa id ja ka kk km ko ky lo ms su th tt ug vi wo", "nplurals=1; plural=0"),
        ("ak am br fr ln mg mi oc tg ti tr uz wa", "nplurals=2; plural=(n > 1)"),
        ("jv", "nplurals=2; plural=n!=0"),
        ("is", "nplurals=2; plural=(n%10!=1 || n%100==11)"),
        ("mk", "nplurals=2; plural= n==1 || n%10==1 ? 0 : 1"),
        ("be bs hr ru sr uk", "nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : n%10>=2 && n%10<=4 && (n%100<10 || n%100>=20) ? 1 : 2)"),
        ("lt", "nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : n%10>=2 && (n%100<10 || n%100>=20) ? 1 : 2)"),
        ("lv", "nplurals=3; plural=(n%10==1 && n%100!=11 ? 0 : n != 0 ? 1 : 2)"),
        ("cs sk", "nplurals=3; plural=(n==1) ? 0 : (n>=2 && n<=4) ? 1 : 2"),
        ("pl", "nplurals=3; plural=(n==1 ? 0 : n%10>=2 && n%10<=4 && (n%100<10 || n%100>=20) ? 1 : 2)"),
        ("ro", "nplurals=3; plural=(n==1 ? 0 : (n==0 || (n%100 > 0 && n%100 < 20)) ? 1 : 2)"),
        ("cy", "nplurals=4; plural= (n==1) ? 0 : (n==2) ? 1 : (n != 8 && n != 11) ? 2 : 3"),
        ("kw", "nplurals=4; plural= (n==1) ? 0 : (n==2) ? 1 : (n == 3) ? 2 : 3"),
        ("gd", "nplurals=4; plural=(n==1 || n==11) ? 0 : (n==2 || n==12) ? 1 : (n > 2 && n < 20) ? 2 : 3"),
        ("mt", "nplurals=4; plural=(n==1 ? 0 : n==0 || ( n%100>1 && n%100<11) ? 1 : (n%100>10 && n%100<20 ) ? 2 : 3)"),
        ("sl", "nplurals=4; plural=(n%100==1 ? 1 : n%100==2 ? 2 : n%100==3 || n%100==4 ? 3 : 0)"),
        ("ga", "nplurals=5; plural=n==1 ? 0 : n==2 ? 1 : n<7 ? 2 : n<11 ? 3 : 4"),
        ("ar", "nplurals=6; plural= n==0 ? 0 : n==1 ? 1 : n==2 ? 2 : n%100>=3 && n%100<=10 ? 3 : n%100>=11 ? 4 : 5"),
    }
    .SelectMany(entry => entry.Languages.Split(' '), (entry, language) => (language, entry.Rule))
    .ToDictionary();

    /// <param name="cultureShortName">Two letters in lower case.</param>
    public static string GetByShort(string cultureShortName) =>
        PluralMapping.GetValueOrDefault(cultureShortName, DefaultPlural);

    /// <summary>
    /// The region is dropped, so "pt-BR" and "pt-PT" share one rule.
    /// </summary>
    public static string GetByCulture(CultureInfo culture) => GetByShort(culture.TwoLetterISOLanguageName);
}
