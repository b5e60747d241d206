/*
 * Connects the buildings that appear and vanish with the birds that the player owns.
 * Representation callbacks record each building's perches, update BirdSpots and then inform the
 * birds through their bridges. Notifications start a comparison of owned birds with known ones,
 * which loads the new and removes the lost. A bird moves from loadJobs to birds when its asset
 * arrives, and only from then on does it hear news.
 */
using Common.Logging;
using Common.Resource;

namespace Tormelin;

/// <summary>Shows the birds that the player has bought, and tells them of the perches on the tile objects that come and go.</summary>
public sealed class BirdsMediator(IScenicScene scene) : ScenicMediator<BirdsMediator>
{
    private const string SpotName = "bird_spot01";

    private readonly BirdSpots spots = new();
    private readonly Dictionary<TileObjectItem, List<Transform>> birdSpotsByTileObject = [];
    /// <summary>
    /// A bird is here or in loadJobs, not in both. One whose asset failed is in neither, so the
    /// next UpdateBirds queues it again.
    /// </summary>
    private readonly Dictionary<WidgetItem, (SpriteBirdBehaviour Sprite, SpriteBirdBehaviour.Bridge Bridge)> birds = [];
    private readonly Dictionary<WidgetItem, IResourceLoaderJob> loadJobs = [];
    private HashSet<TileObjectDefinition> tileObjectsThatCanOwnBirds = [];
    /// <summary>
    /// Until this is set no bird is loaded, and perches join the pool as ordinary ones instead of
    /// being handed out first.
    /// </summary>
    private bool viewStarted;

    public override void OnRegister() => View.RegisterObserver(
        this, [UserUpdateManagerEntryNotification.ID, PlayfieldFocusListChangedNotification.ID, ViewStartedNotification.ID]);

