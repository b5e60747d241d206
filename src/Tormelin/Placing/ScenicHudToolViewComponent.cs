namespace Tormelin;

/// <summary>The bar at the foot of the screen while the player chooses what to move.</summary>
public sealed class ScenicHudToolViewComponent(ScenicHudToolMediator parentMediator, ScenicWindowElement layer)
    : ScenicUIViewComponentBase(parentMediator.Facade)
{
    public bool Active
    {
        get;
        set
        {
            field = value;
            layer.SetMode(value);
            SetActive(value);
        }
    }

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        Window.Content.Load(Facade);
        Active = parentMediator.Active;
        parentMediator.OnViewComponentReady(this);
    }

    protected override bool HandleBackEvent() => SendEvent(this, new ViewEventArguments(ViewEventAction.Close, "TileObjectsEditEnd"));
}
