using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Sets an arrow's tip on the upper right flank of a thing, be it a castle or a mushroom; the ridge belongs to the bubbles.
/// An arrow that was put far beside its item points at the ground there.
/// </summary>
public sealed class FlankPerch : SceneScript, IPerch
{
    private const float Step = 0.1f, Overlap = 0.2f;

    private static readonly Vector2 flank = Vector2.Normalize(Vector2.One);

    /// <summary>Its origin is the tip.</summary>
    public SceneObject Arrow = null!;

    /// <summary>Takes the taps on the arrow. It is off over the ground, which has to get them itself.</summary>
    public SceneObject Grip = null!;

    void IPerch.SettleOn(IDisplayObject building)
    {
        var place = Transform.Position;
        Grip.SetActive(false);
        if (building.Transform.Object.Get<IScenicCollider>() is { Bounds: var box } outline
            && MathF.Abs(place.X - box.Center.X) <= box.Size.X)
        {
            var (middle, way) = (box.Center.AsVector2(), box.Size.X / 2);
            ScenicRaycastHit hit = default;
            while (way > 0 && !outline.Raycast(new Ray(new(middle + (flank * way), box.Min.Z - 1), Vector3.UnitZ), ref hit, ~0))
                way -= Step;
            place = new(middle + (flank * Math.Max(0, way - Overlap)), place.Z);
            Grip.SetActive(true);
        }
        else
        {
            place.Y -= ScenicConfig.IsometricTransform.SpaceToScreen(new(0, building.Size.Y, 0)).Y;
        }

        Arrow.Transform.Position = place;
    }
}
