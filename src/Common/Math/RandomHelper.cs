using System.Security.Cryptography;

namespace Common.Utility;

/// <summary>The game's source of chance.</summary>
public static class RandomHelper
{
    /// <summary>
    /// Safe on every thread, unless it was replaced by one with a seed, so that a game played on one thread repeats itself.
    /// </summary>
    public static Random Randomizer { get; set; } = Random.Shared;

    /// <summary>Bytes that nobody can foresee, unlike everything else here.</summary>
    public static byte[] GetRandomBytes(int length) => RandomNumberGenerator.GetBytes(length);

    public static double GetRandomDouble() => Randomizer.NextDouble();

    /// <summary>Between the two values, which may come in either order; the larger one is possible.</summary>
    public static double GetRandomDouble(double val1, double val2)
    {
        if (ValueHelper.ApproxEquals(val1, val2))
            return val1;

        double max = System.Math.Max(val1, val2);
        return max + (Randomizer.NextDouble() * (System.Math.Min(val1, val2) - max));
    }

    public static int GetRandomInteger() => Randomizer.Next();

    /// <summary>From <paramref name="minimum"/> to below <paramref name="maximum"/>.</summary>
    public static int GetRandomInteger(int minimum, int maximum) => Randomizer.Next(minimum, maximum);

    public static float GetRandomSingle() => (float)Randomizer.NextDouble();

    /// <inheritdoc cref="GetRandomDouble(double, double)"/>
    public static float GetRandomSingle(float val1, float val2)
    {
        if (ValueHelper.ApproxEquals(val1, val2))
            return val1;

        float max = System.Math.Max(val1, val2);
        return max + (GetRandomSingle() * (System.Math.Min(val1, val2) - max));
    }

    public static T GetRandomArrayEntry<T>(T[] array)
    {
        ArgumentNullException.ThrowIfNull(array);
        return array.Length > 0
            ? array[GetRandomInteger(0, array.Length)]
            : throw new ArgumentException("Sequence contains no element", nameof(array));
    }

    public static T GetRandomEntry<T>(IEnumerable<T> collection)
    {
        ArgumentNullException.ThrowIfNull(collection);
        var list = collection as IList<T> ?? [.. collection];
        return list.Count > 0
            ? list[GetRandomInteger(0, list.Count)]
            : throw new InvalidOperationException("Sequence contains no matching element");
    }

    /// <summary>Draws a key by its weight; an empty map gives the default value.</summary>
    /// <param name="randomizer">The shared generator if none is given.</param>
    public static T? GetWeightedEntry<T>(
        IEnumerable<KeyValuePair<T, int>> entriesWeights, Random? randomizer = null)
    {
        ArgumentNullException.ThrowIfNull(entriesWeights);
        int sum = 0;
        foreach (var (_, weight) in entriesWeights)
            sum = checked(sum + weight);

        double target = (randomizer ?? Randomizer).NextDouble() * sum;
        int total = 0;
        foreach (var (entry, weight) in entriesWeights)
        {
            total += weight;
            if (target <= total)
                return entry;
        }

        return default;
    }

    /// <inheritdoc cref="GetWeightedEntry{T}(IEnumerable{KeyValuePair{T, int}}, Random?)"/>
    public static T? GetWeightedEntry<T>(
        IEnumerable<KeyValuePair<T, double>> entriesWeights, Random? randomizer = null)
    {
        ArgumentNullException.ThrowIfNull(entriesWeights);
        double sum = 0d;
        foreach (var (_, weight) in entriesWeights)
            sum += weight;

        double target = (randomizer ?? Randomizer).NextDouble() * sum;
        double total = 0d;
        foreach (var (entry, weight) in entriesWeights)
        {
            total += weight;
            if (target <= total)
                return entry;
        }

        return default;
    }
}
