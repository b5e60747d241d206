/*
 * Holds two ends and interpolates between them.
 */
namespace Common.Math;

public struct FloatRange(float min, float max)
{
    public float Min = min;
    public float Max = max;

    /// <summary>
    /// The ends may be in either order: 5 and 2 give 3.
    /// </summary>
    public readonly float Distance => MathFunctions.Abs(Min - Max);

    /// <summary>Amounts outside 0 to 1 leave the range.</summary>
    public readonly float Lerp(float amount) => MathFunctions.LinearInterpolation(Min, Max, amount);
}
