using Common.Math;

namespace Tormelin;

/// <summary>Shows a thing that is not on the land yet, and chooses where it stands first.</summary>
public sealed class ScenicTileObjectOfferViewComponent(IScenicModuleMediator parentMediator)
{
    // The figures shown before in this run, the oldest first.
    private readonly List<(TileObjectDefinition Definition, ViewPlayfieldTile Tile, float Rotation)> history = [];
    private TileObjectDisplayObject? tileObject;
    private object? loadJob;

    public event Action<TileObjectItem>? OnRepresentationLoaded;

    public bool IsActive { get; private set; }

    public TileObjectItem? Item { get; private set; }

    /// <summary>One like it has been paid for and put down in this run.</summary>
    public bool IsRepeating => history.Count > 0;

    private ScenicViewProxy Facade => parentMediator.Facade;

    private PlayfieldItem ActivePlayfield => parentMediator.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;

    public void SetActive(bool active)
    {
        IsActive = active;
        history.Clear();
    }

    /// <summary>Destroys the figure shown so far; one that is still loading is destroyed when it arrives.</summary>
    public void SetItem(TileObjectItem? item)
    {
        if (Item != null && tileObject != null)
        {
            var tile = ScenicConversionHelper.CommonToTile(tileObject.Position);
            history.Add((Item.Definition, tile, tileObject.Rotation));
            Facade.RepresentationManager.RemoveItemRepresentation(Item);
            var figure = tileObject;
            // What was put down gets a picture of its own some frames later; until then the figure stands for it.
            if (FindUnseen(Item.Definition, tile) is { } placed)
                Facade.RepresentationManager.RegisterRepresentationAddCallback(placed, (_, _) => figure.Destroy());
            else
                figure.Destroy();
        }

        object job = new();
        (Item, tileObject, loadJob) = (item, null, job);
        if (item != null)
            ScenicTileObjectRepresentationFactory.Load([item], built => Show(item, built.Values.Single(), job), Facade.ResourceManager);
    }

    private TileObjectItem? FindUnseen(TileObjectDefinition definition, ViewPlayfieldTile tile) =>
        ActivePlayfield.PersistentStock.OfType<TileObjectItem>().FirstOrDefault(
            item => item.Definition == definition && item.PositionTileX == tile.X && item.PositionTileZ == tile.Z
                && !Facade.RepresentationManager.ContainsItemRepresentation(item));

    private void Show(TileObjectItem item, SceneObject built, object job)
    {
        if (job != loadJob)
        {
            built.Destroy();
            return;
        }

        tileObject = built.Get<TileObjectDisplayObject>()!;
        var adjacent = FindAdjacentTile(item);
        var tile = adjacent ?? GetNearestAvailableTile(item);
        if (adjacent != null)
            item.Rotation = TileObjectDisplayObject.ConvertRotation(history[^1].Rotation);
        (item.PositionTileX, item.PositionTileZ) = (tile.X, tile.Z);
        tileObject.SetPosition(ScenicConversionHelper.TileToCommon(tile));
        tileObject.SetRotation(TileObjectDisplayObject.ConvertRotation(item.Rotation));
        Facade.RepresentationManager.AddItemRepresentation(item, tileObject);
        OnRepresentationLoaded?.Invoke(item);
    }

    private ViewPlayfieldTile? FindAdjacentTile(TileObjectItem item)
    {
        if (history is not [.., var (previous, last, _)])
            return null;
        int width = (int)item.Definition.DimensionTileWidth, depth = (int)item.Definition.DimensionTileDepth;
        List<(int X, int Z)> steps =
            [(-(int)previous.DimensionTileWidth, 0), (0, -depth), (width, 0), (0, (int)previous.DimensionTileDepth)];
        if (history is [.., var (_, before, _), _] && Math.Abs(last.X - before.X) <= width && Math.Abs(last.Z - before.Z) <= depth)
            steps.Insert(0, (Math.Sign(last.X - before.X) * width, Math.Sign(last.Z - before.Z) * depth));
        foreach (var (x, z) in steps)
        {
            if (item.CheckIsTileObjectPlaceableAndCompleteInside(ActivePlayfield, last.X + x, last.Z + z))
                return new ViewPlayfieldTile(last.X + x, 0, last.Z + z);
        }

        return null;
    }

    private ViewPlayfieldTile GetNearestAvailableTile(TileObjectItem item)
    {
        var (camera, playfield) = (Facade.CameraManager.MainCamera.Position, ActivePlayfield);
        var middle = ScenicConfig.IsometricTransform.ScreenToSpace(new Vector3F(camera.X, camera.Y, 0));
        var inside = (from zone in PlayfieldZoneDefinition.GetOwningZonesDefinitions(Facade.ItemManager)
                      from x in Enumerable.Range(zone.Area.MinX, zone.Area.MaxX - zone.Area.MinX + 1)
                      from z in Enumerable.Range(zone.Area.MinZ, zone.Area.MaxZ - zone.Area.MinZ + 1)
                      orderby ((x - middle.X) * (x - middle.X)) + ((z - middle.Z) * (z - middle.Z))
                      select new ViewPlayfieldTile(x, 0, z))
            .Where(tile => item.IsCompletelyInsideOwningPlayfieldZones(playfield, tile.X, tile.Z));
        var free = inside.Where(tile => item.CheckIsTileObjectPlaceable(playfield, tile.X, tile.Z));
        return free.Where(tile => IsSeen(item, tile)).Concat(free).Concat(inside)
            .FirstOrDefault(ScenicConversionHelper.FloatToTile(middle.X, 0, middle.Z));
    }

    /// <summary>Not even partly behind the castle, where the nearest free place often is.</summary>
    private bool IsSeen(TileObjectItem item, ViewPlayfieldTile tile)
    {
        var (camera, area) = (Facade.CameraManager.MainCamera, item.Definition.GetFootprint(tile.X, tile.Z));
        (int X, int Z)[] corners = [(area.MinX, area.MinZ), (area.MinX, area.MaxZ), (area.MaxX, area.MinZ), (area.MaxX, area.MaxZ)];
        return !corners.Select(corner => camera.ViewportPointToRay(camera.WorldToViewportPoint(Playfield.Middle(corner.X, corner.Z))))
            .Any(ray => ScenicCollision.Raycast(ray, out _, Layers.Bit(Layers.Default)));
    }
}
