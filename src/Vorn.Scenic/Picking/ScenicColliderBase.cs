namespace Vorn.Scenic;

/// <summary>Can be picked while it is enabled.</summary>
public abstract class ScenicColliderBase : SceneScript, IScenicCollider
{
    public abstract Box Bounds { get; }

    public bool Raycast(Ray ray, ref ScenicRaycastHit hit, int layerMask)
    {
        bool isHit = (layerMask & Layers.Bit(Object.Layer)) != 0 & Hit(ray, out float distance);
        hit = isHit ? new(this, Transform, distance) : default;
        return isHit;
    }

    protected abstract bool Hit(Ray ray, out float distance);

    protected override void OnEnable() => ScenicCollision.RegisterCollider(this);

    protected override void OnDisable() => ScenicCollision.UnregisterCollider(this);
}
