namespace Engine;

/// <summary>Leads something from one value to another and then switches itself off. It runs while it is enabled.</summary>
public abstract class Tween : SceneScript
{
    /// <summary>In seconds.</summary>
    public float Duration = 1, Delay;

    /// <summary>From time 0 to 1; it may lead beyond both values.</summary>
    public Curve Curve = Curve.Linear;

    public TweenStyle Style;

    /// <summary>Begins somewhere on its way, so that many of a kind do not move in step.</summary>
    public bool BeginsAnywhere;

    private float waited;
    private bool backward;

    /// <summary>The tween is off by then, so that a listener may play it again.</summary>
    public event Action? Finished;

    /// <summary>How far it has come, 0 to 1.</summary>
    public float Factor { get; private set; }

    public void Forward() => Play(backward: false);

    public void Reverse() => Play(backward: true);

    /// <summary>Back to the beginning of the way forward.</summary>
    public void Reset()
    {
        (waited, backward) = (0, false);
        Sample(BeginsAnywhere ? Rnd.Value : 0, finished: false);
    }

    /// <summary>Shows the state at a moment between 0 and 1.</summary>
    public void Sample(float factor, bool finished)
    {
        Factor = factor;
        Apply(Curve.At(factor), finished);
    }

    internal override void Animate()
    {
        waited += Time.Delta;
        if (waited < Delay)
            return;
        float step = Duration > 0 ? Time.Delta / Duration : 1;
        float factor = Factor + (backward ? -step : step);
        if (factor is > 0 and < 1)
            Sample(factor, finished: false);
        else if (Style == TweenStyle.Once)
            Finish();
        else
            TurnRound(factor);
    }

    /// <param name="factor">0 is the one end and 1 the other; it may lie beyond both, and nobody may clamp it.</param>
    protected abstract void Apply(float factor, bool finished);

    private void Play(bool backward)
    {
        (this.backward, waited) = (backward, 0);
        Enabled = true;
    }

    private void Finish()
    {
        Enabled = false;
        Sample(backward ? 0 : 1, finished: true);
        if (Finished != null)
            Scene.Try(this, static tween => tween.Finished!());
    }

    private void TurnRound(float factor)
    {
        if (Style == TweenStyle.Loop)
        {
            Sample(factor - MathF.Floor(factor), finished: false);
            return;
        }
        Sample(Math.Clamp(factor > 1 ? 2 - factor : -factor, 0, 1), finished: false);
        backward = !backward;
    }
}
