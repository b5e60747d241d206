using System.Globalization;

namespace Engine;

/// <summary>
/// A smooth line through keys. Between two keys it follows their slopes and may go beyond both values:
/// that is the squash of a tapped building, so nobody may clamp the result.
/// </summary>
public sealed class Curve(params Curve.Key[] keys)
{
    public static readonly Curve Linear = new(new Key(0, 0, 1, 1), new Key(1, 1, 1, 1));

    /// <summary>Slow at both ends.</summary>
    public static readonly Curve Smooth = new(new Key(0, 0, 0, 0), new Key(1, 1, 0, 0));

    public IReadOnlyList<Key> Keys => keys;

    /// <summary>
    /// "0 0 0 1, 1 1 -15 0" are keys of time, value and the slopes before and after.
    /// "0 0, 0.5 1, 1 0" leaves the slopes out: then the curve never leaves the range of its values, and it closes smoothly when it ends as
    /// it begins.
    /// </summary>
    public static Curve Parse(string text)
    {
        var keys = text.Split(',').Select(key => key.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        float[][] parts = [.. keys.Select(words => Array.ConvertAll(words, word => float.Parse(word, CultureInfo.InvariantCulture)))];
        if (parts.Any(part => part.Length is not (2 or 4)) || parts.Zip(parts.Skip(1)).Any(pair => pair.First[0] >= pair.Second[0]))
            throw new FormatException($"\"{text}\": a key has 2 or 4 numbers, and later keys have later times");
        return new Curve(
            [.. parts.Select((part, i) => part.Length == 4 ? new Key(part[0], part[1], part[2], part[3]) : Smoothed(parts, i))]);
    }

    /// <summary>Before the first key and after the last one it stays level.</summary>
    public float At(float time)
    {
        var all = keys;
        if (all.Length == 0)
            return 0;
        if (time <= all[0].Time)
            return all[0].Value;
        for (int i = 1; i < all.Length; i++)
        {
            if (time < all[i].Time)
                return Between(all[i - 1], all[i], time);
        }

        return all[^1].Value;
    }

    private static float Between(in Key from, in Key to, float time)
    {
        float length = to.Time - from.Time, t = (time - from.Time) / length;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * length * from.Out
            + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * length * to.In;
    }

    private static Key Smoothed(float[][] parts, int i)
    {
        int last = parts.Length - 1;
        bool closed = last > 1 && parts[0][1] == parts[last][1];
        float before = i > 0 ? Slope(i - 1) : closed ? Slope(last - 1) : Slope(0);
        float after = i < last ? Slope(i) : closed ? Slope(0) : Slope(last - 1);
        // The harmonic mean is never so steep that the line overshoots; at a peak it is level.
        float slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
        return new Key(parts[i][0], parts[i][1], slope, slope);

        float Slope(int at) => last == 0 ? 0 : (parts[at + 1][1] - parts[at][1]) / (parts[at + 1][0] - parts[at][0]);
    }

    /// <param name="In">The slope before the key, in values per unit of time.</param>
    /// <param name="Out">The slope after it.</param>
    public readonly record struct Key(float Time, float Value, float In, float Out);
}
