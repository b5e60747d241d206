/*
 * Reads JSON text by recursive descent: ParseValue chooses by the next token, and ParseObject and
 * ParseArray call it again for their contents. All methods share one index and one token of
 * look-ahead. LookAhead moves the index past the token it reports and keeps reporting that token
 * until ConsumeToken drops it, so each branch must consume its token before reading on. Failures
 * found here are thrown as ParseException. The position is never reset, so each text needs a
 * parser of its own.
 */
using System.Text;
using Common.Serialization.Core;

namespace Common.Serialization.Json;

/// <summary>
/// Decodes one JSON value. Commas may be missing or too many, and what follows the value is not looked at.
/// </summary>
public sealed class JsonParser(string jsonContent, bool ignoreCase)
{
    /// <summary>Deeper texts would exhaust the stack, which ends the process.</summary>
    internal const int MaxDepth = 512;

    private readonly int length = jsonContent.Length;
    /// <summary>
    /// Used only for strings with escapes and cleared at the first escape of each, so it may hold
    /// old text in between.
    /// </summary>
    private readonly StringBuilder stringBuilder = new();

    // The same few names return in every object of a list.
    private readonly HashSet<string> names = [];
    /// <summary>
    /// None means that nothing has been read ahead, so the next LookAhead must scan.
    /// </summary>
    private Token lookAheadToken = Token.None;
    private int index;
    private int depth;

    private enum Token
    {
        None = -1,
        CurlyOpen,
        CurlyClose,
        SquaredOpen,
        SquaredClose,
        Colon,
        Comma,
        String,
        Number,
        True,
        False,
        Null,
    }

    /// <summary>
    /// The text null gives a null result, while an empty or blank text throws.
    /// </summary>
    public object? Decode() => ParseValue();

    private object? ParseValue()
    {
        switch (LookAhead())
        {
            case Token.CurlyOpen:
                return ParseObject();
            case Token.SquaredOpen:
                return ParseArray();
            case Token.String:
                return ParseString(isName: false);
            case Token.Number:
                ConsumeToken();
                // The scanner has already passed the first character, which belongs to the number:
                // for -5 the index must go back to the minus sign.
                index--;
                return DecodedText.ReadNumber(jsonContent, ref index);
            case Token.True:
                ConsumeToken();
                return true;
            case Token.False:
                ConsumeToken();
                return false;
            case Token.Null:
                ConsumeToken();
                return null;
            // Reached by a colon, a comma or a closing bracket where a value must stand, as in
            // {"a":}.
            default:
                throw Failure($"Unrecognized token at this.index{index}");
        }
    }

    private JsonDictionary ParseObject()
    {
        var result = new JsonDictionary();
        // The look-ahead stands just behind the brace, so the brace itself is one back. For
        // {"a":1} the range becomes 0..7, both braces included.
        int start = index - 1;
        Open();
        while (true)
        {
            switch (LookAhead())
            {
                case Token.Comma:
                    ConsumeToken();
                    break;
                case Token.CurlyClose:
                    Close();
                    result.SetSource(jsonContent, start..index);
                    return result;
                default:
                    string name = ParseString(isName: true);
                    if (NextToken() != Token.Colon)
                        throw Failure($"Expected colon at this.index {index}");

                    result[name] = ParseValue();
                    break;
            }
        }
    }

    private DecodedList ParseArray()
    {
        var result = new DecodedList();
        Open();
        while (true)
        {
            switch (LookAhead())
            {
                case Token.Comma:
                    ConsumeToken();
                    break;
                case Token.SquaredClose:
                    Close();
                    return result;
                default:
                    result.Add(ParseValue());
                    break;
            }
        }
    }

    /// <summary>
    /// Consumes the opening bracket and counts the level before anything inside is read. Level 512
    /// still passes, level 513 throws. Each Open needs its Close, or siblings would add up as if
    /// they were nested.
    /// </summary>
    private void Open()
    {
        ConsumeToken();
        if (++depth > MaxDepth)
            throw Failure($"Nested deeper than {MaxDepth} levels at this.index {index}");
    }

