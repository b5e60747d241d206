namespace Vorn.Scenic;

/// <summary>Plays the states "Enable" and "Disable" of the animator beside it.</summary>
public sealed class WidgetWindowListenerAnimator : WidgetWindowListenerBase
{
    public override void OnActivate(ScenicViewProxy? facade, bool instant) => Object.Get<Animator>()?.Play("Enable");

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant) => Object.Get<Animator>()?.Play("Disable");
}
