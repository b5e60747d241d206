using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What waits on each of the lands under the mist.</summary>
internal static partial class Catalog
{
    private static void AddLandmarks()
    {
        AddClearing("meadow", 0xA4BC50, k => Strew(k, 170, 0.5f, 1.72f, at => at.At(k.Random(-0.08f, 0.08f), 0, 0).Flower(k.Pick(White, White, Straw, Pink, Sky), 0.05f, 0.04f)));
        AddClearing("moss", 0x5C8F48, k => Strew(k, 46, 1.0f, 1.7f, at => { if (k.Chance(0.3f)) at.Mushroom(0.16f, k.Pick(Red, Ochre)); else at.Grass(0.14f, 8, k.Pick<Paint>(0x4F9E68, 0xA880C8)); }));
        AddClearing("sand", 0xE6CC92, k => Strew(k, 24, 1.1f, 1.65f, at => { if (k.Chance(0.4f)) at.Shell(0.11f, k.Pick(Pink, White)); else at.Rock(k.Random(0.03f, 0.06f)); }));
        AddClearing("paving", 0xA89070, k =>
        {
            for (int ring = 1; ring < 9; ring++)
                for (int i = 0; i < ring * 5; i++)
                    if (ring < 8 || k.Chance(0.7f)) k.Turn((i + ring * 0.3f) * 0.8f / ring).At(0, -0.01f, -ring * 0.2f).Box(0.225f, 0.04f, 0.18f, k.Vary(ring % 3 == 1 ? 0xC9A080 : 0xD6C4A4, 0.14f), 0.025f);
        });
        AddLandmark("guest_book", 1.6f, "meadow", 0.6f, GuestBook);
        AddLandmark("washing", 1.35f, "meadow", 0.95f, k => { k.At(0, 0, 0.1f).Washing(1.55f, 0.62f, 0xE9E2D2, 0xA9C4D8, 0xE3B8B0, 0xEBD9A6, 0xC9D6B0); k.At(-0.35f, 0, -0.35f).Basket(0.16f, White, 0.55f); k.At(0.55f, 0, -0.4f).Bush(0.55f, Leaf, White, Sky); for (int i = 0; i < 5; i++) k.At(k.Random(-0.7f, 0.7f), 0, k.Random(-0.5f, 0.5f)).Grass(); });
        AddLandmark("signpost", 1.7f, "paving", 0.55f, Signpost);
        AddLandmark("oak", 1.4f, "moss", 1.1f, PlanningOak);
        AddLandmark("harbour_master", 1.35f, "sand", 1, HarbourMaster);
        AddLandmark("oven", 1.4f, "paving", 1, ColdOven);
        AddLandmark("maze", 1.1f, "sand", 1.3f, Maze);
        AddLandmark("teapot", 1.5f, "meadow", 1.05f, Teapot);
        AddLandmark("hat_tree", 1.35f, "moss", 0.7f, HatTree);
        AddLandmark("potatoes", 1.35f, "sand", 1, PotatoArchive);
        AddLandmark("bell_mould", 1.35f, "paving", 1, BellMould);
        AddLandmark("resting_tree", 1.5f, "meadow", 1.05f, RestingTree);
        AddLandmark("chess", 1.12f, "paving", 1.35f, Chess);
        AddLandmark("stone_circle", 1.15f, "moss", 1.3f, StoneCircle);
        AddLandmark("pillows", 1.4f, "meadow", 1, Pillows);
        AddLandmark("echo_steps", 1.15f, "paving", 1.05f, EchoSteps);
        AddLandmark("reed_library", 1.35f, "moss", 1, ReedLibrary);
        AddLandmark("old_kite", 1.6f, "moss", 0.65f, OldKite);
        AddLandmark("shell_stairs", 1.4f, "sand", 1.05f, ShellStairs);
        AddLandmark("picnic", 1.2f, "meadow", 1.4f, GiantsPicnic);
        AddLandmark("boat_beds", 1.35f, "sand", 1.05f, BoatBeds);
        AddLandmark("harbour_road", 1.1f, "paving", 1.05f, HarbourRoad);
    }

