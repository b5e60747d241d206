using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Fields, pens and ponds. Their front edge stays free on all levels for what is ready to be fetched.</summary>
internal static partial class Catalog
{
    private static readonly Paint Thatch = 0xEDC056, Barn = 0xC9493A;

    /// <summary>The tiles of the wheat farm that are ploughed.</summary>
    private static readonly (float X, float Z)[] Furrows = [(-0.96f, -0.96f), (0, -0.96f), (0.96f, -0.96f), (0.96f, 0), (0.96f, 0.96f)];

    private static void AddFarms()
    {
        Add("farm01", 3, Farm);
        AddPart("farm01", "growing", k => FarmWheat(k, 0.55f));
        AddPart("farm01", "ready", k => FarmWheat(k, 1));
        Add("cistern01", 3, Cistern);
        AddPart("cistern01", "ready", k => { for (int i = 0; i < 4; i++) k.At(-0.6f + i * 0.24f, 0, -0.84f).Bucket(Water, 0.085f); });
        Add("henyard01", 3, HenYard);
        AddPart("henyard01", "ready", k => { foreach (float x in new[] { -0.5f, -0.2f }) k.At(x, 0, -0.66f).Basket(0.12f, 0xFFF3E0, 0.48f); });
        Add("orchard01", 3, Orchard);
        AddPart("orchard01", "ready", Apples);
        Add("cowmeadow01", 3, CowMeadow);
        AddPart("cowmeadow01", "ready", k => { for (int i = 0; i < 5; i++) k.At(-0.75f + i * 0.22f, 0, -1.12f + i % 2 * 0.12f).MilkCan(0.09f); });
        Add("beehives01", 3, Beehives);
        AddPart("beehives01", "ready", k => { for (int i = 0; i < 5; i++) k.At(-0.62f + i * 0.18f, 0, -0.8f + i % 2 * 0.1f).HoneyJar(0.07f); });
        Add("sheepfold01", 3, Sheepfold);
        AddPart("sheepfold01", "ready", k => { for (int i = 0; i < 4; i++) k.At(-0.5f + i * 0.28f, 0, -1.25f).Basket(0.12f, 0xFFFAF0, 0.62f); });
        Add("fishpond01", 3, FishPond);
        AddPart("fishpond01", "ready", Catch);
    }

    private static void Pen(Kit k, float size, Paint? fence = null)
    {
        float edge = size / 2 - 0.12f;
        for (int side = 0; side < 4; side++)
            if (side == 0) foreach (float x in new[] { -0.31f, 0.31f }) k.At(x * size, 0, -edge).Fence(size * 0.30f, 0.22f, fence ?? Plank);
            else k.Turn(side).At(0, 0, -edge).Fence(edge * 2, 0.22f, fence ?? Plank);
    }

    private static void Farm(Kit k, int level)
    {
        foreach (var (x, z) in Furrows) k.At(x, 0, z).Field();
        var barn = k.At(-0.5f, 0, 0.5f);
        float height = level == 1 ? 0.62f : 0.82f;
        barn.House(1.25f, 1.3f, height, 0.78f, Barn, Thatch, true, 0.12f);
        foreach (float x in new[] { -0.11f, 0.11f }) barn.At(x, 0, -0.66f).Box(0.21f, 0.5f, 0.05f, k.Vary(Cream), 0.014f);
        foreach (float lean in new[] { -40f, 40f }) barn.At(MathF.Sign(lean) * 0.15f, 0.07f, -0.70f).Lean(lean).Box(0.035f, 0.42f, 0.02f, Barn, 0.008f);
        barn.At(0, height + 0.12f, -0.67f).Window(0.2f, 0.24f);
        foreach (float x in new[] { -0.3f, 0.3f }) barn.Turn(1).At(x, 0.24f, -0.64f).Window(0.2f, 0.26f, Cream);
        k.At(0.3f, 0, -0.38f).Hay(0.11f, 0.17f);
        k.At(-1.25f, 0, -0.3f).Barrel();
        if (level == 1) return;

        var silo = k.At(-1.12f, 0, 1.12f);
        silo.Turned(0xE9DCC8, 0.02f, (0.3f, 0), (0.3f, 1.45f), (0, 1.45f));
        for (int i = 0; i < 5; i++) silo.At(0, 0.2f + i * 0.28f, 0).Turned(Iron, 0.004f, (0.28f, 0), (0.312f, 0.003f), (0.312f, 0.03f), (0.28f, 0.032f));
        silo.At(0, 1.44f, 0).ConeRoof(0.36f, 0.42f, Barn, bell: true);
        barn.At(0.35f, height + 0.2f, 0.1f).Turn(1).Dormer(Thatch, Cream);
        k.At(0.3f, 0, 0.1f).Hay(0.11f, 0.17f);
        if (level == 2) return;

        barn.At(0, height + 0.72f, 0).Cupola(0.14f, Barn);
        k.At(0.32f, 0, 0.95f).Turn(0.9f).Cart(Thatch);
        k.Pennants(new(-1.12f, 0.9f, -0.22f), new(0.12f, 0.9f, -0.22f), Barn, Straw, White, Leaf);
        barn.At(-0.62f, 0, -0.78f).Bush(0.5f, Leaf, Red, Straw);
        k.At(0.44f, 0, -0.42f).Scarecrow();
    }

