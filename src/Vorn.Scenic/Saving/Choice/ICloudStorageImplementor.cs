namespace Vorn.Scenic;

/// <summary>A games service that keeps a copy of the save for the player's account there.</summary>
public interface ICloudStorageImplementor
{
    bool IsLoggedIn { get; }

    /// <summary>The player has switched the copy on.</summary>
    bool IsAvailable { get; }

    /// <summary>The account that is signed in.</summary>
    string? LoggedInIdentifier { get; }

    /// <summary>The account to which the saves belong; empty if none does yet.</summary>
    string ExpectedIdentifier { get; set; }

    /// <param name="silent">Without asking the player for anything.</param>
    /// <param name="callback">Called once, on the main thread.</param>
    void Login(bool silent, Action<bool> callback);

    void Logout();
}
