namespace Tormelin;

/// <summary>Shows the prompt of a fatal error, and ends the game when it is closed.</summary>
public sealed class ScenicAlertMediator : ScenicMediator<ScenicAlertMediator>
{
    private const string ShutdownParameter = "shutdown", ShutdownPromptScene = "popup_prompt_error_default",
        ShutdownPromptIcon = "Icons/error";

    public override void OnRegister() =>
        View.RegisterObserver(this, [ScenicAlertAndShutdownNotification.ID, ScenicDefaultCustomEventNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicAlertAndShutdownNotification:
                ShowPrompt();
                break;
            case ScenicDefaultCustomEventNotification { Event: ViewEventAction.Close, ObjectParameters: [ShutdownParameter, ..] } answer
                when answer.Owner == this:
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
                break;
        }
    }

    public void ShowPrompt()
    {
        I18nPlaceholders texts = new()
        {
            ["title"] = Facade.I18nManager.GetFormatted("plugin_alert_unexpected_error_title"),
            ["message"] = Facade.I18nManager.GetFormatted("plugin_alert_unexpected_error_message"),
        };
        View.SendNotification(new ScenicOpenPromptNotification(
            new ScenicPromptSimpleViewComponent(Facade, ShutdownPromptScene, ShutdownPromptIcon, texts), this, [ShutdownParameter]));
    }
}
