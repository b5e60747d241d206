using Common.Math;

namespace Vorn.Scenic;

/// <summary>Chooses the picture of a street by the streets around it, and theirs by itself.</summary>
public sealed class StreetPaving : SceneScript
{
    // There may be two on a tile for a while: one street is held over another, or takes its place.
    private static readonly Dictionary<(int X, int Z), List<StreetPaving>> Paved = [];

    /// <summary>What the names of its pictures begin with.</summary>
    public string Street = "";

    private (int X, int Z)? tile;

    protected override void OnEnable()
    {
        var displayObject = Object.Get<TileObjectDisplayObject>()!;
        displayObject.BecameDirtyEvent += Follow;
        // A new street stands nowhere yet.
        if (displayObject.Scene != null)
            MoveTo(displayObject.Position);
    }

    protected override void OnDisable()
    {
        Object.Get<TileObjectDisplayObject>()?.BecameDirtyEvent -= Follow;
        Move(null);
    }

    private static void Refresh((int X, int Z) around)
    {
        for (int x = -1; x <= 1; x++)
        {
            for (int z = -1; z <= 1; z++)
                Paved.GetValueOrDefault((around.X + x, around.Z + z))?.ForEach(street => street.Show());
        }
    }

    private void Follow(IDisplayObject displayObject) => MoveTo(displayObject.Position);

    private void MoveTo(Vector3F position)
    {
        var place = ScenicConversionHelper.CommonToTile(position);
        Move((place.X, place.Z));
    }

    private void Move((int X, int Z)? to)
    {
        if (to == tile)
            return;

        var from = tile;
        tile = to;
        if (from is { } left)
        {
            Paved[left].Remove(this);
            if (Paved[left].Count == 0)
                Paved.Remove(left);
            Refresh(left);
        }

        if (to is { } reached)
        {
            if (!Paved.TryGetValue(reached, out var streets))
                Paved.Add(reached, streets = []);
            streets.Add(this);
            Refresh(reached);
        }
    }

    private void Show()
    {
        var (x, z) = tile!.Value;
        string picture = $"{Street}_{Streets.Number((dx, dz) => Paved.ContainsKey((x + dx, z + dz)))}";
        if (Object.Get<SpriteRenderer>() is { } sprite && sprite.Sprite != picture)
            sprite.Sprite = picture;
    }
}
