namespace Vorn.Scenic;

/// <summary>The store of a games service that keeps saves itself. It answers on threads of its own.</summary>
public interface ISavedGameClient
{
    /// <param name="networkOnly">Else a cached copy will do.</param>
    /// <param name="onConflict">Without it the original snapshot stays.</param>
    /// <param name="prefetchData">A conflict comes with the data of both snapshots.</param>
    /// <param name="opened">Gets null after a failure.</param>
    void Open(string name, bool networkOnly, Action<Conflict>? onConflict, bool prefetchData, Action<Snapshot?> opened);

    /// <param name="callback">Gets null after a failure.</param>
    void Read(Snapshot snapshot, Action<byte[]?> callback);

    void Commit(Snapshot snapshot, string description, byte[] data, Action<bool> callback);

    sealed record Snapshot(string Name, bool IsOpen);

    /// <param name="Choose">The service then opens the snapshot again, which may bring another conflict.</param>
    sealed record Conflict(Snapshot Original, byte[] OriginalData, Snapshot Unmerged, byte[] UnmergedData, Action<Snapshot> Choose);
}