    /// <summary>It is the reward for a whole land: as large as its tiles allow, on a ground that reaches beyond them.</summary>
    private static void AddLandmark(string name, float size, string ground, float groundSize, Action<Kit> model) =>
        Add($"landmark_{name}", k => { k.Size(groundSize).LiesOn($"clearing-{ground}"); model(k.Size(size)); });

    private static void AddClearing(string name, Paint paint, Action<Kit> strewn) => Sprites.Add($"clearing-{name}", new(k =>
    {
        k.Yard(3.5f, 3.5f, paint);
        strewn(k.At(0, 0.015f, 0));
    }, Shadow: false, Outline: false));

    /// <summary>Evenly over a ring, as the seeds of a sunflower lie.</summary>
    private static void Strew(Kit k, int count, float from, float to, Action<Kit> thing)
    {
        for (int i = 0; i < count; i++) thing(k.Turn(i * 1.5279f).At(0, 0, -MathF.Sqrt(float.Lerp(from * from, to * to, (i + 0.5f) / count))));
    }

    private static void GuestBook(Kit k)
    {
        k.At(-0.12f, 0, 0.12f).Size(1.25f).Scarecrow();
        k.At(0.24f, 0, -0.2f).Box(0.05f, 0.3f, 0.05f, Timber, 0.012f);
        k.At(0.24f, 0.3f, -0.2f).Turn(0.3f).Nod(18).Book(0.17f);
        for (int i = 0; i < 7; i++) k.At(k.Random(-0.4f, 0.4f), 0, k.Random(-0.35f, 0.35f)).Grass(0.22f, 8);
    }

    private static void Signpost(Kit k)
    {
        k.Rock(0.16f, Stone);
        k.At(0.14f, 0, -0.1f).Rock(0.1f, Stone);
        k.Box(0.07f, 1.0f, 0.07f, Timber, 0.02f);
        k.At(0, 1.0f, 0).Ball(0.055f, Gold, 8);
        for (int i = 0; i < 4; i++)
        {
            // All four arms say the same.
            var arm = k.At(0, 0.88f - i * 0.13f, 0).Turn(i + 0.12f * i - 0.6f).At(0, 0, -0.045f);
            arm.Plate([new(-0.06f, -0.045f), new(0.30f, -0.045f), new(0.38f, 0), new(0.30f, 0.045f), new(-0.06f, 0.045f)], 0.028f, k.Vary(Plank), 0.008f);
            for (int n = 0; n < 5; n++) arm.At(0.02f + n * 0.05f, -0.02f, -0.034f).Box(0.026f, 0.04f, 0.006f, DarkTimber, 0.002f);
        }
        k.At(-0.24f, 0, -0.22f).Basket(0.1f, 0xD98A3C, 0.5f);
        k.At(0.28f, 0, 0.15f).Grass();
    }

    private static void PlanningOak(Kit k)
    {
        k.At(0, 0, 0.15f).Size(1.25f, 1, 1.25f).RoundTree(1.45f, 0x6FA83A);
        for (int i = 0; i < 11; i++) { float a = i * 0.52f - 0.9f; k.At(MathF.Sin(a) * 0.28f, 0.1f + i * 0.085f, 0.15f - MathF.Cos(a) * 0.28f).Turn(a * 0.64f).Box(0.2f, 0.035f, 0.16f, k.Vary(Plank), 0.01f); }
        k.At(0.62f, 0, -0.45f).Umbrella(0.26f, 0.42f, Sky, White, 10);
        for (int i = 0; i < 6; i++)
        {
            var nut = k.At(-0.65f + i % 3 * 0.13f, 0.05f, -0.5f + i / 3 * 0.14f);
            nut.Ball(0.05f, 0.06f, 0.05f, 0xC98B4E, 7);
            nut.At(0, 0.035f, 0).Ball(0.056f, 0.03f, 0.056f, DarkTimber, 7);
        }
        k.At(-0.2f, 0, -0.7f).Turn(0.2f).Book(0.15f);
    }

