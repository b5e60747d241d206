using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>The castle grounds without what the player has built: lawn, cliffs, and the mist over sleeping land.</summary>
internal sealed class Grounds
{
    private readonly Headland headland;
    private readonly Mist mist;
    private readonly Beds beds;
    private readonly Undergrowth undergrowth;
    private readonly SceneObject root = new("grounds");
    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> growth = [];

    /// <summary>On land where the player may build; it gives way to whatever he puts there.</summary>
    private readonly Dictionary<(int X, int Z), SceneObject> meadow = [];

    /// <summary>Flowers beside the streets; they come and go with them.</summary>
    private readonly Dictionary<(int X, int Z), SceneObject> verges = [];
    private SceneObject? sleeper, floors;
    private HashSet<(int X, int Z)> taken = [];

    public Grounds(ItemManager world)
    {
        headland = new(world);
        mist = new(headland, root.Add<Unveiling>());
        beds = new(headland);
        undergrowth = new(headland, mist, beds);
        root.Add<Ambience>().Headland = headland;
        Shoreline.Lay(root);
        PaveHillRoad();
    }

    /// <summary>Brings the land up to date with what the player owns and has built.</summary>
    /// <param name="taken">Tiles on which something stands.</param>
    /// <param name="paved">Those of them that are streets.</param>
    /// <returns>True if land has woken up.</returns>
    public bool Refresh(HashSet<(int X, int Z)> taken, HashSet<(int X, int Z)> paved)
    {
        this.taken = taken;
        var awoken = headland.Refresh();
        if (awoken.Count > 0)
        {
            beds.Choose(taken);
            LayFloors(awoken);
            Grow(awoken);
            LayDownSleeper();
        }

        foreach (var ((x, z), plants) in meadow)
        {
            bool isFree = !taken.Contains((x, z)), isVerge = isFree && Undergrowth.BloomsBesideStreets(x, z)
                && (paved.Contains((x - 1, z)) || paved.Contains((x + 1, z)) || paved.Contains((x, z - 1)) || paved.Contains((x, z + 1)));
            plants.SetActive(isFree && !isVerge);
            if (isVerge && !verges.ContainsKey((x, z)))
                verges[(x, z)] = Undergrowth.PlantVerge(x, z, root);
            verges.GetValueOrDefault((x, z))?.SetActive(isVerge);
        }

        return awoken.Count > 0;
    }

    /// <summary>Puts what a tile object shows into the wind, and into the mist if it stands there.</summary>
    /// <param name="slowly">It was seen before, and land has woken up since.</param>
    public void Weather(TileObjectItem thing, IDisplayObject shown, bool slowly = false)
    {
        foreach (var part in shown.Transform.Object.GetAllBelow<SpriteRenderer>(inactive: true))
        {
            Plants.CatchWind(part);
            if (part.Queue == Material.DefaultQueue)
                mist.Veil(part, thing.PositionTileX, thing.PositionTileZ, slowly);
        }
    }

    /// <summary>
    /// The mist has a face. It lies on the nearest land that still sleeps and has nothing tall before it, and looks for
    /// another bed when land wakes up.
    /// </summary>
    private void LayDownSleeper()
    {
        bool moves = sleeper is not null;
        if (sleeper is not null)
            Fading.MoveOver(sleeper);
        sleeper = null;
        if (beds.FindBest(taken) is not var (x, z))
            return;
        sleeper = Blueprint.Create("Sprites/mist_sleeper", root);
        // He lies on the other mist, not below it.
        sleeper.Transform.LocalPosition = Playfield.Middle(x, z) + new Vector3(0, 0, -25);
        if (moves)
            Fading.In(sleeper);
    }

    /// <summary>Land that has just woken up grows anew, and so does the mist around it; in the beginning all does.</summary>
    private void Grow(List<PlayfieldZoneDefinition> awoken)
    {
        bool isSeen = growth.Count > 0;
        var asleep = headland.GetAsleep().ToHashSet();
        foreach (var (zone, plants) in growth)
        {
            if (awoken.Contains(zone))
                Fading.MoveOver(plants);
            else if (asleep.Contains(zone) && awoken.Exists(other => other.Area.Overlaps(zone.Area.Grow(Headland.Deepest))))
                Fading.GiveWay(plants);
            else
                continue;
            growth.Remove(zone);
        }

        var bare = new HashSet<PlayfieldZoneDefinition>();
        foreach (var (x, z) in Coast.Tiles())
        {
            if (headland.ZoneAt(x, z) is not { } zone || (growth.ContainsKey(zone) && !bare.Contains(zone)))
                continue;
            if (bare.Add(zone))
                growth[zone] = new SceneObject(zone.Name, root);
            if (headland.IsAsleep(x, z) || !Coast.IsPlayfield(x, z))
                undergrowth.Plant(x, z, taken.Contains((x, z)), growth[zone]);
            else
                undergrowth.Plant(x, z, isTaken: false, meadow[(x, z)] = new SceneObject("meadow", growth[zone]));
        }

        foreach (var zone in isSeen ? bare : [])
            Fading.In(growth[zone]);
    }

    /// <summary>The soils of awake land and the mist's floor over the rest.</summary>
    private void LayFloors(List<PlayfieldZoneDefinition> awoken)
    {
        if (floors is not null)
        {
            floors.Destroy();
            Fading.MoveOver(Mist.LayFloor(root, (x, z) => awoken.Contains(headland.ZoneAt(x, z)!)));
        }

        floors = new SceneObject("floors", root);
        Mist.LayFloor(floors, headland.IsAsleep);
        foreach (var soil in Soil.All)
        {
            var strengths = new Dictionary<(int X, int Z), float>();
            var mesh = GroundMesh.Cover(Coast.Bounds, (x, z) => Coast.IsLand(x, z) && headland.GetDepth(x, z) <= 1, (x, z) =>
                strengths.TryGetValue((x, z), out float known) ? known
                : strengths[(x, z)] = Coast.IsInland(x, z) ? soil.GetStrength(headland, x, z) : 0);
            GroundMesh.Lay(soil.Name, floors, GroundQueue.Soil, mesh);
        }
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
}
