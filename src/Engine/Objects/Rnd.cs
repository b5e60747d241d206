namespace Engine;

/// <summary>Chance for all that is only seen and heard. With the same seed it repeats itself.</summary>
public static class Rnd
{
    private const int Steps = 1 << 24;

    private static Random random = new();

    /// <summary>0 to 1, both included.</summary>
    public static float Value => random.Next(Steps + 1) / (float)Steps;

    public static void Seed(int seed) => random = new Random(seed);

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <param name="to">Not included.</param>
    public static int Range(int from, int to) => random.Next(from, to);
}
