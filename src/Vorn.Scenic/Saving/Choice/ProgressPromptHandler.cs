using System.Globalization;
using Common.Tree;

namespace Vorn.Scenic;

/// <summary>Asks the player about save games, in dialogs that need no window and no finished start-up.</summary>
public sealed class ProgressPromptHandler
{
    private const string ExperienceAsset = "achievement_collect-xp";

    private readonly IMvcHandler mvc;
    private readonly I18nManager i18nManager;
    private readonly string progressCloudTag;
    private readonly Action<string, string[], Action<int>> ask;
    private int openDialogs;

    /// <param name="progressCloudTag">Stands for the cloud in the names of the texts.</param>
    /// <param name="ask">Shows a text and buttons; the dialogs of the engine if not given.</param>
    public ProgressPromptHandler(
        IMvcHandler mvc, I18nManager i18nManager, string progressCloudTag, Action<string, string[], Action<int>>? ask = null)
    {
        this.mvc = mvc;
        this.i18nManager = i18nManager;
        this.progressCloudTag = progressCloudTag;
        this.ask = ask ?? ((text, buttons, answer) => Dialogs.Choice("", text, buttons, button => answer(button!.Value)));
    }

    public bool IsBusy => openDialogs > 0;

    /// <summary>If another dialog is open, this one waits for its end: trees count on an answer.</summary>
    public void DisplayPrompt(
        ProgressPrompt prompt, Action<IBehaviourTreeEvent?> callback, ProgressMeta? currentMeta, ProgressMeta? otherMeta)
    {
        var values = GetPlaceholders(otherMeta);
        values["cid_local"] = currentMeta?.PublicOwner;
        values["own_level"] = GetLevelByXp(currentMeta?.Value ?? 0);
        values["own_xp"] = GetRelativeXp(currentMeta?.Value ?? 0);
        switch (prompt)
        {
            case ProgressPrompt.ExitGame:
                Application.Quit();
                break;
            case ProgressPrompt.ConnectCloud:
                AskToConnect(callback, values);
                break;
            case ProgressPrompt.DisconnectCloud:
                Ask("popup_{0}_disconnect_info", values, ("ui_button_no", null), ("ui_button_disconnect", () =>
                    Ask("popup_{0}_disconnect_accept_info", values, ("ui_button_apply", () => callback(new LogoutEvent())))));
                break;
            case ProgressPrompt.ProgressLoadSource:
                AskWhichToLoad(callback, values);
                break;
            case ProgressPrompt.ProgressRegisterSource:
                AskWhichToKeep(callback, values);
                break;
            case ProgressPrompt.HintOffline:
                Tell("popup_{0}_not_connected_cancel_inquire_info", values);
                break;
            case ProgressPrompt.ProgressReset:
                Ask(
                    "popup_{0}_conflicted_account_info",
                    values,
                    ("ui_button_yes", () => callback(new ApplyEvent())),
                    ("ui_button_no", () => callback(new CancelEvent())));
                break;
            case ProgressPrompt.LoginFailedHint:
                Tell("popup_{0}_login_failed_info", values);
                break;
            case ProgressPrompt.HintFallback:
                Tell("ui_alert_progress_fallback_info", values);
                break;
            case ProgressPrompt.ProgressUnreadable:
                Ask(
                    "ui_alert_progress_unreadable_info",
                    values,
                    ("plugin_alert_unexpected_error_button", Application.Quit),
                    ("ui_popup_settings_progress_button_ok", () => callback(new ApplyEvent())));
                break;
            case ProgressPrompt.ProgressBusy:
                Ask(
                    "ui_alert_progress_busy_info",
                    values,
                    ("ui_alert_progress_busy_button_retry", () => callback(new ApplyEvent())),
                    ("plugin_alert_unexpected_error_button", Application.Quit),
                    ("ui_alert_progress_busy_button_older", () => callback(new RemoveEvent())));
                break;
            case ProgressPrompt.ProgressUnreachable:
                Ask(
                    "ui_alert_progress_unreachable_info",
                    values,
                    ("ui_alert_progress_busy_button_retry", () => callback(new ApplyEvent())),
                    ("plugin_alert_unexpected_error_button", Application.Quit),
                    ("ui_alert_progress_missing_button_new", () => callback(new RemoveEvent())));
                break;
            case ProgressPrompt.ProgressMissing:
                Ask(
                    "ui_alert_progress_missing_info",
                    values,
                    ("ui_alert_progress_missing_button_copy", () => callback(new ApplyEvent())),
                    ("ui_alert_progress_missing_button_new", () => callback(new RemoveEvent())));
                break;
        }
    }

    /// <returns>False if the player is busy with another question.</returns>
    public bool DisplayOpenLoginPromptRequest(Action<IBehaviourTreeEvent?> callback)
    {
        if (IsBusy)
            return false;

        AskToConnect(callback, []);
        return true;
    }

