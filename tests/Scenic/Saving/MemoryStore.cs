namespace Vorn.Scenic.Tests;

/// <summary>A store elsewhere: it holds a container that another game has written.</summary>
/// <param name="lists">A cloud tells what it holds; a back end only gives it away when asked.</param>
internal sealed class MemoryStore(byte[]? container, bool lists) : IProgressIO
{
    private readonly ProgressConfig config = new(190);

    public int Count => 1;

    /// <summary>If set, the answers to fetches and writes wait here until the test gives them.</summary>
    public List<Action>? Delayed { get; set; }

    public bool TakesSaves { get; init; }

    public void Init(ProgressConfig config)
    {
    }

    public void Fetch(Action<IReadOnlyList<ProgressSlot>?> callback)
    {
        var save = lists ? Open(fetchOnly: true) : null;
        Answer(() => callback(save is null ? [] : [new(0) { Meta = save.Meta, Preferences = save.Preferences }]));
    }

    public SignaturePacker.Package Read(ProgressSlot slot) => Restore()!;

    public SignaturePacker.Package? Restore() => Open(fetchOnly: false);

    public void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback) =>
        Answer(() => callback(TakesSaves ? new(0) { Meta = progressMeta } : null));

    public ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences) =>
        throw new NotSupportedException();

    public void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders)
    {
    }

    public void Reject(ProgressSlot slot)
    {
    }

    public void Delete(IReadOnlyCollection<ProgressEntity> progressesToDelete)
    {
    }

    public void Reset()
    {
    }

    private SignaturePacker.Package? Open(bool fetchOnly) =>
        container is null ? null : SignaturePacker.Unpack(config, container, fetchOnly)[0];

    private void Answer(Action answer)
    {
        if (Delayed is null)
            answer();
        else
            Delayed.Add(answer);
    }
}
