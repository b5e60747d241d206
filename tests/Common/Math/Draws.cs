namespace Common.Tests;

/// <summary>A generator that gives the numbers it was told, the last one for ever.</summary>
internal sealed class Draws(params double[] numbers) : Random
{
    private int next;

    public override double NextDouble() => numbers[System.Math.Min(next++, numbers.Length - 1)];
}
