namespace Tormelin;

/// <summary>A window that follows the upload of the castle and the request for its code. Texts may use {code}.</summary>
public abstract class DialogueUploadBase : DialoguePanelsBase
{
    private const string UploadStatusKey = "upload_status", CodeResultKey = "code_request_result", CodeKey = "code";

    public static ViewCustomDataSet UploadData(ProgressStatus status) => new() { [UploadStatusKey] = status };

    public static ViewCustomDataSet CodeData(RemoteResult result, string? code) => new() { [CodeResultKey] = result, [CodeKey] = code };

    public override void SetCustomData(ViewCustomDataSet data)
    {
        if (data[UploadStatusKey] is ProgressStatus status)
        {
            if (GetPanel(status) is { } panel)
                Show(panel);
        }
        else if (data[CodeResultKey] is RemoteResult result)
        {
            if (result < RemoteResult.Error)
            {
                I18nPlaceholders[CodeKey] = data[CodeKey] as string;
                Refresh();
            }

            Show(GetPanel(result));
        }

        base.SetCustomData(data);
    }

    public override void Refresh()
    {
        foreach (var label in Object.GetAllBelow<WidgetLabel>(inactive: true))
            label.UpdateLabelContent();
        base.Refresh();
    }

    /// <returns>None leaves the window as it is.</returns>
    protected abstract SceneObject? GetPanel(ProgressStatus uploadStatus);

    protected abstract SceneObject? GetPanel(RemoteResult codeResult);
}
