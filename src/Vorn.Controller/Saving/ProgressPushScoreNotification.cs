namespace Vorn.Controller;

/// <summary>The world has changed and wants to be saved; nobody hears it in a game that isn't saved.</summary>
public sealed class ProgressPushScoreNotification : CustomControllerNotification<ProgressPushScoreNotification>
{
    public ProgressScoreWeight Weight;
}
