namespace Engine;

/// <summary>Smooth chance: near points have near values. For wings in the wind and lights that flicker.</summary>
public static class Noise
{
    // Wanderers take 2.15 times the value minus 1 as their step: only with this mean do they stay around their place.
    private const float Mean = 1 / 2.15f, Swing = 0.67f;

    private static readonly byte[] Order = Shuffle();

    /// <summary>About 0 to 1; it repeats after 256.</summary>
    public static float At(float x, float y)
    {
        float left = MathF.Floor(x), bottom = MathF.Floor(y);
        int column = (int)left & 255, row = (int)bottom & 255;
        x -= left;
        y -= bottom;
        float u = Ease(x);
        float below = float.Lerp(Slope(column, row, x, y), Slope(column + 1, row, x - 1, y), u);
        float above = float.Lerp(Slope(column, row + 1, x, y - 1), Slope(column + 1, row + 1, x - 1, y - 1), u);
        return Mean + Swing * float.Lerp(below, above, Ease(y));
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    // Each grid point slopes in one of eight directions.
    private static float Slope(int column, int row, float x, float y) => (Order[(Order[column & 255] + row) & 255] & 7) switch
    {
        0 => x + y,
        1 => x - y,
        2 => -x + y,
        3 => -x - y,
        4 => x * 1.41f,
        5 => x * -1.41f,
        6 => y * 1.41f,
        _ => y * -1.41f,
    };

    private static byte[] Shuffle()
    {
        byte[] order = [.. Enumerable.Range(0, 256).Select(i => (byte)i)];
        new Random(1).Shuffle(order);
        return order;
    }
}
