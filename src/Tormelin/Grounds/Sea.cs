using System.Numerics;

namespace Tormelin;

/// <summary>Water that drifts, with light shallows along the coast.</summary>
internal sealed class Sea : SceneScript
{
    // Behind all land.
    private const int Queue = 2700;

    // As far as the camera can look, and a little more.
    private static readonly Rect Reach = new(-80, -95, 85, 25);

    private const float IsletSize = 1.4f;

    // In the corners that the island leaves free.
    private static readonly (string Picture, float X, float Y)[] Islets =
    [
        ("islet-rocks", -27, 4), ("islet-pines", -45, 1), ("islet-arch", -61, -9), ("islet-hut", 42, 3), ("islet-rocks", 60, -2), ("islet-palms", 66, -13),
        ("islet-palms", -50, -66), ("islet-arch", -34, -74), ("islet-pines", -63, -77), ("islet-rocks", -22, -79),
        ("islet-hut", 55, -70), ("islet-rocks", 38, -75), ("islet-pines", 69, -59), ("islet-arch", 70, -79), ("islet-palms", 15, -81),
    ];

    // Water is not the same everywhere: so far apart are the points between which its colour changes.
    private const float Swell = 6;

    private static readonly Color32 Deep = new(140, 196, 236);

    private MeshRenderer[] layers = [];

    public static void Lay()
    {
        var sea = new SceneObject("sea");
        Add("water", Spread(), glows: false);
        // Seen from the land, only the far coast has water at its foot.
        Add("shallows", GroundMesh.Cover(Coast.Bounds.Grow(5), (x, z) => !Coast.IsLand(x, z), Lightness), glows: true);
        sea.Add<Sea>();
        Boat.LaunchAll(sea);
        foreach (var (picture, x, y) in Islets)
        {
            var islet = new SceneObject(picture, sea).Add<SpriteRenderer>();
            islet.Transform.LocalPosition = new Vector3(x, y, Playfield.DepthAt(y));
            islet.Transform.LocalScale = new Vector3(IsletSize);
            islet.Sprite = picture;
        }

        void Add(string name, Mesh mesh, bool glows)
        {
            var layer = new SceneObject(name, sea).Add<MeshRenderer>();
            layer.Mesh = mesh;
            layer.Material = new Material { Queue = Queue, Texture = Assets.Get<Texture>("ground-water"), Glows = glows };
        }
    }

    protected override void OnStart() => layers = [.. Object.GetAllBelow<MeshRenderer>()];

    protected override void OnUpdate()
    {
        var drift = new Vector2(MathF.Sin((float)Time.Now * 0.4f), (float)Time.Now * 0.1f % 20) / 20;
        foreach (var layer in layers)
            layer.Material.Offset = drift;
    }

    private static Mesh Spread()
    {
        int columns = (int)MathF.Ceiling((Reach.Right - Reach.Left) / Swell), rows = (int)MathF.Ceiling((Reach.Top - Reach.Bottom) / Swell * 2);
        var points = new List<Vector3>();
        var triangles = new List<ushort>();
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                if (row < rows && column < columns)
                {
                    int below = points.Count, above = below + columns + 1;
                    triangles.AddRange([(ushort)below, (ushort)above, (ushort)(below + 1), (ushort)(below + 1), (ushort)above, (ushort)(above + 1)]);
                }

                points.Add(new(Reach.Left + (column * Swell), Reach.Bottom + (row * Swell / 2), 0));
            }
        }

        return new Mesh
        {
            Vertices = [.. points],
            UV = [.. points.Select(GroundMesh.PictureAt)],
            Triangles = [.. triangles],
            Colors = [.. points.Select(point => Color32.Lerp(Color32.White, Deep, Math.Clamp((Noise.At(point.X * 0.05f, point.Y * 0.1f) * 2) - 0.5f, 0, 1)))],
        };
    }

    private static float Lightness(int x, int z)
    {
        for (int distance = 0; distance < 4; distance++)
        {
            for (int i = -distance; i <= distance; i++)
            {
                if (Coast.IsLand(x + 1 + distance, z + i) || Coast.IsLand(x + i, z - 1 - distance))
                    return 0.32f - (distance * 0.08f);
            }
        }

        return 0;
    }
}
