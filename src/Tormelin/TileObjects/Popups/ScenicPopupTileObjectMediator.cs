using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>Opens the window of a tapped tile object, one at a time, and closes it when it has no more to tell.</summary>
public sealed class ScenicPopupTileObjectMediator : ScenicMediator<ScenicPopupTileObjectMediator>, IDisposable
{
    private ScenicPopupTileObjectViewComponent? popup;

    public override void OnRegister() => View.RegisterObserver(this,
        [ScenicOpenPopupTileObjectNotification.ID, PlayfieldTileObjectViewStateChangedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicOpenPopupTileObjectNotification { Item: TileObjectItem item } open)
            Open(open.Asset, item, open.I18nPlaceholders);
        else if (notification is PlayfieldTileObjectViewStateChangedNotification changed && changed.TileObjectItem == popup?.Item)
            CloseDependingViewState(changed);
    }

    public void Dispose() => Close();

    private void Open(string asset, TileObjectItem item, I18nPlaceholders? placeholders)
    {
        if (popup != null)
            return;

        popup = new ScenicPopupTileObjectViewComponent(Facade, asset, item, placeholders);
        popup.OnEvent += (_, arguments) =>
        {
            if (arguments.Event == ViewEventAction.Close)
                Close();
        };
        popup.OnLoadFailedEvent += _ => Close();
        popup.Load();
    }

    /// <summary>The window of a building at work stays open until there is something to harvest.</summary>
    private void CloseDependingViewState(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (changed.ViewState == WaitForHarvestFull
            || changed.PreviousViewState is not (WaitForHarvestHalf or WaitForHarvestFull or Producing))
            Close();
    }

    private void Close()
    {
        popup?.Dispose();
        popup = null;
    }
}
