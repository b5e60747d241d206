using System.Numerics;

namespace Engine;

public sealed class TweenPosition : ValueTween<Vector3>
{
    /// <summary>Both places are in the world, not within the parent.</summary>
    public bool World;

    protected override Vector3 Value
    {
        get => World ? Transform.Position : Transform.LocalPosition;
        set
        {
            if (World)
                Transform.Position = value;
            else
                Transform.LocalPosition = value;
        }
    }

    public static TweenPosition Begin(SceneObject item, float seconds, Vector3 to) => Begin<TweenPosition>(item, seconds, to);

    protected override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from + (to - from) * factor;
}
