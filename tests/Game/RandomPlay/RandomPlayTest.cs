namespace Tormelin.Tests;

public sealed class RandomPlayTest
{
    [TestCase(null, 1)]
    [TestCase(3, 2)]
    [TestCase(30, 3)]
    public void TheGameHoldsUnderRandomPlay(int? day, int seed)
    {
        using var run = new RandomRun(day, seed) { ActionsPerRestart = 60, Trace = TestContext.Out.WriteLine };
        run.Play(120);
        Assert.That(run.SeenWindows, Has.Count.GreaterThan(2), "the clicks reach the game");
    }

    [Test]
    public void LockedInputIsNoticed()
    {
        using var run = new RandomRun(day: null, seed: 1) { Trace = _ => UiEvents.Enabled = false };
        Assert.That(() => run.Play(5), Throws.InvalidOperationException.With.InnerException.Message.Contains("Nothing can be clicked"));
    }
}
