namespace Tormelin;

/// <summary>Drives the window of the options.</summary>
public sealed class ScenicPopupSettingViewComponent(ScenicViewProxy facade, ScenicPopupSettingViewComponent.Setup setup, string asset)
    : ScenicUIViewComponentBase(facade)
{
    /// <summary>Turns the pages; none until the window has arrived.</summary>
    public DialogueSetting? Dialogue { get; private set; }

    public void Load() => Load(asset);

    protected override void OnLoadComplete()
    {
        Window.Content.Load(Facade);
        SetActive(true);
        Dialogue = Window.GetProcessor<DialogueSetting>();
        Dialogue.Setup(setup);
        Dialogue.DisplayOverview();
        base.OnLoadComplete();
    }

    protected override void Dispose(bool disposing)
    {
        Dialogue = null;
        base.Dispose(disposing);
    }

    public readonly record struct Setup(bool UseImprint, bool DisableGoogleLogin);
}
