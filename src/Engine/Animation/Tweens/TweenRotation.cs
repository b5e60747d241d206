using System.Numerics;

namespace Engine;

/// <summary>In degrees against the clock; beyond 360 it turns more than once.</summary>
public sealed class TweenRotation : ValueTween<float>
{
    private const float Degree = MathF.PI / 180;

    protected override float Value
    {
        get => 2 * MathF.Atan2(Transform.LocalRotation.Z, Transform.LocalRotation.W) / Degree;
        set => Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * Degree);
    }

    protected override float Mix(float from, float to, float factor) => from + (to - from) * factor;
}
