namespace Vorn.Scenic;

/// <summary>
/// Does something when a window comes or goes. The window names its listeners in <see cref="WidgetWindow.OnActivate"/> and
/// <see cref="WidgetWindow.OnDeactivate"/>.
/// </summary>
public abstract class WidgetWindowListenerBase : SceneScript
{
    /// <param name="facade">None for a window that belongs to nobody, such as the loading window.</param>
    /// <param name="instant">The window is switched on or off at once.</param>
    public abstract void OnActivate(ScenicViewProxy? facade, bool instant);

    /// <inheritdoc cref="OnActivate"/>
    public abstract void OnDeactivate(ScenicViewProxy? facade, bool instant);
}
