using System.Globalization;
using System.Text;

namespace Vorn.Scenic;

public partial class WidgetLabel
{
    private const string NonBreakingOpen = "[nb]", NonBreakingClose = "[/nb]";

    internal string Decorate(string text)
    {
        text = KeepTogether(text);
        text = Colour(text, "c1", BCodeColorFirstRGB);
        text = Colour(text, "c2", BCodeColorSecondRGB);
        text = Colour(text, "c3", BCodeColorThirdRGB);
        return Lettercase == LettercaseMode.None ? text : ChangeCase(text);
    }

    private static string KeepTogether(string text)
    {
        if (!text.Contains(NonBreakingOpen, StringComparison.Ordinal))
            return text;

        var result = new StringBuilder(text.Length);
        foreach (string piece in text.Split(NonBreakingOpen))
        {
            int end = piece.IndexOf(NonBreakingClose, StringComparison.Ordinal);
            if (end >= 0)
                result.Append(piece[..end].Replace(' ', '\u00A0'))
                    .Append(piece, end + NonBreakingClose.Length, piece.Length - end - NonBreakingClose.Length);
            else
                result.Append(piece);
        }

        return result.ToString();
    }

    private static string Colour(string text, string tag, Color32 colour) => !text.Contains(tag, StringComparison.Ordinal)
        ? text
        : text.Replace($"[{tag}]", $"[{colour.R:X2}{colour.G:X2}{colour.B:X2}]", StringComparison.Ordinal)
            .Replace($"[/{tag}]", "[-]", StringComparison.Ordinal);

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
