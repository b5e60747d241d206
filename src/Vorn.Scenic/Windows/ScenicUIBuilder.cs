using System.Runtime.CompilerServices;
using Common.Logging;

namespace Vorn.Scenic;

/// <summary>
/// Has the atlas pages and fonts of a blueprint read before it is shown, one job after the other.
/// Widgets find their pictures by name, so nothing has to be bound to them.
/// </summary>
public sealed class ScenicUIBuilder
{
    private static readonly ConditionalWeakTable<ScenicResourceManager, ScenicUIBuilder> Builders = [];

    private readonly ScenicResourceManager resourceManager;
    private readonly Queue<LoadJob> loadJobs = [];

    private ScenicUIBuilder(ScenicResourceManager resourceManager) => this.resourceManager = resourceManager;

    /// <summary>The one builder of the game that this manager belongs to.</summary>
    public static ScenicUIBuilder GetStaticInstance(ScenicResourceManager resourceManager) =>
        Builders.GetValue(resourceManager, static manager => new ScenicUIBuilder(manager));

    /// <inheritdoc cref="LoadAll(SceneObject[], Action{SceneObject[]})"/>
    public LoadJob LoadAll(SceneObject mainObject, Action<SceneObject[]> callback) => LoadAll([mainObject], callback);

    /// <param name="callback">Comes at once if nothing is missing and no other job waits; also for a job that was terminated.</param>
    public LoadJob LoadAll(SceneObject[] mainObjects, Action<SceneObject[]> callback)
    {
        var job = new LoadJob(mainObjects, callback);
        loadJobs.Enqueue(job);
        if (loadJobs.Count == 1)
            Start(job);
        return job;
    }

    private void Start(LoadJob job)
    {
        List<Texture> pages = [];
        try
        {
            pages.AddRange(job.MainObject.SelectMany(UiSkin.PagesOf));
        }
        catch (Exception failure)
        {
            // Whatever it is: a job that is never completed would hold up all later windows.
            Log.Error("Windows", "{0}: {1}", job.MainObject[0].Name, failure.Message);
        }
        resourceManager.QueuePages(pages, () => Complete(job));
    }

    private void Complete(LoadJob job)
    {
        job.IsRunning = false;
        try
        {
            job.Callback(job.MainObject);
        }
        finally
        {
            // A window that fails must not hold up those after it.
            loadJobs.Dequeue();
            if (loadJobs.TryPeek(out var next))
                Start(next);
        }
    }

    public sealed class LoadJob(SceneObject[] mainObject, Action<SceneObject[]> callback) : IViewLoadJob
    {
        public SceneObject[] MainObject => mainObject;

        public bool IsRunning { get; internal set; } = true;

        public bool IsTerminated { get; private set; }

        internal Action<SceneObject[]> Callback => callback;

        public void Terminate() => (IsRunning, IsTerminated) = (false, true);
    }
}
