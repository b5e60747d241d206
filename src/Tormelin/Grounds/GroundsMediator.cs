using System.Numerics;

namespace Tormelin;

/// <summary>Shows the castle grounds. When a land wakes up, its mist moves over.</summary>
internal sealed class GroundsMediator : ScenicMediator<GroundsMediator>
{
    // The castle stands a little above the middle; before it lies what the player builds. A high one needs room for its spire.
    private const float ViewBelowCastle = 1.2f, RoomAbove = 6.9f;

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
        grounds.Refresh(GetTakenTiles());
        Facade.RepresentationManager.RegisterItemRepresentationAddedCallback(Tint);
        LookAtCastle();
        OnLoadFinished();
    }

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

        isOutdated = false;
        if (grounds?.Refresh(GetTakenTiles()) != true)
            return;
        foreach (var item in GetTileObjects().Where(Facade.RepresentationManager.ContainsItemRepresentation))
            Tint(item, Facade.RepresentationManager.GetItemRepresentation(item));
    }

    public override void Unload()
    {
        Facade.RepresentationManager.UnregisterItemRepresentationAddedCallback(Tint);
        base.Unload();
    }

    /// <summary>Things in the mist have the colours of the woods around them.</summary>
    private void Tint(RootItem item, IDisplayObject? shown)
    {
        if (item is not TileObjectItem thing || shown is null)
            return;
        bool isAsleep = grounds!.IsAsleep(thing.PositionTileX, thing.PositionTileZ);
        var (from, to) = isAsleep ? (Color32.White, Undergrowth.Asleep) : (Undergrowth.Asleep, Color32.White);
        foreach (var part in shown.Transform.Object.GetAllBelow<SpriteRenderer>(inactive: true))
        {
            if (part.Color == from)
                part.Color = to;
        }
    }

    /// <summary>There every visit begins.</summary>
    private void LookAtCastle()
    {
        if (GetTileObjects().FirstOrDefault(item => item.Definition.Family == Family.IdleBuildingMainBuilding) is not { } castle)
            return;
        LookAt(castle, null);
        if (Facade.RepresentationManager.ContainsItemRepresentation(castle))
            LookAt(castle, Facade.RepresentationManager.GetItemRepresentation(castle));
        else
            Facade.RepresentationManager.RegisterRepresentationAddCallback(castle, (_, shown) => LookAt(castle, shown));
    }

    private void LookAt(TileObjectItem castle, IDisplayObject? shown)
    {
        var camera = Facade.CameraManager.MainCamera;
        var place = Playfield.ToWorld(castle.PositionTileX, castle.PositionTileZ);
        camera.Position = new Vector3(place.X, place.Y + Math.Max(-ViewBelowCastle, (shown?.Size.Y ?? 0) - RoomAbove), camera.Position.Z);
    }

    private IEnumerable<TileObjectItem> GetTileObjects() =>
        Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!.PersistentStock.OfType<TileObjectItem>();

    private HashSet<(int X, int Z)> GetTakenTiles()
    {
        var taken = new HashSet<(int X, int Z)>();
        foreach (var item in GetTileObjects())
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
