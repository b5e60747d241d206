namespace Tormelin;

/// <summary>Shows the castle grounds. When a land wakes up, its mist moves over.</summary>
internal sealed class GroundsMediator : ScenicMediator<GroundsMediator>
{
    private Grounds? grounds;

    public override void Load()
    {
        grounds = new Grounds(Facade.ItemManager!);
        grounds.Grow(GetTakenTiles());
        OnLoadFinished();
    }

    private HashSet<(int X, int Z)> GetTakenTiles()
    {
        var taken = new HashSet<(int X, int Z)>();
        foreach (var item in Model.Proxy<PlayfieldProxy>()!.ActivePlayfield!.PersistentStock.OfType<TileObjectItem>())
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
