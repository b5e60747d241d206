namespace Engine.Tests;

public sealed class NoiseTest
{
    /// <summary>A butterfly that follows the noise for minutes must neither jump nor leave the island.</summary>
    [TestCase(0.3f)]
    [TestCase(97.81f)]
    public void WanderersStayAroundTheirPlace(float line)
    {
        float[] values = [.. Enumerable.Range(0, 256 * 50).Select(i => Noise.At(i / 50f, line))];
        Assert.That(values.Average() * 2.15f - 1, Is.Zero.Within(0.05f));
        Assert.That(values.Zip(values.Skip(1)).Max(pair => Math.Abs(pair.First - pair.Second)), Is.LessThan(0.05f));
        Assert.That((values.Min(), values.Max()), Is.EqualTo((0f, 1f)).Using<float>((a, b) => Math.Abs(a - b) < 0.25f));
    }
}
