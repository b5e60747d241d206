/*
 * Each citizen passes through three stages, and each has its dictionary: his figure loads
 * (jobByParentItem), waits for a street (waiting), and is shown (citizens). HandleUpdateCallback
 * rebuilds an outdated map first and then moves those who are shown. When a new map leaves one
 * without a way, he is halted and fades out; he then enters elsewhere or, if there are no ways,
 * goes back to waiting.
 */
using Common.Logging;
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>
/// Loads the citizens' figures, gives them ways over the streets and moves them. A figure is its item's representation for
/// as long as there is a street for it.
/// </summary>
public sealed class ScenicCitizenRepresentationViewComponent(IScenicModuleMediator parentMediator, IScenicScene scene)
    : IScenicViewComponent
{
    private readonly Dictionary<CharacterItem, ShownCitizen> citizens = [];
    private readonly Dictionary<CharacterItem, IResourceLoaderJob> jobByParentItem = [];

    // Citizens for whom there is no street yet.
    private readonly Dictionary<CharacterItem, ShownCitizen> waiting = [];
    private readonly ScenicViewProxy facade = parentMediator.Facade;
    private StreetRoutes routes = new(new NavigationMapStreet(parentMediator.Facade.ItemManager!));
    /// <summary>
    /// UpdateMapData copies isStarted, so requests before Start have no effect.
    /// </summary>
    private bool isStarted, isMapOutdated;

    /// <summary>The game has begun: from now on the map follows the playfield.</summary>
    public void Start() => isStarted = isMapOutdated = true;

    /// <summary>However often it is asked for, the map is built once, before anybody takes his next step.</summary>
    public void UpdateMapData() => isMapOutdated = isStarted;

    /// <summary>
    /// An item may be added only once while its figure loads: a second Add with the same key
    /// throws.
    /// </summary>
    public void AddCitizen(CharacterItem characterItem, string behaviour)
    {
        string asset = $"Characters/{characterItem.Definition.Asset}";
        jobByParentItem.Add(characterItem, facade.ResourceManager.QueueExquisite<SceneObject>(
            asset, loaded => HandleResourceLoaded(loaded.GetValueOrDefault(asset), characterItem, behaviour), instantiate: true));
    }

    /// <summary>
    /// Covers all three stages: a visible figure fades and then destroys itself, an unseen one goes
    /// at once, and a job still loading is ended.
    /// </summary>
    public void RemoveCitizen(CharacterItem characterItem)
    {
        if (citizens.Remove(characterItem, out var shown))
        {
            facade.RepresentationManager.RemoveItemRepresentation(characterItem);
            shown.Halt();
            shown.Figure.FadeAndDestroy();
        }

        if (waiting.Remove(characterItem, out var unseen))
            unseen.Figure.Destroy();
        if (jobByParentItem.Remove(characterItem, out var job))
            job.Terminate(drop: true);
    }

    public void ChangeBehaviour(CharacterItem characterItem, string behaviour) =>
        (citizens.GetValueOrDefault(characterItem) ?? waiting.GetValueOrDefault(characterItem))?.ChangeBehaviour(behaviour);

    /// <summary>
    /// Only for those who are shown; while he loads or waits the request is lost.
    /// </summary>
    public void OneShotBehaviour(CharacterItem characterItem, string behaviour) =>
        citizens.GetValueOrDefault(characterItem)?.OneShotBehaviour(behaviour);

    public void HandleUpdateCallback(float delta)
    {
        if (isMapOutdated)
            UpdateMapDataInternal();

        // Withdraw takes entries out during this loop, which Dictionary permits for Remove; adding
        // to citizens here would make the enumeration throw.
        foreach (var citizen in citizens.Values)
        {
            if (citizen.Data.IsValid())
                citizen.Update(delta);
            else if (citizen.Figure.Alpha == 0 && routes.HasWays)
                Enter(citizen);
            else if (citizen.Figure.Alpha == 0)
                Withdraw(citizen);
        }
    }

    private void HandleResourceLoaded(SceneObject? loaded, CharacterItem characterItem, string behaviour)
    {
        jobByParentItem.Remove(characterItem);
        // The display object must sit on the loaded object itself, the controller is sought below
        // it. Without both the figure is destroyed and the citizen does not appear.
        if (loaded?.Get<CharacterDisplayObject>() is not { } figure
            || loaded.GetBelow<CharacterControllerDefault>(inactive: true) is not { } controller)
        {
            Log.Error("Citizens", "There is no figure \"{0}\" that can walk", characterItem.Definition.Asset);
            loaded?.Destroy();
            return;
        }

        var data = new ViewCitizenData { ParentItem = characterItem, DisplayObject = figure, CharacterController = controller };
        loaded.SetActive(false);
        waiting.Add(characterItem, new(data, figure, behaviour, GenerateContinueRandomPath));
        ShowWaiting();
    }

    /// <summary>
    /// Citizens get this method rather than that of routes, so that after a rebuild they ask the
    /// new routes and not the ones they began with.
    /// </summary>
    private NavigationMapPath? GenerateContinueRandomPath(
        NavigationMapPath path, NavigationMapStreet.Node lastNode, NavigationMapStreet.Node secondLastNode) =>
        routes.GenerateContinueRandomPath(path, lastNode, secondLastNode);

    private void ShowWaiting()
    {
        if (!routes.HasWays)
            return;

        foreach (var (item, citizen) in waiting)
        {
            citizens.Add(item, citizen);
            citizen.Figure.Object.SetActive(true);
            citizen.Figure.Alpha = 0;
            citizen.Figure.SetScene(scene);
            Enter(citizen);
            facade.RepresentationManager.AddItemRepresentation(item, citizen.Figure);
        }

        waiting.Clear();
    }

    /// <summary>Lets him appear anywhere on the streets.</summary>
    private void Enter(ShownCitizen citizen)
    {
        citizen.Figure.FadeTo(1);
        (citizen.Data.NavigationPath, citizen.Data.Delta) = (routes.GenerateRandomPath(), Rnd.Value);
        if (!citizen.Data.IsValid())
            return;

        citizen.Data.Place();
        citizen.Play();
    }

    /// <summary>
    /// Undoes ShowWaiting: the same ShownCitizen is kept and comes back with the first map that has
    /// ways.
    /// </summary>
    private void Withdraw(ShownCitizen citizen)
    {
        var item = citizen.Data.ParentItem;
        citizens.Remove(item);
        waiting.Add(item, citizen);
        facade.RepresentationManager.RemoveItemRepresentation(item);
        citizen.Figure.SetScene(null);
        citizen.Figure.Object.SetActive(false);
    }

    private void UpdateMapDataInternal()
    {
        isMapOutdated = false;
        // Replaced before the citizens are checked, since the check asks routes. Those who wait
        // come last: they get ways of the new map and need no check.
        routes = new(new NavigationMapStreet(facade.ItemManager!));
        foreach (var citizen in citizens.Values)
            KeepOnTheStreets(citizen);
        ShowWaiting();
    }

    private void KeepOnTheStreets(ShownCitizen citizen)
    {
        var data = citizen.Data;
        if (data.NavigationPath is { } path && routes.HasWays)
        {
            if (path.IsPathValid(data.Delta, routes.Map))
                return;
            // Say he is halfway from (0, 0) to (4, 0) when the tile at 3 goes: the street now ends
            // at 2, so he gets the way from 1 to 2 with Delta 1 and soon asks for a new one.
            if (routes.FindWayOn(path, data.Delta) is { } way)
            {
                (data.NavigationPath, data.Delta) = way;
                return;
            }
        }

        citizen.Halt();
        citizen.Figure.FadeTo(0);
    }
}
