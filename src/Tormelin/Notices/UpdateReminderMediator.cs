namespace Tormelin;

/// <summary>Says so when the back end knows a newer version. Every answer ends the game.</summary>
public sealed class UpdateReminderMediator(int currentVersionCode) : ScenicMediator<UpdateReminderMediator>
{
    public override void OnRegister() =>
        View.RegisterObserver(this, [ScenicDefaultCustomEventNotification.ID, RemoteSessionRequestedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case RemoteSessionRequestedNotification { Result: RemoteResult.OK, Session.CurrentVersionCode: >= 1 and var announced }
                when currentVersionCode < announced:
                View.SendNotification(
                    new ScenicOpenPromptNotification(new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_version_deprecated"), this));
                break;
            case ScenicDefaultCustomEventNotification answer when answer.Owner == this:
                if (answer.Event == ViewEventAction.Open)
                    Facade.ApplicationContext.OpenMarket("");
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
                break;
        }
    }
}
