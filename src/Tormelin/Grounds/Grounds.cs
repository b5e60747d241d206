using Common.Math;

namespace Tormelin;

/// <summary>The castle grounds without what the player has built: sea, lawn, cliffs, and the mist over sleeping land.</summary>
internal sealed class Grounds
{
    private const int SeaQueue = 2700, LawnQueue = 2701, WildQueue = 2702, CliffQueue = 2790;

    // What grows on a tile looks so far around itself.
    private const int Neighbourhood = 4;

    private readonly Headland headland;
    private readonly Undergrowth undergrowth;
    private readonly SceneObject root = new("grounds");
    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> growth = [];

    /// <summary>On land where the player may build; it gives way to whatever he puts there.</summary>
    private readonly Dictionary<(int X, int Z), SceneObject> meadow = [];
    private readonly MeshRenderer wild;
    private HashSet<(int X, int Z)> taken = [];

    public Grounds(ItemManager world)
    {
        headland = new(world);
        undergrowth = new(headland);
        Sea.Lay(root, SeaQueue);
        AddLayer("grass", LawnQueue).Mesh = Cover((_, _) => 1);
        wild = AddLayer("wild", WildQueue);
        BuildCliffs();
        PaveHillRoad();
    }

    /// <summary>Brings the land up to date with what the player owns and has built.</summary>
    /// <param name="taken">Tiles on which something stands.</param>
    public void Refresh(HashSet<(int X, int Z)> taken)
    {
        this.taken = taken;
        if (headland.Refresh() is { Count: > 0 } awoken)
        {
            wild.Mesh = Cover(headland.GetSleep);
            bool isFirst = growth.Count == 0;
            foreach (var zone in headland.Zones.Where(zone => isFirst || awoken.Exists(other => other.Area.Overlaps(zone.Area.Grow(Neighbourhood)))))
            {
                if (growth.Remove(zone, out var before))
                    Clear(before, fade: awoken.Contains(zone));
                Grow(zone);
            }
        }

        foreach (var (tile, plants) in meadow)
            plants.SetActive(!taken.Contains(tile));
    }

    private static IEnumerable<(int X, int Z)> Tiles()
    {
        for (int x = 1 - Headland.Forest; x <= Headland.Shore + Headland.Foreland; x++)
        {
            for (int z = -Headland.Shore - Headland.Foreland; z < Headland.Forest; z++)
            {
                if (Headland.IsLand(x, z))
                    yield return (x, z);
            }
        }
    }

    private static Mesh Cover(Func<int, int, float> strength) =>
        GroundMesh.Cover(
        1 - Headland.Forest, Headland.Shore + Headland.Foreland, -Headland.Shore - Headland.Foreland, Headland.Forest, Headland.IsLand, strength);

    private static void Clear(SceneObject growth, bool fade)
    {
        if (fade)
            growth.Add<Vanishing>();
        else
            growth.Destroy();
    }

    private void Grow(PlayfieldZoneDefinition zone)
    {
        var parent = growth[zone] = new SceneObject(zone.Name, root);
        SceneObject[] mist = [Drifting.Create(parent), Drifting.Create(parent)];
        foreach (var (x, z) in Tiles().Where(tile => headland.ZoneAt(tile.X, tile.Z) == zone))
        {
            if (headland.IsAsleep(x, z) || !Headland.IsPlayfield(x, z))
                undergrowth.Plant(x, z, taken.Contains((x, z)), parent, mist[(x + z) & 1]);
            else
                undergrowth.Plant(x, z, isTaken: false, meadow[(x, z)] = new SceneObject("meadow", parent), mist[0]);
        }
    }

    private MeshRenderer AddLayer(string name, int queue)
    {
        var layer = new SceneObject(name, root).Add<MeshRenderer>();
        layer.Material = new Material { Queue = queue, Texture = Assets.Get<Texture>($"ground-{name}") };
        return layer;
    }

    private void PaveHillRoad()
    {
        foreach (var (x, z) in Tiles().Where(tile => Array.Exists(Headland.HillRoad, road => road.Contains(tile.X, tile.Z))))
            Blueprint.Create("Tiles/Objects/cobble01_level1", root).Get<TileObjectDisplayObject>()!.SetPosition(new Vector3F(x, 0, z));
    }

    private void BuildCliffs()
    {
        foreach (var (x, z) in Tiles())
        {
            for (int side = 0; side < 2; side++)
            {
                if (Headland.IsLand(x + side, z - 1 + side))
                    continue;
                var cliff = new SceneObject("cliff", root).Add<SpriteRenderer>();
                cliff.Transform.LocalPosition = Playfield.Middle(x, z);
                (cliff.Sprite, cliff.Queue) = ($"cliff-{side}-{Undergrowth.ChanceAt(x, z).Next(3)}", CliffQueue);
            }
        }
    }
}
