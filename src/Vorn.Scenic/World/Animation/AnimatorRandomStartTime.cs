namespace Vorn.Scenic;

/// <summary>Begins somewhere in the first state, so that many copies do not move in step.</summary>
public sealed class AnimatorRandomStartTime : SceneScript
{
    public int LayerIndex;

    protected override void OnStart()
    {
        if (Object.Get<Animator>() is { } animator)
            animator.Play(animator.State(LayerIndex), LayerIndex, Rnd.Value);
    }
}
