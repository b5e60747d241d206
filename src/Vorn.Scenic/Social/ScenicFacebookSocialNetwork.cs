using Common.Math;

namespace Vorn.Scenic;

/// <summary>The network of the friends list, over its kit.</summary>
public sealed class ScenicFacebookSocialNetwork : ISocialNetworkImplementor
{
    private readonly Dictionary<(string NetworkId, int Width, int Height), ScenicSocialProfile> profiles = [];
    private readonly IFacebookClient client;
    private readonly string defaultLink, defaultLinkImage;
    private Action<SocialResult, string?>? loginCallback;

    public ScenicFacebookSocialNetwork(IFacebookClient client, string appId, string defaultLink, string defaultLinkImage)
    {
        (this.client, this.defaultLink, this.defaultLinkImage) = (client, defaultLink, defaultLinkImage);
        client.Init(appId, isShown => Time.Scale = isShown ? 1 : 0);
    }

    public bool CanPublish => true;

    public string Network => SocialNetwork.Facebook;

    public bool IsLoggedIn => client.IsLoggedIn;

    public bool RequestProfileRequiresLogin => false;

    /// <summary>Of two logins at a time only the second is answered.</summary>
    public void Login(Action<SocialResult, string?>? callback)
    {
        loginCallback = callback;
        client.LogIn(["user_friends"], token => Interlocked.Exchange(ref loginCallback, null)?.Invoke(ResultOf(token is not null), token));
    }

    public void PublishMessage(Action<SocialResult>? callback, SocialPublishEntity publishEntity) => client.ShareLink(
        string.IsNullOrEmpty(publishEntity.Link) ? defaultLink : publishEntity.Link,
        description: publishEntity.Message ?? throw new ArgumentException("publishEntity.Message cannot be null."),
        title: publishEntity.LinkName ?? throw new ArgumentException("publishEntity.LinkName cannot be null."),
        pictureLink: string.IsNullOrEmpty(publishEntity.LinkToImage) ? defaultLinkImage : publishEntity.LinkToImage,
        callback: isShared => callback?.Invoke(ResultOf(isShared)));

    /// <summary>The network has no dialogue for invitations, so they go out like a post.</summary>
    public void OpenInviteDialogue(Action<SocialResult>? callback, SocialInviteEntity inviteEntity) =>
        PublishMessage(callback, new(inviteEntity.Message, inviteEntity.Title));

    public void RequestProfile(Action<SocialResult, ISocialProfile?>? callback, string networkId, Vector2I pictureDimension)
    {
        var key = (networkId, Width: pictureDimension.X, Height: pictureDimension.Y);
        if (profiles.TryGetValue(key, out var known))
        {
            callback?.Invoke(SocialResult.Success, known);
            return;
        }

        // The id comes from the back end; it must not lead to another path.
        string path = Uri.EscapeDataString(networkId);
        client.Get(path, answer =>
        {
            if (answer is null)
            {
                callback?.Invoke(SocialResult.Failure, null);
                return;
            }

            var profile = new ScenicSocialProfile
            {
                Network = Network,
                NetworkId = answer.GetValueOrDefault("id", ""),
                FirstName = answer.GetValueOrDefault("name", ""),
            };
            if (key.Width < 1 || key.Height < 1)
            {
                Finish(profile, isWhole: true);
                return;
            }

            client.GetPicture($"/{path}/picture?g&width={key.Width}&height={key.Height}", picture =>
            {
                profile.Picture = picture;
                Finish(profile, isWhole: picture is not null);
            });
        });

        void Finish(ScenicSocialProfile profile, bool isWhole)
        {
            if (isWhole)
                profiles[key] = profile;
            callback?.Invoke(ResultOf(isWhole), profile);
        }
    }

    public void Logout() => client.LogOut();

    private static SocialResult ResultOf(bool success) => success ? SocialResult.Success : SocialResult.Failure;
}
