using Common.Math;

namespace Common.Tests;

public sealed class MathFunctionsTest
{
    [TestCase(10.5f, 11)]
    [TestCase(3.0000002f, 4)]
    [TestCase(-1.5f, -1)]
    [TestCase(10f * 0.1f, 1)]
    [TestCase(float.PositiveInfinity, int.MaxValue)]
    [TestCase(float.NegativeInfinity, int.MinValue)]
    [TestCase(float.NaN, 0)]
    public void CeilingStaysInRange(float value, int result) => Assert.That(MathFunctions.Ceiling(value), Is.EqualTo(result));

    [TestCase(0.5f, 0, 1)]
    [TestCase(2.5f, 2, 3)]
    [TestCase(3.5f, 4, 4)]
    [TestCase(2.4999f, 2, 2)]
    [TestCase(-2.5f, -2, -3)]
    [TestCase(-3.5f, -4, -4)]
    public void HalvesAreRounded(float value, int toEven, int halfUp)
    {
        Assert.That(MathFunctions.RoundToEven(value), Is.EqualTo(toEven));
        Assert.That(MathFunctions.RoundHalfUp(value), Is.EqualTo(halfUp));
    }

    [Test]
    public void DigitsAreRounded()
    {
        Assert.That(MathFunctions.RoundToEven(1.25f, 1), Is.EqualTo(1.2f));
        Assert.That(MathFunctions.RoundHalfUp(1.25f, 1), Is.EqualTo(1.3f));
        Assert.That(() => MathFunctions.RoundHalfUp(1.5f, 16), Throws.TypeOf<ArgumentOutOfRangeException>());
    }

    [TestCase(2.75f, 0.75f)]
    [TestCase(-2.75f, -0.75f)]
    [TestCase(-0f, 0f)]
    public void FractionKeepsTheSign(float value, float result) => Assert.That(MathFunctions.Frac(value), Is.EqualTo(result));

    [TestCase(0.0000001f, 0f, 0f)]
    [TestCase(5f, 3f, 5f)]
    public void ClampSnaps(float value, float destination, float result) =>
        Assert.That(MathFunctions.Clamp(value, destination), Is.EqualTo(result));

    [Test]
    public void TolerancesIncludeTheirBoundOnlyWhenComparing()
    {
        Assert.That(MathFunctions.Clamp(0.001f, 0, 0.001f), Is.EqualTo(0.001f));
        Assert.That(MathFunctions.ApproxEquals(1, 1 + MathFunctions.EpsilonF));
        Assert.That(MathFunctions.GetSign(0.5f, 0.5f), Is.EqualTo(MathFunctions.Sign.Zero));
        Assert.That(MathFunctions.GetSign(-0.6f, 0.5f), Is.EqualTo(MathFunctions.Sign.Negative));
    }

    [Test]
    public void NoNumberWinsOnlyFromTheFirstPlace()
    {
        Assert.That(MathFunctions.MaxValue([3, 9, 9, 1]), Is.EqualTo(9));
        Assert.That(MathFunctions.MinValue([float.NaN, 1]), Is.NaN);
        Assert.That(MathFunctions.MinValue([1, float.NaN, 0.5f]), Is.EqualTo(0.5f));
        Assert.That(() => MathFunctions.MaxValue(Array.Empty<int>()), Throws.ArgumentException);
    }

    [Test]
    public void InterpolationsMeetInTheMiddle()
    {
        Assert.That(MathFunctions.LinearInterpolation(10f, 20f, 1.5f), Is.EqualTo(25));
        Assert.That(MathFunctions.CosineInterpolation(0f, 1f, 0.5f), Is.EqualTo(0.5f).Within(1e-6f));
        Assert.That(MathFunctions.CubicInterpolation(0f, 1f, 0.5f), Is.EqualTo(0.5f));
        Assert.That(MathFunctions.CubicInterpolation(2.0, 4, 0.25), Is.EqualTo(2.3125));
    }
}
