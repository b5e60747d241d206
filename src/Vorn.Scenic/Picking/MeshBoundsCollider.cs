namespace Vorn.Scenic;

/// <summary>Picked anywhere in the rectangle around its picture.</summary>
public sealed class MeshBoundsCollider : ScenicColliderBase
{
    public override Box Bounds => Object.Get<Renderer>()?.Bounds ?? default;

    protected override bool Hit(Ray ray, out float distance)
    {
        distance = 0;
        return Object.Get<Renderer>()?.Bounds.Hit(ray, out distance) == true;
    }
}
