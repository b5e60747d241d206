/*
 * Fills the sprite catalogue with garden ornaments, small ones through AddOrnaments and large ones
 * through AddShowpieces. Short drawings are written in place as lambdas, longer ones have a method
 * that builds the picture from a Kit, moved by At, Turn and Size, with the front towards negative
 * z and Turn in quarter turns. What moves is left out of the fixed drawing, which only marks the
 * spot with Moves and a name. For the kites and the falling water of the fountain, AddShowpieces
 * registers that name too, and both sides must spell it alike. The Kites array is shared by the
 * stand and the frames, so its order gives the numbers in their names.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What is useless and beautiful.</summary>
internal static partial class Catalog
{
    /// <summary>
    /// Place and two colours of each kite. The position in this array plus one is the number in its
    /// name, "kite-1" to "kite-4"; both the stand and the frames are made by going through it, so a
    /// new entry needs no other change.
    /// </summary>
    private static readonly (Vector3 At, Paint First, Paint Second)[] Kites =
        [(new(-0.65f, 1.4f, 0.1f), Red, Straw), (new(0.05f, 1.9f, 0.1f), Sky, White), (new(0.65f, 1.4f, 0.3f), Leaf, Straw), (new(-0.35f, 0.95f, -0.55f), Purple, Pink)];

    private static void AddOrnaments()
    {
        Add("flowers01", FlowerBed);
        Add("fence01", k => { k.Fence(0.98f, 0.24f); k.At(0.28f, 0, -0.14f).Flower(Pink, 0.12f, 0.045f); k.At(-0.2f, 0, -0.12f).Grass(); });
        Add("hedge01", k => k.Hedge(1.0f, 0.36f, 0.5f));
        Add("sign01", PoliteSign);
        Add("singingshell01", SingingShell);
        Add("bench01", k => { k.At(0, 0, 0.08f).Size(1.35f).Seat(0.52f); k.At(0.38f, 0, -0.18f).Bush(0.4f, Leaf, Pink, White); k.At(-0.38f, 0, 0.25f).Grass(); });
        Add("scarecrow01", k => { k.Size(1.25f).Scarecrow(); k.At(0.05f, 0.86f, 0).Turn(0.6f).Size(0.42f).Bird(0x4A4A5E); k.At(-0.22f, 0, -0.15f).Wheat(1); k.At(0.25f, 0, -0.1f).Wheat(1); });
        Add("lamp01", k => { k.Turned(Stone, 0.01f, (0.1f, 0), (0.08f, 0.07f), (0, 0.07f)); k.Size(1.35f).Lantern(0.72f); k.At(-0.12f, 0, -0.12f).Bush(0.32f, Leaf, Red, Straw); });
        Add("lilypond01", LilyPond);
    }

    /// <summary>The larger ones, which a new island does not have.</summary>
    private static void AddShowpieces()
    {
        Add("picnic01", Picnic);
        Add("jugwall01", JugWall);
        Add("rosearch01", k => { k.Size(1.7f).RoseArch(0.62f, 0.78f, 0.2f); foreach (float x in new[] { -0.8f, 0.8f }) k.At(x, 0, 0).Bush(0.55f, Leaf, Pink, White); });
        Add("sundial01", Sundial);
        Add("fountain01", Fountain);
        // Twelve streams, 30 degrees apart. At t 0 the water leaves the rim of the middle bowl at
        // height 0.93 and radius 0.6; at t 1 it has fallen to 0.28 and 0.8, inside the basin. The
        // fall goes with t squared and the drift with t, as for anything thrown. Adding i * 0.37
        // to the time keeps the streams out of step. The name is the one Fountain uses in Moves.
        AddWater("water-fountain", (k, time) => { for (int i = 0; i < 12; i++) Stream(k.Turn(i / 3f + 0.1f), time + i * 0.37f, t => new(0, 0.93f - 0.65f * t * t, -0.6f - 0.2f * t), 0.015f); }, Fountain);
        // The pole is a rope pulled straight through three points, because a rope can grow thinner
        // on the way: 0.028 at the foot, 0.016 at the top.
        Add("flagpole01", k => { k.Masonry(0.34f, 0.12f, 0.34f, Stone, 0.13f, 1); k.Rope(Cream, 0.028f, 0.016f, new(0, 0.1f, 0), new(0, 1, 0), new(0, 1.9f, 0)); k.At(0, 0.78f, 0).Size(1.7f).Flag(Coral, 0.42f, 0.66f); k.At(0.2f, 0, -0.22f).Bush(0.35f, Leaf, Red, White); });
        Add("ladle01", GreatLadle);
        Add("bandstand01", Bandstand);
        // Marks one spot for each entry of Kites, at the top of the foot, 0.12 up. The loop takes
        // its length from the array, so the stand cannot ask for a number that has no entry.
        Add("kites01", k => { k.Turned(Timber, 0.01f, (0.16f, 0), (0.14f, 0.12f), (0, 0.12f)); k.Flag(Straw, 0.3f, 0.9f); for (int i = 0; i < Kites.Length; i++) k.At(0, 0.12f, 0).Moves($"kite-{i + 1}"); k.At(0.4f, 0, -0.35f).Basket(0.13f, Red); k.At(-0.5f, 0, -0.4f).Grass(); k.At(0.6f, 0, 0.4f).Grass(); });
        // Index counts from 0 and the names from 1. The time is ignored, so a kite's own drawing
        // does not change with it.
        foreach (var (i, (at, first, second)) in Kites.Index()) AddFrames($"kite-{i + 1}", 1, (k, _) => k.Kite(at, first, second), shadow: false);
        Add("donkey01", DonkeyMonument);
        Add("orrery01", Orrery);
        Add("whalefountain01", WhaleFountain);
        Add("skygarden01", SkyGarden);
    }

    private static void FlowerBed(Kit k)
    {
        // From the outermost ring to the middle, one colour for each of the five rings below.
        Paint[] rings = [Red, Straw, Pink, White, Purple];
        for (int i = 0; i < 14; i++) k.Turn(i * 4f / 14).At(0, 0, -0.38f).Rock(0.06f, Stone);
        k.Turned(Soil, 0.01f, (0.37f, 0), (0.34f, 0.05f), (0, 0.09f));
        // The rings hold 12, 9, 6, 3 and 1 flowers. The formula alone would give 0 for the last,
        // so the extra 1 puts a single flower in the middle; the same term must stand in the
        // angle.
        for (int ring = 0; ring < 5; ring++)
            for (int i = 0; i < 12 - ring * 3 + (ring == 4 ? 1 : 0); i++)
            {
                // Adding the ring number, in radians, turns the rings against each other so that
                // the flowers do not line up in spokes. The radius shrinks from 0.31 to 0.018.
                float a = i * MathF.Tau / (12 - ring * 3 + (ring == 4 ? 1 : 0)) + ring, r = 0.31f - ring * 0.073f;
                // Inner flowers stand higher and grow taller, from 0.09 to 0.19, so the outer ones
                // do not cover them.
                k.At(MathF.Cos(a) * r, 0.05f + ring * 0.012f, MathF.Sin(a) * r).Flower(k.Vary(rings[ring]), 0.09f + ring * 0.025f, 0.05f);
            }
        k.At(0, 0.38f, 0).Size(0.7f).Moves("buzz-bee");
    }

    private static void PoliteSign(Kit k)
    {
        k.Box(0.06f, 0.42f, 0.06f, Timber, 0.014f);
        k.At(0, 0.34f, -0.04f).Lean(-3).Plate([new(-0.3f, 0), new(0.3f, 0), new(0.32f, 0.15f), new(0.3f, 0.3f), new(-0.3f, 0.3f), new(-0.32f, 0.15f)], 0.045f, Plank, 0.015f);
        // Three strokes in place of writing, 0.42, 0.33 and 0.24 long. They lean by the same -3
        // degrees as the board and lie in front of it, so a change to the board's lean belongs
        // here too.
        for (int i = 0; i < 3; i++) k.At(-0.02f * i, 0.56f - i * 0.075f, -0.09f).Lean(-3).Box(0.42f - i * 0.09f, 0.026f, 0.01f, DarkTimber, 0.004f);
        for (int i = 0; i < 9; i++) k.At(k.Random(-0.35f, 0.35f), 0, k.Random(-0.25f, 0.2f)).Grass(0.15f);
        k.At(0.22f, 0, -0.2f).Flower(White, 0.1f, 0.045f);
    }

    private static void SingingShell(Kit k)
    {
        k.Turned(0xF0DDB0, 0.02f, (0.42f, 0), (0.36f, 0.07f), (0, 0.09f));
        k.At(0, 0.06f, 0.05f).Turn(0.5f).Size(0.72f).Shell(1, 0xFF9EB8);
        // The pearl lies in front of the shell, on the slope of the sand.
        k.At(0.0f, 0.14f, -0.14f).Ball(0.075f, new Paint(0xFFF6FA, 1), 10);
        foreach (var (x, z) in new[] { (-0.25f, -0.15f), (0.28f, -0.05f) }) k.At(x, 0.07f, z).Turn(0.4f).Shell(0.14f, Sky.To(White, 0.5f));
    }

    private static void Picnic(Kit k)
    {
        // Noise lifts the cloth by about a hundredth so that it does not look like a board. The
        // checks are nine by nine, and 8.99 keeps u or v of 1 in the last one. An even sum of
        // column and row is Red; otherwise an even column gives Cream and an odd one the pale
        // pink, so square (0, 1) is Cream and (1, 0) is pink.
        k.At(0, 0.01f, 0).Sheet((u, v) => new((u - 0.5f) * 1.45f, 0.01f + 0.012f * Noise.Smooth(new(u * 9, 0, v * 9)), (v - 0.5f) * 1.3f), 36, 36, Red, (u, v) => ((int)(u * 8.99f) + (int)(v * 8.99f)) % 2 == 0 ? Red : (int)(u * 8.99f) % 2 == 0 ? Cream : Pink.To(Cream, 0.45f));
        k.At(-0.35f, 0.02f, 0.3f).Basket(0.2f, 0xD98A3C, 0.42f);
        k.At(0.28f, 0.02f, 0.18f).Cheese(0.14f);
        k.At(0.05f, 0.02f, -0.22f).Turned(White, 0.01f, (0.1f, 0), (0.17f, 0.025f), (0, 0.02f));
        k.At(0.05f, 0.05f, -0.22f).Loaf(0.075f);
        k.At(-0.38f, 0.02f, -0.25f).Jug(0.11f, Sky);
        k.At(0.45f, 0.02f, -0.3f).Size(0.8f).Gourd(0.1f, Leaf.To(DeepLeaf, 0.4f));
        k.At(0.55f, 0, 0.52f).Umbrella(0.55f, 0.95f, Red, White, -6);
        // Ants on their way to the cloth: six dots, 0.09 apart, with every second one 0.03 out of
        // line.
        for (int i = 0; i < 6; i++) k.At(-0.72f + i * 0.09f, 0.015f, -0.72f + i % 2 * 0.03f).Ball(0.016f, 0.012f, 0.016f, DarkTimber, 5);
    }

    private static void JugWall(Kit k)
    {
        k.Masonry(1.7f, 0.12f, 0.42f, Stone, 0.17f, 1);
        Paint[] clays = [0xD9774A, 0x5C9BC8, 0xF0C27A, 0xC95F45, 0x6FB58A];
        // Rows of six, five and four jugs. Subtracting (5 - row) / 2f centres each row, from
        // -0.675 to 0.675 at the bottom and from -0.54 to 0.54 above it, so a jug stands over the
        // gap between two others. The 2f matters: whole-number division would push the middle row
        // aside.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 6 - row; i++)
                k.At((i - (5 - row) / 2f) * 0.27f, 0.12f + row * 0.26f, 0).Turn(k.Random(-0.5f, 0.5f)).Jug(0.155f, clays[(i + row * 2) % 5]);
        k.At(-0.78f, 0, -0.3f).Bush(0.4f, Leaf, Red, White);
        k.At(0.8f, 0, -0.28f).Grass(0.16f);
    }

    private static void Sundial(Kit k)
    {
        k.Turned(Stone, 0.02f, (0.88f, 0), (0.86f, 0.05f), (0, 0.05f));
        k.At(0, 0.02f, 0).Tiles(Kit.Round(0.87f, 0.85f, 0.06f), 1, 0.2f, Stone.To(White, 0.2f), 0.04f, true, true);
        // Twelve marks. Every third one is gold and twice as tall, which puts those four on the
        // main directions.
        for (int i = 0; i < 12; i++)
        {
            k.Turn(i / 3f).At(0, 0.05f, -0.68f).Turned(i % 3 == 0 ? Gold : Cream, 0.01f, (0.065f, 0), (0.055f, i % 3 == 0 ? 0.2f : 0.1f), (0, i % 3 == 0 ? 0.22f : 0.11f));
            // The marks are a third of a quarter turn apart, so 0.166 more sets the flower halfway
            // between two of them.
            k.Turn(i / 3f + 0.166f).At(0, 0.05f, -0.7f).Flower(k.Pick(Pink, Straw, White), 0.08f, 0.045f);
        }
        // The base ends at 0.05 and the column is 0.48 high, so the dial parts below start at
        // 0.53.
        k.At(0, 0.05f, 0).Turned(Cream, 0.02f, (0.3f, 0), (0.22f, 0.07f), (0.16f, 0.12f), (0.16f, 0.36f), (0.34f, 0.42f), (0.34f, 0.48f), (0, 0.48f));
        // The profile returns to height 0 at radius 0.26 and never reaches the middle, which makes
        // a flat ring and not a disc.
        k.At(0, 0.53f, 0).Turned(Gold, 0.004f, (0.3f, 0), (0.3f, 0.012f), (0.26f, 0.012f), (0.26f, 0));
        k.At(0, 0.53f, 0.02f).Turn(0.3f).Plate([new(-0.2f, 0), new(0.2f, 0), new(0.2f, 0.3f)], 0.03f, Gold, 0.008f);
    }

    private static void Fountain(Kit k)
    {
        k.Turned(Stone, 0.02f, (1.38f, 0), (1.36f, 0.05f), (0, 0.05f));
        // Stretched to 1.9 in height only; the radius grows by no more than 1.05.
        k.At(0, 0.04f, 0).Size(1.05f, 1.9f, 1.05f).Basin(1.05f);
        k.At(0, 0.2f, 0).Turned(Cream, 0.02f, (0.3f, 0), (0.18f, 0.12f), (0.14f, 0.5f), (0.58f, 0.66f), (0.6f, 0.74f), (0.5f, 0.74f), (0.48f, 0.69f));
        // The water is wider than the opening of the bowl, 0.54 against 0.5, so its edge
        // disappears inside the rim and shows no gap.
        k.At(0, 0.90f, 0).Turned(Water, 0, (0.54f, 0), (0, 0.001f));
        // Begins at 0.88, under the water at 0.90, so the column seems to rise out of it. Its rim
        // ends at 1.33, where the jet is placed.
        k.At(0, 0.88f, 0).Turned(Cream, 0.02f, (0.12f, 0), (0.08f, 0.3f), (0.28f, 0.4f), (0.29f, 0.45f), (0.22f, 0.45f), (0, 0.42f));
        k.At(0, 1.33f, 0).Moves("water-jet");
        // Called on the unmoved kit because the streams are worked out from the middle of the
        // fountain at ground height.
        k.Moves("water-fountain");
        foreach (var (x, z) in new[] { (0.5f, -0.62f), (-0.75f, -0.3f) }) k.At(x, 0.26f, z).Turn(0.6f).Duck(x > 0 ? null : White);
        // The half added to the turn puts the four bushes on the corners of the plot, clear of the
        // front.
        for (int i = 0; i < 4; i++) k.Turn(i + 0.5f).At(0, 0.04f, -1.32f).Bush(0.55f, Leaf, Pink, White);
    }

    private static void GreatLadle(Kit k)
    {
        // It lies on a stand for everybody who doubts.
        Paint brass = new(0xE6B24A, 0.65f);
        foreach (float x in new[] { -0.85f, 0.75f })
        {
            k.At(x, 0, 0).Masonry(0.36f, 0.2f, 0.5f, Stone, 0.15f, 1);
            // The two legs tip in opposite directions, by about 17 degrees: z of 0.13 times 130.
            foreach (float z in new[] { -0.13f, 0.13f }) k.At(x, 0.2f, z).Nod(z * 130).Box(0.07f, 0.26f, 0.07f, k.Vary(Timber), 0.02f);
        }
        k.At(0.92f, 0.62f, 0).Ball(0.40f, 0.3f, 0.38f, brass, 16);
        k.At(0.92f, 0.74f, 0).Turned(brass.To(DarkTimber, 0.35f), 0.006f, (0.385f, 0.03f), (0.2f, -0.02f), (0, -0.04f));
        k.At(0.92f, 0.755f, 0).Turned(brass.To(White, 0.3f), 0.01f, (0.36f, 0), (0.42f, 0), (0.42f, 0.03f), (0.36f, 0.03f));
        // The handle starts inside the bowl, sinks to 0.5 and bends up again into a hook at the
        // far end. It thins from 0.065 to 0.05 on the way.
        k.Rope(brass, 0.065f, 0.05f, new(0.56f, 0.76f, 0), new(0, 0.64f, 0), new(-0.8f, 0.5f, 0), new(-1.25f, 0.52f, 0), new(-1.36f, 0.72f, 0), new(-1.2f, 0.82f, 0));
        k.At(0.92f, 0.76f, -0.02f).Turn(0.5f).Frog();
        k.At(0, 0, -0.3f).Bush(0.45f, Leaf, Red, Straw);
    }

    private static void Bandstand(Kit k)
    {
        k.Turned(Stone, 0.02f, (1.3f, 0), (1.3f, 0.1f), (0, 0.1f));
        k.At(0, 0.1f, 0).Turned(Cream, 0.02f, (1.12f, 0), (1.12f, 0.16f), (0, 0.16f));
        k.At(0, 0.1f, 0).Tiles(Kit.Round(1.125f, 1.125f, 0.14f), 2, 0.22f, Stone, 0.03f, true, true);
        k.At(0, 0.26f, 0).Turned(Plank, 0.01f, (1.08f, 0), (1.08f, 0.02f), (0, 0.02f));
        // Eight posts stand at the odd eighths of the circle, and the railings between them are
        // turned by another quarter step.
        for (int i = 0; i < 8; i++)
        {
            var side = k.Turn(i / 2f + 0.25f);
            side.At(0, 0.26f, -0.98f).Turned(White, 0.01f, (0.07f, 0), (0.045f, 0.05f), (0.042f, 1.0f), (0.07f, 1.06f), (0, 1.06f));
            // For i of 7 the turn would be 4, a full circle, and so the front. That railing is
            // left out because the steps are there.
            if (i != 7) k.Turn(i / 2f + 0.5f).At(0, 0.28f, -0.92f).Fence(0.66f, 0.2f, White);
        }
        // The posts end at 1.32, so a roof starting at 1.3 sits on them without a gap.
        k.At(0, 1.3f, 0).ConeRoof(1.12f, 0.72f, Coral.To(Red, 0.4f), Straw, bell: true);
        foreach (var (x, z, turn) in new[] { (-0.3f, -0.35f, 0.3f), (0.15f, -0.55f, 0.5f), (0.55f, -0.25f, 0.8f) }) k.At(x, 0.28f, z).Turn(turn).Size(2.1f).Frog(k.Pick<Paint>(0x6CC04A, 0x4FA86A));
        for (int i = 0; i < 2; i++) k.Turn(0.0f).At(0, 0.04f - i * 0.04f, -1.2f - i * 0.1f).Box(0.5f, 0.09f, 0.16f, Stone);
        k.Pennants(new(-0.7f, 1.24f, -0.72f), new(0.7f, 1.24f, -0.72f), Straw, White, Sky);
        foreach (var (x, z) in new[] { (-1.2f, -0.85f), (0.85f, -1.2f), (1.3f, 0.35f) }) k.At(x, 0, z).Bush(0.6f, Leaf, Pink, White);
    }

    private static void DonkeyMonument(Kit k)
    {
        k.Masonry(1.3f, 0.1f, 1.3f, Stone, 0.2f, 1);
        // The layers are stacked by hand: 0.1, then 0.42 up to 0.52, then a slab of 0.07 up to
        // 0.59, where the donkey stands. Changing one height means changing those above it.
        k.At(0, 0.1f, 0).Masonry(0.86f, 0.42f, 0.98f, Cream, 0.2f, 0.5f);
        k.At(0, 0.52f, 0).Box(0.96f, 0.07f, 1.08f, Stone, 0.02f);
        k.At(0, 0.59f, 0.05f).Turn(0.25f).Size(1.75f).Donkey(statue: true);
        k.At(0, 0.2f, -0.51f).Box(0.5f, 0.2f, 0.02f, Gold, 0.006f);
        // A carrot lying across the gold plate. It is turned upright, so Lean(-90) lays it on its
        // side, and the step of -0.13 after the lean slides it along its own length until it is
        // nearly centred.
        k.At(0, 0.3f, -0.53f).Lean(-90).At(0, -0.13f, 0).Turned(Orange, 0.01f, (0, 0), (0.035f, 0.02f), (0.02f, 0.2f), (0, 0.24f));
        foreach (var (x, z) in new[] { (-0.55f, -0.78f), (0.2f, -0.82f), (0.8f, -0.3f) }) k.At(x, 0, z).Basket(0.12f, Orange, 0.5f);
        k.At(0.82f, 0, 0.5f).Bush(0.5f, Leaf, Red, Straw);
        k.At(-0.85f, 0, 0.1f).Bush(0.5f, Leaf, Red, Straw);
    }

    private static void Orrery(Kit k)
    {
        k.Turned(Stone, 0.02f, (1.3f, 0), (1.28f, 0.06f), (0, 0.06f));
        k.At(0, 0.06f, 0).Turned(Navy.To(0x2E3A7A, 0.45f), 0.02f, (1.12f, 0), (1.1f, 0.05f), (0, 0.05f));
        for (int i = 0; i < 12; i++) k.Turn(i / 3f).At(0, 0.1f, -1.0f).Ball(0.05f, 0.02f, 0.05f, i % 3 == 0 ? Gold : Cream, 8);
        // A spiral of forty stars: the angle of 2.4 radians keeps them from forming rows, and the
        // radius grows from 0.25 to 1.03, still on the dark disc.
        for (int i = 0; i < 40; i++) { float a = i * 2.4f, r = 0.25f + i * 0.02f; k.At(MathF.Cos(a) * r, 0.112f, MathF.Sin(a) * r).Ball(0.02f, 0.008f, 0.02f, new Paint(0xFFE9A0, 0.3f, 0.9f), 5); }
        k.At(0, 0.11f, 0).Turned(Gold, 0.02f, (0.28f, 0), (0.16f, 0.12f), (0.07f, 0.2f), (0.055f, 1.15f), (0, 1.15f));
        // The face is built on the front of this turned kit, so it looks out over the front right
        // corner. Eyes, cheeks and mouth lie close to the ball's radius of 0.27; if the sun grows,
        // they sink in.
        var sun = k.At(0, 1.32f, 0).Turn(0.5f);
        sun.Ball(0.27f, new Paint(0xFFC83E, 0.6f), 18);
        foreach (float x in new[] { -0.09f, 0.09f })
        {
            sun.At(x, 0.045f, -0.245f).Ball(0.024f, 0.034f, 0.014f, DarkTimber, 8);
            sun.At(x * 1.6f, -0.035f, -0.22f).Ball(0.04f, 0.026f, 0.016f, Coral, 7);
        }
        sun.Rope(DarkTimber, 0.012f, 0.012f, new(-0.06f, -0.045f, -0.262f), new(0, -0.08f, -0.262f), new(0.06f, -0.045f, -0.262f));
        // A step of 0.19635 is a sixteenth of pi, so 32 steps go once round and the 33rd point
        // closes the ring. Both rings have a radius of 0.48 and differ only in their lean.
        foreach (float lean in new[] { 24f, -32f }) k.At(0, 1.32f, 0).Lean(lean).Rope(Gold, 0.018f, 0.018f, [.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Sin(i * 0.19635f), 0, MathF.Cos(i * 0.19635f)) * 0.48f)]);
        // The rays move out by 0.33 after leaning, which starts them just off the sun's surface.
        for (int i = 0; i < 10; i++) k.At(0, 1.32f, 0).Turn(0.5f).Lean(i * 36).At(0, 0.33f, 0).Turned(Gold, 0.004f, (0.035f, 0), (0, 0.12f));
        Paint[] worlds = [0xE8824A, 0x5FA8E0, 0x8FCB6A, 0xD9A0E8, 0xE84A3C];
        for (int i = 0; i < 5; i++)
        {
            // The further out an arm reaches, the lower it sits: from 0.5 at height 0.94 to 1.18
            // at height 0.42, so the arms pass above one another.
            float reach = 0.5f + i * 0.17f, y = 0.42f + (4 - i) * 0.13f;
            var arm = k.At(0, y, 0).Turn(i * 0.83f + 3.35f);
            // A box is centred on its kit, so moving by half the reach makes the arm begin at the
            // column and end under its world.
            arm.At(0, 0, -reach / 2).Box(0.03f, 0.03f, reach, Gold, 0.01f);
            arm.At(0, 0, -reach).Rope(Gold, 0.014f, 0.012f, new(0, 0, 0), new(0, 0.1f, 0), new(0, 0.2f, 0));
            // The last arm carries a red apple with a stalk instead of a world, and continue skips
            // the ordinary ball.
            if (i == 4) { arm.At(0, 0.3f, -reach).Ball(0.13f, 0.12f, 0.13f, Red with { Gloss = 0.6f }, 12); arm.At(0, 0.42f, -reach).Rope(Timber, 0.014f, 0.01f, new(0, 0, 0), new(0.02f, 0.07f, 0), new(0.05f, 0.1f, 0)); continue; }
            arm.At(0, 0.3f, -reach).Ball(0.09f + i % 3 * 0.035f, worlds[i] with { Gloss = 0.6f }, 14);
            // The ring begins at radius 0.15 and the ball in it ends at 0.09, so air shows between
            // them.
            if (i == 3) arm.At(0, 0.3f, -reach).Lean(18).Turned(Straw, 0.003f, (0.15f, 0), (0.21f, 0.006f), (0.15f, 0.012f));
        }
        for (int i = 0; i < 4; i++) k.Turn(i + 0.5f).At(0, 0.04f, -1.25f).Lantern(0.55f);
    }

    private static void WhaleFountain(Kit k)
    {
        k.Turned(Stone, 0.02f, (1.9f, 0), (1.88f, 0.06f), (0, 0.06f));
        k.At(0, 0.04f, 0).Size(1, 1.9f, 1).Basin(1.68f, stone: Cream);
        Paint skin = new(0x4A8FD8, 0.45f), belly = 0xF4F8FF;
        var whale = k.At(-0.05f, 0.42f, 0.1f).Turn(0.5f);
        whale.Ball(0.74f, 0.62f, 0.98f, skin, 22);
        // The pale belly is smaller than the body but set lower and further forward, so it comes
        // through the skin only underneath and at the front. Its depth reaches -1.02 there,
        // against -0.98 for the body.
        whale.At(0, -0.13f, -0.16f).Ball(0.68f, 0.5f, 0.86f, belly, 20);
        whale.Rope(skin, 0.42f, 0.11f, new(0, 0.05f, 0.6f), new(0, 0.12f, 1.0f), new(0, 0.42f, 1.25f), new(0, 0.78f, 1.28f));
        // Both halves of the whale come from one set of numbers, mirrored by the sign of side.
        foreach (int side in new[] { -1, 1 })
        {
            // First goes to the tip of the tail, leans, and then moves along the leaning axis.
            // That way both flukes fan out from one root; moving before leaning would stack them
            // upright in one place.
            whale.At(0, 0.84f, 1.28f).Lean(side * -62).At(0, 0.24f, 0).Ball(0.15f, 0.34f, 0.07f, skin, 10);
            whale.At(side * 0.72f, -0.1f, -0.1f).Lean(side * 62).Ball(0.1f, 0.36f, 0.2f, skin, 10);
            whale.At(side * 0.44f, 0.16f, -0.74f).Ball(0.075f, 0.095f, 0.05f, new Paint(0x2B1B3A, 0.6f), 9);
            whale.At(side * 0.42f, 0.2f, -0.79f).Ball(0.024f, new Paint(0xFFFFFF, 0, 1), 5);
            whale.At(side * 0.53f, 0.02f, -0.68f).Ball(0.07f, 0.045f, 0.04f, Pink, 7);
        }
        whale.Rope(0x2F5FA0, 0.018f, 0.018f, new(-0.4f, -0.03f, -0.83f), new(0, -0.1f, -0.995f), new(0.4f, -0.03f, -0.83f));
        whale.At(0, 0.6f, -0.1f).Size(1.8f).Moves("water-jet");
        foreach (var (x, z) in new[] { (-0.3f, -1.05f), (1.08f, 0.3f) }) k.At(x, 0.28f, z).Size(0.9f).Moves("ripple-ring");
        k.At(0.8f, 0.28f, -0.85f).Size(0.75f).Moves("paddle-duck-yellow");
        k.At(-1.2f, 0.27f, -0.55f).Turn(0.2f).Size(0.55f).Rowboat(Red);
        // Six times 0.667 is close to 4 quarter turns, so the bushes go evenly round; 0.3 keeps
        // them away from the exact front.
        for (int i = 0; i < 6; i++) k.Turn(i * 0.667f + 0.3f).At(0, 0.04f, -1.82f).Bush(0.5f, Leaf, White, Sky);
    }

    private static void SkyGarden(Kit k)
    {
        // Three gardens in the air; the lowest one can be reached by stairs.
        k.At(0.45f, 0, -0.75f).Yard(2.1f, 2.1f, 0xD8C69C);
        foreach (var (x, z) in new[] { (-1.2f, 1.2f), (1.4f, 1.2f), (-1.5f, 0.1f), (-0.6f, 0.9f), (0.6f, 1.5f) }) k.At(x, 0, z).Bush(0.9f, Leaf, Pink, White);
        k.At(0.9f, 0, -1.35f).Basin(0.42f);
        // Twelve steps climb from the ground to 0.935 while they drift left and back, and end just
        // beneath the lowest island.
        for (int i = 0; i < 12; i++) k.At(0.35f - i * 0.045f, i * 0.085f, -1.15f + i * 0.10f).Turn(0.3f).Box(0.5f, 0.07f, 0.17f, k.Vary(Cream), 0.02f);
        foreach (var (x, y, z, size) in new[] { (-0.35f, 1.15f, 0.35f, 1.35f), (1.0f, 1.75f, 0.55f, 0.85f), (-0.75f, 2.45f, 1.0f, 0.75f) })
        {
            // The island's own parts hang on this kit and scale with size. The trees, arch and
            // cupola further down use plot coordinates, so they must be moved by hand when an
            // island moves.
            var isle = k.At(x, y, z);
            isle.At(0, -0.06f - 0.24f * size, 0).Cloud(size * 1.3f, size * 1.3f);
            // Starts in a closed point below, because the underside of something in the air can be
            // seen.
            isle.Turned(Soil, 0.02f, (0, -0.2f), (size * 0.5f, -0.05f), (size * 0.62f, 0.08f), (0, 0.1f));
            isle.At(0, 0.05f, 0).Mound(size * 0.62f, 0.12f, size * 0.62f, Grass);
            // The number of flowers grows with the island: 17, 11 and 9. A radius of at most 0.55
            // of the size keeps them within the edge at 0.62.
            for (int i = 0; i < 12 * size; i++) { float a = i * 2.4f, r = size * k.Random(0.2f, 0.55f); isle.At(MathF.Cos(a) * r, 0.13f, MathF.Sin(a) * r).Flower(k.Pick(Pink, Red, Straw, White, Purple), k.Random(0.08f, 0.2f), 0.06f); }
        }
        k.At(-0.55f, 1.3f, 0.55f).RoundTree(0.95f, 0xF78FB6);
        k.At(0.1f, 1.28f, 0.1f).Size(1.2f).RoseArch(0.5f, 0.7f, 0.14f);
        k.At(1.0f, 1.88f, 0.6f).Cupola(0.26f, Purple);
        k.At(-0.75f, 2.55f, 1.05f).RoundTree(0.6f, Leaf, Gold);
        // The waterfall leaves the front of the middle island at 1.8 and ends at x 0.9, z -1.3,
        // over the basin on the ground. Move either of them and these points must follow.
        k.Rope(new Paint(0xD4F2FC, 0.6f, 0.9f), 0.07f, 0.05f, new(0.85f, 1.8f, 0.1f), new(0.9f, 1.7f, -0.15f), new(0.9f, 1.0f, -0.6f), new(0.9f, 0.1f, -1.3f));
        foreach (var (x, z) in new[] { (-1.3f, -1.3f), (1.55f, -0.4f), (-0.5f, -1.55f) }) k.At(x, 0, z).Topiary(2, 1.2f);
    }
}
