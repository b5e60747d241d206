namespace Tormelin;

/// <summary>The first of the icons at the side of the screen. It is hidden until it is started.</summary>
public sealed class PromoStarterPackViewComponent : HudIconViewComponentBase
{
    public PromoStarterPackViewComponent(IScenicModuleMediator parentMediator, string asset)
        : base(parentMediator.Facade, asset, sortIndex: 0)
    {
        Enable(false);
        Load();
    }

    public bool IsStarted { get; private set; }

    public void Start()
    {
        IsStarted = true;
        Enable(true);
    }

    public void Enable(bool enable) => SetActive(enable);
}
