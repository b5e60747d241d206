namespace Vorn.Scenic;

/// <summary>Drives any window that needs no more than some values, data and pictures.</summary>
public class ScenicUISimpleViewComponent(
    ScenicViewProxy facade, string asset, ScenicUISimpleViewComponent.Settings settings = default, object? context = null)
    : ScenicPromptSimpleViewComponent(facade, asset, "", settings.I18NPlaceholders, settings.Callback, context)
{
    private readonly List<ViewCustomDataSet> pendingCustomData = [];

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
        var element = Window;
        foreach (var data in pendingCustomData)
            element.GetProcessor<IScenicCustomDataProcessor>().SetCustomData(data);
        pendingCustomData.Clear();
        if (settings.Buttons?.FirstOrDefault() is { Sprite.Length: > 0 } first)
            ShowOnButton(element, first.Sprite);
        if (settings.TargetParent != null)
            element.Container!.TargetParent = settings.TargetParent;
        base.OnLoadComplete();
    }

    private static void ShowOnButton(ScenicWindowElement element, string sprite)
    {
        var button = element.Container!.Object.GetBelow<UiButton>(inactive: true);
        var icon = button?.Object.GetAllBelow<UiSprite>(inactive: true)
            .Find(found => found.SpriteName.StartsWith("icon_", StringComparison.Ordinal));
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
