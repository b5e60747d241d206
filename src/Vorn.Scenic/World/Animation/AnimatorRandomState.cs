namespace Vorn.Scenic;

/// <summary>Draws a number whenever the animator is back in its first state, and with it the state that follows.</summary>
public sealed class AnimatorRandomState : SceneScript
{
    /// <summary>The parameter that leads to the different states.</summary>
    public string ParameterName = "";

    /// <summary>The greatest number that is drawn.</summary>
    public int ParameterMaxValue;

    private Animator? animator;

    protected override void OnCreate()
    {
        animator = Object.Get<Animator>();
        if (animator?.Graph == null || ParameterName.Length == 0)
            return;

        string first = animator.Graph.Layers[0].States[0].Name;
        animator.Entered += state =>
        {
            if (state == first)
                Draw();
        };
        Draw();
    }

    private void Draw() => animator!.Set(ParameterName, Rnd.Range(0, ParameterMaxValue + 1));
}
