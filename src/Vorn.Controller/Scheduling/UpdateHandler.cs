namespace Vorn.Controller;

/// <summary>
/// Calls back in every frame, every so many seconds, or once after a delay. Callbacks may come and go at any time and
/// on any thread; that takes effect at the start of the next frame.
/// </summary>
/// <remarks>Two callbacks are equal when they name the same method of the same object.</remarks>
public sealed class UpdateHandler : IUpdateable
{
    public const float DefaultInterval = 0;

    private readonly Lock queueLock = new();
    private readonly List<UpdateTarget> queueList = [];
    private readonly List<Action<float>> dequeueList = [];
    private readonly List<UpdateTarget> updateList = [];
    private volatile bool hasQueued;

    public void Register(Action<float> callback) => Register(callback, DefaultInterval, 0, 0);

    /// <param name="interval">Seconds between two calls; 0 for every frame.</param>
    /// <param name="delay">Seconds until the first call.</param>
    /// <param name="updateLoops">The number of calls; 0 for no end.</param>
    public void Register(Action<float> callback, float interval, float delay, int updateLoops)
    {
        ArgumentNullException.ThrowIfNull(callback);
        lock (queueLock)
        {
            queueList.Add(new(callback, interval) { Timer = interval - delay, Loops = updateLoops });
            hasQueued = true;
        }
    }

    public void RegisterOneShot(Action<float> callback, float delay) => Register(callback, DefaultInterval, delay, 1);

    /// <summary>Ends every registration of the callback.</summary>
    public void Unregister(Action<float> callback)
    {
        lock (queueLock)
        {
            dequeueList.Add(callback);
            hasQueued = true;
        }
    }

    /// <summary>A failure of a callback ends the round and reaches the caller; the next frame starts anew.</summary>
    public void Update(float deltaTime)
    {
        if (hasQueued)
            ApplyQueues();

        foreach (var target in updateList)
        {
            target.Timer += deltaTime;
            if (target.Timer < target.Interval)
                continue;

            target.Timer -= target.Interval;
            target.Callback(deltaTime);
            if (target.Loops > 0 && --target.Loops == 0)
                Unregister(target.Callback);
        }
    }

    private void ApplyQueues()
    {
        lock (queueLock)
        {
            updateList.AddRange(queueList);
            queueList.Clear();
            foreach (var callback in dequeueList)
                updateList.RemoveAll(target => target.Callback == callback);
            dequeueList.Clear();
            hasQueued = false;
        }
    }

    private sealed class UpdateTarget(Action<float> callback, float interval)
    {
        public Action<float> Callback => callback;

        public float Interval => interval;

        /// <summary>Seconds since the last call; the rest is carried over, so that nothing drifts.</summary>
        public float Timer;

        public int Loops;
    }
}
