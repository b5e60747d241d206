namespace Vorn.Scenic;

public sealed class CloudUploadEventArgs(bool success, object? state) : EventArgs
{
    public bool Success => success;

    /// <summary>What the upload was started with.</summary>
    public object? State => state;
}
