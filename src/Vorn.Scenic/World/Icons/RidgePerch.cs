using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Sets a bubble's tip on what stands right below it. An icon's own place follows the highest point of the whole picture,
/// which may be a tower beside the roof.
/// </summary>
public sealed class RidgePerch : SceneScript, IPerch
{
    private const float Step = 0.1f, Overlap = 0.15f;

    // A picture that is no higher than this for its width lies flat, like a bed: there the tip points at its middle.
    private const float Flat = 0.65f, MiddleOfFlat = 0.6f;

    public SceneObject Bubble = null!;

    /// <summary>From the tip up to the bubble's origin.</summary>
    public float Height;

    void IPerch.SettleOn(IDisplayObject building)
    {
        if (building.Transform.Object.Get<IScenicCollider>() is not { } outline)
            return;

        // A tap squashes it for a moment.
        var scale = building.Transform.LocalScale;
        if (building.Transform.Object.Get<TweenScale>() is { Enabled: true } squash)
            building.Transform.LocalScale = squash.To;
        var (box, x) = (outline.Bounds, Transform.Position.X);
        float y = box.Size.Y < box.Size.X * Flat ? float.Lerp(box.Min.Y, box.Max.Y, MiddleOfFlat) : box.Max.Y;
        ScenicRaycastHit hit = default;
        while (y > box.Center.Y && !outline.Raycast(new Ray(new Vector3(x, y, box.Min.Z - 1), Vector3.UnitZ), ref hit, ~0))
            y -= Step;
        building.Transform.LocalScale = scale;
        Bubble.Transform.Position = Bubble.Transform.Position with { Y = y - Overlap + Height };
    }
}
