namespace Tormelin;

/// <summary>Shows the castle grounds. When a land wakes up, its mist moves over.</summary>
internal sealed class GroundsMediator : ScenicMediator<GroundsMediator>
{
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
        grounds = new Grounds(Facade.ItemManager!);
        grounds.Refresh(GetTakenTiles());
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
        grounds?.Refresh(GetTakenTiles());
    }

    /// <summary>There every visit begins.</summary>
    private void LookAtCastle()
    {
        if (GetTileObjects().FirstOrDefault(item => item.Definition.Family == Family.IdleBuildingMainBuilding) is not { } castle)
            return;
        var camera = Facade.CameraManager.MainCamera;
        camera.Position = Playfield.ToWorld(castle.PositionTileX, castle.PositionTileZ) with { Z = camera.Position.Z };
    }

    private IEnumerable<TileObjectItem> GetTileObjects() =>
        Model.Proxy<PlayfieldProxy>()!.ActivePlayfield!.PersistentStock.OfType<TileObjectItem>();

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
