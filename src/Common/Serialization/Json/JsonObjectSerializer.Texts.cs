/*
 * Writes the quoted parts of the JSON text, namely strings, names and dates, into the shared
 * output. SerializeString and SerializeName look for the next mark; Escape then copies the plain
 * stretch before it, writes the escaped character and hands back the rest, until no mark is left.
 * The two differ only in which characters count as marks.
 */
using System.Buffers;
using System.Globalization;

namespace Common.Serialization.Json;

public sealed partial class JsonObjectSerializer
{
    /// <summary>
    /// Space up to U+007F, without the quote and the backslash. With UseEscapedUnicode on, whatever
    /// lies outside this set is escaped.
    /// </summary>
    private static readonly SearchValues<char> PlainUnits =
        SearchValues.Create([.. Enumerable.Range(' ', 0x60).Select(unit => (char)unit).Except(['"', '\\'])]);

    private static readonly SearchValues<char> TextMarks = SearchValues.Create("\t\n\r\"\\");

    private static readonly SearchValues<char> NameMarks =
        SearchValues.Create([.. Enumerable.Range(0, ' ').Select(unit => (char)unit), '"', '\\']);

    private void SerializeString(string text)
    {
        output.Append('"');
        var rest = text.AsSpan();
        while ((options.UseEscapedUnicode ? rest.IndexOfAnyExcept(PlainUnits) : rest.IndexOfAny(TextMarks)) is var mark and >= 0)
            rest = Escape(rest, mark);
        output.Append(rest).Append('"');
    }

    /// <summary>Changes only what would break the text.</summary>
    private void SerializeName(string name)
    {
        output.Append('"');
        var rest = name.AsSpan();
        while (rest.IndexOfAny(NameMarks) is var mark and >= 0)
            rest = Escape(rest, mark);
        output.Append(rest).Append('"');
    }

    /// <summary>
    /// The mark must be an index into the text. For a"b and mark 1 this writes a\" and returns b.
    /// </summary>
    private ReadOnlySpan<char> Escape(ReadOnlySpan<char> text, int mark)
    {
        output.Append(text[..mark]).Append('\\');
        char unit = text[mark];
        switch (unit)
        {
            case '\t':
                output.Append('t');
                break;
            case '\n':
                output.Append('n');
                break;
            case '\r':
                output.Append('r');
                break;
            case '"' or '\\':
                output.Append(unit);
                break;
            default:
                output.Append(CultureInfo.InvariantCulture, $"u{(int)unit:X4}");
                break;
        }

        return text[(mark + 1)..];
    }

    /// <summary>
    /// ToUniversalTime takes a date of unspecified kind as local time. At UTC+2, 14:00 is written
    /// as 12:00:00Z; fractions of a second are dropped.
    /// </summary>
    private void SerializeDateTime(DateTime date)
    {
        // The first and the last date mean "never"; no time zone may move them.
        if (options.UseUTCDateTime && date != DateTime.MinValue && date != DateTime.MaxValue)
            date = date.ToUniversalTime();
        output.Append(CultureInfo.InvariantCulture, $"\"{date:yyyy-MM-dd HH:mm:ss}");
        output.Append(options.UseUTCDateTime ? "Z\"" : "\"");
    }
}
