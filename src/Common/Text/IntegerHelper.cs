using System.Globalization;

namespace Common.Utility;

public static class IntegerHelper
{
    private const string Digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Whether every bit of the flag is set; so no bits always count as set.</summary>
    public static bool IsBitSet(int flagsValue, int flagValue) => (flagsValue & flagValue) == flagValue;

    public static int SetBit(ref int flagsValue, int flagValue) => flagsValue |= flagValue;

    public static int UnsetBit(ref int flagsValue, int flagValue) => flagsValue &= ~flagValue;

    /// <summary>
    /// Makes versions comparable: "1.2.3" with two digits per section is 10203. A plain number stays as it is.
    /// </summary>
    /// <returns>-1 for a text that is no version, the largest integer for one that is too long.</returns>
    public static int FromVersionString(string? source, int digitsPerSection)
    {
        if (source is null)
            return -1;

        try
        {
            if (!source.Contains('.', StringComparison.Ordinal))
                return Parse(source);

            string format = $"D{digitsPerSection}";
            return Parse(string.Concat(source.Split('.')
                .Select(section => Parse(section).ToString(format, CultureInfo.InvariantCulture))));
        }
        catch (OverflowException)
        {
            return int.MaxValue;
        }
        catch (FormatException)
        {
            return -1;
        }
    }

    public static string ToBase(int num, int nbase) => ConvertToBase(num, nbase);

    public static string ToBase(long num, int nbase) => ConvertToBase(num, nbase);

    public static string ConvertToBase(long decimalNumber, int radix)
    {
        if (radix < 2 || radix > Digits.Length)
            throw new ArgumentException($"The radix must be >= 2 and <= {Digits.Length}");
        if (decimalNumber == 0)
            return "0";

        Span<char> text = stackalloc char[65];
        int start = text.Length;
        for (long rest = System.Math.Abs(decimalNumber); rest > 0; rest /= radix)
            text[--start] = Digits[(int)(rest % radix)];
        if (decimalNumber < 0)
            text[--start] = '-';
        return text[start..].ToString();
    }

    private static int Parse(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
