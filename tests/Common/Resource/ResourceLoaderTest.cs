using Common.Resource;

namespace Common.Tests;

public sealed class ResourceLoaderTest
{
    private readonly Dictionary<string, int> ticks = [];
    private Loader loader = null!;

    [SetUp]
    public void SetUp()
    {
        ticks.Clear();
        loader = new Loader(ticks);
    }

    [Test]
    public void ReportsOnceWhenAllIsLoaded()
    {
        List<string> loaded = [];
        ticks["b"] = 2;
        var job = Create(["a", "b", "c"], (result, args) => loaded.Add(string.Concat(result.Keys) + args![0]), "!");
        Assert.That(loader.IsLoaded("a"), Is.False);
        job.Execute();
        Assert.That((loader.IsLoaded("a"), loader.IsLoaded("b"), loader.IsLoaded("c")), Is.EqualTo((true, false, false)));
        Assert.That(job.GetLoadingProgress(), Is.EqualTo(0.5f).Within(1e-6), "one ready, one half, one waiting");
        job.Execute();
        job.Execute();
        Assert.That(loaded, Is.EqualTo(["abc!"]));
        Assert.That((job.CanRun, loader.GetLoadingProgress()), Is.EqualTo((false, 1)));
    }

    [Test]
    public void JobsShareAnAssetUntilNobodyUsesIt()
    {
        ticks["a"] = 2;
        var first = Create(["a"]);
        var second = Create(["a"]);
        first.Execute();
        second.Execute();
        first.Terminate(true);
        first.Execute();
        Assert.That(loader.UnloadAsset("a"), Is.False);
        second.Execute();
        Assert.That((first.ID, second.ID, second.CanRun), Is.EqualTo((1, 2, false)));
        Assert.That((loader.IsLoaded("a"), loader.UnloadAsset("a"), loader.HasAsset("a")), Is.EqualTo((true, true, false)));
    }

    [Test]
    public void AJobCancelledBeforeItsStartTouchesNothing()
    {
        var job = Create(["a"], (_, _) => Assert.Fail("called back"));
        job.Terminate(true);
        job.Execute();
        Assert.That((job.CanRun, loader.GetAsset("a")!.IsLoaded), Is.EqualTo((false, (bool?)null)));
        Assert.That(loader.UnloadAsset("a"), Is.True);
    }

    [Test]
    public void AFailingCallbackEndsTheJob()
    {
        var job = Create(["a"], (_, _) => throw new InvalidOperationException());
        Assert.That(job.Execute, Throws.InvalidOperationException);
        Assert.That((job.CanRun, job.IsRunning, loader.GetLoadingProgress()), Is.EqualTo((false, false, 1)));
    }

    [Test]
    public void NamesNeverShareAHash()
    {
        int[] hashes = [.. Enumerable.Range(0, 100_000).Select(i => AssetNames.GetHash($"asset{i}"))];
        Assert.That(hashes.Distinct().Count(), Is.EqualTo(hashes.Length));
        Assert.That(AssetNames.GetHash("asset7"), Is.EqualTo(hashes[7]));
    }

    private ResourceLoaderJob Create(string[] names, ResourceLoadCallback? callback = null, params object?[] args) =>
        (ResourceLoaderJob)loader.CreateJob(names, callback, args);

    private sealed class Loader(Dictionary<string, int> ticks) : ResourceLoaderBase
    {
        public override IResourceLoaderJob CreateJob(string[] names, ResourceLoadCallback? callback, object?[]? callbackArguments)
        {
            foreach (string name in names)
                Assets.TryAdd(AssetNames.GetHash(name), new Asset(name, ticks.GetValueOrDefault(name, 1)));
            return DoCreateJob([.. names.Select(name => GetAsset(name)!)], callback, callbackArguments);
        }

        public override void JobCompleteCallback(IResourceLoaderJob job, List<IResourceAsset> assets, bool finished)
        {
            assets.ForEach(asset => asset.ReleaseJob(job));
            if (finished)
                job.Callback?.Invoke(assets.ToDictionary(asset => asset.Name, asset => (object)asset), job.CallbackArguments);
            base.JobCompleteCallback(job, assets, finished);
        }
    }

    private sealed class Asset(string name, int ticks) : ResourceAssetBase(name)
    {
        private readonly List<IResourceLoaderJob> users = [];
        private int done;

        public override float Progress => (float)done / ticks;

        public override bool Load(IResourceLoaderJob job)
        {
            LoadingJob ??= job;
            IsLoaded ??= false;
            users.Add(job);
            return true;
        }

        public override void Tick(IResourceLoaderJob job)
        {
            if (LoadingJob == job)
                IsLoaded = ++done == ticks;
        }

        public override bool Unload() => users.Count == 0;

        public override bool Terminate(IResourceLoaderJob job)
        {
            ReleaseJob(job);
            return Unload();
        }

        public override void ReleaseJob(IResourceLoaderJob job)
        {
            users.Remove(job);
            if (LoadingJob == job)
                LoadingJob = users.FirstOrDefault();
        }
    }
}
