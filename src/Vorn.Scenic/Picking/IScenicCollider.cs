namespace Vorn.Scenic;

/// <summary>What a ray can find. Display objects register theirs with <see cref="ScenicCollision"/> while they are shown.</summary>
public interface IScenicCollider
{
    /// <param name="layerMask">One bit for each layer, see <see cref="Layers"/>.</param>
    bool Raycast(Ray ray, ref ScenicRaycastHit hit, int layerMask);

    Box Bounds { get; }
}
