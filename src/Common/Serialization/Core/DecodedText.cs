using System.Globalization;
using System.Text;

namespace Common.Serialization.Core;

/// <summary>What JSON and INI texts have in common: numbers and escapes.</summary>
internal static class DecodedText
{
    /// <summary>Reads the number at the position and moves behind it: a double with a point or exponent, else a long.</summary>
    public static object ReadNumber(string text, ref int index)
    {
        int start = index;
        bool isFraction = false;
        for (; index < text.Length; index++)
        {
            char unit = text[index];
            if (unit is '.' or 'e' or 'E')
                isFraction = true;
            else if (!char.IsAsciiDigit(unit) && unit is not ('+' or '-'))
                break;
        }

        var number = text.AsSpan(start, index - start);
        if (isFraction)
            return double.Parse(number, NumberStyles.Float, CultureInfo.InvariantCulture);
        return CreateLong(number);
    }

    /// <summary>Peers send check sums as unsigned numbers, so that too many digits wrap around.</summary>
    public static long CreateLong(ReadOnlySpan<char> text)
    {
        long value = 0L;
        bool isNegative = false;
        foreach (char unit in text)
        {
            if (unit is '+' or '-')
                isNegative = unit == '-';
            else
                value = unchecked((value * 10) + (unit - '0'));
        }

        return isNegative ? unchecked(-value) : value;
    }

    /// <summary>Appends what the escape stands for; the position is behind the backslash and moves behind the escape.</summary>
    public static void ReadEscape(string text, ref int index, StringBuilder result)
    {
        char unit = text[index++];
        switch (unit)
        {
            case '"' or '\\' or '/':
                result.Append(unit);
                break;
            case 'b':
                result.Append('\b');
                break;
            case 'f':
                result.Append('\f');
                break;
            case 'n':
                result.Append('\n');
                break;
            case 'r':
                result.Append('\r');
                break;
            case 't':
                result.Append('\t');
                break;
            case 'u' when text.Length - index >= 4:
                result.Append(ParseUnicode(text.AsSpan(index, 4)));
                index += 4;
                break;
        }
    }

    private static char ParseUnicode(ReadOnlySpan<char> digits)
    {
        int unit = 0;
        foreach (char digit in digits)
            unit = (unit * 16) + HexadecimalValue(digit);
        return (char)unit;
    }

    private static int HexadecimalValue(char digit)
    {
        if (char.IsAsciiDigit(digit))
            return digit - '0';
        return char.IsAsciiHexDigit(digit) ? char.ToLowerInvariant(digit) - 'a' + 10 : 0;
    }
}
