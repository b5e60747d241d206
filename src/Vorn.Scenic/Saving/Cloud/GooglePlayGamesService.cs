namespace Vorn.Scenic;

/// <summary>The cloud copy as a snapshot in the games service's own store. Events come on the service's threads.</summary>
public sealed class GooglePlayGamesService(
    IGamesServiceClient client, ISavedGameClient savedGames, SettingManager settingManager, TimeProvider clock)
    : GamesServiceStorage(client, settingManager)
{
    private const int ConflictsToStartLoop = 2;

    private bool uploadInProgress, downloadInProgress;

    public override bool CanDownload => !Volatile.Read(ref uploadInProgress) && !Volatile.Read(ref downloadInProgress);

    public override void UploadAsync(string doc, byte[] bytes, object? state, Func<byte[], byte[], byte[]>? conflictCallback)
    {
        if (Interlocked.Exchange(ref uploadInProgress, true))
            return;

        savedGames.Open(FileName, networkOnly: false, conflictCallback is null ? null : Resolve, prefetchData: true, snapshot =>
        {
            if (snapshot is { IsOpen: true, Name: FileName })
                savedGames.Commit(snapshot, $"Saved at {clock.GetLocalNow().DateTime}", bytes, Finish);
            else
                Finish(false);
        });

        void Resolve(ISavedGameClient.Conflict conflict) => conflict.Choose(
            conflictCallback!(conflict.UnmergedData, conflict.OriginalData) == conflict.OriginalData
                ? conflict.Original
                : conflict.Unmerged);

        void Finish(bool success) => End(ref uploadInProgress, () => OnUploadComplete(success, state));
    }

    public override void DownloadAsync(string doc, object? state)
    {
        if (Interlocked.Exchange(ref downloadInProgress, true))
            return;

        var loopHandler = ConflictLoopHandler;
        int conflicts = 0;
        bool isAnswered = false;
        savedGames.Open(FileName, networkOnly: true, Resolve, prefetchData: false, snapshot =>
        {
            if (snapshot is { IsOpen: true, Name: FileName })
                savedGames.Read(snapshot, Finish);
            else
                Finish(null);
        });

        void Resolve(ISavedGameClient.Conflict conflict)
        {
            if (++conflicts == ConflictsToStartLoop && loopHandler is not null)
            {
                Answer(null);
                loopHandler(() => { });
            }

            conflict.Choose(conflict.Original);
        }

        void Finish(byte[]? bytes) => End(ref downloadInProgress, () => Answer(bytes));

        void Answer(byte[]? bytes)
        {
            if (!Interlocked.Exchange(ref isAnswered, true))
                OnDownloadComplete(state, bytes, failed: bytes is null);
        }
    }

    public override void ResetAsync() => throw new NotImplementedException("The games service deletes no snapshots.");

    private static void End(ref bool inProgress, Action tell)
    {
        try
        {
            tell();
        }
        finally
        {
            Volatile.Write(ref inProgress, false);
        }
    }
}
