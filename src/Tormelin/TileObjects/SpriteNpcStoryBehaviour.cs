using System.Numerics;

namespace Tormelin;

/// <summary>Somebody who shows himself now and then, each time with his clip.</summary>
public sealed class SpriteNpcStoryBehaviour : SceneScript
{
    /// <summary>In seconds.</summary>
    public float VisibleTimeMin, VisibleTimeMax, InvisibleTimeMin, InvisibleTimeMax;

    private ClipPlayer? animation;
    private bool isVisible;
    private float secondsLeft;

    protected override void OnStart() => animation = Object.GetBelow<ClipPlayer>(inactive: true);

    protected override void OnUpdate()
    {
        secondsLeft -= Time.Delta;
        if (secondsLeft > 0)
            return;

        isVisible = !isVisible;
        Transform.LocalScale = isVisible ? Vector3.One : Vector3.Zero;
        secondsLeft = isVisible ? Rnd.Range(VisibleTimeMin, VisibleTimeMax) : Rnd.Range(InvisibleTimeMin, InvisibleTimeMax);
        if (isVisible && animation?.IsPlaying() == false)
            animation.Play();
    }
}
