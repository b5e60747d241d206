/*
 * Paints ground surfaces and the small plants that grow on them. The ground methods cover a square
 * from 0 to 4 in x and z with the origin at a corner, whereas the plants are built round the
 * origin. Moss and Heath first call Turf, which lays the surface and its blades; Moss also keeps
 * the colour function it returns, so that what is added later matches the grass beneath.
 * AddSoilPlants registers the plants by name, with Spikes and FlowerDrift each serving several
 * kinds through their colours.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>The grounds by which lands differ, four tiles of each, and the small plants that belong to them.</summary>
internal static partial class Catalog
{
    private static void AddSoilPlants()
    {
        Sprites.Add("plant-fern", new(Fern));
        Sprites.Add("plant-heather", new(k => Spikes(k, 46, 0.2f, 0xB968C8, 0xDD8AD0), Seed: 1));
        Sprites.Add("plant-bluebells", new(k => Spikes(k, 22, 0.25f, 0x86A6FF, 0xB4A6FF), Seed: 2));
        Sprites.Add("plant-daisies", new(k => FlowerDrift(k, White, White, Cream), Seed: 3));
        Sprites.Add("plant-buttercups", new(k => FlowerDrift(k, 0xFFD83A, Straw, White), Seed: 4));
        Sprites.Add("plant-poppies", new(k => FlowerDrift(k, Red, Coral, Pink), Seed: 5));
        Sprites.Add("plant-marram", new(k => { for (int i = 0; i < 4; i++) k.At(k.Random(-0.2f, 0.2f), 0, k.Random(-0.2f, 0.2f)).Grass(k.Random(0.18f, 0.3f), 12, 0xB4C468); }));
        Sprites.Add("shells", new(k => { k.At(-0.12f, 0, 0).Shell(0.09f, Pink.To(White, 0.5f)); k.At(0.16f, 0, 0.1f).Turn(1).Shell(0.07f, Cream); Starfish(k.At(0.1f, 0, -0.22f)); }));
    }

    private static void Moss(Kit k)
    {
        // The returned function is asked again below, so a cushion takes on the shade of the turf
        // at its own centre.
        var shade = Turf(k, 0x6FA048, 0x558C46, 1800);
        for (int i = 0; i < 70; i++)
        {
            float x = k.Random(0, 4), z = k.Random(0, 4);
            for (int n = 0; n < 4; n++) k.At(x + k.Random(-0.09f, 0.09f), -0.005f, z + k.Random(-0.09f, 0.09f)).Ball(k.Random(0.04f, 0.08f), 0.022f, k.Random(0.04f, 0.08f), k.Vary(shade(x, z).To(0x86B44A, 0.3f), 0.05f), 5);
        }
        for (int i = 0; i < 16; i++) k.At(k.Random(0, 4), 0, k.Random(0, 4)).Flower(k.Pick(White, Lilac), 0.03f, 0.018f);
    }

    private static void Heath(Kit k)
    {
        Turf(k, 0xA3A456, 0x8F9052, 2200);
        for (int i = 0; i < 1500; i++)
        {
            float x = k.Random(0, 4), z = k.Random(0, 4);
            // Noise is held against a random bar between 0.4 and 0.8: below 0.4 nothing grows,
            // above 0.8 the spot is taken, and between them the clumps thin out towards their
            // edges.
            if (Noise.Smooth(new(x * 2, 3, z * 2), 7) > k.Random(0.4f, 0.8f)) k.At(x, 0.02f, z).Ball(0.02f, 0.028f, 0.02f, k.Vary(k.Pick<Paint>(0xB47CB4, 0xC490BC, 0xA070A4), 0.06f), 3);
        }
    }

    private static void Dune(Kit k)
    {
        // The sine goes through 5 whole waves along u and 9 along v, so the ripples end at the
        // height they began with. A fraction there would leave a step at the border.
        k.Sheet((u, v) => new(u * 4, 0.013f * MathF.Sin((u * 5 - v * 9) * MathF.Tau + 9 * Noise.Smooth(new(u * 4, 1, v * 4), 3)), v * 4), 128, 128, Sand,
            (u, v) => new Paint(0xD0B27A).To(0xDEC48E, Noise.Smooth(new(u * 4, 0, v * 4), 3)));
        for (int i = 0; i < 60; i++) k.At(k.Random(0, 4), 0, k.Random(0, 4)).Ball(k.Random(0.012f, 0.028f), 0.016f, k.Random(0.012f, 0.028f), k.Pick(Cream, Stone, SunnyRock), 4);
    }

    /// <returns>Its colour at each place.</returns>
    private static Func<float, float, Paint> Turf(Kit k, Paint light, Paint dark, int blades)
    {
        // The weights add up to 1, broad patches counting 0.6 and fine ones 0.4. The last argument
        // of Smooth is one less than the span covered, 3 for 4 and 15 for 16; keep the two in step
        // when scaling.
        Paint Shade(float x, float z) => dark.To(light, Noise.Smooth(new(x, 0, z), 3) * 0.6f + Noise.Smooth(new(x * 4, 7, z * 4), 15) * 0.4f);
        k.Sheet((u, v) => new(u * 4, 0, v * 4), 48, 48, light, (u, v) => Shade(u * 4, v * 4));
        for (int i = 0; i < blades; i++)
        {
            float x = k.Random(0, 4), z = k.Random(0, 4);
            k.At(x, 0, z).Blade(k.Random(0.03f, 0.055f), k.Vary(Shade(x, z), 0.05f));
        }
        return Shade;
    }

    private static void Fern(Kit k)
    {
        // Nine fronds at 0.445 quarter turns make 4.005, one full round, and the random part
        // breaks the regularity.
        for (int i = 0; i < 9; i++)
        {
            var (frond, length, green) = (k.Turn(i * 0.445f + k.Random(-0.1f, 0.1f)), k.Random(0.26f, 0.38f), k.Vary(Leaf.To(DeepLeaf, 0.3f), 0.15f));
            for (int n = 1; n <= 9; n++)
                frond.At(0, 0.24f * MathF.Sin(n * 0.25f), -length * n / 9).Ball(0.012f + 0.06f * MathF.Sin(n * 0.27f + 0.6f), 0.008f, 0.019f, green, 4);
        }
    }

    /// <summary>A cushion of upright stems in bloom.</summary>
    private static void Spikes(Kit k, int count, float height, params Paint[] blooms)
    {
        for (int i = 0; i < count; i++)
        {
            // The square root spreads stems evenly over the area instead of crowding them in the
            // middle. With the turn of 1.528, about 137.5 degrees, no two line up in rows. Outer
            // stems tilt more, up to nearly 24 degrees.
            float reach = MathF.Sqrt((i + 0.5f) / count);
            var (stem, length, bloom) = (k.Turn(i * 1.528f).At(0, 0, -reach * 0.24f).Nod(-reach * 24), height * k.Random(0.75f, 1.15f), k.Vary(k.Pick<Paint>(blooms)));
            stem.Grass(length * 0.6f, 2, DeepLeaf.To(Leaf, 0.5f));
            // Blossoms climb from 0.5 to 0.98 of the stem while their radius falls from 0.027 to
            // 0.015.
            for (int n = 0; n < 4; n++) stem.At(k.Random(-0.01f, 0.01f), length * (0.5f + n * 0.16f), 0).Ball(0.027f - n * 0.004f, bloom, 4);
        }
    }

    private static void FlowerDrift(Kit k, params Paint[] petals)
    {
        for (int i = 0; i < 13; i++)
        {
            // The first flower has i = 0 and so stands almost in the centre; the last is about
            // 0.35 away.
            var place = k.Turn(i * 1.528f).At(k.Random(-0.04f, 0.04f), 0, -0.36f * MathF.Sqrt(i / 13f));
            place.Flower(k.Pick<Paint>(petals), k.Random(0.09f, 0.17f), k.Random(0.034f, 0.046f));
            if (i % 2 == 0) place.Grass(0.11f, 4);
        }
    }

    private static void Starfish(Kit k)
    {
        // Five arms at 0.8 quarter turns close the circle of 4.
        for (int i = 0; i < 5; i++) k.Turn(i * 0.8f).Rope(Coral, 0.026f, 0.01f, new(0, 0.015f, 0), new(0, 0.015f, -0.04f), new(0.01f, 0.01f, -0.09f));
    }
}
