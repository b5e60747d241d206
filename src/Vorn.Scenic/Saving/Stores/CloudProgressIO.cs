using System.Runtime.CompilerServices;

namespace Vorn.Scenic;

/// <summary>One save in the cloud of each service. Answers come later, on the thread that the service chooses.</summary>
public sealed class CloudProgressIO : IProgressIO
{
    private const string DocName = "progress";

    private readonly List<ICloudStorageImplementor> implementors;
    private readonly ConditionalWeakTable<ProgressSlot, byte[]> containers = [];
    private ProgressConfig config = null!;

    /// <param name="implementors">Those that are null are left out.</param>
    public CloudProgressIO(params ICloudStorageImplementor?[] implementors)
    {
        this.implementors = [.. implementors.OfType<ICloudStorageImplementor>()];
        foreach (var service in this.implementors)
        {
            service.UploadComplete += (_, upload) => (upload.State as Action<bool>)?.Invoke(upload.Success);
            service.DownloadComplete += (_, download) => (download.State as Action<CloudDownloadEventArgs>)?.Invoke(download);
        }
    }

    /// <summary>A service that is switched on could not begin an upload, so that it won't tell of its end.</summary>
    public event Action? UploadRefused;

    public int Count => implementors.Count;

    public void Init(ProgressConfig config) => this.config = config;

    public void Fetch(Action<IReadOnlyList<ProgressSlot>?> callback)
    {
        foreach (var (number, service) in implementors.Index())
        {
            if (!service.IsLoggedIn)
                callback([]);
            else if (!service.CanDownload)
                callback(null);
            else
                service.DownloadAsync(DocName, (Action<CloudDownloadEventArgs>)(download => callback(OnFetched(number, download))));
        }
    }

    public SignaturePacker.Package Read(ProgressSlot slot) =>
        containers.TryGetValue(slot, out byte[]? container)
            ? SignaturePacker.Unpack(config, container, fetchOnly: false)[0]
            : throw new ArgumentException("The slot is not one of this store.", nameof(slot));

    public void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback)
    {
        byte[] container = SignaturePacker.Pack(config, progressMeta, preferences, data);
        var ready = implementors.Index()
            .Where(service => service.Item is { IsAvailable: true, IsLoggedIn: true, CanUpload: true })
            .ToList();
        foreach (var (number, service) in ready)
        {
            Action<bool> onWrote = success => callback(success ? CreateSlot(number, progressMeta, preferences, container) : null);
            service.UploadAsync(DocName, container, onWrote, HandleConflict);
        }

        if (ready.Count > 0)
            return;

        callback(null);
        if (implementors.Any(service => service.IsAvailable))
            UploadRefused?.Invoke();
    }

    public ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences) =>
        throw new NotImplementedException("The cloud takes full saves only.");

    /// <returns>The second container if it is further on, else the first.</returns>
    public byte[] HandleConflict(byte[] first, byte[] second) => Open(second)?.Meta.Value > Open(first)?.Meta.Value ? second : first;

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
        foreach (var service in implementors.Where(service => service is { IsAvailable: true, IsLoggedIn: true }))
            service.ResetAsync();
    }

    private ProgressSlot[]? OnFetched(int number, CloudDownloadEventArgs download) =>
        download.Failed ? null
        : download.Success && Open(download.Bytes!) is { } save ? [CreateSlot(number, save.Meta, save.Preferences, download.Bytes!)]
        : [];

    private ProgressSlot CreateSlot(int number, ProgressMeta meta, IReadOnlyList<ProgressPreferenceItem> preferences, byte[] container)
    {
        var slot = new ProgressSlot(number) { Meta = meta, Preferences = preferences };
        containers.Add(slot, container);
        return slot;
    }

    private SignaturePacker.Package? Open(byte[] container) =>
        SignaturePacker.TryUnpack(config, container, fetchOnly: true, nameof(CloudProgressIO));
}
