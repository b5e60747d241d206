namespace Tormelin;

/// <summary>The move to another build: first the code, then the upload.</summary>
public sealed class DialogueMigration : DialogueUploadBase
{
    public SceneObject? DialoguePromptRegister, DialoguePromptUpload, DialogueFailedRegister, DialogueUploadProgress,
        DialogueFinishedFacebook, DialogueFinishedLarkspill, DialogueFailedFacebook, DialogueFailedLarkspill;

    protected override SceneObject?[] Panels =>
    [
        DialoguePromptRegister, DialoguePromptUpload, DialogueFailedRegister, DialogueUploadProgress, DialogueFinishedFacebook,
        DialogueFinishedLarkspill, DialogueFailedFacebook, DialogueFailedLarkspill,
    ];

    protected override SceneObject? GetPanel(ProgressStatus uploadStatus) => uploadStatus switch
    {
        ProgressStatus.Pending => DialogueUploadProgress,
        ProgressStatus.Completed => DialogueFinishedLarkspill,
        ProgressStatus.Failed => DialogueFailedLarkspill,
        _ => null,
    };

    protected override SceneObject? GetPanel(RemoteResult codeResult) =>
        codeResult < RemoteResult.Error ? DialoguePromptUpload : DialogueFailedRegister;
}