    public override void Load()
    {
        Facade.RepresentationManager.RegisterItemRepresentationAddedCallback(HandleRepresentationAdded);
        Facade.RepresentationManager.RegisterItemRepresentationRemovedCallback(HandleRepresentationRemoved);
        tileObjectsThatCanOwnBirds = [.. Facade.DefinitionManager!.Offers.GetEntriesByFamily(Family.OfferShop)
            .Where(offer => offer.OfferedDefinition?.Family == Family.WidgetBird)
            .SelectMany(offer => offer.OfferOwnerDefinitions.OfType<TileObjectDefinition>())];
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ViewStartedNotification:
                viewStarted = true;
                UpdateBirds();
                break;
            case UserUpdateManagerEntryNotification changed when viewStarted && changed.AffectedItemTypes.Contains(typeof(WidgetItem)):
                UpdateBirds();
                break;
            case PlayfieldFocusListChangedNotification:
                // A tap startles them; the spots stay.
                foreach (var item in Model.Proxy<PlayfieldProxy>()!.GetFocusList<TileObjectItem>())
                {
                    // Must be set before the birds are told, because they ask for another spot
                    // during the call. BirdSpots then adds 2 to the lot of each startled perch, so
                    // an ordinary one wins.
                    spots.Startled = birdSpotsByTileObject.GetValueOrDefault(item) ?? [];
                    Tell(bridge => bridge.OnSpotsRemoved(item, spots.Startled));
                }

                // Otherwise later requests would go on shunning these perches.
                spots.Startled = [];
                break;
        }
    }

    private void HandleRepresentationAdded(RootItem item, IDisplayObject? representation)
    {
        // A replaced representation brings new transforms, so the old ones go first; without this
        // the Add below would throw on the duplicate key.
        HandleRepresentationRemoved(item);
        if (item is not TileObjectItem tileObject || representation == null)
            return;

        // Matches by prefix: a child named bird_spot01_left counts too.
        List<Transform> found = [.. representation.Transform.Object.Children
            .Where(child => child.Name.StartsWith(SpotName, StringComparison.Ordinal)).Select(child => child.Transform)];
        if (found.Count == 0)
            return;

        birdSpotsByTileObject.Add(tileObject, found);
        // Perches of a building that can own birds stay out of the shared pool and serve only as
        // homes. Birds loaded before their cage appeared get their home here; those that have one
        // keep it.
        if (tileObjectsThatCanOwnBirds.Contains(tileObject.Definition))
        {
            Tell(bridge => SettleIn(bridge.Parent));
        }
        else
        {
            spots.Add(found, isNew: viewStarted);
            Tell(bridge => bridge.OnPriorityListChanged());
        }

        // Comes last because a hidden bird asks for a spot at once, and its home or the new
        // perches must be known by then.
        Tell(bridge => bridge.OnSpotsAdded());
    }

    private void HandleRepresentationRemoved(RootItem item)
    {
        if (item is not TileObjectItem tileObject || !birdSpotsByTileObject.Remove(tileObject, out var gone))
            return;

        // Before the birds are told, or one that flees could be given a perch that has just gone.
        spots.Remove(gone);
        Tell(bridge => bridge.OnSpotsRemoved(tileObject, gone));
    }

    private void Tell(Action<SpriteBirdBehaviour.Bridge> news)
    {
        foreach (var (_, bridge) in birds.Values)
            news(bridge);
    }

    private void UpdateBirds()
    {
        var owned = Facade.ItemManager!.Widgets.Where(widget => widget.Definition.Family == Family.WidgetBird).ToList();
        // Loading birds count as known, so none is queued twice. The copy also lets RemoveBird
        // change both dictionaries during the loop.
        List<WidgetItem> known = [.. loadJobs.Keys, .. birds.Keys];
        foreach (var bird in known.Except(owned))
            RemoveBird(bird);
        foreach (var bird in owned.Except(known))
        {
            string asset = $"Sprites/{bird.Definition.Asset}";
            loadJobs.Add(bird, Facade.ResourceManager.QueueExquisite<SceneObject>(
                asset, loaded => SetUpBird(bird, loaded.GetValueOrDefault(asset)), instantiate: true));
        }
    }

    private void SetUpBird(WidgetItem bird, SceneObject? loaded)
    {
        loadJobs.Remove(bird);
        if (loaded?.GetBelow<SpriteBirdBehaviour>(inactive: true) is not { DisplayObject: { } displayObject } sprite)
        {
            Log.Error("Birds", "There is no bird \"{0}\" that can fly", bird.Definition.Asset);
            loaded?.Destroy();
            return;
        }

        displayObject.SetScene(scene);
        // The home and the three request handlers must be in place before Setup, which asks for
        // spots immediately; a request without a handler returns null.
        SettleIn(bird);
        var bridge = new SpriteBirdBehaviour.Bridge(bird);
        bridge.RequestHomeSpotEvent += spots.HandleRequestHomeSpotEvent;
        bridge.RequestAvailableSpotEvent += spots.HandleRequestAvailableSpotEvent;
        bridge.RequestPrioritySpotEvent += spots.HandleRequestPrioritySpotEvent;
        birds.Add(bird, (sprite, bridge));
        sprite.Setup(bridge);
    }

    private void SettleIn(WidgetItem bird)
    {
        // Finds nothing while the owner building is not shown; HandleRepresentationAdded tries
        // again when it appears.
        if (birdSpotsByTileObject.FirstOrDefault(entry => entry.Key.Id == bird.WidgetOwnerItemId).Value is { } cage)
            spots.SettleIn(bird, cage);
    }

    private void RemoveBird(WidgetItem bird)
    {
        if (birds.Remove(bird, out var shown))
            shown.Sprite.DisplayObject!.Destroy();
        if (loadJobs.Remove(bird, out var job))
            job.Terminate(drop: true);
        // Returns the bird's perch to the pool and frees its home for another bird.
        spots.Forget(bird);
    }
}
