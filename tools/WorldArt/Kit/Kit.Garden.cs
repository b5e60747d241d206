/*
 * Builds ornaments for gardens, squares and roofs out of simple shapes such as turned profiles,
 * ropes, balls, boxes, tiles and sheets. Coordinates are relative to the current place, with y up
 * and the front at negative z; At, Turn, Nod and Size lead to a new place, and a shape called on
 * it is drawn there. Turn counts in quarter turns, and the pairs given to Turned are radius and
 * height. Random and Vary make repeated parts differ.
 */
namespace WorldArt;

/// <summary>Ornaments of gardens and squares.</summary>
internal sealed partial class Kit
{
    /// <summary>A trimmed hedge along the current x direction.</summary>
    public void Hedge(float length, float height = 0.3f, float depth = 0.22f, Paint? leaves = null)
    {
        Paint green = leaves ?? Colors.Leaf.To(Colors.DeepLeaf, 0.25f), dark = green.To(0x0E5A46, 0.6f), light = green.To(0xFFF07A, 0.35f);
        Box(length * 0.98f, height * 0.95f, depth * 0.95f, dark, 0.05f);
        Vector3 size = new(length, height, depth);
        // The number of leaves follows the area of the three visible faces: at length 1 and the
        // default sizes that is 0.3 + 0.22 + 0.066 = 0.586, times 620, so 363 leaves.
        int count = (int)((length * height + length * depth + depth * height) * 620);
        for (int i = 0; i < count; i++)
        {
            // Only the sides that can be seen.
            float pick = Random(0, length * height + length * depth + depth * height);
            // Picks a face in proportion to its area, which keeps the leaves equally dense. At
            // length 1, below 0.3 is the front, below 0.52 the top, the rest the end.
            Vector3 p = pick < length * height
                ? new(Random(-0.5f, 0.5f), Random(0.02f, 1), -0.5f)
                : pick < length * (height + depth)
                    ? new(Random(-0.5f, 0.5f), 1, Random(-0.5f, 0.5f))
                    : new(0.5f, Random(0.02f, 1), Random(-0.5f, 0.5f));
            var away = p.Y >= 1 ? Vector3.UnitY : p.Z <= -0.5f ? -Vector3.UnitZ : Vector3.UnitX;
            At(p.X * size.X, p.Y * size.Y, p.Z * size.Z)
                .Sprig(away, Vary(dark.To(green, 0.35f + 0.65f * p.Y).To(light, p.Y >= 1 ? Random(0.2f, 0.6f) : 0), 0.1f));
        }
    }

    /// <summary>A single leaf that looks away from a surface.</summary>
    private void Sprig(Vector3 away, Paint paint)
    {
        // On the top face, away cancels part of the fall, and the random x and z tilt the leaf off
        // the vertical, which the cross product below needs to yield a side.
        var down = Vector3.Normalize(-Vector3.UnitY + away * 0.6f + new Vector3(Random(-.5f, .5f), 0, Random(-.5f, .5f)));
        var side = Vector3.Normalize(Vector3.Cross(away, down));
        float s = Random(0.035f, 0.055f);
        Corner Tip(float along, float across, float lift) =>
            new((down * along + side * across + away * lift) * s,
                Vector3.Normalize(away + down * along * 0.35f + side * across * 0.5f), paint.Linear);
        Quad(Tip(-0.8f, 0, -0.1f), Tip(0.1f, -0.55f, 0.25f), Tip(1, 0, 0.1f), Tip(0.1f, 0.55f, 0.25f), paint);
    }

    /// <summary>A bush cut into balls or, on higher levels, into a cone.</summary>
    public void Topiary(int style = 1, float size = 1)
    {
        var tree = Size(size);
        tree.Turned(Vary(0xD9774A), 0.01f, (0.07f, 0), (0.095f, 0.13f), (0.08f, 0.13f), (0.08f, 0.1f), (0, 0.1f));
        tree.Rope(Colors.Timber, 0.018f, 0.014f, new(0, 0.1f, 0), new(0, 0.25f, 0), new(0, 0.4f, 0));
        tree.At(0, 0.26f, 0).Foliage(0.12f, 0.11f, 0.12f, Colors.Leaf, 0.036f);
        tree.At(0, 0.44f, 0).Foliage(0.09f, 0.085f, 0.09f, Colors.Leaf, 0.034f);
        if (style > 1) tree.At(0, 0.58f, 0).Foliage(0.06f, 0.06f, 0.06f, Colors.Leaf, 0.03f);
    }

