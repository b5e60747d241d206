using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The model's side of the save game: tells the views, and asks the player.</summary>
public sealed class ProgressProxy(ProgressManager progressManager, ItemManager itemManager) : CustomProxy<ProgressProxy>
{
    /// <summary>
    /// The player must decide. Called with the question, the receiver of the answer, the save being played and the other one.
    /// </summary>
    public event Action<ProgressPrompt, Action<IBehaviourTreeEvent?>, ProgressMeta?, ProgressMeta?>? PromptExpected;

    public ProgressManager ProgressManager => progressManager;

    /// <summary>Absent until the first full save.</summary>
    public ProgressAdopter? ProgressAdopter { get; private set; }

    /// <summary>The last save on this computer failed.</summary>
    public bool IsUnsaved { get; internal set; }

    /// <summary>Begins to collect changes anew.</summary>
    public ProgressAdopter CreateProgressAdopter()
    {
        ProgressAdopter?.Dispose();
        return ProgressAdopter = new(itemManager);
    }

    public void HasLoaded() => SendNotification(new ProgressLoadedNotification());

    public void SaveStatusChanged(ProgressStatus status, ProgressSource source, ProgressMeta? comparedMeta = null) =>
        SendNotification(new ProgressSaveStatusChangedNotification { SaveStatus = status, Source = source, ComparedMeta = comparedMeta });

    public void HasSaved(ProgressResult result) =>
        SendNotification(new ProgressSavedNotification { Result = result, LastError = result.Error });

    public void RestoreStatusChanged(ProgressStatus status) =>
        SendNotification(new ProgressRestoreStatusChangedNotification { RestoreStatus = status });

    public void WasBackuped() => SendNotification(new ProgressBackupedNotification());

    public void WasRestored() => SendNotification(new ProgressRestoredNotification());

    public void CloudConnectStatusChanged(bool? status) =>
        SendNotification(new ProgressCloudConnectStatusChangedNotification { Status = status });

    /// <returns>False if nobody is there to ask the player.</returns>
    public bool OnPromptExpected(
        ProgressPrompt prompt, Action<IBehaviourTreeEvent?> answer, ProgressMeta? current = null, ProgressMeta? other = null)
    {
        PromptExpected?.Invoke(prompt, answer, current, other);
        return PromptExpected is not null;
    }

    public override void OnRemove()
    {
        ProgressAdopter?.Dispose();
        ProgressAdopter = null;
    }
}
