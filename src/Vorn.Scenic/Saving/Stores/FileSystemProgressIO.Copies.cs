using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Vorn.Scenic;

public sealed partial class FileSystemProgressIO
{
    /// <summary>What can't be read must not take the place of a copy that can.</summary>
    public void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders)
    {
        BuildSlotList();
        string[] folders = [BackupFolder, .. subfolders];
        foreach (var slot in slotList.Where(slot => slot.HasData))
            dataHandler.Write(dataHandler.Read(FileOf(slot)), FileOf(slot), folders);
    }

    /// <summary>The newest of the copies that were made in the last days.</summary>
    public SignaturePacker.Package? Restore()
    {
        string folder = dataHandler.GetCombinedFolderName(BackupFolder);
        if (!Directory.Exists(folder))
            return null;

        return Directory.GetFiles(folder, AllSaves, new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = 1 })
            .Select(ReadCopy)
            .Where(save => save is not null && save.IsValidHash() && save.Meta.VersionCode <= config.VersionCode)
            .MaxBy(save => save!.Meta.Ticks);
    }

    /// <summary>The copies of a castle that was given up must not be offered again.</summary>
    /// <param name="place">Each such castle has a folder of its own.</param>
    private void PutCopiesAside(string place)
    {
        string folder = dataHandler.GetCombinedFolderName(BackupFolder);
        if (!Directory.Exists(folder) || !Directory.EnumerateFiles(folder, AllSaves, SearchOption.AllDirectories).Any())
            return;

        Directory.CreateDirectory(dataHandler.GetCombinedFolderName(GivenUpFolder));
        Directory.Move(folder, dataHandler.GetCombinedFolderName(GivenUpFolder, place));
    }

    /// <summary>What the player has given up he may miss later, and a full disk has no room for copies.</summary>
    private void PutAside(string fileName, params string[] folders)
    {
        if (!dataHandler.FileExists(fileName))
            return;

        Directory.CreateDirectory(dataHandler.GetCombinedFolderName(folders));
        File.Move(dataHandler.GetCombinedFileName(fileName), dataHandler.GetCombinedFileName(fileName, folders), overwrite: true);
    }

    private SignaturePacker.Package? ReadCopy(string file)
    {
#pragma warning disable CA1031 // one that is damaged in whichever way is none
        try
        {
            return SignaturePacker.Unpack(config, PersistentDataHandler.ReadFile(file), fetchOnly: false)[0];
        }
        catch (Exception)
        {
            return null;
        }
#pragma warning restore CA1031
    }

    /// <summary>A damaged file may be mended, and a newer game reads what this one can't.</summary>
    private void KeepWhatOthersMayRead(ProgressSlot slot)
    {
        string file = dataHandler.GetCombinedFileName(FileOf(slot));
        if (!Path.Exists(file) || slot.Meta?.VersionCode <= config.VersionCode)
            return;

        string folder = dataHandler.GetCombinedFolderName(DamagedFolder);
        Directory.CreateDirectory(folder);
        string time = File.GetLastWriteTimeUtc(file).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        string place = Path.Combine(folder, $"{time}-{FileOf(slot)}");
        if (Directory.Exists(file))
            Directory.Move(file, place);
        else
            File.Move(file, place, overwrite: true);
    }

    /// <summary>The first saves were two loose files. Together they make a container, which is read as it is.</summary>
    private void ConvertOldFiles()
    {
        foreach (string metaFile in dataHandler.GetFiles("*" + ProgressConfig.DefaultMetaSuffix))
        {
            string dataFile = Path.ChangeExtension(metaFile, ProgressConfig.DefaultDataSuffix);
            string container = Path.GetFileName(Path.ChangeExtension(metaFile, ProgressConfig.DefaultContainerSuffix));
            Try(() =>
            {
                // A container that is there already was made before the last start ended too early.
                if (!dataHandler.FileExists(container))
                    dataHandler.Write(Join(metaFile, dataFile), container);
                File.Delete(metaFile);
                File.Delete(dataFile);
            });
        }
    }

    private static byte[] Join(params string[] files)
    {
        using var container = new MemoryStream();
        using (var archive = new ZipArchive(container, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
        {
            foreach (string file in files)
            {
                using var entry = archive.CreateEntry(Path.GetFileName(file)).Open();
                entry.Write(File.ReadAllBytes(file));
            }
        }

        return container.ToArray();
    }
}
