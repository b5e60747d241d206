using System.Security.Cryptography;
using System.Text;

namespace Tormelin.Service;

/// <summary>Makes what opens something. None of it may reach a log.</summary>
internal static class Secrets
{
    private const int KeyLength = 32;

    // Without 0, O, 1 and I, which players mix up.
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>128 random bits, for account ids and tokens.</summary>
    public static string NewKey() => RandomNumberGenerator.GetHexString(KeyLength, lowercase: true);

    public static bool IsKey(string text) => text.Length == KeyLength && text.All(char.IsAsciiHexDigitLower);

    public static string NewCode() => RandomNumberGenerator.GetString(Letters, 6);

    /// <summary>What is stored of a token that only has to be recognised.</summary>
    public static byte[] Hash(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <summary>The name of an account that may be shown; it tells nothing about the id.</summary>
    public static string ContactId(string account) => string.Concat(Hash(account).Take(8).Select(part => Letters[part % Letters.Length]));
}
