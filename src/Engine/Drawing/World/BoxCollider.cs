using System.Numerics;

namespace Engine;

/// <summary>A box that rays can hit. It answers questions only: there is no physics.</summary>
public sealed class BoxCollider : Component
{
    /// <summary>Around the object, in its own space.</summary>
    public Vector3 Center;

    public Vector3 Size = Vector3.One;

    /// <summary>A mark for scripts. Rays hit a trigger like any other box.</summary>
    public bool Trigger;

    /// <summary>In the world.</summary>
    public Box Bounds => Box.Around(Center, Size).Within(Transform.World);

    /// <param name="distance">Where the ray enters, in lengths of its direction.</param>
    public bool Hit(Ray ray, out float distance)
    {
        distance = 0;
        if (!Running || !Matrix4x4.Invert(Transform.World, out var inverse))
            return false;
        var local = new Ray(Vector3.Transform(ray.Origin, inverse), Vector3.TransformNormal(ray.Direction, inverse));
        return Box.Around(Center, Size).Hit(local, out distance);
    }
}
