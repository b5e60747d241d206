/*
 * Loads the ghost sprites on Start and lets each ghost walk routes from a shared street map.
 * UpdateMapData builds that map anew and hands it to the ghosts already there, while later ones
 * get it in AddGhost. A component serves one run, as Dispose leaves IsStarted true.
 */
using Common.Resource;

namespace Tormelin;

/// <summary>The ghosts and their map of the streets. Without a street they are not seen.</summary>
public sealed class ScenicHalloweenEventViewComponent(IScenicModuleMediator mediator, IScenicScene scene)
    : IScenicViewComponent, IDisposable
{
    private const int Ghosts = 2;

    private readonly List<HalloweenEventCharacterBehavior> ghosts = [];
    private readonly List<IResourceLoaderJob> loadJobs = [];
    private StreetRoutes routes = null!;

    public bool IsStarted { get; private set; }

    public void Start()
    {
        IsStarted = true;
        // Needs IsStarted to be set, and must come before the loading: AddGhost hands routes to
        // the new ghost.
        UpdateMapData();
        for (int i = 0; i < Ghosts; i++)
        {
            loadJobs.Add(mediator.Facade.ResourceManager.QueueExquisite<SceneObject>(
                "Sprites/ghost01", loaded => AddGhost(loaded.Values.FirstOrDefault()?.Get<IDisplayObject>()), instantiate: true));
        }
    }

    public void UpdateMapData()
    {
        if (!IsStarted)
            return;

        routes = new(new NavigationMapStreet(mediator.Facade.ItemManager));
        foreach (var ghost in ghosts)
            ghost.Follow(routes);
    }

    public void HandleUpdateCallback(float delta)
    {
        foreach (var ghost in ghosts)
            ghost.Run(delta);
    }

    public void Dispose()
    {
        // Pending loads end first, so that none adds a ghost after the list is emptied.
        loadJobs.ForEach(job => job.Terminate(drop: true));
        loadJobs.Clear();
        ghosts.ForEach(ghost => ghost.DisplayObject.Destroy());
        ghosts.Clear();
    }

    private void AddGhost(IDisplayObject? displayObject)
    {
        if (displayObject == null)
            return;

        displayObject.SetScene(scene);
        ghosts.Add(new(displayObject));
        ghosts[^1].Follow(routes);
    }
}
