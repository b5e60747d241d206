/*
 * Checks the geometry helpers with values that can be worked out by hand: the isometric
 * projection, curved flight between two points, paths walked by length, bounds, ranges, and the
 * replacement of a division by a multiplication and a shift. The tests share only the constants
 * Start and Target, which lie 4 apart on the x axis. Exact equality is used where floats come out
 * exactly, and a tolerance elsewhere.
 */
using Common.Math;

namespace Common.Tests;

public sealed class GeometryTest
{
    private static readonly Vector3F Start = new(0, 0, 0);
    private static readonly Vector3F Target = new(4, 0, 0);

    [Test]
    public void ProjectionLiftsHeightAndReturnsFromTheGround()
    {
        var projection = new IsometricTransformation();
        Assert.That(projection.SpaceToScreen(new(1, 0, 0)), Is.EqualTo(new Vector3F(1, -0.5f, 0)));
        Assert.That(projection.SpaceToScreen(new(0, 1, 0)), Is.EqualTo(new Vector3F(0, 1, 1)));
        Assert.That(projection.ScreenToSpace(new(1, -0.5f, 0)), Is.EqualTo(new Vector3F(1, 0, 0)));
        // The way back takes screen y as a point on the ground: x + z = 2 and (z - x) / 2 = 2 give
        // x = -1 and z = 3. The height 2 is copied from screen z and not subtracted from y, so
        // this is no inverse for raised points.
        Assert.That(projection.ScreenToSpace(new(2, 2, 2)), Is.EqualTo(new Vector3F(-1, 2, 3)));
        // With slope 1 and scale 4: (1 + 3) * 4 = 16, ((3 - 1) * 1 + 2) * 4 = 16, and the height 2
        // * 4 = 8.
        Assert.That(new IsometricTransformation(1, 4).SpaceToScreen(new(1, 2, 3)), Is.EqualTo(new Vector3F(16, 16, 8)));
    }

    [Test]
    public void FlightRisesToTheAmplitudeHalfWay()
    {
        Trajectory.GetTotalDistanceAndAmplitude(Start, Target, 0.5f, out float distance, out float amplitude);
        // Half the distance times the factor: 2 * 0.5 = 1.
        Assert.That(amplitude, Is.EqualTo(1));
        Assert.That(distance, Is.EqualTo(2 * MathF.PI).Within(1e-6f));
        // The perimeter is an approximation: an ellipse flattened to nothing with half axis 2
        // would measure exactly 8.
        Assert.That(Trajectory.ExtentEllipse(2, 0), Is.EqualTo(7.9967813f).Within(1e-6f));
        var middle = Trajectory.GetPositionByDistance(Start, Target, Vector3F.YAxis, 0.5f, distance * 0.5f);
        Assert.That(middle, Is.EqualTo(new Vector3F(2, 1, 0)));
    }

    [Test]
    public void FlightToItsStartStaysThere() =>
        Assert.That(Trajectory.GetPositionByDistance(Target, Target, Vector3F.YAxis, 0.5f, 0), Is.EqualTo(Target));

    [Test]
    public void PathIsWalkedByItsLength()
    {
        // The segments measure 5, 0 and 10. A share of 0.2 is 3 units, three fifths into the
        // first: (1.8, 0, 2.4). A third lands on the doubled corner, whose empty segment must not
        // cause a division by zero.
        var path = new Vector3FList([new(0, 0, 0), new(3, 0, 4), new(3, 0, 4), new(3, 0, 14)]);
        Assert.That(path.Length, Is.EqualTo(15));
        Assert.That(Vector3F.ApproxEqual(path.LerpPoint(0.2f), new(1.8f, 0, 2.4f), 1e-6f));
        Assert.That(Vector3F.ApproxEqual(path.LerpPoint(1f / 3), new(3, 0, 4), 1e-5f));
        Assert.That(path.LerpPoint(-1), Is.EqualTo(new Vector3F(0, 0, 0)));
        Assert.That(path.LerpPoint(2), Is.EqualTo(new Vector3F(3, 0, 14)));
        // Shares outside 0 to 1 stop at the ends, and NaN gives the last point.
        Assert.That(path.LerpPoint(float.NaN), Is.EqualTo(new Vector3F(3, 0, 14)));
        // The direction is the whole segment, not scaled to length 1.
        Assert.That(path.LerpDirection(0.5f), Is.EqualTo(new Vector3F(0, 0, 10)));
        Assert.That(new Vector3FList([Target]).LerpPoint(0.5f), Is.EqualTo(Target));
    }

    [Test]
    public void MovingACornerKeepsTheOther()
    {
        // Built from centre and size, so the box runs from -1 to 1. The edge belongs to it; the
        // next float above 1 does not.
        var box = new Bounds2D(new(0, 0), new(2, 2));
        Assert.That(box.ContainsPoint(new(1, -1)));
        Assert.That(box.ContainsPoint(new(1.0000001f, 0)), Is.False);
        // Setting Max holds Min in place, so centre and size both change: -1 to 3 has its centre
        // at 1.
        box.Max = new(3, 3);
        Assert.That(box.Center, Is.EqualTo(new Vector2F(1, 1)));
        Assert.That(box.Min, Is.EqualTo(new Vector2F(-1, -1)));
        Assert.That(new Bounds3D(new(0, 0, 0), new(2, 4, 6)).ContainsPoint(new(0, 0, 3.5f)), Is.False);
    }

    [Test]
    public void RangesMayRunBackwards()
    {
        // Distance is positive in either direction, while Lerp keeps the direction: 20 - 0.25 * 10
        // = 17.5.
        Assert.That(new FloatRange(20, 10).Distance, Is.EqualTo(10));
        Assert.That(new FloatRange(20, 10).Lerp(0.25f), Is.EqualTo(17.5f));
        Assert.That(new IntRange(5, 2).Distance, Is.EqualTo(3));
    }

    /// <summary>
    /// For n up to max, (n * mul) &gt;&gt; shift must equal n / div: 1000 * 683 &gt;&gt; 11 is 333.
    /// If max is below div, each quotient is 0 and so are both numbers.
    /// </summary>
    [TestCase(100, 8, 1, 3)]
    [TestCase(5, 7, 0, 0)]
    [TestCase(1000, 3, 683, 11)]
    public void DivisionsBecomeMultiplications(long max, long div, long mul, int shift)
    {
        Assert.That(Optimize.FindMulShift(max, div, out long foundMul, out int foundShift));
        Assert.That((foundMul, foundShift), Is.EqualTo((mul, shift)));
    }

    [Test]
    public void LargeDivisionsHoldBetweenTheirSamples()
    {
        Assert.That(Optimize.FindMulShift(5_000_000, 7, out long mul, out int shift));
        // Steps of 13 share no factor with 7, so the samples meet each remainder of the division.
        for (long n = 0; n <= 5_000_000; n += 13)
            Assert.That((n * mul) >> shift, Is.EqualTo(n / 7));
        // A divisor of zero is answered with false, not an exception.
        Assert.That(Optimize.FindMulShift(1000, 0, out _, out _), Is.False);
    }
}
