using Common.Logging;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// The cloud copy on the game's own back end, for the player whom the games service vouches for. One transfer runs at a
/// time, beside the frame; events come on the main thread.
/// </summary>
/// <param name="dataHandler">The folder for the last copy that was sent or fetched.</param>
public sealed class GooglePlayGamesHybridService(
    IGamesServiceClient client,
    RemoteProxy remoteProxy,
    SettingManager settingManager,
    PersistentDataHandler dataHandler,
    ReachabilityProbe probe,
    UpdateHandler updateHandler)
    : GamesServiceStorage(client, settingManager)
{
    private const string LogContext = RemoteProxy.LogContext + "Cloud";

    /// <summary>The account whose reset may not have arrived.</summary>
    private const string ResetAccountKey = "_cloudResetAccount";

    private readonly Lock cacheLock = new();
    private bool fileTransferInProgress;

    public override bool CanDownload => !Volatile.Read(ref fileTransferInProgress);

    public override void Login(bool silent, Action<bool> callback)
    {
        // Whoever types a name may be another player than the one whose copy is cached.
        if (!silent)
            DeleteCache();
        base.Login(silent, callback);
    }

    public override void Logout()
    {
        base.Logout();
        DeleteCache();
    }

    public override void ResetAsync()
    {
        NoteReset(remoteProxy.AccountId ?? "");
        remoteProxy.Deliver(new GoogleCloudResetData());
        Logout();
    }

    /// <summary>
    /// For the start, before anybody signs in: a reset that was lost would let the old castle in again. The back end carries out
    /// only the first that reaches it.
    /// </summary>
    /// <returns>False while the back end does not answer.</returns>
    public bool RepeatReset()
    {
        if (Preferences.Get(ResetAccountKey) is not { Length: > 0 } accountId)
            return true;
        if (!remoteProxy.DeliverFor(accountId, new GoogleCloudResetData()))
            return false;

        NoteReset("");
        return true;
    }

    public override void UploadAsync(string doc, byte[] bytes, object? state, Func<byte[], byte[], byte[]>? conflictCallback) =>
        Transfer(() => Upload(bytes), failed: false, success => OnUploadComplete(success, state));

    public override void DownloadAsync(string doc, object? state)
    {
        if (!Transfer(Download, failed: (null, true), result => OnDownloadComplete(state, result.Bytes, result.Failed)))
            updateHandler.RegisterOneShot(_ => OnDownloadComplete(state, null, failed: true), 0);
    }

    private static void NoteReset(string accountId)
    {
        Preferences.Set(ResetAccountKey, accountId);
        Preferences.Save();
    }

    private async Task<bool> Upload(byte[] bytes)
    {
        string? user = LoggedInIdentifier;
        var code = new TaskCompletionSource<string?>();
        Client.GetAnotherServerAuthCode(code.SetResult);
        if (await code.Task is not { Length: > 0 } authCode)
            return false;

        string hash = HashHelper.GetMd5Hash(bytes);
        if (await RequestToken(new GoogleCloudRequestUploadData { AuthCode = authCode, FileHash = hash, FileName = FileName })
            is not { Token: { Length: > 0 } token })
        {
            return false;
        }

        var upload = new TaskCompletionSource<RemoteResult>();
        if (remoteProxy.BinaryUploadAsync(new GoogleCloudUploadData { Token = token, FileHash = hash }, bytes, upload.SetResult) is null
            || await upload.Task != RemoteResult.OK)
        {
            return false;
        }

        WriteCache(user, bytes);
        return true;
    }

    /// <summary>The cached copy is the answer when it is still current, and when the back end fails.</summary>
    private async Task<(byte[]? Bytes, bool Failed)> Download()
    {
        string? user = LoggedInIdentifier;
        byte[]? cached = null;
        UseCache(() => cached = dataHandler.FileExists(FileName) ? dataHandler.Read(FileName) : null);
        if (Client.ServerAuthCode is not { Length: > 0 } authCode)
            return (cached, true);

        var answer = await RequestToken(new GoogleCloudRequestDownloadData
        {
            AuthCode = authCode,
            FileHash = cached is null ? null : HashHelper.GetMd5Hash(cached),
            FileName = FileName,
        });
        if (answer?.Token is not { Length: > 0 } token)
            return (cached, answer is null);
        if (remoteProxy.BinaryDownload(new GoogleCloudDownloadData { Token = token }).Body is not { Length: > 0 } bytes)
            return (cached, true);

        // What was spoilt on the way can't be opened, and would count as an empty cloud.
        if (answer.FileHash is { Length: > 0 } hash && !HashHelper.VerifyHash(hash, HashHelper.GetMd5Hash(bytes)))
            return (cached, true);

        WriteCache(user, bytes);
        return (bytes, false);
    }

    /// <returns>Null after a failure.</returns>
    private Task<GoogleCloudRequestAsset?> RequestToken(IRequestData record)
    {
        var answer = new TaskCompletionSource<GoogleCloudRequestAsset?>();
        remoteProxy.RequestAsync(record, completion => answer.SetResult(completion.ResponseMessage.ReadJson<GoogleCloudRequestAsset>()));
        return answer.Task;
    }

    /// <returns>False if another transfer is running.</returns>
    private bool Transfer<T>(Func<Task<T>> transfer, T failed, Action<T> tell)
    {
        if (Interlocked.Exchange(ref fileTransferInProgress, true))
            return false;

        Task.Run(async () =>
        {
            var result = failed;
#pragma warning disable CA1031 // whatever fails, the transfer must end, or no other would begin
            try
            {
                if (probe.IsInternetReachable())
                    result = await transfer();
            }
            catch (Exception failure)
            {
                Log.Error(LogContext, failure);
            }
#pragma warning restore CA1031
            updateHandler.RegisterOneShot(_ => Finish(result), 0);
        });
        return true;

        void Finish(T result)
        {
            Volatile.Write(ref fileTransferInProgress, false);
            tell(result);
        }
    }

    /// <summary>The player may have signed out meanwhile; the next one must not find this castle.</summary>
    private void WriteCache(string? user, byte[] bytes) => UseCache(() =>
    {
        if (IsLoggedIn && LoggedInIdentifier == user)
            dataHandler.Write(bytes, FileName);
    });

    private void DeleteCache() => UseCache(() => dataHandler.DeleteFolder());

    /// <summary>Transfers work without the cache too.</summary>
    private void UseCache(Action action)
    {
        try
        {
            lock (cacheLock)
                action();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error(LogContext, failure);
        }
    }
}
