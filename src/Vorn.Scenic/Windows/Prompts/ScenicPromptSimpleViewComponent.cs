namespace Vorn.Scenic;

/// <summary>Drives a prompt that says something and waits for a button.</summary>
/// <param name="callback">Hears everything before the mediator does; the sender is none for the back key.</param>
public class ScenicPromptSimpleViewComponent(
    ScenicViewProxy facade,
    string asset,
    string iconAsset = "",
    I18nPlaceholders? i18nPlaceholders = null,
    Action<object?, ViewEventArguments>? callback = null,
    object? context = null)
    : ScenicPromptViewComponentBase(facade, asset, i18nPlaceholders, context)
{
    /// <summary>Shown where the window has room for a picture; set it before loading.</summary>
    public string IconAsset { get; set; } = iconAsset;

    protected override void OnLoadComplete()
    {
        if (IconAsset.Length > 0)
            Window.GetProcessor<IScenicPromptProcessor>().SetIconAsset(IconAsset);
        base.OnLoadComplete();
    }

    protected override void HandleEventCallback(object sender, ViewEventArguments arguments)
    {
        callback?.Invoke(sender, arguments);
        base.HandleEventCallback(sender, arguments);
    }

    protected override bool HandleBackEvent()
    {
        callback?.Invoke(null, new ViewEventArguments(ViewEventAction.Back));
        return base.HandleBackEvent();
    }
}
