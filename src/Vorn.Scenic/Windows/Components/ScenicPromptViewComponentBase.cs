namespace Vorn.Scenic;

/// <summary>Drives a window that is not seen before all its content is there.</summary>
/// <param name="asset">The window's name, without "UI/".</param>
public abstract class ScenicPromptViewComponentBase(
    ScenicViewProxy facade, string asset, I18nPlaceholders? i18nPlaceholders = null, object? context = null)
    : ScenicUIViewComponentBase(facade, i18nPlaceholders, context)
{
    private bool isContentLoaded;

    public string Asset => asset;

    protected override bool IsReady => isContentLoaded && base.IsReady;

    /// <summary>The name of the window whose blueprint has this path.</summary>
    public static string WindowName(string path) => path.StartsWith("UI/", StringComparison.Ordinal) ? path[3..] : path;

    public void Load() => Load("UI/" + asset);

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        // A listener may have closed the window again.
        if (WindowElement is not { } element)
            return;

        element.SetActive(false);
        element.SetAttachment(true);
        element.Content.OnLoadComplete += HandleContentLoaded;
        element.Content.Load(Facade);
    }

    protected override void Dispose(bool disposing)
    {
        if (WindowElement is { } element)
            element.Content.OnLoadComplete -= HandleContentLoaded;
        base.Dispose(disposing);
    }

    private void HandleContentLoaded(IScenicWindowContentLoader content)
    {
        content.OnLoadComplete -= HandleContentLoaded;
        isContentLoaded = true;
        SetActive(WantedActive ?? true);
    }
}
