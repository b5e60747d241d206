/*
 * Derives the extents of a tile object on first use, Size from colliders or a renderer and
 * Dimension from its item's definition. Model has to be set before Dimension is first read,
 * because the zero given without a definition is kept too.
 */
using Common.Math;

namespace Vorn.Scenic;

/// <remarks>Both extents are measured once: icons ask for them whenever the object moves.</remarks>
public partial class TileObjectDisplayObject
{
    private Vector3F? size, dimension;

    public Vector3F Size => size ??= Measure();

    public Vector3F Dimension => dimension ??= Model?.Definition is { } definition
        ? new(definition.DimensionTileWidth, definition.DimensionTileHeight, definition.DimensionTileDepth)
        : default;

    private Vector3F Measure()
    {
        if (Object.GetBelow<Renderer>(inactive: true) is not { } renderer)
            return default;

        var colliders = Object.GetAllBelow<IScenicCollider>(inactive: true);
        var bounds = colliders.Count == 0
            ? renderer.Bounds
            : colliders.Select(collider => collider.Bounds).Aggregate((all, next) => all.Enclose(next));
        // Height counts from the renderer's position, not from the lowest point: bounds from -1 to
        // 3 with the renderer at 0 give 3.
        return new(bounds.Size.X, bounds.Max.Y - renderer.Transform.Position.Y, bounds.Size.Z);
    }
}
