using System.Text;
using System.Text.RegularExpressions;
using Common.Serialization.Core;

namespace Common.Serialization.Ini;

/// <summary>Reads the lines of one text, once.</summary>
public sealed partial class IniParser(string text)
{
    private const string AllowedSectionSpecialChars = "_-/:";
    private const string AllowedKeySpecialChars = "_-.";

    private static readonly (string Word, object? Value)[] Words =
        [("true", true), ("yes", true), ("false", false), ("no", false), ("null", null)];

    private readonly StringBuilder stringBuilder = new();
    private IniEntry? lastEntry;
    private int index;

    public List<IniEntry> GetEntries()
    {
        var entries = new List<IniEntry>();
        while (index < text.Length)
        {
            // A continued value gives its entry again.
            if (ParseLine() is { } entry && entry != lastEntry)
            {
                entries.Add(entry);
                lastEntry = entry;
            }
        }

        return entries;
    }

    private IniEntry? ParseLine()
    {
        switch (SkipBlanks())
        {
            case null:
                return null;
            case '\n':
                index++;
                return new IniEntry(IniEntryType.WhiteLine);
            case ';':
                index++;
                return new IniEntry(IniEntryType.Comment, ParseString('\n'));
            case '[':
                return ParseSection();
            case '"':
                return ContinueValue();
            default:
                string name = ParseKeyString('=', AllowedKeySpecialChars);
                return new IniEntry(IniEntryType.KeyValue, ParseValue(), name);
        }
    }

    private IniEntry ParseSection()
    {
        index++;
        string name = ParseKeyString(']', AllowedSectionSpecialChars);
        if (!TryConsumeEndOfLine())
            throw new ParseException($"Unexpected chars near '[{name}]'.");

        return new IniEntry(IniEntryType.Section, name);
    }

    private IniEntry ContinueValue()
    {
        if (lastEntry is not { Type: IniEntryType.KeyValue })
            throw new ParseException($"Cannot assign single value line to any previous key at index {index}.");

        lastEntry.AppendLine(ParseValue());
        return lastEntry;
    }

    private object? ParseValue()
    {
        switch (SkipBlanks())
        {
            case '\n':
                index++;
                return string.Empty;
            case '"':
                index++;
                return AtEndOfLine(ParseString('"'));
        }

        if (NumberLine().IsMatch(text, index))
            return AtEndOfLine(DecodedText.ReadNumber(text, ref index));

        foreach (var (word, value) in Words)
        {
            if (IsWord(word))
            {
                index += word.Length;
                return AtEndOfLine(value);
            }
        }

        return ParseString('\n').Trim();
    }

    private bool IsWord(string word)
    {
        int end = index + word.Length;
        return string.CompareOrdinal(text, index, word, 0, word.Length) == 0
            && (end == text.Length || char.IsWhiteSpace(text[end]));
    }

    private object? AtEndOfLine(object? value) =>
        TryConsumeEndOfLine() ? value : throw new ParseException($"Expected end of line after near '{index}'.");

    private bool TryConsumeEndOfLine()
    {
        char? next = SkipBlanks();
        if (next == '\n')
            index++;
        return next is null or '\n';
    }

    private char? SkipBlanks()
    {
        while (index < text.Length && text[index] is '\t' or '\r' or ' ')
            index++;
        return index < text.Length ? text[index] : null;
    }

    /// <summary>Reads behind the end token, or to the end of the text if there is none.</summary>
    private string ParseString(char endToken)
    {
        stringBuilder.Clear();
        while (index < text.Length)
        {
            char unit = text[index++];
            if (unit == endToken)
                break;
            if (unit == '\\' && index < text.Length)
                DecodedText.ReadEscape(text, ref index, stringBuilder);
            else
                stringBuilder.Append(unit);
        }

        return stringBuilder.ToString();
    }

    private string ParseKeyString(char endToken, string allowedChars)
    {
        stringBuilder.Clear();
        while (index < text.Length)
        {
            char unit = text[index++];
            if (unit == endToken)
                return stringBuilder.ToString().TrimEnd();
            if (stringBuilder.Length == 0 && char.IsWhiteSpace(unit))
                continue;
            if (stringBuilder.Length == 0 && !char.IsLetter(unit))
                throw new ParseException("Has to start with a letter.");
            if (unit != ' ' && !char.IsLetterOrDigit(unit) && !allowedChars.Contains(unit, StringComparison.Ordinal))
                throw new ParseException("Can only contain letters, digits, space and included special chars.");

            stringBuilder.Append(unit);
        }

        throw new ParseException("Unexpectedly reached end of string.");
    }

    // An exponent needs a fraction before it: "1e3" is a text.
    [GeneratedRegex(@"\G[+-]?([0-9]+\.?|[0-9]*\.[0-9]+([eE][+-]?[0-9]+)?)[^\S\n]*(\n|\z)", RegexOptions.CultureInvariant)]
    private static partial Regex NumberLine();
}
