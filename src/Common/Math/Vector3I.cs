using System.Globalization;

namespace Common.Math;

/// <summary>Three whole numbers. Arithmetic wraps around, division cuts toward zero.</summary>
public partial record struct Vector3I(int X, int Y, int Z)
{
    public static readonly Vector3I Zero = new(0, 0, 0);
    public static readonly Vector3I XAxis = new(1, 0, 0);
    public static readonly Vector3I YAxis = new(0, 1, 0);
    public static readonly Vector3I ZAxis = new(0, 0, 1);

    public readonly bool HasLength => GetLengthSquared() > 0;

    public readonly int GetLengthSquared() => (X * X) + (Y * Y) + (Z * Z);

    /// <summary>The length without its fraction.</summary>
    public readonly int GetLength() => MathFunctions.Sqrt(GetLengthSquared());

    /// <summary>Divides by the whole length; only along an axis is the result of length one.</summary>
    public void Normalize()
    {
        int length = GetLength();
        if (length == 0)
            throw new DivideByZeroException("Trying to normalize a vector with length of zero.");

        this /= length;
    }

    public override readonly int GetHashCode() => X ^ Y ^ Z;

    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"({X}, {Y}, {Z})");
}
