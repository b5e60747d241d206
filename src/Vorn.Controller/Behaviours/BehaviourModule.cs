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
    private readonly IWorkerPool? workerPool;

    /// <param name="defaultWorkerPool">Without it only events run rules.</param>
    public BehaviourModule(IMvcHandler mvc, IWorkerPool? defaultWorkerPool)
        : base(mvc, PlayerProxy.ID)
    {
        workerPool = defaultWorkerPool;
        BehaviourProxy = AddProxy(new BehaviourProxy());

        const string TileObjectFailure = "(Un)Register tileobject failed: ";
        AddCommand<BehaviourRegisterTileObjectNotification>(TileObjectFailure, n => Attach(n.TileObjectItem, n.Behaviour));
        AddCommand<BehaviourUnregisterTileObjectNotification>(TileObjectFailure, n => Detach(n.TileObjectItem));

        const string QuestFailure = "(Un)Register quest failed: ";
        AddCommand<BehaviourRegisterQuestNotification>(QuestFailure, n => Attach(n.QuestItem, n.Behaviour));
        AddCommand<BehaviourUnregisterQuestNotification>(QuestFailure, n =>
        {
            Detach(n.QuestItem);
            PushScore(ProgressScoreWeight.Normal);
        });

        const string DemandFailure = "(Un)Register demand failed: ";
        AddCommand<BehaviourRegisterDemandNotification>(DemandFailure, n => Attach(n.DemandItem, n.Behaviour));
        AddCommand<BehaviourUnregisterDemandNotification>(DemandFailure, n => Detach(n.DemandItem));

        const string ZoneFailure = "(Un)Register PlayfieldZone failed: ";
        AddCommand<BehaviourRegisterPlayfieldZoneNotification>(ZoneFailure, n =>
        {
            Attach(n.PlayfieldZoneItem, n.Behaviour);
            RefreshQuestBuildings(n.PlayfieldZoneItem);
        });
        AddCommand<BehaviourUnregisterPlayfieldZoneNotification>(ZoneFailure, n => Detach(n.PlayfieldZoneItem));

        const string EventFailure = "Fire event failed: ";
        AddCommand<BehaviourFireEventRegisteredNotification>(EventFailure, n =>
            jobs.GetValueOrDefault(n.BehaviourActor)?.BehaviourTreeExecuter.RunOrQueue(n.BehaviourTreeEvent));
        AddCommand<BehaviourFireEventUnregisteredNotification>(EventFailure, n =>
            n.BehaviourContainer.Tick(Mvc, n.BehaviourActor, n.BehaviourTreeEvent));
    }

    public IBehaviourAnnouncer BehaviourProxy { get; }

    public override void Dispose()
    {
        base.Dispose();
        jobs.Clear();
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new BehaviourModuleException(message, cause);

    /// <summary>The rules run once before this returns. An actor that has rules keeps them.</summary>
    private void Attach(IBehaviourActor actor, IBehaviourContainer behaviour)
    {
        var job = new BehaviourTickJob(new(actor, behaviour, this, Mvc), UserProxy);
        if (!jobs.TryAdd(actor, job))
            return;

        job.Execute();
        if (job.CanRun) // the first run may have been the last
            workerPool?.Enqueue(job);
    }

    private void Detach(IBehaviourActor actor)
    {
        if (jobs.Remove(actor, out var job))
            job.CanRun = false;
    }

    /// <summary>On these zones stand buildings of quests that look different as soon as the zone is owned.</summary>
    private void RefreshQuestBuildings(PlayfieldZoneItem zone)
    {
        if (zone.DefinitionId is not (3426 or 3436))
            return;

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
