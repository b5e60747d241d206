namespace Common.Math;

/// <summary>A pair of whole numbers. Arithmetic wraps around.</summary>
public record struct Vector2I(int X, int Y)
{
    public static readonly Vector2I Zero = new(0, 0);
    public static readonly Vector2I XAxis = new(1, 0);
    public static readonly Vector2I YAxis = new(0, 1);

    public readonly bool HasLength => GetLengthSquared() > 0;

    public static int GetLength(int x1, int y1, int x2, int y2) =>
        MathFunctions.Sqrt(GetLengthSquared(x1, y1, x2, y2));

    public static int GetLengthSquared(int x1, int y1, int x2, int y2) =>
        new Vector2I(x1 - x2, y1 - y2).GetLengthSquared();

    public readonly int GetLengthSquared() => (X * X) + (Y * Y);

    /// <summary>The length without its fraction.</summary>
    public readonly int GetLength() => MathFunctions.Sqrt(GetLengthSquared());

    /// <summary>Divides by the whole length; only along an axis is the result of length one.</summary>
    public void Normalize()
    {
        int length = GetLength();
        if (length == 0)
            throw new DivideByZeroException("Trying to normalize a vector with length of zero.");

        X /= length;
        Y /= length;
    }
}
