namespace Vorn.Scenic;

/// <summary>A store of saves. The manager calls it from one thread at a time; failures reach the manager.</summary>
public interface IProgressIO
{
    /// <summary>How many answers one <see cref="Fetch"/> gets.</summary>
    int Count { get; }

    /// <summary>Called once, before anything else.</summary>
    void Init(ProgressConfig config);

    /// <summary>Tells the places that hold something, maybe later and on another thread; null if it cannot tell.</summary>
    void Fetch(Action<IReadOnlyList<ProgressSlot>?> callback);

    SignaturePacker.Package Read(ProgressSlot slot);

    /// <summary>Stores a full save.</summary>
    /// <param name="callback">Gets the place that holds it now, or nothing when it was not stored.</param>
    void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback);

    /// <summary>Adds what has changed to the newest save.</summary>
    /// <param name="progressMeta">Holds the digest of the save to which the changes belong.</param>
    /// <exception cref="InvalidOperationException">The newest save is another one.</exception>
    ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences);

    /// <summary>Keeps a copy of the saves.</summary>
    void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders);

    /// <summary>The save from which another store, or this one, can be restored.</summary>
    SignaturePacker.Package? Restore();

    /// <summary>The place is free for other saves, but what can't be read now is kept beside them.</summary>
    void Reject(ProgressSlot slot);

    void Delete(IReadOnlyCollection<ProgressEntity> progressesToDelete);

    /// <summary>Removes what a failed restore has written, without keeping it for the player.</summary>
    void Discard(IReadOnlyCollection<ProgressEntity> halfRestored) => Delete(halfRestored);

    /// <summary>Removes all saves.</summary>
    void Reset();
}
