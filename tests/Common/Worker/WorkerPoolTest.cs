/*
 * Checks how worker pools hand out jobs, and how they take pausing, stopping, aborting and a full
 * queue. Tests with real background threads follow the progress through semaphores, events or a
 * BlockingCollection read by Take, with Long as the limit, so that a lost job fails the test
 * instead of hanging it. The tests of the queue's own rules use Idle, a pool that hands out and
 * runs a job only when the test calls Next and Run.
 */
using System.Collections.Concurrent;
using Common.Worker;

namespace Common.Tests;

public sealed class WorkerPoolTest
{
    private static readonly TimeSpan Long = TimeSpan.FromSeconds(20);

    [Test]
    public void AnAbortedWorkerLeavesItsWaitAndIsReplaced()
    {
        using var pool = new TellingPool();
        using SemaphoreSlim began = new(0), ended = new(0);
        pool.Enqueue(new ActionJob(() =>
        {
            try
            {
                began.Release();
                // Only an exception thrown into this sleep can end it, and the finally block then
                // reports that the job was left.
                Thread.Sleep(Timeout.Infinite);
            }
            finally
            {
                ended.Release();
            }
        }));
        Assert.That(began.Wait(Long));
        pool.Enqueue(new ActionJob(() => began.Release()));
        pool.Latest!.Abort();
        // The first permit of began is used up by now, so this second wait succeeds only if a
        // worker took the second job.
        Assert.That(ended.Wait(Long) && began.Wait(Long));
    }

