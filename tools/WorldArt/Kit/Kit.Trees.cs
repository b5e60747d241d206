/*
 * Builds trees, their fruit and boulders. WideTree and FlameTree begin with Trunk, and WideTree
 * sets a Cushion on top and at the end of its boughs, while the other trees place Foliage
 * directly. Fruit draws no tree: it must be called in the same frame as FruitTree and repeats the
 * measures of its crown. Boulder stands apart and shapes a sphere by cutting it with random
 * planes.
 */
namespace WorldArt;

/// <summary>Trees that can be told apart by their outline, and rocks of the cliffs' kind.</summary>
internal sealed partial class Kit
{
    /// <summary>A flat crown of cushions on spreading boughs.</summary>
    public void WideTree(Paint leaves, Paint bark, Paint? blossoms = null)
    {
        Trunk(0.095f, bark);
        At(0, 1.14f, 0).Cushion(0.36f, leaves, blossoms);
        for (int i = 0; i < 5; i++)
        {
            var bough = Turn(i * 0.8f + 0.1f);
            // Boughs alternate between 0.84 and 0.96, so neighbouring cushions mostly differ in
            // height. The rope ends at the same height as its cushion, which hides the tip.
            float high = 0.84f + i % 2 * 0.12f;
            bough.Rope(bark, 0.06f, 0.025f, new(0, 0.42f, 0), new(0, 0.6f, -0.22f), new(0, high, -0.38f));
            bough.At(0, high, -0.4f).Cushion(Random(0.25f, 0.3f), leaves, blossoms);
        }
        At(0, 1.34f, 0).Mark("bird");
    }

    /// <summary>A single plump crown that narrows to its top; a slim one is a poplar.</summary>
    public void FlameTree(float radius, float height, Paint leaves)
    {
        Trunk(0.062f, Colors.Timber);
        for (int i = 0; i < 5; i++)
        {
            // t runs from 0 at the bottom to 1 at the top, and its square keeps the lower crown
            // full before it narrows to 0.34 of the radius. A height below 0.8 would stack the
            // crown downwards.
            float t = i / 4f, r = radius * (1 - 0.66f * t * t), y = 0.62f + (height - 0.8f) * t;
            At(Random(-0.03f, 0.03f), y, Random(-0.03f, 0.03f)).Foliage(r, 0.3f - 0.08f * t, r, leaves.To(0xFFF07A, 0.14f * t), 0.05f);
        }
        At(0, height, 0).Mark("bird");
    }

    public void Birch()
    {
        foreach (var (lean, height) in ((float, float)[])[(7, 1.45f), (-13, 1.1f)])
        {
            // A positive lean tips towards negative x, so the foot is shifted the way the stem
            // leans. The two stems stand 0.12 apart and spread away from each other.
            var stem = Turn(0.5f).At(-lean * 0.006f, 0, 0).Lean(lean);
            stem.Turned(0xFFFBF0, 0.01f, (0.07f, 0), (0.05f, 0.15f), (0.028f, height));
            stem.At(0, 0, -0.07f).Grass(0.1f);
            for (float y = 0.1f; y < height - 0.3f; y += 0.11f)
                stem.Turn(Random(-0.7f, 0.7f)).At(0, y, -0.04f + y * 0.016f).Ball(0.034f, 0.013f, 0.02f, 0x4A4048, 5);
            for (int i = 0; i < 5; i++)
            {
                float r = 0.15f + 0.012f * i;
                stem.Turn(i * 1.55f + lean).At(0, height - i * 0.13f, i == 0 ? 0 : -0.13f).Foliage(r, r * 1.15f, r, 0xA9D648, 0.042f);
            }
        }
        At(-0.12f, 1.6f, -0.12f).Mark("bird");
    }

    /// <summary>A low tree, cut round so that everybody reaches the fruit.</summary>
    public void FruitTree(Paint leaves)
    {
        Turned(Colors.Cream, 0.01f, (0.07f, 0), (0.05f, 0.06f), (0.046f, 0.2f));
        Turned(Colors.Timber, 0.01f, (0.044f, 0.2f), (0.04f, 0.45f));
        At(0, 0.58f, 0).Foliage(0.29f, 0.24f, 0.29f, leaves, 0.046f);
        At(0, 0.82f, 0).Mark("bird");
    }

