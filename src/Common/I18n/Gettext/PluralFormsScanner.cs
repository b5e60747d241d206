namespace Common.I18n.GettextUtility;

/// <summary>Cuts a plural rule into tokens: numbers, words and operators.</summary>
internal sealed class PluralFormsScanner
{
    private static readonly string[] Symbols =
        ["==", "=", ">=", ">", "<=", "<", "%", "!=", "&&", "||", "?", ":", ";", "(", ")"];

    private readonly string str;
    private int pos;

    public PluralFormsScanner(string str)
    {
        this.str = str;
        NextToken();
    }

    /// <summary>Empty at the end, null where the text can't be read.</summary>
    public string? Token { get; private set; }

    /// <summary>The value, when the token is a number.</summary>
    public int? Number { get; private set; }

    public void NextToken()
    {
        while (pos < str.Length && str[pos] == ' ')
            pos++;

        int start = pos;
        Number = null;
        if (pos == str.Length || str[pos] == '\0')
        {
            Token = "";
        }
        else if (char.IsAsciiDigit(str[pos]))
        {
            int number = 0;
            for (; pos < str.Length && char.IsAsciiDigit(str[pos]); pos++)
                number = (number * 10) + (str[pos] - '0');

            Number = number;
            Token = str[start..pos];
        }
        else if (char.IsAsciiLetter(str[pos]))
        {
            while (pos < str.Length && char.IsAsciiLetterOrDigit(str[pos]))
                pos++;

            Token = str[start..pos];
        }
        else
        {
            Token = Array.Find(Symbols, symbol => string.CompareOrdinal(str, start, symbol, 0, symbol.Length) == 0);
            pos += Token?.Length ?? 0;
        }
    }
}
