/*
 * Gives each test case an instance of its own, with a temporary folder, content files, a clock
 * moved by hand and a list of what was logged. WriteContent runs before the set-up of a derived
 * class, and CleanUp after its tear-down, so derived code can rely on both content and log.
 * Services, hosts and connections passed to Keep stay open until CloseAll, which a test may also
 * call midway to reopen the same data.
 */
using Common.Logging;
using Microsoft.Data.Sqlite;

namespace Tormelin.Service;

/// <summary>A data folder, a small content and a clock that stands still.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
internal abstract class ServiceFixture : IAppender
{
    /// <summary>
    /// StorageTest's SQL finds Smaller as x'0908' and Castle by a length above 2, so changes here
    /// must be carried over there.
    /// </summary>
    protected static readonly byte[] Castle = [1, 2, 3, 0xFF, 0, 200], Smaller = [9, 8];

    /// <summary>
    /// Month 0 fits every month, and snow runs across the new year. ProtocolTest expects a gift
    /// that is no news to be numbered by tid and first day: snow on 6 January 2031 is 3 followed by
    /// 20301201.
    /// </summary>
    private const string Calendar = """
        [{"first":[1,1],"last":[12,31],"weekdays":[],"news":true,"tid":1,"tc":"cinema"},
         {"first":[1,1],"last":[12,31],"weekdays":[6,0],"news":true,"tid":2,"tc":"weekend"},
         {"first":[12,1],"last":[1,6],"weekdays":[],"news":false,"tid":3,"tc":"snow"},
         {"first":[0,25],"last":[0,31],"weekdays":[],"news":false,"tid":4,"tc":"month's end"}]
        """;

    private readonly string root = Directory.CreateTempSubdirectory("service").FullName;
    /// <summary>
    /// A stack, so that a host closes before the service it calls.
    /// </summary>
    private readonly Stack<IDisposable> open = [];

    public string Name => nameof(ServiceFixture);

    protected StillClock Clock { get; } = new();

    protected List<string> Logged { get; } = [];

    /// <summary>
    /// Opening a service creates this folder; a test that puts a file there earlier must create it
    /// itself.
    /// </summary>
    protected string DataFolder => Path.Combine(root, "data");

    protected string DataFile => Path.Combine(DataFolder, GameService.FileName);

    protected ServiceSettings Settings => new(DataFolder, root, Player.Key, Clock);

    public bool HasLevel(Level level) => true;

    public void Append(LogEntry logEntry) => Logged.Add($"{logEntry.Contexts.First()}: {logEntry}");

    [SetUp]
    public void WriteContent()
    {
        string folder = Directory.CreateDirectory(Path.Combine(root, "Service")).FullName;
        File.WriteAllText(Path.Combine(folder, "calendar"), Calendar);
        File.WriteAllText(Path.Combine(folder, "codes"), """[{"code":"OWNSPOON","tid":7,"tc":"[{\"td\":12}]"}]""");
        File.WriteAllText(Path.Combine(folder, "neighbours"), """[{"name":"a","level":3},{"name":"b","level":2},{"name":"c","level":1}]""");
        Log.RegisterAppenders(this);
    }

    [TearDown]
    public void CleanUp()
    {
        CloseAll();
        Log.Logger.RemoveAppender(this);
        Directory.Delete(root, recursive: true);
    }

    protected static Player Visit(GameService service) => new(new LocalRequestFactory(service.Handle), LocalRequestFactory.BaseAddress);

    protected T Keep<T>(T thing) where T : IDisposable
    {
        open.Push(thing);
        return thing;
    }

    protected void CloseAll()
    {
        // Popping leaves the stack empty, so a second call disposes of nothing twice.
        while (open.TryPop(out var thing))
            thing.Dispose();
    }

    /// <summary>As another program would; its connection stays open.</summary>
    protected object? Sql(string text)
    {
        // Without pooling, disposal really closes the file. Until then a transaction begun here
        // keeps its lock.
        var connection = Keep(new SqliteConnection($"Data Source={DataFile};Pooling=false"));
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = text;
        return command.ExecuteScalar();
    }

    protected sealed class StillClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2030, 6, 12, 12, 0, 0, TimeSpan.Zero);

        public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), "", "");

        public override DateTimeOffset GetUtcNow() => Now;
    }
}
