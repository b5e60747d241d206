using System.Globalization;
using System.Text;

namespace Vorn.Scenic;

public partial class WidgetLabel
{
    /// <summary>How a tag stands in the text; {0} is its name.</summary>
    public string BCodeOpenFormat = "[{0}]", BCodeCloseFormat = "[/{0}]";

    public bool BCodeNonBreakingEnabled = true, BCodeColorEnabled = true;

    public string BCodeNonBreakingTag = "nb", BCodeColorFirstTag = "c1", BCodeColorSecondTag = "c2", BCodeColorThirdTag = "c3";

    internal string Decorate(string text)
    {
        if (BCodeNonBreakingEnabled)
            text = KeepTogether(text);
        if (BCodeColorEnabled)
        {
            text = Colour(text, BCodeColorFirstTag, BCodeColorFirstRGB);
            text = Colour(text, BCodeColorSecondTag, BCodeColorSecondRGB);
            text = Colour(text, BCodeColorThirdTag, BCodeColorThirdRGB);
        }

        return Lettercase == LettercaseMode.None ? text : ChangeCase(text);
    }

    private static string Tag(string format, string name) => string.Format(CultureInfo.InvariantCulture, format, name);

    private string KeepTogether(string text)
    {
        if (!text.Contains(BCodeNonBreakingTag, StringComparison.Ordinal))
            return text;

        string open = Tag(BCodeOpenFormat, BCodeNonBreakingTag), close = Tag(BCodeCloseFormat, BCodeNonBreakingTag);
        if (!text.Contains(open, StringComparison.Ordinal))
            return text;

        var result = new StringBuilder(text.Length);
        foreach (string piece in text.Split(open))
        {
            int end = piece.IndexOf(close, StringComparison.Ordinal);
            if (end >= 0)
                result.Append(piece[..end].Replace(' ', '\u00A0')).Append(piece.AsSpan(end + close.Length));
            else
                result.Append(piece);
        }

        return result.ToString();
    }

    private string Colour(string text, string tag, Color32 colour) => !text.Contains(tag, StringComparison.Ordinal)
        ? text
        : text.Replace(Tag(BCodeOpenFormat, tag), $"[{colour.R:X2}{colour.G:X2}{colour.B:X2}]", StringComparison.Ordinal)
            .Replace(Tag(BCodeCloseFormat, tag), "[-]", StringComparison.Ordinal);

    /// <remarks>Names of pictures in braces keep their letters.</remarks>
    private string ChangeCase(string text)
    {
        var result = new StringBuilder(text.Length);
        int braces = 0;
        char before = ' ';
        foreach (char letter in text)
        {
            braces += letter switch { '{' => 1, '}' => -1, _ => 0 };
            bool upper = Lettercase == LettercaseMode.Upper || (Lettercase == LettercaseMode.UCFirst && before == ' ');
            bool lower = Lettercase == LettercaseMode.Lower;
            result.Append(braces > 0
                ? letter
                : upper
                    ? char.ToUpper(letter, CultureInfo.CurrentCulture)
                    : lower ? char.ToLower(letter, CultureInfo.CurrentCulture) : letter);
            before = letter;
        }

        return result.ToString();
    }
}
