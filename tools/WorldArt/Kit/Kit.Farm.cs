/*
 * Draws farm animals, their food and houses, and the tools and water plants around them. An animal
 * stands on legs from a shared helper, has a body of balls, and gets a head in a frame of its own,
 * so that ears, muzzle and the shared eyes move with it. Cow and sheep take a bow that lowers this
 * frame towards the grass. Props work alone, except that the cart is made of a trough and two
 * wheels. Animals face negative z, and those with legs have their feet at y = 0.
 */
namespace WorldArt;

/// <summary>Farm animals and what belongs to them. Every animal looks forward.</summary>
internal sealed partial class Kit
{
    /// <summary>
    /// x and z are half the distances between the legs. The leg starts at 0.03, inside the hoof
    /// that ends at 0.045, so the joint is hidden. It widens at the top, where the body must cover
    /// it.
    /// </summary>
    private void Legs(float x, float z, float height, float radius, Paint paint, Paint hoof)
    {
        foreach (var (sx, sz) in ((int, int)[])[(-1, -1), (1, -1), (-1, 1), (1, 1)])
        {
            At(sx * x, 0, sz * z).Turned(paint, 0.01f, (radius, 0.03f), (radius * 0.9f, height * 0.6f), (radius * 1.3f, height));
            At(sx * x, 0, sz * z).Turned(hoof, 0.008f, (radius * 1.15f, 0), (radius, 0.04f), (0, 0.045f));
        }
    }

