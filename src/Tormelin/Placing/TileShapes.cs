using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>Builds marks that lie flat on the land. Their colours are those of their corners, so they stay sharp at any distance.</summary>
internal sealed class TileShapes
{
    private static readonly Texture Plain = new("plain", new Picture(1, 1, [255, 255, 255, 255]));

    private readonly List<Vector3> corners = [];
    private readonly List<Color32> colors = [];

    public static ViewPlayfieldTile TileAt(Vector2 world)
    {
        var place = ScenicConfig.IsometricTransform.ScreenToSpace(new Vector3F(world.X, world.Y, 0));
        return ScenicConversionHelper.FloatToTile(place.X, 0, place.Z);
    }

    /// <summary>Blends from ring to ring, each so many tiles inside the area's border, and fills the middle with the last colour.</summary>
    public TileShapes Frame(TileArea area, params ReadOnlySpan<(float Inset, Color32 Color)> rings)
    {
        for (int i = 1; i < rings.Length; i++)
        {
            var (outer, inner) = (rings[i - 1], rings[i]);
            for (int side = 0; side < 4; side++)
            {
                Add(area, side, outer);
                Add(area, side, inner);
                Add(area, (side + 1) % 4, outer);
                Add(area, (side + 1) % 4, inner);
            }
        }

        if (rings[^1].Color.A > 0)
        {
            foreach (int corner in (int[])[0, 1, 3, 2])
                Add(area, corner, rings[^1]);
        }

        return this;
    }

    /// <summary>A broken line along the area's border, one dash to a tile.</summary>
    public TileShapes Dashes(TileArea area, float width, Color32 color)
    {
        const float Gap = 0.22f;
        for (int x = area.MinX; x <= area.MaxX; x++)
        {
            foreach (int z in (int[])[area.MinZ, area.MaxZ + 1])
                Patch(x - 1 + Gap, x - Gap, z - (width / 2), z + (width / 2), color);
        }

        for (int z = area.MinZ; z <= area.MaxZ; z++)
        {
            foreach (int x in (int[])[area.MinX - 1, area.MaxX])
                Patch(x - (width / 2), x + (width / 2), z + Gap, z + 1 - Gap, color);
        }

        return this;
    }

    public SceneObject Build(string name, string material)
    {
        var renderer = new SceneObject(name).Add<MeshRenderer>();
        renderer.Mesh = new Mesh
        {
            Vertices = [.. corners],
            UV = new Vector2[corners.Count],
            Triangles = Quad.Triangles(corners.Count / 4),
            Colors = [.. colors],
        };
        renderer.SharedMaterial = Assets.Get<Material>(material);
        renderer.Material.Texture = Plain;
        return renderer.Object;
    }

    private void Add(TileArea area, int corner, (float Inset, Color32 Color) ring)
    {
        float x = corner < 2 ? area.MinX - 1 + ring.Inset : area.MaxX - ring.Inset;
        float z = corner is 0 or 3 ? area.MinZ + ring.Inset : area.MaxZ + 1 - ring.Inset;
        Add(x, z, ring.Color);
    }

    private void Patch(float minX, float maxX, float minZ, float maxZ, Color32 color)
    {
        Add(minX, minZ, color);
        Add(minX, maxZ, color);
        Add(maxX, minZ, color);
        Add(maxX, maxZ, color);
    }

    private void Add(float x, float z, Color32 color)
    {
        corners.Add(Playfield.ToWorld(x, z) with { Z = 0 });
        colors.Add(color);
    }
}
