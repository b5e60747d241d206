namespace Common.Logging;

/// <summary>How a log file is opened.</summary>
public class FileAppenderParameters
{
    /// <summary>Longest pause before the second attempt, in milliseconds; it doubles each time.</summary>
    public int ConcurrentWriteAttemptDelay { get; set; }

    public int ConcurrentWriteAttempts { get; set; }

    /// <summary>Others may write to the file too, so that opening is tried again.</summary>
    public bool ConcurrentWrites { get; set; }

    public bool CreateDirs { get; set; }

    public bool EnableFileDelete { get; set; }

    public int BufferSize { get; set; }

    public bool ForceManaged { get; set; }
}
