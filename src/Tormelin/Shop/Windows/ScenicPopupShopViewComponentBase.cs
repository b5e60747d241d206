namespace Tormelin;

/// <summary>Drives one window of a shop. It loads once, and the player waits until it is there.</summary>
public abstract class ScenicPopupShopViewComponentBase(ScenicShopMediator mediator, string asset)
    : ScenicPromptViewComponentBase(mediator.Facade, asset), IScenicPopupShop
{
    private Action? handOver;

    protected ScenicShopMediator ParentMediator => mediator;

    /// <param name="handOver">Gives the window its data when it has arrived.</param>
    protected void LoadOnce(Action handOver)
    {
        if (this.handOver != null)
            return;

        this.handOver = handOver;
        WindowManager.AddPendingLoad(this);
        Load();
    }

    protected override void OnLoadComplete()
    {
        handOver!();
        Window.Content.OnLoadComplete += HasLoaded;
        base.OnLoadComplete();
    }

    protected override bool HandleBackEvent()
    {
        SendEvent(this, new ViewEventArguments(ViewEventAction.Back));
        return true;
    }

    protected override void Dispose(bool disposing)
    {
        WindowElement?.Content.OnLoadComplete -= HasLoaded;
        WindowManager.RemovePendingLoad(this);
        base.Dispose(disposing);
    }

    private void HasLoaded(IScenicWindowContentLoader content)
    {
        content.OnLoadComplete -= HasLoaded;
        WindowManager.RemovePendingLoad(this);
        mediator.Unlock();
    }
}
