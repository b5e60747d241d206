using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Sets an arrow's tip on the upper right flank of a thing, be it a castle or a mushroom; the ridge belongs to the bubbles.
/// Where a neighbour covers that flank, the arrow would seem to mean the neighbour, and comes from the left.
/// An arrow that was put far beside its item points at the ground there.
/// </summary>
public sealed class FlankPerch : SceneScript, IPerch
{
    private const float Step = 0.1f, Overlap = 0.2f, Lean = 40, FarInFront = 1000;

    private static readonly Vector2 right = Vector2.Normalize(Vector2.One), left = right with { X = -right.X };

    /// <summary>The arrow's picture; its origin is the tip.</summary>
    public SceneObject Arrow = null!;

    /// <summary>Takes the taps on the arrow. It is off over the ground, which has to get them itself.</summary>
    public SceneObject Grip = null!;

    void IPerch.SettleOn(IDisplayObject building)
    {
        var place = Transform.Position;
        bool isLeft = false;
        Grip.SetActive(false);
        if (building.Transform.Object.Get<IScenicCollider>() is { Bounds: var box } outline
            && MathF.Abs(place.X - box.Center.X) <= box.Size.X)
        {
            isLeft = IsCovered(outline, FindTip(outline, right)) && !IsCovered(outline, FindTip(outline, left));
            place = new(FindTip(outline, isLeft ? left : right), place.Z);
            Grip.SetActive(true);
        }
        else
        {
            place.Y -= ScenicConfig.IsometricTransform.SpaceToScreen(new(0, building.Size.Y, 0)).Y;
        }

        Arrow.Transform.Position = place;
        Arrow.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(isLeft ? Lean : -Lean));
    }

    /// <summary>Behind a button it would seem to mean the button.</summary>
    protected override void OnUpdate()
    {
        if (Camera.Main is { } camera)
            Arrow.SetActive(UiEvents.Under(camera.WorldToScreen(Arrow.Transform.Position).AsVector2()) == null);
    }

    private static Vector2 FindTip(IScenicCollider outline, Vector2 flank)
    {
        var box = outline.Bounds;
        var (middle, way) = (box.Center.AsVector2(), box.Size.X / 2);
        ScenicRaycastHit hit = default;
        while (way > 0 && !outline.Raycast(new Ray(new(middle + (flank * way), box.Min.Z - 1), Vector3.UnitZ), ref hit, ~0))
            way -= Step;
        return middle + (flank * Math.Max(0, way - Overlap));
    }

    private static bool IsCovered(IScenicCollider outline, Vector2 tip) =>
        ScenicCollision.Raycast(new(new(tip, outline.Bounds.Min.Z - FarInFront), Vector3.UnitZ), out var hit, Layers.Bit(Layers.Default))
        && hit.Collider != outline;
}
