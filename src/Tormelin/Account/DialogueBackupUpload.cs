namespace Tormelin;

/// <summary>The backup: the question, the upload, and the code.</summary>
public sealed class DialogueBackupUpload : DialogueUploadBase
{
    public SceneObject? DialoguePrompt, DialoguePending, DialogueCompleted, DialogueFailed, DialogueCodeRequestCompleted,
        DialogueCodeRequestFailedSystem, DialogueCodeRequestFailedAccount;

    protected override SceneObject?[] Panels =>
    [
        DialoguePrompt, DialoguePending, DialogueCompleted, DialogueFailed, DialogueCodeRequestCompleted, DialogueCodeRequestFailedSystem,
        DialogueCodeRequestFailedAccount,
    ];

    protected override SceneObject? GetPanel(ProgressStatus uploadStatus) => uploadStatus switch
    {
        ProgressStatus.Pending => DialoguePending,
        ProgressStatus.Completed => DialogueCompleted,
        ProgressStatus.Failed => DialogueFailed,
        _ => DialoguePrompt,
    };

    protected override SceneObject? GetPanel(RemoteResult codeResult) => codeResult switch
    {
        < RemoteResult.Error => DialogueCodeRequestCompleted,
        RemoteResult.NoConnection => DialogueCodeRequestFailedSystem,
        _ => DialogueCodeRequestFailedAccount,
    };
}
