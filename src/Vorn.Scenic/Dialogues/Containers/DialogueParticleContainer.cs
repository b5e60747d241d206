/*
 * Loads an effect by its asset name and puts an instance below its own object, which Unload
 * destroys again.
 */
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>Shows an effect as long as its window is loaded.</summary>
public sealed class DialogueParticleContainer : DialogueBase
{
    public string Asset = "";

    private IResourceLoaderJob? loadJob;
    private SceneObject? particleSceneObject;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        loadJob = facade.ResourceManager.QueueExquisite<SceneObject>(Asset, loaded =>
        {
            // The job is done, so Unload has nothing left to terminate.
            loadJob = null;
            if (loaded.TryGetValue(Asset, out var blueprint))
                particleSceneObject = ScenicUIHelper.CreateChild(Object, blueprint);
            // Reports even if the effect was not found, since a dialogue above waits for it.
            HandlePreloadComplete();
            HandleLoadComplete();
        });
    }

    public override void Unload()
    {
        loadJob?.Terminate(true);
        particleSceneObject?.Destroy();
        (loadJob, particleSceneObject) = (null, null);
        base.Unload();
    }
}
