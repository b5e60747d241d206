using Common.Logging;

namespace Vorn.Model;

/// <summary>Sends records that need no answer, those of one path in one envelope, on a thread of its own. None is sent twice.</summary>
internal sealed class RemoteQueueRunner(RemoteProxy remoteProxy, RemoteClient remoteClient)
{
    /// <summary>While a silent host holds the thread up, no more than so many records of a path wait.</summary>
    private const int MaxRecords = 1000;

    /// <summary>Records that arrive close together share an envelope.</summary>
    private static readonly TimeSpan pause = TimeSpan.FromMilliseconds(500);

    private readonly object syncRoot = new();
    private OrderedDictionary<string, List<IRequestData>> queues = [];
    private volatile bool aborted, hurried;
    private bool isSending;

    /// <summary>No record waits or is on its way.</summary>
    public bool IsIdle
    {
        get
        {
            lock (syncRoot)
                return !isSending && queues.Count == 0;
        }
    }

    public void Start() => new Thread(Execute) { Name = "Analytics_T1", Priority = ThreadPriority.Lowest, IsBackground = true }.Start();

    /// <summary>What still waits is not sent.</summary>
    public void Abort()
    {
        lock (syncRoot)
        {
            aborted = true;
            Monitor.Pulse(syncRoot);
        }
    }

    /// <summary>From now on records leave without the pause.</summary>
    public void Hurry() => hurried = true;

    public void Enqueue(IRequestData record)
    {
        lock (syncRoot)
        {
            if (!queues.TryGetValue(record.Uri, out var queue))
                queues.Add(record.Uri, queue = []);
            if (queue.Count < MaxRecords)
                queue.Add(record);
            Monitor.Pulse(syncRoot);
        }
    }

    private void Execute()
    {
        while (WaitForRecords())
        {
            SpinWait.SpinUntil(() => hurried, pause);
            OrderedDictionary<string, List<IRequestData>> pass;
            lock (syncRoot)
                (pass, queues, isSending) = (queues, [], true);
            foreach (var (path, records) in pass.TakeWhile(_ => !aborted))
                Push(path, records);
        }
    }

    private bool WaitForRecords()
    {
        lock (syncRoot)
        {
            isSending = false;
            while (!aborted && queues.Count == 0)
                Monitor.Wait(syncRoot);
            return !aborted;
        }
    }

    private void Push(string path, List<IRequestData> records)
    {
#pragma warning disable CA1031 // one path must not stop the others
        try
        {
            using var response = remoteClient.Post(path, [.. records]);
            var result = (int)response.StatusCode == 200 ? RemoteResult.OK : RemoteResult.Error;
            remoteProxy.RemoteDataFired(result, response.GetStringOrEmpty());
        }
        catch (Exception failure)
        {
            Log.Error(RemoteProxy.LogContext + "Queue", failure);
        }
#pragma warning restore CA1031
    }
}
