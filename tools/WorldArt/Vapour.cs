namespace WorldArt;

/// <summary>
/// Paints clouds. They are balls that melt into one relief, which is lit from the upper left and shaded in its folds.
/// Lengths are units of the world as the viewer sees it: y grows upward, z towards him.
/// </summary>
internal sealed class Vapour(int seed)
{
    // The greater, the sharper the fold between two balls.
    private const float Crease = 8;

    private static readonly Vector3 Sun = Vector3.Normalize(new(-0.45f, 0.72f, 0.52f));
    private static readonly Vector3 Lit = new(1, 0.995f, 0.98f), Half = new(0.89f, 0.92f, 0.995f), Shade = new(0.66f, 0.73f, 0.95f);

    private readonly Random random = new(seed);
    private readonly List<(Vector3 At, float Radius)> balls = [];

    /// <summary>How wide the edge is.</summary>
    public float Softness { get; init; } = 0.12f;

    /// <summary>0 is plain white.</summary>
    public float Contrast { get; init; } = 1;

    /// <summary>Between these heights it thins out towards the ground; equal heights leave it whole.</summary>
    public (float Clear, float Dense) Foot { get; init; }

    /// <summary>Below this height it lies in its own shadow.</summary>
    public float? Belly { get; init; }

    public float Random(float from, float to) => from + (to - from) * random.NextSingle();

    /// <summary>A ball with smaller ones on its upper side.</summary>
    public void Puff(float x, float y, float z, float radius, int buds)
    {
        balls.Add((new(x, y, z), radius));
        for (int i = 0; i < buds; i++)
        {
            float angle = (i + Random(0.1f, 0.9f)) / buds * 3.8f - 0.33f, reach = radius * Random(0.55f, 0.72f);
            var way = new Vector3(MathF.Cos(angle) * 1.15f, MathF.Sin(angle) * 0.9f, Random(0.1f, 0.5f));
            balls.Add((new Vector3(x, y, z) + way * reach, radius * Random(0.42f, 0.6f)));
        }
    }

    public Picture Paint(int pixelsPerUnit = 128)
    {
        var low = balls.Aggregate(new Vector3(99), (least, ball) => Vector3.Min(least, ball.At - new Vector3(ball.Radius * 1.3f + 0.2f)));
        var high = balls.Aggregate(new Vector3(-99), (most, ball) => Vector3.Max(most, ball.At + new Vector3(ball.Radius * 1.3f + 0.2f)));
        return Paint(new(low.X, low.Y), new(high.X, high.Y), pixelsPerUnit).Trim();
    }

    /// <summary>A sea of clouds that repeats without seams; nearer balls lie lower in the picture.</summary>
    public Picture PaintRepeating(Vector2 size, int pixelsPerUnit)
    {
        var once = balls.ToArray();
        balls.Clear();
        foreach (var (at, radius) in once)
        {
            for (int i = 0; i < 9; i++)
            {
                var place = new Vector2(at.X, at.Y) + new Vector2(i % 3 - 1, i / 3 - 1) * size;
                balls.Add((new(place, at.Z - place.Y * 0.5f), radius));
            }
        }

        var wide = Paint(-Vector2.One, size + Vector2.One, pixelsPerUnit);
        var picture = new Picture((int)size.X * pixelsPerUnit, (int)size.Y * pixelsPerUnit);
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
                picture[x, y] = wide[x + pixelsPerUnit, y + pixelsPerUnit] with { W = 1 };
        }

        return picture;
    }

    private Picture Paint(Vector2 low, Vector2 high, int scale)
    {
        var picture = new Picture((int)((high.X - low.X) * scale), (int)((high.Y - low.Y) * scale))
        {
            PivotX = (int)(-low.X * scale),
            PivotY = (int)(high.Y * scale),
        };
        var (relief, around) = (new Picture(picture.Width, picture.Height), new Picture(picture.Width, picture.Height));
        Parallel.For(0, picture.Height, y =>
        {
            float height = high.Y - (float)y / scale;
            var near = balls.FindAll(ball => MathF.Abs(ball.At.Y - height) < ball.Radius * 1.3f);
            for (int x = 0; x < picture.Width; x++)
            {
                var (light, depth, cover) = Look(near, new(low.X + (float)x / scale, height));
                relief[x, y] = around[x, y] = new(light, depth, 0, cover);
            }
        });
        around.Blur(scale / 9);
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                var (here, mean, height) = (relief[x, y], around[x, y], high.Y - (float)y / scale);
                float dark = (1 - float.Lerp(here.X, mean.X, 0.5f)) * 0.85f + Math.Clamp((mean.Y - here.Y) * 1.5f, -0.08f, 0.3f) - 0.1f;
                if (Belly is { } belly)
                    dark += Ease((belly - height) / 0.9f) * 0.42f;
                dark = Math.Clamp(dark * Contrast, 0, 1);
                var color = dark < 0.35f ? Vector3.Lerp(Lit, Half, dark / 0.35f) : Vector3.Lerp(Half, Shade, (dark - 0.35f) / 0.65f);
                float density = Foot.Dense > Foot.Clear ? Ease((height - Foot.Clear) / (Foot.Dense - Foot.Clear)) : 1;
                picture[x, y] = new(color, here.W * density);
            }
        }

        return picture;
    }

    private (float Light, float Depth, float Cover) Look(List<(Vector3 At, float Radius)> near, Vector2 point)
    {
        double weights = 0, light = 0, depth = 0;
        float clear = 1;
        foreach (var (at, radius) in near)
        {
            // A little wider than high, as vapour settles.
            var away = (point - new Vector2(at.X, at.Y)) / new Vector2(radius * 1.2f, radius);
            float inside = (1 - away.Length()) * radius / Softness;
            if (inside <= 0)
                continue;
            float bulge = MathF.Sqrt(Math.Max(0, 1 - away.LengthSquared())), z = at.Z + bulge * radius, cover = Ease(inside);
            double weight = Math.Exp(z * Crease) * cover * cover;
            weights += weight;
            light += weight * (0.42f + 0.62f * Vector3.Dot(new(away, bulge), Sun));
            depth += weight * z;
            clear *= 1 - cover;
        }
        return weights > 0 ? ((float)(light / weights), (float)(depth / weights), 1 - clear) : default;
    }

    /// <summary>From 0 to 1 without a kink at either end.</summary>
    public static float Ease(float t) => t <= 0 ? 0 : t >= 1 ? 1 : t * t * (3 - 2 * t);
}
