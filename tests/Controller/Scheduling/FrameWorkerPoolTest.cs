/*
 * Tests how the pool spreads jobs over frames. The jobs write their numbers into a list, whose
 * order shows who ran when. The number given to the pool is how many jobs a short frame runs, and
 * a longer frame runs more.
 */
using Common.Worker;

namespace Vorn.Controller.Tests;

public class FrameWorkerPoolTest
{
    private readonly List<int> runs = [];

    [Test]
    public void EveryJobGetsItsTurn()
    {
        using var pool = new FrameWorkerPool(2);
        Job[] jobs = [new(0, runs), new(1, runs), new(2, runs)];
        pool.Enqueue(jobs);
        Assert.That(runs, Is.Empty);

        pool.Update(0);
        pool.Update(0);
        Assert.That(runs, Is.EqualTo([0, 1, 2, 0]));
        jobs[1].CanRun = false;
        for (int i = 0; i < 3; i++)
            pool.Update(0);
        // Three frames offer six turns but give five runs: the job that cannot run uses up one
        // turn, not one in each round.
        Assert.That(runs.Skip(4), Is.EqualTo([2, 0, 2, 0, 2]));
    }

    [Test]
    public void AJobRunsOncePerFrameAndNotInAPause()
    {
        using var pool = new FrameWorkerPool(10);
        pool.Enqueue(new Job(0, runs));
        pool.Update(0);
        pool.Pause();
        pool.Update(0);
        pool.Resume();
        pool.Update(0);
        Assert.That(runs, Has.Count.EqualTo(2));
    }

    [Test]
    public void ALongFrameTakesMoreJobsButNotWithoutEnd()
    {
        using var pool = new FrameWorkerPool(1);
        pool.Enqueue(Enumerable.Range(0, 30).Select(number => new Job(number, runs)).ToArray());
        // At one job per sixtieth of a second, 0.05 s makes 3. 5 s would make 300, yet the pool
        // stops at 10, and not for want of jobs, as 30 are queued.
        foreach (var (seconds, jobs) in new[] { (1 / 60f, 1), (0.05f, 3), (5, 10) })
        {
            runs.Clear();
            pool.Update(seconds);
            Assert.That(runs, Has.Count.EqualTo(jobs), $"{seconds} s");
        }
    }

    private sealed class Job(int number, List<int> runs) : SequenceJob
    {
        public override void Execute() => runs.Add(number);
    }
}
