/*
 * Gives each named handler a background thread that calls its Update, pauses, and repeats until
 * its token is cancelled. Run enters the token source under the name, Stop and StopAll cancel and
 * remove it, and the dictionary is touched only under syncRoot. The threads share one deltaTime,
 * which is passed on as set, not measured.
 */
using Common.Logging;

namespace Vorn.Controller;

/// <summary>Runs handlers on threads of their own, for work that must go on without frames.</summary>
public static class UpdateRunner
{
    private static readonly Lock syncRoot = new();
    private static readonly Dictionary<string, CancellationTokenSource> threads = [];
    /// <summary>
    /// Volatile because the loops read it without the lock; a new value counts from their next
    /// round.
    /// </summary>
    private static volatile float deltaTime = 1;

    /// <param name="sleepPeriod">Milliseconds between two rounds.</param>
    public static void Run(string identifier, UpdateHandler updateHandler, int sleepPeriod)
    {
        if (sleepPeriod < 1)
            throw new ArgumentException("sleepPeriod has to be greatert than 0", nameof(sleepPeriod));

        var stop = new CancellationTokenSource();
        // A name that is still registered makes Add throw, before a thread has started.
        lock (syncRoot)
            threads.Add(identifier, stop);
        new Thread(() => Loop(updateHandler, sleepPeriod, stop.Token)) { Name = identifier, IsBackground = true }.Start();
    }

    /// <summary>The seconds that every round passes on.</summary>
    public static void UpdateDeltaTime(float seconds) => deltaTime = seconds;

    /// <summary>A round that has begun still comes to its end.</summary>
    public static void Stop(string identifier)
    {
        lock (syncRoot)
        {
            if (threads.Remove(identifier, out var stop))
                stop.Cancel();
        }
    }

    public static void StopAll()
    {
        lock (syncRoot)
        {
            foreach (var stop in threads.Values)
                stop.Cancel();
            threads.Clear();
        }
    }

    private static void Loop(UpdateHandler updateHandler, int sleepPeriod, CancellationToken stop)
    {
        while (!stop.IsCancellationRequested)
        {
#pragma warning disable CA1031 // a failure that leaves the thread would end the game
            try
            {
                updateHandler.Update(deltaTime);
            }
            catch (Exception failure)
            {
                Log.Error("UpdateRunner", failure);
            }
#pragma warning restore CA1031
            // Waits on the token instead of sleeping, so that Stop ends the pause at once.
            stop.WaitHandle.WaitOne(sleepPeriod);
        }
    }
}
