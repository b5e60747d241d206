namespace Tormelin;

/// <summary>Drives the window of a tile object: what it is, what it gives, and how long it still takes.</summary>
internal sealed class ScenicPopupTileObjectViewComponent(
    ScenicViewProxy facade, string asset, TileObjectItem item, I18nPlaceholders? i18nPlaceholders)
    : ScenicPromptViewComponentBase(facade, asset, i18nPlaceholders)
{
    public TileObjectItem Item => item;

    protected override void OnLoadComplete()
    {
        var content = Window.GetProcessor<DialogueRootItemContainer>();
        content.SetItem(item, 1);
        // Asked anew each time it is written.
        content.I18nPlaceholders["timer_seconds"] = item.ToI18nPlaceholder(_ => item.GetSecondsLeft(Facade.ItemManager.CurrentTick));
        base.OnLoadComplete();
    }
}
