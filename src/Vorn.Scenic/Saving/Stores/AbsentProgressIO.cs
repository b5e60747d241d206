namespace Vorn.Scenic;

/// <summary>Stands where the build has no back end or cloud: it holds nothing and takes nothing.</summary>
public sealed class AbsentProgressIO : IProgressIO
{
    public int Count => 0;

    public void Init(ProgressConfig config)
    {
    }

    public void Fetch(Action<IReadOnlyList<ProgressSlot>> callback)
    {
    }

    public SignaturePacker.Package Read(ProgressSlot slot) => throw new NotSupportedException();

    public void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback) =>
        callback(null);

    public ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences) =>
        throw new NotSupportedException();

    public void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders)
    {
    }

    public SignaturePacker.Package? Restore() => null;

    public void Reject(ProgressSlot slot)
    {
    }

    public void Delete(IReadOnlyCollection<ProgressEntity> progressesToDelete)
    {
    }

    public void Reset()
    {
    }
}
