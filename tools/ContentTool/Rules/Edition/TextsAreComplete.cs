using System.Text.RegularExpressions;
using Vorn.Model;

namespace ContentTool;

/// <summary>Every tag has a text in all languages, with the same placeholders.</summary>
internal sealed partial class TextsAreComplete : EditionRule
{
    private const int LongestPage = 140, DeepestText = 8;
    private static readonly string[] needed =
    [
        "ui_popup_tileobject_quest_text_unfinished_default01", "ui_popup_tileobject_quest_text_swamp_cottage_level2",
        "ui_popup_tileobject_quest_text_wizward_tower01_level2",
    ];

    public override IEnumerable<string> Faults(Content content)
    {
        var texts = content.Texts.All;
        foreach (var it in content.Definitions.Roots.Entries)
        {
            foreach (string tag in Tags(it).Where(tag => !texts.ContainsKey(tag)))
                yield return content.Fault(it, $"the text {tag} is missing");
        }

        foreach (string tag in needed.Where(tag => !texts.ContainsKey(tag)))
            yield return $"assets/Texts: the text {tag} is missing";

        foreach (var text in texts.Values)
        {
            string place = $"{text.Source.Place}: {text.Tag}";
            // A name is written alike in all languages that share our letters.
            bool isName = text.Forms.Count == 2 && text.Forms.ContainsKey("ru-RU");
            // Another text, whatever the language.
            bool isOther = text.Forms["invariant"] is [['{', '{', .., '}', '}']];
            foreach (string locale in Texts.Locales.Where(locale => !isName && !isOther && !text.Forms.ContainsKey(locale)))
                yield return $"{place}: {locale} is missing";
            foreach (string other in OtherTexts(text).Where(other => !texts.ContainsKey(other)))
                yield return $"{place}: there is no text {other} to put in";
            if (Contains(text, text.Tag, 0))
                yield return $"{place}: contains itself";
            foreach (var (locale, forms) in text.Forms.Where(forms => forms.Value.Any(form => form.Length > LongestPage)))
                yield return $"{place}: {locale} has more than {LongestPage} letters";
            foreach (var (locale, forms) in text.Forms.Where(
                forms => forms.Value.Any(form => !Placeholders(form).SetEquals(Placeholders(text.Forms["invariant"][0])))))
            {
                yield return $"{place}: {locale} has other placeholders: {forms[0]}";
            }
        }

        bool Contains(Texts.Text text, string tag, int depth) =>
            depth < DeepestText && OtherTexts(text)
                .Any(other => other == tag || texts.TryGetValue(other, out var next) && Contains(next, tag, depth + 1));
    }

    private static IEnumerable<string> OtherTexts(Texts.Text text) =>
        text.Forms.Values.SelectMany(forms => forms).SelectMany(form => OtherText().Matches(form)).Select(match => match.Groups[1].Value);

    /// <summary>What screens ask for besides the name.</summary>
    private static IEnumerable<string> Tags(RootDefinition it)
    {
        string[] endings = it switch
        {
            QuestDefinition { Family: not Family.QuestAchievement } => ["_description"],
            TaskDefinition { Family: Family.TaskAchievement } => ["_title", "_description"],
            OfferDefinition { Family: Family.OfferSupport } => ["_description"],
            // Their windows show it, also those of a building site and of a wild thing that is being cleared.
            TileObjectDefinition { LocalizationTag.Length: > 0, Family: not (Family.IdleBuildingEnvironmentStatic or Family.StreetStatic) }
                => ["_description"],
            _ => [],
        };
        if (it.LocalizationTag.Length > 0 || endings.Length > 0)
        {
            foreach (string ending in endings.Prepend(""))
                yield return it.LocalizationTag + ending;
        }

        if (it is QuestDefinition { QuestLocalizationOutroTag: { Length: > 0 } outro })
        {
            yield return outro;
            yield return $"{outro}_description";
        }
        if (it is ChargeDefinition { FeeDefinition: { } fee })
            yield return $"{fee.LocalizationTag}_hint";
    }

    private static HashSet<string> Placeholders(string text) => Placeholder().Matches(text).Select(match => match.Value).ToHashSet();

    [GeneratedRegex(@"\{\{(\w+)\}\}")]
    private static partial Regex OtherText();

    [GeneratedRegex(@"\{+[^}]+\}+")]
    private static partial Regex Placeholder();
}
