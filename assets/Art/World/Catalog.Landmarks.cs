/*
 * Builds the landmarks and the round clearings they stand on. AddLandmarks registers the clearings
 * as sprites of their own, and AddLandmark then ties a model to one of them by name and scales the
 * two separately. The models are composed of Kit calls in nested frames, so a part placed through
 * a frame such as house or bowl moves, turns and scales with it. Strew and Rings lay out the
 * clearings, and Puddle makes the water for the harbour master. The viewer stands in the direction
 * of Turn(0.5), which is why so many parts are turned by a half.
 */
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
            // A ring has ring * 5 stones and 0.8 / ring is four quarter turns divided by that
            // number, so every ring closes. At a spacing of 0.2 * ring the stones are 0.251 apart
            // and 0.225 wide, which leaves a narrow joint. The eighth ring lays only about 70
            // percent of its stones and so frays the edge.
            for (int ring = 1; ring < 9; ring++)
                for (int i = 0; i < ring * 5; i++)
                    if (ring < 8 || k.Chance(0.7f)) k.Turn((i + ring * 0.3f) * 0.8f / ring).At(0, -0.01f, -ring * 0.2f).Box(0.225f, 0.04f, 0.18f, k.Vary(ring % 3 == 1 ? 0xC9A080 : 0xD6C4A4, 0.14f), 0.025f);
        });
        AddClearing("rug", 0x5C8F48, k => Rings(k, 0x6A4AB0, Straw, 0x6A4AB0, Cream, Coral, Cream, 0x6A4AB0));
        AddClearing("mosaic", 0xC9A878, k => Rings(k, Cream, 0x2F9FB0, Cream, 0xD9744A, Cream, 0x2F9FB0, 0x2A7FB0));
        AddFrames("kite-old", 1, (k, _) => k.Size(3).Kite(new(0.24f, 0.36f, 0.1f), Red, Straw), shadow: false, underground: true);
        // The numbers are the size of the model and, after the name of the ground, the size of the
        // clearing. The ground must be one of the names given to AddClearing above, without its
        // prefix.
        AddLandmark("guest_book", 2.1f, "meadow", 0.7f, GuestBook);
        AddLandmark("washing", 1, "meadow", 1.05f, WashingGreen);
        AddLandmark("signpost", 2.3f, "paving", 0.7f, Signpost);
        AddLandmark("oak", 1.5f, "moss", 1.1f, PlanningOak);
        AddLandmark("harbour_master", 1.35f, "sand", 1, HarbourMaster);
        AddLandmark("oven", 1.4f, "paving", 1, ColdOven);
        AddLandmark("maze", 1.1f, "sand", 1.3f, Maze);
        AddLandmark("teapot", 1, "mosaic", 1, Teapot);
        AddLandmark("hat_tree", 1.5f, "moss", 0.7f, HatTree);
        AddLandmark("potatoes", 1, "sand", 1, PotatoArchive);
        AddLandmark("bell_mould", 1.35f, "paving", 1, BellMould);
        AddLandmark("resting_tree", 1, "meadow", 1.05f, RestingTree);
        AddLandmark("chess", 1.12f, "paving", 1.35f, Chess);
        AddLandmark("stone_circle", 1.15f, "moss", 1.3f, StoneCircle);
        AddLandmark("pillows", 1, "rug", 1.1f, Pillows);
        AddLandmark("echo_steps", 1.25f, "paving", 1.05f, EchoSteps);
        AddLandmark("reed_library", 1.35f, "sand", 1, ReedLibrary);
        AddLandmark("old_kite", 1, "moss", 0.65f, OldKite);
        AddLandmark("shell_stairs", 1, "mosaic", 1.15f, ShellStairs);
        AddLandmark("picnic", 1.2f, "meadow", 1.4f, GiantsPicnic);
        AddLandmark("boat_beds", 1.5f, "meadow", 1.1f, BoatBeds);
        AddLandmark("harbour_road", 1.35f, "mosaic", 1.3f, HarbourRoad);
    }

    /// <summary>It is the reward for a whole land: as large as its tiles allow, on a ground that reaches beyond them.</summary>
    private static void AddLandmark(string name, float size, string ground, float groundSize, Action<Kit> model) =>
        Add($"landmark_{name}", k => { k.Size(groundSize).LiesOn($"clearing-{ground}"); model(k.Size(size)); });

    /// <summary>
    /// The yard is 3.5 wide, so whatever is strewn should stay within 1.75 of the middle. It is
    /// laid from a height of 0.015, just above the paint.
    /// </summary>
    private static void AddClearing(string name, Paint paint, Action<Kit> strewn) => Sprites.Add($"clearing-{name}", new(k =>
    {
        k.Yard(3.5f, 3.5f, paint);
        strewn(k.At(0, 0.015f, 0));
    }, Shadow: false, Outline: false));

    /// <summary>Small stones or knots in a colour for each ring.</summary>
    private static void Rings(Kit k, params Paint[] colors)
    {
        for (int ring = 0; ring < colors.Length; ring++)
        {
            float radius = 1.62f - (colors.Length - 1 - ring) * 0.15f;
            // Thirty-eight stones for each unit of radius keeps them 0.165 or slightly more apart,
            // against a width of 0.16. With seven colours the first ring has a radius of 0.72 and
            // gets 27 stones.
            int count = (int)(radius * 38);
            for (int i = 0; i < count; i++) k.Turn(i * 4f / count).At(0, -0.01f, -radius).Box(0.16f, 0.04f, 0.145f, k.Vary(colors[ring], 0.14f), 0.02f);
        }
        // The disc ends just inside the innermost ring: for seven colours at 0.64, where the
        // stones begin at 0.6475. From eight colours on it would reach under them.
        k.Turned(colors[1], 0, (1.62f - colors.Length * 0.14f, 0.02f), (0, 0.021f));
    }

    /// <summary>Evenly over a ring, as the seeds of a sunflower lie.</summary>
    private static void Strew(Kit k, int count, float from, float to, Action<Kit> thing)
    {
        // A step of 1.5279 quarter turns is the golden angle, about 137.5 degrees, so no spokes
        // form. Interpolating the squares of the radii gives each thing the same area, and the
        // added half keeps the first and last off the borders: from 0.5 to 1.72 with 170 things,
        // they lie at 0.508 and 1.718.
        for (int i = 0; i < count; i++) thing(k.Turn(i * 1.5279f).At(0, 0, -MathF.Sqrt(float.Lerp(from * from, to * to, (i + 0.5f) / count))));
    }

    private static void GuestBook(Kit k)
    {
        k.At(-0.12f, 0, 0.12f).Size(1.25f).Scarecrow();
        k.At(0.24f, 0, -0.2f).Box(0.05f, 0.3f, 0.05f, Timber, 0.012f);
        // Rests on top of the post, which is 0.3 high at the same spot.
        k.At(0.24f, 0.3f, -0.2f).Turn(0.4f).Nod(-32).Book(0.24f);
        for (int i = 0; i < 7; i++) k.At(k.Random(-0.3f, 0.3f), 0, k.Random(-0.28f, 0.28f)).Grass(0.18f, 8);
    }

    private static void Signpost(Kit k)
    {
        k.Rock(0.16f, Stone);
        k.At(0.14f, 0, -0.1f).Rock(0.1f, Stone);
        k.Box(0.07f, 1.0f, 0.07f, Timber, 0.02f);
        GreatPretzel(k.At(0, 0.98f, 0).Size(0.42f));
        for (int i = 0; i < 4; i++)
        {
            // All four arms say the same.
            var arm = k.At(0, 0.88f - i * 0.13f, 0).Turn(0.5f + i % 2 * 2 + (i / 2 - 0.5f) * 0.7f).At(0, 0, -0.045f);
            arm.Plate([new(-0.06f, -0.045f), new(0.30f, -0.045f), new(0.38f, 0), new(0.30f, 0.045f), new(-0.06f, 0.045f)], 0.028f, new[] { Coral, Sky, Straw, Teal }[i], 0.008f);
            for (int n = 0; n < 5; n++) arm.At(0.06f + n * 0.05f, -0.02f, -0.014f).Box(0.026f, 0.04f, 0.04f, White, 0.002f);
        }
        k.At(-0.24f, 0, -0.22f).Basket(0.1f, 0xD98A3C, 0.5f);
        k.At(0.28f, 0, 0.15f).Grass();
    }

    private static void PlanningOak(Kit k)
    {
        k.At(0, 0, 0.15f).Size(1.25f, 1, 1.25f).RoundTree(1.45f, 0x6FA83A);
        // Steps wind round the trunk, whose middle is at z = 0.15, about 30 degrees and 0.085
        // higher each time. The factor 0.64 is close to 2 / pi and turns radians into quarter
        // turns, so that every step faces outwards.
        for (int i = 0; i < 11; i++) { float a = i * 0.52f - 0.9f; k.At(MathF.Sin(a) * 0.28f, 0.1f + i * 0.085f, 0.15f - MathF.Cos(a) * 0.28f).Turn(a * 0.64f).Box(0.2f, 0.035f, 0.16f, k.Vary(Plank), 0.01f); }
        // It grew a house, in case somebody should need one.
        var house = k.At(0.3f, 1.22f, -0.32f);
        house.Box(0.74f, 0.05f, 0.74f, Plank, 0.015f);
        // Stands at 0.05, the thickness of the platform. The walls are 0.25 from the middle, so
        // the door and the side window are set at 0.26.
        house.At(0, 0.05f, 0).House(0.5f, 0.5f, 0.34f, 0.36f, Plaster, Red);
        house.At(0, 0.05f, -0.26f).Door(0.17f, 0.26f, Sky);
        house.Turn(1).At(0, 0.15f, -0.26f).Window(0.14f, 0.16f);
        // Stands right before the platform's front edge at -0.69 and reaches 1.26, just short of
        // its upper side at 1.27.
        k.At(0.3f, 0, -0.7f).Ladder(1.26f);
        k.At(0.62f, 0, 0.1f).Umbrella(0.26f, 0.42f, Sky, White, 10);
        for (int i = 0; i < 6; i++)
        {
            // The remainder gives the column and the division the row: two rows of three.
            var nut = k.At(-0.65f + i % 3 * 0.13f, 0.05f, -0.5f + i / 3 * 0.14f);
            nut.Ball(0.05f, 0.06f, 0.05f, 0xC98B4E, 7);
            nut.At(0, 0.035f, 0).Ball(0.056f, 0.03f, 0.056f, DarkTimber, 7);
        }
        k.At(-0.2f, 0, -0.7f).Turn(0.2f).Book(0.15f);
    }

    private static void Puddle(Kit k, float rx, float rz)
    {
        k.At(0, 0.004f, 0).Yard(rx * 2.15f, rz * 2.15f, 0x9A8A5A);
        // Here v = 0 is the wavy shore and v = 1 the middle, the reverse of a sheet that grows
        // outwards. The water has to stay above the ground patch at 0.004, or the patch would
        // cover it.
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
        // The ducks float at 0.025, just above the water's 0.022.
        foreach (var (x, z) in new[] { (-0.35f, -0.3f), (0.02f, -0.48f), (-0.55f, -0.02f) }) k.At(x, 0.025f, z).Size(0.55f).Moves("paddle-duck-yellow");
        k.At(0.5f, 0.02f, -0.12f).Turn(1).Size(0.75f).Jetty(0.6f);
        var master = k.At(0.45f, 0.13f, -0.12f).Turn(0.4f).Size(2.8f);
        master.Duck(White);
        // Placed in the duck's own frame, so that cap and peak keep their fit when the duck is
        // turned or enlarged.
        master.At(0, 0.185f, -0.05f).Turned(Navy, 0.006f, (0, 0), (0.05f, 0), (0.056f, 0.03f), (0, 0.036f));
        master.At(0, 0.185f, -0.092f).Ball(0.035f, 0.006f, 0.022f, DarkTimber, 6);
        var light = k.At(-0.42f, 0, 0.55f);
        light.Boulder(0.34f, 0.2f, 0.34f);
        // Each section is 0.28 high and ends with the radius at which the next begins, 0.25 after
        // 0.27, so the tower tapers without a ledge. Five of them from 0.1 reach 1.5, where the
        // lamp room is set.
        for (int i = 0; i < 5; i++) light.At(0, 0.1f + i * 0.28f, 0).Turned(i % 2 == 0 ? White : Sky, 0.004f, (0.27f - i * 0.02f, 0), (0.25f - i * 0.02f, 0.28f), (0, 0.28f));
        light.Turn(0.5f).At(0, 0.14f, -0.26f).Door(0.15f, 0.24f, Coral);
        light.At(0, 1.5f, 0).LampRoom(0.2f, Straw);
        k.At(0.7f, 0, 0.6f).Flag(Coral, 0.3f, 0.95f);
        k.Pennants(new(-0.3f, 1.45f, 0.55f), new(0.7f, 0.7f, 0.6f), Coral, White, Straw);
        for (int i = 0; i < 5; i++) k.At(0.1f + k.Random(0, 0.4f), 0, 0.62f + k.Random(0, 0.15f)).Reed(k.Random(0.3f, 0.45f));
    }

    private static void ColdOven(Kit k)
    {
        // Only what is drawn through this frame is worn: the oven, the wall and the fallen stones.
        // Chimney, table, bird and plants use k and stay as they are.
        var old = k.Worn(0.35f);
        old.At(0.05f, 0, 0.25f).Size(1.85f).Oven(1, 0xCFA98E, fire: false);
        old.At(-0.62f, 0, 0.3f).Masonry(0.2f, 0.75f, 0.9f, Stone, 0.17f, 0.8f);
        for (int i = 0; i < 8; i++) old.At(k.Random(-0.8f, 0.75f), 0, k.Random(-0.75f, -0.4f)).Turn(k.Random(0, 4)).Box(0.16f, 0.07f, 0.1f, k.Vary(Stone), 0.02f);
        // The four pieces are 0.31 high but only 0.3 apart, so they overlap a little while the
        // small shifts and turns make the chimney crooked. Its top is at 2.06, and the nest sits
        // there at 2.05.
        for (int i = 0; i < 4; i++) k.At(0.05f + i % 2 * 0.025f, 0.85f + i * 0.3f, 0.4f).Turn(i * 0.06f).Masonry(0.36f - i * 0.02f, 0.31f, 0.36f - i * 0.02f, 0xC9644A, 0.12f);
        k.At(0.07f, 2.05f, 0.4f).Basket(0.24f, Straw, 0.3f);
        k.At(0.07f, 2.3f, 0.4f).Turn(0.4f).Size(1.1f).Bird(White);
        k.At(0.05f, 0.12f, -0.52f).Box(0.5f, 0.04f, 0.5f, Plank, 0.015f);
        k.At(0.05f, 0, -0.52f).Box(0.3f, 0.12f, 0.3f, Timber);
        k.At(0.05f, 0.16f, -0.54f).Loaf(0.2f);
        k.At(0.12f, 0.15f, 0.4f).Ivy(0.5f, 0.6f);
        k.At(0.72f, 0, 0.2f).Bush(0.6f);
        k.At(-0.5f, 0, -0.55f).Grass(0.2f, 9);
    }

    private static void Maze(Kit k)
    {
        // The first string is the back of the maze and the last the front, since z is (4 - row) *
        // 0.3. The loops count to 9, so a shorter string would fail with an index out of range.
        // The opening in the last row lies at x = 0 and z = -1.2, where the rose arch stands.
        string[] plan = ["#########", "#.....#.#", "#.###.#.#", "#.#...#.#", "#.#.###.#", "#.#.....#", "#.#####.#", "#.......#", "####.####"];
        Paint green = 0x5FA84A;
        for (int row = 0; row < 9; row++)
            for (int column = 0; column < 9; column++)
                if (plan[row][column] == '#') k.At((column - 4) * 0.3f, 0, (4 - row) * 0.3f).Hedge(0.31f, 0.32f, 0.31f, green);
        var lookout = k.At(-0.15f, 0, 0.15f);
        // A quarter turn for each side repeats one corner post, one railing and one brace round
        // the tower. The posts end at 1.85, the height of the roof.
        for (int side = 0; side < 4; side++)
        {
            lookout.Turn(side).At(0.36f, 0, -0.36f).Box(0.08f, 1.85f, 0.08f, Cream);
            lookout.Turn(side).At(0, 1.15f, -0.44f).Fence(0.88f, 0.22f, Cream);
            lookout.Turn(side).At(-0.34f, 0.35f, -0.36f).Lean(-43).Box(0.05f, 1, 0.05f, Cream);
        }
        lookout.At(0, 1.1f, 0).Box(0.95f, 0.06f, 0.95f, Plank);
        lookout.At(0, 1.85f, 0).HipRoof(0.95f, 0.95f, 0.62f, 0.44f, Coral);
        lookout.At(0, 2.42f, 0).Flag(Straw, 0.4f, 0.45f);
        lookout.Turn(1).At(0, 0, -0.68f).Nod(10).Ladder(1.2f, 0.2f);
        foreach (int side in new[] { -1, 1 }) k.At(side * 1.2f, 0.1f, side * 1.2f).Size(1.7f).Topiary(2);
        k.At(0, 0, -1.2f).Size(1.1f).RoseArch(0.5f, 0.8f, 0.2f);
        // The gardener left his hat behind.
        k.At(0, 0, 0.3f).Turned(Straw, 0.01f, (0.13f, 0), (0.13f, 0.015f), (0.07f, 0.02f), (0.06f, 0.1f), (0, 0.11f));
        k.At(0.02f, 0, -1.32f).Shovel();
    }

    private static void HatTree(Kit k)
    {
        k.RoundTree(1.2f, 0x8FBF4A);
        Paint[] colors = [Red, Sky, Straw, Purple, Teal, Coral, White, Pink, 0x5A4A5E];
        for (int i = 0; i < 13; i++)
        {
            // Adding 0.37 and keeping the fraction scatters the heights: 0, 0.37, 0.74, 0.11, 0.48
            // and so on. Higher hats are then placed closer to the trunk, as the crown narrows.
            float a = i * 0.52f - 1.4f, y = i * 0.37f % 1;
            k.At(MathF.Sin(a) * (0.62f - 0.25f * y), 0.85f + 0.75f * y, -MathF.Cos(a) * (0.6f - 0.2f * y)).Turn(a * 0.6f).Nod(-22).Size(1.35f).Turned(colors[i % 9], 0.01f, (0, -0.02f), (0.13f, -0.01f), (0.125f, 0.012f), (0.075f, 0.02f), (0.065f, 0.10f), (0, 0.11f));
        }
        // The best one it wears itself.
        var best = k.At(0, 1.72f, 0.03f).Turn(0.5f).Lean(-12);
        best.Turned(0x6A4AB0, 0.02f, (0, 0), (0.46f, 0.02f), (0.47f, 0.06f), (0.25f, 0.06f), (0.29f, 0.55f), (0, 0.55f));
        // The band's upper edge is 0.275 wide where the crown measures about 0.26, so it stays
        // outside the hat.
        best.Turned(Straw, 0.01f, (0.26f, 0.06f), (0.275f, 0.2f), (0.2f, 0.2f));
        best.At(0.27f, 0.42f, -0.1f).Lean(-20).Ball(0.07f, 0.3f, 0.025f, Coral);
        k.At(0.3f, 0, -0.3f).Turned(0x5A4A5E, 0.01f, (0.12f, 0), (0.12f, 0.012f), (0.07f, 0.02f), (0.07f, 0.15f), (0, 0.15f));
    }

    private static void BellMould(Kit k)
    {
        k.Yard(1.9f, 1.9f, 0xB99878);
        var mould = k.At(0, 0.02f, 0.15f);
        // The profile climbs the outside and then turns back down inside the rim, which leaves the
        // mould open at the top.
        mould.Turned(0xB9785A, 0.03f, (0.42f, 0), (0.58f, 0.2f), (0.72f, 0.52f), (0.72f, 0.6f), (0.62f, 0.6f), (0.6f, 0.5f));
        // The disc is wider than the inner wall, 0.63 against 0.6, so its edge disappears in the
        // wall and leaves no gap.
        mould.At(0, 0.5f, 0).Turned(new Paint(0x6FB89A, 0.8f), 0, (0.63f, 0), (0, 0.001f));
        for (int i = 0; i < 8; i++) mould.Turn(i / 2f).At(0, 0.02f, -0.52f).Nod(-14).Box(0.07f, 0.56f, 0.06f, k.Vary(Timber), 0.015f);
        mould.At(0, 0.36f, 0).Turned(Iron, 0.006f, (0.6f, 0), (0.7f, 0.003f), (0.715f, 0.05f), (0.6f, 0.054f));
        // The three frogs at 0.51 sit on the filling, the two at 0.62 on the rim. Their distances
        // from the middle, about 0.65 and 0.63, match the rim's.
        foreach (var (x, y, z, turn) in new[] { (-0.2f, 0.51f, -0.2f, 0.3f), (0.25f, 0.51f, -0.1f, 0.8f), (0.02f, 0.51f, 0.22f, 0.5f), (0.5f, 0.62f, -0.42f, 0.6f), (-0.62f, 0.62f, -0.1f, 0.2f) }) mould.At(x, y, z).Turn(turn).Size(1.6f).Frog(k.Pick<Paint>(0x6CC04A, 0x4FA86A, 0xA8C84A));
        // The first try still hangs above it.
        var gantry = k.At(-0.12f, 0, 0.27f).Turn(0.5f);
        foreach (int side in new[] { -1, 1 })
        {
            gantry.At(side * 0.86f, 0, 0).Box(0.13f, 2.05f, 0.13f, k.Vary(Timber), 0.025f);
            gantry.At(side * 0.86f, 1.6f, 0).Lean(side * 45).Box(0.08f, 0.55f, 0.08f, k.Vary(Timber));
        }
        gantry.At(0, 1.98f, 0).Box(2.05f, 0.14f, 0.17f, k.Vary(Plank), 0.025f);
        gantry.At(0, 1.12f, 0).Bell(0.9f, Brass);
        gantry.At(0.4f, 2.12f, 0).Size(2.2f).Frog();
        k.At(0.62f, 0, -0.72f).Turn(0.5f).Size(1.6f).Frog();
        k.At(-0.72f, 0, -0.62f).Crate(0.24f, 0xE0A050);
    }

    private static void Chess(Kit k)
    {
        const int Fields = 6;
        for (int i = 0; i < Fields; i++)
            for (int j = 0; j < Fields; j++)
                k.At((i - 2.5f) * 0.44f, 0, (j - 2.5f) * 0.44f).Box(0.43f, 0.035f, 0.43f, k.Vary((i + j) % 2 == 0 ? Cream : Leaf.To(DeepLeaf, 0.4f), 0.05f), 0.012f);
        // Each entry is column, row, side and kind, with row 0 at the front. Kind 0 gets a round
        // head, 1 a crenellated top and 2 a golden knob.
        foreach (var (i, j, dark, kind) in new[] { (0, 0, false, 2), (2, 0, false, 1), (1, 1, false, 0), (3, 1, false, 0), (4, 0, false, 0), (3, 3, true, 0), (1, 4, true, 0), (2, 5, true, 2), (4, 5, true, 1), (5, 3, true, 0) })
        {
            Paint stone = dark ? 0x7A5A6E : 0xFFF6E4;
            // The kind also sets the size. The height grows with its square, 1.6, 2.15 and 3.8,
            // while the width grows evenly, 1.5, 1.75 and 2, so the tallest piece is also the most
            // slender.
            var piece = k.At((i - 2.5f) * 0.44f, 0.035f, (j - 2.5f) * 0.44f).Size(1.5f + kind * 0.25f, 1.6f + kind * kind * 0.55f, 1.5f + kind * 0.25f);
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
            // The angle 0.8 radians points towards the viewer. Measured from there, the cosine
            // makes the near stones low and the far ones high, up to about 1.95 for numbers 4 and
            // 5.
            float a = i * MathF.Tau / 9 + 0.8f, high = 1.25f - 0.75f * MathF.Cos(a - 0.8f);
            // Leaves out the stone right before the viewer, so the circle can be seen into.
            if (i == 0) continue;
            k.At(MathF.Sin(a) * 1.15f, 0, -MathF.Cos(a) * 1.15f).Turn(a * 0.64f + k.Random(-0.1f, 0.1f)).Lean(k.Random(-3, 3)).Box(0.42f, high, 0.28f, k.Vary(0xC4B4B4, 0.16f), 0.08f);
            // The second turn undoes the first and adds a half, so the ivy hangs on the side that
            // faces the viewer wherever its stone stands.
            if (i % 3 == 1) k.Turn(a * 2 / MathF.PI).At(0, 0, -1.15f).Turn(0.5f - a * 2 / MathF.PI).At(0, 0, -0.24f).Ivy(0.3f, high * 0.7f);
            // The lintel rests on stones 4 and 5, which stand at about 206 and 246 degrees.
            // Halfway between them is 226, or 2.51 quarter turns, and 1.08 is the distance to the
            // middle of the line that joins them.
            if (i == 4) k.Turn(2.51f).At(0, high - 0.03f, -1.08f).Box(1.45f, 0.3f, 0.38f, k.Vary(0xB9A7A0, 0.12f), 0.07f);
        }
        k.At(0, 0, 0.1f).Turned(0xC4BEC0, 0.03f, (0.3f, 0), (0.28f, 0.16f), (0, 0.17f));
        foreach (var (x, z, turn) in new[] { (-0.55f, 0.1f, 3.1f), (0.5f, 0.35f, 2.6f), (-0.2f, 0.65f, 0.3f) }) k.At(x, 0, z).Turn(turn).Size(1.2f).Sheep();
        k.At(0.55f, 0, -0.55f).Size(0.9f).Moves("graze-sheep-white");
        // The height of 0.17 is the top of the flat stone, so this sheep lies or stands on it.
        var chair = k.At(0, 0.17f, 0.1f).Turn(0.5f).Size(1.2f);
        chair.Sheep(0x8A7A78);
        for (int i = 0; i < 7; i++) k.At(k.Random(-1.2f, 1.2f), 0, k.Random(-1.2f, 1.2f)).Grass();
    }

    private static void EchoSteps(Kit k)
    {
        // The rows open towards the viewer.
        var bowl = k.At(0.12f, 0, -0.12f);
        for (int n = 0; n < 13; n++)
        {
            // Thirteen sectors of 18 degrees run from 1.3 to 3.7 quarter turns, which leaves the
            // gap round 0.5, where the viewer is.
            var sector = bowl.Turn(1.3f + n * 0.2f);
            // Each row is further out, higher and wider than the one before. The widths, 0.165 to
            // 0.309, slightly exceed what 18 degrees need at that distance, so the sectors join.
            for (int i = 0; i < 4; i++) sector.At(0, 0, -0.45f - i * 0.15f).Box(0.165f + i * 0.048f, 0.12f + i * 0.15f, 0.16f, k.Vary(i % 2 == 0 ? Cream : 0xDDB48E, 0.1f), 0.02f);
            // Pillars stand on the last row, at 0.12 + 3 * 0.15 = 0.57, in every second sector and
            // end at 1.29. The beams at 1.28 are laid in every sector and so bridge the ones
            // without a pillar.
            if (n % 2 == 0) sector.At(0, 0.57f, -0.92f).Turned(White, 0.01f, (0.085f, 0), (0.06f, 0.06f), (0.05f, 0.66f), (0.085f, 0.72f), (0, 0.72f));
            if (n % 4 == 2) sector.At(0, 1.4f, -0.92f).Flag(Coral, 0.3f, 0.32f);
            sector.At(0, 1.28f, -0.92f).Box(0.33f, 0.13f, 0.19f, k.Vary(Cream), 0.02f);
        }
        bowl.Turned(Coral.To(Timber, 0.3f), 0.015f, (0.36f, 0), (0.36f, 0.06f), (0, 0.06f));
        // A shout gets an answer, though not today.
        var horn = bowl.At(0, 0.06f, 0).Turn(3.6f).Size(2.3f);
        horn.Box(0.05f, 0.3f, 0.05f, Timber, 0.012f);
        horn.At(0, 0.32f, 0.12f).Nod(-78).Turned(Brass, 0.01f, (0.02f, 0), (0.04f, 0.2f), (0.14f, 0.36f), (0.12f, 0.36f), (0.03f, 0.2f));
        k.At(0.72f, 0, -0.65f).Bush(0.5f, Leaf, Pink, White);
    }

    private static void GiantsPicnic(Kit k)
    {
        // Noise lifts the cloth into small folds. The factor 7.99 rather than 8 keeps the far
        // edge, where u or v is 1, in the eighth check instead of opening a ninth.
        k.At(-0.1f, 0.01f, 0.05f).Sheet((u, v) => new((u - 0.5f) * 2.5f, 0.01f + 0.03f * Noise.Smooth(new(u * 8, 0, v * 8)), (v - 0.5f) * 2.3f), 40, 40, Sky, (u, v) => ((int)(u * 7.99f) + (int)(v * 7.99f)) % 2 == 0 ? Sky : White);
        k.At(-0.3f, 0.04f, 0.35f).Turned(White with { Gloss = 0.5f }, 0.03f, (0.45f, 0), (0.82f, 0.1f), (0.8f, 0.13f), (0.45f, 0.05f), (0, 0.05f));
        GreatCheese(k.At(-0.3f, 0.08f, 0.35f), 0.6f);
        Paint silver = new(0xD8DEEA, 0.8f);
        // The fork is modelled flat along z, handle at negative and prongs at positive z, and
        // Nod(90) then stands it upright.
        var fork = k.At(-0.5f, 1.35f, 0.55f).Turn(0.5f).Lean(-10).Nod(90).Size(1.15f);
        fork.Rope(silver, 0.05f, 0.06f, new(0, 0, -1.15f), new(0, 0.03f, -0.5f), new(0, 0, 0.25f));
        fork.At(0, -0.02f, 0.42f).Box(0.34f, 0.06f, 0.28f, silver, 0.03f);
        for (int i = 0; i < 4; i++) fork.Rope(silver, 0.032f, 0.016f, new((i - 1.5f) * 0.095f, 0.01f, 0.5f), new((i - 1.5f) * 0.1f, 0, 0.8f), new((i - 1.5f) * 0.1f, 0.05f, 1.08f));
        GreatApple(k.At(0.75f, 0.02f, 0.55f), 0.42f);
        k.At(0.72f, 0.02f, -0.4f).Turn(0.8f).Loaf(0.3f);
        k.At(-0.85f, 0.02f, -0.75f).Size(3.4f).Bucket(Red, 0.07f);
        k.At(0.15f, 0, -0.85f).Turn(0.4f).Size(0.85f).Person(new(Red, 0x8A4A22, Straw), Pose.Attention(0.2f));
    }

    private static void BoatBeds(Kit k)
    {
        foreach (var (x, z, turn, paint) in new[] { (-0.45f, 0.15f, 0.12f, Coral), (0.35f, 0.3f, -0.1f, Sky), (0.1f, -0.55f, 1.1f, Straw) })
        {
            var boat = k.At(x, 0, z).Turn(turn);
            boat.Rowboat(paint);
            // Only the two boats at the back carry a mast and sail; the third lies in front and
            // would otherwise hide the flowers behind it. Both heights depend on x, giving masts
            // of 1.58 and 2.06.
            if (z > 0)
            {
                boat.At(0, 0.1f, 0.1f).Flag(paint, 0.3f, 1.85f + x * 0.6f);
                Sail(boat.At(0, 0.45f, 0.1f), 0.72f, 1.1f + x * 0.6f, paint);
            }
            boat.At(0, 0.1f, 0).Ball(0.16f, 0.06f, 0.36f, Soil, 9);
            // The flowers stand in a row from -0.33 to 0.33, inside the bed of soil that reaches
            // 0.36 each way.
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
            // The pier's front is at -0.275, so the banner hangs just before it.
            pier.At(0, 1.25f, -0.29f).Banner(Sky, 0.22f, 0.62f);
            pier.At(0, 1.75f, 0).Box(0.6f, 0.07f, 0.65f, Stone);
            pier.At(0, 1.84f, 0).LampRoom(0.25f, Coral);
        }
        // Nine stones fan out from -80 to 80 degrees round a point at 0.82. Leaning first and then
        // moving up by 0.42 puts each on the arc and points it away from the middle; in the other
        // order they would merely tilt in a heap.
        for (int i = 0; i < 9; i++) k.At(0, 0.82f, 0.25f).Lean(i * 20 - 80).At(0, 0.42f, 0).Box(0.19f, 0.2f, 0.44f, k.Vary(Stone), 0.025f);
        k.At(0, 1.32f, 0.25f).Masonry(0.9f, 0.28f, 0.4f, CastleStone, 0.18f, 0.8f);
        // Stands on the upper edge of the crossing, 1.32 + 0.28.
        k.At(0, 1.6f, 0.25f).Flag(Sky, 0.5f, 1.35f);
        k.At(0, 1.6f, 0.12f).Anchor(0.6f);
        k.At(0, 1.12f, 0.25f).Bell(0.16f);
        k.At(-0.55f, 0, -0.5f).Turn(0.1f).Seat(0.5f, Sky);
        k.At(0.55f, 0, -0.45f).Crate(0.26f, 0x8FB8D8);
        k.At(0.8f, 0, -0.3f).Barrel();
        k.Pennants(new(-0.68f, 1.7f, -0.05f), new(0.68f, 1.7f, -0.05f), Coral, White, Sky, Straw);
    }
}
