using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Shapes for pictures that stand on the ground of the world.</summary>
public static class ScenicMeshHelper
{
    private const float WorldUnitsPerPixel = 0.01f;

    /// <summary>A blank quad to be filled.</summary>
    public static Mesh CreateSimpleMesh() => Mesh.Quad(new Rect(-1, -1, 1, 1), Rect.Whole);

    /// <summary>The picture above the origin, in the middle but for its paddings.</summary>
    public static Mesh CreateMeshFromSpriteData(AtlasSprite sprite, bool mirrored, Mesh? existingMesh = null)
    {
        var mesh = existingMesh ?? CreateSimpleMesh();
        float unit = sprite.PixelSize * WorldUnitsPerPixel;
        float half = sprite.Pixels.Width * unit / 2, bottom = sprite.Padding.Bottom * unit, top = bottom + (sprite.Pixels.Height * unit);
        float shift = (sprite.Padding.Left - sprite.Padding.Right) * unit / 2 * (mirrored ? -1 : 1);
        var source = sprite.Source;
        var (left, right) = mirrored ? (source.Right, source.Left) : (source.Left, source.Right);
        mesh.Vertices = [new(shift - half, top, 0), new(shift + half, top, 0), new(shift - half, bottom, 0), new(shift + half, bottom, 0)];
        mesh.UV = [new(left, source.Top), new(right, source.Top), new(left, source.Bottom), new Vector2(right, source.Bottom)];
        return mesh;
    }
}
