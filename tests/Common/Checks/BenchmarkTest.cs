/*
 * Checks the reports of Benchmark through its shared Micro instance. The main watch is started
 * before each test, and measuring is switched on again after it, so a test that fails while it is
 * off doesn't silence the next.
 */
using Common.Utility;

namespace Common.Tests;

/// <summary>
/// The tests share static state, so a parallel run would mix their entries.
/// </summary>
[NonParallelizable]
public sealed class BenchmarkTest
{
    [SetUp]
    public void Begin() => Benchmark.Micro.StartMainwatch();

    [TearDown]
    public void SwitchOn() => Benchmark.Active = true;

    [Test]
    public void MilestonesHaveNumberedStages()
    {
        // No milestone is open yet, so this leaves no entry: the pattern wants a to come first.
        Benchmark.Micro.MilestoneStage("too early");
        Benchmark.Micro.Milestone("a");
        Benchmark.Micro.MilestoneStage("s");
        Benchmark.Micro.MilestoneStage("t");
        Benchmark.Micro.Milestone("b");
        string report = Benchmark.Micro.AnalyseTimer().Single();
        Assert.That(report, Does.Match(
            @"^\| Stopwatches:\n-{72}\n\| \d{19} / \S+ @ a \(normal\)\n.*a -> s \(\d+\) \(normal\)\n.*a -> t \(\d+\) \(normal\)\n" +
            @".*b \(autostop\)\n-{72}\n\| Total:  \S+ / \d+\n$"));
        Assert.That(Benchmark.Micro.AnalyseMemory().Single(), Does.Match(@"@ a raw: \d+\n-{72}\n\| Peak: .+ \(\d+\)\n$"));
    }

    [Test]
    public void ReportsComeInTextsOfTenLines()
    {
        // Counter 0 is hit at 0 and at 24, the other 23 once, which makes 24 lines in texts of 10,
        // 10 and 4.
        for (int i = 0; i < 25; i++)
            Benchmark.Micro.Counter($"counter{i % 24}");
        var report = Benchmark.Micro.AnalyseCounter();
        Assert.That(report.Select(text => text.Split("\n| ").Length - 1), Is.EqualTo([10, 10, 4]));
        Assert.That(report[0], Does.Contain("\n| 2 @ counter0\n"));
    }

    [Test]
    public void NothingIsMeasuredWhileItIsOff()
    {
        Benchmark.Micro.Stop("never started");
        Benchmark.Active = false;
        Benchmark.Micro.Start("a");
        Benchmark.Micro.Counter("a");
        // Switched on before the report, so that a missing entry shows that nothing was recorded.
        Benchmark.Active = true;
        Assert.That(string.Concat(Benchmark.Micro.Analyse()), Does.Not.Contain("@ a"));
    }

    /// <summary>
    /// GB is the largest unit expected: 2^42 bytes are 4096 GB.
    /// </summary>
    [TestCase(5, "5 B")]
    [TestCase(1023, "1023 B")]
    [TestCase(1536, "1.5 KB")]
    [TestCase(1L << 42, "4096 GB")]
    public void SizesAreReadable(long bytes, string text) =>
        Assert.That(Benchmark.Micro.FormatBytes(bytes), Is.EqualTo(text));
}
