using System.Net;
using System.Text.RegularExpressions;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Begins a letter in the player's own mail program, which also sends it.</summary>
public static partial class ScenicNativeMailComposer
{
    /// <param name="toAddress">Empty if the player shall choose the recipient.</param>
    /// <param name="isHtml">A mail program takes only plain text from outside, so the markup is dropped.</param>
    /// <returns>False for an address that nobody can write to.</returns>
    public static bool Open(string toAddress, string subject, string body, bool isHtml = false)
    {
        string[] parts = toAddress.Split('@');
        if (parts is not ([""] or [{ Length: > 0 }, { Length: > 0 }])
            || toAddress.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter)))
        {
            Log.Error("Web", "\"{0}\" is no address for a letter.", toAddress);
            return false;
        }

        if (isHtml)
            body = WebUtility.HtmlDecode(Markup().Replace(body, tag => tag.Groups["break"].Success ? "\n" : ""));
        Application.OpenAddress($"mailto:{string.Join('@', parts.Select(Escape))}?subject={Escape(subject)}&body={Escape(body)}");
        return true;
    }

    [GeneratedRegex("(?<break><br ?/?>|</p>)|<[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Markup();

    private static string Escape(string text) => Uri.EscapeDataString(text);
}
