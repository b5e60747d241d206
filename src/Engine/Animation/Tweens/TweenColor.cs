namespace Engine;

public sealed class TweenColor : ValueTween<Color32>
{
    private UiWidget? widget;

    public TweenColor() => From = To = Color32.White;

    protected override Color32 Value { get => Widget.Color; set => Widget.Color = value; }

    private UiWidget Widget =>
        widget ??= Object.Get<UiWidget>() ?? throw new InvalidOperationException($"{this} needs a widget beside it.");

    public static TweenColor Begin(SceneObject item, float seconds, Color32 to) => Begin<TweenColor>(item, seconds, to);

    protected override Color32 Mix(Color32 from, Color32 to, float factor) => Color32.Lerp(from, to, factor);
}
