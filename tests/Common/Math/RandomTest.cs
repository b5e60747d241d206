using Common.Collection;
using Common.Utility;

namespace Common.Tests;

public sealed class RandomTest
{
    [TestCase(0.25, "a")]
    [TestCase(0.26, "b")]
    [TestCase(0, "none")]
    public void DrawsByWeight(double draw, string expected)
    {
        var weights = new Dictionary<string, int> { ["none"] = 0, ["a"] = 1, ["b"] = 3 };
        var shares = weights.ToDictionary(pair => pair.Key, pair => pair.Value / 4d);
        Assert.That(RandomHelper.GetWeightedEntry(weights, new Draws(draw)), Is.EqualTo(expected));
        Assert.That(RandomHelper.GetWeightedEntry(shares, new Draws(draw)), Is.EqualTo(expected));
    }

    [Test]
    public void AnEmptyMapGivesNothing() =>
        Assert.That(RandomHelper.GetWeightedEntry(new Dictionary<string, int>()), Is.Null);

    [Test]
    public void NumbersLieBetweenTheirBounds()
    {
        for (int i = 0; i < 1000; i++)
        {
            Assert.That(RandomHelper.GetRandomDouble(2, 1), Is.GreaterThan(1).And.LessThanOrEqualTo(2));
            Assert.That(RandomHelper.GetRandomSingle(1, 2), Is.InRange(1, 2));
            Assert.That(RandomHelper.GetRandomInteger(3, 5), Is.InRange(3, 4));
        }

        Assert.That(RandomHelper.GetRandomDouble(5, 5 + 1e-15), Is.EqualTo(5));
    }

    [Test]
    public void ShufflingKeepsEverything()
    {
        var list = new RandomList<int>(Enumerable.Range(0, 100));
        list.Shuffle();
        Assert.That(list, Is.Not.Ordered);
        Assert.That(list, Is.EquivalentTo(Enumerable.Range(0, 100)));
        Assert.That(list, Does.Contain(list.GetRandom()));
    }

    [Test]
    public void DrawingFromNothingFails()
    {
        Assert.That(() => RandomHelper.GetRandomArrayEntry(Array.Empty<int>()), Throws.ArgumentException);
        Assert.That(
            () => RandomHelper.GetRandomEntry(Enumerable.Empty<int>()),
            Throws.InvalidOperationException.With.Message.EqualTo("Sequence contains no matching element"));
    }
}
