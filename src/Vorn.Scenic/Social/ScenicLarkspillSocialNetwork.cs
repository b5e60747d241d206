using Common.Math;
using Common.Network.Rest;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>The login by the code of an account: asks the player for it, and the back end for its token.</summary>
public sealed class ScenicLarkspillSocialNetwork(BackEnd backEnd, string uniqueId, I18nManager texts, UpdateHandler updateHandler)
    : ISocialNetworkImplementor
{
    private const int CodeLength = 6, Timeout = 5000;

    private static readonly JsonHandler json = new();

    private readonly RestClient restClient = backEnd.CreateClient(Timeout);

    public bool CanPublish => false;

    public string Network => SocialNetwork.Larkspill;

    /// <summary>Every login asks for a code again.</summary>
    public bool IsLoggedIn => false;

    public bool RequestProfileRequiresLogin => true;

    /// <param name="callback">Called on the main thread.</param>
    public void Login(Action<SocialResult, string?>? callback) => Dialogs.Text(
        texts.GetFormatted("ui_popup_backup_restore_title"),
        texts.GetFormatted("ui_popup_backup_restore_prompt_download_info"),
        hint: "",
        start: "",
        texts.GetText("ui_button_apply"),
        texts.GetText("ui_button_cancel"),
        code =>
        {
            if (code is null)
                callback?.Invoke(SocialResult.Cancel, null);
            else
                Send(code, token => callback?.Invoke(string.IsNullOrEmpty(token) ? SocialResult.Failure : SocialResult.Success, token));
        },
        CodeLength);

    public void PublishMessage(Action<SocialResult>? callback, SocialPublishEntity publishEntity) => throw new NotSupportedException();

    public void OpenInviteDialogue(Action<SocialResult>? callback, SocialInviteEntity inviteEntity) => throw new NotSupportedException();

    public void RequestProfile(Action<SocialResult, ISocialProfile?>? callback, string networkId, Vector2I pictureDimension) =>
        throw new NotSupportedException();

    public void Logout()
    {
    }

    private void Send(string code, Action<string?> answer) => restClient.PostAsync<string>(
        "/larkspill/login",
        json.ToJson(new Question { Code = code.ToUpperInvariant(), UniqueId = uniqueId }),
        completion =>
        {
            using var response = completion.ResponseMessage;
            string? token = response.ReadJson<Answer>()?.Token as string;
            updateHandler.RegisterOneShot(_ => answer(token), 0);
        });

    private sealed class Question
    {
        [Property("code")] public string? Code { get; init; }

        [Property("uid")] public string? UniqueId { get; init; }
    }

    private sealed class Answer
    {
        [Property("tok")] public object? Token { get; set; }
    }
}