    private void Close()
    {
        ConsumeToken();
        depth--;
    }

    /// <summary>
    /// Starts behind the opening quote. Without escapes the result is cut straight from the source;
    /// the first escape switches to the builder, which then collects each stretch up to the closing
    /// quote. For a\nb it gets a, the decoded escape, then b.
    /// </summary>
    private string ParseString(bool isName)
    {
        ConsumeToken();
        bool hasEscape = false;
        while (true)
        {
            var run = jsonContent.AsSpan(index);
            int end = run.IndexOfAny('"', '\\');
            // Either no closing quote is left, or a backslash is the last character and ReadEscape
            // would have nothing to read.
            if (end < 0 || (run[end] == '\\' && end + 1 == run.Length))
                throw Failure("Unexpectedly reached end of string");

            run = run[..end];
            index += end + 1;
            // The index is already behind the mark, so the mark itself is one back.
            if (jsonContent[index - 1] == '\\')
            {
                if (!hasEscape)
                    stringBuilder.Clear();
                hasEscape = true;
                stringBuilder.Append(run);
                DecodedText.ReadEscape(jsonContent, ref index, stringBuilder);
            }
            else if (hasEscape)
            {
                string text = stringBuilder.Append(run).ToString();
                return isName && ignoreCase ? text.ToLowerInvariant() : text;
            }
            else
            {
                return isName ? Name(run) : run.ToString();
            }
        }
    }

    /// <summary>
    /// Looks the name up as a span, so a name that is already known needs no new string. With
    /// ignoreCase the set holds lower-case forms: Id is not found, becomes id and is returned like
    /// that.
    /// </summary>
    private string Name(ReadOnlySpan<char> text)
    {
        var known = names.GetAlternateLookup<ReadOnlySpan<char>>();
        if (known.TryGetValue(text, out string? name))
            return name;

        name = ignoreCase ? text.ToString().ToLowerInvariant() : text.ToString();
        names.Add(name);
        return name;
    }

    private Token NextToken()
    {
        var token = LookAhead();
        ConsumeToken();
        return token;
    }

    private Token LookAhead()
    {
        if (lookAheadToken == Token.None)
            lookAheadToken = NextTokenCore();
        return lookAheadToken;
    }

    private void ConsumeToken() => lookAheadToken = Token.None;

    private Token NextTokenCore()
    {
        while (index < length && jsonContent[index] is ' ' or '\t' or '\n' or '\r')
            index++;
        if (index == length)
            throw Failure("Reached end of string unexpectedly");

        switch (jsonContent[index++])
        {
            case '{':
                return Token.CurlyOpen;
            case '}':
                return Token.CurlyClose;
            case '[':
                return Token.SquaredOpen;
            case ']':
                return Token.SquaredClose;
            case ':':
                return Token.Colon;
            case ',':
                return Token.Comma;
            case '"':
                return Token.String;
            // Accepts every character that may start a number, including a plus sign or a bare
            // point; ReadNumber judges the rest.
            case (>= '0' and <= '9') or '+' or '-' or '.':
                return Token.Number;
            case 't' when Follows("rue"):
                return Token.True;
            case 'f' when Follows("alse"):
                return Token.False;
            case 'n' when Follows("ull"):
                return Token.Null;
            default:
                // Steps back so that the message gives the position of the character that fits no
                // token.
                index--;
                throw Failure($"Could not find token at this.index {index}");
        }
    }

    /// <summary>
    /// Moves the index only on a full match. A text that ends too early, such as tr, simply
    /// compares as different, so no length check is needed.
    /// </summary>
    private bool Follows(string letters)
    {
        if (string.CompareOrdinal(jsonContent, index, letters, 0, letters.Length) != 0)
            return false;

        index += letters.Length;
        return true;
    }

    private static ParseException Failure(string message) => new(message);
}
