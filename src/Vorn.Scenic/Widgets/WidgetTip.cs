using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Shows a few words while the pointer rests on the widget beside it. It catches no clicks, so it may lie on a button.</summary>
public sealed class WidgetTip : SceneScript
{
    private const float RestSeconds = 0.35f, Distance = 3;

    // Above all windows.
    private const int Depth = 1_000_000;

    /// <summary>As that of a <see cref="WidgetLabel"/>, with the values of the nearest dialogue.</summary>
    public string I18nTag = "";

    /// <summary>Something that the player needs now stands above the widget.</summary>
    public bool Below;

    private SceneObject? bubble;
    private float rested;

    protected override void OnUpdate()
    {
        // What the pointer is on tells whether another window covers this one.
        if (UiEvents.Hovered is not { } hovered || UiEvents.Pressed != null || Object.Get<UiWidget>() is not { } widget
            || !UiEvents.IsWithin(widget) || hovered.GetAbove<WidgetWindow>() != Object.GetAbove<WidgetWindow>())
        {
            Hide();
            return;
        }

        bool isDue = rested < RestSeconds && rested + Time.Delta >= RestSeconds;
        rested += Time.Delta;
        if (isDue)
            Show();
        if (bubble != null)
            Place(bubble, widget);
    }

    protected override void OnDisable() => Hide();

    private void Show()
    {
        if (Object.GetAbove<DialogueBase>() is not { HasFacade: true } dialogue
            || dialogue.Facade.I18nManager.GetFormatted(I18nTag, dialogue.I18nPlaceholders) is not { Length: > 0 } text)
        {
            return;
        }

        bubble = Blueprint.Create("UI/parts/tip", UiRoot.Current!.Object);
        var (label, ground) = (bubble.GetBelow<UiLabel>()!, bubble.Get<UiSprite>()!);
        label.Text = text;
        (ground.Width, ground.Height) = (ground.Width + label.PrintedSize.X, ground.Height + label.PrintedSize.Y);
    }

    /// <summary>Above the widget, or below it where the screen ends.</summary>
    private void Place(SceneObject bubble, UiWidget widget)
    {
        var (root, box, ground) = (UiRoot.Current!.Transform, widget.Box, bubble.Get<UiSprite>()!);
        var top = root.ToLocal(widget.Transform.ToWorld(new Vector3(box.Center.X, box.Top, 0)));
        var bottom = root.ToLocal(widget.Transform.ToWorld(new Vector3(box.Center.X, box.Bottom, 0)));
        var half = new Vector2(ground.Width, ground.Height) / 2 + new Vector2(Distance);
        var limit = Vector2.Max(Vector2.Zero, UiRoot.Visible / 2 - half);
        var place = new Vector2(top.X, !Below && top.Y + half.Y <= limit.Y ? top.Y + half.Y : bottom.Y - half.Y);
        bubble.Transform.LocalPosition = new Vector3(Vector2.Clamp(place, -limit, limit), 0);
        bubble.Get<UiPanel>()!.Depth = Depth;
    }

    private void Hide()
    {
        bubble?.Destroy();
        (bubble, rested) = (null, 0);
    }
}
