namespace Tormelin;

/// <summary>Opens the window of the awards; whatever the player does in it closes it.</summary>
/// <param name="asset">The window's blueprint, such as "UI/popup_achievements".</param>
public sealed class AchievementsMediator(string asset) : ScenicMediator<AchievementsMediator>
{
    private const string OpenParameter = "Achievements";

    private ScenicUISimpleViewComponent? viewComponent;

    public override void OnRegister()
    {
        base.OnRegister();
        View.RegisterObserver(this, [ScenicDefaultCustomEventNotification.ID]);
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicDefaultCustomEventNotification { Event: ViewEventAction.Open, Parameter: OpenParameter })
            Open();
    }

    public override void Unload()
    {
        Close();
        base.Unload();
    }

    public void Open()
    {
        if (viewComponent != null)
            return;
        viewComponent = new ScenicUISimpleViewComponent(Facade, ScenicPromptViewComponentBase.WindowName(asset));
        viewComponent.OnEvent += (_, _) => Close();
        viewComponent.OnLoadFailedEvent += _ => Close();
        viewComponent.Load();
    }

    public void Close()
    {
        viewComponent?.Dispose();
        viewComponent = null;
    }
}
