namespace Vorn.Scenic;

/// <param name="Distance">Along the ray.</param>
public readonly record struct ScenicRaycastHit(IScenicCollider Collider, Transform Transform, float Distance);