    private static void FarmWheat(Kit k, float growth)
    {
        foreach (var (x, z) in Furrows)
            for (int i = 0; i < 5; i++)
                for (int j = 0; j < 6; j++)
                    k.At(x + (i - 2) * 0.18f + k.Random(-.02f, .02f), 0.07f, z + (j - 2.5f) * 0.155f).Wheat(growth);
    }

    private static void Cistern(Kit k, int level)
    {
        float r = 0.72f;
        k.Turned(DarkStone, 0.02f, (r + 0.14f, 0), (r + 0.14f, 0.05f), (0, 0.05f));
        var basin = k.At(0, 0.04f, 0.04f);
        float rim = level == 1 ? 0.36f : 0.5f;
        basin.Turned(DarkStone, 0.02f, (r, 0), (r, rim), (r - 0.13f, rim), (r - 0.13f, rim - 0.12f));
        basin.Tiles(Kit.Round(r + 0.01f, r + 0.01f, rim - 0.03f), level == 1 ? 3 : 4, 0.2f, Stone, 0.04f, true, true);
        basin.At(0, rim - 0.03f, 0).Tiles(Kit.Round(r - 0.04f, r - 0.04f, 0.08f), 1, 0.2f, Cream, 0.1f, true, true);
        basin.At(0, rim - 0.07f, 0).Turned(Water, 0, (r - 0.12f, 0), (0, 0.001f));
        for (int i = 0; i < 3; i++) basin.At(k.Random(-0.3f, 0.3f), rim - 0.06f, k.Random(-0.3f, 0.2f)).Turned(new Paint(0xD8F4FC, 0.5f), 0.001f, (0.08f + i * 0.03f, 0), (0.1f + i * 0.03f, 0.004f), (0.12f + i * 0.03f, 0));
        if (level == 1)
        {
            k.At(-0.5f, rim, 0.5f).Turn(0.5f).Pump();
            k.At(0.74f, 0, -0.62f).Bucket(Water);
            k.At(0.78f, 0, 0.55f).Bush(0.5f, Leaf, Pink, White);
            return;
        }
        for (int i = 0; i < 6; i++) basin.Turn(i * 4f / 6 + 0.33f).At(0, rim, -r + 0.06f).Box(0.075f, 0.62f, 0.075f, k.Vary(Timber), 0.02f);
        basin.At(0, rim + 0.6f, 0).ConeRoof(0.86f, level == 2 ? 0.62f : 0.8f, Sky, level == 3 ? Gold : null);
        basin.At(0, rim + 0.2f, 0).Rope(Straw, 0.012f, 0.012f, new(0, 0.42f, 0), new(0, 0.2f, 0), new(0, 0.04f, 0));
        basin.At(0, rim + 0.05f, 0).Bucket(Water, 0.075f);
        k.At(0.84f, 0, -0.5f).Bush(0.42f, Leaf, Pink, White);
        if (level == 2) return;

        foreach (int side in new[] { 0, 1 })
        {
            var spout = k.Turn(side + (side == 0 ? -0.12f : 0.12f)).At(0, 0.3f, -0.76f);
            spout.Ball(0.075f, 0.075f, 0.06f, Gold, 8);
            spout.Rope(new Paint(0xD4F2FC, 0.6f, 0.92f), 0.024f, 0.02f, new(0, 0, -0.04f), new(0, -0.03f, -0.11f), new(0, -0.26f, -0.14f));
        }
        for (int i = 0; i < 5; i++) k.At(-0.86f + i * 0.06f, 0, 0.5f + i * 0.08f).Bush(0.35f, Leaf, Sky, White);
    }

