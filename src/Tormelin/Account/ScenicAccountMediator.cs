namespace Tormelin;

/// <summary>Acts on the answer to a login: moves to the login's account and fetches its castle, asks, or tells of a failure.</summary>
/// <param name="networks">Logins of other networks are not its business.</param>
public sealed class ScenicAccountMediator(params string[] networks) : ScenicMediator<ScenicAccountMediator>
{
    private const string Tags = "ui_popup_account_connecting_";

    private bool isPromptOpen;

    /// <summary>Whose castle is being played, while that of another account is fetched.</summary>
    private (object? AccountId, object? ContactId)? previous;

    private SettingManager Settings => Facade.SettingManager;

    public override void OnRegister() =>
        View.RegisterObserver(this, [RemoteAccountConnectedNotification.ID, ProgressRestoreStatusChangedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is RemoteAccountConnectedNotification { AccountConnect: { } account } answer && networks.Contains(account.Network))
            HandleAnswer(answer.Result, account);
        else if (notification is ProgressRestoreStatusChangedNotification { RestoreStatus: ProgressStatus.Failed } && previous is not null)
            SwitchBack();
    }

    private void HandleAnswer(RemoteResult result, AccountConnectAsset account)
    {
        if (result == RemoteResult.AccountConflicted)
            Logout(account);
        if (isPromptOpen || previous is not null)
            return;

        switch (result)
        {
            case RemoteResult.AccountConflicted:
                Ask("conflicted", "ui_button_apply", "ui_button_cancel", ResetCastle, () => { });
                break;
            case RemoteResult.AccountConnected:
            case RemoteResult.AccountReconnected when account.Network == SocialNetwork.Larkspill:
                SwitchAccount(account);
                break;
            case RemoteResult.AccountReconnected:
                Ask(
                    "reconnected",
                    "ui_button_apply",
                    "ui_button_cancel",
                    () => Ask("reconnected_safe", "ui_button_yes", "ui_button_no", () => SwitchAccount(account), () => Logout(account)),
                    () => Logout(account));
                break;
            case >= RemoteResult.AccountFailure:
                TellFailure();
                break;
        }
    }

    private void SwitchAccount(AccountConnectAsset account)
    {
        // Nothing is saved during the download. If the game ends then, this save brings back the castle and its account.
        Controller.ExecuteCommand(new ProgressSaveNotification());
        previous = (Settings.GetValue(Setting.AccountId), Settings.GetValue(Setting.ContactId));
        Controller.ExecuteCommand(
            new RemoteAccountSwitchRequestNotification { AccountId = account.AccountId, ContactId = account.ContactId });
        Controller.ExecuteCommand(new ProgressRestoreRemoteNotification());
    }

    /// <summary>Under the other account, the next backup of this castle would replace the one that was to be fetched.</summary>
    private void SwitchBack()
    {
        Settings.FlushQueue();
        Settings.SetValue(Setting.AccountId, previous!.Value.AccountId);
        Settings.SetValue(Setting.ContactId, previous.Value.ContactId);
        Settings.Save();
        previous = null;
        // A save carries its account, and one may have been written meanwhile.
        Controller.ExecuteCommand(new ProgressSaveNotification());
        TellFailure();
    }

    private void ResetCastle()
    {
        Controller.ExecuteCommand(new ProgressShutdownNotification());
        Controller.ExecuteCommand(new ProgressResetNotification());
        Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
    }

    private void Logout(AccountConnectAsset account) =>
        Controller.ExecuteCommand(new SocialLogoutNotification { Network = account.Network! });

    private void Ask(string subject, string applyTag, string cancelTag, Action apply, Action refuse)
    {
        var texts = GetTexts(subject, cancelTag);
        texts["button_apply"] = Facade.I18nManager.GetFormatted(applyTag);
        Open(new(Facade, "popup_prompt_generic_apply_cancel_no_icon", "", texts, (_, answer) =>
        {
            isPromptOpen = false;
            (answer.Event == ViewEventAction.Apply ? apply : refuse)();
        }));
    }

    private void TellFailure() => Open(new ScenicUISimpleViewComponent(Facade, "popup_prompt_generic_cancel_no_icon", new(
        I18NPlaceholders: GetTexts("failure", "ui_button_close"),
        Callback: (_, _) => isPromptOpen = false,
        Buttons: [new("icon_close04")])));

    private I18nPlaceholders GetTexts(string subject, string cancelTag) => new()
    {
        ["title"] = Facade.I18nManager.GetFormatted($"{Tags}{subject}_title"),
        ["message"] = Facade.I18nManager.GetFormatted($"{Tags}{subject}_info"),
        ["button_cancel"] = Facade.I18nManager.GetFormatted(cancelTag),
    };

    private void Open(ScenicPromptSimpleViewComponent prompt)
    {
        isPromptOpen = true;
        View.SendNotification(new ScenicOpenPromptNotification(prompt));
    }
}
