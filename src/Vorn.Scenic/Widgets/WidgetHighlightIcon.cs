namespace Vorn.Scenic;

/// <summary>Points at something. Whenever it appears, its tweens begin anew.</summary>
public sealed class WidgetHighlightIcon : SceneScript
{
    protected override void OnEnable() => Object.RestartTweens();
}
