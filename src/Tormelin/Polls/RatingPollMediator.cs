using System.Globalization;

namespace Tormelin;

/// <summary>
/// Asks how the player likes the game, until he has answered. The best answer leads to the game's page, the others to a field to
/// write in.
/// </summary>
public sealed class RatingPollMediator(int hoursBetweenDisplays, string referrer)
    : PollMediatorBase<RatingPollMediator, RatingPollViewComponent>(triggerLimitXp: 2400)
{
    private const string KeyLastDisplayTime = "poll_rating01_displayed", Name = "PollRating01";

    /// <summary>Earlier versions noted only that the poll was shown.</summary>
    private const string Key = "poll_rating01";

    private readonly long displayTimeInterval = hoursBetweenDisplays * TimeSpan.TicksPerHour;
    private int selectedOption = -1;
    private bool showConfirmPrompt = true;

    private long Now => Facade.ItemManager.CurrentTick;

    public static bool IsValidEMailAddress(string? address) =>
        address?.Split('@') is [_, var domain] && domain.Split('.') is [_, .., { Length: > 0 }];

    public override void OnRegister()
    {
        if (Preferences.Get(Key, 0) != 0)
        {
            // Left in place, it would keep the poll away in every run, not just for 28 days.
            Preferences.Set(Key, 0);
            if (Preferences.Get(KeyLastDisplayTime).Length == 0)
                SetLastDisplayTime(Now + (28 * TimeSpan.TicksPerDay) - displayTimeInterval);
        }
        else if (Facade.SettingManager.IsDefault(Setting.ApplicationRated))
        {
            AwaitExperience();
        }
    }

    protected override void OnExperienceReached()
    {
        if (long.TryParse(Preferences.Get(KeyLastDisplayTime), CultureInfo.InvariantCulture, out long last)
            && Now - displayTimeInterval < last)
        {
            return;
        }

        SetLastDisplayTime(Now);
        Open(new(Facade, "popup_poll_rating01"));
    }

    protected override void HandleEvent(RatingPollViewComponent window, ViewEventArguments arguments)
    {
        switch (arguments)
        {
            case { Event: ViewEventAction.None, StringParameter: "Option01" }:
                selectedOption = 0;
                window.Dialogue.DisplayFeedbackNegative();
                break;
            case { Event: ViewEventAction.None, StringParameter: "Option02" }:
                selectedOption = 1;
                window.Dialogue.DisplayFeedbackNeutral();
                break;
            case { Event: ViewEventAction.None, StringParameter: "Option03" }:
                selectedOption = 2;
                Finish(window, window.EMailAddress);
                Facade.ApplicationContext.OpenMarket(referrer);
                break;
            case { Event: ViewEventAction.Close }:
                Close();
                break;
            case { Event: ViewEventAction.Back }:
                (selectedOption, showConfirmPrompt) = (-1, true);
                window.Dialogue.DisplayPoll();
                break;
            case { Event: ViewEventAction.Apply }:
                if (showConfirmPrompt && window.FeedbackText.Length > 0 && !IsValidEMailAddress(window.EMailAddress))
                    AskForAddress(window);
                else
                    Finish(window, window.EMailAddress);
                break;
        }
    }

    private static void SetLastDisplayTime(long tick)
    {
        Preferences.Set(KeyLastDisplayTime, tick.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    private void AskForAddress(RatingPollViewComponent window)
    {
        showConfirmPrompt = false;
        var texts = Facade.I18nManager;
        I18nPlaceholders values = new()
        {
            ["title"] = texts.GetFormatted("ui_popup_poll02_mail_prompt_title"),
            ["message"] = texts.GetFormatted("ui_popup_poll02_mail_prompt_info"),
            ["button_apply"] = texts.GetFormatted("ui_button_support_code_send"),
            ["button_cancel"] = texts.GetFormatted("ui_button_backward"),
        };
        var prompt = new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_generic_apply_cancel_no_icon", "", values, (_, answer) =>
        {
            if (answer.Event == ViewEventAction.Apply && ViewComponent == window)
                Finish(window, address: "");
            else
                showConfirmPrompt = true;
        });
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this));
    }

    private void Finish(RatingPollViewComponent window, string address)
    {
        Facade.SettingManager.SetValue(Setting.ApplicationRated, true);
        Facade.SettingManager.Save();
        // The first line break ends the address.
        string message = window.FeedbackText is { Length: > 0 } text ? $"mailto:{address.ReplaceLineEndings("")}\n{text}" : "";
        SendAnswer(Name, selectedOption, message);
        Close();
    }
}
