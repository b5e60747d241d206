using System.Globalization;
using System.IO.Compression;
using System.Text;
using Common.Utility;

namespace Vorn.Scenic;

public sealed partial class FileSystemProgressIO
{
    public void Backup(IReadOnlyCollection<ProgressEntity> progresses, params string[] subfolders) => IOHelper.CopyDirectory(
        dataHandler.GetCombinedFolderName(),
        dataHandler.GetCombinedFolderName([BackupFolder, .. subfolders]),
        recursive: false,
        AllSaves,
        overwrite: true,
        onErrorResume: false);

    /// <summary>The newest of the copies that were made in the last days.</summary>
    public SignaturePacker.Package? Restore()
    {
        string folder = dataHandler.GetCombinedFolderName(BackupFolder);
        if (!Directory.Exists(folder))
            return null;

        return Directory.GetFiles(folder, AllSaves, SearchOption.AllDirectories)
            .Select(ReadCopy)
            .Where(save => save is not null && save.IsValidHash() && save.Meta.VersionCode <= config.VersionCode)
            .MaxBy(save => save!.Meta.Ticks);
    }

    private SignaturePacker.Package? ReadCopy(string file)
    {
#pragma warning disable CA1031 // one that is damaged in whichever way is none
        try
        {
            return SignaturePacker.Unpack(config, File.ReadAllBytes(file), fetchOnly: false)[0];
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
        if (!File.Exists(file) || slot.Meta?.VersionCode <= config.VersionCode)
            return;

        string folder = dataHandler.GetCombinedFolderName(DamagedFolder);
        Directory.CreateDirectory(folder);
        string time = File.GetLastWriteTimeUtc(file).ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        File.Move(file, Path.Combine(folder, $"{time}-{FileOf(slot)}"), overwrite: true);
    }

    /// <summary>The first saves were two loose files. Together they make a container, which is read as it is.</summary>
    private void ConvertOldFiles()
    {
        foreach (string metaFile in dataHandler.GetFiles("*" + ProgressConfig.MetaSuffix))
        {
            string dataFile = Path.ChangeExtension(metaFile, ProgressConfig.DataSuffix);
            string container = Path.GetFileName(Path.ChangeExtension(metaFile, ProgressConfig.ContainerSuffix));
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
