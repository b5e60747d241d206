using Common.Tree;
using Common.Utility;
using Common.Logging;
using Common.Mvc;
using Tormelin;
using Vorn.Controller;
using Vorn.Model;

namespace ContentTool;

/// <summary>A new game by the real rules, without a window. Its clock moves when it is told to.</summary>
internal sealed partial class SimulatedGame : IDisposable
{
    private const string StartGroup = "local";
    private readonly UpdateHandler frames = new();
    private readonly FrameWorkerPool rules = new(int.MaxValue);
    private readonly MvcHandler mvc = new(view: new SilentView());
    private readonly SettingManager settings = new();
    private readonly Dictionary<string, RootDefinition> byName;
    private static readonly ErrorCollector errors = new();
    private long now;

    static SimulatedGame() => Log.RegisterAppenders(errors);

    /// <param name="start">Without one, a morning of June.</param>
    public SimulatedGame(Content content, int seed, DateTime? start = null)
    {
        now = (start ?? new DateTime(2026, 6, 1, 8, 0, 0, DateTimeKind.Utc)).Ticks;
        RandomHelper.Randomizer = new Random(seed);
        errors.Take();
        byName = content.Definitions.Roots.Entries.ToDictionary(definition => definition.Name);
        var transactions = new TransactionManager();
        transactions.Append(StartGroup, content.StartTexts);
        World = new PlayerModule(mvc, new ItemManager(content.Definitions), frames, transactions, () => now,
            KnownIds.PlayerLevel).PlayerProxy.ItemManager;
        _ = new PlayfieldModule(mvc, PlayerProxy.ID);
        _ = new TimerModule(mvc, frames);
        _ = new OfferModule(mvc, PlayerProxy.ID);
        _ = new BehaviourModule(mvc, rules);
        _ = new QuestModule(mvc, PlayerProxy.ID);
        _ = new DemandModule(mvc, PlayerProxy.ID);
        _ = new FortuneWheelModule(mvc, PlayerProxy.ID);

        Execute(new PlayerHandleTransactionsNotification { TransactionGroup = StartGroup });
        Execute(new PlayerSetupRepositoriesNotification());
        Execute(new PlayfieldChangeActiveNotification { Item = Land });
        Execute(new PlayfieldSetupTileObjectsBehaviourNotification());
        Execute(new QuestSetupBehavioursNotification());
        Execute(new DemandStartupNotification());
        Execute(new FortuneWheelStartUpNotification { DefinitionId = Find("wishing_well").Id });
    }

    public ItemManager World { get; }

    public DateTime Now => new(now, DateTimeKind.Utc);

    public PlayfieldItem Land => World.Playfields.First!;

    /// <summary>What the rules complained about in the latest game.</summary>
    public static IReadOnlyList<string> Errors => errors.Entries;

    public RootDefinition Find(string name) => byName[name];

    public long Stock(string resource) => World.Resources.GetStock(Find(resource).Id);

    public void Execute(IControllerNotification notification) => mvc.Controller.ExecuteCommand(notification);

    public void Fire(IBehaviourActor actor, IBehaviourTreeEvent happening) =>
        Execute(new BehaviourFireEventRegisteredNotification { BehaviourActor = actor, BehaviourTreeEvent = happening });

    public void Wait(TimeSpan time)
    {
        now += time.Ticks;
        frames.Update((float)time.TotalSeconds);
        rules.Update((float)time.TotalSeconds);
    }

    public MarketPlaceStalls CreateMarket() => new(World, mvc.Controller, new(settings), hasText: _ => true);

    public void Book(string name) => Execute(new PlayerBookNotification { DefinitionId = Find(name).Id });

    /// <summary>The offer as the player would see it now.</summary>
    public OfferItem? Ask(OfferDefinition definition, TileObjectItem? replaced = null)
    {
        OfferItem? answer = null;
        Execute(new OfferCreateSingleNotification
        {
            Definition = definition,
            TradeIns = replaced is null ? [] : [replaced],
            LimitOffset = (short)(replaced is null ? 0 : -1),
            Callback = offer => answer = offer,
        });
        return answer;
    }

    /// <returns>Whether it was on offer and could be paid.</returns>
    public bool Take(OfferDefinition definition, object? owner = null)
    {
        bool taken = false;
        if (Ask(definition) is { State: OfferState.OK } offer)
            Execute(new OfferExecuteNotification { OfferItem = offer, Owner = owner, Callback = (done, _) => taken = done });
        return taken;
    }

    public void Dispose() => rules.Dispose();

    private sealed class SilentView : View
    {
        public override void SendNotification(IViewNotification notification)
        {
        }
    }
}
