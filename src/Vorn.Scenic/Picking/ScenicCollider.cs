namespace Vorn.Scenic;

/// <summary>Picked where the box collider of its object is.</summary>
public sealed class ScenicCollider : ScenicColliderBase
{
    public override Box Bounds => Object.Get<BoxCollider>()?.Bounds ?? default;

    protected override bool Hit(Ray ray, out float distance)
    {
        distance = 0;
        return Object.Get<BoxCollider>()?.Hit(ray, out distance) == true;
    }
}
