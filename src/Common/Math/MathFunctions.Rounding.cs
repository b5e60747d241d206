namespace Common.Math;

// Results outside the range of int stop at its ends, so that an endless price never looks like a gift.
public static partial class MathFunctions
{
    public static int Ceiling(float value) => int.CreateSaturating(MathF.Ceiling(value));

    public static int RoundToEven(float value) => Round(value, MidpointRounding.ToEven);

    /// <summary>Halves go away from zero: -2.5 gives -3.</summary>
    public static int RoundHalfUp(float value) => Round(value, MidpointRounding.AwayFromZero);

    public static float RoundToEven(float value, int digits) =>
        (float)System.Math.Round(value, digits, MidpointRounding.ToEven);

    /// <inheritdoc cref="RoundHalfUp(float)"/>
    public static float RoundHalfUp(float value, int digits) =>
        (float)System.Math.Round(value, digits, MidpointRounding.AwayFromZero);

    /// <summary>The fraction with the value's sign: -2.75 gives -0.75.</summary>
    /// <exception cref="ArithmeticException">The value is NaN.</exception>
    public static float Frac(float value)
    {
        double magnitude = Abs(value);
        return (float)(MathF.Sign(value) * (magnitude - System.Math.Floor(magnitude)));
    }

    private static int Round(float value, MidpointRounding mode) =>
        int.CreateSaturating(System.Math.Round((double)value, mode));
}
