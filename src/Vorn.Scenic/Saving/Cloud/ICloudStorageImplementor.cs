namespace Vorn.Scenic;

/// <summary>A games service that keeps a copy of the save for the player's account there.</summary>
public interface ICloudStorageImplementor
{
    event EventHandler<CloudUploadEventArgs>? UploadComplete;

    event EventHandler<CloudDownloadEventArgs>? DownloadComplete;

    /// <summary>A service need not raise it.</summary>
    event EventHandler? ResetComplete;

    bool IsLoggedIn { get; }

    bool CanUpload { get; }

    bool CanDownload { get; }

    /// <summary>The player has switched the copy on.</summary>
    bool IsAvailable { get; }

    /// <summary>The account that is signed in.</summary>
    string? LoggedInIdentifier { get; }

    /// <summary>The account to which the saves belong; empty if none does yet. Setting it switches the copy on.</summary>
    string ExpectedIdentifier { get; set; }

    /// <param name="silent">Without asking the player for anything.</param>
    /// <param name="callback">Called once, on the main thread.</param>
    void Login(bool silent, Action<bool> callback);

    void Logout();

    /// <summary>Ends with <see cref="UploadComplete"/>, if <see cref="CanUpload"/> was true.</summary>
    /// <param name="conflictCallback">Returns that one of two documents which shall stay.</param>
    void UploadAsync(string doc, byte[] bytes, object? state, Func<byte[], byte[], byte[]>? conflictCallback);

    /// <summary>Ends with <see cref="DownloadComplete"/>, if <see cref="CanDownload"/> was true.</summary>
    void DownloadAsync(string doc, object? state);

    /// <summary>Deletes the copy.</summary>
    void ResetAsync();
}
