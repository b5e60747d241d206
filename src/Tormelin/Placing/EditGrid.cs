namespace Tormelin;

/// <summary>The lines on the player's land, and the tiles under the lifted thing: yellow where there is room, red where not.</summary>
internal sealed class EditGrid
{
    private static readonly Color32 Available = new(255, 226, 50), Unavailable = new(226, 56, 52), Ink = new(74, 38, 23);

    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> zoneGrids = [];
    private readonly List<SceneObject> availableTiles = [], unavailableTiles = [];

    public void ShowZones(IEnumerable<PlayfieldZoneDefinition> zones)
    {
        foreach (var shown in zoneGrids.Values)
            shown.SetActive(false);
        foreach (var zone in zones)
        {
            if (!zoneGrids.TryGetValue(zone, out var lines))
                zoneGrids[zone] = lines = CreateLines(zone.Area);
            lines.SetActive(true);
        }
    }

    public void ShowFootprint(TileArea footprint, TileObjectItem[] others)
    {
        HideFootprint();
        int free = 0, taken = 0;
        for (int z = footprint.MinZ; z <= footprint.MaxZ; z++)
        {
            for (int x = footprint.MinX; x <= footprint.MaxX; x++)
            {
                var tile = others.Any(other => other.IsTileInside(x, z))
                    ? Take(unavailableTiles, taken++, Unavailable)
                    : Take(availableTiles, free++, Available);
                tile.Transform.Position = Playfield.ToWorld(x, z) with { Z = -0.25f };
                tile.SetActive(true);
            }
        }
    }

    public void HideFootprint()
    {
        foreach (var tile in availableTiles.Concat(unavailableTiles))
            tile.SetActive(false);
    }

    private static SceneObject CreateLines(TileArea area)
    {
        var shapes = new TileShapes();
        (float, Color32)[] line = [(0, Color32.White), (0.05f, Color32.White.Faded(0))];
        for (int x = area.MinX; x <= area.MaxX; x++)
            shapes.Frame(area with { MinX = x, MaxX = x }, line);
        for (int z = area.MinZ; z <= area.MaxZ; z++)
            shapes.Frame(area with { MinZ = z, MaxZ = z }, line);
        return shapes.Build("zoneGrid", "Misc/playfield_grid_material");
    }

    private static SceneObject Take(List<SceneObject> pool, int index, Color32 color)
    {
        if (index == pool.Count)
        {
            var (dark, light) = (Color32.Lerp(color, Ink, 0.55f), Color32.Lerp(color, Color32.White, 0.7f));
            pool.Add(new TileShapes()
                .Frame(default, (0, dark.Faded(0)), (0.03f, dark), (0.05f, dark), (0.08f, light), (0.12f, color))
                .Build("footprintTile", "Misc/playfield_tilegrid_material"));
        }

        return pool[index];
    }
}
