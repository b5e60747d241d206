/*
 * Cuts the text with one pattern and gives each piece a type. Tokenise looks at the token before,
 * because a sign may be a prefix or stand between two values, and because a bracket turns a name
 * into a function. EvalToken tries fixed signs, quoted texts, operators and numbers in that order
 * and takes what is left as a name. Nothing is kept between calls, so Instance can be shared.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Common.Expression;

/// <summary>Cuts an expression into tokens and knows its operators.</summary>
public sealed partial class MathParser : ITokeniser
{
    public static readonly MathParser Instance = new();

    private MathParser()
    {
    }

    public IReadOnlyList<RpnToken> Tokenise(string expression)
    {
        var tokens = new List<RpnToken>();
        foreach (var match in Pieces().EnumerateMatches(expression))
        {
            // A name runs up to the next operator or quote, blanks included: "a b " becomes the
            // one name "a b". Blanks alone become empty and are skipped.
            string piece = expression.AsSpan(match.Index, match.Length).Trim().ToString();
            if (piece.Length == 0)
                continue;

            var last = tokens.Count > 0 ? tokens[^1] : null;
            // The bracket gets no token of its own: in "max(1,2)" the function token also opens
            // the group.
            if (piece == "(" && last is { Type: ElementType.Identifier } name && (char.IsLetter(name.StrValue[0]) || name.StrValue == "#"))
                tokens[^1] = new(name.StrValue, ElementType.Function);
            else
                tokens.Add(EvalToken(piece, last is { IsValueEnd: true }));
        }

        return tokens;
    }

    // In this order: texts, which may carry a mark behind the closing quote; numbers whose exponent has a sign;
    // comparisons, also negated ones; what may be followed by "="; single characters; names and all other numbers.
    [GeneratedRegex("""
        \s+
        | "(?:[^"]|"")*"?[^!(),?\\^:%*+\-/<=>&|"']*
        | '(?:[^']|'')*'?[^!(),?\\^:%*+\-/<=>&|"']*
        | (?:\d+\.?\d*|\.\d+)[eE][+-]\d+
        | (?:[!^\\]\s*)?(?:<<=?|>>=?|[<=>]=?)
        | (?:\*\*|//|[%*+\-/])=?
        | :=|&&|\|\||[!(),?\\^:&|]
        | [^!(),?\\^:%*+\-/<=>&|"']+
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Pieces();

    private static RpnToken EvalToken(string piece, bool afterValue)
    {
        switch (piece)
        {
            case ",":
                return new(piece, ElementType.Argument);
            case "(":
                return new(piece, ElementType.GroupStart);
            case ")":
                return new(piece, ElementType.GroupEnd);
            case "+" or "-" when !afterValue:
                return Prefix(piece);
            case "!" or "\\":
            // After a value "^" stays the bitwise operator; elsewhere it means "!", as a lone
            // backslash does in both places.
            case "^" when !afterValue:
                return Prefix("!");
        }

        if (piece[0] is '"' or '\'')
            return Quoted(piece);

        if (piece[0] is '!' or '^' or '\\' && piece.Length > 1)
            piece = Opposite(piece[1..].TrimStart());

        if (Operators.TryGetValue(piece, out var known))
        {
            // "2**3**2" is 2**9, so 512, only because the second "**" doesn't push out the first.
            return new(piece, known.ElementType)
            {
                Precedence = known.Precedence,
                IsRightAssociative = piece is "**" or "?",
            };
        }

        return Number(piece) ?? new(piece, ElementType.Identifier);
    }

    /// <summary>
    /// Right-associative, so that in "--2" the second sign doesn't send the first to the output
    /// before its operand.
    /// </summary>
    private static RpnToken Prefix(string sign) => new(sign, ElementType.Operator)
    {
        Precedence = RpnToken.PrefixPrecedence,
        IsRightAssociative = true,
    };

    private static RpnToken Quoted(string piece)
    {
        string? decoded = piece[^1] switch
        {
            'U' or 'u' => Decode(piece[1..^2], 4),
            'X' or 'x' => Decode(piece[1..^2], 2),
            _ => null,
        };
        if (decoded != null)
            return new(decoded, piece[^1] is 'U' or 'u' ? ElementType.UCLiteral : ElementType.HexLiteral);

        // Only the enclosing kind of quote is written twice inside the text: 'it''s' gives it's.
        string quote = piece[..1];
        return new(piece[1..^1].Replace(quote + quote, quote, StringComparison.Ordinal), ElementType.Literal);
    }

    private static RpnToken? Number(string piece)
    {
        if (piece.StartsWith("0x", StringComparison.OrdinalIgnoreCase))
        {
            // The token keeps the decimal text, "31" for "0x1F". Sixteen digits can set the sign,
            // so "0xFFFFFFFFFFFFFFFF" is -1; what doesn't fit in 64 bits becomes a name.
            return long.TryParse(piece.AsSpan(2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out long whole)
                ? new(whole.ToString(CultureInfo.InvariantCulture), ElementType.Constant) { Constant = whole }
                : null;
        }

        // The first character is tested because TryParse also takes "NaN" and "Infinity", which
        // stay names here.
        return (char.IsAsciiDigit(piece[0]) || piece[0] == '.')
            && double.TryParse(piece, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? new(piece, ElementType.Constant) { Constant = number }
            : null;
    }

    private static string? Decode(string digits, int digitsPerCharacter)
    {
        // Rounds up, and the padding fills the first group: "414" with 2 digits per character
        // becomes "0414", so two characters with the codes 4 and 20.
        int count = (digits.Length + digitsPerCharacter - 1) / digitsPerCharacter;
        digits = digits.PadLeft(count * digitsPerCharacter, '0');
        char[] text = new char[count];
        for (int i = 0; i < count; i++)
        {
            var group = digits.AsSpan(i * digitsPerCharacter, digitsPerCharacter);
            if (!ushort.TryParse(group, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
                return null;

            text[i] = (char)code;
        }

        return new(text);
    }
}
