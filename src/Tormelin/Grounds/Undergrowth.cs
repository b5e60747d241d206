namespace Tormelin;

/// <summary>
/// All that grows by itself: woods and mist on sleeping land, a forest behind the playfield, flowers where the player may build.
/// What grows on a tile depends on nothing but the tile, so that it is the same in every run.
/// </summary>
internal sealed class Undergrowth(Headland headland, Mist mist, Beds beds)
{
    // So far before awake land nothing tall grows: it would hide what stands there.
    private const int OpenTiles = 3;

    private static readonly string[] Pines = ["tree03_level1", "tree03_level1", "tree03_level1", "tree-pine-small"];
    private static readonly string[] Leaves =
        ["tree01_level1", "tree01_shape2", "tree01_shape3", "tree02_level1", "tree01_level1", "tree04_level1", "tree05_level1"];

    private static readonly string[] Woods = [.. Leaves, "tree01_shape2", "tree02_shape2", "tree02_shape2", "bush-pink", "plant-fern"];
    private static readonly string[] Brink = ["bush", "bush-pink", "plant-marram", "bush-red", "plant-daisies", "tree-pine-small"];
    private static readonly string[] Blooms = ["plant-daisies", "plant-buttercups", "plant-bluebells", "plant-daisies", "plant-poppies"];
    private static readonly string[] Grass = ["grass"];

    /// <summary>Lets grow what belongs on a tile.</summary>
    /// <param name="isTaken">Something else stands there.</param>
    public void Plant(int x, int z, bool isTaken, SceneObject parent)
    {
        var random = ChanceAt(x, z);
        if (headland.IsAsleep(x, z))
        {
            bool isOpen = IsBeforeAwakeLand(x, z) || beds.Contains(x, z);
            mist.Heap(x, z, isOpen, random, parent);
            if (!isTaken && !isOpen)
                Scatter(IsPinewood(x, z) ? Pines : Leaves, 0.5f * MathF.Pow(1 - Mist.GetThickness(x, z), 2), size: 1.15f);
        }
        else if (Coast.IsPlayfield(x, z) || Coast.IsGlade(x, z))
        {
            if (!Coast.IsBare(x, z))
                Sow();
        }
        else if (Coast.IsBrink(x, z) || x > Coast.Shore || z < -Coast.Shore)
        {
            Scatter(Brink, 0.6f);
        }
        else
        {
            Scatter(IsPinewood(x, z) && random.Next(3) > 0 ? Pines : Woods, 0.66f);
        }

        // Flowers come in drifts of one kind.
        void Sow()
        {
            float bloom = Coast.Ease((Noise.At(x * 0.27f, 40 + (z * 0.27f)) - 0.52f) * 5);
            if (Array.Find(Soil.All, soil => soil.GetStrength(headland, x, z) > 0.7f) is { } ground)
                Scatter(ground.Plants, 0.08f + (0.7f * bloom));
            else if (random.NextSingle() < bloom)
                Scatter([BloomAt(x, z)], 0.9f);
            else
                Scatter(Grass, 0.14f);
        }

        void Scatter(string[] plants, float chance, float size = 0.85f)
        {
            if (random.NextSingle() >= chance)
                return;
            var place = Playfield.ToWorld(x - 0.75f + (random.NextSingle() * 0.5f), z + 0.25f + (random.NextSingle() * 0.5f));
            size += random.NextSingle() * 0.35f;
            mist.Veil(Plants.Add(plants[random.Next(plants.Length)], place, parent, size, hasShadow: !headland.IsAsleep(x, z)), x, z);
        }
    }

    /// <summary>Whether flowers line a street at this tile. They do so in stretches.</summary>
    public static bool BloomsBesideStreets(int x, int z) => Noise.At(17 + (x * 0.41f), z * 0.41f) > 0.44f;

    public static SceneObject PlantVerge(int x, int z, SceneObject parent) =>
        Plants.Add(BloomAt(x, z), Playfield.Middle(x, z), parent, 1 + (0.2f * ChanceAt(x, z).NextSingle())).Object;

    private static string BloomAt(int x, int z) => Blooms[ChanceAt(x / 4, z / 4).Next(Blooms.Length)];

    private static bool IsPinewood(int x, int z) => Noise.At(x * 0.12f, 90 + (z * 0.12f)) < 0.44f;

    /// <summary>The same chances for a tile in every run; neighbours do not resemble each other.</summary>
    private static Random ChanceAt(int x, int z)
    {
        uint hash = ((uint)x * 0x9E3779B1) ^ ((uint)z * 0x85EBCA77);
        hash = (hash ^ (hash >> 15)) * 0x2C1B3C6D;
        hash = (hash ^ (hash >> 12)) * 0x297A2D39;
        return new Random((int)(hash ^ (hash >> 15)));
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
