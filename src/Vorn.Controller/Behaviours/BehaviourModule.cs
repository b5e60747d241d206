using Common.Worker;

namespace Vorn.Controller;

/// <summary>
/// Runs the rules of buildings, quests, orders and zones. Each of them takes its turn in the worker pool, where its rules
/// follow the clock; an event runs them at once. The rules change the world without a command of their own, so every run
/// holds the player's lock.
/// </summary>
public sealed class BehaviourModule : ModuleBase, IBehaviourModule
{
    private readonly Dictionary<IBehaviourActor, BehaviourTickJob> jobs = [];
    private readonly Dictionary<PoolType, IWorkerPool> workerPools = [];

    /// <param name="defaultWorkerPool">Without it only events run rules.</param>
    public BehaviourModule(IMvcHandler mvc, IWorkerPool? defaultWorkerPool)
        : base(mvc, PlayerProxy.ID)
    {
        if (defaultWorkerPool != null)
            RegisterWorkerPool(PoolType.Normal, defaultWorkerPool);
        BehaviourProxy = AddProxy(new BehaviourProxy());

        const string TileObjectFailure = "(Un)Register tileobject failed: ";
        AddCommand<BehaviourRegisterTileObjectNotification>(TileObjectFailure, n => RegisterBehaviour(n.TileObjectItem, n.Behaviour));
        AddCommand<BehaviourUnregisterTileObjectNotification>(TileObjectFailure, n => UnregisterComposite(n.TileObjectItem));

        const string QuestFailure = "(Un)Register quest failed: ";
        AddCommand<BehaviourRegisterQuestNotification>(QuestFailure, n => RegisterBehaviour(n.QuestItem, n.Behaviour));
        AddCommand<BehaviourUnregisterQuestNotification>(QuestFailure, n =>
        {
            UnregisterComposite(n.QuestItem);
            PushScore(ProgressScoreWeight.Normal);
        });

        const string DemandFailure = "(Un)Register demand failed: ";
        AddCommand<BehaviourRegisterDemandNotification>(DemandFailure, n => RegisterBehaviour(n.DemandItem, n.Behaviour));
        AddCommand<BehaviourUnregisterDemandNotification>(DemandFailure, n => UnregisterComposite(n.DemandItem));

        const string ZoneFailure = "(Un)Register PlayfieldZone failed: ";
        AddCommand<BehaviourRegisterPlayfieldZoneNotification>(ZoneFailure, n =>
        {
            RegisterBehaviour(n.PlayfieldZoneItem, n.Behaviour);
            RefreshQuestBuildings(n.PlayfieldZoneItem);
        });
        AddCommand<BehaviourUnregisterPlayfieldZoneNotification>(ZoneFailure, n => UnregisterComposite(n.PlayfieldZoneItem));

        const string EventFailure = "Fire event failed: ";
        AddCommand<BehaviourFireEventRegisteredNotification>(EventFailure, n =>
            FireEventRegistered(n.BehaviourActor, n.BehaviourTreeEvent));
        AddCommand<BehaviourFireEventUnregisteredNotification>(EventFailure, n =>
            FireEventUnregistered(n.BehaviourContainer, n.BehaviourActor, n.BehaviourTreeEvent));
    }

    /// <summary>Each type may have a pool with a pace of its own. The commands use the normal one.</summary>
    public enum PoolType
    {
        Low = 0,
        Normal = 1,
        High = 2,
        Default = Normal,
    }

    public IBehaviourAnnouncer BehaviourProxy { get; }

    /// <summary>For the actors that come from now on; the others stay in their pool.</summary>
    public void RegisterWorkerPool(PoolType poolType, IWorkerPool workerPool)
    {
        ArgumentNullException.ThrowIfNull(workerPool);
        lock (workerPools)
            workerPools[poolType] = workerPool;
    }

    public void UnregisterWorkerPool(PoolType poolType)
    {
        lock (workerPools)
            workerPools.Remove(poolType);
    }

    /// <summary>The rules run once before this returns. An actor that has rules keeps them.</summary>
    /// <param name="poolType">If it has no pool, only events run these rules.</param>
    /// <remarks>Like the next three it needs the player's lock, which every command holds.</remarks>
    public void RegisterBehaviour(IBehaviourActor actor, IBehaviourContainer behaviour, PoolType poolType = PoolType.Default)
    {
        var job = new BehaviourTickJob(new(actor, behaviour, this, Mvc), UserProxy);
        if (!jobs.TryAdd(actor, job))
            return;

        job.Execute();
        lock (workerPools)
        {
            if (job.CanRun) // the first run may have been the last
                workerPools.GetValueOrDefault(poolType)?.Enqueue(job);
        }
    }

    public void UnregisterComposite(IBehaviourActor actor)
    {
        if (jobs.Remove(actor, out var job))
            job.CanRun = false;
    }

    /// <summary>An actor without rules does not hear of it.</summary>
    public void FireEventRegistered(IBehaviourActor actor, IBehaviourTreeEvent behaviourTreeEvent) =>
        jobs.GetValueOrDefault(actor)?.BehaviourTreeExecuter.RunOrQueue(behaviourTreeEvent);

    /// <summary>A failure of these rules reaches the caller.</summary>
    public void FireEventUnregistered(
        IBehaviourContainer behaviourContainer, IBehaviourActor actor, IBehaviourTreeEvent? behaviourTreeEvent) =>
        behaviourContainer.Tick(Mvc, actor, behaviourTreeEvent);

    public override void Dispose()
    {
        base.Dispose();
        jobs.Clear();
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new BehaviourModuleException(message, cause);

    /// <summary>Buildings of quests may look different as soon as their zone is owned.</summary>
    private void RefreshQuestBuildings(PlayfieldZoneItem zone)
    {
        foreach (var building in World.IdleBuildings)
        {
            if (building.Definition.Family != Family.IdleBuildingQuestBuildingStatic
                || !building.IsPartlyInsidePlayfieldZone(zone))
            {
                continue;
            }

            Execute(new PlayfieldTileObjectSetViewStateNotification
            {
                TileObjectItem = building,
                ViewState = building.ViewState,
            });
        }
    }
}
