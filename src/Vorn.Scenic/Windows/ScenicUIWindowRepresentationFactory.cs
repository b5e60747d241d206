/*
 * Chains two stages into one job: the resource manager reads the blueprint, then the UI builder
 * reads its pages and fonts, and Finish hands the result on. The LoadJob keeps the job of each
 * stage so that Terminate can reach the current one. Once terminated, it no longer calls back.
 */
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>Loads the blueprint of a window, then lets the <see cref="ScenicUIBuilder"/> read what it shows.</summary>
public static class ScenicUIWindowRepresentationFactory
{
    private static long jobIDCounter;

    /// <param name="callback">Gets the dormant blueprint; none where it is missing or broken, which the loader has logged.</param>
    public static LoadJob Load(string windowAsset, Action<SceneObject?> callback, ScenicResourceManager resourceManager)
    {
        var job = new LoadJob(++jobIDCounter, callback);
        job.ResourceLoaderJob = resourceManager.QueueDirect<SceneObject>(windowAsset, loaded =>
        {
            if (loaded.TryGetValue(windowAsset, out var blueprint))
                job.UIBuilderLoadJob = ScenicUIBuilder.GetStaticInstance(resourceManager).LoadAll(blueprint, built => job.Finish(built[0]));
            else
                job.Finish(null);
        });
        return job;
    }

    public sealed class LoadJob(long id, Action<SceneObject?> callback) : IViewLoadJob
    {
        public long ID => id;

        public bool IsRunning { get; private set; } = true;

        public bool IsTerminated { get; private set; }

        internal IResourceLoaderJob? ResourceLoaderJob { get; set; }

        internal ScenicUIBuilder.LoadJob? UIBuilderLoadJob { get; set; }

        public void Terminate()
        {
            // A builder job exists only after the blueprint has arrived, so it is asked first. The
            // builder still completes a terminated job to keep its queue moving; Finish then drops
            // the result.
            if (UIBuilderLoadJob != null)
                UIBuilderLoadJob.Terminate();
            else if (IsRunning)
                ResourceLoaderJob?.Terminate(true);
            (IsRunning, IsTerminated) = (false, true);
        }

        internal void Finish(SceneObject? blueprint)
        {
            // Cleared before the callback, so that a window manager asked from there no longer
            // counts this job as loading.
            IsRunning = false;
            if (!IsTerminated)
                callback(blueprint);
        }
    }
}
