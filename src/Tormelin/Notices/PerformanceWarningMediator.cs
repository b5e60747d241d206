namespace Tormelin;

/// <summary>Hears that the game has begun. No computer counts as too slow, so it warns of nothing.</summary>
public sealed class PerformanceWarningMediator : ScenicMediator<PerformanceWarningMediator>
{
    public override void OnRegister() => View.RegisterObserver(this, [ViewStartedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
    }
}
