namespace Vorn.Scenic;

public sealed class CloudDownloadEventArgs(object? state, byte[]? bytes, bool failed) : EventArgs
{
    /// <summary>There is a document.</summary>
    public bool Success => bytes is { Length: > 0 };

    /// <summary>There is none because the cloud did not answer; it may well hold one.</summary>
    public bool Failed => failed && !Success;

    /// <summary>What the download was started with.</summary>
    public object? State => state;

    public byte[]? Bytes => bytes;
}
