using Common.Tree;

namespace Vorn.Scenic;

/// <summary>
/// Runs the tree of a screen for one context at a time. What arrives during a run waits; the owner works it off in
/// <paramref name="onTickFinished"/>, which comes after each run, by calling <see cref="TickQueue"/> until all is done.
/// </summary>
public sealed class QueuedTreeExecuter(TreeExecuter treeExecuter, Action<QueuedTreeExecuter>? onTickFinished) : IDisposable
{
    private readonly Queue<object> contextQueue = new();
    private bool isRunning;

    /// <summary>False once it was disposed; nothing runs then.</summary>
    public bool IsValid { get; private set; } = true;

    public bool IsEmpty => contextQueue.Count == 0;

    /// <summary>One that works off by itself what has waited.</summary>
    public static QueuedTreeExecuter For(Composite<object> tree) => new(new TreeExecuter(tree), static executer => executer.TickQueue());

    public void Tick(object context)
    {
        if (!IsValid)
            return;

        contextQueue.Enqueue(context);
        TickQueue();
    }

    /// <summary>Runs the tree for the context that has waited longest.</summary>
    public void TickQueue()
    {
        if (isRunning || IsEmpty)
            return;

        isRunning = true;
        try
        {
            treeExecuter.Run(contextQueue.Dequeue());
        }
        finally
        {
            isRunning = false;
        }

        onTickFinished?.Invoke(this);
    }

    public void Dispose()
    {
        IsValid = false;
        contextQueue.Clear();
    }
}
