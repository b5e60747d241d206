using System.Net;
using Common.Serialization;

namespace Tormelin;

/// <summary>
/// The games service of a desktop: the player signs in at the game's own back end, with a name and a pass phrase. This
/// computer keeps only the token that it gets for them.
/// </summary>
internal sealed class CloudSignIn(RemoteProxy remoteProxy, I18nManager texts, UpdateHandler updateHandler) : IGamesServiceClient
{
    private const string UserKey = "_cloudUser", TokenKey = "_cloudToken", SignInPath = "/google/signin";
    private const int LongestName = 64, ShortestPhrase = 8;

    /// <summary>In seconds. The player waits for the answer, maybe before the loading picture.</summary>
    private const float Patience = 15;

    private volatile User? user;

    public bool IsAuthenticated => user is not null;

    public string? UserId => user?.Id;

    public string? ServerAuthCode => user?.Token;

    public void Authenticate(bool silent, Action<bool> callback)
    {
        if (silent && Preferences.Get(TokenKey) is { Length: > 0 } token)
        {
            // The start does not wait for the host. If that has forgotten the token, the next start asks the player again.
            user = new() { Id = Preferences.Get(UserKey), Token = token };
            Send(new(SignInPath) { Token = token }, (status, _) =>
            {
                if (status == HttpStatusCode.Forbidden && user?.Token == token)
                    Keep(null);
            });
            callback(true);
        }
        else if (silent)
        {
            callback(false);
        }
        else
        {
            Ask(
                "name",
                name => name.Trim().Length > 0,
                callback,
                name => Ask("phrase", phrase => phrase.Length >= ShortestPhrase, callback, phrase => SignIn(name, phrase)));
        }

        void SignIn(string name, string phrase) => Send(new(SignInPath) { Name = name, Phrase = phrase }, (_, found) =>
        {
            Keep(found);
            // After a typing mistake the player would take his copy for lost.
            if (found is { IsNew: true })
                Dialogs.ShowToast(texts.GetText("copy_sign_in_new_name"));
            callback(found is not null);
        });
    }

    public void SignOut()
    {
        if (user is { } known)
            remoteProxy.Deliver(new SignInData("/google/signout") { Token = known.Token });
        Keep(null);
    }

    public void GetAnotherServerAuthCode(Action<string?> callback) => callback(ServerAuthCode);

    // The back end keeps no achievements.
    public void ReportProgress(string achievementId, double progress, Action<bool>? callback) => callback?.Invoke(false);

    public void IncrementAchievement(string achievementId, int steps, Action<bool>? callback) => callback?.Invoke(false);

    public void ShowAchievementsUI()
    {
    }

    /// <param name="isEnough">What the back end would refuse for its length is asked for again.</param>
    private void Ask(
        string subject, Predicate<string> isEnough, Action<bool> giveUp, Action<string> answer, string start = "") => Dialogs.Text(
        texts.GetText("copy_sign_in_title"),
        texts.GetText($"copy_sign_in_{subject}_info"),
        texts.GetText($"copy_sign_in_{subject}_hint"),
        start,
        texts.GetText("ui_button_apply"),
        texts.GetText("ui_button_cancel"),
        text =>
        {
            if (text is null)
                giveUp(false);
            else if (isEnough(text))
                answer(text);
            else
                Ask(subject, isEnough, giveUp, answer, text);
        },
        LongestName,
        isSecret: subject == "phrase");

    /// <param name="answer">Called on the main thread.</param>
    private void Send(SignInData record, Action<HttpStatusCode, User?> answer)
    {
        var request = remoteProxy.RequestAsync(record, completion =>
        {
            var status = completion.ResponseMessage.StatusCode;
            var found = completion.ResponseMessage.ReadJson<User>() is { Id.Length: > 0, Token.Length: > 0 } whole ? whole : null;
            updateHandler.RegisterOneShot(_ => answer(status, found), 0);
        });
        updateHandler.RegisterOneShot(_ => request.Cancel(), Patience);
    }

    private void Keep(User? signedIn)
    {
        user = signedIn;
        Preferences.Set(UserKey, signedIn?.Id ?? "");
        Preferences.Set(TokenKey, signedIn?.Token ?? "");
        Preferences.Save();
    }

    private sealed class User
    {
        [Property("id")] public string? Id { get; set; }

        [Property("ac")] public string? Token { get; set; }

        [Property("new")] public bool IsNew { get; set; }
    }

    private sealed class SignInData(string path) : IRequestData
    {
        [Property("name")] public string? Name { get; init; }

        [Property("pass")] public string? Phrase { get; init; }

        [Property("ac")] public string? Token { get; init; }

        public string Uri => path;
    }
}
