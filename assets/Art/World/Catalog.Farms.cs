/*
 * Registers eight farms of three levels each and builds them, together with the parts that show a
 * crop growing or ready. A builder draws what the levels have in common, branches where they
 * differ, and returns early at level 1, so later lines belong to the higher levels. The ready
 * parts are built by separate calls and have to fit the base by position: Furrows and AppleTrees
 * are shared for that reason. Pen fences a yard, and Herd sets out the animals. Detail goes mainly
 * on the front at minus z and on the right side, which is reached with Turn(1).
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Fields, pens and ponds. Their front edge stays free on all levels for what is ready to be fetched.</summary>
internal static partial class Catalog
{
    /// <summary>
    /// These start from plain literals, so they do not depend on the order in which the static
    /// fields of a partial class are initialised across its files.
    /// </summary>
    private static readonly Paint Thatch = 0xEDC056, Barn = 0xC9493A, AppleLeaves = 0x86C23A;

    /// <summary>The tiles of the wheat farm that are ploughed.</summary>
    private static readonly (float X, float Z)[] Furrows = [(-0.96f, -0.96f), (0, -0.96f), (0.96f, -0.96f), (0.96f, 0), (0.96f, 0.96f)];

    private static void AddFarms()
    {
        Add("farm01", 3, Farm);
        // Growing and ready wheat come from one method with a different growth, so the stalks keep
        // to the same grid in both.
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
        // Side 0 is the front and gets two short fences with a gap of 0.32 times the size between
        // them: 0.64 for a yard of 2 and 0.96 for one of 3. The other three sides are closed.
        // Without a fence paint, Plank is used.
        for (int side = 0; side < 4; side++)
            if (side == 0) foreach (float x in new[] { -0.31f, 0.31f }) k.At(x * size, 0, -edge).Fence(size * 0.30f, 0.22f, fence ?? Plank);
            else k.Turn(side).At(0, 0, -edge).Fence(edge * 2, 0.22f, fence ?? Plank);
    }

    private static void Farm(Kit k, int level)
    {
        foreach (var (x, z) in Furrows) k.At(x, 0, z).Field();
        var barn = k.At(-0.5f, 0, 0.5f);
        float height = level switch { 1 => 0.62f, 2 => 0.82f, _ => 1.0f };
        if (level < 3) barn.House(1.25f, 1.3f, height, 0.78f, Barn, Thatch, true, 0.12f);
        else
        {
            barn.Storey(1.25f, 1.3f, height, Barn);
            barn.At(0, height, 0).VaultRoof(1.25f, 1.3f, 0.72f, Cream, Red, White);
        }
        foreach (float x in new[] { -0.11f, 0.11f }) barn.At(x, 0, -0.66f).Box(0.21f, 0.5f, 0.05f, k.Vary(Cream), 0.014f);
        // The two boards cross because the one that starts on the right leans left and the other
        // way round: 0.42 long at 40 degrees, a board shifts by 0.27, from 0.15 to about -0.12.
        foreach (float lean in new[] { -40f, 40f }) barn.At(MathF.Sign(lean) * 0.15f, 0.07f, -0.70f).Lean(lean).Box(0.035f, 0.42f, 0.02f, Barn, 0.008f);
        barn.At(0, height + 0.12f, -0.67f).Window(0.2f, 0.24f, level == 3 ? Barn : null);
        // After a quarter turn the distance to the wall is half the width, 1.25 / 2 = 0.625, not
        // half the depth as at the front. That is why this is -0.64 and the doors are at -0.66.
        foreach (float x in new[] { -0.3f, 0.3f }) barn.Turn(1).At(x, 0.24f, -0.64f).Window(0.2f, 0.26f, Cream);
        k.At(0.3f, 0, -0.38f).Hay(0.11f, 0.17f);
        k.At(-1.25f, 0, -0.3f).Barrel();
        if (level == 1) return;

        k.At(0.14f, 0, 1.2f).Silo(0.3f, level == 2 ? 1.6f : 2.0f, 0xF2E6D2, level == 2 ? Barn : Thatch);
        k.At(0.3f, 0, 0.1f).Hay(0.11f, 0.17f);
        // The dormer needs the pitched roof of level 2; level 3 has the vault, so this branch ends
        // here.
        if (level == 2) { barn.At(0.35f, height + 0.2f, -0.1f).Turn(1).Dormer(Thatch, Cream); return; }

        k.At(-1.18f, 0, 0.6f).Silo(0.3f, 2.0f, 0xF2E6D2, Thatch);
        barn.At(0, height + 0.72f, -0.55f).Flag(Sky, 0.4f, 0.5f);
        k.Pennants(new(-1.12f, 0.9f, -0.22f), new(0.12f, 0.9f, -0.22f), Barn, Straw, White, Leaf);
        k.At(0.44f, 0, -0.42f).Scarecrow();
    }

    private static void FarmWheat(Kit k, float growth)
    {
        // Five tiles with five by six stalks make 150. Subtracting 2 and 2.5 centres the grid on
        // the tile, and the jitter of 0.02 is far smaller than the spacing, so the rows stay
        // readable.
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
        // The profile goes up the outside, across the rim and 0.12 down the inside. The water lies
        // 0.07 below the rim and is 0.01 wider than the opening, so it covers the end of the inner
        // wall.
        basin.Turned(DarkStone, 0.02f, (r, 0), (r, rim), (r - 0.13f, rim), (r - 0.13f, rim - 0.12f));
        basin.Tiles(Kit.Round(r + 0.01f, r + 0.01f, rim - 0.03f), level == 1 ? 3 : 4, 0.2f, Stone, 0.04f, true, true);
        basin.At(0, rim - 0.03f, 0).Tiles(Kit.Round(r - 0.04f, r - 0.04f, 0.08f), 1, 0.2f, Cream, 0.1f, true, true);
        basin.At(0, rim - 0.07f, 0).Turned(Water, 0, (r - 0.12f, 0), (0, 0.001f));
        if (level == 1)
        {
            foreach (var (x, z) in new[] { (-0.2f, -0.12f), (0.16f, 0.16f) }) basin.At(x, rim - 0.06f, z).Moves("ripple-ring");
            k.At(-0.5f, rim, 0.5f).Turn(0.5f).Pump();
            k.At(0.74f, 0, -0.62f).Bucket(Water);
            k.At(0.78f, 0, 0.55f).Bush(0.5f, Leaf, Pink, White);
            return;
        }
        // Six posts share the four quarter turns, and the offset of 0.33 is half a step, so the
        // front stays open between two of them. At level 3 they are longer and nod 14 degrees
        // inwards: 0.78 then rises about 0.757, enough to reach the tank floor at 0.72 above the
        // rim.
        for (int i = 0; i < 6; i++) basin.Turn(i * 4f / 6 + 0.33f).At(0, rim, -r + 0.06f).Nod(level == 2 ? 0 : 14).Box(0.075f, level == 2 ? 0.62f : 0.78f, 0.075f, k.Vary(Timber), 0.02f);
        if (level == 2) basin.At(0, rim + 0.6f, 0).ConeRoof(0.86f, 0.62f, Sky);
        basin.At(0, rim + 0.2f, 0).Rope(Straw, 0.012f, 0.012f, new(0, 0.42f, 0), new(0, 0.2f, 0), new(0, 0.04f, 0));
        basin.At(0, rim + 0.05f, 0).Bucket(Water, 0.075f);
        k.At(0.84f, 0, -0.5f).Bush(0.42f, Leaf, Pink, White);
        if (level == 2) return;

        var tank = basin.At(0, rim + 0.72f, 0);
        tank.Turned(Timber, 0.02f, (0, 0), (0.62f, 0), (0.62f, 0.06f), (0, 0.06f));
        tank.At(0, 0.05f, 0).Vat(0.56f, 0.8f, Plank, Sky);
        tank.At(0, 0.86f, 0).ConeRoof(0.6f, 0.5f, Navy, Gold);
        foreach (int side in new[] { 0, 1 })
        {
            // One spout sits near the front and one near the right side, each shifted by 0.12 away
            // from the corner between them.
            var spout = k.Turn(side + (side == 0 ? -0.12f : 0.12f)).At(0, 0.3f, -0.76f);
            spout.Ball(0.075f, 0.075f, 0.06f, Gold, 8);
            spout.Rope(Spray, 0.024f, 0.02f, new(0, 0, -0.04f), new(0, -0.03f, -0.11f), new(0, -0.26f, -0.14f));
        }
        for (int i = 0; i < 5; i++) k.At(-0.86f + i * 0.06f, 0, 0.5f + i * 0.08f).Bush(0.35f, Leaf, Sky, White);
    }

    private static void HenYard(Kit k, int level)
    {
        Pen(k, 2);
        k.At(0, 0, 0).Box(1.7f, 0.015f, 1.7f, 0xC6B26A, 0.006f);
        var coop = k.At(-0.4f, 0, 0.45f);
        float height = level switch { 1 => 0.3f, 2 => 0.68f, _ => 0.8f };
        foreach (var (x, z) in new[] { (-0.28f, -0.22f), (0.28f, -0.22f), (0.28f, 0.22f) }) coop.At(x, 0, z).Box(0.06f, 0.3f, 0.06f, k.Vary(Timber));
        coop.At(0, 0.26f, 0).House(0.72f, 0.66f, height, 0.48f, level == 1 ? Barn.To(Orange, 0.3f) : Cream, level == 2 ? Barn : Thatch, true, 0);
        coop.At(0, 0.28f, -0.34f).Door(0.17f, 0.24f, DarkTimber, Cream);
        coop.Turn(1).At(0, 0.36f, -0.37f).Window(0.15f, 0.17f, level == 1 ? Cream : Barn);
        coop.At(0, 0.02f, -0.56f).Nod(52).Box(0.16f, 0.45f, 0.025f, k.Vary(Plank), 0.008f);
        Herd(k, level + 2, ["peck-hen-white", "peck-hen-brown"], (0.48f, -0.28f), (-0.05f, -0.45f), (0.52f, 0.5f), (-0.6f, -0.42f), (0.2f, 0.2f));
        k.At(0.55f, 0, -0.62f).Trough(0.3f, 0.14f, 0.07f, Straw);
        for (int i = 0; i < 12; i++) k.At(k.Random(-0.7f, 0.7f), 0.015f, k.Random(-0.6f, 0)).Ball(0.012f, Straw, 4);
        if (level == 1) return;

        // Wall distances differ with the side: the coop is 0.66 deep and 0.72 wide, so the window
        // on the right needs 0.02 more than the one in front.
        for (int side = 0; side < 2; side++) coop.Turn(side).At(0, 0.74f, -0.35f - side * 0.02f).RoundWindow(0.08f, Barn);
        k.At(0.3f, 0, 0.72f).Hay(0.1f, 0.15f);
        if (level == 2) return;

        // The first hen of the yard, larger than life.
        coop.At(0, 1.48f, 0).Basket(0.24f);
        coop.At(0, 1.52f, 0).Turn(0.1f).Size(2.3f).Bird(White);
    }

    /// <summary>So many animals, one of each kind in turn, on the first of the places.</summary>
    private static void Herd(Kit k, int count, string[] kinds, params (float X, float Z)[] places)
    {
        // count must not exceed the number of places, or the index runs off the array. The callers
        // ask for level + 1 or level + 2 and list just enough for level 3, so a fourth level would
        // need more places. Kinds wrap around: a name listed twice comes up twice as often.
        for (int i = 0; i < count; i++) k.At(places[i].X, 0, places[i].Z).Moves(kinds[i % kinds.Length]);
    }

    /// <summary>
    /// Orchard plants the trees here and Apples hangs the fruit at the same spots, so both change
    /// together. The back left corner is left free for the shed, and the soil strips in Orchard are
    /// laid by hand under these rows.
    /// </summary>
    private static readonly (float X, float Z)[] AppleTrees = [(0.2f, 0.98f), (0.98f, 0.98f), (0.2f, 0.12f), (0.98f, 0.12f), (-1.0f, -0.74f), (-0.34f, -0.74f), (0.32f, -0.74f), (0.98f, -0.74f)];

    private static void Orchard(Kit k, int level)
    {
        k.Yard(2.95f, 2.95f, 0xC8B460);
        foreach (var (x, z, length) in new[] { (0.6f, 0.98f, 1.4f), (0.6f, 0.12f, 1.4f), (0, -0.74f, 2.6f) }) k.At(x, 0.01f, z).Box(length, 0.04f, 0.42f, Soil, 0.02f);
        foreach (var (x, z) in AppleTrees)
        {
            // The tree that stands still is a little smaller: it takes the taps and throws the shadow.
            k.At(x, 0.03f, z).Size(0.86f, 0.96f, 0.86f).FruitTree(AppleLeaves);
            k.At(x, 0.03f, z).Moves("sway-fruit");
        }
        var shed = k.At(-0.82f, 0, 0.72f);
        if (level == 1)
        {
            // Two crates stand side by side and the third rests on both. Testing y picks out that
            // upper one to be filled with red.
            foreach (var (x, y) in new[] { (-0.16f, 0f), (0.16f, 0f), (0f, 0.24f) }) shed.At(x, y, 0).Crate(0.3f, y > 0 ? Red : null);
            shed.At(0.1f, 0, -0.5f).Turn(0.7f).Cart(Straw);
            return;
        }
        foreach (int side in new[] { 1, 2, 3 }) k.Turn(side).At(0, 0, -1.4f).Fence(2.8f, 0.2f, Cream);
        if (level == 2)
        {
            shed.House(0.95f, 1.0f, 0.7f, 0.62f, Barn, Thatch, true, 0.1f);
            shed.At(0, 0, -0.51f).Door(0.3f, 0.48f, Cream);
            shed.At(0, 0.78f, -0.52f).RoundWindow(0.1f);
            return;
        }
        // The store has taken after what is kept in it.
        shed.Turned(Stone, 0.02f, (0.5f, 0), (0.46f, 0.1f), (0.46f, 0.75f), (0, 0.75f));
        shed.Tiles(Kit.Round(0.465f, 0.465f, 0.7f), 6, 0.2f, Cream, 0.025f, true, true);
        shed.At(0, 0, -0.47f).Door(0.28f, 0.48f, Leaf);
        // The apple starts at 0.62 although the wall ends at 0.75, so its rounded underside sinks
        // into the store and leaves no gap.
        GreatApple(shed.At(0, 0.62f, 0), 0.66f);
        // The apple is widest at about 0.985 * 0.66 = 0.65, so that distance puts the windows
        // right on its skin.
        for (int side = 0; side < 2; side++) shed.Turn(side).At(0, 1.14f, -0.65f).Window(0.2f, 0.28f, null, true);
    }

    private static void GreatApple(Kit k, float radius)
    {
        // Scaling first lets the numbers below describe an apple with a radius of about 1; stalk
        // and leaf grow with it.
        var apple = k.Size(radius);
        apple.Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * v);
            // v runs from the bottom to the top. The factor grows from 0.9 to 1.07, which makes
            // the shoulders broader than the base. In the height below, the exponential matters
            // just near the axis, and multiplying by v confines the hollow to the top: there the
            // skin dips from 1.85 to 1.51, where the stalk begins.
            float r = sin * (0.9f + 0.17f * v);
            return new(r * MathF.Sin(MathF.Tau * u), 0.9f - 0.95f * cos - 0.34f * MathF.Exp(-sin * sin * 7) * v, -r * MathF.Cos(MathF.Tau * u));
        }, 32, 24, Red with { Gloss = 0.5f }, (u, v) => ((Paint)0xE0302E).To(Straw, 0.5f * MathF.Max(0, 0.45f - v)));
        apple.Rope(DarkTimber, 0.07f, 0.09f, new(0, 1.45f, 0), new(-0.02f, 1.85f, -0.02f), new(-0.12f, 2.15f, -0.12f));
        apple.Turn(0.5f).At(0.36f, 2.02f, 0).Lean(24).Nod(-35).Ball(0.4f, 0.05f, 0.2f, Leaf);
    }

    private static void Apples(Kit k)
    {
        // The height of 0.03 matches the trees in Orchard, so the fruit hangs in their crowns and
        // not beside them.
        foreach (var (x, z) in AppleTrees) k.At(x, 0.03f, z).Fruit(Red);
        foreach (float x in new[] { 0.2f, 0.55f }) k.At(x, 0, -1.2f).Basket(0.15f, Red);
    }

    private static void CowMeadow(Kit k, int level)
    {
        Pen(k, 3, Cream);
        Herd(k, level + 1, ["graze-cow-brown", "graze-cow-black"], (0.92f, 0), (-0.7f, -0.7f), (0.35f, -0.82f), (0.02f, 0.18f));
        for (int i = 0; i < 9; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-0.9f, 0.4f)).Flower(k.Pick(White, Straw), 0.05f, 0.03f);
        for (int i = 0; i < 8; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-0.9f, 0.9f)).Grass();
        var barn = k.At(-0.78f, 0, 0.75f);
        // This spot is cleared at level 3, because the silo stands there.
        if (level < 3) k.At(0.95f, 0, 1.05f).Moves("sway-wide");
        if (level == 1)
        {
            barn.Shelter(1.0f, 0.9f, 0.55f, Plank, 0.25f);
            barn.Trough(0.7f, 0.3f, 0.14f, Straw);
            return;
        }
        if (level == 2) barn.House(1.0f, 1.05f, 0.7f, 0.66f, Barn, Thatch, true, 0.1f);
        else
        {
            barn.Storey(1.0f, 1.05f, 1.0f, Cream);
            barn.At(0, 1.0f, 0).VaultRoof(1.0f, 1.05f, 0.62f, Cream, Red, White);
        }
        barn.At(0, 0, -0.53f).Door(0.42f, 0.56f, level == 2 ? Cream : Barn);
        barn.At(0, level == 2 ? 0.8f : 1.15f, -0.54f).RoundWindow(0.12f);
        barn.Turn(1).At(0, 0.3f, -0.51f).Window(0.24f, 0.26f, level == 2 ? Cream : Barn);
        k.At(-1.1f, 0, -0.05f).Hay(0.14f, 0.2f);
        if (level == 2) return;

        // Eight cows hum one tune; this bell gives the note.
        barn.At(0, 1.6f, 0).Size(1.5f).Cupola(0.14f, Thatch);
        k.At(0.95f, 0, 1.0f).Silo(0.34f, 1.5f, White, Red);
    }

    private static void Beehives(Kit k, int level)
    {
        k.At(-0.1f, 0, 0.25f).Box(1.3f, 0.16f, 0.36f, k.Vary(Timber), 0.02f);
        for (int i = 0; i < 3; i++) k.At(-0.52f + i * 0.42f, 0.16f, 0.25f).Skep(1.35f);
        for (int i = 0; i < 26; i++) k.At(k.Random(-0.85f, 0.85f), 0, k.Random(-0.62f, -0.08f)).Flower(k.Pick(Pink, Purple, Straw, White, Red), k.Random(0.08f, 0.16f), 0.045f);
        k.At(0.8f, 0, -0.55f).Bush(0.6f, Leaf, Purple, White);
        // Places count bees at random in the space before the hives. It draws on the k of the
        // method around it, so it needs no frame of its own.
        void Swarm(int count) { for (int i = 0; i < count; i++) k.At(k.Random(-0.6f, 0.6f), k.Random(0.3f, 0.8f), k.Random(-0.5f, -0.1f)).Size(k.Random(0.8f, 1.1f)).Moves("buzz-bee"); }
        if (level == 1) { Swarm(4); k.At(-0.6f, 0, 0.72f).Bush(0.7f, Leaf, White, Pink); return; }

        k.At(-0.1f, 0, 0.3f).Shelter(1.5f, 0.7f, 0.72f, Thatch, 0.2f);
        foreach (float x in new[] { 0.78f, -0.86f }) k.At(x, 0, -0.1f).Skep(1.1f);
        Swarm(6);
        // The bush makes way for the tower at level 3, so it is drawn just before this return.
        if (level == 2) { k.At(0.82f, 0, 0.72f).Bush(0.7f, Leaf, White, Pink); return; }

        // A hive with several storeys and a garden view.
        var tower = k.At(0.62f, 0, 0.55f);
        for (int i = 0; i < 4; i++)
        {
            tower.At(0, 0.12f + i * 0.29f, 0).Box(0.46f - i * 0.03f, 0.26f, 0.46f - i * 0.03f, i % 2 == 0 ? Straw : Cream, 0.03f);
            // A storey is 0.03 narrower than the one below, so its wall moves in by 0.015. The
            // openings follow by the same amount and stay 0.005 before the wall, on the front and
            // on the right side.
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
            // Angle 0 points to the front. The stones run from 0.55 to 0.55 + 21 * 0.245 = 5.695,
            // which leaves about 1.14 radians open there, a gateway some 1.4 wide at a radius of
            // 1.28.
            float a = 0.55f + i * 0.245f;
            if (a > 5.9f) break;
            var spot = k.At(-MathF.Sin(a) * 1.28f, 0, -MathF.Cos(a) * 1.28f);
            spot.Rock(0.17f, Stone);
            spot.At(0, 0.15f, 0).Rock(0.13f, Stone);
        }
        var hut = k.At(-0.55f, 0, 0.62f);
        if (level < 3) hut.House(0.95f, 0.95f, level == 1 ? 0.42f : 0.85f, 0.62f, 0xEBD9BC, level == 1 ? Thatch : Barn);
        else
        {
            hut.Storey(0.95f, 0.95f, 1.0f, Barn);
            hut.At(0, 1.0f, 0).HipRoof(1.25f, 1.25f, 0.42f, 0.3f, Thatch);
            hut.At(0, 1.42f, 0).Turn(0.05f).Size(2.5f).Sheep();
        }
        hut.At(0, 0, -0.49f).Door(0.3f, 0.42f, level < 3 ? Timber : Cream);
        // The side gets one window per level but no more than two, since level 3 adds its height
        // in another way than with a third row.
        for (int floor = 0; floor < Math.Min(level, 2); floor++) hut.Turn(1).At(0, 0.2f + floor * 0.34f, -0.49f).Window(0.2f, 0.22f, Sky);
        Herd(k, level + 2, ["graze-sheep-white", "graze-sheep-white", "graze-sheep-grey"], (0.7f, 0.35f), (-0.72f, -0.45f), (0.12f, -0.08f), (0.72f, -0.38f), (0.02f, -0.78f));
        for (int i = 0; i < 8; i++) k.At(k.Random(-1, 1), 0, k.Random(-0.9f, 0.8f)).Grass();
        if (level == 1) return;

        hut.At(0, 0.72f, -0.5f).RoundWindow(0.1f);
        hut.At(0.72f, 0, 0.15f).Turn(1).Shelter(0.6f, 0.5f, 0.5f, Thatch, 0.2f);
        k.At(0.15f, 0, 0.8f).Hay(0.14f, 0.2f);
    }

    private static void FishPond(Kit k, int level)
    {
        for (int i = 0; i < 30; i++)
        {
            // The bank bulges three times around the pond, between 1.06 and 1.18. The water below
            // repeats this formula, and the two must stay alike or gaps open between stones and
            // water.
            float a = i * MathF.Tau / 30, r = 1.12f + 0.06f * MathF.Sin(a * 3);
            k.At(MathF.Sin(a) * r, 0, -MathF.Cos(a) * r).Rock(k.Random(0.09f, 0.15f), Stone);
        }
        k.At(0, 0.03f, 0).Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float r = (1.12f + 0.06f * MathF.Sin(u * MathF.Tau * 3)) * (1 - v);
            // v = 0 is the bank and v = 1 the middle, where the radius falls to 0. The noise is
            // read from the position and not from u, so the ripples join up where u = 1 meets u =
            // 0.
            return new(sin * r, 0.012f * Noise.Smooth(new(sin * r * 6, 0, cos * r * 6)), -cos * r);
        }, 48, 16, Water, (u, v) => Water.To(0x2F86C8, 0.5f * v));
        for (int i = 0; i < 5; i++) k.At(0.25f + k.Random(-0.25f, 0.5f), 0.045f, -0.35f + k.Random(-0.3f, 0.35f)).LilyPad(i % 2 == 0);
        for (int i = 0; i < 14; i++) k.At(-0.95f + k.Random(0, 0.35f), 0.02f, 0.35f + k.Random(0, 0.5f)).Reed(k.Random(0.35f, 0.55f));
        k.At(-0.4f, 0.02f, 0.15f).Turn(0.5f).Jetty(0.9f);
        foreach (var (x, z) in new[] { (-0.45f, -0.55f), (0.15f, 0.05f), (0.1f, -0.7f) }) k.At(x, 0.045f, z).Moves("ripple-ring");
        if (level == 1) { k.At(1.15f, 0, 1.1f).Bush(0.7f, Leaf, White); return; }

        k.At(-0.95f, 0, 1.0f).House(0.72f, 0.72f, level == 2 ? 0.45f : 1.0f, 0.55f, 0xBFD8E8, level == 2 ? Red.To(Timber, 0.25f) : Thatch, foot: 0.08f);
        k.At(-0.95f, 0, 0.63f).Door(0.22f, 0.36f, Blue);
        // This frame starts at the middle of the pond, not at the house. A quarter turn takes (x,
        // z) to (-z, x), so (1.0, 0.58) lands at (-0.58, 1.0), just outside the right wall of the
        // house at -0.95 + 0.36 = -0.59.
        k.Turn(1).At(1.0f, 0.2f, 0.58f).Window(0.18f, 0.2f, Blue);
        k.At(0.55f, 0.05f, 0.3f).Turn(1.3f).Size(0.75f).Rowboat(Red);
        if (level == 2) return;

        k.At(-0.95f, 0.58f, 0.63f).Balcony(0.7f, 0.2f, Cream);
        k.At(-0.95f, 0.64f, 0.63f).Window(0.2f, 0.28f, Blue);
        k.At(-0.95f, 1.5f, 1.0f).Box(0.05f, 0.25f, 0.05f, Iron);
        k.At(-0.95f, 1.9f, 1.0f).Turn(-0.35f).Nod(18).Size(4.2f).Trout(Orange);
        // The small scale fits the willow into the corner behind the pond, on ground that level 1
        // partly gives to a bush.
        k.At(0.95f, 0, 0.95f).Size(0.67f).Moves("sway-willow");
        k.At(-0.05f, 0.04f, 0.62f).Moves("water-jet");
        k.At(1.2f, 0, -0.95f).Lantern(0.7f);
    }

    private static void Catch(Kit k)
    {
        foreach (var (x, z, turn) in new[] { (0.05f, -0.2f, 0.3f), (0.62f, -0.1f, 1.2f), (-0.25f, -0.62f, 0.8f) })
        {
            // A flat ring on the water marks where the fish above it has leapt out; both take x
            // and z from the same entry.
            k.At(x, 0.05f, z).Turned(new Paint(0xF0FBFF, 0.4f), 0.002f, (0.09f, 0), (0.12f, 0.012f), (0.15f, 0));
            k.At(x, 0.24f, z).Turn(turn).Nod(-35).Size(1.5f).Trout(k.Pick<Paint>(0x6FA3C4, 0xE8956A));
        }
        for (int i = 0; i < 2; i++)
        {
            k.At(-0.75f + i * 0.42f, 0, -1.25f).Basket(0.15f);
            // Three fish per basket, 0.05 apart. Starting at -0.80 puts the second one over the
            // basket's middle at -0.75, and the fanned turns keep them from lying in one line.
            for (int n = 0; n < 3; n++) k.At(-0.80f + i * 0.42f + n * 0.05f, 0.18f, -1.25f).Turn(n * 0.3f).Nod(60).Trout();
        }
    }
}
