namespace Tormelin;

/// <summary>The cinema's button at the side of the screen. It is loaded at once, and hidden until it is opened.</summary>
public sealed class VideoAdHudViewComponent : ScenicPromptViewComponentBase
{
    public VideoAdHudViewComponent(ScenicViewProxy facade, string blueprint)
        : base(facade, WindowName(blueprint))
    {
        Close();
        Load();
    }

    public void Open() => SetActive(true);

    public void Close() => SetActive(false);
}
