using System.Numerics;

namespace Engine;

public sealed class TweenScale : ValueTween<Vector3>
{
    public TweenScale() => From = To = Vector3.One;

    protected override Vector3 Value { get => Transform.LocalScale; set => Transform.LocalScale = value; }

    public static TweenScale Begin(SceneObject item, float seconds, Vector3 to) => Begin<TweenScale>(item, seconds, to);

    protected override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from + (to - from) * factor;
}
