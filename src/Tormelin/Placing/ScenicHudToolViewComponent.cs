namespace Tormelin;

/// <summary>The bar at the foot of the screen while the player chooses what to move.</summary>
public sealed class ScenicHudToolViewComponent(ScenicHudToolMediator parentMediator, ScenicWindowElement layer)
    : ScenicUIViewComponentBase(parentMediator.Facade)
{
    public void Show(bool isShown)
    {
        layer.SetMode(isShown);
        SetActive(isShown);
    }

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        Window.Content.Load(Facade);
        Show(parentMediator.Active);
        parentMediator.OnViewComponentReady(this);
    }

    protected override bool HandleBackEvent() => SendEvent(this, new ViewEventArguments(ViewEventAction.Close, "TileObjectsEditEnd"));
}
