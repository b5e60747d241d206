using System.Numerics;

namespace Engine;

/// <summary>Width and height of the widget beside it.</summary>
public sealed class TweenSize : ValueTween<Vector2>
{
    private UiWidget? widget;

    protected override Vector2 Value
    {
        get => new(Widget.Width, Widget.Height);
        set => (Widget.Width, Widget.Height) = (value.X, value.Y);
    }

    private UiWidget Widget =>
        widget ??= Object.Get<UiWidget>() ?? throw new InvalidOperationException($"{this} needs a widget beside it.");

    public static TweenSize Begin(SceneObject item, float seconds, Vector2 to) => Begin<TweenSize>(item, seconds, to);

    protected override Vector2 Mix(Vector2 from, Vector2 to, float factor) => from + (to - from) * factor;
}