    /// <summary>An arch of roses to walk through, open to the front.</summary>
    public void RoseArch(float width = 0.5f, float height = 0.75f, float depth = 0.12f, Paint? petals = null)
    {
        // Follows the arch as t goes from 0 at the left foot to 1 at the right: 30% post, 40% half
        // circle, 30% post. With width 0.5 and height 0.75, t = 0.15 gives (-0.25, 0.25) and t =
        // 0.5 the top (0, 0.75). The height must exceed half the width for the posts to rise.
        Vector3 Point(float t)
        {
            float spring = height - width / 2;
            if (t is < 0.3f or > 0.7f) return new(width / 2 * (t < 0.5f ? -1 : 1), (t < 0.5f ? t : 1 - t) / 0.3f * spring, 0);
            float a = (t - 0.3f) / 0.4f * MathF.PI;
            return new(-width / 2 * MathF.Cos(a), spring + width / 2 * MathF.Sin(a), 0);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(0, 0, side * depth / 2).Rope(Colors.White, 0.018f, 0.018f, [.. Enumerable.Range(0, 15).Select(i => Point(i / 14f))]);
        for (int i = 0; i <= 16; i++)
        {
            var p = Point(i / 16f);
            var spot = At(p.X, MathF.Max(0.05f, p.Y), 0);
            spot.Foliage(0.065f, 0.065f, depth * 0.75f, Colors.Leaf, 0.036f);
            for (int n = 0; n < 3; n++)
            {
                spot.At(Random(-0.05f, 0.05f), Random(-0.02f, 0.06f), -depth * 0.7f + Random(0, 0.05f))
                    .Rose(petals ?? Pick<Paint>(Colors.Pink, Colors.Pink, Colors.Red, Colors.White), 0.03f);
            }
        }
    }

    public void Rose(Paint petals, float size = 0.03f)
    {
        Ball(size, size * 0.9f, size, petals, 6);
        At(-size * 0.2f, size * 0.35f, -size * 0.55f).Ball(size * 0.5f, petals.To(0xFFFFFF, 0.3f), 5);
    }

    /// <summary>A round basin with water.</summary>
    public void Basin(float radius, Paint? stone = null)
    {
        var rim = stone ?? Colors.Stone;
        Turned(rim, 0.015f, (radius, 0), (radius, 0.1f), (radius * 1.07f, 0.12f), (radius * 1.07f, 0.16f), (radius * 0.86f, 0.16f),
            (radius * 0.84f, 0.08f));
        Tiles(Round(radius * 1.005f, radius * 1.005f, 0.1f), 1, 0.14f, rim.To(Colors.DarkStone, 0.2f), 0.018f, true, true);
        // The water reaches 0.88 of the radius while the inner wall stands at about 0.85 at this
        // height, so its edge is hidden in the stone.
        At(0, 0.125f, 0).Turned(Colors.Water, 0, (radius * 0.88f, 0), (0, 0.001f));
    }

    /// <summary>A square pointed roof with a golden tip.</summary>
    public void Spire(float width, float height, Paint paint)
    {
        for (int side = 0; side < 4; side++)
        {
            // Maps v from eaves to tip; the cubic share bends the slope inward. At width 1, half
            // is 0.512 at v = 0, about 0.21 at 0.5 (a straight slope would give 0.262) and 0.012
            // at the tip. Since x and z share half, neighbouring sides meet along their corner.
            Skin skin = (u, v) =>
            {
                float w = 1 - v, half = width / 2 * (0.72f * w + 0.28f * w * w * w) + 0.012f;
                return new((u * 2 - 1) * half, height * v, -half);
            };
            var face = Turn(side);
            face.At(0, -0.02f, 0.012f).Sheet(skin, 4, 10, paint.To(DarkWood, 0.4f));
            face.Tiles((u, v) => skin(u, v * 0.94f), Math.Max(4, (int)(height / 0.125f)), 0.13f, paint);
            face.Rope(paint.To(0xFFFFFF, 0.1f), 0.03f, 0.02f, [.. Enumerable.Range(0, 7).Select(i => skin(1, i / 6f * 0.97f))]);
        }
        // Tiles stop at 94% of the height and the ridges at 97%, so the tip starts at 93% to cover
        // both ends. Its size is fixed and doesn't follow the width.
        At(0, height * 0.93f, 0).Turned(Colors.Gold, 0.006f, (0.07f, 0), (0.075f, 0.03f), (0.02f, 0.09f), (0.04f, 0.13f), (0.04f, 0.16f),
            (0.01f, 0.19f), (0, 0.3f));
    }

    /// <summary>A small round lantern of columns on top of a roof.</summary>
    public void Cupola(float radius, Paint roof)
    {
        // The drum reaches 0.2 below the current place, so that it stays closed where a sloping
        // roof falls away beneath it.
        Turned(Colors.Cream, 0.01f, (radius, -0.2f), (radius, 0.06f), (0, 0.06f));
        At(0, 0.06f, 0).Turned(Colors.Glass, 0.01f, (radius * 0.6f, 0), (radius * 0.6f, 0.24f));
        for (int i = 0; i < 8; i++) Turn(i / 2f).At(0, 0.06f, -radius * 0.82f).Turned(Colors.Cream, 0.004f, (0.024f, 0), (0.02f, 0.24f));
        At(0, 0.29f, 0).ConeRoof(radius * 1.2f, radius * 1.3f, roof, bell: true);
    }

    /// <summary>The glass room of a lighthouse with its gallery and roof.</summary>
    public void LampRoom(float radius, Paint roof, bool lit = true)
    {
        Turned(Colors.Iron, 0.006f, (radius * 0.9f, -0.04f), (radius * 1.45f, 0), (radius * 1.45f, 0.03f), (0, 0.03f));
        for (int i = 0; i < 12; i++) Turn(i / 3f).At(0, 0.03f, -radius * 1.36f).Box(0.014f, 0.12f, 0.014f, Colors.White, 0.004f);
        At(0, 0.14f, 0).Turned(Colors.White, 0.004f, (radius * 1.34f, 0), (radius * 1.4f, 0), (radius * 1.4f, 0.016f),
            (radius * 1.34f, 0.016f));
        At(0, 0.03f, 0).Turned(lit ? new Paint(0xFFE27A, 0.2f, 1.25f) : Colors.BlueGlass, 0.01f, (radius * 0.8f, 0),
            (radius * 0.8f, radius * 1.3f));
        // The bars stand at 0.82, just outside the glass at 0.8. Their height of 1.3 times the
        // radius also sets the glass and the place of the roof, so change all three together.
        for (int i = 0; i < 8; i++) Turn(i / 2f).At(0, 0.03f, -radius * 0.82f).Box(0.018f, radius * 1.3f, 0.018f, Colors.White, 0.004f);
        At(0, 0.03f + radius * 1.3f, 0).ConeRoof(radius * 1.15f, radius * 1.4f, roof);
    }

    public void Anchor(float size)
    {
        var iron = Colors.Iron;
        var anchor = Size(size).Nod(-14);
        anchor.Rope(iron, 0.06f, 0.05f, new(0, 0.05f, 0), new(0, 0.5f, 0), new(0, 0.95f, 0));
        anchor.At(0, 0.75f, 0).Box(0.5f, 0.08f, 0.08f, Colors.Timber, 0.02f);
        anchor.Rope(iron, 0.05f, 0.05f, new(-0.42f, 0.32f, 0), new(-0.26f, 0.1f, 0), new(0, 0.03f, 0), new(0.26f, 0.1f, 0),
            new(0.42f, 0.32f, 0));
        // Nine points 0.79 apart span 6.32 radians, slightly more than a full turn of 6.28, so the
        // ring closes.
        anchor.At(0, 1.03f, 0).Rope(iron, 0.03f, 0.03f,
            [.. Enumerable.Range(0, 9).Select(i => new Vector3(0.1f * MathF.Sin(i * 0.79f), 0.1f * MathF.Cos(i * 0.79f), 0))]);
    }

    public void Rowboat(Paint paint)
    {
        // u runs along the boat and v across it, from one rim through the keel at v = 0.5 to the
        // other. Amidships the rim is at 0.2 and the keel at 0; the ends lift both by 0.0625.
        Skin hull = (u, v) =>
        {
            float z = (u - 0.5f) * 1.0f, width = 0.21f * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow(MathF.Abs(z) / 0.52f, 2.4f)));
            return new(width * MathF.Cos(v * MathF.PI), 0.2f + z * z * 0.25f - 0.2f * MathF.Sin(v * MathF.PI), z);
        };
        Sheet(hull, 20, 10, paint, (_, v) => v is < 0.12f or > 0.88f ? Colors.Cream : paint);
        At(0, 0.02f, 0).Sheet((u, v) => hull(0.06f + u * 0.88f, v) * new Vector3(0.9f, 1, 0.95f) + new Vector3(0, 0.012f, 0), 16,
            8, Colors.Plank);
        foreach (float z in (ReadOnlySpan<float>)[-0.2f, 0.16f]) At(0, 0.13f, z).Box(0.34f, 0.025f, 0.09f, Vary(Colors.Plank), 0.006f);
    }

    /// <summary>Trodden ground with an uneven edge that grass grows over.</summary>
    public void Yard(float width, float depth, Paint paint)
    {
        float seed = Random(0, 99);
        // The fifth powers turn the circle into a square with round corners: the factor is 1 in
        // the middle of a side and 1.23 on the diagonal. The noise is read along a circle, so the
        // outline joins where u goes from 1 to 0. An inward of 1 is the edge, 0 the middle.
        Vector3 Edge(float u, float inward)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float square = MathF.Pow(MathF.Pow(MathF.Abs(sin), 5) + MathF.Pow(MathF.Abs(cos), 5), -0.2f),
                wave = 0.93f + 0.09f * Noise.Smooth(new(sin * 4 + seed, 0, cos * 4));
            return new Vector3(sin * width / 2, 0, -cos * depth / 2) * (square * wave * inward);
        }
        // Rises from the ground at the rim to 0.018 within the first twelfth of v, so the edge
        // leaves no step.
        Sheet((u, v) => Edge(u, 1 - v) + new Vector3(0, 0.018f * MathF.Min(1, v * 12), 0), 64, 10, paint, (u, v) =>
        {
            var p = Edge(u, 1 - v);
            return paint.To(Colors.Grass, v < 0.05f ? 0.55f : 0).To(0x6A4A38, 0.22f * Noise.Smooth(p * 3 + new Vector3(seed)));
        });
        int blades = (int)((width + depth) * 90);
        for (int i = 0; i < blades; i++)
        {
            var p = Edge(Random(0, 1), Random(0.93f, 1.03f));
            At(p.X, 0, p.Z).Blade(Random(0.04f, 0.085f), Vary(Colors.Grass.To(0xB8D860, 0.2f), 0.1f));
        }
        for (int i = 0; i < (width + depth) * 3; i++)
        {
            var p = Edge(Random(0, 1), Random(0.1f, 0.95f));
            At(p.X, 0.018f, p.Z).Ball(Random(0.012f, 0.028f), 0.010f, Random(0.012f, 0.026f), Vary(paint.To(Colors.Cream, 0.25f), 0.2f), 5);
        }
    }

    /// <summary>A hand pump on a post.</summary>
    public void Pump(Paint? paint = null)
    {
        var iron = paint ?? new Paint(0x4E86C4, 0.4f);
        Turned(iron, 0.01f, (0.09f, 0), (0.05f, 0.04f), (0.05f, 0.5f), (0.07f, 0.52f), (0.07f, 0.58f), (0, 0.62f));
        // The spout and the handle both begin on the axis inside the post, which hides where they
        // start.
        Rope(iron, 0.028f, 0.026f, new(0, 0.42f, 0), new(0, 0.43f, -0.13f), new(0, 0.35f, -0.17f));
        Rope(Colors.Timber, 0.018f, 0.02f, new(0, 0.6f, 0), new(0.05f, 0.62f, 0.12f), new(0.07f, 0.42f, 0.28f));
    }
}
