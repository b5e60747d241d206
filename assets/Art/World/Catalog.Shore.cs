/*
 * Registers and draws the pieces of the coast: bluffs, boulders, beach scenes, a buoy and four
 * islets. AddShore hands each drawing to Sprites, and the bluffs and boulders reuse one method
 * with different seeds to get varied shapes. The islets are put in the "sea" room and, like the
 * buoy, go without a shadow. Drawing methods build in the Kit they are given and pass moved or
 * turned Kits to shared helpers such as Foam and Crag, so everything drawn in a tilted Kit tilts
 * along.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Where the land meets the sea, and the sights in the sea's far corners.</summary>
internal static partial class Catalog
{
    private static void AddShore()
    {
        for (int i = 0; i < 5; i++) Sprites.Add($"bluff-{i}", new(Bluff, Shadow: false, Underground: true, Outline: false, Seed: i));
        for (int i = 0; i < 3; i++)
        {
            // The lambda captures a variable, not its value. With i itself, a drawing made after
            // the loop would see 3 each time; the copy keeps 2, 3 and 4 boulders apart.
            int stones = 2 + i;
            Sprites.Add($"shore-rock-{i}", new(k => Boulders(k, stones), Seed: i));
        }
        Sprites.Add("tree-palm", new(k => { k.Palm(1.55f, 0.3f); k.Grass(0.2f, 10); }));
        Sprites.Add("shore-boat", new(k => { k.Turn(0.3f).Lean(8).Rowboat(Coral); k.At(0.45f, 0, -0.1f).Barrel(); k.At(-0.4f, 0, -0.25f).Gull(); }));
        Sprites.Add("shore-camp", new(k => { k.At(-0.1f, 0, 0.15f).Umbrella(0.42f, 0.7f, Sky, White, 8); k.At(0.1f, 0, -0.2f).Towel(Coral, Cream); k.At(0.6f, 0, 0.1f).SandCastle(); }));
        Sprites.Add("islet-wreck", new(Wreck, Shadow: false, Room: "sea"));
        Sprites.Add("islet-seals", new(SealBank, Shadow: false, Room: "sea"));
        Sprites.Add("islet-reef", new(Reef, Shadow: false, Room: "sea"));
        Sprites.Add("islet-beacon", new(Beacon, Shadow: false, Room: "sea"));
        Sprites.Add("buoy", new(Buoy, Shadow: false));
    }

    /// <summary>A pillar of rock under a cap of turf. It is round, so that a row of them follows any coast.</summary>
    private static void Bluff(Kit k)
    {
        // The top of the bluff is at height 0 and the rock hangs below it. This dark core fills
        // the gaps between the slabs.
        k.At(0, -1.05f, 0).Turned(ShadyRock, 0.02f, (0.5f, 0), (0.36f, 1));
        for (int i = 0; i < 7; i++)
        {
            // Seven steps of 4/7 quarter turn, about 51 degrees, close the circle; the random part
            // of up to 13.5 degrees hides the regular spacing.
            var side = k.Turn(i * 4 / 7f + k.Random(-0.15f, 0.15f));
            float ledge = k.Random(0.42f, 0.75f);
            // The upper slab always ends at -0.09, just under the turf, and reaches 0.12 below the
            // ledge. With ledge 0.6 it spans -0.72 to -0.09 before tilting.
            side.At(0, -ledge - 0.12f, -0.3f).Turn(k.Random(-0.4f, 0.4f)).Lean(k.Random(-7, 7)).Nod(k.Random(-5, 8)).Box(k.Random(0.36f, 0.5f), ledge + 0.03f, 0.42f, k.Vary(SunnyRock.To(ShadyRock, k.Random(0, 0.25f)), 0.1f), 0.09f);
            // The lower slab stands further out and overlaps the upper one. With ledge 0.6 it
            // rises from -1.08 to between -0.66 and -0.5, so at least 0.06 is shared and no gap
            // opens.
            side.At(k.Random(-0.1f, 0.1f), -1.08f, -k.Random(0.4f, 0.5f)).Turn(k.Random(-0.5f, 0.5f)).Lean(k.Random(-9, 9)).Nod(k.Random(0, 14)).Box(k.Random(0.38f, 0.55f), 1.1f - ledge + k.Random(-0.08f, 0.08f), 0.42f, k.Vary(SunnyRock.To(ShadyRock, k.Random(0.45f, 0.7f)), 0.1f), 0.11f);
            if (k.Chance(0.5f)) side.At(k.Random(-0.2f, 0.2f), -1.02f, -0.72f).Rock(k.Random(0.1f, 0.19f), ShadyRock.To(SunnyRock, 0.2f));
            if (k.Chance(0.3f)) side.At(0.1f, 0.06f - ledge, -0.56f).Foliage(0.14f, 0.08f, 0.1f, Leaf, 0.042f);
        }
        k.At(0, -0.05f, 0).Ball(0.52f, 0.05f, 0.52f, Lawn.To(0x739C44, 0.5f), 14);
        for (int i = 0; i < 20; i++) k.Turn(i * 0.2f).At(0, -k.Random(0.06f, 0.1f), -k.Random(0.42f, 0.49f)).Ball(0.11f, k.Random(0.055f, 0.09f), 0.11f, k.Vary(Lawn.To(0x5E9A3A, 0.35f), 0.04f), 7);
        // The square root spreads the blades evenly over the disc; a plain random radius would
        // crowd them in the middle. A quarter of them then fall within half the radius, 0.28.
        for (int i = 0; i < 420; i++) k.Turn(k.Random(0, 4)).At(0, -0.025f, -0.56f * MathF.Sqrt(k.Random(0, 1))).Blade(k.Random(0.045f, 0.07f), k.Vary(Lawn, 0.07f));
    }

    private static void Boulders(Kit k, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Sizes fall off as 0.5, 0.32, 0.24 and 0.19. The largest sits in the centre, the
            // others 0.36 away, and each is sunk by a quarter of its size.
            float size = 0.5f / (1 + i * 0.55f);
            k.Turn(i * 1.3f - 1.2f).At(0, -size * 0.25f, i == 0 ? 0 : -0.36f).Turn(k.Random(0, 1)).Lean(k.Random(-16, 16)).Nod(k.Random(-12, 12))
                .Box(size * 1.15f, size * k.Random(0.9f, 1.2f), size, k.Vary(SunnyRock.To(ShadyRock, k.Random(0.15f, 0.6f)), 0.1f), size * 0.24f);
        }
    }

    /// <summary>It ran aground so long ago that a tree has come on board.</summary>
    private static void Wreck(Kit k)
    {
        // The radius swings between 0.7 and 1.25 with the angle, an oval to suit the long hull.
        Foam(k, a => 1.25f - 0.55f * MathF.Cos(a) * MathF.Cos(a));
        Crag(k.At(0.95f, 0, 0.35f), 0.5f);
        Crag(k.At(-1.15f, 0, -0.45f), 0.24f);
        var ship = k.At(0, 0.02f, 0).Lean(13).Nod(-12);
        // One side of the hull: u runs along its length, v from keel to rim. At v = 1 the rim is
        // 0.5 high amidships and 0.725 at the ends. The width narrows to almost nothing at both
        // ends, where Max keeps rounding from putting a negative number under the root and
        // yielding NaN.
        Skin hull = (u, v) => new((u - 0.5f) * 2.3f, -0.2f + v * (0.7f + 0.9f * (u - 0.5f) * (u - 0.5f)), -0.46f * MathF.Sqrt(Math.Max(0.001f, 1 - MathF.Pow(MathF.Abs(u * 2 - 1), 2.6f))) * (0.6f + 0.4f * MathF.Sqrt(Math.Max(0, v))));
        foreach (int side in new[] { -1, 1 })
        {
            // A side of -1 or 1 mirrors the hull across z. This dark skin is slightly smaller, so
            // it lies behind the planks and shows where the 0.88 chance leaves one out.
            ship.Size(1, 1, side).Sheet((u, v) => hull(u, v) * new Vector3(0.98f, 0.97f, 0.95f), 20, 6, DarkTimber);
            ship.Size(1, 1, side).Tiles(hull, 6, 0.42f, Timber.To(Plank, 0.4f), brick: true, chance: 0.88f);
            ship.Size(1, 1, side).Rope(Teal, 0.035f, 0.035f, [.. Enumerable.Range(0, 11).Select(i => hull(i / 10f, 1))]);
        }
        // The deck boards shorten with the square of their distance from the middle, from 0.84 to
        // 0.49, to stay within the tapering hull.
        for (int i = 0; i < 11; i++) ship.At((i - 5) * 0.17f, 0.38f, 0).Box(0.16f, 0.03f, 0.84f - 0.014f * (i - 5) * (i - 5), k.Vary(Plank, 0.16f), 0.01f);
        ship.Rope(Timber, 0.055f, 0.035f, new(-0.1f, 0.3f, 0), new(-0.1f, 1, 0), new(-0.1f, 1.85f, 0));
        ship.Rope(Timber, 0.028f, 0.028f, new(-0.62f, 1.5f, -0.05f), new(-0.1f, 1.56f, -0.06f), new(0.42f, 1.62f, -0.05f));
        // The sine terms are multiplied by v, so the upper edge stays straight along the yard
        // while the lower one hangs in tatters, 0.32 to 0.78 down. The colour switches at every
        // fifth of the width.
        ship.Sheet((u, v) => new(-0.58f + u * 0.96f, 1.5f + u * 0.11f - v * (0.55f + 0.13f * MathF.Sin(u * 19) + 0.1f * MathF.Sin(u * 7)), -0.08f - 0.16f * MathF.Sin(v * 2.4f)), 30, 8, Cream, (u, _) => (int)(u * 5) % 2 == 0 ? Cream : Coral);
        ship.At(-0.1f, 1.85f, 0).Gull();
        ship.At(-0.55f, 0.4f, -0.1f).Barrel();
        ship.At(0.25f, 0.4f, -0.15f).Crate(0.2f, Gold);
        // The lean of -13 counters the ship's 13, so the tree grows upright sideways although the
        // deck slants.
        ship.At(0.68f, 0.4f, 0).Lean(-13).RoundTree(0.5f);
    }

    private static void SealBank(Kit k)
    {
        Beach(k, 1.25f);
        foreach (var (x, z, turn, size, fur) in new[] { (-0.35f, 0.35f, 0.2f, 1.15f, 0x8E97AE), (0.5f, 0.05f, 0.9f, 1f, 0xA79C9A), (-0.1f, -0.5f, 0.5f, 0.68f, 0xF6F0E8) })
        {
            var (seal, skin) = (k.At(x, 0.12f, z).Turn(turn).Size(size), new Paint(fur, 0.3f));
            seal.Rope(skin, 0.17f, 0.05f, new(0, 0.12f, -0.08f), new(0, 0.1f, 0.15f), new(0.08f, 0.07f, 0.38f), new(0.16f, 0.15f, 0.52f));
            seal.At(0, 0.3f, -0.15f).Ball(0.135f, skin, 14);
            seal.At(0, 0.27f, -0.265f).Ball(0.065f, 0.045f, 0.05f, skin.To(White, 0.6f), 10);
            seal.At(0, 0.3f, -0.31f).Ball(0.02f, 0x3A2A36, 6);
            foreach (int side in new[] { -1, 1 })
            {
                seal.At(side * 0.06f, 0.35f, -0.255f).Ball(0.021f, 0x3A2A36, 6);
                seal.At(side * 0.2f, 0.03f, -0.12f).Turn(side * 0.4f).Ball(0.11f, 0.025f, 0.055f, skin, 8);
                // The tail flippers sit around the last point of the body's rope, (0.16, 0.15,
                // 0.52), and must follow it.
                seal.At(0.17f + side * 0.06f, 0.2f, 0.56f).Lean(side * 35).Ball(0.08f, 0.025f, 0.05f, skin, 8);
            }
        }
        k.At(0.35f, 0.1f, 0.75f).Grass(0.28f, 14, 0xB4C468);
        k.At(-0.85f, 0.08f, -0.1f).Rock(0.16f, ShadyRock);
        Starfish(k.At(0.55f, 0.09f, -0.6f));
    }

    private static void Reef(Kit k)
    {
        for (int i = 0; i < 9; i++)
        {
            // Nine stones run from 0.7 to 3.98 quarter turns, which leaves the ring open by about
            // 65 degrees.
            var stone = k.Turn(i * 0.41f + 0.7f).At(0, 0, -k.Random(0.75f, 1.05f));
            Foam(stone, 0.24f);
            stone.Rock(k.Random(0.22f, 0.32f), SunnyRock.To(ShadyRock, k.Random(0, 0.5f)));
            var coral = k.Pick(Coral, Pink, Purple, Orange, Teal);
            for (int n = 0; n < 7; n++)
            {
                // A turn of 1.528 is about 137.5 degrees, the golden angle, so no branch stands
                // right above another. Later branches are lower and reach further out: the last
                // ends at height 0.24, 0.192 from the middle, before scaling.
                var branch = stone.At(0, 0.12f, 0).Turn(n * 1.528f).Size(k.Random(0.7f, 1.3f));
                branch.Rope(k.Vary(coral), 0.04f, 0.028f, new(0, 0, 0), new(0, 0.12f, -0.025f * n), new(0, 0.36f - 0.02f * n, -0.032f * n));
            }
        }
    }

    private static void Beacon(Kit k)
    {
        var top = Islet(k, 0.85f, 0.5f);
        // Each ring's upper radius, 0.022 less than its lower one, is the next ring's lower
        // radius, so the tower tapers without steps. Five rings of 0.22 reach 1.1, where the lamp
        // room stands.
        for (int i = 0; i < 5; i++) top.At(0, i * 0.22f, 0.1f).Turned(i % 2 == 0 ? Cream : Red, 0.01f, (0.32f - i * 0.022f, 0), (0.298f - i * 0.022f, 0.22f), (0, 0.22f));
        top.At(0, 1.1f, 0.1f).LampRoom(0.2f, Red);
        top.At(0, 0, -0.21f).Door(0.16f, 0.28f, Sky);
        top.At(0.5f, 0, -0.1f).Bush(0.7f, Leaf, Pink, White);
        top.At(-0.5f, 0, -0.2f).Gull();
    }

    private static void Buoy(Kit k)
    {
        // The body starts at -0.02, a little below the origin. The next two sections start where
        // the one before ends, at 0.16 and 0.32; the cream one needs no closing point, since the
        // red one covers its top at the same radius.
        k.Turned(Red, 0.03f, (0.15f, -0.02f), (0.2f, 0.08f), (0.14f, 0.16f), (0, 0.16f));
        k.At(0, 0.16f, 0).Turned(Cream, 0.01f, (0.12f, 0), (0.085f, 0.16f));
        k.At(0, 0.32f, 0).Turned(Red, 0.01f, (0.085f, 0), (0.05f, 0.16f), (0, 0.16f));
        k.At(0, 0.53f, 0).Ball(0.06f, Glass, 8);
    }
}
