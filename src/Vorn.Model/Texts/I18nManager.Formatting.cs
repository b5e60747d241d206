/*
 * Builds a finished text in two passes. Expand picks the plural form and puts other texts in place
 * of the tags in double braces, then FillIn replaces what is left in single braces. For each of
 * these, GetValueText evaluates the name and hands the result to the format provider. A
 * placeholder object without a callback calls GetFormatted again, so the depth field counts those
 * nested calls, while subDepth counts tags nested within one Expand.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vorn.Model;

public sealed partial class I18nManager
{
    // Texts in a circle end here.
    private const int MaxDepth = 16;

    /// <summary>
    /// Keyed by the text itself and not by its tag, so an entry stays right when the culture
    /// changes.
    /// </summary>
    private readonly ConcurrentDictionary<string, string[]> subTags = [];
    private int depth;

    public string GetFormatted(string tag) => GetFormatted(tag, I18nPlaceholders.Empty);

    /// <summary>
    /// The text with all that belongs in it: "{{tag}}" is another text, "{name}" a value or a calculation,
    /// "{name:format}" a value written in a certain way. The value "tag_count" chooses between the forms for one and for many.
    /// </summary>
    public string GetFormatted(string tag, I18nPlaceholders placeholders)
    {
        string text = Expand(tag, placeholders, 0);
        // At the limit the text goes back with its single braces unfilled, which ends a value that
        // leads back to its own text.
        if (depth == MaxDepth || !text.Contains('{'))
            return text;

        // A value may be a text with values of its own.
        depth++;
        // Without the finally, a callback that throws would leave depth raised, and later calls
        // would reach the limit too early.
        try
        {
            return FillIn(text, placeholders);
        }
        finally
        {
            depth--;
        }
    }

    /// <summary>
    /// A global entry wins even if its value is null.
    /// </summary>
    internal object? GetPlaceholder(string name, I18nPlaceholders placeholders) =>
        GlobalPlaceholders.TryGetValue(name, out object? value) ? value : placeholders.GetValue(name);

    private string FillIn(string text, I18nPlaceholders placeholders)
    {
        var result = new StringBuilder(text.Length + 16);
        int end = 0;
        foreach (var match in PlaceholderPattern().EnumerateMatches(text))
        {
            result.Append(text, end, match.Index - end);
            // For "{price:icon}" this is "price:icon"; only the first colon splits name from
            // format, so a format may contain colons.
            var inside = text.AsSpan(match.Index + 1, match.Length - 2);
            int colon = inside.IndexOf(':');
            result.Append(colon < 0
                ? GetValueText(inside.ToString(), "", placeholders)
                : GetValueText(inside[..colon].ToString(), inside[(colon + 1)..].ToString(), placeholders));
            end = match.Index + match.Length;
        }

        return result.Append(text, end, text.Length - end).ToString();
    }

    private string Expand(string tag, I18nPlaceholders placeholders, int subDepth)
    {
        // Without a count the value is null, which converts to 0, so the form for 0 is requested.
        long count = Convert.ToInt64(GetPlaceholder(tag + "_count", placeholders), CultureInfo.InvariantCulture);
        string text = resourceManager.GetPluralString(culture, tag, count);
        if (subDepth == MaxDepth || !text.Contains("{{", StringComparison.Ordinal))
            return text;

        foreach (string name in subTags.GetOrAdd(text, FindSubTags))
            text = text.Replace($"{{{{{name}}}}}", Expand(name, placeholders, subDepth + 1), StringComparison.Ordinal);
        return text;
    }

    private string GetValueText(string name, string format, I18nPlaceholders placeholders)
    {
        var expression = new I18nExpression(this, placeholders);
        string text = expression.Eval(name);
        bool isText = expression.IsText(name);
        if (isText && format.Length == 0)
            return text;

        object value = text;
        // Eval returns text, so numbers are parsed back for number formats to work: "1500" becomes
        // a long and "2.5" a decimal. A result that counts as text can still become a long, but
        // not a decimal.
        if (long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long whole))
            value = whole;
        else if (!isText && decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal fraction))
            value = fraction;
        try
        {
            return formatProvider.Format(format, value, null);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    /// <summary>
    /// Each name is needed once, because Expand replaces all its occurrences together.
    /// </summary>
    private static string[] FindSubTags(string text) =>
        [.. SubTagPattern().Matches(text).Select(match => match.Groups[1].Value).Distinct()];

    [GeneratedRegex("{[^}]+}")]
    private static partial Regex PlaceholderPattern();

    [GeneratedRegex("{{([^}]{2,})}}")]
    private static partial Regex SubTagPattern();
}
