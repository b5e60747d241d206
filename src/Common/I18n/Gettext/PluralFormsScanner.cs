/*
 * Reads a plural rule from left to right, one token at a time. Token is the current one, loaded by
 * the constructor for the start; PluralFormsParser looks at it and calls NextToken only after
 * accepting it. The Read methods begin at pos and move it behind what they have read.
 */
using static Common.I18n.GettextUtility.PluralFormsToken.Type;

namespace Common.I18n.GettextUtility;

/// <summary>Cuts a plural rule into tokens: numbers, words and operators.</summary>
public sealed class PluralFormsScanner
{
    // An operator of two characters stands before the one that it begins with.
    private static readonly (string Text, PluralFormsToken.Type Type)[] Symbols =
    [
        ("==", Equal), ("=", Assign), (">=", GreaterOrEqual), (">", Greater), ("<=", LessOrEqual), ("<", Less), ("%", Reminder),
        ("!=", NotEqual), ("&&", LogicalAnd), ("||", LogicalOr), ("?", Question), (":", Colon), (";", Semicolon),
        ("(", LeftBracket), (")", RightBracket),
    ];

    private readonly string str;
    private int pos;

    public PluralFormsScanner(string str)
    {
        this.str = str;
        NextToken();
    }

    public PluralFormsToken Token { get; private set; }

    /// <returns>False where the text can't be read.</returns>
    public bool NextToken()
    {
        // Only blanks are skipped; a tab or a line break inside the rule becomes Error.
        while (pos < str.Length && str[pos] == ' ')
            pos++;

        // At the end pos no longer moves, so further calls give Eof again.
        Token = pos == str.Length || str[pos] == '\0' ? new(Eof)
            : char.IsAsciiDigit(str[pos]) ? new(Number, ReadNumber())
            : new(char.IsAsciiLetter(str[pos]) ? ReadWord() : ReadSymbol());
        return Token.TokenType != Error;
    }

    private int ReadNumber()
    {
        int number = 0;
        // Each digit shifts the earlier ones by a place: "100" grows from 1 to 10 to 100.
        for (; pos < str.Length && char.IsAsciiDigit(str[pos]); pos++)
            number = (number * 10) + (str[pos] - '0');
        return number;
    }

    private PluralFormsToken.Type ReadWord()
    {
        int start = pos;
        while (pos < str.Length && char.IsAsciiLetterOrDigit(str[pos]))
            pos++;
        // The whole run of letters and digits is compared, so "n2" is Error and not N followed by
        // a number.
        return str[start..pos] switch { "nplurals" => Nplurals, "plural" => Plural, "n" => N, _ => Error };
    }

    private PluralFormsToken.Type ReadSymbol()
    {
        foreach (var (text, type) in Symbols)
        {
            if (!str.AsSpan(pos).StartsWith(text, StringComparison.Ordinal))
                continue;
            pos += text.Length;
            return type;
        }

        // The position stays, so an unknown character gives Error again at each further call.
        return Error;
    }
}
