/*
 * Blends a into b by three curves, each in float and double. The linear form is the base; the
 * cosine form only bends the amount and hands it on, while the cubic form weighs both ends itself.
 */
namespace Common.Math;

// Amounts outside 0 to 1 extrapolate. The order of the steps decides the last digit; keep it.
public static partial class MathFunctions
{
    public static float LinearInterpolation(float a, float b, float x) => (b * x) + ((1 - x) * a);

    public static double LinearInterpolation(double a, double b, double x) => (b * x) + ((1 - x) * a);

    /// <summary>
    /// The weight runs from 0 to 1 along half a cosine wave: x = 0.25 gives about 0.146. Beyond
    /// that it swings back, so x = 2 gives a again.
    /// </summary>
    public static float CosineInterpolation(float a, float b, float x) =>
        LinearInterpolation(a, b, (1 - Cos(x * PIF)) * 0.5f);

    public static double CosineInterpolation(double a, double b, double x) =>
        LinearInterpolation(a, b, (1 - Cos(x * PI)) * 0.5);

    /// <summary>The smooth step from a to b.</summary>
    public static float CubicInterpolation(float a, float b, float x)
    {
        float u = 1 - x;
        // The shares are 3x² - 2x³: x = 0.25 gives b 0.15625 and a 0.84375, together 1.
        return (SmoothShare(Pow(u, 2), Pow(u, 3)) * a) + (SmoothShare(Pow(x, 2), Pow(x, 3)) * b);

        static float Pow(float value, int power) => (float)System.Math.Pow(value, power);
        static float SmoothShare(float square, float cube) => (square * 3) - (cube + cube);
    }

    /// <inheritdoc cref="CubicInterpolation(float, float, float)"/>
    public static double CubicInterpolation(double a, double b, double x)
    {
        double u = 1 - x;
        return (SmoothShare(u) * a) + (SmoothShare(x) * b);

        static double SmoothShare(double value)
        {
            double cube = System.Math.Pow(value, 3);
            return (System.Math.Pow(value, 2) * 3) - (cube + cube);
        }
    }
}
