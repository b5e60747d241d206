/*
 * Draws the workshops, each for a given level. A method builds its ground floor and yard first,
 * leaves early once the wanted level is reached, and otherwise adds storeys, windows and goods, so
 * a higher level keeps most of what the lower one showed. Roof and sign hang on a height chosen at
 * the top, which has to equal the storeys put beneath them. Most of the signs on the roofs come
 * from the Great methods and CooksHat, given a kit moved to the right spot. House parts are placed
 * relative to the house and yard goods relative to the plot.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>The workshops beside bakery and mill. The place of the worker before each stays free on all levels.</summary>
internal static partial class Catalog
{
    /// <summary>A barrel on its side, and later a house on top of it.</summary>
    private static void Press(Kit k, int level)
    {
        // Cask, doors and upper house hang on this one point, so the building can be moved as a
        // whole without touching the press in front.
        var cask = k.At(-0.32f, 0, 0.32f);
        foreach (float z in new[] { -0.35f, 0.35f }) cask.At(0, 0, z).Masonry(1.1f, 0.24f, 0.2f, Stone);
        // Nodding by 90 lays the vat along z. It starts at -0.58 and is 1.16 long, so it ends up
        // centred, resting on the two stone cradles at -0.35 and 0.35.
        cask.At(0, 0.56f, -0.58f).Nod(90).Vat(0.62f, 1.16f, Plank, Iron);
        cask.At(0, 0.06f, -0.56f).Door(0.3f, 0.5f, Red);
        cask.At(0, 0.8f, -0.56f).RoundWindow(0.1f);
        cask.Turn(1).At(0, 0.42f, -0.61f).Window(0.2f, 0.26f, null, true);
        // This has to follow the roof built next. At level 1 that ends at 1.02 + 0.42 = 1.44, and
        // the apple is set slightly lower so that it sits on the ridge without a gap.
        float ridge = level == 1 ? 1.42f : 2.08f;
        if (level == 1) cask.At(0, 1.02f, 0).GableRoof(0.8f, 1.0f, 0.42f, Sky);
        else
        {
            cask.At(0, 1.0f, 0).Turn(1).House(1.0f, 1.1f, 0.5f, 0.6f, 0xFFE9C4, Blue, true, 0);
            // The upper house measures 1.0 by 1.1, so its front wall is 0.5 away and its side wall
            // 0.55. The side term moves the window out by that difference.
            for (int side = 0; side < 2; side++) cask.Turn(side).At(0, 1.12f, -0.51f - side * 0.05f).Window(0.24f, 0.26f, Red, true);
        }
        GreatApple(cask.At(0, ridge - 0.06f, 0), level == 1 ? 0.3f : 0.38f);
        // The press itself: apples above, juice below.
        var press = k.At(0.42f, 0, -0.55f);
        press.Box(0.6f, 0.1f, 0.5f, k.Vary(Timber));
        foreach (float x in new[] { -0.26f, 0.26f }) press.At(x, 0.1f, 0).Box(0.085f, 0.85f, 0.1f, k.Vary(Timber));
        press.At(0, 0.86f, 0).Box(0.68f, 0.11f, 0.13f, k.Vary(Timber));
        // The parts stack up: the barrel ends at 0.12 + 0.3 = 0.42, where the apples lie, the lid
        // presses on them at 0.48, and the screw runs from 0.5 through the beam to the handle.
        press.At(0, 0.12f, 0).Barrel(0.17f, 0.3f, Red);
        // Steps of 2.4 radians scatter the apples round a ring without two of them falling on the
        // same place.
        for (int i = 0; i < 9; i++) press.At(MathF.Cos(i * 2.4f) * 0.1f, 0.42f, MathF.Sin(i * 2.4f) * 0.1f).Ball(0.048f, k.Vary(Red), 6);
        press.At(0, 0.48f, 0).Turned(Plank, 0.01f, (0, 0), (0.15f, 0), (0.15f, 0.05f), (0, 0.05f));
        press.At(0, 0.5f, 0).Turned(Iron, 0.01f, (0.035f, 0), (0.035f, 0.55f), (0, 0.55f));
        press.At(0, 1.02f, 0).Turn(0.4f).Box(0.5f, 0.035f, 0.035f, Iron, 0.01f);
        press.At(0, 0, -0.34f).Bucket(Orange, 0.07f);
        k.At(-0.2f, 0, -0.62f).Crate(0.24f, Red);
        k.At(-0.52f, 0, -0.72f).Basket(0.12f, Leaf.To(Straw, 0.4f));
        // Levels above 1 share what follows.
        if (level == 1) return;

        k.At(0.66f, 0, 0.6f).Vat(0.27f, 0.6f, Plank, Iron);
        // The smaller vat stands on the larger, whose height is 0.6.
        k.At(0.66f, 0.6f, 0.6f).Vat(0.21f, 0.42f, Plank, Iron);
        k.At(0.84f, 0, 0.1f).Barrel(0.12f, 0.3f);
        k.At(-0.86f, 0, -0.72f).Bush(0.45f, Leaf, Red, White);
    }

    /// <summary>The castle's kitchen: a vault with a pot for a chimney. Its ladle is longer than the door.</summary>
    private static void Kitchen(Kit k, int level)
    {
        Paint wall = 0xF6DDBB;
        var hall = k.At(-0.2f, 0, 0.4f);
        // The upper value is the wall of 0.75 plus the storey of 0.45 added below; change one and
        // the roof floats or sinks.
        float height = level == 1 ? 0.75f : 1.2f;
        hall.Masonry(2.2f, 0.75f, 1.5f, wall, 0.2f, 0.35f);
        if (level > 1) hall.At(0, 0.75f, 0).Storey(2.2f, 1.5f, 0.45f, Cream);
        // Turned by a quarter, the vault takes depth before width, the reverse of the walls
        // beneath it.
        hall.At(0, height, 0).Turn(1).VaultRoof(1.5f, 2.2f, 0.72f, wall, level == 2 ? Sky : Navy, level == 3 ? Gold : Timber);
        hall.At(-0.35f, 0, -0.76f).Door(0.46f, 0.62f, Orange);
        foreach (float x in new[] { 0.3f, 0.8f }) hall.At(x, 0.24f, -0.76f).Window(0.26f, 0.34f, Orange, true);
        // From here z points out of the gable end: half of the width 2.2 is 1.1, and 0.02 more
        // keeps the windows clear of the wall.
        var side = hall.Turn(1).At(0, 0, -1.12f);
        foreach (float x in new[] { -0.4f, 0.4f }) side.At(x, 0.28f, 0).Window(0.24f, 0.34f, Orange, true);
        side.At(0, height + 0.28f, 0.01f).RoundWindow(0.19f);
        // At level 3 the hearth moves right, as the tower takes up the left part of the roof.
        var hearth = hall.At(level < 3 ? 0 : 0.55f, height + 0.5f, 0);
        hearth.Masonry(0.62f, 0.32f, 0.62f, Stone.To(Red, 0.3f), 0.14f, 1);
        hearth.At(0, 0.22f, 0).Cauldron(0.42f, 0xF0A040);
        hearth.At(0.1f, 0.6f, 0.05f).Turn(0.5f).Lean(-22).Ladle(0.85f);
        hall.At(-0.75f, height + 0.3f, 0.45f).Chimney(0.6f, 0.25f);
        k.At(-1.22f, 0, -0.72f).Ladle(1.45f, new Paint(0xE2B04A, 0.6f));
        // Fire and pot share one place, with the pot raised by 0.06 into the flames.
        k.At(0.55f, 0, -0.95f).Campfire(0.22f);
        k.At(0.55f, 0.06f, -0.95f).Cauldron(0.24f, 0xF0A040);
        k.At(-0.2f, 0, -0.98f).Basket(0.13f, Orange);
        k.At(0.08f, 0, -1.2f).Basket(0.11f, Leaf);
        k.At(1.15f, 0, -0.5f).Crate(0.26f, Orange);
        k.At(1.2f, 0, -0.15f).Sack(0.2f);
        if (level == 1) return;

        k.At(1.18f, 0, 0.95f).Turn(1).Oven(0.85f);
        k.At(-0.85f, 0, -1.05f).Table(0.2f, 0.22f, White);
        // The loaves lie at the height of the table top and alternate in depth, so the middle one
        // is set further back.
        for (int i = 0; i < 3; i++) k.At(-0.92f + i * 0.08f, 0.25f, -1.08f + i % 2 * 0.1f).Loaf(0.05f);
        // These light the upper storey, which begins at 0.75, and so must not be drawn at level 1.
        foreach (float x in new[] { -0.7f, -0.2f, 0.3f, 0.8f }) hall.At(x, 0.85f, -0.76f).Window(0.17f, 0.22f, Orange);
        hall.At(0.55f, 0.74f, -0.76f).Awning(0.95f, 0.26f, Orange);
        if (level == 2) return;

        // The tower rises from the top of the walls at 1.2, which is right only because level 3
        // has the second storey.
        var tower = hall.At(-0.68f, 1.2f, -0.3f);
        tower.Turned(wall, 0.02f, (0.42f, 0), (0.42f, 1.05f), (0, 1.05f));
        tower.Tiles(Kit.Round(0.42f, 0.42f, 1.0f), 8, 0.18f, wall.To(Red, 0.3f), 0.025f, true, true);
        for (int face = 0; face < 2; face++) tower.Turn(face).At(0, 0.68f, -0.43f).Window(0.17f, 0.26f);
        // Slightly wider than the tower's 0.42, the hat hides the upper edge of the wall.
        CooksHat(tower.At(0, 1.02f, 0), 0.43f);
    }

    /// <summary>A shed with a roof like a saw, for the light.</summary>
    private static void Weaver(Kit k, int level)
    {
        // 1.15 is the ground floor of 0.62 plus the upper storey of 0.53.
        float height = level == 1 ? 0.62f : 1.15f;
        Paint wall = 0xFBE4D6, roof = level == 2 ? Sky : Indigo;
        var shed = k.At(-0.25f, 0, 0.3f);
        shed.Storey(1.1f, 1.2f, 0.62f, wall);
        if (level > 1) shed.At(0, 0.62f, 0).Storey(1.1f, 1.2f, 0.53f, wall);
        // Two slopes, each 0.6 deep and centred at -0.3 and 0.3, cover the depth of 1.2 exactly
        // and make the teeth of the saw.
        foreach (float z in new[] { -0.3f, 0.3f }) shed.At(0, height, z).PentRoof(1.1f, 0.6f, 0.42f, wall, roof);
        // The yarn gives way to the right at level 3 to leave room for the spools at x = -0.3.
        GreatYarn(shed.At(level < 3 ? -0.1f : 0.2f, height + 0.34f, 0.42f), 0.3f, level == 2 ? Straw : Pink);
        shed.At(-0.2f, 0, -0.61f).Door(0.26f, 0.46f, Purple);
        shed.At(0.22f, 0.24f, -0.61f).Window(0.2f, 0.26f, Purple, true);
        foreach (float x in new[] { -0.3f, 0.3f }) shed.Turn(1).At(x + 0.1f, height + 0.1f, -0.56f).RoundWindow(0.065f);
        shed.Turn(1).At(-0.3f, 0.24f, -0.56f).Window(0.22f, 0.26f, Purple, true);
        k.At(0.16f, 0, -0.74f).Washing(1.2f, 0.58f, Blue, White, Pink, Straw);
        k.At(0.62f, 0, 0.5f).Turn(1).Loom(0.6f);
        k.At(-0.72f, 0, -0.55f).Basket(0.12f, 0xF4EEDF, 0.55f);
        if (level == 1) return;

        // Vats of dye, and what comes out of them.
        foreach (var (x, z, dye) in new[] { (0.58f, -0.32f, Purple), (0.86f, -0.46f, Pink) }) k.At(x, 0, z).Barrel(0.12f, 0.2f, dye with { Gloss = 0.6f });
        Paint[] cloths = [Coral, Straw, Teal, Pink];
        // The cloths are 0.24 wide and 0.28 apart, which leaves a gap of 0.04, and they hang from
        // just under the eaves of the side wall.
        for (int i = 0; i < 4; i++) shed.Turn(1).At((i - 1.5f) * 0.28f, height - 0.03f, -0.6f).Banner(cloths[i], 0.24f, 0.56f);
        foreach (float x in new[] { -0.24f, 0.24f }) shed.At(x, 0.74f, -0.61f).Window(0.18f, 0.26f, Purple);
        if (level == 2) return;

        GreatSpool(shed.At(-0.3f, height + 0.12f, -0.22f), 0.27f, 0.85f, Coral);
        // The second spool stands on the first: 0.12 for its foot, 0.85 for its height and 0.08
        // for the upper disc make 1.05.
        GreatSpool(shed.At(-0.3f, height + 1.05f, -0.22f), 0.19f, 0.42f, Straw);
    }

    /// <summary>Round like its cheese and spotted like its cows.</summary>
    private static void Dairy(Kit k, int level)
    {
        const float Radius = 0.6f;
        Paint wall = 0xFFF8EA, blue = 0x4A8AD0, roof = level == 1 ? Sky.To(White, 0.12f) : Blue;
        float height = level == 1 ? 0.78f : 1.3f;
        var house = k.At(-0.18f, 0, 0.28f);
        // Spots are coloured point by point, hence the fine grid of 120 by 31 at level 1. Noise is
        // read on a cylinder of its own, not from u and v, so the pattern has no seam where the
        // wall closes. Its radius and height are both scaled by about 3.8, which keeps spots from
        // being stretched.
        house.Sheet(Kit.Round(Radius, Radius, height), 120, (int)(height * 40), wall, (u, v) => Noise.Smooth(Kit.Round(2.3f, 2.3f, height * 3.8f)(u, v) + new Vector3(9)) > 0.6f ? 0x4A4048 : wall);
        house.Tiles(Kit.Round(Radius + 0.02f, Radius + 0.02f, 0.16f), 2, 0.17f, Stone, 0.04f, true, true);
        house.At(0, height - 0.02f, 0).Turned(roof.To(DarkTimber, 0.6f), 0.01f, (0, 0), (0.72f, 0), (0.36f, 0.34f), (0, 0.34f));
        house.At(0, height, 0).Tiles(Kit.Round(0.74f, 0.38f, 0.34f), 4, 0.14f, roof, wrap: true);
        // The board starts at 0.32 and is 0.05 thick, so the cheese below is set at 0.37 above the
        // wall.
        house.At(0, height + 0.32f, 0).Turned(Plank, 0.015f, (0.44f, 0), (0.44f, 0.05f), (0, 0.05f));
        GreatCheese(house.At(0, height + 0.37f, 0), 0.4f);
        house.At(0, 0, -Radius + 0.01f).Door(0.3f, 0.48f, blue, Cream);
        house.Turn(0.9f).At(0, 0.28f, -Radius).Window(0.2f, 0.26f, blue, true);
        // Whole-number division makes two rows of two: i = 3 gives x = 0.82 and z = -0.54.
        for (int i = 0; i < 4; i++) k.At(0.62f + i % 2 * 0.2f, 0, -0.32f - i / 2 * 0.22f).MilkCan(0.085f);
        k.At(0.1f, 0, -0.72f).Boards(2, 0.62f, 0.3f);
        // Three cheeses lie on the boards and the last two on top of them, as i / 3 turns to 1
        // from i = 3 on.
        for (int i = 0; i < 5; i++) k.At(-0.08f + i % 3 * 0.18f, 0.09f + i / 3 * 0.08f, -0.72f).Cheese(0.085f, i % 2 == 0 ? Straw : 0xE8824A);
        k.At(-0.66f, 0, -0.68f).Churn();
        if (level == 1) return;

        foreach (float turn in new[] { 0, 0.6f }) house.Turn(turn).At(0, 0.8f, -Radius).Window(0.18f, 0.26f, blue, true);
        k.At(0.64f, 0, 0.62f).Masonry(0.6f, 0.3f, 0.6f, Stone);
        // The same small can, enlarged to a radius of about 0.29, becomes a tank on the stone base
        // that ends at 0.3.
        k.At(0.64f, 0.3f, 0.62f).Size(3.4f, 4.4f, 3.4f).MilkCan(0.085f);
    }

    /// <summary>A house of clay under a single slope, beside its kiln.</summary>
    private static void Pottery(Kit k, int level)
    {
        Paint clay = 0xE39A70, wall = 0xF2B88A, roof = level == 1 ? Navy.To(Sky, 0.4f) : Sky.To(White, 0.12f);
        // Walls are a single block here, not stacked storeys, so this one value lifts the roof,
        // the plinth and the jug together.
        float height = level == 1 ? 0.58f : 1.08f;
        var house = k.At(-0.42f, 0, 0.32f);
        house.Masonry(0.95f, height, 1.1f, wall, 0.17f, 0.3f);
        house.At(0, height, 0).PentRoof(0.95f, 1.1f, 0.42f, wall, roof);
        house.At(-0.18f, 0, -0.56f).Door(0.26f, 0.44f, Blue);
        house.At(0.22f, 0.22f, -0.56f).Window(0.17f, 0.24f, null, true);
        house.At(-0.1f, height + 0.15f, 0.2f).Masonry(0.42f, 0.26f, 0.42f, Stone, 0.14f, 1);
        // The jug stands on the stone plinth, which begins at 0.15 and is 0.26 high.
        house.At(-0.1f, height + 0.41f, 0.2f).Turn(2.5f).Jug(level == 1 ? 0.42f : 0.52f, level == 1 ? 0xD9643A : 0xF0B93A);
        k.At(0.52f, 0, 0.45f).Kiln(level == 1 ? 0.9f : 1.15f, clay);
        k.At(0.3f, 0, -0.5f).PottersWheel();
        // Four jugs fill a row, so at the higher levels three more begin a second one nearer the
        // front.
        for (int i = 0; i < (level == 1 ? 4 : 7); i++) k.At(-0.8f + i % 4 * 0.17f, 0, -0.62f - i / 4 * 0.2f).Jug(0.09f, k.Pick<Paint>(clay, 0xC95F45, 0x5C9BC8, 0xF0C27A));
        // The crate fills the corner where the second kiln stands later, which is why it is drawn
        // only at level 1, before leaving.
        if (level == 1) { k.At(0.82f, 0, -0.35f).Crate(0.2f, 0x9A7B6A); return; }

        k.At(0.76f, 0, -0.24f).Kiln(0.5f, clay.To(Red, 0.25f));
        foreach (float x in new[] { -0.2f, 0.2f }) house.At(x, 0.7f, -0.56f).Window(0.16f, 0.24f, Blue);
        house.At(0, 0.66f, -0.56f).Awning(0.8f, 0.22f, Blue);
    }

    /// <summary>A block of dark stone with an anvil on top.</summary>
    private static void Smithy(Kit k, int level)
    {
        Paint roof = level == 2 ? Sky : 0x566FA8, wall = 0xB9ACA8;
        // 1.3 is the stone floor of 0.78 plus the upper storey of 0.52.
        float height = level == 1 ? 0.78f : 1.3f;
        // The yard comes first, and what stands on it is raised by 0.04 to clear its surface.
        k.Yard(2.85f, 2.85f, 0xB7A08E);
        var house = k.At(-0.5f, 0.04f, 0.45f);
        house.Masonry(1.4f, 0.78f, 1.5f, wall, 0.22f);
        if (level > 1) house.At(0, 0.78f, 0).Storey(1.48f, 1.58f, 0.52f, Plaster);
        house.At(0, height, 0).HipRoof(1.76f, 1.86f, 0.58f, 0.5f, roof, level == 3 ? Gold : null);
        house.At(-0.25f, 0, -0.77f).Door(0.42f, 0.58f, Red);
        house.At(0.36f, 0.28f, -0.77f).Window(0.2f, 0.28f, Red, true);
        house.Turn(1).At(-0.42f, 0.28f, -0.72f).Window(0.2f, 0.28f, Red);
        // The roof peak, where either the anvil or, at level 3, the bell frame stands.
        var top = house.At(0, height + 0.62f, 0);
        if (level < 3) GreatAnvil(top.Size(1.15f), level == 1 ? Steel : Gold);
        // The forge stands in the open, for everybody to see.
        var forge = k.At(0.85f, 0.04f, 0.3f);
        forge.At(0, 0, -0.15f).Masonry(0.72f, 0.34f, 0.6f, Stone.To(Red, 0.15f), 0.13f, 1);
        forge.At(0, 0.34f, -0.2f).Embers(0.22f);
        forge.At(0, 0, 0.32f).Masonry(0.62f, 0.9f, 0.5f, Stone.To(Red, 0.4f), 0.14f, 1);
        // The chimney grows by 0.45 with each level, from 0.55 to 1.0 and 1.45, to keep up with
        // the taller house.
        forge.At(0, 0.9f, 0.32f).Chimney(0.1f + level * 0.45f, 0.38f);
        forge.At(0.02f, 0, -0.78f).Box(0.2f, 0.16f, 0.2f, Timber);
        forge.At(0.02f, 0.16f, -0.78f).Size(1.25f).Anvil();
        k.At(0.42f, 0.04f, -0.6f).Barrel(0.13f, 0.28f, Water);
        k.At(0.95f, 0.04f, -1.0f).Crate(0.26f, Iron);
        k.At(-0.95f, 0.04f, -0.75f).Logs(2, 0.07f, 0.4f);
        if (level == 1) return;

        for (int side = 0; side < 2; side++)
            foreach (float x in new[] { -0.35f, 0.35f }) house.Turn(side).At(x, 0.9f, side * 0.05f - 0.8f).Window(0.2f, 0.26f, Red);
        foreach (float x in new[] { -0.1f, 0.2f }) k.At(x, 0.04f, -1.12f).Lantern(0.5f - x * 0.1f);
        if (level == 2) return;

        // The masterpiece hangs where the whole village hears it.
        var frame = top.Turn(0.5f);
        foreach (float x in new[] { -0.48f, 0.48f }) frame.At(x, 0, 0).Box(0.11f, 0.98f, 0.13f, k.Vary(Timber));
        frame.At(0, 0.92f, 0).Box(1.2f, 0.12f, 0.16f, k.Vary(Timber));
        // Hung in the middle of the frame, the bell reaches from 0.18 to about 0.98 and so ends
        // inside the beam at 0.92 to 1.04.
        frame.At(0, 0.18f, 0).Bell(0.8f, Gold);
        frame.At(0, 1.04f, 0).Flag(Red, 0.42f);
        // With the bell on the roof, the golden anvil comes down to the yard at a smaller size.
        GreatAnvil(k.At(-0.45f, 0.04f, -0.95f).Size(0.7f), Gold);
    }

    /// <summary>A narrow house that is its own candlestick.</summary>
    private static void Chandler(Kit k, int level)
    {
        Paint wall = 0xFFD873, roof = level == 1 ? Sky.To(Indigo, 0.45f) : Navy;
        // 1.25 is the ground floor of 0.72 plus the upper storey of 0.53.
        float height = level == 1 ? 0.72f : 1.25f;
        var house = k.At(-0.25f, 0, 0.3f);
        house.Storey(0.95f, 0.95f, 0.72f, wall);
        if (level > 1) house.At(0, 0.72f, 0).Storey(1.08f, 1.08f, 0.53f, Cream);
        house.At(0, height, 0).HipRoof(1.3f, 1.3f, 0.62f, 0.5f, roof, Gold);
        house.At(-0.15f, 0, -0.49f).Door(0.28f, 0.48f, Purple);
        house.At(0.24f, 0.4f, -0.49f).RoundWindow(0.09f);
        house.Turn(1).At(0, 0.26f, -0.49f).Window(0.24f, 0.28f, Purple, true);
        // The foot of the main candle, and at higher levels also the point from which the two arms
        // spread.
        var top = house.At(0, height + 0.66f, 0);
        GreatCandle(top, 0.55f, 0.16f, 0xFFF3D8);
        k.At(0.45f, 0, -0.62f).CandleRack();
        k.At(-0.6f, 0, -0.68f).Crate(0.22f, Cream);
        k.At(-0.25f, 0, -0.8f).Skep(0.75f);
        k.At(0.62f, 0, 0.6f).Cauldron(0.22f, 0xFFE9A0);
        if (level == 1) return;

        foreach (int side in new[] { -1, 1 })
        {
            // Each arm sags and rises again to 0.6 out and -0.02 high, exactly where its candle is
            // put. Both use the same half step of Turn, or the candle would stand beside its arm.
            top.Turn(0.5f).Rope(Gold, 0.045f, 0.04f, new(0, -0.05f, 0), new(side * 0.3f, -0.22f, 0), new(side * 0.56f, -0.2f, 0), new(side * 0.6f, -0.02f, 0));
            GreatCandle(top.Turn(0.5f).At(side * 0.6f, -0.02f, 0), 0.36f, 0.115f, side < 0 ? Coral : 0xB99BF0);
        }
        // The overhanging storey is 1.08 wide, so its windows sit at 0.55 instead of the 0.49 used
        // below.
        for (int side = 0; side < 2; side++) house.Turn(side).At(0, 0.84f, -0.55f).Window(0.22f, 0.26f, Purple, true);
        for (int i = 0; i < 8; i++) k.At(0.82f + i % 2 * 0.08f, 0, -0.2f + i / 2 * 0.1f).Lavender(1);
        k.At(-0.86f, 0, -0.4f).Bush(0.5f, 0x9DB86A, 0xA88BE8, Purple);
    }
}
