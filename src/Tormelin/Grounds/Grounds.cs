using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>The castle grounds without what the player has built: lawn, cliffs, and the mist over sleeping land.</summary>
internal sealed class Grounds
{
    private const int LawnQueue = 2701, WildQueue = 2702, CliffQueue = 2790;

    // What grows on a tile looks so far around itself.
    private const int Neighbourhood = 4;

    // So many tiles behind it a tower still hides what lies there.
    private const int Tall = 5;

    private readonly Headland headland;
    private readonly Undergrowth undergrowth;
    private readonly SceneObject root = new("grounds");
    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> growth = [];

    /// <summary>On land where the player may build; it gives way to whatever he puts there.</summary>
    private readonly Dictionary<(int X, int Z), SceneObject> meadow = [];
    private readonly MeshRenderer wild;
    private SceneObject? sleeper;
    private HashSet<(int X, int Z)> taken = [];

    public Grounds(ItemManager world)
    {
        headland = new(world);
        undergrowth = new(headland);
        AddLayer("grass", LawnQueue).Mesh = Cover((_, _) => 1);
        wild = AddLayer("wild", WildQueue);
        BuildCliffs();
        PaveHillRoad();
    }

    /// <summary>Brings the land up to date with what the player owns and has built.</summary>
    /// <param name="taken">Tiles on which something stands.</param>
    /// <returns>True if land has woken up.</returns>
    public bool Refresh(HashSet<(int X, int Z)> taken)
    {
        this.taken = taken;
        var awoken = headland.Refresh();
        if (awoken.Count > 0)
        {
            wild.Mesh = Cover(headland.GetSleep);
            Grow(awoken);
            LayDownSleeper();
        }

        foreach (var (tile, plants) in meadow)
            plants.SetActive(!taken.Contains(tile));
        return awoken.Count > 0;
    }

    public bool IsAsleep(int x, int z) => headland.IsAsleep(x, z);

    private static Mesh Cover(Func<int, int, float> strength) => GroundMesh.Cover(Coast.Bounds, Coast.IsLand, strength);

    private static void Clear(SceneObject growth, bool fade)
    {
        if (fade)
            growth.Add<Vanishing>();
        else
            growth.Destroy();
    }

    /// <summary>
    /// The mist has a face. It lies on the nearest land that still sleeps and has nothing tall before it, and looks for
    /// another bed when land wakes up.
    /// </summary>
    private void LayDownSleeper()
    {
        if (sleeper is not null)
            Clear(sleeper, fade: true);
        sleeper = null;
        if (headland.GetAsleep().MinBy(zone => zone.Points.MinX - zone.Points.MaxZ + (8 * CountBefore(Headland.MiddleOf(zone)))) is not { } zone)
            return;
        sleeper = Drifting.Create(root);
        var face = new SceneObject("sleeper", sleeper).Add<SpriteRenderer>();
        var (x, z) = Headland.MiddleOf(zone);
        // The sleeper is drawn above the other mist.
        face.Transform.LocalPosition = Playfield.Middle(x, z) + new Vector3(0, 0, -25);
        face.Transform.LocalScale = new Vector3(1.7f);
        face.Sprite = "mist-nimbo";
    }

    // Across the view his cap takes as much room as four tiles.
    private int CountBefore((int X, int Z) bed) => taken.Count(other =>
        Math.Abs(other.X - bed.X + other.Z - bed.Z) <= 4 && other.X - bed.X - other.Z + bed.Z is >= -1 and <= 2 * Tall);

    /// <summary>Around land that has just woken up everything grows anew, and in the beginning everywhere.</summary>
    private void Grow(List<PlayfieldZoneDefinition> awoken)
    {
        foreach (var (zone, plants) in growth)
        {
            if (!awoken.Exists(other => other.Area.Overlaps(zone.Area.Grow(Neighbourhood))))
                continue;
            Clear(plants, fade: awoken.Contains(zone));
            growth.Remove(zone);
        }

        var parents = new Dictionary<PlayfieldZoneDefinition, (SceneObject Plants, SceneObject[] Mist)>();
        foreach (var (x, z) in Coast.Tiles())
        {
            if (headland.ZoneAt(x, z) is not { } zone || (growth.ContainsKey(zone) && !parents.ContainsKey(zone)))
                continue;
            if (!parents.TryGetValue(zone, out var parent))
            {
                var plants = growth[zone] = new SceneObject(zone.Name, root);
                parents[zone] = parent = (plants, [Drifting.Create(plants), Drifting.Create(plants)]);
            }

            if (headland.IsAsleep(x, z) || !Coast.IsPlayfield(x, z))
                undergrowth.Plant(x, z, taken.Contains((x, z)), parent.Plants, parent.Mist[(x + z) & 1]);
            else
                undergrowth.Plant(x, z, isTaken: false, meadow[(x, z)] = new SceneObject("meadow", parent.Plants), parent.Mist[0]);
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
        foreach (var (x, z) in Coast.Tiles().Where(tile => Coast.IsHillRoad(tile.X, tile.Z)))
        {
            var stone = Blueprint.Create("Tiles/Objects/cobble01_level1", root);
            stone.Get<TileObjectDisplayObject>()!.SetPosition(new Vector3F(x, 0, z));
            // Without a scene it lies before all buildings, and would take their taps.
            stone.Get<PixelDataCollider>()!.Destroy();
        }
    }

    private void AddEdge(string kind, int x, int z, int side)
    {
        var edge = new SceneObject(kind, root).Add<SpriteRenderer>();
        edge.Transform.LocalPosition = Playfield.Middle(x, z);
        (edge.Sprite, edge.Queue) = ($"{kind}-{side}-{Undergrowth.ChanceAt(x, z).Next(3)}", CliffQueue);
    }

    /// <summary>Cliffs where the land looks towards the viewer, a brink where it looks away.</summary>
    private void BuildCliffs()
    {
        foreach (var (x, z) in Coast.Tiles())
        {
            for (int side = 0; side < 2; side++)
            {
                if (!Coast.IsLand(x + side, z - 1 + side))
                    AddEdge("cliff", x, z, side);
                if (!Coast.IsLand(x - side, z + 1 - side))
                    AddEdge("brink", x, z, side);
            }
        }
    }
}
