namespace Tormelin;

/// <summary>Opens the options and does what their buttons say. Those that it does not know are passed on to everybody.</summary>
/// <param name="supportUrl">"%CID%" in it stands for the player's contact id.</param>
/// <param name="showCloudStartPrompt">Whether the cloud is offered when the game begins.</param>
/// <param name="progressPromptRequirementDelegate">Whether the cloud may be offered now.</param>
/// <param name="progressRegisterBehaviourDelegate">Signs in to the cloud or out of it; with true it asks first.</param>
public sealed class ScenicPopupSettingMediator(
    string supportUrl,
    string privacyPolicyUrl,
    bool showCloudStartPrompt,
    Func<ScenicViewProxy, ScenicPopupSettingViewComponent> viewComponentDelegate,
    Func<ScenicViewProxy, bool>? progressPromptRequirementDelegate,
    Action<bool>? progressRegisterBehaviourDelegate,
    UpdateHandler updateHandler)
    : ScenicMediator<ScenicPopupSettingMediator>
{
    private const float CodeTimeoutInSeconds = 30;

    private ScenicPopupSettingViewComponent? viewComponent;
    private bool codeRequestRunning;

    private DialogueSetting? Dialogue => viewComponent?.Dialogue;

    public override void OnRegister() => View.RegisterObserver(
        this,
        [
            ScenicOpenPopupSettingNotification.ID, RemoteSupportRequestedNotification.ID, RemoteAccountConnectedNotification.ID,
            ScenicDefaultCustomEventNotification.ID, ViewStartedNotification.ID,
        ]);

    public override void Load()
    {
        Facade.SettingManager.AfterUpdate += HandleSettingsUpdate;
        base.Load();
    }

    public override void Unload()
    {
        Facade.SettingManager.AfterUpdate -= HandleSettingsUpdate;
        Close();
        base.Unload();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case ScenicOpenPopupSettingNotification when viewComponent == null:
                viewComponent = viewComponentDelegate(Facade);
                viewComponent.OnEvent += HandleEvent;
                viewComponent.OnLoadFailedEvent += _ => Close();
                viewComponent.Load();
                break;
            case RemoteSupportRequestedNotification answer:
                EndCodeRequest(answer.Result == RemoteResult.OK);
                break;
            case RemoteAccountConnectedNotification:
                viewComponent?.Refresh();
                break;
            case ScenicDefaultCustomEventNotification { Event: ViewEventAction.Apply } exit when exit.Owner == this:
                Unload();
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
                break;
            case ViewStartedNotification when showCloudStartPrompt && progressPromptRequirementDelegate?.Invoke(Facade) != false:
                progressRegisterBehaviourDelegate?.Invoke(true);
                break;
        }
    }

    private void HandleSettingsUpdate(Setting setting, object? previous) => viewComponent?.Refresh();

    private void Close()
    {
        viewComponent?.OnEvent -= HandleEvent;
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        if (codeRequestRunning)
            return;

        switch (arguments.Event)
        {
            case ViewEventAction.Open:
                HandleOpen(arguments);
                break;
            case ViewEventAction.Back:
                Dialogue?.DisplayOverview();
                break;
            case ViewEventAction.SelectItem:
                RequestCode(arguments.ObjectParameter as string ?? "");
                break;
            case ViewEventAction.Apply:
                Facade.SettingManager.Save();
                Close();
                break;
            case ViewEventAction.Close:
                Close();
                break;
        }
    }

    private void HandleOpen(ViewEventArguments arguments)
    {
        switch (arguments.StringParameter)
        {
            case "SupportCode":
                Dialogue?.DisplayCodeInput();
                break;
            case "SupportUrl":
                OpenPage(Facade.SettingManager.GetValue(Setting.ContactId) is string id
                    ? supportUrl.Replace("%CID%", Uri.EscapeDataString(id), StringComparison.Ordinal)
                    : supportUrl);
                Dialogue?.DisplayOverview();
                break;
            case "SupportOptions":
                Dialogue?.DisplaySupportOptions();
                break;
            case "BackupOptions":
                Dialogue?.DisplayBackupOptions();
                break;
            case "ResetProgress":
                AskToReset();
                break;
            case "LoginGooglePlus" or "LoginiCloud" or "LogoutGooglePlus":
                progressRegisterBehaviourDelegate?.Invoke(false);
                break;
            case "help":
                OpenPage("");
                break;
            case "legal_notice":
                Dialogue?.DisplayImprint();
                break;
            case "privacy_policy":
                if (privacyPolicyUrl.Length > 0)
                    OpenPage(privacyPolicyUrl);
                break;
            case "exit_game":
                View.SendNotification(new ScenicOpenPromptNotification(
                    new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_exit_game", "Icons/exit_game"),
                    this,
                    [ViewEventAction.Close]));
                break;
            case "logout_facebook":
                Controller.ExecuteCommand(
                    new RemoteAccountConnectRequestNotification { Network = SocialNetwork.Facebook, Action = "disconnect" });
                break;
            default:
                View.SendNotification(new ScenicDefaultCustomEventNotification
                {
                    Owner = this,
                    Event = arguments.Event,
                    Parameter = arguments.StringParameter,
                    ObjectParameters = [arguments.ObjectParameter],
                });
                break;
        }
    }

    private void OpenPage(string url) => View.SendNotification(new ScenicWebViewOpenAddressNotification { Sender = this, Url = url });

    private void RequestCode(string code)
    {
        codeRequestRunning = true;
        Facade.WindowManager.AddPendingLoad(this);
        Dialogue?.DisplayCodeInputWaiting();
        updateHandler.RegisterOneShot(GiveUpCodeRequest, CodeTimeoutInSeconds);
        Controller.ExecuteCommand(new RemoteSupportCodeRequestNotification { Code = code.Trim() });
    }

    private void GiveUpCodeRequest(float elapsed) => EndCodeRequest(success: false);

    private void EndCodeRequest(bool success)
    {
        // A refusal that comes after the wait was given up has been shown already.
        if (!success && !codeRequestRunning)
            return;

        codeRequestRunning = false;
        updateHandler.Unregister(GiveUpCodeRequest);
        Facade.WindowManager.RemovePendingLoad(this);
        if (!success)
        {
            Dialogue?.DisplayCodeInputFailed();
            return;
        }

        var alert = new ScenicPromptGenericAlertViewComponent(
            Facade,
            "ui_prompt_support_code_successful_title",
            "ui_prompt_support_code_successful_info",
            "ui_button_close",
            "popup_prompt_generic_alert_default",
            "Icons/citizen_score_happy");
        View.SendNotification(new ScenicOpenPromptNotification(alert, this));
        Dialogue?.DisplayOverview();
        Controller.ExecuteCommand(new ProgressBackupSupportNotification());
    }

    private void AskToReset()
    {
        var texts = Facade.I18nManager;
        I18nPlaceholders values = new()
        {
            { "title", texts.GetText("ui_warning_low_performance_title") },
            { "message", texts.GetText("ui_popup_settings_progress_reset_info") },
            { "button_apply", texts.GetText("ui_popup_settings_progress_button_ok") },
            { "button_cancel", texts.GetText("ui_button_cancel") },
            { "is_final", true },
        };
        View.SendNotification(new ScenicOpenPromptNotification(
            new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_generic_apply_cancel_no_icon", "", values, HandleResetAnswer)));
    }

    private void HandleResetAnswer(object? sender, ViewEventArguments answer)
    {
        if (answer.Event != ViewEventAction.Apply)
            return;

        Controller.ExecuteCommand(new ProgressShutdownNotification());
        Controller.ExecuteCommand(new ProgressResetAllNotification());
        Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
    }
}
