namespace Engine;

/// <summary>Fades the widget or the whole panel of its object.</summary>
public sealed class TweenAlpha : ValueTween<float>
{
    private IAlpha? target;

    public TweenAlpha() => From = To = 1;

    protected override float Value { get => Target.Alpha; set => Target.Alpha = value; }

    private IAlpha Target =>
        target ??= Object.Get<UiPanel>() ?? Object.Get<IAlpha>()
            ?? throw new InvalidOperationException($"{this}: nothing on this object can fade.");

    public static TweenAlpha Begin(SceneObject item, float seconds, float to) => Begin<TweenAlpha>(item, seconds, to);

    protected override float Mix(float from, float to, float factor) => Math.Clamp(from + (to - from) * factor, 0, 1);
}