    [Test]
    public void RunsEveryJobOnceUnderLoad()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        pool.SetLimits(0, 4);
        int runs = 0;
        using var all = new CountdownEvent(4000);
        Parallel.For(0, 4, _ =>
        {
            for (int i = 0; i < 1000; i++)
            {
                pool.Enqueue(new ActionJob(() =>
                {
                    // Counted before the signal, so that runs is complete once all reaches zero; a
                    // job run twice could push it past 4000.
                    Interlocked.Increment(ref runs);
                    all.Signal();
                }));
            }
        });
        Assert.That(all.Wait(Long), Is.True);
        Assert.That(runs, Is.EqualTo(4000));
    }

    [Test]
    public void AJobThatComesWhileTheLastWorkerLeavesIsNotForgotten()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        pool.SetLimits(0, 1);
        int done = 0;
        for (int i = 0; i < 2000; i++)
        {
            // Waits actively, and each time a little longer, to come just in that moment.
            pool.Enqueue(new ActionJob(() => Interlocked.Increment(ref done)));
            // Each round starts with done equal to i, so job i is through once done is above i. A
            // forgotten job shows as a timeout.
            Assert.That(SpinWait.SpinUntil(() => Volatile.Read(ref done) > i, Long), Is.True, $"job {i}");
            Thread.SpinWait(i % 100);
        }
    }

    [Test]
    public void ASequencingJobTakesTurnsAndSurvivesItsFailures()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        BlockingCollection<string> runs = [];
        using var ready = new ManualResetEventSlim();
        // Keeps the worker busy until both sequences are queued; otherwise a could take several
        // turns before b is there.
        pool.Enqueue(new ActionJob(ready.Wait));
        pool.Enqueue(new Turns(runs, "a"));
        pool.Enqueue(new Turns(runs, "b"));
        ready.Set();
        Assert.That(Take(runs, 6), Is.EqualTo("ababab"));
    }

    [Test]
    public void AnEndlessJobStaysWithItsWorker()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        BlockingCollection<string> runs = [];
        // Both jobs are queued in one call, so b is already waiting while the endless job repeats,
        // and still comes last.
        pool.Enqueue([new Endless(runs), new ActionJob(() => runs.Add("b"))]);
        Assert.That(Take(runs, 4), Is.EqualTo("aaab"));
    }

    [Test]
    public void WorksOnAfterItsWorkersWereStopped()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        BlockingCollection<string> runs = [];
        using var stopped = new ManualResetEventSlim();
        pool.Enqueue(new ActionJob(() =>
        {
            runs.Add("a");
            stopped.Wait();
        }));
        Assert.That(Take(runs, 1), Is.EqualTo("a"));
        pool.StopAllWorkers();
        pool.Enqueue(new ActionJob(() => runs.Add("b")));
        // The first job's gate is still shut here, so b must run without waiting for the test to
        // open it.
        Assert.That(Take(runs, 1), Is.EqualTo("b"));
        stopped.Set();
    }

    [Test]
    public void APausedPoolWaits()
    {
        using var pool = new BackgroundThreadWorkerPool(0, ThreadPriority.Normal);
        BlockingCollection<string> runs = [];
        pool.Enqueue(new ActionJob(() => runs.Add("a")));
        Assert.That(Take(runs, 1), Is.EqualTo("a"));
        pool.Pause();
        pool.Enqueue(new ActionJob(() => runs.Add("b")));
        Assert.That(runs.TryTake(out _, 50), Is.False);
        pool.TryResume();
        Assert.That(Take(runs, 1), Is.EqualTo("b"));
    }

    [Test]
    public void RefusesWhatItCannotHold()
    {
        using var pool = new Idle();
        var job = new ActionJob(null);
        // 99,999 jobs and one more make 100,000, which still fits; the next is refused with an
        // exception. With a limit of no workers, further down, Enqueue answers false instead.
        Assert.That(pool.Enqueue(Enumerable.Repeat(job, 99_999)), Is.True);
        Assert.That(pool.Enqueue(job), Is.True);
        Assert.That(() => pool.Enqueue(job), Throws.InvalidOperationException.With.Message.EqualTo(
            "Queue does not have any space left."));
        // The same object fills the whole queue, and one call removes all of its entries.
        pool.RemoveFromQueue(job);
        Assert.That(pool.QueueSizeRatio, Is.Zero);

        Assert.That(() => pool.SetLimits(10, 5), Throws.ArgumentException.With.Message.StartsWith("maxLimit < minLimit"));
        pool.SetLimits(0, 0);
        Assert.That(pool.Enqueue(job), Is.False);
    }

    [Test]
    public void AWorkerTakesOneJobAndDroppedJobsNeverRun()
    {
        using var pool = new Idle();
        ActionJob first = new(null), cancelled = new(null), second = new(null);
        pool.Enqueue([first, cancelled, second]);
        cancelled.CanRun = false;
        var worker = pool.Only;
        Assert.That((pool.Next(), worker.Job), Is.EqualTo((true, (IJob)first)));
        Assert.That(pool.Next(), Is.False, "drops the cancelled job");
        Assert.That(pool.Next(), Is.False, "the worker is busy");
        // Run executes the job and reports it through OnJobExecuted, after which the worker can
        // take the next one.
        pool.Run(worker);
        Assert.That((pool.Next(), worker.Job), Is.EqualTo((true, (IJob)second)));
    }

    /// <summary>
    /// Joins entries until count characters are there, which works because each entry is one
    /// character long. If none comes within Long it returns what it has, so the assertion shows how
    /// far the jobs got.
    /// </summary>
    private static string Take(BlockingCollection<string> runs, int count)
    {
        string taken = "";
        while (taken.Length < count && runs.TryTake(out string? run, Long))
            taken += run;
        return taken;
    }

    private sealed class Turns(BlockingCollection<string> runs, string name) : SequenceJob
    {
        private int left = 3;

        public override void Execute()
        {
            runs.Add(name);
            // Must be set before the throw. From 3, left goes to 2, 1 and 0, so CanRun turns false
            // in the third run.
            CanRun = --left > 0;
            throw new InvalidOperationException("meant to fail");
        }
    }

    private sealed class Endless(BlockingCollection<string> runs) : InfinityJob
    {
        private int left = 3;

        public override void Execute()
        {
            runs.Add("a");
            CanRun = --left > 0;
        }
    }

    /// <summary>A pool that moves only when it is told to.</summary>
    private sealed class Idle() : WorkerPoolBase<IdleWorker>(1, 1)
    {
        public IdleWorker Only => Workers.Single();

        public bool Next() => NextQueue(Only);

        public override void Run(object worker)
        {
            ((IdleWorker)worker).Job!.Execute();
            OnJobExecuted((IdleWorker)worker);
        }

        protected override void Pulse() { }
    }

    private sealed class IdleWorker : WorkerBase
    {
        protected override bool Start() => true;

        protected override bool InvokeJob(IJob job) => true;

        protected override bool Stop() => true;
    }

    private sealed class TellingPool() : BackgroundThreadWorkerPool(0, ThreadPriority.Normal)
    {
        public BackgroundThreadWorker? Latest { get; private set; }

        protected override void RunJob(WorkerBase worker)
        {
            // Noted before the base class starts the job, so Latest is set by the time the job can
            // signal.
            Latest = (BackgroundThreadWorker)worker;
            base.RunJob(worker);
        }
    }
}