    private static void HenYard(Kit k, int level)
    {
        Pen(k, 2);
        k.At(0, 0, 0).Box(1.7f, 0.015f, 1.7f, 0xC6B26A, 0.006f);
        var coop = k.At(-0.3f, 0, 0.4f);
        foreach (var (x, z) in new[] { (-0.28f, -0.22f), (0.28f, -0.22f), (0.28f, 0.22f) }) coop.At(x, 0, z).Box(0.06f, 0.3f, 0.06f, k.Vary(Timber));
        coop.At(0, 0.26f, 0).House(0.72f, 0.66f, level == 1 ? 0.3f : 0.42f, 0.48f, Barn.To(Orange, 0.3f), Thatch, true, 0);
        coop.At(0, 0.28f, -0.34f).Door(0.17f, 0.24f, DarkTimber, Cream);
        coop.Turn(1).At(0, 0.36f, -0.37f).Window(0.15f, 0.17f, Cream);
        coop.At(0, 0.02f, -0.56f).Nod(52).Box(0.16f, 0.45f, 0.025f, k.Vary(Plank), 0.008f);
        var hens = new[] { (0.35f, -0.35f, 0.3f, White), (-0.42f, -0.3f, 0.8f, 0xE09A55), (0.55f, 0.1f, 1.2f, White), (0.1f, -0.15f, 0.1f, 0xB5573A), (0.62f, 0.55f, 0.6f, 0xE09A55), (0.25f, 0.72f, 0.9f, White) };
        for (int i = 0; i < level * 2 + 1 && i < hens.Length; i++) k.At(hens[i].Item1, 0, hens[i].Item2).Turn(hens[i].Item3).Size(0.95f).Bird(hens[i].Item4);
        k.At(0.55f, 0, -0.62f).Trough(0.3f, 0.14f, 0.07f, Straw);
        for (int i = 0; i < 12; i++) k.At(k.Random(-0.7f, 0.7f), 0.015f, k.Random(-0.6f, 0)).Ball(0.012f, Straw, 4);
        if (level == 1) return;

        coop.At(0.2f, 0.85f, 0).Turn(1).Dormer(Thatch, Cream);
        k.At(0.7f, 0, 0.35f).Hay(0.1f, 0.15f);
        if (level == 2) return;

        coop.At(-0.3f, 0, 0.28f).Tower(0.2f, 1.25f, 0xFFE9C8, Barn, Straw, 0.6f);
        k.Pennants(new(-0.88f, 0.5f, -0.86f), new(0.88f, 0.5f, -0.86f), Barn, White, Straw);
        foreach (float x in new[] { -0.88f, 0.88f }) k.At(x, 0, -0.86f).Box(0.035f, 0.54f, 0.035f, Timber);
    }

    private static readonly (float X, float Z, float Size)[] AppleTrees = [(-0.85f, 0.85f, 1.12f), (0.45f, 0.85f, 1f), (-0.85f, -0.42f, 1f), (0.45f, -0.42f, 0.94f)];

    private static void Orchard(Kit k, int level)
    {
        foreach (var (x, z, size) in AppleTrees) k.At(x, 0, z).RoundTree(size, Leaf);
        k.At(1.05f, 0, -0.95f).Bush(0.6f, Leaf, White);
        k.At(-0.1f, 0, 0.2f).Grass();
        k.At(1.0f, 0, 0.2f).Grass();
        for (int i = 0; i < 7; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-1.3f, -0.8f)).Flower(k.Pick(White, Pink, Straw), 0.08f);
        if (level == 1) return;

