using static Vorn.Scenic.ScenicConfig;

namespace Vorn.Scenic;

/// <summary>How many people walk the streets.</summary>
public static class CrowdSize
{
    // From which level on there are how many.
    private static readonly (int Level, int Count)[]
        VerySlow = [(2, 2), (3, 3), (5, 4), (6, 5), (10, 6), (13, 7), (16, 8), (20, 9), (30, 10)],
        Late = [(12, 10), (13, 11), (15, 12), (16, 13), (18, 14), (20, 15), (23, 16), (25, 17), (27, 18), (29, 19), (30, 20)],
        Slow = [(2, 3), (3, 4), (5, 6), (6, 7), (7, 8), .. Late],
        Fast = [(2, 5), (3, 6), (5, 7), (7, 8), (10, 9), .. Late];

    /// <param name="satisfaction">0 to 100; unhappy people stay at home.</param>
    public static int Get(SystemPerformanceType performance, long worldLevel, long satisfaction)
    {
        var rows = performance switch { <= SystemPerformanceType.VerySlow => VerySlow, SystemPerformanceType.Slow => Slow, _ => Fast };
        float factor = satisfaction switch { <= 60 => 0.25f, <= 80 => 0.5f, <= 90 => 0.75f, _ => 1 };
        return (int)MathF.Ceiling(factor * rows.LastOrDefault(row => worldLevel >= row.Level).Count);
    }
}
