using System.Diagnostics;
using Common.Worker;
using static Vorn.Scenic.ScenicStepperWorkerPool;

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

    [TestCase(WaitStrategyType.WaitForEndOfFrame, 60)]
    [TestCase(WaitStrategyType.WaitForFixedUpdate, 60)]
    [TestCase(WaitStrategyType.WaitForSeconds, 20)]
    public void TheStrategySetsThePace(WaitStrategyType strategy, int steps)
    {
        using var pool = MakePool(workers: 1, strategy);
        pool.Enqueue(new Job("a", runs));
        Run(60);
        Assert.That(runs, Has.Count.EqualTo(steps));
    }

    [Test]
    public void JobsOnThreadsTakeTurnsAndWaitForTheFrame()
    {
        using var pool = new ScenicFpsWorkerPool(ThreadPriority.Normal);
        using var done = new CountdownEvent(2);
        pool.Update(0.02f);
        var watch = Stopwatch.StartNew();
        pool.Enqueue([new Thrice("a", runs, done), new Thrice("b", runs, done)]);
        Assert.That(done.Wait(TimeSpan.FromSeconds(20)));
        Assert.That(string.Concat(runs), Is.EqualTo("ababab"));
        Assert.That(watch.ElapsedMilliseconds, Is.GreaterThan(30), "a busy machine only makes it longer");
    }

    private static ScenicStepperWorkerPool MakePool(ushort workers, WaitStrategyType strategy = WaitStrategyType.NULL)
    {
        var pool = new ScenicStepperWorkerPool(new SceneObject("pool").Add<Script>(), strategy, waitSeconds: 0.25f);
        pool.SetLimits(workers, workers);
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

    private sealed class Thrice(string name, List<string> runs, CountdownEvent done) : SequenceJob
    {
        private int left = 3;

        public override void Execute()
        {
            runs.Add(name);
            CanRun = --left > 0;
            if (!CanRun)
                done.Signal();
        }
    }
}
