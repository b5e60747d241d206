/*
 * Registers eight models for summer and lantern night by name and builds them. AddEvents pairs a
 * name with a builder that takes just a Kit, with no level to tell apart. A builder adds shapes to
 * the frames it derives from that Kit and returns nothing; the builders here do not call one
 * another, though three share the Sand paint. Curved cloth and plastic are sheets, given as a
 * function from u and v in 0..1 to a point, often with a second function for the colour.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Summer on the lawn and lantern night.</summary>
internal static partial class Catalog
{
    private static void AddEvents()
    {
        Add("beachhut01", BeachHut);
        Add("icecart01", IceCart);
        Add("pool01", PaddlingPool);
        Add("hammock01", Hammock);
        Add("slide01", Slide);
        Add("sunsail01", SunSail);
        Add("lantern_arch01", LanternArch);
        Add("whisper_hedge01", WhisperHedge);
    }

    private static readonly Paint Sand = 0xF2DCA6;

    private static void BeachHut(Kit k)
    {
        k.Yard(1.9f, 1.9f, Sand);
        var hut = k.At(-0.2f, 0.02f, 0.3f);
        // Three legs serve four corners. The one left out is at the back left, farthest from the
        // front and from the right side, which Turn(1) faces and which carries the planks and the
        // window.
        foreach (var (x, z) in new[] { (-0.42f, -0.42f), (0.42f, -0.42f), (0.42f, 0.42f) }) hut.At(x, 0, z).Box(0.07f, 0.16f, 0.07f, Timber);
        hut.At(0, 0.14f, 0).House(0.95f, 0.95f, 0.6f, 0.6f, White, Sky, false, 0, White);
        // Side 0 is the front, where the planks follow the gable: the heights come out as 0.68,
        // 0.78, 0.78 and 0.68. Side 1 lies under the eaves, so its planks stay at 0.58, below the
        // wall height of 0.6.
        for (int side = 0; side < 2; side++)
            for (int i = 0; i < 4; i++) hut.Turn(side).At((i - 1.5f) * 0.24f, 0.15f, -0.478f).Box(0.12f, side == 0 ? 0.68f + 0.1f * (1.5f - MathF.Abs(i - 1.5f)) : 0.58f, 0.02f, Sky, 0.006f);
        hut.At(0, 0.14f, -0.49f).Door(0.28f, 0.48f, Coral, White);
        hut.At(0, 0.92f, -0.5f).RoundWindow(0.1f, White);
        hut.Turn(1).At(0, 0.36f, -0.49f).Window(0.22f, 0.26f, Coral, true);
        hut.At(0, 0, -0.62f).Box(0.5f, 0.09f, 0.24f, Plank);
        k.At(0.62f, 0.02f, -0.45f).Umbrella(0.42f, 0.78f, Coral, White, -8);
        k.At(0.5f, 0.02f, -0.55f).Turn(0.5f).Towel(Straw, White);
        k.At(-0.62f, 0.02f, -0.62f).Bucket(Sand, 0.07f);
        k.At(-0.45f, 0.02f, -0.72f).Shell(0.12f, Pink);
        k.At(0.72f, 0.02f, 0.6f).Turn(1).Size(0.62f).Rowboat(Coral);
    }

    private static void IceCart(Kit k)
    {
        k.At(0, 0, 0).Yard(1.6f, 1.6f, Sand);
        var cart = k.At(0, 0, 0.1f);
        cart.At(0, 0.16f, 0).Box(1.0f, 0.42f, 0.5f, White, 0.04f);
        for (int i = 0; i < 5; i++) cart.At((i - 2) * 0.2f, 0.17f, -0.255f).Box(0.1f, 0.4f, 0.02f, Pink, 0.006f);
        cart.At(0, 0.57f, 0).Box(1.1f, 0.04f, 0.6f, Plank, 0.015f);
        foreach (float x in new[] { -0.34f, 0.34f }) cart.At(x, 0.16f, -0.28f).Wheel(0.16f, Coral);
        Paint[] flavours = [Straw, Pink, new(0x9BE0C8)];
        for (int i = 0; i < 3; i++)
        {
            var cone = cart.At((i - 1) * 0.28f, 0.61f, -0.12f);
            cone.Turned(0xE0A45A, 0.008f, (0.02f, 0), (0.075f, 0.16f), (0, 0.16f));
            cone.At(0, 0.21f, 0).Ball(0.09f, flavours[i], 9);
            // The upper scoop takes the next flavour, and the remainder wraps the third cone back
            // to the first, so the three cones differ.
            cone.At(0.01f, 0.3f, 0).Ball(0.065f, flavours[(i + 1) % 3], 8);
            cone.At(0, 0.37f, 0).Ball(0.02f, Red, 6);
        }
        cart.At(0, 0.55f, 0.12f).Umbrella(0.68f, 0.98f, Pink, White);
        k.At(0.72f, 0, -0.5f).Stool();
        k.At(-0.7f, 0, -0.45f).Bush(0.4f, Leaf, Pink, White);
    }

    private static void PaddlingPool(Kit k)
    {
        for (int i = 0; i < 3; i++) k.At(0, 0.07f + i * 0.1f, 0).Turned(i == 1 ? White : Coral, 0.04f, (0.7f, -0.06f), (0.86f, -0.05f), (0.88f, 0.04f), (0.7f, 0.06f));
        // The radius of 0.74 is larger than the inner 0.7 of the rings, so the water runs into
        // them and leaves no gap at the edge.
        k.At(0, 0.24f, 0).Turned(Water, 0, (0.74f, 0), (0, 0.001f));
        k.At(-0.3f, 0.25f, 0.1f).Moves("ripple-ring");
        k.At(-0.2f, 0.24f, -0.25f).Size(0.85f).Moves("paddle-duck-yellow");
        k.At(0.3f, 0.24f, -0.02f).Size(0.62f).Moves("paddle-duck-yellow");
        k.At(0.1f, 0.27f, 0.4f).Ball(0.15f, 0.15f, 0.15f, White, 12);
        // Three patches at 1.33 quarter turns go once around the ball. Set 0.08 off the centre and
        // 0.085 deep, they reach 0.165 and so stand just proud of the white ball's 0.15.
        for (int i = 0; i < 3; i++) k.At(0.1f, 0.27f, 0.4f).Turn(i * 1.33f).At(0, 0, -0.08f).Ball(0.055f, 0.14f, 0.085f, i == 0 ? Red : i == 1 ? Sky : Straw, 9);
        k.At(0.78f, 0, -0.68f).Turn(0.3f).Towel(Sky, White);
    }

    private static void Hammock(Kit k)
    {
        foreach (float x in new[] { -0.78f, 0.78f }) k.At(x, 0, 0.25f).Palm(x < 0 ? 1.25f : 1.05f, x < 0 ? 0.12f : -0.12f);
        k.At(0, 0, 0.1f).Sheet((u, v) =>
        {
            // The cloth hangs as a parabola, 0.25 high in the middle and 0.67 at the ends. The
            // next line lifts its long edges by up to 0.1 halfway along, and the cubed term
            // narrows the width from 0.46 to nothing at both ends, where the cloth is gathered.
            float x = (u - 0.5f) * 1.3f, sag = 0.25f + 1.05f * (u - 0.5f) * (u - 0.5f) * 1.6f;
            return new(x, sag + 0.10f * (v - 0.5f) * (v - 0.5f) * 4 * (1 - MathF.Abs(u * 2 - 1)), (v - 0.5f) * 0.46f * (1 - MathF.Pow(MathF.Abs(u * 2 - 1), 3)));
        }, 30, 10, Coral, (u, _) => (int)(u * 11) % 2 == 0 ? Coral : Cream);
        k.At(-0.35f, 0.36f, 0.1f).Lean(20).Ball(0.15f, 0.06f, 0.15f, White, 9);
        k.At(0.28f, 0, -0.5f).Table(0.16f, 0.2f);
        k.At(0.28f, 0.23f, -0.5f).Turned(Orange with { Gloss = 0.7f }, 0.006f, (0.03f, 0), (0.045f, 0.1f), (0, 0.1f));
        k.At(-0.4f, 0, -0.5f).Turn(0.4f).Bird(White);
    }

    private static void Slide(Kit k)
    {
        k.Yard(1.9f, 1.9f, Sand);
        k.At(-0.45f, 0, 0.5f).Box(0.5f, 0.95f, 0.5f, 0xFFFFFF, 0.02f);
        for (int i = 0; i < 4; i++) k.At(-0.45f, 0.02f + i * 0.24f, 0.5f).Box(0.52f, 0.12f, 0.52f, Sky, 0.02f);
        k.At(-0.45f, 0.95f, 0.5f).Spire(0.72f, 0.55f, Coral);
        k.At(-0.45f, 0, 0.22f).Nod(9).Ladder(0.92f, 0.24f);
        k.Sheet((u, v) =>
        {
            // The chute leaves the tower at 0.93, is down to about 0.35 halfway and levels out at
            // 0.07, because the squared factor has no slope at t = 1. The fourth power below
            // raises the two rims by 0.09 and leaves the middle nearly flat.
            float t = v, x = -0.2f + t * 1.0f, y = 0.86f * (1 - t) * (1 - t) * (1 + 0.6f * t) + 0.07f;
            return new(x, y + 0.09f * MathF.Pow(MathF.Abs(u * 2 - 1), 4), 0.5f - (u - 0.5f) * -0.34f);
        }, 14, 24, Straw with { Gloss = 0.4f }, (u, _) => u is < 0.12f or > 0.88f ? Coral : Straw);
        k.At(0.4f, 0, 0.5f).Box(0.05f, 0.3f, 0.05f, Timber);
        k.At(0.62f, 0.02f, -0.3f).Bucket(Sand, 0.08f);
        k.At(0.25f, 0.02f, -0.45f).SandCastle();
    }

    private static void SunSail(Kit k)
    {
        foreach (var (x, z, h) in new[] { (-0.85f, -0.7f, 0.85f), (0.85f, -0.7f, 0.7f), (-0.85f, 0.8f, 1.2f), (0.85f, 0.8f, 1.05f) }) k.At(x, 0, z).Box(0.06f, h, 0.06f, k.Vary(Timber), 0.02f);
        // The corners must match the posts above: 0.85 - 0.15u + 0.35v gives 0.85, 0.7, 1.2 and
        // 1.05. The sines vanish at the corners, or nearly so with 3.14, and in between they sag
        // the cloth and draw its edges in. The factor 8.99 keeps u = 1 in the ninth stripe.
        k.Sheet((u, v) => new((u - 0.5f) * 1.7f * (1 - 0.14f * MathF.Sin(v * 3.14f)), 0.85f - 0.15f * u + 0.35f * v - 0.16f * MathF.Sin(u * 3.14f) * MathF.Sin(v * 3.14f), -0.7f + v * 1.5f + 0.12f * MathF.Sin(u * 3.14f) * (0.5f - v)), 24, 24, Straw, (u, _) => (int)(u * 8.99f) % 2 == 0 ? Straw : White);
        k.At(-0.35f, 0, -0.5f).Turn(0.5f).Deckchair(Coral);
        k.At(0.35f, 0, -0.45f).Turn(0.5f).Deckchair(Sky);
        k.At(0.02f, 0, -0.72f).Table(0.12f, 0.17f);
        k.At(0.02f, 0.2f, -0.72f).Turned(Red with { Gloss = 0.7f }, 0.006f, (0.028f, 0), (0.04f, 0.09f), (0, 0.09f));
    }

    private static void LanternArch(Kit k)
    {
        Paint[] lights = [0xFF9A3A, 0xFFC84A, 0xF2706A, 0xB98BF0];
        foreach (float z in new[] { -0.22f, 0.22f })
        {
            foreach (float x in new[] { -0.68f, 0.68f }) k.At(x, 0, z).Lean(x * -5).Box(0.09f, 1.1f, 0.09f, k.Vary(Timber), 0.02f);
            k.At(0, 0, z).Rope(Timber, 0.045f, 0.045f, new(-0.63f, 1.05f, 0), new(-0.4f, 1.32f, 0), new(0, 1.43f, 0), new(0.4f, 1.32f, 0), new(0.63f, 1.05f, 0));
        }
        for (int i = 0; i < 5; i++) k.At(0, 0.98f + 0.42f * MathF.Sin((i + 0.5f) / 5 * MathF.PI), 0).At(-0.6f * MathF.Cos((i + 0.5f) / 5 * MathF.PI), 0, 0).Box(0.06f, 0.05f, 0.52f, Timber, 0.014f);
        // The lanterns follow the same half ellipse as the beams, slightly lower and in front.
        // Adding 0.5 to i centres the seven within the half circle, so none hangs at its very
        // foot; odd ones hang 0.08 lower.
        for (int i = 0; i < 7; i++) { float a = (i + 0.5f) / 7 * MathF.PI; k.At(-0.6f * MathF.Cos(a), 0.88f + 0.42f * MathF.Sin(a) - (i % 2) * 0.08f, -0.24f).PaperLantern(lights[i % 4], 0.085f); }
        for (int i = 0; i < 9; i++) k.At((i - 4) * 0.13f, 1.1f + 0.3f * MathF.Sin((i + 0.5f) / 9 * MathF.PI), -0.22f).Ball(0.07f, 0.045f, 0.05f, k.Vary(k.Pick<Paint>(0xF08A3A, 0xE8B83A, 0xC9583A), 0.15f), 6);
        foreach (var (x, z, r) in new[] { (-0.78f, -0.55f, 0.17f), (-0.5f, -0.68f, 0.11f), (0.8f, -0.5f, 0.15f) }) k.At(x, r * 0.7f, z).JackLantern(r);
    }

    private static void WhisperHedge(Kit k)
    {
        // turn is no angle here but a choice of direction: 0 lays the length along x, the other
        // value along z, by swapping width and depth.
        foreach (var (x, z, turn, length) in new[] { (-0.05f, 0.7f, 0f, 1.6f), (-0.75f, 0.05f, 1f, 1.5f), (0.35f, 0.1f, 0f, 0.9f), (0.7f, -0.25f, 1f, 0.8f), (-0.15f, -0.55f, 0f, 0.75f) })
            k.At(x, 0, z).Turn(0).Size(1).Hedge(turn == 0 ? length : 0.28f, 0.46f, turn == 0 ? 0.28f : length, 0x5FA04A);
        // Eyes, but friendly ones.
        foreach (var (x, y, z) in new[] { (-0.25f, 0.3f, -0.71f), (0.45f, 0.3f, -0.05f) })
            foreach (float side in new[] { -0.06f, 0.06f })
            {
                // The hedge faces lie at -0.69 and -0.04, so the eyes are set 0.02 and 0.01 before
                // them. The pupils go a further 0.018 forward, or the whites would cover them.
                k.At(x + side, y, z).Ball(0.045f, 0.055f, 0.02f, new Paint(0xFFF0A0, 0, 1.1f), 9);
                k.At(x + side, y - 0.005f, z - 0.018f).Ball(0.02f, 0.028f, 0.01f, DarkTimber, 7);
            }
        k.At(-0.25f, 0.2f, -0.71f).Rope(DarkTimber, 0.010f, 0.010f, new(-0.05f, 0.01f, 0), new(0, -0.015f, -0.01f), new(0.05f, 0.01f, 0));
        k.At(0.75f, 0, -0.8f).Lantern(0.62f);
        foreach (var (x, z, r) in new[] { (0.35f, -0.72f, 0.13f), (-0.82f, -0.85f, 0.12f) }) k.At(x, r * 0.7f, z).JackLantern(r);
    }
}
