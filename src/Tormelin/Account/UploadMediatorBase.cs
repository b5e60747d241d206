namespace Tormelin;

/// <summary>Drives a <see cref="DialogueUploadBase"/>: the upload, the account's code, and the letter that keeps it.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class UploadMediatorBase<T>(string asset) : ScenicMediator<T>
{
    private string? code;

    protected ScenicUISimpleViewComponent? ViewComponent { get; private set; }

    /// <summary>The open window has asked for the code and has no answer yet.</summary>
    protected bool AwaitsCode { get; private set; }

    public override void Unload()
    {
        Close();
        base.Unload();
    }

    /// <summary>Escape arrives as <see cref="ViewEventAction.Back"/>.</summary>
    protected abstract void HandleEvent(object? sender, ViewEventArguments arguments);

    protected void Open()
    {
        if (ViewComponent != null)
            return;

        code = null;
        ViewComponent = new(Facade, asset, new(Callback: HandleEvent));
        ViewComponent.OnLoadFailedEvent += _ => Close();
        ViewComponent.Load();
    }

    protected virtual void Close()
    {
        ViewComponent?.Dispose();
        (ViewComponent, AwaitsCode) = (null, false);
    }

    protected void Upload() => Controller.ExecuteCommand(new ProgressBackupRemoteNotification { Silent = false });

    protected void ShowStatus(ProgressStatus status) => ViewComponent?.SendCustomDataSet(DialogueUploadBase.UploadData(status));

    protected void RequestCode()
    {
        (code, AwaitsCode) = (null, true);
        var asker = ViewComponent;
        Controller.ExecuteCommand(new RemoteAccountCodeRequestNotification
        {
            Callback = (result, received) =>
            {
                if (asker != ViewComponent)
                    return;

                (code, AwaitsCode) = (received, false);
                asker?.SendCustomDataSet(DialogueUploadBase.CodeData(result, code));
            },
        });
    }

    /// <param name="values">The code is added to them.</param>
    protected void BeginMail(string subjectTag, string bodyTag, I18nPlaceholders values)
    {
        values["code"] = code ?? "";
        var texts = Facade.I18nManager;
        ScenicNativeMailComposer.Open("", texts.GetFormatted(subjectTag, values), texts.GetFormatted(bodyTag, values));
        // A desktop does not tell whether it has a mail program.
        Dialogs.ShowToast(texts.GetText("backup_mail_toast"), isLong: true);
    }
}
