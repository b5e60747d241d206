using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    /// <summary>Between two streets lie six tiles: room for two large buildings or three small ones.</summary>
    private const int Block = 7;

    /// <summary>The coins that paving leaves untouched.</summary>
    private const int Purse = 400;

    private readonly Queue<(int X, int Z)> unpaved = [];

    private static bool CoversStreet(TileArea area) => GetStreet(area).Any();

    private static IEnumerable<(int X, int Z)> GetStreet(TileArea area)
    {
        for (int x = area.MinX; x <= area.MaxX; x++)
        {
            for (int z = area.MinZ; z <= area.MaxZ; z++)
            {
                if (x % Block == 0 || z % Block == 0)
                    yield return (x, z);
            }
        }
    }

    /// <summary>Where a house stands, streets lead around its block.</summary>
    private void PlanStreets(TileArea building)
    {
        var (minX, minZ, maxX, maxZ) = building;
        while (minX % Block != 0)
            minX--;
        while (minZ % Block != 0)
            minZ--;
        while (maxX % Block != 0)
            maxX++;
        while (maxZ % Block != 0)
            maxZ++;
        foreach (var tile in GetStreet(new(minX, minZ, maxX, maxZ)))
            unpaved.Enqueue(tile);
    }

    private void Pave()
    {
        var path = (TileObjectDefinition)game.Find("path01");
        while (Coins > saving + Purse && unpaved.TryDequeue(out var tile))
        {
            if (path.CheckIsTileObjectPlaceableAndCompleteInside(game.Land, tile.X, tile.Z)
                && game.Ask(waysTo[path].First()) is { State: OfferState.OK } offer)
            {
                Place(offer, tile);
            }
        }
    }
}
