namespace WorldArt;

/// <summary>What has no surface to model: mist, clouds and foam. Each is painted into its file, named without the ending.</summary>
internal static class Paintings
{
    public static readonly Dictionary<string, Func<Picture>> All = new()
    {
        ["sprites/world/mist-1"] = () => Bank(1, 1.25f, 0.56f),
        ["sprites/world/mist-2"] = () => Bank(2, 1.6f, 0.62f),
        ["sprites/world/mist-3"] = () => Bank(5, 0.95f, 0.6f),
        ["sprites/world/mist-rim-1"] = () => Rim(3),
        ["sprites/world/mist-rim-2"] = () => Rim(8),
        ["sprites/world/cloud_1"] = () => Cloud(4, 1.3f),
        ["sprites/world/cloud_2"] = () => Cloud(7, 1.7f),
        ["sprites/world/soft-spot"] = () => Spot(128, 64, at => new(1, 1, 1, Vapour.Ease((1 - at.Length()) * 1.3f))),
        ["sprites/world/wake"] = () => Spot(320, 160, Wake),
        ["sprites/world/ripple"] = () => Spot(256, 128, Ripple),
        ["ground/ground-mist"] = MistSea,
        ["ground/ground-foam"] = Foam,
    };

    /// <summary>Rises out of the sea of mist.</summary>
    private static Picture Bank(int seed, float reach, float size)
    {
        var bank = new Vapour(seed) { Foot = (-0.45f, 0.35f), Belly = 0.75f };
        Heap(bank, reach, size);
        return bank.Paint();
    }

    /// <summary>Lies on the lawn, round on all sides.</summary>
    private static Picture Rim(int seed)
    {
        var rim = new Vapour(seed) { Belly = 0.5f, Softness = 0.09f, Foot = (-0.55f, -0.05f) };
        Heap(rim, 0.7f, 0.55f);
        return rim.Paint();
    }

    private static Picture Cloud(int seed, float reach)
    {
        var cloud = new Vapour(seed) { Belly = 0.55f, Softness = 0.2f, Foot = (-0.7f, 0.1f) };
        Heap(cloud, reach, 0.6f);
        cloud.Puff(cloud.Random(-0.4f, 0.1f), 0.85f, -0.1f, 0.74f, 3);
        foreach (int side in new[] { -1, 1 }) cloud.Puff(side * (reach + 0.22f), -0.02f, 0.1f, 0.4f, 0);
        return cloud.Paint();
    }

    /// <summary>A high row behind a low one, both lower towards their ends.</summary>
    private static void Heap(Vapour heap, float reach, float size)
    {
        for (int row = 0; row < 2; row++)
        {
            int count = (int)(reach / size * 1.3f) + 1 + row;
            for (int i = 0; i < count; i++)
            {
                float along = (i + heap.Random(0.3f, 0.7f)) / count * 2 - 1, radius = size * (1 - 0.38f * along * along - row * 0.12f) * heap.Random(0.82f, 1.12f);
                heap.Puff(along * reach * (1 + row * 0.15f), row == 0 ? radius * 0.85f : heap.Random(-0.08f, 0.08f), row * size * 0.55f, radius, 3 - row * 2);
            }
        }
    }

    private static Picture MistSea()
    {
        var sea = new Vapour(11) { Contrast = 1.1f, Softness = 0.35f };
        for (int row = 0; row < 12; row++)
            for (int column = 0; column < 11; column++)
                sea.Puff((column + row % 2 * 0.5f + sea.Random(-0.3f, 0.3f)) * 16 / 11, (row + sea.Random(-0.3f, 0.3f)) * 8 / 12, sea.Random(-0.1f, 0.1f), sea.Random(0.72f, 1.05f), 3);
        return sea.PaintRepeating(new(16, 8), 64);
    }

    /// <summary>One wave: its crest runs from left to right, with the shore below and lace behind it.</summary>
    private static Picture Foam() => Spot(512, 128, at =>
    {
        float u = (at.X + 1) / 2, v = (1 - at.Y) / 2;
        float behind = v - 0.1f - 0.2f * Noise.Smooth(new(u * 8, 0, 0), 7) - 0.05f * Noise.Smooth(new(u * 32, 3, 0), 31);
        float lace = Noise.Smooth(new(u * 32, 5, v * 9), 31) * 0.65f + Noise.Smooth(new(u * 64, 9, v * 20), 63) * 0.35f;
        float thickness = 0.22f + 0.5f * Noise.Smooth(new(u * 4, 7, 0), 3);
        float froth = Vapour.Ease((1.02f - behind / thickness - lace * 1.05f) * 7);
        return new(0.96f, 1, 1, Vapour.Ease(behind * 40) * Math.Max(froth * 0.95f, 0.3f * Vapour.Ease(1 - behind / 0.6f)));
    });

    /// <summary>The shadow of a hull that lies along x, with froth around it and two trails behind.</summary>
    private static Vector4 Wake(Vector2 at)
    {
        float along = (at.X + at.Y) * 1.25f, across = (at.X - at.Y) * 1.25f, lace = Noise.Smooth(new(along * 9 + 40, 0, across * 12 + 40));
        float hull = new Vector2(along / 0.68f, across / 0.34f).Length(), behind = along - 0.1f;
        float collar = Vapour.Ease((0.3f * lace + 0.06f - MathF.Abs(hull - 0.95f)) * 9);
        float trail = behind < 0 ? 0 : Vapour.Ease((0.11f * lace - MathF.Abs(MathF.Abs(across) - 0.27f - behind * 0.17f)) * 25) * Vapour.Ease(1.5f - behind);
        float white = Math.Max(collar, trail) * 0.9f, shadow = 0.45f * Vapour.Ease(1.9f - new Vector2((along - 0.15f) / 0.68f, (across - 0.15f) / 0.36f).Length() * 1.1f);
        float alpha = white + shadow * (1 - white);
        return alpha <= 0 ? default : new(Vector3.Lerp(new(0.04f, 0.27f, 0.55f), Vector3.One, white / alpha), alpha * Vapour.Ease((1 - Math.Max(MathF.Abs(at.X), MathF.Abs(at.Y))) * 8));
    }

    private static Vector4 Ripple(Vector2 at) =>
        new(1, 1, 1, Vapour.Ease((0.07f * Noise.Smooth(new(at.X * 4 + 9, 0, at.Y * 4 + 9)) - MathF.Abs(at.Length() - 0.9f)) * 30));

    /// <param name="paint">Gets the place from -1 to 1, y growing downward.</param>
    private static Picture Spot(int width, int height, Func<Vector2, Vector4> paint)
    {
        var picture = new Picture(width, height) { PivotX = width / 2, PivotY = height / 2 };
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                picture[x, y] = paint(new Vector2((x + 0.5f) / width, (y + 0.5f) / height) * 2 - Vector2.One);
        return picture;
    }
}
