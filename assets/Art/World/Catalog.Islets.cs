/*
 * Builds the islets and the whale that stand in the open water, with y = 0 as its surface.
 * AddIslets registers each model through AddIslet, except the whale, which goes straight to
 * Sprites. Islet and Beach make the ground for the planted models, while Skerries and ArchIslet
 * pile up their own blocks. Foam draws the ring of surf round all of them from a function that
 * gives the distance for each angle, where 0 is the front and the angle grows towards positive x.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What lies out at sea; the ground of these models is the surface of the water.</summary>
internal static partial class Catalog
{
    /// <summary>
    /// The two ends of the rock colouring: models blend from the shady one near the water to the
    /// sunny one at the top.
    /// </summary>
    private static readonly Paint SunnyRock = 0xD9AE80, ShadyRock = 0x7F6F93;

    private static void AddIslets()
    {
        AddIslet("pines", PineIslet);
        AddIslet("palms", PalmIslet);
        AddIslet("hut", HutIslet);
        AddIslet("rocks", Skerries);
        AddIslet("arch", ArchIslet);
        Sprites.Add("whale", new(Whale, Shadow: false));
    }

    /// <summary>
    /// The name is registered with the prefix "islet-", so "pines" becomes "islet-pines".
    /// </summary>
    private static void AddIslet(string name, Action<Kit> model) => Sprites.Add($"islet-{name}", new(model, Shadow: false));

    private static void PineIslet(Kit k)
    {
        // Islet must come first, as the frame it returns carries the height of the lawn.
        // Everything planted through it can then use a height of 0.
        var top = Islet(k, 1.25f, 0.5f);
        top.At(-0.1f, 0, 0.5f).PineTree(1.05f);
        top.At(0.55f, 0, 0.25f).PineTree(0.8f);
        top.At(-0.6f, 0, 0.05f).PineTree(0.7f, 0x3FA070);
        top.At(0.15f, 0, -0.35f).Bush(1, Leaf, Pink, White);
        top.At(0.65f, 0, -0.35f).Rock(0.16f);
    }

    /// <summary>Somebody was here, and means to come back.</summary>
    private static void PalmIslet(Kit k)
    {
        // Beach returns no frame, so the heights below are set by hand against its curve, 0.174 in
        // the middle and 0.014 at the edge. The palms at 0.12 stand a little way in the sand.
        Beach(k, 1.35f);
        k.At(0.25f, 0.12f, 0.35f).Palm(1.5f, 0.3f);
        k.At(-0.25f, 0.12f, 0.45f).Palm(1.1f, -0.3f);
        k.At(0.05f, 0.1f, 0.3f).Grass(0.2f, 12);
        k.At(-0.35f, 0.12f, -0.3f).Turn(0.5f).Crate(0.2f, Orange);
        k.At(0.4f, 0.12f, -0.35f).SandCastle();
        k.At(0.95f, 0.03f, -0.6f).Turn(0.6f).Size(0.7f).Rowboat(Coral);
        k.At(-0.85f, 0.06f, 0.1f).Rock(0.14f);
    }

    /// <summary>A lone dwelling on an islet of its own.</summary>
    private static void HutIslet(Kit k)
    {
        var top = Islet(k, 1.15f, 0.42f);
        top.At(0.05f, 0, 0.3f).House(0.72f, 0.66f, 0.42f, 0.5f, Cream, Sky);
        // The front wall is at 0.3 - 0.66 / 2 = -0.03, so door and window sit 0.01 before it.
        // Moving or resizing the house means moving them too.
        top.At(-0.12f, 0, -0.04f).Door(0.2f, 0.34f, Coral);
        top.At(0.23f, 0.12f, -0.04f).Window(0.14f, 0.16f);
        top.Turn(1).At(0.28f, 0.14f, -0.42f).Window(0.15f, 0.17f);
        top.At(-0.62f, 0, 0.25f).PineTree(0.62f);
        top.At(0.72f, 0, 0.05f).Bush(0.8f, Leaf, Red, Straw);
        top.At(-0.55f, 0, -0.35f).Barrel();
        top.At(0.42f, 0, -0.5f).Bush(0.6f, Leaf, Pink, White);
    }

    private static void Skerries(Kit k)
    {
        foreach (var (x, z, size) in new[] { (0f, 0.15f, 0.55f), (-0.7f, -0.1f, 0.34f), (0.62f, -0.2f, 0.3f), (0.1f, -0.55f, 0.2f) })
            Crag(k.At(x, 0, z), size);
        // Both gulls are placed at about 1.53 times the size of their crag, 0.84 for 0.55 and 0.52
        // for 0.34. If a size in the list changes, its gull must follow.
        k.At(0, 0.84f, 0.13f).Gull();
        k.At(-0.7f, 0.52f, -0.12f).Turn(0.9f).Gull();
    }

    /// <summary>A heap of blocks that gets narrower towards its top.</summary>
    private static void Crag(Kit k, float size)
    {
        Foam(k, size * 0.9f);
        // The rows hold 7, 6, 5 and 4 blocks on rings of 0.62, 0.43, 0.24 and 0.05 times the size.
        // The lowest row starts under water, and each row is turned by a further 0.4 of its own
        // step so that the joints don't line up.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 7 - row; i++)
            {
                var (sin, cos) = MathF.SinCos((i + row * 0.4f) * MathF.Tau / (7 - row));
                float r = size * (0.62f - row * 0.19f);
                k.At(sin * r, size * (row * 0.33f - 0.12f), cos * r).Turn(k.Random(-0.5f, 0.5f)).Lean(k.Random(-12, 12)).Nod(k.Random(-10, 10))
                    .Box(size * 0.62f, size * k.Random(0.42f, 0.55f), size * 0.62f, k.Vary(ShadyRock.To(SunnyRock, row / 3f), 0.12f), 0.055f);
            }
    }

    /// <summary>The wind has eaten a gate into it.</summary>
    private static void ArchIslet(Kit k)
    {
        foreach (float side in new[] { -0.55f, 0.55f })
            Foam(k.At(side, 0, 0), 0.42f);
        // Fifteen steps go from the left foot over the top to the right foot, each three blocks
        // deep. The height runs from -0.1, under water, to 0.85, and the colour brightens with it.
        for (int i = 0; i <= 14; i++)
        {
            float a = MathF.PI * i / 14, y = MathF.Sin(a);
            for (int n = 0; n < 3; n++)
                k.At(-MathF.Cos(a) * 0.6f + k.Random(-0.05f, 0.05f), y * 0.95f - 0.1f, (n - 1) * 0.18f).Turn(k.Random(-0.4f, 0.4f)).Lean(k.Random(-15, 15))
                    .Box(0.36f, 0.34f, 0.27f, k.Vary(ShadyRock.To(SunnyRock, 0.15f + y * 0.8f), 0.12f), 0.06f);
        }
        for (int i = 0; i < 10; i++) k.At((i - 4.5f) * 0.09f, 1.12f - MathF.Abs(i - 4.5f) * 0.02f, k.Random(-0.2f, 0.2f)).Foliage(0.12f, 0.08f, 0.12f, Leaf, 0.045f);
        k.At(0.1f, 1.14f, 0).PineTree(0.42f);
    }

    private static void Whale(Kit k)
    {
        Paint skin = new(0x4F86C6, 0.35f);
        // The squared cosine gives 0.44 at front and back and 0.74 at the sides, which is 0.06
        // outside the body's 0.38 and 0.68 all the way.
        Foam(k, a => 0.74f - 0.3f * MathF.Cos(a) * MathF.Cos(a));
        k.At(0, 0.02f, 0).Ball(0.68f, 0.36f, 0.38f, skin, 18);
        // The pale ball is smaller than the body but shifted forward and to the left, so it shows
        // only there: it reaches -0.415 in depth against the body's -0.38.
        k.At(-0.09f, 0.01f, -0.045f).Ball(0.63f, 0.15f, 0.37f, Cream, 18);
        k.At(-0.42f, 0.17f, -0.26f).Ball(0.035f, 0x3A2A36, 8);
        k.At(-0.48f, 0.08f, -0.27f).Ball(0.05f, 0.03f, 0.02f, Pink, 8);
        var tail = k.At(0.86f, 0, 0.05f);
        Foam(tail, 0.2f);
        tail.Rope(skin, 0.13f, 0.07f, new(-0.05f, -0.1f, 0), new(0.02f, 0.2f, 0), new(0.1f, 0.42f, 0));
        foreach (int way in new[] { -1, 1 }) tail.At(0.1f, 0.44f, 0).Rope(skin, 0.08f, 0.025f, new(0, 0, 0), new(way * 0.13f, 0.09f, -0.02f), new(way * 0.3f, 0.07f, -0.04f));
        // The jets fan out from a = -0.99 to 0.99. The outer ones rise less and fall lower, ending
        // at about 0.14 above the blowhole, against 0.26 for the middle one.
        for (int i = 0; i < 7; i++)
        {
            float a = (i - 3) * 0.33f;
            k.At(-0.1f, 0.36f, 0).Rope(new Paint(0xE6FAFF, 0, 1), 0.022f, 0.035f, new(0, 0, 0), new(a * 0.16f, 0.26f, 0), new(a * 0.34f, 0.36f - MathF.Abs(a) * 0.1f, 0), new(a * 0.5f, 0.26f - MathF.Abs(a) * 0.12f, 0));
        }
    }

    /// <summary>A rocky isle with a lawn on top.</summary>
    /// <returns>The middle of the lawn.</returns>
    private static Kit Islet(Kit k, float radius, float height)
    {
        float phase = k.Random(0, 6);
        // Foam, rocks, lawn and grass all take their outline from this function, so they fit one
        // another. The whole multiples of the angle make it meet itself after a full round, and it
        // stays within 0.83 and 1.17 times the radius.
        float Reach(float a) => radius * (1 + 0.1f * MathF.Sin(a * 2 + phase) + 0.07f * MathF.Sin(a * 3 - phase));
        Foam(k, a => Reach(a) + 0.16f);
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 26; i++)
            {
                // Odd rows are shifted by half a step, as in a wall, and each row stands slightly
                // further in than the one below.
                float a = (i + (row & 1) * 0.5f + k.Random(-0.2f, 0.2f)) * MathF.Tau / 26, t = (row + 0.5f) / 3, r = Reach(a) * (1.03f - t * 0.08f), size = k.Random(0.85f, 1.25f);
                k.At(MathF.Sin(a) * r, height * t - 0.17f * size, -MathF.Cos(a) * r).Turn(-a / (MathF.PI / 2) + k.Random(-0.3f, 0.3f)).Lean(k.Random(-12, 12))
                    .Box(0.33f * size, 0.25f * size, 0.3f, k.Vary(ShadyRock.To(SunnyRock, t), 0.12f), 0.055f);
            }
        // Here v = 0 is the middle, 0.03 higher than the rim at v = 1.
        k.Sheet((u, v) => new(MathF.Sin(u * MathF.Tau) * Reach(u * MathF.Tau) * v, height + 0.03f * (1 - v * v), -MathF.Cos(u * MathF.Tau) * Reach(u * MathF.Tau) * v), 40, 8, Lawn);
        // These tufts follow the rim and cover the seam between lawn and rock.
        for (int i = 0; i < 110; i++)
        {
            float a = k.Random(0, MathF.Tau), r = Reach(a) + k.Random(-0.04f, 0.05f);
            k.At(MathF.Sin(a) * r, height - k.Random(0.01f, 0.06f), -MathF.Cos(a) * r).Ball(k.Random(0.07f, 0.15f), k.Random(0.03f, 0.065f), k.Random(0.07f, 0.15f), k.Vary(Lawn.To(0x5E9A3A, 0.15f), 0.05f), 7);
        }
        for (int i = 0; i < 1600; i++)
        {
            // The square root spreads the blades evenly over the area; without it they would crowd
            // in the middle. Going up to 1.15 lets the outermost hang about 7 percent over the
            // edge.
            float a = k.Random(0, MathF.Tau), r = Reach(a) * MathF.Sqrt(k.Random(0, 1.15f));
            k.At(MathF.Sin(a) * r, height + 0.01f, -MathF.Cos(a) * r).Blade(k.Random(0.05f, 0.08f), k.Vary(Lawn.To(0xB8D860, 0.25f), 0.08f));
        }
        // Lies 0.01 below the top of the lawn, so that what stands in the middle is rooted in it.
        return k.At(0, height + 0.02f, 0);
    }

    private static void Beach(Kit k, float radius)
    {
        float Reach(float a) => radius * (1 + 0.12f * MathF.Sin(a * 2 + 1) + 0.05f * MathF.Sin(a * 5));
        Foam(k, a => Reach(a) + 0.02f);
        k.Sheet((u, v) => new(MathF.Sin(u * MathF.Tau) * Reach(u * MathF.Tau) * v, 0.16f * (1 - v * v) + 0.014f, -MathF.Cos(u * MathF.Tau) * Reach(u * MathF.Tau) * v), 44, 16, Sand,
            (_, v) => Sand.To(0xD9B883, v > 0.9f ? 0.6f : 0));
    }

    private static void Foam(Kit k, float radius) => Foam(k, _ => radius);

    /// <summary>Where the waves break: so far from the middle in each direction.</summary>
    private static void Foam(Kit k, Func<float, float> reach)
    {
        // Flakes lie 5 degrees apart. At a distance of 1 that is 0.087, while each is at least
        // 0.14 wide, so they run together into a ring.
        for (int i = 0; i < 72; i++)
        {
            float a = i * MathF.Tau / 72, r = reach(a) + k.Random(-0.05f, 0.03f);
            k.At(MathF.Sin(a) * r, 0, -MathF.Cos(a) * r).Ball(k.Random(0.07f, 0.14f), 0.012f, k.Random(0.07f, 0.14f), k.Pick<Paint>(0xDDF6FA, 0xA9E6F2, 0x8FDDEE), 7);
        }
    }

    private static void Gull(this Kit k)
    {
        k.At(0, 0.1f, 0).Ball(0.07f, 0.06f, 0.11f, White, 10);
        k.At(0, 0.18f, -0.08f).Ball(0.05f, White, 8);
        k.At(0, 0.175f, -0.135f).Ball(0.014f, 0.012f, 0.03f, Orange, 6);
        foreach (float x in new[] { -0.065f, 0.065f }) k.At(x, 0.115f, 0.03f).Ball(0.02f, 0.04f, 0.1f, Slate, 7);
        foreach (float x in new[] { -0.03f, 0.03f }) k.At(x, 0.19f, -0.12f).Ball(0.009f, 0x3A2A36, 5);
    }
}