    private static void Puddle(Kit k, float rx, float rz)
    {
        k.At(0, 0.004f, 0).Yard(rx * 2.15f, rz * 2.15f, 0x9A8A5A);
        k.At(0, 0.022f, 0).Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float r = (1 + 0.09f * MathF.Sin(u * MathF.Tau * 3) + 0.05f * MathF.Cos(u * MathF.Tau * 5)) * (1 - v);
            return new(sin * r * rx, 0.004f * (1 - r), -cos * r * rz);
        }, 40, 8, Water);
    }

    private static void HarbourMaster(Kit k)
    {
        Puddle(k, 0.78f, 0.72f);
        foreach (var (x, z) in new[] { (-0.35f, -0.3f), (0.02f, -0.48f), (-0.2f, 0.15f) }) k.At(x, 0.025f, z).Size(0.55f).Moves("paddle-duck-yellow");
        k.At(0.5f, 0.02f, -0.12f).Turn(1).Size(0.75f).Jetty(0.6f);
        var master = k.At(0.45f, 0.13f, -0.12f).Turn(0.4f).Size(1.7f);
        master.Duck(White);
        master.At(0, 0.185f, -0.05f).Turned(Navy, 0.006f, (0, 0), (0.05f, 0), (0.056f, 0.03f), (0, 0.036f));
        master.At(0, 0.185f, -0.092f).Ball(0.035f, 0.006f, 0.022f, DarkTimber, 6);
        k.At(0.15f, 0, 0.68f).Turned(White, 0.01f, (0.2f, 0), (0.14f, 0.8f), (0, 0.8f));
        k.At(0.15f, 0.3f, 0.68f).Turned(Coral, 0.004f, (0.183f, 0), (0.168f, 0.22f));
        k.At(0.15f, 0.8f, 0.68f).LampRoom(0.15f, Coral);
        for (int i = 0; i < 5; i++) k.At(-0.8f + k.Random(0, 0.2f), 0, 0.2f + k.Random(0, 0.4f)).Reed(k.Random(0.3f, 0.45f));
    }

    private static void ColdOven(Kit k)
    {
        var old = k.Worn(0.35f);
        old.At(0.05f, 0, 0.25f).Size(1.85f).Oven(1, 0xCFA98E, fire: false);
        old.At(-0.62f, 0, 0.3f).Masonry(0.2f, 0.75f, 0.9f, Stone, 0.17f, 0.8f);
        for (int i = 0; i < 8; i++) old.At(k.Random(-0.8f, 0.75f), 0, k.Random(-0.75f, -0.4f)).Turn(k.Random(0, 4)).Box(0.16f, 0.07f, 0.1f, k.Vary(Stone), 0.02f);
        k.At(0.05f, 0.27f, -0.33f).Loaf(0.08f);
        k.At(0.12f, 0.15f, 0.4f).Ivy(0.5f, 0.6f);
        k.At(0.72f, 0, 0.2f).Bush(0.6f);
        k.At(-0.5f, 0, -0.55f).Grass(0.2f, 9);
    }

    private static void Maze(Kit k)
    {
        string[] plan = ["#########", "#.....#.#", "#.###.#.#", "#.#...#.#", "#.#.###.#", "#.#.....#", "#.#####.#", "#.......#", "####.####"];
        Paint green = 0x5FA84A;
        for (int row = 0; row < 9; row++)
            for (int column = 0; column < 9; column++)
                if (plan[row][column] == '#') k.At((column - 4) * 0.3f, 0, (4 - row) * 0.3f).Hedge(0.31f, 0.32f, 0.31f, green);
        k.At(-0.3f, 0, 0.3f).Size(2.6f).Topiary(2);
        foreach (int side in new[] { -1, 1 }) k.At(side * 1.2f, 0.1f, side * 1.2f).Size(1.7f).Topiary(2);
        k.At(0, 0, -1.2f).Size(1.1f).RoseArch(0.5f, 0.8f, 0.2f);
        // The gardener left his hat behind.
        k.At(0, 0, 0.3f).Turned(Straw, 0.01f, (0.13f, 0), (0.13f, 0.015f), (0.07f, 0.02f), (0.06f, 0.1f), (0, 0.11f));
        k.At(0.02f, 0, -1.32f).Shovel();
    }

    private static void Teapot(Kit k)
    {
        Puddle(k.At(0.05f, 0, -0.28f), 0.75f, 0.58f);
        k.At(-0.05f, 0, 0.36f).Boulder(0.48f, 0.2f, 0.48f);
        Paint china = new(0xF6F2EA, 0.5f), blue = new(0x4F86C4, 0.4f);
        var pot = k.At(-0.05f, 0.14f, 0.36f).Turn(-0.88f).Lean(-10);
        pot.Turned(china, 0.04f, (0.26f, 0), (0.46f, 0.14f), (0.52f, 0.36f), (0.44f, 0.62f), (0.28f, 0.74f), (0.26f, 0.74f));
        pot.At(0, 0.3f, 0).Turned(blue, 0.01f, (0.5f, 0), (0.528f, 0.01f), (0.523f, 0.09f), (0.5f, 0.1f));
        pot.At(0, 0.72f, 0).Turned(blue, 0.02f, (0.28f, 0), (0.29f, 0.03f), (0.14f, 0.13f), (0, 0.15f));
        pot.At(0, 0.9f, 0).Ball(0.06f, Gold, 8);
        pot.Rope(china, 0.13f, 0.06f, new(0.42f, 0.24f, 0), new(0.66f, 0.36f, 0), new(0.76f, 0.58f, 0), new(0.9f, 0.68f, 0));
        pot.Rope(blue, 0.05f, 0.05f, new(-0.42f, 0.58f, 0), new(-0.72f, 0.62f, 0), new(-0.78f, 0.36f, 0), new(-0.48f, 0.2f, 0));
        k.Rope(Spray, 0.045f, 0.04f, new(0.12f, 0.66f, -0.52f), new(0.14f, 0.6f, -0.62f), new(0.15f, 0.03f, -0.66f));
        k.At(0.15f, 0.03f, -0.64f).Size(0.7f).Moves("ripple-ring");
        for (int i = 0; i < 3; i++) k.At(0.78f, 0, 0.1f + i * 0.2f).Bush(0.4f, 0x7FD08A);
        k.At(-0.72f, 0, -0.5f).Table(0.13f, 0.14f);
        k.At(-0.72f, 0.17f, -0.5f).Turned(china, 0.01f, (0.03f, 0), (0.055f, 0.07f), (0.045f, 0.07f), (0.03f, 0.02f));
    }

    private static void HatTree(Kit k)
    {
        k.RoundTree(1.2f, 0x8FBF4A);
        Paint[] colors = [Red, Sky, Straw, Purple, Teal, Coral, White, Pink, 0x5A4A5E];
        for (int i = 0; i < 13; i++)
        {
            float a = i * 0.52f - 1.4f, y = i * 0.37f % 1;
            k.At(MathF.Sin(a) * (0.62f - 0.25f * y), 0.85f + 0.75f * y, -MathF.Cos(a) * (0.6f - 0.2f * y)).Turn(a * 0.6f).Nod(-22).Turned(colors[i % 9], 0.01f, (0, -0.02f), (0.13f, -0.01f), (0.125f, 0.012f), (0.075f, 0.02f), (0.065f, 0.10f), (0, 0.11f));
        }
        k.At(0.3f, 0, -0.3f).Turned(0x5A4A5E, 0.01f, (0.12f, 0), (0.12f, 0.012f), (0.07f, 0.02f), (0.07f, 0.15f), (0, 0.15f));
    }

    private static void PotatoArchive(Kit k)
    {
        k.At(-0.05f, 0, 0.45f).Shelter(1.4f, 0.6f, 0.75f, Barn.To(Timber, 0.3f), 0.18f);
        for (int row = 0; row < 3; row++)
        {
            k.At(-0.05f, 0.06f + row * 0.25f, 0.5f).Box(1.2f, 0.035f, 0.3f, k.Vary(Plank), 0.01f);
            for (int i = 0; i < 6; i++) k.At(-0.52f + i * 0.19f, 0.15f + row * 0.25f, 0.45f).Ball(0.082f, 0.065f, 0.07f, k.Vary(0xD2A868, 0.14f), 8);
        }
        k.At(0.2f, 0, -0.42f).Trough(1.1f, 0.55f, 0.1f, Soil);
        for (int i = 0; i < 10; i++)
        {
            var plant = k.At(-0.22f + i % 5 * 0.21f, 0.09f, -0.55f + i / 5 * 0.25f);
            plant.Foliage(0.075f, 0.06f, 0.075f, Leaf, 0.034f);
            plant.At(0, 0.07f, 0).Flower(White, 0.02f, 0.03f);
        }
        // A stamp of the highest authority.
        k.At(-0.66f, 0, -0.5f).Turned(Timber, 0.01f, (0.11f, 0), (0.11f, 0.05f), (0.035f, 0.08f), (0.03f, 0.2f), (0.055f, 0.25f), (0, 0.29f));
    }

    private static void BellMould(Kit k)
    {
        k.Yard(1.9f, 1.9f, 0xB99878);
        var mould = k.At(0, 0.02f, 0.15f);
        mould.Turned(0xB9785A, 0.03f, (0.42f, 0), (0.58f, 0.2f), (0.72f, 0.52f), (0.72f, 0.6f), (0.62f, 0.6f), (0.6f, 0.5f));
        mould.At(0, 0.5f, 0).Turned(new Paint(0x6FB89A, 0.8f), 0, (0.63f, 0), (0, 0.001f));
        for (int i = 0; i < 8; i++) mould.Turn(i / 2f).At(0, 0.02f, -0.52f).Nod(-14).Box(0.07f, 0.56f, 0.06f, k.Vary(Timber), 0.015f);
        mould.At(0, 0.36f, 0).Turned(Iron, 0.006f, (0.6f, 0), (0.7f, 0.003f), (0.715f, 0.05f), (0.6f, 0.054f));
        foreach (var (x, y, z, turn) in new[] { (-0.2f, 0.51f, -0.2f, 0.3f), (0.25f, 0.51f, -0.1f, 0.8f), (0.02f, 0.51f, 0.22f, 0.5f), (0.5f, 0.62f, -0.42f, 0.6f), (-0.62f, 0.62f, -0.1f, 0.2f) }) mould.At(x, y, z).Turn(turn).Size(1.6f).Frog(k.Pick<Paint>(0x6CC04A, 0x4FA86A, 0xA8C84A));
        k.At(0.62f, 0, -0.72f).Turn(0.5f).Size(1.6f).Frog();
        k.At(-0.72f, 0, -0.62f).Crate(0.24f, 0xE0A050);
    }

    private static void RestingTree(Kit k)
    {
        // Even lying down it bears fruit.
        k.At(-0.55f, 0.2f, 0.1f).Lean(-72).RoundTree(0.95f, Leaf, Red);
        k.At(-0.72f, 0, 0.1f).Mound(0.3f, 0.22f, 0.3f, Grass);
        k.At(0.62f, 0.06f, -0.25f).Ball(0.3f, 0.1f, 0.22f, White, 12);
        k.At(0.1f, 0, -0.68f).Basket(0.13f, Red);
        k.At(-0.35f, 0, -0.62f).Bush(0.45f, Leaf, White);
    }

    private static void Chess(Kit k)
    {
        const int Fields = 6;
        for (int i = 0; i < Fields; i++)
            for (int j = 0; j < Fields; j++)
                k.At((i - 2.5f) * 0.44f, 0, (j - 2.5f) * 0.44f).Box(0.43f, 0.035f, 0.43f, k.Vary((i + j) % 2 == 0 ? Cream : Leaf.To(DeepLeaf, 0.4f), 0.05f), 0.012f);
        foreach (var (i, j, dark, kind) in new[] { (0, 0, false, 2), (2, 0, false, 1), (1, 1, false, 0), (3, 1, false, 0), (4, 0, false, 0), (3, 3, true, 0), (1, 4, true, 0), (2, 5, true, 2), (4, 5, true, 1), (5, 3, true, 0) })
        {
            Paint stone = dark ? 0x7A5A6E : 0xFFF6E4;
            var piece = k.At((i - 2.5f) * 0.44f, 0.035f, (j - 2.5f) * 0.44f).Size(1.45f + kind * 0.1f, 1.45f + kind * 0.45f, 1.45f + kind * 0.1f);
            piece.Turned(stone, 0.015f, (0.14f, 0), (0.14f, 0.04f), (0.08f, 0.09f), (0.055f, 0.28f), (0.1f, 0.31f), (0, 0.33f));
            if (kind == 0) piece.At(0, 0.39f, 0).Ball(0.085f, stone, 10);
            else if (kind == 1) { piece.At(0, 0.31f, 0).Turned(stone, 0.01f, (0.09f, 0), (0.11f, 0.14f), (0, 0.14f)); for (int n = 0; n < 5; n++) piece.At(0, 0.44f, 0).Turn(n * 0.8f).At(0, 0, -0.085f).Box(0.05f, 0.055f, 0.045f, stone, 0.01f); }
            else { piece.At(0, 0.31f, 0).Turned(stone, 0.01f, (0.06f, 0), (0.12f, 0.2f), (0, 0.23f)); piece.At(0, 0.56f, 0).Ball(0.035f, Gold, 7); }
        }
        k.At(1.25f, 0, -0.95f).Turn(0.6f).Size(1.3f).Bird(0x9A7A5E);
    }

    private static void StoneCircle(Kit k)
    {
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9 + 0.8f, high = 0.95f - 0.5f * MathF.Cos(a - 0.8f);
            if (i == 0) continue;
            k.At(MathF.Sin(a) * 1.15f, 0, -MathF.Cos(a) * 1.15f).Turn(a * 0.64f + k.Random(-0.1f, 0.1f)).Lean(k.Random(-3, 3)).Box(0.34f, high, 0.24f, k.Vary(0xA89CAC, 0.12f), 0.07f);
            if (i == 4) k.Turn(2.51f).At(0, high - 0.03f, -1.08f).Box(1.25f, 0.24f, 0.32f, k.Vary(0xB9A7A0, 0.12f), 0.07f);
        }
        k.At(0, 0, 0.1f).Turned(0xC4BEC0, 0.03f, (0.3f, 0), (0.28f, 0.16f), (0, 0.17f));
        foreach (var (x, z, turn) in new[] { (-0.55f, 0.1f, 3.1f), (0.5f, 0.35f, 2.6f), (-0.2f, 0.65f, 0.3f) }) k.At(x, 0, z).Turn(turn).Size(1.2f).Sheep();
        k.At(0.55f, 0, -0.55f).Size(0.9f).Moves("graze-sheep-white");
        var chair = k.At(0, 0.17f, 0.1f).Turn(0.5f).Size(1.2f);
        chair.Sheep(0x8A7A78);
        for (int i = 0; i < 7; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-1.2f, 1.2f)).Grass();
    }

    private static void Pillows(Kit k)
    {
        Paint[] colors = [0xB7A0EC, 0xF6A0BC, 0x8FBCF0, 0xFFDC8A];
        foreach (var (x, y, z, size, turn) in new[] { (0f, 0.1f, 0.35f, 0.55f, 0.2f), (-0.5f, 0.09f, -0.1f, 0.42f, 0.9f), (0.5f, 0.09f, -0.05f, 0.45f, -0.3f), (0.02f, 0.3f, 0.3f, 0.42f, 0.6f), (0.05f, 0.07f, -0.5f, 0.36f, 0.1f) })
        {
            var pillow = k.At(x, y, z).Turn(turn);
            var cloth = k.Pick<Paint>(colors);
            pillow.Ball(size, size * 0.27f, size * 0.68f, cloth, 14);
            foreach (var (sx, sz) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) }) pillow.At(sx * size * 0.72f, 0, sz * size * 0.46f).Ball(size * 0.2f, size * 0.12f, size * 0.16f, cloth, 8);
        }
        k.At(0.7f, 0, -0.6f).Candle(0.16f, 0.035f);
        k.At(-0.7f, 0, -0.65f).Turn(0.3f).Book(0.14f);
        for (int i = 0; i < 6; i++) k.At(k.Random(-0.85f, 0.85f), 0, k.Random(-0.85f, 0.85f)).Flower(k.Pick(White, Lilac), 0.12f, 0.045f);
    }

    private static void EchoSteps(Kit k)
    {
        // The rows open towards the viewer.
        var bowl = k.At(0.12f, 0, -0.12f);
        for (int n = 0; n < 13; n++)
        {
            var sector = bowl.Turn(1.3f + n * 0.2f);
            for (int i = 0; i < 4; i++) sector.At(0, 0, -0.45f - i * 0.15f).Box(0.165f + i * 0.048f, 0.12f + i * 0.15f, 0.16f, k.Vary(i % 2 == 0 ? Cream : 0xDDB48E, 0.1f), 0.02f);
            if (n % 2 == 0) sector.At(0, 0.57f, -0.92f).Turned(White, 0.01f, (0.085f, 0), (0.06f, 0.06f), (0.05f, 0.66f), (0.085f, 0.72f), (0, 0.72f));
            if (n % 4 == 2) sector.At(0, 1.4f, -0.92f).Flag(Coral, 0.3f, 0.32f);
            sector.At(0, 1.28f, -0.92f).Box(0.33f, 0.13f, 0.19f, k.Vary(Cream), 0.02f);
        }
        bowl.Turned(Coral.To(Timber, 0.3f), 0.015f, (0.36f, 0), (0.36f, 0.06f), (0, 0.06f));
        // A shout gets an answer, though not today.
        var horn = bowl.At(0, 0.06f, 0).Turn(3.4f).Size(1.25f);
        horn.Box(0.05f, 0.3f, 0.05f, Timber, 0.012f);
        horn.At(0, 0.32f, 0.12f).Nod(-78).Turned(Brass, 0.01f, (0.02f, 0), (0.04f, 0.2f), (0.14f, 0.36f), (0.12f, 0.36f), (0.03f, 0.2f));
        k.At(0.72f, 0, -0.65f).Bush(0.5f, Leaf, Pink, White);
    }

    private static void ReedLibrary(Kit k)
    {
        Puddle(k, 0.8f, 0.75f);
        for (int i = 0; i < 36; i++) { float a = 1.9f + k.Random(0, 2.6f); k.At(MathF.Sin(a) * k.Random(0.6f, 0.85f), 0, -MathF.Cos(a) * k.Random(0.55f, 0.8f)).Reed(k.Random(0.45f, 0.85f)); }
        foreach (var (x, z, turn) in new[] { (-0.3f, -0.15f, 0.4f), (0.3f, 0.05f, 0.7f), (0.0f, -0.45f, 0.2f) })
        {
            k.At(x, 0.03f, z).Size(1.7f).LilyPad(false);
            k.At(x, 0.045f, z + 0.03f).Turn(turn).Size(1.7f).Frog();
            k.At(x, 0.05f, z - 0.13f).Turn(turn).Book(0.1f);
        }
        for (int i = 0; i < 5; i++) k.At(0.72f, 0.05f * i, -0.55f).Turn(k.Random(-0.3f, 0.3f)).Box(0.24f, 0.05f, 0.18f, k.Pick(Red, Sky, Straw, Leaf, Purple), 0.01f);
    }

    private static void OldKite(Kit k)
    {
        k.PineTree(1.05f);
        k.At(0.05f, 0.35f, -0.1f).Kite(new(0.12f, 0.66f, -0.34f), Coral, Straw);
        k.At(0.3f, 0, -0.3f).Grass();
    }

    private static void ShellStairs(Kit k)
    {
        for (int i = 0; i < 7; i++)
        {
            if (i == 4) continue; // It went for a swim.
            k.At(0, 0, -0.72f + i * 0.22f).Box(0.95f, 0.1f + i * 0.1f, 0.21f, k.Vary(Sand.To(Stone, 0.4f), 0.08f), 0.025f);
        }
        foreach (float x in new[] { -0.62f, 0.62f })
            for (int i = 0; i < 4; i++) k.At(x, 0, -0.66f + i * 0.42f).Box(0.14f, 0.26f + i * 0.19f, 0.14f, Stone, 0.03f);
        foreach (float x in new[] { -0.62f, 0.62f })
            for (int i = 0; i < 4; i++) k.At(x, 0.26f + i * 0.19f, -0.66f + i * 0.42f).Turn(0.5f).Shell(0.2f, i % 2 == 0 ? Pink : Sky.To(White, 0.4f));
        k.At(0.3f, 0.02f, -0.9f).Shell(0.12f, Straw);
    }

    private static void GiantsPicnic(Kit k)
    {
        k.At(-0.1f, 0.01f, 0.05f).Sheet((u, v) => new((u - 0.5f) * 2.5f, 0.01f + 0.03f * Noise.Smooth(new(u * 8, 0, v * 8)), (v - 0.5f) * 2.3f), 40, 40, Sky, (u, v) => ((int)(u * 7.99f) + (int)(v * 7.99f)) % 2 == 0 ? Sky : White);
        k.At(-0.3f, 0.04f, 0.35f).Turned(White with { Gloss = 0.5f }, 0.03f, (0.45f, 0), (0.82f, 0.1f), (0.8f, 0.13f), (0.45f, 0.05f), (0, 0.05f));
        GreatCheese(k.At(-0.3f, 0.08f, 0.35f), 0.6f);
        Paint silver = new(0xD8DEEA, 0.8f);
        var fork = k.At(0.72f, 0.07f, -0.1f);
        fork.Rope(silver, 0.05f, 0.06f, new(0, 0, -1.15f), new(0, 0.03f, -0.5f), new(0, 0, 0.25f));
        fork.At(0, -0.02f, 0.42f).Box(0.34f, 0.06f, 0.28f, silver, 0.03f);
        for (int i = 0; i < 4; i++) fork.Rope(silver, 0.032f, 0.016f, new((i - 1.5f) * 0.095f, 0.01f, 0.5f), new((i - 1.5f) * 0.1f, 0, 0.8f), new((i - 1.5f) * 0.1f, 0.05f, 1.08f));
        k.At(-0.85f, 0.02f, -0.75f).Size(3.4f).Bucket(Red, 0.07f);
        k.At(0.15f, 0, -0.85f).Turn(0.4f).Size(0.85f).Person(new(Red, 0x8A4A22, Straw), Pose.Attention(0.2f));
    }

    private static void BoatBeds(Kit k)
    {
        foreach (var (x, z, turn, paint) in new[] { (-0.45f, 0.15f, 0.12f, Coral), (0.35f, 0.3f, -0.1f, Sky), (0.1f, -0.55f, 1.1f, Straw) })
        {
            var boat = k.At(x, 0, z).Turn(turn);
            boat.Rowboat(paint);
            if (z > 0)
            {
                boat.At(0, 0.1f, 0.1f).Flag(paint, 0.26f, 1.3f + x * 0.4f);
                Sail(boat.At(0, 0.45f, 0.1f), 0.58f, 0.66f + x * 0.4f, paint);
            }
            boat.At(0, 0.1f, 0).Ball(0.16f, 0.06f, 0.36f, Soil, 9);
            for (int i = 0; i < 13; i++) boat.At(k.Random(-0.1f, 0.1f), 0.14f, (i - 6) * 0.055f).Flower(k.Pick(Pink, Red, Straw, White, Purple), k.Random(0.07f, 0.15f), 0.05f);
        }
        k.At(0.8f, 0, -0.3f).Anchor(0.32f);
        k.At(-0.75f, 0, -0.6f).Bush(0.5f, Leaf, White, Sky);
    }

    private static void HarbourRoad(Kit k)
    {
        foreach (float x in new[] { -0.68f, 0.68f })
        {
            var pier = k.At(x, 0, 0.25f);
            pier.Masonry(0.5f, 1.75f, 0.55f, CastleStone, 0.18f, 0.4f);
            pier.At(0, 1.25f, -0.29f).Banner(Sky, 0.22f, 0.62f);
            pier.At(0, 1.75f, 0).Box(0.6f, 0.07f, 0.65f, Stone);
            pier.At(0, 1.84f, 0).LampRoom(0.2f, Coral);
        }
        for (int i = 0; i < 9; i++) k.At(0, 0.82f, 0.25f).Lean(i * 20 - 80).At(0, 0.42f, 0).Box(0.19f, 0.2f, 0.44f, k.Vary(Stone), 0.025f);
        k.At(0, 1.32f, 0.25f).Masonry(0.9f, 0.28f, 0.4f, CastleStone, 0.18f, 0.8f);
        k.At(0, 1.6f, 0.25f).Anchor(0.6f);
        k.At(0, 1.12f, 0.25f).Bell(0.16f);
        k.At(-0.55f, 0, -0.5f).Turn(0.1f).Seat(0.5f, Sky);
        k.At(0.55f, 0, -0.45f).Crate(0.26f, 0x8FB8D8);
        k.At(0.8f, 0, -0.3f).Barrel();
        k.Pennants(new(-0.68f, 1.7f, -0.05f), new(0.68f, 1.7f, -0.05f), Coral, White, Sky, Straw);
    }
}
