namespace Vorn.Scenic;

/// <summary>Lets a window be heard as it comes and goes.</summary>
public sealed class WidgetWindowListenerSound : WidgetWindowListenerBase
{
    public string ActivateAudioGroupID = "", DeactivateAudioGroupID = "";

    public override void OnActivate(ScenicViewProxy? facade, bool instant) => facade?.AudioManager.Play(ActivateAudioGroupID);

    public override void OnDeactivate(ScenicViewProxy? facade, bool instant) => facade?.AudioManager.Play(DeactivateAudioGroupID);
}
