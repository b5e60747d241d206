using Common.Logging;
using Common.Mvc;

namespace Common.Tree;

/// <summary>
/// Runs one actor's rule trees, one run at a time. An event that a tree fires at its own actor waits for the next
/// <see cref="Flush"/>.
/// </summary>
public sealed class BehaviourBatchExecuter : IDisposable
{
    private readonly IBehaviourActor actor;
    private readonly IBehaviourContainer container;
    private readonly IBehaviourModule module;
    private readonly IMvcHandler mvc;
    private readonly Queue<IBehaviourTreeEvent> contextQueue = new();
    private readonly object syncRoot = new();

    // Only the thread that holds the lock sees it set: a tree is calling back into its own executer.
    private bool isRunning;
    private string? lastFailure;

    public BehaviourBatchExecuter(
        IBehaviourActor actor, IBehaviourContainer container, IBehaviourModule module, IMvcHandler mvc)
    {
        ArgumentNullException.ThrowIfNull(container);
        ArgumentNullException.ThrowIfNull(actor);
        this.actor = actor;
        this.container = container;
        this.module = module;
        this.mvc = mvc;
    }

    /// <param name="treeEvent">Nothing for a plain tick.</param>
    public void RunOrQueue(IBehaviourTreeEvent? treeEvent)
    {
        lock (syncRoot)
        {
            if (!isRunning)
            {
                isRunning = true;
                Run(treeEvent);
                isRunning = false;
            }
            else if (treeEvent is not null)
            {
                contextQueue.Enqueue(treeEvent);
            }
        }
    }

    /// <summary>Handles the waiting events, those they cause included, and then makes one plain tick.</summary>
    public void Flush()
    {
        lock (syncRoot)
        {
            if (isRunning)
                return;

            isRunning = true;
            while (contextQueue.TryDequeue(out var treeEvent))
                Run(treeEvent);
            Run(null);
            isRunning = false;
        }
    }

    public void Dispose() { }

    private void Run(IBehaviourTreeEvent? treeEvent)
    {
#pragma warning disable CA1031 // one broken rule must not stop the others
        try
        {
            container.Tick(mvc, actor, treeEvent);
            if (treeEvent is not null)
                module.BehaviourProxy.EventFired(actor, treeEvent);
            lastFailure = null;
        }
        catch (Exception failure)
        {
            // A broken rule fails in every frame; saying it once is enough. An event comes only once.
            if (treeEvent is null && failure.Message == lastFailure)
                return;

            lastFailure = failure.Message;
            Log.Error(
                "BehaviourBatchExecuter:Run", "Exception: {0}; Actor: {1}; Event: {2}.", failure, actor, treeEvent);
        }
#pragma warning restore CA1031
    }
}
