using System.Numerics;

namespace Tormelin;

/// <summary>Covers tiles with a picture of the ground that repeats after 8 of them.</summary>
internal static class GroundMesh
{
    private static readonly Vector2 Repeat = new(16, 8);

    public static Vector2 PictureAt(Vector3 place) => new Vector2(place.X, place.Y) / Repeat;

    /// <summary>Shows a mesh with the picture "ground-" and this name, in the same scale however large the picture is.</summary>
    public static MeshRenderer Lay(string name, SceneObject parent, int queue, Mesh mesh)
    {
        var layer = new SceneObject(name, parent).Add<MeshRenderer>();
        var texture = Assets.Get<Texture>($"ground-{name}");
        layer.Mesh = mesh;
        layer.Material = new Material { Queue = queue, Texture = texture, Scale = new(Repeat.X * Playfield.PixelsPerUnit / texture.Width) };
        return layer;
    }

    /// <param name="strength">How much of the picture shows at a corner, from 0 to 1.</param>
    public static Mesh Cover(TileArea area, Func<int, int, bool> isCovered, Func<int, int, float> strength)
    {
        var (corners, colors) = (new List<Vector3>(), new List<Color32>());
        for (int z = area.MinZ; z <= area.MaxZ; z++)
        {
            for (int x = area.MinX; x <= area.MaxX; x++)
            {
                if (!isCovered(x, z) || IsAll(x, z, 0))
                    continue;
                int first = x;
                // What looks the same all over needs only one long piece.
                while (IsAll(x, z, 1) && x < area.MaxX && isCovered(x + 1, z) && IsAll(x + 1, z, 1))
                    x++;
                foreach (var (cornerX, cornerZ) in ((int, int)[])[(first - 1, z), (first - 1, z + 1), (x, z), (x, z + 1)])
                {
                    corners.Add(Playfield.ToWorld(cornerX, cornerZ));
                    colors.Add(Color32.White.Faded(strength(cornerX, cornerZ)));
                }
            }
        }

        return new Mesh
        {
            Vertices = [.. corners],
            UV = [.. corners.Select(PictureAt)],
            Triangles = Quad.Triangles(corners.Count / 4),
            Colors = [.. colors],
        };

        bool IsAll(int x, int z, float value) =>
            strength(x - 1, z) == value && strength(x - 1, z + 1) == value && strength(x, z) == value && strength(x, z + 1) == value;
    }
}
