using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Begins a letter in the player's own program; he sends it himself.</summary>
public static class ScenicNativeMailComposer
{
    /// <returns>False for an address that nobody can write to.</returns>
    public static bool Open(string toAddress, string subject, string body)
    {
        if (toAddress.Split('@') is not [{ Length: > 0 } name, { Length: > 0 } host]
            || toAddress.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter)))
        {
            Log.Error("Web", "\"{0}\" is no address for a letter.", toAddress);
            return false;
        }

        Application.OpenAddress($"mailto:{Escape(name)}@{Escape(host)}?subject={Escape(subject)}&body={Escape(body)}");
        return true;
    }

    private static string Escape(string text) => Uri.EscapeDataString(text);
}
