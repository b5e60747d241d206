using System.Reflection;
using Common.Logging;
using Common.Utility;

// Every test gets a fixture of its own, and with it a new world.
[assembly: FixtureLifeCycle(LifeCycle.InstancePerTestCase)]

namespace Vorn.Controller.Tests;

/// <summary>
/// The rules without a window: content written into the test, one JSON list for each group, a clock that the test moves,
/// and chance from a seed. An error in the log fails a test that does not expect it. Content may call the members of definitions
/// as the code does: "GainAmount" is "P1".
/// </summary>
internal sealed class TestGame
{
    /// <summary>A Thursday, at midnight UTC.</summary>
    public static readonly long Start = new DateTime(2026, 1, 1).Ticks;

    private static readonly ErrorCollector errorLog = new();

    private readonly RecordingView view = new();

    static TestGame() => Log.RegisterAppenders(errorLog);

    public TestGame(params (uint Group, string Json)[] content)
    {
        errorLog.Take();
        RandomHelper.Randomizer = Random;
        var definitions = new DefinitionManager();
        JsonMapper.LoadList(definitions, content.ToDictionary(file => $"{file.Group}", file => WithStoredNames(
            file.Json, definitions.Groups.First(group => group.Id == file.Group).EntityListType.GenericTypeArguments[0])));
        Mvc = new(view: view);
        Mvc.Controller.RegisterCommand(ProgressPushScoreNotification.ID, new ScoreRecorder(Scores));

        Player = new PlayerModule(Mvc, new(definitions), Frames, new(), () => Now, 100).PlayerProxy;
        _ = new PlayfieldModule(Mvc, PlayerProxy.ID);
        _ = new TimerModule(Mvc, Frames);
        _ = new OfferModule(Mvc, PlayerProxy.ID);
        Behaviours = new BehaviourModule(Mvc, Rules);
        _ = new CharacterModule(Mvc, PlayerProxy.ID);
        _ = new QuestModule(Mvc, PlayerProxy.ID);
        Demands = new DemandModule(Mvc, PlayerProxy.ID);
        _ = new FortuneWheelModule(Mvc, PlayerProxy.ID);
    }

    /// <summary>The device's clock; the game's own follows with the next frame.</summary>
    public long Now { get; set; } = Start;

    public Random Random { get; } = new(7);

    public MvcHandler Mvc { get; }

    public UpdateHandler Frames { get; } = new();

    public FrameWorkerPool Rules { get; } = new(int.MaxValue);

    public PlayerProxy Player { get; }

    public DemandModule Demands { get; }

    public BehaviourModule Behaviours { get; }

    public ItemManager Items => Player.ItemManager;

    public DefinitionManager Content => Items.Definitions;

    /// <summary>The weights that the save game was told of.</summary>
    public List<ProgressScoreWeight> Scores { get; } = [];

    /// <summary>Set by tests that provoke errors; they find them here.</summary>
    public List<string>? ExpectedErrors { get; set; }

    public void Execute(IControllerNotification notification)
    {
        Mvc.Controller.ExecuteCommand(notification);
        CheckErrors();
    }

    /// <summary>The next frame, so many seconds later. Every rule gets its turn.</summary>
    public void Wait(double seconds = 0)
    {
        Now = GameTime.AddSeconds(Now, seconds);
        Frames.Update((float)seconds);
        Rules.Update((float)seconds);
        CheckErrors();
    }

    public IReadOnlyList<RootItem> Book(uint definitionId, long amount = 1)
    {
        IReadOnlyList<RootItem> booked = [];
        Execute(new PlayerBookNotification
        {
            DefinitionId = definitionId,
            Amount = amount,
            Callback = items => booked = items,
        });
        return booked;
    }

    public T Book<T>(uint definitionId)
        where T : RootItem => (T)Book(definitionId)[0];

    public long Stock(uint resourceId) => Items.Resources.GetStock(resourceId);

    /// <summary>What the views were told since the last call.</summary>
    public List<IViewNotification> TakeSent()
    {
        List<IViewNotification> sent = [.. view.Sent];
        view.Sent.Clear();
        return sent;
    }

    public IEnumerable<T> TakeSent<T>() => TakeSent().OfType<T>();

    private static string WithStoredNames(string json, Type definition) => definition.GetFields().Aggregate(
        json, (text, member) => text.Replace($"\"{member.Name}\":", $"\"{StoredName(member)}\":"));

    private static string? StoredName(FieldInfo member) =>
        member.GetCustomAttribute<Common.Serialization.PropertyAttribute>()?.PropertyName;

    private void CheckErrors()
    {
        string[] errors = errorLog.Take();
        if (ExpectedErrors is null)
            Assert.That(errors, Is.Empty);
        else
            ExpectedErrors.AddRange(errors);
    }

    private sealed class RecordingView : View
    {
        public List<IViewNotification> Sent { get; } = [];

        public override void SendNotification(IViewNotification notification) => Sent.Add(notification);
    }

    private sealed class ScoreRecorder(List<ProgressScoreWeight> scores) : SimpleCommand
    {
        public override void Execute(IControllerNotification notification) =>
            scores.Add(((ProgressPushScoreNotification)notification).Weight);
    }
}
