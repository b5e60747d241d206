using System.Numerics;

namespace Tormelin;

/// <summary>The coast as one smooth line around the island, and what lies along it: lawn, cliffs, beaches and rocks.</summary>
internal static class Shoreline
{
    private const float CliffHeight = 1.29f, BluffGap = 0.62f, RockGap = 1.1f;
    private const int StepsPerSide = 2 * Coast.Shore, StepsPerCorner = 22;

    /// <summary>Once around; the last point is the first again.</summary>
    private static readonly ShorePoint[] Points = Trace();

    public static void Lay(SceneObject parent)
    {
        var sand = Band((point, beyond) => beyond < 0 ? point.OnSand(beyond) : point.OnWater(beyond),
            (-1.2f, Color32.White), (-0.01f, Color32.White), (0, new(236, 226, 208)),
            (0.3f, new(190, 226, 214, 170)), (1.3f, new(150, 230, 230, 0)));
        GroundMesh.Lay("sand", parent, GroundQueue.Beach, sand);

        // The innermost row of the lawn is the island's middle.
        var middle = Playfield.ToWorld(Coast.Shore / 2f, Coast.Shore / -2f);
        GroundMesh.Lay("grass", parent, GroundQueue.Lawn, Band((point, beyond) => beyond < -1 ? middle : point.OnLawn(beyond),
            (-2, Color32.White), (-0.1f, Color32.White), (0.3f, Color32.White.Faded(0))));

        var random = new Random(1);
        foreach (var point in Every(BluffGap).Where(point => point.IsCliff))
        {
            var bluff = Plants.Add($"bluff-{random.Next(5)}", point.OnLawn((random.NextSingle() * 0.3f) - 0.1f), parent);
            bluff.Queue = GroundQueue.Cliff;
        }

        foreach (var point in Every(RockGap))
            Furnish(point, random, parent);
    }

    /// <summary>A ribbon around the island, covered with a picture of the ground.</summary>
    /// <param name="rows">From the land outwards: what <paramref name="place"/> gets, and the colour there.</param>
    public static Mesh Band(Func<ShorePoint, float, Vector3> place, params (float Beyond, Color32 Color)[] rows)
    {
        Vector3[] corners = [.. Points.SelectMany(point => rows.Select(row => place(point, row.Beyond)))];
        return new Mesh
        {
            Vertices = corners,
            UV = [.. corners.Select(GroundMesh.PictureAt)],
            Colors = [.. Points.SelectMany(_ => rows.Select(row => row.Color))],
            Triangles = Quad.Weave(rows.Length, Points.Length),
        };
    }

    /// <summary>A ribbon on the water whose picture follows the coast.</summary>
    /// <param name="length">Of the picture along the coast, in tiles.</param>
    /// <param name="width">Of the picture from the water's edge outwards.</param>
    public static Mesh Surf(float length, float width, params (float Beyond, float Strength)[] rows)
    {
        // Before a cliff it keeps clear of the boulders.
        var surf = Band((point, beyond) => point.OnWater(beyond + (point.Drop * 0.2f)),
            [.. rows.Select(row => (row.Beyond, Color32.White.Faded(row.Strength)))]);
        float repeats = MathF.Round(Points[^1].Along / length) / Points[^1].Along;
        // The waves do not arrive everywhere at once.
        surf.UV = [.. Points.SelectMany(point => rows.Select(row =>
            new Vector2(point.Along * repeats, (row.Beyond / width) + (0.3f * Noise.At(point.At.X * 0.2f, point.At.Y * 0.2f)))))];
        return surf;
    }

    private static void Furnish(ShorePoint point, Random random, SceneObject parent)
    {
        float chance = random.NextSingle(), size = 0.7f + (random.NextSingle() * 0.8f);
        string rock = $"shore-rock-{random.Next(3)}";
        if (point.Beach > 1.5f && chance < 0.55f)
        {
            string[] things = ["tree-palm", "tree-palm", "shells", "shells", "plant-marram", "plant-marram", "shore-boat", "shore-camp"];
            Plants.Add(things[random.Next(things.Length)], point.OnSand(point.Beach * (0.35f + (chance * 0.5f))), parent);
        }
        else if (!point.IsCliff && Noise.At(point.At.X * 0.3f, point.At.Y * 0.3f) > 0.3f + (point.Beach * 0.25f))
        {
            Plants.Add(rock, point.OnSand(chance * 0.8f), parent, size * 1.15f);
        }

        if (point.Beach < 1.1f && chance > 0.8f)
        {
            var place = point.OnWater(0.5f + (random.NextSingle() * 1.3f));
            Plants.Add(rock, place, parent, size * 0.85f);
            Ripple.Create(place, parent, size * 0.8f);
        }
    }

    private static IEnumerable<ShorePoint> Every(float gap)
    {
        for (var (along, next) = (0f, 1); along < Points[^1].Along; along += gap)
        {
            while (Points[next].Along < along)
                next++;
            var (from, to) = (Points[next - 1], Points[next]);
            yield return to with { At = Vector2.Lerp(from.At, to.At, (along - from.Along) / (to.Along - from.Along)) };
        }
    }

    private static ShorePoint[] Trace()
    {
        Vector2[] corners = [new(0, 0), new(Coast.Shore, 0), new(Coast.Shore, -Coast.Shore), new(0, -Coast.Shore)];
        var points = new List<ShorePoint>();
        for (int side = 0; side < 4; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % 4]);
            for (int step = 0; step < StepsPerSide; step++)
                Add(Vector2.Lerp(from, to, (float)step / StepsPerSide), side);
            for (int step = 0; step < StepsPerCorner; step++)
                Add(to, side + ((float)step / StepsPerCorner));
        }

        Add(corners[0], 0);
        return [.. points];

        void Add(Vector2 edge, float quarters)
        {
            var outward = new Vector2(MathF.Sin(quarters * MathF.PI / 2), MathF.Cos(quarters * MathF.PI / 2));
            float reach = Coast.GetReach(edge, outward);
            var at = edge + (outward * reach);
            // Cliffs look towards the viewer, and have sand in their bays. On the far side the land runs out flat.
            float facing = Coast.Ease(outward.X - outward.Y + 1), swing = Noise.At((at.X * 0.09f) + 31, at.Y * 0.09f);
            float beach = float.Lerp(0.55f + (2.4f * Coast.Ease((swing - 0.4f) * 4)), 2.8f * Coast.Ease((2.5f - reach) / 1.4f), facing);
            float along = points.Count == 0 ? 0 : points[^1].Along + Vector2.Distance(points[^1].At, at);
            points.Add(new(at, outward, CliffHeight * facing, beach, along));
        }
    }
}
