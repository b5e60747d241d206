using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>
/// Shows a tile object. Its origin is the lower corner of the footprint, as the viewer sees it. It can be drawn as it is or
/// mirrored, and then looks to the other side.
/// </summary>
public partial class TileObjectDisplayObject : SceneScript, IDisplayObject
{
    private static readonly Quaternion HalfTurn = new(0, 1, 0, 0);

    private byte mirror;

    public event Action<IDisplayObject>? BecameDirtyEvent;

    /// <summary>None for things that stand for no item.</summary>
    public TileObjectItem? Model { get; set; }

    /// <summary>The look that was chosen for its level.</summary>
    public TileObjectLevelAsset? Asset { get; set; }

    public Vector3F Position { get; private set; }

    public float Rotation { get; private set; }

    public IScenicScene? Scene { get; private set; }

    public bool IsValid => Exists;

    /// <summary>From the item's rotation to an angle.</summary>
    public static float ConvertRotation(byte rotation) => rotation == 0 ? 0 : MathF.PI / 4;

    /// <summary>From an angle to the item's rotation.</summary>
    public static byte ConvertRotation(float rotation)
    {
        int degrees = (int)MathF.Floor((rotation * 180 / MathF.PI) + 0.5f);
        return degrees is (>= 23 and <= 67) or (>= 223 and <= 337) ? (byte)1 : (byte)0;
    }

    public virtual void SetPosition(Vector3F position)
    {
        Position = position;
        var place = ScenicConfig.IsometricTransform.SpaceToScreen(position);
        Transform.Position = new Vector3(place.X, place.Y, Scene?.GetDepth(this) ?? 0);
        BecameDirtyEvent?.Invoke(this);
    }

    public virtual void SetRotation(float rotation)
    {
        Rotation = rotation;
        byte now = ConvertRotation(rotation);
        // A street's picture is chosen by its neighbours: mirrored, it would join the wrong ones.
        if (now != mirror && Object.Get<StreetPaving>() is null)
        {
            mirror = now;
            Transform.LocalRotation = now == 1 ? HalfTurn : Quaternion.Identity;
            // What was in front has to stay there.
            foreach (var child in Transform)
                NegateDepths(child);
        }

        foreach (var child in Transform)
            child.Object.Get<TileObjectDisplayObject>()?.SetRotation(rotation);
        BecameDirtyEvent?.Invoke(this);
    }

    public virtual void SetScene(IScenicScene scene)
    {
        Scene?.RemoveDisplayObject(this);
        Scene = scene;
        scene.AddDisplayObject(this);
        Transform.Position = Transform.Position with { Z = scene.GetDepth(this) };
    }

    public new virtual void Destroy()
    {
        Scene?.RemoveDisplayObject(this);
        Scene = null;
        // Else it is drawn once more, over what takes its place.
        Object.SetActive(false);
        Object.Destroy();
    }

    /// <summary>The sprites on it that belong to a group, hidden ones included.</summary>
    /// <param name="tag">The group's name. Null stands for all sprites of the description, to which shadow and smoke don't belong.</param>
    public IEnumerable<Transform> GetTransformsByTag(string? tag)
    {
        foreach (var child in Transform)
        {
            if (Asset!.Sprites.Any(sprite => (tag is null || sprite.Tags?.Contains(tag) == true)
                && child.Object.Name.StartsWith(sprite.FileName, StringComparison.Ordinal)))
            {
                yield return child;
            }
        }
    }

    private static void NegateDepths(Transform part)
    {
        var place = part.LocalPosition;
        part.LocalPosition = place with { Z = -place.Z };
        foreach (var child in part)
            NegateDepths(child);
    }
}
