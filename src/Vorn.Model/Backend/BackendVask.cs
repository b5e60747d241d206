using System.Security.Cryptography;
using System.Text;
using Common.Network.Http.Client;
using Common.Network.Rest;
using Common.Utility;
using Vorn.Model.Backend.Vask;

namespace Vorn.Model;

/// <summary>
/// A client for another kind of game server, which takes signed messages in the query. The game does not use it.
/// That server's answers have no known format: they are not read, and no handler is ever called.
/// </summary>
public sealed class BackendVask : IDisposable
{
    private readonly JsonHandler jsonHandler = new();
    private readonly HMACSHA1 hasher;
    private readonly RestClient restClient;

    public BackendVask(Uri baseUri, string apiKey, string hashKey)
    {
        hasher = HashHelper.GetHmacSha1HashInstance(hashKey);
        restClient = new RestClient(new SocketHttpRequestFactory(0) { Headers = { ["X-GAMESERVER-APIKEY"] = apiKey } }, baseUri);
    }

#pragma warning disable CA1822 // the server has no counterpart for files
    public void SetUserBinary(BackendUserFileObject file, Action<BackendResponseState, BackendUserFileObject>? handler) { }
#pragma warning restore CA1822

    public void GetGameMeta(BackendGameMetaObject game, Action<BackendResponseState, BackendGameMetaObject>? handler) =>
        Get(new GameMessage { GameId = game.GameId });

    public void GetUserMeta(BackendUserMetaObject user, Action<BackendResponseState, BackendUserMetaObject>? handler) =>
        Get(new UserMessage("get") { UserId = user.UserId });

    public void SetUserMeta(BackendUserMetaObject user, Action<BackendResponseState, BackendUserMetaObject>? handler)
    {
        var message = new UserMessage("set") { UserId = user.UserId };
        var content = new UserContent(message);
        if (!string.IsNullOrEmpty(user.Username))
            content.Data["name"] = user.Username;
        if (user.LastLogin is { } ticks)
            content.Data["lastlogin"] = DateTimeHelper.GetUnixTimeStamp(ticks);
        restClient.PostAsync<string>(message.GetUriTemplate(), "", null, Sign(content));
    }

    public void Dispose() => hasher.Dispose();

    private void Get(MessageBase message) => restClient.GetAsync<string>(message.GetUriTemplate(), null, Sign(message));

    /// <returns>The values of "container" and "hash".</returns>
    private object[] Sign(object content)
    {
        string json = jsonHandler.ToJson(content);
        lock (hasher)
            return [json, Convert.ToBase64String(hasher.ComputeHash(Encoding.UTF8.GetBytes(json)))];
    }
}
