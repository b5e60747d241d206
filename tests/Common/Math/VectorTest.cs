using Common.Math;

namespace Common.Tests;

public sealed class VectorTest
{
    [Test]
    public void LengthsAreDividedAway()
    {
        var vector = new Vector2F(3, 4);
        vector.Normalize();
        Assert.That(vector, Is.EqualTo(new Vector2F(3f / 5, 4f / 5)));

        var tiny = new Vector3F(1e-23f, 0, 1e-23f);
        Assert.That(tiny.Normalize, Throws.TypeOf<DivideByZeroException>());
        Assert.That(tiny.X, Is.EqualTo(1e-23f));
    }

    [Test]
    public void EqualityFollowsFloats()
    {
        var unknown = new Vector3F(float.NaN, 0, 0);
        Assert.That(unknown == new Vector3F(unknown), Is.False);
        Assert.That(unknown.Equals((object)unknown), Is.False);
        Assert.That(new Vector3F(-0f, 0, 0) == Vector3F.Zero);
        Assert.That(new Vector3F(-0f, 0, 0).GetHashCode(), Is.Zero);
        Assert.That(Vector3F.ApproxEqual(Vector3F.Zero, new(0, 0, MathFunctions.EpsilonF)));
        Assert.That(Vector3F.ApproxEqual(Vector3F.Zero, new(0, 0, 2 * MathFunctions.EpsilonF)), Is.False);
    }

    [Test]
    public void AnAreaSurvivesItsStoredForms()
    {
        var (area, stored) = (new Vector4F(1.5f, -2, 3, 4), new Dictionary<string, float>());
        area.GetObjectData(stored);
        Assert.That(new[] { new(stored), Vector4F.Parse($"{area}"), (Vector4F)(float[])area }, Is.All.EqualTo(area));
        Assert.That((area > area - 1, area >= area with { W = 5 }, area == area with { W = 5 }), Is.EqualTo((true, false, false)));
    }

    [Test]
    public void EveryComponentMustBeGreater()
    {
        Assert.That(new Vector3F(1, 2, 3) > new Vector3F(0, 2, 0), Is.False);
        Assert.That(new Vector3F(1, 2, 3) >= new Vector3F(0, 2, 0));
    }

    [Test]
    public void ComponentsAreReachedByIndex()
    {
        var area = (Vector4F)new float[] { 1, 2, 3, 4 };
        area[3] += area[0];
        Assert.That((float[])area, Is.EqualTo([1, 2, 3, 5]));
        Assert.That(() => Vector3F.One[3], Throws.TypeOf<IndexOutOfRangeException>());
    }

    [Test]
    public void CrossProductTurnsRight() =>
        Assert.That(Vector3F.CrossProduct(Vector3F.XAxis, Vector3F.YAxis), Is.EqualTo(Vector3F.ZAxis));

    [Test, SetCulture("de-DE")]
    public void TextReadsBackInEveryCountry()
    {
        var vector = new Vector3F(1.5f, -2, 0.1f);
        Assert.That(vector.ToString(), Is.EqualTo("(1.5, -2, 0.1)"));
        Assert.That(Vector3F.Parse($"pos {vector} end"), Is.EqualTo(vector));
    }

    [Test]
    public void TextsWithoutVectorFail()
    {
        Assert.That(() => Vector3F.Parse("(1, 2)"), Throws.TypeOf<Math.ParseException>());
        Assert.That(() => Vector3F.Parse("(1, x, 3)"), Throws.TypeOf<FormatException>());
    }

    [Test]
    public void WholeVectorsCutTowardZero()
    {
        Assert.That(new Vector3I(7, -7, 1) / 2, Is.EqualTo(new Vector3I(3, -3, 0)));
        Assert.That(Vector2I.GetLength(4, 0, 0, 3), Is.EqualTo(5));
        var vector = new Vector2I(2, 3);
        vector.Normalize();
        Assert.That(vector, Is.EqualTo(new Vector2I(0, 1)));
        Assert.That(new Vector2I(46341, 0).HasLength, Is.False);
    }
}
