/*
 * Sets its own object active or inactive in the same way for every window, since neither facade
 * nor instant is read.
 */
namespace Vorn.Scenic;

/// <summary>Switches its object with the window.</summary>
public sealed class WidgetWindowListenerEnable : WidgetWindowListenerBase
{
    public override void OnActivate(ScenicViewProxy? facade, bool instant) => Object.SetActive(true);

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant) => Object.SetActive(false);
}
