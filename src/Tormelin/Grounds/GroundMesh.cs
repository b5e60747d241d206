using System.Numerics;

namespace Tormelin;

/// <summary>Covers tiles with a picture of the ground that repeats after 8 of them.</summary>
internal static class GroundMesh
{
    private static readonly Vector2 Repeat = new(16, 8);

    /// <summary>In units of the world: about half as wide and high as the camera's view.</summary>
    private static readonly Vector3 PieceSize = new(16, 8, 1);

    public static Vector2 PictureAt(Vector3 place) => new Vector2(place.X, place.Y) / Repeat;

    /// <summary>
    /// Shows a mesh with the picture "ground-" and this name, in the same scale however large the picture is. It is cut into pieces, so
    /// that only what is in view is drawn, and a picture that is out of view takes no memory.
    /// </summary>
    /// <returns>What all pieces are covered with.</returns>
    public static Material Lay(string name, SceneObject parent, int queue, Mesh mesh)
    {
        var (layer, texture) = (new SceneObject(name, parent), Assets.Get<Texture>($"ground-{name}"));
        var material = new Material
        {
            Queue = queue,
            Texture = texture,
            Scale = new(Repeat.X * Playfield.PixelsPerUnit / texture.Width),
        };
        foreach (var piece in Cut(mesh))
        {
            var renderer = layer.Add<MeshRenderer>();
            (renderer.SharedMesh, renderer.SharedMaterial) = (piece, material);
        }

        return material;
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

    /// <summary>Triangles that begin in the same place of a wide grid stay together, in their old order.</summary>
    private static IEnumerable<Mesh> Cut(Mesh mesh) => mesh.Triangles.Chunk(3)
        .GroupBy(triangle => Vector3.Round(mesh.Vertices[triangle[0]] / PieceSize) with { Z = 0 })
        .Select(piece =>
        {
            ushort[] corners = [.. piece.SelectMany(triangle => triangle).Distinct()];
            var places = corners.Index().ToDictionary(corner => corner.Item, corner => (ushort)corner.Index);
            return new Mesh
            {
                Vertices = [.. corners.Select(corner => mesh.Vertices[corner])],
                UV = [.. corners.Select(corner => mesh.UV[corner])],
                Triangles = [.. piece.SelectMany(triangle => triangle).Select(corner => places[corner])],
                Colors = [.. corners.Select(corner => mesh.Colors[corner])],
            };
        });
}
