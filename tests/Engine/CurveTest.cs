namespace Engine.Tests;

public sealed class CurveTest
{
    [TestCase("0 0 0 1, 1 1 -15 0", 0.8f, 2.848f, TestName = "slopes lead beyond the values")]
    [TestCase("0 0 0 1, 1 1 -5 0", 1f, 1f)]
    [TestCase("0 0, 1 360", 0.25f, 90f, TestName = "two keys make a straight line")]
    [TestCase("0 0, 1 1, 2 1", 1.5f, 1f, TestName = "without slopes nothing overshoots")]
    [TestCase("1 5, 2 7", -3f, 5f)]
    [TestCase("1 5, 2 7", 9f, 7f)]
    [TestCase("3 4", 0f, 4f)]
    public void FollowsItsKeys(string keys, float time, float value) =>
        Assert.That(Curve.Parse(keys).At(time), Is.EqualTo(value).Within(1e-4f));

    [TestCase("0 1 2")]
    [TestCase("1 0, 1 2")]
    [TestCase("x")]
    public void RefusesWhatIsNoCurve(string keys) => Assert.That(() => Curve.Parse(keys), Throws.TypeOf<FormatException>());
}
