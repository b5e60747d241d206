/*
 * Holds two whole-number ends and gives the gap between them.
 */
namespace Common.Math;

public struct IntRange(int min, int max)
{
    public int Min = min;
    public int Max = max;

    public readonly int Distance => MathFunctions.Abs(Min - Max);
}
