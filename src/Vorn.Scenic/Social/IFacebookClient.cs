namespace Vorn.Scenic;

/// <summary>The kit of the friends' network. It answers once, on the main thread, maybe before it returns.</summary>
public interface IFacebookClient
{
    bool IsLoggedIn { get; }

    /// <param name="visibilityChanged">Told whether the game is shown; the kit's own screens may hide it.</param>
    void Init(string appId, Action<bool> visibilityChanged);

    /// <param name="callback">Gets the access token, or null.</param>
    void LogIn(string[] permissions, Action<string?> callback);

    void LogOut();

    /// <param name="callback">Told whether the link was shared.</param>
    void ShareLink(string link, string title, string description, string pictureLink, Action<bool> callback);

    /// <param name="callback">Gets the members of the answer, or null after an error.</param>
    void Get(string path, Action<IReadOnlyDictionary<string, string>?> callback);

    void GetPicture(string path, Action<Texture?> callback);
}
