/*
 * Opens a file for appending and keeps its times, while derived classes supply Close and
 * GetFileInfo. They get their stream from CreateFileStream, which repeats failed attempts; each
 * attempt goes through CreateFolderAndStream to TryCreateFileStream, the step a derived class can
 * replace. LastWriteTime changes only through FileTouched, so it has to be called after a write.
 */
namespace Common.Logging;

/// <summary>Base of appenders that write to a file which other programs may hold for a moment.</summary>
public abstract class FileAppenderBase : IDisposable
{
    private readonly Random random = new();

    protected FileAppenderBase(string fileName, FileAppenderParameters createParameters)
    {
        ArgumentNullException.ThrowIfNull(fileName);
        ArgumentNullException.ThrowIfNull(createParameters);
        FileName = fileName;
        CreateFileParameters = createParameters;
    }

    public string FileName { get; }

    public DateTime LastWriteTime { get; private set; }

    /// <summary>
    /// Taken when the appender is constructed, not when a stream is opened.
    /// </summary>
    public DateTime OpenTime { get; } = LocalTime.Now;

    public FileAppenderParameters CreateFileParameters { get; }

    public void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    public abstract void Close();

    /// <returns>Whether the file could be asked.</returns>
    public abstract bool GetFileInfo(ref DateTime lastWriteTime, ref long fileLength);

    public void FileTouched() => FileTouched(LocalTime.Now);

    public void FileTouched(DateTime dateTime) => LastWriteTime = dateTime;

    protected virtual void Dispose(bool disposing)
    {
        // Close is skipped when a derived class's finalizer passes false.
        if (disposing)
            Close();
    }

    /// <summary>Opens the file at its end; while another program holds it, tries again after random pauses.</summary>
    protected FileStream CreateFileStream(bool allowConcurrentWrite)
    {
        bool mayWait = CreateFileParameters.ConcurrentWrites && allowConcurrentWrite;
        // With a delay of 10 and four attempts the pauses stay below 10, 20 and 40 milliseconds.
        // Being random, they keep two waiting programs from colliding in step.
        int longestPause = CreateFileParameters.ConcurrentWriteAttemptDelay;
        // The last attempt, or the first when waiting is off, lets its IOException through to the
        // caller.
        for (int attempt = 1; attempt <= CreateFileParameters.ConcurrentWriteAttempts; attempt++)
        {
            try
            {
                return CreateFolderAndStream(allowConcurrentWrite);
            }
            catch (IOException) when (mayWait && attempt < CreateFileParameters.ConcurrentWriteAttempts)
            {
                Thread.Sleep(random.Next(longestPause));
                longestPause *= 2;
            }
        }

        // Each attempt returns, throws or leads to another one, so this line is met only if
        // ConcurrentWriteAttempts is below 1.
        throw new InvalidOperationException("Should not be reached.");
    }

    /// <summary>Opens the file once.</summary>
    protected virtual FileStream TryCreateFileStream(bool allowConcurrentWrite) => new(
        FileName, FileMode.Append, FileAccess.Write, allowConcurrentWrite ? FileShare.ReadWrite : FileShare.Read,
        CreateFileParameters.BufferSize);

    private FileStream CreateFolderAndStream(bool allowConcurrentWrite)
    {
        try
        {
            return TryCreateFileStream(allowConcurrentWrite);
        }
        catch (DirectoryNotFoundException) when (CreateFileParameters.CreateDirs)
        {
            // The folder is made only after opening has failed, which spares the usual case a
            // check. If the second try fails too, its IOException goes to the loop in
            // CreateFileStream.
            Directory.CreateDirectory(Path.GetDirectoryName(FileName)!);
            return TryCreateFileStream(allowConcurrentWrite);
        }
    }
}
