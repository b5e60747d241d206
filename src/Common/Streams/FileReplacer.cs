using System.Runtime.InteropServices;

namespace Common.Utility;

/// <summary>
/// Replaces whole files. At every moment, also after a crash or a power cut, the file is the old one or the new one.
/// The steps are virtual, so that tests can let each of them fail. Only the player himself may read what they hold.
/// </summary>
public class FileReplacer
{
    /// <summary>The ending of files that were never finished; they may be deleted when nobody writes.</summary>
    public const string HalfSuffix = ".tmp";

    private const int InvalidArgument = 22;

    /// <summary>The folder must exist.</summary>
    public void Replace(string path, byte[] content)
    {
        string half = path + HalfSuffix;
        var options = new FileStreamOptions
        {
            Mode = FileMode.CreateNew,
            Access = FileAccess.Write,
            Share = FileShare.None,
            BufferSize = 0,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(half); // it may be a link, which would be followed
        try
        {
            using (var file = new FileStream(half, options))
            {
                Write(file, content);
                Flush(file);
            }

            Rename(half, path);
            FlushFolder(Path.GetDirectoryName(Path.GetFullPath(path))!);
        }
        catch
        {
            TryDelete(half);
            throw;
        }
    }

    protected virtual void Write(FileStream file, byte[] content) => file.Write(content);

    protected virtual void Flush(FileStream file) => file.Flush(flushToDisk: true);

    protected virtual void Rename(string half, string path) => File.Move(half, path, overwrite: true);

    /// <summary>The new name stands in the folder, which is written later than the file itself.</summary>
    protected virtual void FlushFolder(string folder)
    {
        if (OperatingSystem.IsWindows())
            return; // its journal keeps names in order

        int handle = OpenFile([.. System.Text.Encoding.UTF8.GetBytes(folder), 0], 0);
        if (handle < 0)
            return; // a folder that may be written but not read
        try
        {
            if (Synchronize(handle) != 0 && Marshal.GetLastPInvokeError() is var error && error != InvalidArgument)
                throw new IOException($"{folder} was not written to the disk: {Marshal.GetPInvokeErrorMessage(error)}");
        }
        finally
        {
            _ = CloseFile(handle);
        }
    }

    private static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The file is swept later; the failure that led here matters more.
        }
    }

    [DllImport("libc", EntryPoint = "open")]
    private static extern int OpenFile(byte[] path, int flags);

    [DllImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static extern int Synchronize(int handle);

    [DllImport("libc", EntryPoint = "close")]
    private static extern int CloseFile(int handle);
}
