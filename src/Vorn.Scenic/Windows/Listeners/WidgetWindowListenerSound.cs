namespace Vorn.Scenic;

/// <summary>
/// Lets a window be heard as it comes and goes, not while others only cover it. Without a name it is silent.
/// </summary>
public sealed class WidgetWindowListenerSound : WidgetWindowListenerBase
{
    public string ActivateAudioGroupID = "", DeactivateAudioGroupID = "";

    public override void OnActivate(ScenicViewProxy? facade, bool instant) => Play(facade, ActivateAudioGroupID);

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant) => Play(facade, DeactivateAudioGroupID);

    private void Play(ScenicViewProxy? facade, string group)
    {
        if (group.Length > 0 && Object.GetAbove<WidgetWindow>(inactive: true) is not { StaysOpen: true })
            facade?.AudioManager.Play(group);
    }
}
