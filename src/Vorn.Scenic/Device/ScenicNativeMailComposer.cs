using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Begins a letter in the player's own mail program, which also sends it.</summary>
public static class ScenicNativeMailComposer
{
    /// <param name="toAddress">Empty if the player shall choose the recipient.</param>
    /// <returns>False for an address that nobody can write to.</returns>
    public static bool Open(string toAddress, string subject, string body)
    {
        string[] parts = toAddress.Split('@');
        if (parts is not ([""] or [{ Length: > 0 }, { Length: > 0 }])
            || toAddress.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter)))
        {
            Log.Error("Web", "\"{0}\" is no address for a letter.", toAddress);
            return false;
        }

        Application.OpenAddress($"mailto:{string.Join('@', parts.Select(Escape))}?subject={Escape(subject)}&body={Escape(body)}");
        return true;
    }

    private static string Escape(string text) => Uri.EscapeDataString(text);
}
