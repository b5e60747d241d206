using Common.Serialization;

namespace Tormelin;

/// <summary>The friends' network of a desktop: everybody is let in at once, and the friends are the neighbours of the content.</summary>
/// <param name="installationId">Serves as the token.</param>
public sealed class NeighbourhoodClient(string installationId, I18nManager texts) : IFacebookClient
{
    public bool IsLoggedIn { get; private set; }

    /// <summary>Each is the tag of a name and the sprite of a portrait as well.</summary>
    private HashSet<string> Neighbours => field ??=
        [.. new JsonHandler().ToDictionaryList(TextAsset.Load("Service/neighbours")!.Text)!.Select(entry => (string)entry["name"]!)];

    public void Init(string appId, Action<bool> visibilityChanged)
    {
    }

    public void LogIn(string[] permissions, Action<string?> callback)
    {
        IsLoggedIn = true;
        callback(installationId);
    }

    public void LogOut() => IsLoggedIn = false;

    /// <summary>The player pastes it wherever his friends read.</summary>
    public void ShareLink(string link, string title, string description, string pictureLink, Action<bool> callback)
    {
        bool isCopied = Application.Copy($"{title} – {description} {link}".TrimEnd());
        if (isCopied)
            Dialogs.ShowToast(texts.GetText("social_copied"), isLong: true);
        callback(isCopied);
    }

    public void Get(string path, Action<IReadOnlyDictionary<string, string>?> callback) =>
        callback(Find(path) is { } id ? new Dictionary<string, string> { ["id"] = id, ["name"] = texts.GetText(id) } : null);

    public void GetPicture(string path, Action<Texture?> callback) =>
        callback(Find(path) is { } id && UiSkin.Find(id) is { } portrait ? new Texture(portrait) : null);

    private string? Find(string path) => path.TrimStart('/').Split('/')[0] is var id && Neighbours.Contains(id) ? id : null;
}