    /// <summary>What hangs in a <see cref="FruitTree"/> at the same place.</summary>
    public void Fruit(Paint paint)
    {
        for (int i = 0; i < 20; i++)
        {
            // These points lie on a sphere scaled to 0.3 by 0.25 around y 0.58, just outside the
            // crown of FruitTree. They run from near its top to a little below its middle; y must
            // stay between -1 and 1 or the root is not a number.
            float a = i * 2.4f, y = 0.9f - i * 0.07f, r = MathF.Sqrt(1 - y * y) * 0.3f;
            At(MathF.Cos(a) * r, 0.58f + y * 0.25f, MathF.Sin(a) * r).Ball(0.047f, Vary(paint) with { Gloss = 0.4f }, 7);
        }
    }

    /// <summary>A rock with flat broken faces, cool at its foot and warm above, with a cap of moss.</summary>
    public void Boulder(float rx, float height, float rz, bool moss = true)
    {
        // A cut is the direction of a plane divided by its distance from the centre. ToList is
        // needed: without it the random cuts would be drawn anew at every evaluation, and no two
        // points would belong to the same rock.
        var cuts = Enumerable.Range(0, 16).Select(i =>
        {
            float y = 1 - i / 11f, a = i * 2.4f + Random(-0.4f, 0.4f), r = MathF.Sqrt(1 - y * y);
            return new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r) / Random(0.72f, 0.9f);
        }).ToList();
        Vector3 Point(float u, float v)
        {
            // The angle starts at 63 degrees and not at 0, so the underside is left open. Point(u,
            // 0) ends up below the ground, by 0.04 to 0.20 of the height.
            var (sin, cos) = MathF.SinCos(MathF.PI * (0.35f + 0.65f * v));
            var way = new Vector3(MathF.Sin(MathF.Tau * u) * sin, -cos, -MathF.Cos(MathF.Tau * u) * sin);
            // Where a cut wins, the division puts the point exactly on its plane, which makes the
            // flat face: a plane at 0.8 faced head-on gives 1.25 and a distance of 0.8. The limit
            // of 0.9 rounds off what no plane reaches.
            return way / MathF.Max(0.9f, cuts.Max(cut => Vector3.Dot(cut, way)));
        }
        Paint warm = Vary(0xCFA57E), cool = 0x7F6F93;
        At(0, height * 0.25f, 0).Size(rx * 1.15f, height * 0.9f, rz * 1.15f).Sheet(Point, 48, 24, warm, (u, v) =>
        {
            var p = Point(u, v);
            // Moss needs height, with noise to fray its edge and a bias towards negative x. The
            // offset by rx gives rocks of different widths different patches.
            bool green = moss && p.Y + 0.5f * Noise.Smooth(p * 3 + new Vector3(rx * 90)) - 0.2f * p.X > 0.98f;
            return green ? 0x6F9A3E : cool.To(warm, Math.Clamp(0.4f + p.Y * 0.9f, 0, 1));
        });
    }

    private void Trunk(float radius, Paint bark)
    {
        Turned(bark, 0.03f, (radius * 1.4f, 0), (radius * 1.05f, 0.12f), (radius * 0.85f, 0.55f), (0, 0.6f));
        // Scaling by the radius lets the roots be written in trunk radii: they leave the trunk at
        // 1.5 up and end 2 out.
        for (int i = 0; i < 5; i++)
            Turn(i * 0.8f + 0.3f).Size(radius).Rope(bark, 0.5f, 0.18f, new(0, 1.5f, -0.5f), new(0, 0.5f, -1.2f), new(0, 0.1f, -2));
    }

    private void Cushion(float radius, Paint leaves, Paint? blossoms)
    {
        Foliage(radius, radius * 0.62f, radius, leaves, 0.052f);
        // The pattern in the condition skips the loop when there are no blossoms. y runs from 0.95
        // to 0.07, so flowers sit on the upper half only, slightly outside the leaves.
        for (int i = 0; blossoms is { } petals && i < 12; i++)
        {
            float a = i * 2.4f, y = 0.95f - i * 0.08f, r = MathF.Sqrt(1 - y * y) * radius * 1.04f;
            At(MathF.Cos(a) * r, y * radius * 0.66f, MathF.Sin(a) * r).Flower(petals, 0.012f, 0.026f);
        }
    }
}
