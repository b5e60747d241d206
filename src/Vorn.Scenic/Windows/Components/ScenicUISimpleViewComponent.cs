namespace Vorn.Scenic;

/// <summary>Drives any window that needs no more than some values, data and pictures.</summary>
public class ScenicUISimpleViewComponent : ScenicPromptViewComponentBase
{
    private readonly List<ViewCustomDataSet> pendingCustomData = [];
    private readonly Settings settings;

    public ScenicUISimpleViewComponent(ScenicViewProxy facade, string asset, Settings settings = default, object? context = null)
        : base(facade, asset, context)
    {
        this.settings = settings;
        if (settings.I18NPlaceholders != null)
            AppendI18nPlaceholders(settings.I18NPlaceholders);
    }

    /// <summary>Shown where the window has room for a picture; set it before loading.</summary>
    public string IconAsset { get; set; } = "";

    /// <summary>Hands the data to the window, or keeps it until there is one.</summary>
    public void SendCustomDataSet(ViewCustomDataSet data)
    {
        if (WindowElement == null)
            pendingCustomData.Add(data);
        else
            WindowElement.GetProcessor<IScenicCustomDataProcessor>().SetCustomData(data);
    }

    protected override void OnLoadComplete()
    {
        var element = WindowElement!;
        if (IconAsset.Length > 0)
            element.GetProcessor<IScenicPromptProcessor>().SetIconAsset(IconAsset);
        foreach (var data in pendingCustomData)
            element.GetProcessor<IScenicCustomDataProcessor>().SetCustomData(data);
        pendingCustomData.Clear();
        if (settings.Buttons?.FirstOrDefault() is { Sprite.Length: > 0 } first)
            ShowOnButton(element, first.Sprite);
        if (settings.TargetParent != null)
            element.Container!.TargetParent = settings.TargetParent;
        base.OnLoadComplete();
    }

    protected override void HandleEventCallback(object sender, ViewEventArguments arguments)
    {
        settings.Callback?.Invoke(sender, arguments);
        base.HandleEventCallback(sender, arguments);
    }

    protected override bool HandleBackEvent()
    {
        settings.Callback?.Invoke(null, new ViewEventArguments(ViewEventAction.Back));
        return base.HandleBackEvent();
    }

    private static void ShowOnButton(ScenicWindowElement element, string sprite)
    {
        var button = element.Container!.Object.GetBelow<UiButton>(inactive: true);
        var icon = button?.Object.GetAllBelow<UiSprite>(inactive: true).Find(found => found.SpriteName.StartsWith("icon_", StringComparison.Ordinal));
        icon?.SpriteName = sprite;
    }

    /// <param name="TargetParent">The layer to open in, in place of the window's own.</param>
    /// <param name="Callback">Hears everything before the mediator does; the sender is none for the back key.</param>
    public readonly record struct Settings(
        string? TargetParent = null,
        I18nPlaceholders? I18NPlaceholders = null,
        Action<object?, ViewEventArguments>? Callback = null,
        IEnumerable<Button>? Buttons = null);

    /// <param name="Sprite">The picture on the window's first button.</param>
    public sealed record Button(string Sprite, ViewEventAction Event = ViewEventAction.None, I18nPlaceholders? Localization = null);
}
