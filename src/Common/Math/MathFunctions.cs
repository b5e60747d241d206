/*
 * Wraps the platform's mathematics in overloads, so that the argument type picks the precision,
 * and adds comparisons with a tolerance, signs and extremes. The methods keep no state. Those with
 * a tolerance build on Abs and default to the epsilon of their precision. The extremes of arrays
 * start from First, which turns away an empty array, whereas those of vectors nest the platform's
 * Min and Max.
 */
using System.Numerics;

namespace Common.Math;

/// <summary>
/// Arithmetic in the precision of its arguments. Float forms of the elementary functions compute in double and round
/// once, so they give the same result on every machine.
/// </summary>
public static partial class MathFunctions
{
    public const double PI = System.Math.PI;
    public const double TwoPI = 2 * PI;
    public const double SquaredPI = 9.869604401089358;
    public const double HalfPI = PI / 2;

    /// <summary>2^-21.</summary>
    public const float EpsilonF = 4.76837158203125e-07f;

    /// <summary>2^-50.</summary>
    public const double EpsilonD = 8.881784197001252e-16;

    /// <summary>π in single precision.</summary>
    internal const float PIF = MathF.PI;

    /// <summary>
    /// The numbers must stay those that System.Math.Sign returns, since GetSign casts its result
    /// straight to this type.
    /// </summary>
    public enum Sign
    {
        Negative = -1,
        Zero = 0,
        Positive = 1,
    }

    /// <summary>The smallest int has no counterpart and comes back unchanged.</summary>
    public static int Abs(int value) => value < 0 ? -value : value;

    /// <summary>
    /// Without this overload a uint would be converted to float and lose digits above 2^24.
    /// </summary>
    public static uint Abs(uint value) => value;

    public static float Abs(float value) => MathF.Abs(value);

    public static double Abs(double value) => System.Math.Abs(value);

    public static float Sqrt(float value) => MathF.Sqrt(value);

    public static double Sqrt(double value) => System.Math.Sqrt(value);

    /// <summary>
    /// The cast cuts off the fraction: 15 gives 3 and 16 gives 4. The value must not be negative,
    /// because its root is then NaN, which no int can express.
    /// </summary>
    public static int Sqrt(int value) => (int)System.Math.Sqrt(value);

    public static uint Sqrt(uint value) => (uint)System.Math.Sqrt(value);

    public static float Log(float value) => (float)System.Math.Log(value);

    public static double Log(double value) => System.Math.Log(value);

    public static float Exp(float value) => (float)System.Math.Exp(value);

    public static double Exp(double value) => System.Math.Exp(value);

    public static float Sin(float value) => (float)System.Math.Sin(value);

    public static double Sin(double value) => System.Math.Sin(value);

    public static float Cos(float value) => (float)System.Math.Cos(value);

    public static double Cos(double value) => System.Math.Cos(value);

    public static float Tan(float value) => (float)System.Math.Tan(value);

    public static double Tan(double value) => System.Math.Tan(value);

    public static float Atan(float value) => (float)System.Math.Atan(value);

    public static double Atan(double value) => System.Math.Atan(value);

    /// <summary>Snaps to a value that is near; it does not limit to a range.</summary>
    public static float Clamp(float value, float destValue, float tolerance = EpsilonF) =>
        Abs(value - destValue) < tolerance ? destValue : value;

    /// <inheritdoc cref="Clamp(float, float, float)"/>
    public static double Clamp(double value, double destValue, double tolerance = EpsilonD) =>
        Abs(value - destValue) < tolerance ? destValue : value;

    /// <summary>
    /// A difference equal to the tolerance still counts as equal, whereas Clamp snaps only below
    /// it. A tolerance of 0 therefore asks for exact equality here, and NaN equals nothing.
    /// </summary>
    public static bool ApproxEquals(float a, float b, float tolerance = EpsilonF) => Abs(a - b) <= tolerance;

    public static bool ApproxEquals(double a, double b, double tolerance = EpsilonD) => Abs(a - b) <= tolerance;

    public static Sign GetSign(int value) => (Sign)System.Math.Sign(value);

    /// <exception cref="ArithmeticException">The value is NaN.</exception>
    public static Sign GetSign(float value) => (Sign)System.Math.Sign(value);

    /// <inheritdoc cref="GetSign(float)"/>
    public static Sign GetSign(double value) => (Sign)System.Math.Sign(value);

    /// <summary>
    /// Widening to double is exact, so both forms decide alike.
    /// </summary>
    public static Sign GetSign(float value, float tolerance) => GetSign((double)value, tolerance);

    /// <summary>
    /// Both borders count as zero: with a tolerance of 0.5, 0.5 gives Zero and 0.75 gives Positive.
    /// NaN fails both comparisons and gives Zero, where the forms without a tolerance throw.
    /// </summary>
    public static Sign GetSign(double value, double tolerance) =>
        value > tolerance ? Sign.Positive : value < -tolerance ? Sign.Negative : Sign.Zero;

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>The smallest element; a NaN wins only from the first place.</summary>
    public static T MinValue<T>(T[] array)
        where T : struct, IComparisonOperators<T, T, bool>
    {
        // Starting from a real element avoids the need for a largest value of T. Comparisons with
        // NaN are false, so a later NaN is passed over and a first one is never replaced.
        var result = First(array);
        foreach (var element in array)
        {
            if (element < result)
                result = element;
        }

        return result;
    }

    /// <summary>The largest element; a NaN wins only from the first place.</summary>
    public static T MaxValue<T>(T[] array)
        where T : struct, IComparisonOperators<T, T, bool>
    {
        var result = First(array);
        foreach (var element in array)
        {
            if (element > result)
                result = element;
        }

        return result;
    }

    /// <summary>
    /// Unlike the array form, MathF.Min passes on a NaN from any component.
    /// </summary>
    public static float MinValue(Vector2F v) => MathF.Min(v.X, v.Y);

    public static float MinValue(Vector3F v) => MathF.Min(v.X, MathF.Min(v.Y, v.Z));

    public static float MinValue(Vector4F v) => MathF.Min(v.X, MathF.Min(v.Y, MathF.Min(v.Z, v.W)));

    public static float MaxValue(Vector2F v) => MathF.Max(v.X, v.Y);

    public static float MaxValue(Vector3F v) => MathF.Max(v.X, MathF.Max(v.Y, v.Z));

    public static float MaxValue(Vector4F v) => MathF.Max(v.X, MathF.Max(v.Y, MathF.Max(v.Z, v.W)));

    /// <summary>
    /// An empty array has no extreme, so it throws instead of giving a default that could pass for
    /// a real element.
    /// </summary>
    private static T First<T>(T[] array) =>
        array.Length > 0 ? array[0] : throw new ArgumentException("Array has zero elements.", nameof(array));
}
