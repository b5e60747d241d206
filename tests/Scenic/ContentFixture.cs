namespace Vorn.Scenic.Tests;

/// <summary>An empty scene with a content folder of its own, and assets that load while frames go by.</summary>
public abstract class ContentFixture
{
    private string folder = "";
    private ScenicStepperWorkerPool pool = null!;

    protected HeadlessBackend Backend { get; private set; } = null!;

    protected Loop Loop { get; private set; } = null!;

    protected ScenicResourceManager Resources { get; private set; } = null!;

    [SetUp]
    public void OpenScene()
    {
        ComponentTypes.Register(typeof(ScenicLoader).Assembly);
        ComponentTypes.Register(typeof(ContentFixture).Assembly);
        folder = Directory.CreateTempSubdirectory("content").FullName;
        Assets.Root = folder;
        Backend = new HeadlessBackend(960, 640);
        Loop = new Loop(Backend);
        pool = new ScenicStepperWorkerPool(new SceneObject("worker").Add<Worker>(), ScenicStepperWorkerPool.WaitStrategyType.NULL);
        pool.SetLimits(0, 25);
        pool.Resume();
        Resources = new ScenicResourceManager(new ScenicLocalAssetBundleLoader(), pool);
    }

    [TearDown]
    public void CloseScene()
    {
        pool.Dispose();
        Backend.Dispose();
        Directory.Delete(folder, recursive: true);
        Assets.Root = ContentFolder.File("");
    }

    protected void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        Assets.Root = folder;
    }

    protected void WriteBlueprint(string alias, string text) => Write($"blueprints/{alias}.xml", text);

    protected void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Loop.Step(1 / 48f);
        }
    }

    /// <summary>Files are read on other threads, so nobody knows in which frame they arrive.</summary>
    protected void StepUntil(Func<bool> done)
    {
        var patience = System.Diagnostics.Stopwatch.StartNew();
        while (!done())
        {
            Assert.That(patience.Elapsed.TotalSeconds, Is.LessThan(10), "nothing arrives");
            Step();
            Thread.Yield();
        }
    }

    private sealed class Worker : SceneScript;
}
