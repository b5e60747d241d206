/*
 * Encodes and decodes text for URLs, with form variants that write a space as a plus sign.
 */
using System.Diagnostics.CodeAnalysis;

namespace Common.Network.Http;

/// <summary>Percent-encoding, as UTF-8.</summary>
public static class HttpUtils
{
    /// <summary>Leaves only letters, digits and "-._~" as they are.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? UrlEncode(string? text) => text is null ? null : Uri.EscapeDataString(text);

    /// <summary>
    /// A real plus is already %2B when the replacement runs, so "a b+c" becomes "a+b%2Bc".
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? FormEncode(string? text) => UrlEncode(text)?.Replace("%20", "+", StringComparison.Ordinal);

    [return: NotNullIfNotNull(nameof(text))]
    public static string? UrlDecode(string? text) => text is null ? null : Uri.UnescapeDataString(text);

    /// <summary>
    /// Plus signs turn into spaces before decoding; afterwards, a decoded %2B would become a space
    /// as well.
    /// </summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? FormDecode(string? text) => UrlDecode(text?.Replace('+', ' '));
}
