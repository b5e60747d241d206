using Common.Logging;

namespace Vorn.Scenic.Tests;

public sealed class ScenicApplicationContextTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("tormelin").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(folder, recursive: true);

    [Test]
    public void OneGameForEachFolder()
    {
        using (Open("castle"))
            Assert.That(() => Open("castle"), Throws.TypeOf<StartUpException>().With.Message.Contains("running already"));
        Open("castle").Dispose();
    }

    [Test]
    public void AFolderThatTakesNothingIsNamed()
    {
        File.WriteAllText(Path.Combine(folder, "file"), "");
        Assert.That(() => Open("file/castle"),
            Throws.TypeOf<StartUpException>().With.Message.Contains("can't keep your castle in " + folder));
    }

    [Test]
    public void TheLogOfTheLastRunIsKept()
    {
        using (Open("castle"))
            Log.Info("A tile fell from the roof");
        using var next = Open("castle");
        Assert.That(File.ReadAllText(Path.Combine(folder, "castle", "log-before.txt")), Does.Contain("A tile fell"));
    }

    [Test]
    public void NoLogIsNoReasonNotToPlay()
    {
        Directory.CreateDirectory(Path.Combine(folder, "castle", "log.txt"));
        var terminal = Console.Error;
        using var told = new StringWriter();
        Console.SetError(told);
        using var game = Open("castle");
        Console.SetError(terminal);
        Assert.That($"{told}", Does.StartWith("The game runs without a log"));
        Assert.That(() => game.DoNativeLog("A tile fell from the roof", Level.Info, DateTime.UnixEpoch), Throws.Nothing);
    }

    [Test, Platform("Linux")]
    public void ANewComputerKeepsTheCastleWhereAllOthersDo()
    {
        string? before = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", Path.Combine(folder, "not made yet"));
        string usual = ScenicApplicationContext.GetUsualFolder("Tormelin");
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", before);
        Assert.That(usual, Is.EqualTo(Path.Combine(folder, "not made yet", "Tormelin")));
    }

    private ScenicApplicationContext Open(string name) => new(Path.Combine(folder, name), "Tormelin", new VersionInfo("1.0", 1, "", ""));
}
