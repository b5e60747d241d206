/*
 * Keeps the drawn castle grounds in step with the playfield's stock and the zones the player owns.
 * Load builds and refreshes the Grounds before it listens for new item pictures, so that these are
 * veiled by mist depths already measured. Later notifications only raise isOutdated;
 * AfterHandleNotifications then refreshes once, however many came in, and veils the shown pictures
 * again if land woke up.
 */
using System.Numerics;
using Common.Logging;

namespace Tormelin;

/// <summary>Shows the castle grounds. When a land wakes up, its mist moves over.</summary>
internal sealed class GroundsMediator : ScenicMediator<GroundsMediator>
{
    // The castle stands in the middle, with room for its spire below the HUD. The higher it is, the more of its town is seen.
    private const float FirstSize = 6.5f, WidestFirstSize = 9.5f, SizePerHeight = 0.85f, ViewAboveCastle = 1.1f, RoomAbove = 0.8f;

    private Grounds? grounds;
    private bool isOutdated;

    public override void OnRegister() => View.RegisterObserver(this,
    [
        UserUpdateManagerEntryNotification.ID,
        PlayfieldTileObjectPlacedNotification.ID,
        PlayfieldTileObjectViewStateChangedNotification.ID,
    ]);

    public override void Load()
    {
        grounds = new Grounds(Facade.ItemManager);
        Refresh();
        Facade.RepresentationManager.RegisterItemRepresentationAddedCallback(Weather);
        LookAtCastle();
        OnLoadFinished();
    }

    /// <summary>
    /// The |= keeps the flag up once it is raised, whatever comes after. A user update counts only
    /// if zone items changed, a view state only if the thing was destructed; the last arm takes
    /// placed objects.
    /// </summary>
    public override void HandleNotification(IViewNotification notification) => isOutdated |= notification switch
    {
        UserUpdateManagerEntryNotification change => change.AffectedItemTypes.Contains(typeof(PlayfieldZoneItem)),
        PlayfieldTileObjectViewStateChangedNotification change => change.ViewState == TileObjectViewState.Destructed,
        _ => true,
    };

    public override void AfterHandleNotifications()
    {
        if (!isOutdated)
            return;

        // Lowered before the work: if Refresh throws, the next try waits for another notification.
        isOutdated = false;
        // False means that no land woke up, so mist depths are as before and the pictures keep
        // their haze.
        if (!Refresh())
            return;
        Facade.WindowManager.LetLook(Fading.Seconds);
        foreach (var item in GetTileObjects().Where(Facade.RepresentationManager.ContainsItemRepresentation))
        {
            if (Facade.RepresentationManager.GetItemRepresentation(item) is { } shown)
                grounds!.Weather(item, shown, slowly: true);
        }
    }

    public override void Unload()
    {
        Facade.RepresentationManager.UnregisterItemRepresentationAddedCallback(Weather);
        base.Unload();
    }

    private void Weather(RootItem item, IDisplayObject? shown)
    {
        if (item is TileObjectItem thing && shown is not null)
            grounds!.Weather(thing, shown);
    }

    /// <summary>Every visit begins at the castle.</summary>
    private void LookAtCastle()
    {
        if (GetTileObjects().FirstOrDefault(item => item.Definition.Family == Family.IdleBuildingMainBuilding) is not { } castle)
            return;
        // A first view without the picture's height; it is replaced as soon as the castle's
        // representation is there.
        LookAt(castle, null);
        if (Facade.RepresentationManager.ContainsItemRepresentation(castle))
            LookAt(castle, Facade.RepresentationManager.GetItemRepresentation(castle));
        else
            Facade.RepresentationManager.RegisterRepresentationAddCallback(castle, (_, shown) => LookAt(castle, shown));
    }

    /// <summary>
    /// The castle's top ends up RoomAbove times the size above the camera's middle, unless
    /// ViewAboveCastle asks for more. A height of 10 gives size 8.5 and lifts the camera by 10 -
    /// 6.8 = 3.2; without a picture the height is 0, the size 6.5 and the lift 1.1.
    /// </summary>
    private void LookAt(TileObjectItem castle, IDisplayObject? shown)
    {
        var camera = Facade.CameraManager.MainCamera;
        var place = Playfield.ToWorld(castle.PositionTileX, castle.PositionTileZ);
        float height = shown?.Size.Y ?? 0, size = Math.Clamp(height * SizePerHeight, FirstSize, WidestFirstSize);
        // The camera's own limits are set when loading ends, and apply then.
        camera.Model.Size = size;
        camera.Position = new Vector3(place.X, place.Y + Math.Max(ViewAboveCastle, height - (size * RoomAbove)), camera.Position.Z);
    }

    private IEnumerable<TileObjectItem> GetTileObjects() =>
        Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!.PersistentStock.OfType<TileObjectItem>();

    private bool Refresh()
    {
        try
        {
            // Until Load has made the grounds, the ?. skips the arguments too, so no active
            // playfield is needed. Streets are in both sets.
            return grounds?.Refresh(GetTiles(GetTileObjects()), GetTiles(GetTileObjects().OfType<StreetItem>())) == true;
        }
        catch (Exception failure)
        {
            // All lands are drawn in one go, so no single border or land can be named.
            Log.Severe(
                "ScenicPlayfieldMainViewComponent.UpdatePlayfieldZones", "{0}; Border={1}; Zones={2}; Current={3}",
                failure, "", string.Join(',', PlayfieldZoneDefinition.GetOwningZonesDefinitions(Facade.ItemManager)), "");
            throw;
        }
    }

    /// <summary>
    /// Both ends of a footprint count: x 3 to 4 and z -6 to -5 make four tiles. Grounds holds on to
    /// the set it gets as taken, so each call must build a new one.
    /// </summary>
    private static HashSet<(int X, int Z)> GetTiles(IEnumerable<TileObjectItem> items)
    {
        var taken = new HashSet<(int X, int Z)>();
        foreach (var item in items)
        {
            var footprint = item.Footprint;
            for (int x = footprint.MinX; x <= footprint.MaxX; x++)
            {
                for (int z = footprint.MinZ; z <= footprint.MaxZ; z++)
                    taken.Add((x, z));
            }
        }

        return taken;
    }
}
