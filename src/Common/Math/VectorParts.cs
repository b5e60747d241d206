/*
 * Turns text such as "(1, 2.5)" into floats and supplies the hash and the index exception for
 * vectors. A caller hands Parse the pattern with as many groups as it wants numbers.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Common.Math;

/// <summary>What the float vectors share: hashing, indexing and reading text.</summary>
internal static partial class VectorParts
{
    [GeneratedRegex(@"\((?<x>.*),(?<y>.*)\)")]
    public static partial Regex Pattern2();

    [GeneratedRegex(@"\((?<x>.*),(?<y>.*),(?<z>.*)\)")]
    public static partial Regex Pattern3();

    [GeneratedRegex(@"\((?<x>.*),(?<y>.*),(?<z>.*),(?<w>.*)\)")]
    public static partial Regex Pattern4();

    public static float[] Parse(string text, Regex pattern)
    {
        var match = pattern.Match(text);
        if (!match.Success)
            throw new ParseException("Unsuccessful Match.");

        // Group 0 is the whole match and is skipped; the named groups follow from left to right.
        // Pattern4 on "(1, 2.5, -3, 4e1)" gives 1, 2.5, -3 and 40. A part that is no number throws
        // FormatException, not ParseException.
        return [.. match.Groups.Values.Skip(1).Select(group => float.Parse(
            group.ValueSpan, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture))];
    }

    // Both zeros are equal, so they hash alike.
    public static int Hash(float component) => component == 0 ? 0 : BitConverter.SingleToInt32Bits(component);

#pragma warning disable CA2201 // a vector fails as an array does
    public static Exception NoSuchIndex() => new IndexOutOfRangeException();
#pragma warning restore CA2201
}
