using System.Globalization;
using Common.Logging;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>
/// The saves on this computer, one file for each slot. A full save is written twice, over the oldest ones; what has
/// changed since goes into the newer copy, while the other one stays as it is.
/// </summary>
public sealed partial class FileSystemProgressIO(ushort rotations, ushort backups, PersistentDataHandler dataHandler) : IProgressIO
{
    private const string BackupFolder = "backup";
    private const string ReplacedFolder = "before-restore";
    private const string DamagedFolder = "damaged";
    private const string GivenUpFolder = "given-up";
    private const string AllSaves = "*" + ProgressConfig.DefaultContainerSuffix;

    /// <summary>The newest save first, free places last.</summary>
    private readonly List<ProgressSlot> slotList = [];

    private ProgressConfig config = null!;

    /// <summary>What is left of <see cref="Patience"/>: eight busy files don't take eight times as long.</summary>
    private TimeSpan patienceLeft;

    /// <summary>How long a fetch waits for files that another program holds, such as a virus scanner.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(3);

    public int Count => 1;

    public void Init(ProgressConfig config)
    {
        this.config = config;
        Directory.CreateDirectory(dataHandler.GetCombinedFolderName());
        foreach (string half in dataHandler.GetFiles("*" + FileReplacer.HalfSuffix))
            Try(() => File.Delete(half));
        ConvertOldFiles();
    }

    public void Fetch(Action<IReadOnlyList<ProgressSlot>?> callback)
    {
        patienceLeft = Patience;
        if (slotList.Exists(slot => slot.Damage is ProgressBusyException))
            slotList.Clear();
        BuildSlotList();
        callback([.. slotList.Where(slot => slot.HasData || slot.Damage is not null)]);
    }

    public SignaturePacker.Package Read(ProgressSlot slot) =>
        SignaturePacker.Unpack(config, ReadPatiently(slot), fetchOnly: false)[0];

    public void Write(
        byte[] data, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences, Action<ProgressSlot?> callback)
    {
        BuildSlotList();
        byte[] container = SignaturePacker.Pack(config, progressMeta, preferences, data);
        ProgressSlot? written = null;
        Exception? refusal = null;
        int copies = 0;
        // The oldest first. A place that does not take the save is passed over, but the newest save is never touched.
        foreach (var slot in slotList.Skip(rotations > 1 ? backups : 0).Reverse().ToArray())
        {
            try
            {
                KeepWhatOthersMayRead(slot);
                dataHandler.Write(container, FileOf(slot));
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                refusal ??= failure;
                continue;
            }

            (slot.Meta, slot.Preferences, slot.Damage) = (progressMeta, preferences, null);
            slotList.Remove(slot);
            slotList.Insert(0, slot);
            written = slot;
            if (++copies == backups)
                break;
        }

        if (written is null)
            throw new IOException(refusal!.Message, refusal);
        if (refusal is not null)
            Log.Error("Progress:Save", refusal);
        callback(written);
    }

    public ProgressSlot Adopt(
        byte[] changedData, byte[] removedData, ProgressMeta progressMeta, IReadOnlyList<ProgressPreferenceItem> preferences)
    {
        BuildSlotList();
        var slot = slotList[0];
        byte[] container = SignaturePacker.Adopt(
            config, progressMeta, preferences, dataHandler.Read(FileOf(slot)), changedData, removedData);
        dataHandler.Write(container, FileOf(slot));
        (slot.Meta, slot.Preferences) = (progressMeta, preferences);
        return slot;
    }

    public void Reject(ProgressSlot slot)
    {
        slot.Meta = null;
        MoveToEnd(slot);
    }

    public void Delete(IReadOnlyCollection<ProgressEntity> progressesToDelete) =>
        Free(progressesToDelete, file => PutAside(file, BackupFolder, ReplacedFolder));

    public void Discard(IReadOnlyCollection<ProgressEntity> halfRestored) =>
        Free(halfRestored, file => dataHandler.DeleteFile(file));

    public void Reset()
    {
        string place = Enumerable.Range(1, int.MaxValue).Select(number => number.ToString(CultureInfo.InvariantCulture))
            .First(name => !Directory.Exists(dataHandler.GetCombinedFolderName(GivenUpFolder, name)));
        Try(() => PutCopiesAside(place));
        foreach (string file in dataHandler.GetFiles(AllSaves))
            PutAside(Path.GetFileName(file), GivenUpFolder, place);
        slotList.Clear();
    }

    private static string FileOf(ProgressSlot slot) => ProgressConfig.FileName(slot.SlotNumber, ProgressConfig.DefaultContainerSuffix);

    private static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("Progress:Load", failure);
        }
    }

    private void Free(IReadOnlyCollection<ProgressEntity> saves, Action<string> remove)
    {
        foreach (var slot in slotList.Where(slot => saves.Any(save => save.Meta.Id == slot.Meta?.Id)).ToArray())
        {
            remove(FileOf(slot));
            Reject(slot);
        }
    }

    private void MoveToEnd(ProgressSlot slot)
    {
        slotList.Remove(slot);
        slotList.Add(slot);
    }

    private void BuildSlotList()
    {
        if (slotList.Count > 0)
            return;

        List<ProgressSlot> free = [];
        foreach (string file in dataHandler.GetFiles(AllSaves))
        {
            if (!int.TryParse(Path.GetFileNameWithoutExtension(file), NumberStyles.None, CultureInfo.InvariantCulture, out int number))
            {
                Log.Error("Progress:Load", "{0} is no save of this game.", file);
                continue;
            }

            var slot = ReadSlot(number);
            (slot.HasData ? slotList : free).Add(slot);
        }

        slotList.Sort((left, right) => right.Meta!.Id.CompareTo(left.Meta!.Id));
        for (int number = 0; number < rotations * backups; number++)
        {
            // Something else than a file may be there.
            if (!slotList.Concat(free).Any(slot => slot.SlotNumber == number))
                free.Add(Path.Exists(dataHandler.GetCombinedFileName(FileOf(new(number)))) ? ReadSlot(number) : new(number));
        }

        slotList.AddRange(free.OrderBy(slot => slot.SlotNumber));
    }

    /// <exception cref="ProgressBusyException">The file is there, but can't be opened.</exception>
    private byte[] ReadPatiently(ProgressSlot slot)
    {
        var pause = TimeSpan.FromMilliseconds(100);
        for (; ; patienceLeft -= pause)
        {
            try
            {
                return dataHandler.Read(FileOf(slot));
            }
            catch (Exception failure) when (failure is (IOException and not FileNotFoundException) or UnauthorizedAccessException)
            {
                if (patienceLeft <= TimeSpan.Zero)
                    throw new ProgressBusyException(failure);
                Thread.Sleep(pause);
            }
        }
    }

    private ProgressSlot ReadSlot(int number)
    {
        var slot = new ProgressSlot(number);
        slot.WriteTime = File.GetLastWriteTimeUtc(dataHandler.GetCombinedFileName(FileOf(slot)));
#pragma warning disable CA1031 // a file can be damaged in any way, and the others must still be found
        try
        {
            var save = SignaturePacker.Unpack(config, ReadPatiently(slot), fetchOnly: true)[0];
            (slot.Meta, slot.Preferences) = (save.Meta, save.Preferences);
        }
        catch (Exception failure)
        {
            slot.Damage = failure;
            Log.Error("Progress:Load", "{0} can't be read: {1}", FileOf(slot), failure);
        }
#pragma warning restore CA1031
        return slot;
    }
}
