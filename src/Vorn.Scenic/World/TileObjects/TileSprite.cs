using System.Numerics;

namespace Vorn.Scenic;

/// <summary>A single sprite with a mesh of its own that can be shown mirrored.</summary>
public class TileSprite : SceneScript
{
    private Vector3 originalLocalPosition;
    private Vector2[]? originalUVs;

    /// <summary>The sprite's own copy.</summary>
    protected Mesh Mesh => Object.Get<MeshRenderer>()!.Mesh;

    /// <param name="rotation">0 as drawn, anything else mirrored.</param>
    public virtual void SetRotation(byte rotation)
    {
        if (originalUVs == null)
            (originalLocalPosition, originalUVs) = (Transform.LocalPosition, Mesh.UV);
        SetPosition(rotation);
        SetUVs(rotation);
    }

    protected virtual void SetPosition(byte rotation) =>
        Transform.LocalPosition = rotation == 0 ? originalLocalPosition : originalLocalPosition with { X = -originalLocalPosition.X };

    protected virtual void SetUVs(byte rotation)
    {
        var uvs = originalUVs!;
        Mesh.UV = rotation == 0 ? uvs : [.. uvs.Select((uv, i) => uv with { X = uvs[^(i + 1)].X })];
    }
}
