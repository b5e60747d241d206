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
        using var run = new RandomRun(day: null, seed: 1) { Fault = _ => UiEvents.Enabled = false };
        AssertFails(run, "Nothing can be clicked");
    }

    [Test]
    public void ADebtIsNoticed()
    {
        using var run = new RandomRun(day: null, seed: 1) { Fault = game => game.World.Resources.First!.StockAmount = -1 };
        AssertFails(run, "The stock of .* is -1");
    }

    [Test]
    public void AWindowWithoutAWayOutIsNoticed()
    {
        ScenicUISimpleViewComponent? trap = null;
        using var run = new RandomRun(day: 3, seed: 1)
        {
            MostActionsInOneWindow = 20,
            Fault = game =>
            {
                // Nobody listens to its buttons.
                if (trap == null)
                    (trap = new ScenicUISimpleViewComponent(game.Facade, "debug_testing")).Load();
            },
        };
        AssertFails(run, "Nothing leads out of: .*debug_testing");
    }

    [Test]
    public void ALostCastleIsNoticed()
    {
        using var run = new RandomRun(day: 3, seed: 1)
        {
            Fault = game =>
            {
                game.Quit();
                Directory.Delete(game.Folder, recursive: true);
            },
        };
        AssertFails(run, "is lost: the game begins on level 1");
    }

    private static void AssertFails(RandomRun run, string reason) =>
        Assert.That(() => run.Play(100), Throws.InvalidOperationException.With.InnerException.Message.Matches(reason));
}