    /// <summary>The cloud has a save that is further on.</summary>
    /// <returns>False if the player is busy with another question.</returns>
    public bool DisplayProgressChangedRequest(Action<IBehaviourTreeEvent?> callback, ProgressMeta otherMeta)
    {
        if (IsBusy)
            return false;

        AskForNewer(callback, GetPlaceholders(otherMeta));
        return true;
    }

    /// <summary>Asks once more before the saves of another owner are given up.</summary>
    public void DisplayProgressResetAccept(Action<IBehaviourTreeEvent?> callback, I18nPlaceholders values) => Ask(
        "popup_{0}_conflicted_account_inquire_info",
        values,
        ("ui_button_yes", () => callback(new ApplyEvent())),
        ("ui_button_cancel", () => callback(new CancelEvent())));

    /// <summary>The player's level at this experience.</summary>
    public int GetLevelByXp(long xp) => 1 + GetThresholds().TakeWhile(threshold => threshold <= xp).Count();

    /// <summary>The experience gained since the last level.</summary>
    public long GetRelativeXp(long xp) => xp - GetThresholds().LastOrDefault(threshold => threshold < xp);

    private IEnumerable<long> GetThresholds() => mvc.Model.RequireProxy<PlayerProxy>().ItemManager.Definitions.Quests
        .GetEntriesByFamily(Family.QuestAchievement)
        .FirstOrDefault(quest => quest.Asset == ExperienceAsset)?
        .QuestObserveTasks.Select(task => task.ObserveMinimumAmount) ?? [];

    private I18nPlaceholders GetPlaceholders(ProgressMeta? meta) => new()
    {
        ["cid_cloud"] = meta?.PublicOwner,
        ["level"] = meta is null ? 1 : GetLevelByXp(meta.Value),
        ["xp"] = meta is null ? 0 : GetRelativeXp(meta.Value),
    };

    private void AskToConnect(Action<IBehaviourTreeEvent?> callback, I18nPlaceholders values) => Ask(
        "popup_{0}_not_connected_info",
        values,
        ("ui_button_login", () => callback(new ApplyEvent())),
        ("ui_button_cancel", () => callback(new CancelEvent())));

    // In these confirmations the safe answer is the one that Enter gives.
    private void AskWhichToLoad(Action<IBehaviourTreeEvent?> callback, I18nPlaceholders values) => Ask(
        "popup_{0}_not_connected_conflict_info",
        values,
        ("ui_button_yes", () => Ask(
            "popup_{0}_not_connected_conflict_accept_info",
            values,
            ("ui_button_cancel", () => AskWhichToLoad(callback, values)),
            ("ui_button_yes", () => callback(new RemoveEvent())))),
        ("ui_button_no", () => Ask(
            "popup_{0}_not_connected_conflict_cancel_info",
            values,
            ("ui_button_cancel", () => AskWhichToLoad(callback, values)),
            ("ui_button_apply", () => callback(new ApplyEvent())))));

    private void AskForNewer(Action<IBehaviourTreeEvent?> callback, I18nPlaceholders values) => Ask(
        "popup_{0}_savegame_update_occurred_info",
        values,
        ("ui_button_yes", () => Ask(
            "popup_{0}_savegame_update_occurred_accept_info",
            values,
            ("ui_button_cancel", () => AskForNewer(callback, values)),
            ("ui_button_apply", () => callback(new ApplyEvent())))),
        ("ui_button_no", () => Ask(
            "popup_{0}_savegame_update_occurred_cancel_info",
            values,
            ("ui_button_cancel", () => AskForNewer(callback, values)),
            ("ui_button_apply", () => callback(new CancelEvent())))));

    private void AskWhichToKeep(Action<IBehaviourTreeEvent?> callback, I18nPlaceholders values) => Ask(
        "popup_{0}_savegame_exists_info",
        values,
        ("ui_button_yes", () => Ask(
            "popup_{0}_savegame_exists_cloud_inquire_info",
            values,
            ("ui_button_cancel", () => AskWhichToKeep(callback, values)),
            ("ui_button_apply", () => callback(new RemoveEvent())))),
        ("ui_button_no", () => Ask(
            "popup_{0}_savegame_exists_local_inquire_info",
            values,
            ("ui_button_yes", () => callback(new ApplyEvent())),
            ("ui_button_no", () => callback(new CancelEvent())))),
        ("ui_button_cancel", () => callback(new CancelEvent())));

    private void Tell(string tag, I18nPlaceholders values) => Ask(tag, values, ("ui_button_apply", null));

    private void Ask(string tag, I18nPlaceholders values, params (string Caption, Action? Answer)[] buttons)
    {
        openDialogs++;
        string text = i18nManager.GetFormatted(string.Format(CultureInfo.InvariantCulture, tag, progressCloudTag), values);
        ask(text, [.. buttons.Select(button => i18nManager.GetText(button.Caption))], button =>
        {
            openDialogs--;
            buttons[button].Answer?.Invoke();
        });
    }
}