        foreach (int side in new[] { 1, 2, 3 }) k.Turn(side).At(0, 0, -1.38f).Fence(2.76f, 0.2f, Cream);
        k.At(1.02f, 0, -0.35f).Turn(0.6f).Cart(Straw);
        k.At(0.74f, 0, -0.42f).Turn(0.8f).Nod(16).Ladder(0.85f);
        if (level == 2) return;

        k.At(1.08f, 0, 0.98f).Skep(1.15f);
        k.At(-0.2f, 0, -0.92f).Turn(0).RoseArch(0.5f, 0.72f, 0.14f, White);
        k.At(1.05f, 0, 0.42f).Turn(0.9f).Seat(0.5f, Cream);
        k.At(-1.2f, 0, -1.1f).Lantern(0.7f);
        for (int i = 0; i < 3; i++) k.At(-1.15f + i * 0.35f, 0, -1.28f).Bush(0.42f, Leaf, Pink, White);
    }

    private static void Apples(Kit k)
    {
        foreach (var (x, z, size) in AppleTrees)
            for (int i = 0; i < 26; i++)
            {
                float a = i * 2.4f, y = k.Random(-0.35f, 0.55f), r = MathF.Sqrt(1 - y * y) * 0.50f;
                k.At(x, 0, z).Size(size).At(MathF.Cos(a) * r, 0.98f + y * 0.42f, MathF.Sin(a) * r).Ball(0.058f, k.Vary(Red) with { Gloss = 0.4f }, 7);
            }
        foreach (float x in new[] { 0.2f, 0.55f }) k.At(x, 0, -1.15f).Basket(0.15f, Red);
    }

    private static void CowMeadow(Kit k, int level)
    {
        Pen(k, 3, Cream);
        k.At(-0.62f, 0, 0.8f).Turn(1).Shelter(0.85f, 1.3f, 0.7f, Barn, 0.25f);
        k.At(-0.75f, 0, 0.9f).Trough(0.9f, 0.3f, 0.14f, Straw);
        k.At(0.9f, 0, 0.9f).RoundTree(0.85f);
        var cows = new[] { (0.45f, -0.35f, 0.5f, 0x7A4E36, false), (-0.55f, -0.3f, 0.1f, 0x4A4048, true), (0.85f, 0.2f, 1.2f, 0xC9793A, true), (-0.05f, 0.25f, 0.8f, 0x4A4048, false), (0.95f, -0.85f, 0.2f, 0x7A4E36, true) };
        for (int i = 0; i < level + 2; i++) k.At(cows[i].Item1, 0, cows[i].Item2).Turn(cows[i].Item3).Size(1.45f).Cow(cows[i].Item4, cows[i].Item5);
        for (int i = 0; i < 9; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-0.9f, 0.4f)).Flower(k.Pick(White, Straw), 0.05f, 0.03f);
        for (int i = 0; i < 8; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-0.9f, 0.9f)).Grass();
        if (level == 1) return;

        k.At(0.35f, 0, 1.05f).Hay(0.14f, 0.2f);
        k.At(-1.1f, 0, 0.05f).Turned(Stone, 0.02f, (0.2f, 0), (0.2f, 0.14f), (0.15f, 0.14f), (0.15f, 0.09f));
        k.At(-1.1f, 0.1f, 0.05f).Turned(Water, 0, (0.16f, 0), (0, 0.001f));
        if (level == 2) return;

        // Eight cows hum one tune; this one conducts.
        k.At(-0.62f, 0.85f, 0.8f).Turn(1).House(0.8f, 1.1f, 0.12f, 0.55f, Barn, Thatch, true, 0);
        k.Turn(1).At(0.8f, 1.02f, 0.06f).Window(0.22f, 0.22f, Cream);
        k.At(-0.62f, 1.5f, 0.8f).Cupola(0.12f, Barn);
        k.At(1.22f, 0, -1.3f).Bush(0.5f, Leaf, White, Straw);
    }

    private static void Beehives(Kit k, int level)
    {
        k.At(-0.1f, 0, 0.25f).Box(1.3f, 0.16f, 0.36f, k.Vary(Timber), 0.02f);
        for (int i = 0; i < 3; i++) k.At(-0.52f + i * 0.42f, 0.16f, 0.25f).Skep(1.35f);
        for (int i = 0; i < 26; i++) k.At(k.Random(-0.85f, 0.85f), 0, k.Random(-0.62f, -0.08f)).Flower(k.Pick(Pink, Purple, Straw, White, Red), k.Random(0.08f, 0.16f), 0.045f);
        k.At(0.8f, 0, -0.55f).Bush(0.6f, Leaf, Purple, White);
        void Swarm(int count) { for (int i = 0; i < count; i++) k.At(k.Random(-0.7f, 0.7f), k.Random(0.35f, 0.95f), k.Random(-0.5f, 0.1f)).Turn(k.Random(0, 4)).Size(1.4f).Bee(); }
        if (level == 1) { Swarm(5); k.At(-0.6f, 0, 0.72f).Bush(0.7f, Leaf, White, Pink); return; }

        k.At(-0.1f, 0, 0.3f).Shelter(1.5f, 0.7f, 0.72f, Thatch, 0.2f);
        foreach (float x in new[] { 0.78f, -0.86f }) k.At(x, 0, -0.1f).Skep(1.1f);
        Swarm(9);
        if (level == 2) { k.At(0.82f, 0, 0.72f).Bush(0.7f, Leaf, White, Pink); return; }

        // A hive with several storeys and a garden view.
        var tower = k.At(0.62f, 0, 0.55f);
        for (int i = 0; i < 4; i++)
        {
            tower.At(0, 0.12f + i * 0.29f, 0).Box(0.46f - i * 0.03f, 0.26f, 0.46f - i * 0.03f, i % 2 == 0 ? Straw : Cream, 0.03f);
            for (int side = 0; side < 2; side++) tower.Turn(side).At(0, 0.17f + i * 0.29f, -0.235f + i * 0.015f).Plate([new(-0.06f, 0), new(0.06f, 0), new(0.08f, 0.07f), new(0.06f, 0.14f), new(-0.06f, 0.14f), new(-0.08f, 0.07f)], 0.014f, DarkTimber, 0.004f);
        }
        tower.At(0, 1.28f, 0).Spire(0.62f, 0.5f, Orange);
        k.At(-0.86f, 0, 0.8f).RoundTree(0.7f, 0xF78FB6);
    }

    private static void Sheepfold(Kit k, int level)
    {
        // A round wall of field stones, open to the front.
        for (int i = 0; i < 22; i++)
        {
            float a = 0.55f + i * 0.245f;
            if (a > 5.9f) break;
            var spot = k.At(-MathF.Sin(a) * 1.28f, 0, -MathF.Cos(a) * 1.28f);
            spot.Rock(0.17f, Stone);
            spot.At(0, 0.15f, 0).Rock(0.13f, Stone);
        }
        var hut = k.At(-0.55f, 0, 0.62f);
        hut.House(0.95f, 0.95f, level == 1 ? 0.42f : 0.6f, 0.62f, 0xEBD9BC, Thatch);
        hut.At(0, 0, -0.49f).Door(0.3f, 0.42f, Timber);
        hut.Turn(1).At(0, 0.2f, -0.49f).Window(0.2f, 0.22f, Sky);
        var flock = new[] { (0.4f, -0.45f, 0.5f, false), (-0.45f, -0.5f, 0.2f, true), (0.75f, 0.15f, 1.1f, true), (0.05f, -0.1f, 0.8f, false), (0.4f, 0.7f, 0.4f, false), (0.85f, -0.5f, 0.1f, true), (-0.95f, -0.15f, 0.7f, false) };
        for (int i = 0; i < level * 2 + 1; i++) k.At(flock[i].Item1, 0, flock[i].Item2).Turn(flock[i].Item3).Size(1.45f).Sheep(i == 3 ? 0x8A7A78 : null, flock[i].Item4);
        for (int i = 0; i < 8; i++) k.At(k.Random(-1, 1), 0, k.Random(-0.9f, 0.8f)).Grass();
        if (level == 1) return;

        hut.At(0.2f, 0.78f, 0).Turn(1).Dormer(Thatch, Sky);
        k.At(0.85f, 0, 0.78f).Hay(0.14f, 0.2f);
        k.At(-0.05f, 0, 0.45f).Trough(0.45f, 0.18f, 0.1f, Straw);
        if (level == 2) return;

        k.At(-0.05f, 0, 1.0f).Tower(0.26f, 1.3f, 0xEBD9BC, Sky, Straw, 0.75f);
        k.At(0.98f, 0, -0.95f).Lantern(0.7f);
        hut.At(0, 1.18f, -0.45f).Flag(Sky, 0.34f, 0.34f);
    }

    private static void FishPond(Kit k, int level)
    {
        for (int i = 0; i < 30; i++)
        {
            float a = i * MathF.Tau / 30, r = 1.12f + 0.06f * MathF.Sin(a * 3);
            k.At(MathF.Sin(a) * r, 0, -MathF.Cos(a) * r).Rock(k.Random(0.09f, 0.15f), Stone);
        }
        k.At(0, 0.03f, 0).Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float r = (1.12f + 0.06f * MathF.Sin(u * MathF.Tau * 3)) * (1 - v);
            return new(sin * r, 0.012f * Noise.Smooth(new(sin * r * 6, 0, cos * r * 6)), -cos * r);
        }, 48, 16, Water, (u, v) => Water.To(0x2F86C8, 0.5f * v));
        for (int i = 0; i < 5; i++) k.At(0.25f + k.Random(-0.25f, 0.5f), 0.045f, -0.35f + k.Random(-0.3f, 0.35f)).LilyPad(i % 2 == 0);
        for (int i = 0; i < 14; i++) k.At(-0.95f + k.Random(0, 0.35f), 0.02f, 0.35f + k.Random(0, 0.5f)).Reed(k.Random(0.35f, 0.55f));
        k.At(-0.4f, 0.02f, 0.15f).Turn(0.5f).Jetty(0.9f);
        k.At(0.35f, 0.05f, 0.4f).Turn(0.7f).Trout();
        if (level == 1) { k.At(1.15f, 0, 1.1f).Bush(0.7f, Leaf, White); return; }

        k.At(-0.95f, 0, 1.0f).House(0.72f, 0.72f, 0.45f, 0.55f, 0xBFD8E8, Red.To(Timber, 0.25f), foot: 0.08f);
        k.At(-0.95f, 0, 0.63f).Door(0.22f, 0.36f, Blue);
        k.Turn(1).At(1.0f, 0.2f, 0.58f).Window(0.18f, 0.2f, Blue);
        k.At(0.55f, 0.05f, 0.3f).Turn(1.3f).Size(0.75f).Rowboat(Red);
        if (level == 2) return;

        k.At(-0.95f, 0.95f, 1.0f).Flag(Blue, 0.36f, 0.45f);
        k.At(0.95f, 0, 0.95f).Willow();
        k.At(-0.05f, 0.04f, 0.62f).Jet(0.5f, 0.22f);
        k.At(1.2f, 0, -0.95f).Lantern(0.7f);
    }

    private static void Catch(Kit k)
    {
        foreach (var (x, z, turn) in new[] { (0.05f, -0.2f, 0.3f), (0.62f, -0.1f, 1.2f), (-0.25f, -0.62f, 0.8f) })
        {
            k.At(x, 0.05f, z).Turned(new Paint(0xF0FBFF, 0.4f), 0.002f, (0.09f, 0), (0.12f, 0.012f), (0.15f, 0));
            k.At(x, 0.24f, z).Turn(turn).Nod(-35).Size(1.5f).Trout(k.Pick<Paint>(0x6FA3C4, 0xE8956A));
        }
        for (int i = 0; i < 2; i++)
        {
            k.At(-0.75f + i * 0.42f, 0, -1.25f).Basket(0.15f);
            for (int n = 0; n < 3; n++) k.At(-0.80f + i * 0.42f + n * 0.05f, 0.18f, -1.25f).Turn(n * 0.3f).Nod(60).Trout();
        }
    }
}
