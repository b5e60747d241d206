/*
 * Checks the static Log front end by what reaches an appender. Listen registers two appenders once
 * for the class, one that throws and one that stores entries in memory, and the tests read the
 * stored entries through Texts. Because Log and its Active switch are shared, the class does not
 * run in parallel with others, the entries are cleared before each test, and logging is switched
 * on again after each.
 */
using Common.Logging;

namespace Common.Tests;

[NonParallelizable]
public sealed class LogTest
{
    private readonly MemoryAppender memory = new();

    [OneTimeSetUp]
    public void Listen()
    {
        // The failing appender comes first, so entries in memory prove that its exception did not
        // stop the delivery.
        Log.RegisterAppenders(new Failing(), memory);
        // The terminal is told only once of an appender that fails.
        var terminal = Console.Error;
        Console.SetError(TextWriter.Null);
        // Triggers that one report while the error stream is silenced. The entry itself is cleared
        // before the first test.
        Log.Info("Listening");
        Console.SetError(terminal);
    }

    [SetUp]
    public void Forget() => memory.Entries.Clear();

    [TearDown]
    public void SwitchOn() => Log.Active = true;

    [Test]
    public void AFailingAppenderHarmsNobody()
    {
        Log.Error("A", "x {0}", 1);
        // Without arguments the text is not treated as a format, so {0} stays as it is. An entry
        // without a context is listed under NULL.
        Log.Warn("y {0}");
        Assert.That(Texts(), Is.EqualTo(["ERROR A: x 1", "WARN NULL: y {0}"]));
        Assert.That(memory.Entries.Select(entry => (entry.InstanceName, entry.Source)), Is.All.EqualTo(("ILog", "")));
    }

    [Test]
    public void ALoggerLeavesTheChoiceToItsAppenders()
    {
        using var logger = new Logger();
        // No appender is registered here, yet even Verbose counts as enabled.
        Assert.That(logger.IsEnabledFor(Level.Verbose));
    }

    [Test]
    public void NamesTheContextsFromTheInside()
    {
        using (Log.Logger.Contexts.Push("Outer"))
        {
            // A context given with the call is put innermost, for that entry only; the next entry
            // names just Outer.
            Log.Severe("Inner", "m");
            Log.Notice("n");
        }

        Assert.That(Texts(), Is.EqualTo(["SEVERE Inner.Outer: m", "NOTICE Outer: n"]));
    }

    [Test]
    public void AnOuterContextTakesTheInnerOnesWithIt()
    {
        var outer = Log.Logger.Contexts.Push("Outer");
        var inner = Log.Logger.Contexts.Push("Inner");
        // Disposed in the wrong order on purpose: the outer one removes both, and the inner one
        // must then do nothing.
        outer.Dispose();
        inner.Dispose();
        Assert.That(Log.Logger.Contexts.GetContextContents(), Is.EqualTo(["NULL"]));
    }

    [Test]
    public void BrokenMessagesBecomeEmptyAndMissingOnesAreNamed()
    {
        // A format that asks for a missing argument and a ToString that throws both give an empty
        // message instead of an exception in the caller. A null message becomes <NULL>, even with
        // arguments.
        Log.Error("C", "{1}", "one");
        Log.Warn(new Speechless());
        Log.Warn(null, 1, 2);
        Assert.That(Texts(), Is.EqualTo(["ERROR C: ", "WARN NULL: ", "WARN NULL: <NULL>"]));
    }

    [Test]
    public void FatalEntriesCannotBeSwitchedOff()
    {
        // With Active off, Severe is dropped but Fatal still passes, and Active keeps reading
        // false.
        Log.Active = false;
        Log.Error("C", "e");
        Log.Severe("C", "s");
        Log.Fatal("C", "f");
        Assert.That(Texts(), Is.EqualTo(["FATAL C: f"]));
        Assert.That(Log.Active, Is.False);
    }

    [Test]
    public void FailuresAreWrittenInFull()
    {
        var failure = new IOException("outer", new ParseException("inner"));
        Log.Error("C", failure);
        Log.Error(failure);
        // Entries carry the inner exception too, with or without a context, whereas
        // FormatException gives just the outer message.
        Assert.That(memory.Entries.Select(entry => entry.ToString()), Is.All.Contains("outer").And.All.Contains("inner"));
        Assert.That(Log.FormatException(failure), Is.EqualTo("outer"));
    }

    [Test]
    public void DescribesValues()
    {
        // Each value gets its own line: sequences item by item, dictionaries as key:value. A
        // string is shown whole with its type, not as a sequence of characters.
        Log.Dump(null, new[] { 1, 2 }, new Dictionary<string, int> { ["a"] = 1 }, "text");
        Assert.That(Texts(), Is.EqualTo(["DEBUG NULL: NULL\n# 1 ## 2 #\n# a:1 #\n# String:text #"]));
    }

    /// <summary>
    /// Seven characters cut by three give 3, 3 and 1; a message that fits exactly leaves no empty
    /// piece behind.
    /// </summary>
    [TestCase("abcdefg", "abc|def|g")]
    [TestCase("abc", "abc")]
    [TestCase("", "")]
    public void CutsLongMessages(string message, string pieces) =>
        Assert.That(string.Join('|', new LogChunks(message, 3)), Is.EqualTo(pieces));

    [Test]
    public void LevelsAreOrderedByValue()
    {
        Level[] levels =
        [
            Level.All, Level.Verbose, Level.Trace, Level.Debug, Level.Info, Level.Notice, Level.Warn, Level.Error,
            Level.Severe, Level.Critical, Level.Alert, Level.Fatal, Level.Emergency, Level.Off,
        ];
        Assert.That(levels, Is.Ordered);
        // Equality goes by the number alone, the name being ignored, and null sorts before any
        // level.
        Assert.That(new Level(40_000, "other"), Is.EqualTo(Level.Info));
        Assert.That(Level.Compare(null, Level.Info), Is.EqualTo(-1));
    }

    /// <summary>
    /// Gives level, contexts from the inside out, and message. The query is lazy and reads the
    /// entries when the assertion walks it.
    /// </summary>
    private IEnumerable<string> Texts() =>
        memory.Entries.Select(entry => $"{entry.Level} {string.Join('.', entry.Contexts)}: {entry}");

    private sealed class Speechless
    {
        public override string ToString() => throw new InvalidOperationException();
    }

    private sealed class Failing : IAppender
    {
        public string Name => "failing";

        public void Append(LogEntry logEntry) => throw new InvalidOperationException("meant to fail");

        public bool HasLevel(Level level) => true;
    }
}
