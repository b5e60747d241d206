using Common.Worker;

namespace Vorn.Scenic.Tests;

public sealed class ScenicStepperWorkerPoolTest : SceneFixture
{
    private readonly List<string> runs = [];

    [Test]
    public void EveryWorkerMakesOneStepInAFrame()
    {
        using var pool = MakePool(workers: 2);
        Job endless = new("a", runs);
        pool.Enqueue([endless, new OneShot("b", runs), new OneShot("c", runs)]);
        Assert.That(runs, Is.Empty);
        Run(2);
        Assert.That(string.Concat(runs), Is.EqualTo("abac"));
        endless.CanRun = false;
        Run(3);
        Assert.That(runs, Has.Count.EqualTo(5), "a job that ends has one more step");
    }

    [Test]
    public void ABrokenJobFreesItsWorker()
    {
        using var pool = MakePool(workers: 1);
        pool.Enqueue([new Job("a", runs) { Fails = true }, new OneShot("b", runs)]);
        Run(3);
        Assert.That(string.Concat(runs), Is.EqualTo("ab"));
    }

    private static ScenicStepperWorkerPool MakePool(ushort workers)
    {
        var pool = new ScenicStepperWorkerPool(new SceneObject("pool").Add<Script>(), workers, workers);
        pool.Resume();
        return pool;
    }

    private sealed class Script : SceneScript;

    private sealed class Job(string name, List<string> runs) : InfinityJob
    {
        public bool Fails { get; init; }

        public override void Execute()
        {
            runs.Add(name);
            if (Fails)
                throw new InvalidOperationException("broken");
        }
    }

    private sealed class OneShot(string name, List<string> runs) : SimpleJob
    {
        public override void Execute() => runs.Add(name);
    }
}
