using System.Numerics;

namespace Tormelin;

/// <summary>
/// All that grows by itself: forest and mist on sleeping land, brambles at its edge, flowers where the player may build.
/// What grows on a tile depends on nothing but the tile, so that it is the same in every run.
/// </summary>
internal sealed class Undergrowth(Headland headland)
{
    private const int ShadowQueue = 2900;

    // So far before awake land nothing tall grows: it would hide what stands there.
    private const int OpenTiles = 3;

    // Around the middle of each land lies a bed of mist without trees.
    private const int BedSize = 2;

    private static readonly string[] Pines = ["tree03_level1", "tree03_level1", "tree03_level1", "tree-pine-small"];
    private static readonly string[] Leaves = ["tree01_level1", "tree02_level1", "tree01_level1", "tree04_level1", "tree03_level1"];
    private static readonly string[] Low = ["tree-pine-small", "bush-pink", "bush", "grass", "flowers"];
    private static readonly string[] Woods = ["tree01_level1", "tree02_level1", "tree01_level1", "tree04_level1", "tree03_level1", "tree-apple", "bush-pink", "bush-red"];
    private static readonly string[] Cliffs = ["bush", "bush-pink", "rocks", "bush-red", "tree-pine-small"];
    private static readonly string[] Meadow = ["flowers", "flowers", "grass", "grass", "grass"];

    /// <summary>What sleeps looks cool and pale, for there is mist before it too.</summary>
    public static readonly Color32 Asleep = new(205, 222, 246, 200);

    private static readonly Color32 Mist = new(238, 241, 255);

    /// <summary>Lets grow what belongs on a tile.</summary>
    /// <param name="isTaken">Something else stands there.</param>
    /// <param name="mist">Below it hang the banks of mist, which drift.</param>
    public void Plant(int x, int z, bool isTaken, SceneObject parent, SceneObject mist)
    {
        var random = ChanceAt(x, z);
        if (!headland.IsAsleep(x, z))
        {
            if (Coast.IsPlayfield(x, z))
                Scatter(Meadow, GetBloom(x, z));
            else if (Coast.IsGlade(x, z))
                Scatter(Meadow, Coast.IsHillRoad(x, z) ? 0 : 0.5f);
            else if (!Coast.IsLand(x - 1, z) || !Coast.IsLand(x, z + 1))
            {
                Scatter(Cliffs, 0.9f);
                Scatter(Cliffs, 0.9f);
            }
            else
                Scatter(Woods, 0.72f);
            return;
        }

        if (IsBorder(x, z) && !isTaken)
        {
            Add($"bramble-{random.Next(1, 3)}", Playfield.Middle(x, z), Color32.White);
            return;
        }

        // Trees stick out of the mist: it counts as a little farther away.
        float thickness = GetMist(x, z);
        if (random.NextSingle() < thickness)
            Add($"mist-{random.Next(1, 3)}", Playfield.Middle(x, z) + new Vector3(0, 0, 6), Mist.Faded(0.6f + (random.NextSingle() * 0.3f)), mist);
        bool isOpen = IsBeforeAwakeLand(x, z) || IsBed(x, z);
        if (!isTaken)
        {
            // Where the mist is thin, the woods are dense.
            Scatter(isOpen ? Low : Noise.At(x * 0.09f, 90 + (z * 0.09f)) < 0.55f ? Pines : Leaves, isOpen ? 0.3f : 1 - (thickness * 1.5f));
        }

        void Scatter(string[] plants, float chance)
        {
            if (random.NextSingle() >= chance)
                return;
            var place = Playfield.ToWorld(x - 0.75f + (random.NextSingle() * 0.5f), z + 0.25f + (random.NextSingle() * 0.5f));
            Add(plants[random.Next(plants.Length)], place, headland.IsAsleep(x, z) ? Asleep : Color32.White, size: 0.85f + (random.NextSingle() * 0.35f));
        }

        void Add(string picture, Vector3 at, Color32 color, SceneObject? below = null, float size = 1)
        {
            var plant = new SceneObject(picture, below ?? parent);
            plant.Transform.LocalPosition = at;
            plant.Transform.LocalScale = new Vector3(size);
            var body = plant.Add<SpriteRenderer>();
            (body.Sprite, body.Color) = (picture, color);
            if (UiSkin.Find(picture, "shadows") is null)
                return;
            var shadow = plant.Add<SpriteRenderer>();
            (shadow.Atlas, shadow.Queue, shadow.Sprite) = ("shadows", ShadowQueue, picture);
        }
    }

    /// <summary>The mist is thinner here and there, so that the wild land below shows.</summary>
    private static float GetMist(int x, int z) => Math.Clamp((Noise.At(x * 0.17f, z * 0.17f) * 1.3f) - 0.12f, 0.1f, 0.6f);

    /// <summary>Flowers come in drifts.</summary>
    private static float GetBloom(int x, int z) => Math.Clamp((Noise.At(x * 0.23f, 40 + (z * 0.23f)) * 2.4f) - 0.8f, 0.08f, 0.85f);

    /// <summary>The same chances for a tile in every run; neighbours do not resemble each other.</summary>
    public static Random ChanceAt(int x, int z)
    {
        uint hash = ((uint)x * 0x9E3779B1) ^ ((uint)z * 0x85EBCA77);
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39;
        return new Random((int)(hash ^ (hash >> 15)));
    }

    private bool IsBorder(int x, int z) =>
        !headland.IsAsleep(x - 1, z) || !headland.IsAsleep(x + 1, z) || !headland.IsAsleep(x, z - 1) || !headland.IsAsleep(x, z + 1);

    private bool IsBed(int x, int z)
    {
        // What grows nearer to the viewer would hide who lies there.
        if (headland.ZoneAt(x, z) is not { } zone)
            return false;
        var (middleX, middleZ) = Headland.MiddleOf(zone);
        return x >= middleX - BedSize + 1 && x <= middleX + BedSize + 1 && z >= middleZ - BedSize - 1 && z <= middleZ + BedSize - 1;
    }

    private bool IsBeforeAwakeLand(int x, int z)
    {
        for (int i = 1; i <= OpenTiles; i++)
        {
            if (!headland.IsAsleep(x - i, z) || !headland.IsAsleep(x, z + i) || !headland.IsAsleep(x - i, z + i))
                return true;
        }

        return false;
    }
}