    /// <summary>
    /// Call this on the frame of the head, so that the eyes follow its tilt; z is negative for eyes
    /// in front. The highlight moves to the same side on both eyes, as if one light fell on them,
    /// and far enough forward to break through the dark ball.
    /// </summary>
    private void Gaze(float x, float y, float z, float size = 0.014f)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * x, y, z).Ball(size, size * 1.25f, size * 0.7f, new Paint(0x2B1B3A, 0.5f), 6);
            At(side * x - size * 0.3f, y + size * 0.5f, z - size * 0.5f).Ball(size * 0.32f, new Paint(0xFFFFFF, 0, 1), 4);
        }
    }

    /// <param name="bow">At 1 its mouth is in the grass.</param>
    public void Cow(Paint patches, float bow = 0)
    {
        Paint hide = 0xFFF6E6, muzzle = 0xFFB9A4;
        Legs(0.075f, 0.12f, 0.18f, 0.028f, hide, Colors.DarkTimber);
        At(0, 0.255f, 0).Ball(0.130f, 0.125f, 0.205f, hide, 12);
        // The patches are balls sunk in the body, and only the part that breaks through the hide
        // shows. They must change along with the body's radii.
        foreach (var (x, y, z, r) in ((float, float, float, float)[])[(0.07f, 0.29f, 0.08f, 0.085f), (-0.065f, 0.29f, -0.04f, 0.09f),
            (0.08f, 0.25f, -0.11f, 0.06f), (-0.07f, 0.25f, 0.13f, 0.06f)])
        {
            At(x, y, z).Ball(r, r * 0.95f, r, patches, 9);
        }

        At(0, 0.155f, 0.09f).Ball(0.05f, 0.035f, 0.05f, muzzle, 7);
        Rope(hide, 0.012f, 0.010f, new(0, 0.32f, 0.20f), new(0.03f, 0.26f, 0.25f), new(0.02f, 0.15f, 0.25f));
        At(0.02f, 0.13f, 0.25f).Ball(0.024f, 0.035f, 0.024f, patches, 6);
        // A bow of 1 takes the head from 0.40 down to 0.135 and tips it by 35 degrees. Values
        // between blend evenly, and nothing limits the range.
        var head = At(0, 0.40f - 0.265f * bow, -0.22f - 0.05f * bow).Nod(-35 * bow);
        // The neck is drawn in the frame of the body, so it needs its own share of bow. Its end
        // stays within the head: 0.15 against the head's 0.135 at full bow.
        Rope(hide, 0.085f, 0.065f, new(0, 0.28f, -0.12f), new(0, 0.36f - 0.14f * bow, -0.19f), new(0, 0.39f - 0.24f * bow, -0.22f));
        head.Ball(0.085f, 0.085f, 0.085f, hide, 10);
        head.At(0.045f, 0.03f, -0.015f).Ball(0.05f, 0.055f, 0.07f, patches, 8);
        head.At(0, -0.035f, -0.07f).Ball(0.068f, 0.048f, 0.052f, muzzle, 9);
        head.Gaze(0.042f, 0.022f, -0.08f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The ear on the positive x side takes the patch colour, like the patch on that side
            // of the head.
            head.At(side * 0.10f, 0.03f, 0.01f).Lean(side * 20).Ball(0.045f, 0.022f, 0.018f, side > 0 ? patches : hide, 7);
            head.At(side * 0.045f, 0.07f, 0).Lean(-side * 25)
                .Turned(Colors.Cream.To(Colors.Straw, 0.4f), 0.004f, (0.017f, 0), (0.012f, 0.03f), (0, 0.055f));
            head.At(side * 0.024f, -0.028f, -0.118f).Ball(0.010f, 0.012f, 0.006f, muzzle.To(Colors.DarkTimber, 0.5f), 5);
        }
        head.At(0, -0.085f, 0.01f).Ball(0.026f, 0.03f, 0.026f, Colors.Gold, 7);
    }

    public void Sheep(Paint? wool = null, float bow = 0)
    {
        Paint fleece = wool ?? 0xFFF9EC, face = 0x6A4A48;
        Legs(0.06f, 0.085f, 0.13f, 0.02f, face, Colors.DarkTimber);
        At(0, 0.205f, 0).Ball(0.115f, 0.105f, 0.155f, fleece, 10);
        for (int i = 0; i < 34; i++)
        {
            // Spreads 34 tufts evenly over a ball: y falls in equal steps, r is the radius at that
            // height and the golden angle turns each tuft away from the last. The first has y =
            // 0.97 and r = 0.24. The half step keeps tufts off the poles. The next call stretches
            // the ball to about the body's radii.
            float y = 1 - 2 * (i + 0.5f) / 34, r = MathF.Sqrt(1 - y * y), a = i * 2.3999632f;
            At(MathF.Cos(a) * r * 0.115f, 0.205f + y * 0.1f, MathF.Sin(a) * r * 0.155f)
                .Ball(Random(0.036f, 0.046f), Vary(fleece, 0.05f), 5);
        }
        // There is no neck, so the head has to stay close to the body: a full bow lowers it from
        // 0.275 to 0.11.
        var head = At(0, 0.275f - 0.165f * bow, -0.175f - 0.025f * bow).Nod(-30 * bow);
        head.Ball(0.055f, 0.062f, 0.07f, face, 9);
        head.At(0, 0.045f, 0.01f).Ball(0.055f, 0.038f, 0.05f, fleece, 7);
        head.Gaze(0.033f, 0.008f, -0.052f, 0.015f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            head.At(side * 0.07f, 0.015f, 0.015f).Lean(-side * 20).Ball(0.034f, 0.016f, 0.018f, face, 6);
    }

    public void Donkey(bool statue = false)
    {
        // A statue uses the gold for coat, light parts and mane alike, and so for the hooves too;
        // its eyes are left out below.
        Paint coat = statue ? Colors.Gold with { Gloss = 0.5f } : 0x9C9AA8, light = statue ? coat : 0xEDE3DA, mane = statue
            ? coat
            : 0x55505E;
        Legs(0.07f, 0.12f, 0.2f, 0.026f, coat, mane);
        At(0, 0.28f, 0).Ball(0.115f, 0.11f, 0.2f, coat, 12);
        // The light ball is narrower than the coat but reaches 0.02 lower, so it shows only as a
        // belly.
        At(0, 0.245f, 0).Ball(0.10f, 0.095f, 0.16f, light, 10);
        Rope(coat, 0.075f, 0.058f, new(0, 0.31f, -0.14f), new(0, 0.40f, -0.20f), new(0, 0.47f, -0.23f));
        // The tufts climb along the back of the neck, so their steps must follow the neck's points
        // above.
        for (int i = 0; i < 5; i++) At(0, 0.37f + i * 0.045f, -0.11f - i * 0.022f).Ball(0.022f, 0.035f, 0.03f, mane, 6);
        Rope(coat, 0.014f, 0.010f, new(0, 0.33f, 0.19f), new(0, 0.26f, 0.25f), new(0, 0.17f, 0.25f));
        At(0, 0.15f, 0.25f).Ball(0.022f, 0.04f, 0.022f, mane, 6);
        var head = At(0, 0.50f, -0.27f).Nod(-12);
        head.Ball(0.068f, 0.07f, 0.10f, coat, 10);
        head.At(0, -0.015f, -0.085f).Ball(0.055f, 0.05f, 0.05f, light, 9);
        if (!statue) head.Gaze(0.052f, 0.028f, -0.055f, 0.016f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            head.At(side * 0.038f, 0.055f, 0.035f).Lean(-side * 16).Ball(0.022f, 0.095f, 0.018f, coat, 8);
            head.At(side * 0.042f, 0.065f, 0.022f).Lean(-side * 16).Ball(0.012f, 0.07f, 0.010f, light, 6);
        }
    }

    public void Trout(Paint? color = null)
    {
        var back = color ?? 0x6FA3C4;
        // The fish is drawn around its middle, not standing on the ground. The pale ball after it
        // is narrower but reaches 0.004 lower and shows as the belly.
        Ball(0.042f, 0.05f, 0.11f, back with { Gloss = 0.4f }, 9);
        At(0, -0.014f, -0.004f).Ball(0.040f, 0.04f, 0.10f, 0xFFE0CC, 8);
        // Plates are outlined in x and y. The quarter turn lays that x along the fish, so that the
        // fins stand upright in line with it.
        At(0, 0, 0.10f).Turn(1).Plate([new(0, 0), new(0.055f, 0.05f), new(0.045f, 0), new(0.055f, -0.05f)], 0.012f, back);
        At(0, 0.04f, 0.01f).Turn(1).Plate([new(-0.03f, 0), new(0.035f, 0), new(0.03f, 0.035f)], 0.01f, back);
        Gaze(0.035f, 0.012f, -0.07f, 0.010f);
    }

    /// <summary>A beehive of plaited straw.</summary>
    public void Skep(float size = 1)
    {
        var hive = Size(size);
        for (int i = 0; i < 7; i++)
        {
            // The rings narrow like a dome, from 0.135 at the foot to about 0.076 at the top. Each
            // ring is 0.042 high on a step of 0.036, so they overlap and leave no gaps.
            float t = i / 7f, r = 0.135f * MathF.Sqrt(1 - t * t * 0.93f);
            hive.At(0, 0.028f + i * 0.036f, 0)
                .Turned(Vary(Colors.Straw, 0.18f), 0.012f, (r * 0.9f, -0.02f), (r, -0.012f), (r, 0.012f), (r * 0.9f, 0.022f));
        }
        hive.At(0, 0.265f, 0).Ball(0.045f, 0.025f, 0.045f, Colors.Straw, 7);
        hive.At(0, 0.015f, -0.125f).Plate(Arch(0.06f, 0.055f), 0.014f, Colors.DarkTimber, 0.004f);
    }

    public void Bee()
    {
        // The middle ball is the dark one, which makes the stripe.
        for (int i = 0; i < 3; i++) At(0, 0, (i - 1) * 0.014f).Ball(0.019f, 0.018f, 0.013f, i == 1 ? Colors.DarkTimber : Colors.Gold, 6);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(side * 0.02f, 0.02f, 0).Lean(side * 30).Ball(0.022f, 0.005f, 0.013f, Colors.White, 6);
    }

    public void Hay(float radius = 0.13f, float length = 0.2f)
    {
        // The bale is built upright and laid on its side by the lean, so its axis runs along x.
        // The shift before it centres the length and lifts it by the radius to rest on the ground.
        // In this frame, local y is the length of the bale.
        var bale = At(-length / 2, radius, 0).Lean(-90);
        bale.Turned(Colors.Straw.To(Colors.Plank, 0.2f), 0.02f, (0, 0), (radius, 0), (radius, length), (0, length));
        for (int i = 0; i < 70; i++)
        {
            // A random turn picks the place around the bale, and -radius puts the straw on the
            // surface. A lean near 90 degrees lays it around the bale rather than along it.
            bale.Turn(Random(0, 4)).At(0, Random(0.01f, length - 0.02f), -radius).Lean(Random(60, 120))
                .Box(0.008f, Random(0.05f, 0.1f), 0.01f, Vary(Colors.Straw, 0.25f), 0.002f);
        }

        foreach (float y in (ReadOnlySpan<float>)[0.25f, 0.72f])
        {
            bale.At(0, length * y, 0).Turned(Colors.Plank, 0.004f, (radius * 0.98f, 0), (radius * 1.03f, 0.003f), (radius * 1.03f, 0.018f),
                (radius * 0.98f, 0.02f));
        }

        for (int i = 1; i < 4; i++)
        {
            // Rings at 0.28, 0.56 and 0.84 of the radius suggest rolled layers on one end. They
            // start 0.001 beyond the end face, so the two do not share a plane.
            bale.At(0, length + 0.001f, 0)
                .Turned(Vary(Colors.Straw, 0.2f), 0.002f, (radius * (0.28f * i - 0.1f), 0), (radius * 0.28f * i, 0.006f),
                    (radius * (0.28f * i + 0.05f), 0));
        }
    }

    /// <summary>A woven basket, filled if goods are given.</summary>
    public void Basket(float radius = 0.09f, Paint? goods = null, float piece = 0.4f)
    {
        var wicker = Vary(0xC98E50, 0.1f);
        for (int i = 0; i < 4; i++)
        {
            // The rings widen upward from 0.82 to 1.03 of the radius. They lie 0.27 of the radius
            // apart and are 0.28 high, just enough to close the wall.
            float r = radius * (0.82f + 0.07f * i);
            At(0, radius * (0.14f + 0.27f * i), 0)
                .Turned(Vary(wicker, 0.12f), 0.01f, (r * 0.93f, -radius * 0.14f), (r, -radius * 0.08f), (r, radius * 0.08f),
                    (r * 0.93f, radius * 0.14f));
        }
        // A dark disc near the top hides the empty inside, also when there are no goods.
        At(0, radius * 0.85f, 0).Turned(wicker.To(DarkWood, 0.4f), 0.002f, (radius, 0), (0, 0.001f));
        if (goods is not { } color) return;
        for (int i = 0; i < 9; i++)
        {
            // The first piece goes in the middle and higher than the rest, which lie around it, so
            // the goods form a heap. A piece has a radius of piece * radius, 0.036 by default.
            float a = i * 0.9f, r = i == 0 ? 0 : radius * 0.58f;
            At(MathF.Cos(a) * r, radius * (i == 0 ? 1.2f : 1.0f), MathF.Sin(a) * r).Ball(radius * piece, Vary(color), 6);
        }
    }

    public void Bucket(Paint? inside = null, float radius = 0.06f)
    {
        var wood = Vary(Colors.Plank);
        Turned(wood, 0.006f, (radius * 0.8f, 0), (radius, radius * 1.7f), (radius * 0.86f, radius * 1.7f), (radius * 0.8f, radius * 1.35f));
        // The disc reaches 0.9 of the radius: past the inner wall at 0.86, but within the outer
        // wall, which is about 0.96 there. It therefore shows no gap and does not poke out.
        At(0, radius * 1.4f, 0).Turned(inside ?? wood.To(DarkWood, 0.4f), 0.002f, (radius * 0.9f, 0), (0, 0.001f));
        At(0, radius * 0.5f, 0).Turned(Colors.Iron, 0.003f, (radius * 0.88f, 0), (radius * 0.93f, 0.002f), (radius * 0.95f, 0.016f),
            (radius * 0.88f, 0.018f));
        Rope(Colors.Iron, 0.006f, 0.006f, new(-radius, radius * 1.6f, 0), new(-radius * 0.6f, radius * 2.5f, 0.02f),
            new(radius * 0.6f, radius * 2.5f, 0.02f), new(radius, radius * 1.6f, 0));
    }

    /// <summary>A trough or a bed with sides of planks.</summary>
    public void Trough(float width, float depth, float height, Paint inside)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(0, 0, side * depth / 2).Box(width, height, 0.03f, Vary(Colors.Plank, 0.14f), 0.01f);
            At(side * width / 2, 0, 0).Box(0.03f, height, depth + 0.02f, Vary(Colors.Plank, 0.14f), 0.01f);
        }
        // The contents fill three quarters of the height, which leaves a rim of planks.
        Box(width, height * 0.75f, depth, inside, 0.01f);
    }

    public void Ladder(float height, float width = 0.16f)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) At(side * width / 2, 0, 0).Box(0.03f, height, 0.03f, Vary(Colors.Plank), 0.01f);
        // A rung every 0.12, and none in the top 0.03. A height of 0.5 gives rungs at 0.09, 0.21,
        // 0.33 and 0.45; a height of 0.12 or less gives none.
        for (float y = 0.09f; y < height - 0.03f; y += 0.12f) At(0, y, 0).Box(width, 0.024f, 0.024f, Vary(Colors.Plank), 0.008f);
    }

    public void Wheel(float radius, Paint? paint = null)
    {
        var wood = paint ?? Colors.Timber;
        // Nod(-90) lays the axis of the rim along z, so the wheel stands upright around the
        // current place. The outline ends at its first point, because the rim is a closed ring
        // with a hole.
        Nod(-90).Turned(wood, 0.008f, (radius * 0.82f, -0.018f), (radius, -0.018f), (radius, 0.018f), (radius * 0.82f, 0.018f),
            (radius * 0.82f, -0.018f));
        // Each bar crosses the whole wheel, so three at 60 degrees look like six spokes. A box
        // grows from its foot, hence the start at -0.9 of the radius.
        for (int i = 0; i < 3; i++) Lean(i * 60).At(0, -radius * 0.9f, 0).Box(0.02f, radius * 1.8f, 0.016f, Vary(wood), 0.004f);
        Ball(radius * 0.22f, radius * 0.22f, 0.032f, Colors.Iron, 6);
    }

    /// <summary>A hand cart that points forward.</summary>
    public void Cart(Paint? load = null, Paint? paint = null)
    {
        var wood = paint ?? Colors.Plank;
        At(0, 0.13f, 0).Trough(0.3f, 0.42f, 0.14f, wood.To(DarkWood, 0.4f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The wheel's centre is as high as its radius, 0.13, so it touches the ground. The
            // quarter turn points its axis sideways.
            At(side * 0.18f, 0.13f, 0.03f).Turn(1).Wheel(0.13f);
            Rope(Colors.Timber, 0.016f, 0.014f, new(side * 0.11f, 0.15f, -0.2f), new(side * 0.11f, 0.12f, -0.35f),
                new(side * 0.11f, 0.03f, -0.5f));
        }
        if (load is not { } color) return;
        for (int i = 0; i < 20; i++)
        {
            // Four columns and five rows; i / 4 is a whole number, so rows run from -2 to 2. The
            // test picks 5, 6, 9, 10, 13 and 14, the inner pieces, and lifts them by 0.05 to heap
            // the load.
            At((i % 4 - 1.5f) * 0.068f, 0.26f + (i is > 4 and < 15 && i % 4 is 1 or 2 ? 0.05f : 0), (i / 4 - 2) * 0.078f).Turn(Random(0, 4))
                .Ball(0.052f, 0.046f, 0.052f, Vary(color, 0.14f), 6);
        }
    }

    public void HoneyJar(float radius)
    {
        Turned(new Paint(0xFFB52A, 0.8f), 0.014f, (radius * 0.9f, 0), (radius, radius * 0.3f), (radius, radius * 1.4f),
            (radius * 0.75f, radius * 1.7f), (0, radius * 1.7f));
        // The cover starts 0.05 of the radius below the top of the jar and is wider than it, so it
        // caps the edge.
        At(0, radius * 1.65f, 0).Turned(Colors.Cream, 0.006f, (radius * 0.95f, 0), (radius * 0.8f, radius * 0.3f), (0, radius * 0.4f));
    }

    public void Scarecrow()
    {
        Box(0.04f, 0.62f, 0.04f, Colors.Timber, 0.01f);
        At(0, 0.42f, 0).Box(0.52f, 0.035f, 0.035f, Colors.Timber, 0.01f);
        At(0, 0.2f, 0).Turned(Colors.Blue, 0.02f, (0, 0), (0.12f, 0), (0.085f, 0.24f), (0, 0.27f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * 0.14f, 0.435f, 0).Ball(0.10f, 0.042f, 0.045f, Colors.Blue, 7);
            for (int i = 0; i < 4; i++)
                At(side * 0.25f, 0.43f, 0).Lean(-side * (60 + i * 20)).Box(0.012f, 0.09f, 0.012f, Vary(Colors.Straw), 0.003f);
        }
        At(0, 0.32f, -0.09f).Plate([new(-0.04f, -0.04f), new(0.04f, -0.04f), new(0.04f, 0.04f), new(-0.04f, 0.04f)], 0.02f,
            Colors.Orange, 0.006f);
        var head = At(0, 0.58f, 0);
        head.Ball(0.095f, 0.09f, 0.09f, 0xF2D9A0, 9);
        head.Gaze(0.034f, 0.012f, -0.085f);
        // Nod(-90) makes the cone of the nose point forward instead of up.
        head.At(0, -0.012f, -0.09f).Nod(-90).Turned(Colors.Orange, 0.004f, (0.016f, 0), (0, 0.06f));
        head.At(0, 0.055f, 0).Turned(Colors.Straw.To(Colors.Plank, 0.3f), 0.01f, (0.16f, 0), (0.155f, 0.016f), (0.085f, 0.025f),
            (0.06f, 0.13f), (0, 0.15f));
        head.At(0, 0.078f, 0).Turned(Colors.Red, 0.004f, (0.08f, 0), (0.088f, 0.002f), (0.082f, 0.026f), (0.07f, 0.028f));
    }

    public void LilyPad(bool flower)
    {
        Turned(Vary(Colors.Leaf.To(Colors.DeepLeaf, 0.3f)), 0.004f, (0.1f, 0), (0.1f, 0.008f), (0, 0.01f));
        if (flower)
        {
            for (int i = 0; i < 7; i++)
            {
                // Seven steps of 0.57 quarter turns close the circle, and the nod opens the petals
                // outward.
                Turn(i * 0.57f).At(0, 0.025f, -0.022f).Nod(-40)
                    .Ball(0.014f, 0.034f, 0.010f, i == 0 ? Colors.White : Colors.Pink.To(Colors.White, 0.5f), 5);
            }
        }
    }

    public void Reed(float height)
    {
        Vector3 tip = new(Random(-0.06f, 0.06f), height, Random(-0.06f, 0.06f));
        Rope(Vary(Colors.Leaf.To(Colors.DeepLeaf, 0.3f)), 0.010f, 0.006f, Vector3.Zero, tip * 0.5f, tip);
        // The head has a half height of 0.05 and is centred 0.05 below the tip, so it ends exactly
        // there. About half of the reeds get one.
        if (Chance(0.5f)) At(tip.X, tip.Y - 0.05f, tip.Z).Ball(0.018f, 0.05f, 0.018f, Colors.Timber, 6);
    }

    /// <summary>A landing stage along the current z direction.</summary>
    public void Jetty(float length)
    {
        // The posts stand near the negative z end and in the middle; the positive z end has none.
        foreach (var (x, z) in ((float, float)[])[(-0.13f, -0.45f), (0.13f, -0.45f), (-0.13f, 0), (0.13f, 0)])
            At(x, 0, z * length).Box(0.05f, 0.2f, 0.05f, Vary(Colors.Timber), 0.014f);
        // Rounded down, then spread over the whole length: a length of 1 gives 11 boards on a step
        // of 0.091, with gaps of 0.016. Below 0.085 there are no boards, and the loop with its
        // division is skipped.
        int count = (int)(length / 0.085f);
        for (int i = 0; i < count; i++)
            At(0, 0.12f, ((i + 0.5f) / count - 0.5f) * length).Box(0.34f, 0.028f, 0.075f, Vary(Colors.Plank, 0.16f), 0.008f);
    }

    /// <summary>A tree whose branches hang to the ground.</summary>
    public void Willow(float size = 1)
    {
        var tree = Size(size);
        tree.Rope(Colors.Timber, 0.10f, 0.05f, new(0, -0.05f, 0), new(0.03f, 0.35f, 0), new(-0.02f, 0.75f, 0));
        tree.At(0, 0.92f, 0).Foliage(0.34f, 0.26f, 0.34f, 0x9CC84A);
        for (int i = 0; i < 26; i++)
        {
            // The angle is in radians, while Turn counts quarter turns; 1.5708 radians make one.
            var branch = tree.Turn(i * 2.4f / 1.5708f);
            float r = 0.2f + i % 3 * 0.09f, low = Random(0.22f, 0.5f);
            // The leaves go down in steps of 0.075 and are 0.11 high, so they join into a strand.
            // With low at 0.3 a branch has nine of them.
            for (float y = 0.95f; y > low; y -= 0.075f)
            {
                // The sine carries the strand outward on its way down, by up to 0.10. The colour
                // darkens as well: the share of the deep green is 0.14 at the top and 0.66 at a
                // height of 0.3.
                branch.At(Random(-0.015f, 0.015f), y, -r - 0.10f * MathF.Sin((0.95f - y) * 2))
                    .Ball(0.026f, 0.055f, 0.02f, Vary(((Paint)0x9CC84A).To(0x3F8A4A, 0.9f - y * 0.8f), 0.12f), 5);
            }
        }
    }
}
