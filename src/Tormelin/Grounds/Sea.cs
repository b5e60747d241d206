/*
 * Builds the sea once and then moves it only by shifting the pictures on its meshes. Lay stacks
 * the open water, the shallows and two bands of foam by their queues, launches the boats and sets
 * out the islets, each with a light spot and a ripple. It also hands the four materials to the
 * component, whose OnUpdate shifts them by the clock. Spread leaves out the water that land hides.
 */
using System.Numerics;

namespace Tormelin;

/// <summary>Water that drifts, with light shallows along the coast and waves that run up to it.</summary>
internal sealed class Sea : SceneScript
{
    // As far as the camera can look, and a little more.
    private static readonly Rect Reach = new(-80, -95, 85, 25);

    private const float IsletSize = 1.5f, FarIsletSize = 1.9f, LowerCorners = -55, SecondsPerWave = 4.5f;

    // In the corners that the island leaves free; each lower corner has sights of its own.
    private static readonly (string Picture, float X, float Y)[] Islets =
    [
        ("islet-rocks", -29, 6), ("islet-pines", -47, 1), ("islet-arch", -61, -9),
        ("islet-hut", 43, 4), ("islet-rocks", 60, -2), ("islet-palms", 66, -13),
        ("islet-wreck", -60, -74), ("islet-rocks", -66, -79), ("islet-arch", -34, -74), ("islet-pines", -64, -62),
        ("islet-rocks", -52, -57), ("islet-pines", -52, -81), ("islet-rocks", -22, -80),
        ("islet-seals", 64, -75), ("islet-reef", 70, -70), ("islet-reef", 55, -79), ("islet-beacon", 67, -59),
        ("islet-palms", 44, -73), ("islet-reef", 29, -77), ("islet-palms", 17, -82),
    ];

    // Water is not the same everywhere: so far apart are the points between which its colour changes.
    private const float Swell = 6;

    private static readonly Color32 Deep = new(140, 196, 236), Lagoon = new(110, 240, 226, 170);

    /// <summary>
    /// OnUpdate uses these unchecked, so the component has to come from Lay, which sets all four.
    /// </summary>
    private Material water = null!, shallows = null!, waves = null!, wash = null!;

    public static void Lay()
    {
        var sea = new SceneObject("sea").Add<Sea>();
        sea.water = Add("water", GroundQueue.Sea, Spread());
        // The band starts one tile landward of the water's edge, so no gap shows there, and fades
        // to nothing 5.5 tiles out.
        sea.shallows = Add("water", GroundQueue.Sea + 1, Shoreline.Band((point, beyond) => point.OnWater(beyond),
            (-1, new(255, 255, 120, 120)), (1.5f, new(255, 255, 150, 70)), (5.5f, Color32.White.Faded(0))));
        sea.shallows.Glows = true;
        sea.waves = Add("foam", GroundQueue.Surf, Shoreline.Surf(9, 1.5f, (0, 0), (0.3f, 1), (0.9f, 0.75f), (2.2f, 0)));
        sea.wash = Add("foam", GroundQueue.Surf, Shoreline.Surf(6, 1.3f, (-0.45f, 0), (-0.3f, 1), (0.4f, 1), (0.7f, 0)));
        (sea.waves.Scale, sea.wash.Scale) = (Vector2.One, Vector2.One);
        Boat.LaunchAll(sea.Object);
        foreach (var (picture, x, y) in Islets)
        {
            var place = new Vector3(x, y, Playfield.DepthAt(y));
            // An islet at y = -57 gets size 1.9 and a spot 17.1 wide, one at y = 6 gets 1.5 and
            // 13.5.
            float size = y < LowerCorners ? FarIsletSize : IsletSize;
            Plants.Add(picture, place, sea.Object, size);
            Plants.AddSpot(place, sea.Object, 9 * size, GroundQueue.Sea + 1, Lagoon);
            Ripple.Create(place, sea.Object, 2.1f * size);
        }

        Material Add(string name, int queue, Mesh mesh) => GroundMesh.Lay(name, sea.Object, queue, mesh);
    }

    protected override void OnUpdate()
    {
        // Sideways the water sways by a twentieth of the picture; the other way it moves on by one
        // whole picture in 200 seconds, then starts again at 0.
        water.Offset = shallows.Offset = new Vector2(MathF.Sin((float)Time.Now * 0.4f), (float)Time.Now * 0.1f % 20) / 20;
        float wave = (float)(Time.Now / SecondsPerWave % 1);
        waves.Offset = new Vector2(0, wave);
        // Swings between 0.05 and 0.27. The sine is 0 at both ends of a wave, so nothing jumps
        // when wave falls back to 0.
        wash.Offset = new Vector2(0, 0.16f + (0.11f * MathF.Sin(wave * MathF.Tau)));
    }

    private static Mesh Spread()
    {
        // Points lie 6 apart across and 3 apart upwards, with one more than there are steps: a
        // width of 165 takes 28 steps and so 29 columns. Corners are numbered as ushort, which
        // limits how small Swell may get.
        int columns = 1 + (int)MathF.Ceiling(Reach.Width / Swell), rows = 1 + (int)MathF.Ceiling(Reach.Height / Swell * 2);
        Vector3[] points = [.. Enumerable.Range(0, columns * rows).Select(i =>
            new Vector3(Reach.Left + (i % columns * Swell), Reach.Bottom + (i / columns * Swell / 2), 0))];
        return new Mesh
        {
            Vertices = points,
            UV = [.. points.Select(GroundMesh.PictureAt)],
            Triangles = [.. Quad.Weave(columns, rows).Chunk(3).Where(IsOpen).SelectMany(triangle => triangle)],
            Colors = [.. points.Select(point =>
                Color32.Lerp(Color32.White, Deep, Math.Clamp((Noise.At(point.X * 0.05f, point.Y * 0.1f) * 2) - 0.5f, 0, 1)))],
        };

        bool IsOpen(ushort[] triangle) => !IsCovered(triangle.Select(corner => points[corner]));
    }

    /// <summary>Lawn hides all between these points.</summary>
    private static bool IsCovered(IEnumerable<Vector3> points)
    {
        // Checks the box of tiles around the corners, one tile wider on each side: corners from
        // 3.2 to 5.1 check tiles 2 to 6. A single tile that is not land keeps the triangle, so in
        // doubt water is drawn rather than a hole left at the coast.
        Vector2[] tiles = [.. points.Select(Playfield.FromWorld)];
        var (first, last) = (tiles.Aggregate(Vector2.Min) - Vector2.One, tiles.Aggregate(Vector2.Max) + Vector2.One);
        for (int x = (int)MathF.Floor(first.X); x <= last.X; x++)
        {
            for (int z = (int)MathF.Floor(first.Y); z <= last.Y; z++)
            {
                if (!Coast.IsLand(x, z))
                    return false;
            }
        }

        return true;
    }
}
