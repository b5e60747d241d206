using System.IO.Compression;
using System.Text;
using Common.Serialization;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>The one save that the back end keeps for the account. It is never listed, only restored; transfers block.</summary>
public sealed class RemoteProgressIO(RemoteProxy remoteProxy) : IProgressIO
{
    private const string DataType = "progress";

    /// <summary>How many local saves go to those who help the player.</summary>
    private const int MaxBackups = 2;

    private static readonly JsonHandler json = new(new JsonOptions { IncludeDefaultValuesOnSerialize = true });

    private ProgressConfig config = null!;

    public int Count => 1;

    public void Init(ProgressConfig config) => this.config = config;

    public void Fetch(Action<IReadOnlyList<ProgressSlot>?> callback) => callback([]);

    public SignaturePacker.Package Read(ProgressSlot slot) => throw new NotSupportedException();

    public void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback)
    {
        byte[] container = SignaturePacker.Pack(config, progressMeta, preferences, data);
        string info = json.ToJson(new ProgressRemoteMeta { Id = progressMeta.Id, ContainerType = progressMeta.InternalType });
        var record = new BinaryData(DataType)
        {
            FileHash = HashHelper.GetMd5Hash(container),
            Value = progressMeta.Value,
            MetaInfo = Convert.ToBase64String(Encoding.UTF8.GetBytes(info)),
        };

        // A save that waited while the game changed its account must not replace the castle of the new one.
        bool isForeign = progressMeta.PrivateOwner is { Length: > 0 } owner && owner != remoteProxy.AccountId;
        bool isStored = !isForeign && remoteProxy.BinaryUpload(record, container) == RemoteResult.OK;
        callback(isStored ? new ProgressSlot(0) { Meta = progressMeta, Preferences = preferences } : null);
    }

    public ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences) =>
        throw new NotImplementedException("The back end takes full saves only.");

    /// <summary>Queues the first local saves for those who help the player, without his settings. The caller has the local store.</summary>
    public void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders)
    {
        var saves = progresses.Where(save => save.Handler is FileSystemProgressIO).Take(MaxBackups).ToList();
        if (saves.Count == 0)
            return;

        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
        {
            foreach (var (index, save) in saves.Index())
            {
                string name = ProgressConfig.FileName(index, ProgressConfig.DefaultContainerSuffix);
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(PackWithoutPreferences(save.Handler.Read(save.Slot)));
            }
        }

        remoteProxy.Enqueue(new SupportProgressData { File = Convert.ToBase64String(file.ToArray()) });
    }

    /// <exception cref="StoreUnreachableException">Nobody knows whether the back end has a save.</exception>
    public SignaturePacker.Package? Restore()
    {
        var (result, container, _) = remoteProxy.BinaryDownload(new BinaryData(DataType));
        return result switch
        {
            RemoteResult.OK when Open(container!) is { } save => save,
            RemoteResult.NotFound => null,
            _ when remoteProxy.IsNewAccount => null,
            _ => throw new StoreUnreachableException(ProgressSource.Remote),
        };
    }

    public void Reject(ProgressSlot slot)
    {
    }

    public void Delete(IReadOnlyCollection<ProgressEntity> progressesToDelete)
    {
    }

    public void Reset() => remoteProxy.Deliver(new BinaryProgressResetData());

    /// <returns>Null for what is no save, such as the page with which a hotel's network answers everything.</returns>
    private SignaturePacker.Package? Open(byte[] container) =>
        SignaturePacker.TryUnpack(config, container, fetchOnly: false, RemoteProxy.LogContext + "Restore");

    private byte[] PackWithoutPreferences(SignaturePacker.Package save)
    {
        byte[] container = SignaturePacker.Pack(config, save.Meta, [], save.Data ?? []);
        return save is { ChangedData: { } changed, RemovedData: { } removed }
            ? SignaturePacker.Adopt(config, save.Meta, [], container, changed, removed)
            : container;
    }

    private sealed class ProgressRemoteMeta
    {
        [Property("id")] public long Id { get; init; }

        [Property("t")] public int ContainerType { get; init; }
    }
}
