namespace Vorn.Scenic;

/// <summary>What the cloud copies of the games service have in common: the account, its settings and its achievements.</summary>
public abstract class GamesServiceStorage(IGamesServiceClient client, SettingManager settingManager) : ICloudStorageImplementor
{
    /// <summary>The one save that is kept.</summary>
    protected const string FileName = "slot_0.ppf";

    private bool loginInProgress;

    public event EventHandler<CloudUploadEventArgs>? UploadComplete;

    public event EventHandler<CloudDownloadEventArgs>? DownloadComplete;

    /// <summary>The service tells of no reset.</summary>
    event EventHandler? ICloudStorageImplementor.ResetComplete
    {
        add { }
        remove { }
    }

    /// <summary>The service does not come to an end with two saves. The action says that the player has been told.</summary>
    public event Action<Action>? ConflictLoopOccured;

    public bool IsLoggedIn => client.IsAuthenticated;

    public bool CanUpload => settingManager.GetValue(Setting.GoogleCloudLoggedIn) is true && CanDownload;

    public abstract bool CanDownload { get; }

    public bool IsAvailable => settingManager.GetValue(Setting.GoogleCloudToggle) is true;

    public string? LoggedInIdentifier => client.UserId;

    public string ExpectedIdentifier
    {
        get => settingManager.GetValue(Setting.GoogleCloudIdentifier) as string ?? "";
        set
        {
            settingManager.SetValue(Setting.GoogleCloudToggle, true);
            settingManager.SetValue(Setting.GoogleCloudIdentifier, value);
            settingManager.Save();
        }
    }

    protected IGamesServiceClient Client => client;

    protected Action<Action>? ConflictLoopHandler => ConflictLoopOccured;

    public virtual void Login(bool silent, Action<bool> callback)
    {
        if (loginInProgress || IsLoggedIn)
        {
            callback(IsLoggedIn);
            return;
        }

        loginInProgress = true;
        client.Authenticate(silent, success =>
        {
            settingManager.SetValue(Setting.GoogleCloudLoggedIn, success);
            loginInProgress = false;
            callback(success);
        });
    }

    public virtual void Logout()
    {
        settingManager.SetValue(Setting.GoogleCloudLoggedIn, false);
        client.SignOut();
    }

    public abstract void UploadAsync(string doc, byte[] bytes, object? state, Func<byte[], byte[], byte[]>? conflictCallback);

    public abstract void DownloadAsync(string doc, object? state);

    public abstract void ResetAsync();

    public void UnlockAchievement(string id, Action<bool>? callback) => client.ReportProgress(id, 100, callback);

    public void RevealAchievement(string id, Action<bool>? callback) => client.ReportProgress(id, 0, callback);

    public void IncrementAchievement(string id, int steps, Action<bool>? callback) => client.IncrementAchievement(id, steps, callback);

    public void ShowAchievementsUI() => client.ShowAchievementsUI();

    protected void OnUploadComplete(bool success, object? state) => UploadComplete?.Invoke(this, new(success, state));

    protected void OnDownloadComplete(object? state, byte[]? bytes, bool failed) =>
        DownloadComplete?.Invoke(this, new(state, bytes, failed));
}
