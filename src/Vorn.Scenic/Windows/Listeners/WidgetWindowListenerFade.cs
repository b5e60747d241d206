namespace Vorn.Scenic;

/// <summary>Lets a window fade from the screen, although it is closed at once.</summary>
public sealed class WidgetWindowListenerFade : WidgetWindowListenerBase
{
    public float Seconds = 0.15f;

    public override void OnActivate(ScenicViewProxy? facade, bool instant)
    {
    }

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant) => UiAfterimage.Leave(Object, Seconds);
}
