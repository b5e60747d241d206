using System.Globalization;
using Common.Utility;

namespace Common.Serialization.Ini;

/// <summary>Writes single entries so that they read back equal.</summary>
internal static class IniSerializer
{
    private static readonly string[] Words = ["true", "yes", "false", "no", "null"];

    public static string Encode(IniEntry entry) => entry.Type switch
    {
        IniEntryType.Comment => $";{entry.Value}",
        IniEntryType.Section => $"[{entry.Value}]",
        IniEntryType.KeyValue => $"{entry.Name} = {EncodeValue(entry.Value)}",
        _ => string.Empty,
    };

    private static string EncodeValue(object? value)
    {
        if (value is null)
            return "null";
        if (value is bool flag)
            return flag ? "yes" : "no";

        string text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? string.Empty;
        bool isPlain = value is string ? IsPlain(text) : ObjectHelper.IsNumeric(value) || IsPlain(text);
        return isPlain ? text : string.Join("\n\t", text.Split(IniEntry.EOL).Select(Quote));
    }

    private static bool IsPlain(string text) =>
        text.Length == 0
        || (!char.IsAsciiDigit(text[0])
            && text[0] is not ('+' or '-' or '.')
            && !Words.Contains(text)
            && !text.Any(unit => char.IsWhiteSpace(unit) || unit is '\\' or '"' or '[' or ']' or ';' or '='));

    private static string Quote(string text) =>
        $"\"{text.Replace("\\", "\\\\", StringComparison.Ordinal).Replace("\"", "\\\"", StringComparison.Ordinal)}\"";
}
