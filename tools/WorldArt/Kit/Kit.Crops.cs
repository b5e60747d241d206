/*
 * Draws garden plants as a function of their growth. Below 0.1 each crop draws the shared sprout
 * and returns. Above that, leaves and stems are built from growth, and near 0.9 the crop changes
 * to its ripe look with fruit or bloom. Leaves and stalks come from shared helpers that start at
 * the current place, so a crop first turns or moves the kit and then calls them. Random values
 * vary the shapes from one plant to the next.
 */
namespace WorldArt;

/// <summary>Plants of the garden patches; growth runs from sprout (0) to ripe (1).</summary>
internal sealed partial class Kit
{
    /// <summary>Two first leaves, the same for every plant.</summary>
    private void Sprout()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Rope(Vary(Colors.Leaf, 0.1f), 0.020f, 0.006f, new(0, 0, 0), new(side * 0.012f, 0.05f, 0), new(side * 0.055f, 0.085f, 0.01f));
    }

    /// <summary>
    /// Only the middle point strays sideways. The end stays straight above the foot, so callers can
    /// set a flower at (0, height, 0) and meet the stalk.
    /// </summary>
    private void Stalk(float height, float radius, Paint? paint = null) =>
        Rope(Vary(paint ?? Colors.Green, 0.1f), radius, radius * 0.8f, new(0, 0, 0), new(Random(-0.02f, 0.02f), height / 2, 0),
            new(0, height, 0));

    /// <summary>A broad leaf that hangs over to one side.</summary>
    private void BigLeaf(float length, float width, Paint? paint = null)
    {
        // The leaf grows from the current place along negative z, so a Turn before the call picks
        // its side. Its width is 0 at both ends and greatest near v = 0.37. It rises to 0.11 of
        // its length near v = 0.45 and ends 0.05 below its start. The term with u lifts the edges
        // into a shallow fold, and a lighter stripe marks the middle.
        var green = Vary(paint ?? Colors.Leaf, 0.14f);
        Sheet(
            (u, v) => new(
                (u - 0.5f) * width * MathF.Sin(MathF.PI * MathF.Pow(v, 0.7f)),
                length * (0.5f * v - 0.55f * v * v) + 0.15f * MathF.Abs(u - 0.5f) * width, -length * v),
            4, 6, green, (u, _) => MathF.Abs(u - 0.5f) < 0.13f ? green.To(0xFFF07A, 0.35f) : green);
    }

    public void Carrot(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        float size = 0.5f + 0.5f * growth;
        // Only the shoulder of the root is drawn, from 0.02 below the ground to 0.06 above.
        if (growth > 0.9f)
        {
            At(0, 0.01f, 0).Turned(Vary(Colors.Orange, 0.1f) with { Gloss = 0.2f }, 0.02f, (0.05f, -0.02f), (0.062f, 0.02f),
                (0.045f, 0.055f), (0, 0.06f));
        }

        // Seven steps of 0.57 quarter turns close the circle (3.99 of 4).
        for (int i = 0; i < 7; i++)
        {
            var leaf = Turn(i * 0.57f + Random(-0.1f, 0.1f));
            float h = size * Random(0.17f, 0.25f), out_ = size * Random(0.05f, 0.12f);
            leaf.Rope(Vary(Colors.Leaf, 0.12f), 0.010f, 0.006f, new(0, 0.03f, 0), new(0, h * 0.7f, -out_ * 0.4f), new(0, h, -out_));
            for (int n = 0; n < 3; n++)
            {
                // The tufts follow the stem outward: 0.62, 0.82 and 1.02 of its height at 0.3,
                // 0.65 and 1 of its reach.
                leaf.At(0, h * (0.62f + n * 0.2f), -out_ * (0.3f + n * 0.35f))
                    .Ball(0.034f * size, 0.016f, 0.028f * size, Vary(Colors.Leaf.To(Colors.DeepLeaf, 0.3f), 0.2f), 5);
            }
        }
    }

    public void Strawberry(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        float size = 0.6f + 0.4f * growth;
        for (int i = 0; i < 9; i++)
        {
            // i % 3 spreads the leaves over three heights, 0.05, 0.075 and 0.1, so that neighbours
            // do not lie in one plane.
            Turn(i * 0.45f).At(0, 0.05f + i % 3 * 0.025f, -0.02f)
                .BigLeaf(0.15f * size, 0.11f * size, Colors.Leaf.To(Colors.DeepLeaf, 0.25f));
        }

        for (int i = 0; i < 4; i++)
        {
            var spot = Turn(i + 0.35f).At(0, growth > 0.9f ? 0.06f : 0.11f, (growth > 0.9f ? -0.14f : -0.115f) * size);
            if (growth < 0.9f) { spot.Flower(Colors.White, 0.015f, 0.024f); continue; }
            // Nod(180) turns the berry upside down, so the profile's tip points to the ground and
            // the shift of -0.035 moves it up. From a spot at 0.06 the tip ends 0.015 above the
            // ground. The green cap is drawn from the spot itself, where up is still up.
            spot.Nod(180)
                .At(0, -0.035f, 0)
                .Turned(Vary(0xF0323A, 0.08f) with { Gloss = 0.45f }, 0.014f, (0, 0), (0.036f, 0.01f), (0.034f, 0.035f),
                    (0.012f, 0.075f), (0, 0.08f));
            spot.At(0, 0.035f, 0).Ball(0.028f, 0.009f, 0.028f, Colors.Leaf, 6);
        }
    }

    public void Flax(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        for (int i = 0; i < 5; i++)
        {
            // At growth 0.5 the base height is 0.245, which the random factor spreads from about
            // 0.21 to 0.27.
            float a = Random(0, 6.28f), r = Random(0.01f, 0.05f), h = (0.12f + 0.25f * growth) * Random(0.85f, 1.1f);
            var stem = At(MathF.Cos(a) * r, 0, MathF.Sin(a) * r);
            stem.Stalk(h, 0.008f, 0x8DBB5C);
            for (int n = 0; n < 3; n++)
            {
                stem.At(Random(-0.02f, 0.02f), h * (0.35f + 0.2f * n), Random(-0.02f, 0.02f))
                    .Ball(0.016f, 0.022f, 0.008f, Vary(0x8DBB5C, 0.15f), 5);
            }

            if (growth > 0.9f) stem.At(0, h - 0.02f, 0).Flower(Vary(0x5C8DF0, 0.12f), 0.02f, 0.034f);
        }
    }

    public void Sunflower(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        float h = 0.16f + 0.36f * growth;
        Stalk(h, 0.015f);
        // The leaves climb from 0.25 to 0.73 of the stalk, each turned 117 degrees from the last.
        for (int i = 0; i < 4; i++) Turn(i * 1.3f).At(0, h * (0.25f + 0.16f * i), 0).BigLeaf(0.12f, 0.09f);
        // Flowers turn to the light.
        var head = At(0, h, 0).Turn(0.35f + Random(-0.25f, 0.25f)).Nod(-8).Size(1.6f);
        // Until then the head is a green bud. The head is scaled by 1.6, so the sizes below come
        // out that much larger.
        if (growth < 0.9f) { head.Ball(0.035f, Colors.Leaf, 7); return; }
        // Thirteen petals at 27.7 degrees close the circle. They reach 0.104 from the middle,
        // about 0.17 after scaling.
        for (int i = 0; i < 13; i++) head.Lean(i * 27.7f).At(0, 0.062f, -0.01f).Ball(0.019f, 0.042f, 0.010f, Vary(0xFFC52A, 0.14f), 5);
        // The dark disc lies further forward than the green back drawn next, so that it shows in
        // front.
        head.At(0, 0, -0.014f).Ball(0.048f, 0.048f, 0.022f, 0x7A4526, 8);
        head.Ball(0.05f, 0.05f, 0.014f, Colors.Leaf, 7);
    }

    public void Lavender(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        Ball(0.07f, 0.05f + 0.02f * growth, 0.07f, 0x8FAE72, 7);
        for (int i = 0; i < 11; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, keep the stems from lining up. The
            // division by 2 works on a float, so the ring widens evenly from 0.02 to 0.07.
            float a = i * 2.4f, r = 0.02f + 0.01f * i / 2, h = (0.09f + 0.13f * growth) * Random(0.85f, 1.1f);
            Vector3 tip = new(MathF.Cos(a) * r * 1.7f, h, MathF.Sin(a) * r * 1.7f);
            Rope(0x8FAE72, 0.007f, 0.006f, new(tip.X * 0.4f, 0.03f, tip.Z * 0.4f), tip * new Vector3(0.8f, 0.6f, 0.8f), tip);
            if (growth > 0.9f)
            {
                for (int n = 0; n < 3; n++)
                {
                    // Three balls shrink from 0.017 to 0.011 on the way up and form a spike around
                    // the tip.
                    At(tip.X, tip.Y - 0.02f + n * 0.024f, tip.Z)
                        .Ball(0.017f - n * 0.003f, 0.016f, 0.017f - n * 0.003f, Vary(0x9A74E0, 0.16f), 5);
                }
            }
        }
    }

    public void Pumpkin(float growth)
    {
        if (growth < 0.1f) { Sprout(); return; }
        for (int i = 0; i < 6; i++) Turn(i * 0.67f).At(0, 0.06f, -0.05f).BigLeaf(0.17f, 0.17f, Colors.Leaf.To(Colors.DeepLeaf, 0.2f));
        Rope(Colors.Green, 0.012f, 0.010f, new(0, 0.03f, 0), new(0.12f, 0.02f, 0.05f), new(0.2f, 0.03f, -0.04f));
        if (growth < 0.9f) { At(0.03f, 0.09f, -0.06f).Flower(Colors.Straw, 0.01f, 0.05f); return; }
        // The gourd is drawn around its centre. With a radius of 0.115 it is 0.085 high from
        // there, so at 0.075 it rests about 0.01 in the ground.
        At(0.02f, 0.075f, -0.04f).Gourd(0.115f);
    }

    /// <summary>
    /// Nine lobes stand 40 degrees apart. Each is centred 0.45 of the radius out and 0.55 deep, so
    /// together they reach exactly the radius, which lets a caller place things on the surface.
    /// Neighbours overlap, and the notches between them form the ribs.
    /// </summary>
    public void Gourd(float radius, Paint? paint = null)
    {
        var skin = Vary(paint ?? 0xF58A2A, 0.08f) with { Gloss = 0.25f };
        for (int i = 0; i < 9; i++)
            Turn(i * 4f / 9).At(0, 0, -radius * 0.45f).Ball(radius * 0.42f, radius * 0.74f, radius * 0.55f, Vary(skin, 0.06f), 8);
        At(0, radius * 0.6f, 0).Rope(Colors.DeepLeaf, radius * 0.15f, radius * 0.10f, new(0, 0, 0), new(0.01f, radius * 0.2f, 0),
            new(0.04f, radius * 0.36f, 0));
    }
}
