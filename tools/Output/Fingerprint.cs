using System.Globalization;
using System.Numerics;
using System.Text;

namespace Output;

/// <summary>
/// Sums up what a rendering is made from. Sines and products differ in their last bit from one system to the next, so a hash of
/// computed numbers would call everything changed. They go into four sums instead, which such noise hardly moves and a real change does.
/// </summary>
public sealed class Fingerprint
{
    private const double Tolerance = 2e-4;
    private const int MostValues = 16;

    /// <summary>For each value of a sample, how much it counts in each of the sums: between 0.5 and 1.5, of either sign.</summary>
    private static readonly Vector4[] Factors =
        [.. Enumerable.Range(0, MostValues).Select(i => new Vector4(Factor(i, 0), Factor(i, 1), Factor(i, 2), Factor(i, 3)))];

    private readonly StringBuilder words = new();
    private readonly double[] sums = new double[4];

    /// <summary>What has to be the same letter for letter.</summary>
    public void Add(string text) => words.Append(text).Append('\n');

    /// <summary>One sample, such as a triangle or a pixel. Their order does not matter.</summary>
    /// <param name="weight">A change is noticed when it times the change of a value comes to about a thousandth.</param>
    public void Add(float weight, params ReadOnlySpan<float> values)
    {
        var angle = new Vector4(0.3f, 1.1f, 1.9f, 2.7f);
        for (int i = 0; i < values.Length; i++)
            angle += Factors[i] * values[i];
        var wave = Vector4.Sin(angle) * weight;
        for (int i = 0; i < sums.Length; i++)
            sums[i] += wave[i];
    }

    public void Add(Fingerprint other)
    {
        words.Append(other.words);
        for (int i = 0; i < sums.Length; i++)
            sums[i] += other.sums[i];
    }

    public override string ToString() => OutputFolder.Stamp(Encoding.UTF8.GetBytes(words.ToString()))
        + string.Concat(sums.Select(sum => string.Create(CultureInfo.InvariantCulture, $" {sum:0.000000}")));

    /// <summary>Whether two written fingerprints stand for the same rendering.</summary>
    public static bool Match(string first, string second)
    {
        string[] one = first.Split(' '), other = second.Split(' ');
        return one.Length == other.Length && one[0] == other[0]
            && one.Zip(other).Skip(1).All(pair => Math.Abs(Read(pair.First) - Read(pair.Second)) <= Tolerance);

        static double Read(string sum) => double.TryParse(sum, CultureInfo.InvariantCulture, out double value) ? value : double.NaN;
    }

    private static float Factor(int value, int sum)
    {
        uint hash = (uint)(value * 4 + sum + 1) * 0x9E3779B1;
        hash = (hash ^ (hash >> 15)) * 0x85EBCA77;
        return ((hash & 0x10000) == 0 ? 1 : -1) * (0.5f + (hash >> 22) / 1024f);
    }
}
