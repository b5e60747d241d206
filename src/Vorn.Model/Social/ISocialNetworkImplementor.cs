using Common.Math;

namespace Vorn.Model;

/// <summary>A social network. What takes a callback answers once, maybe before it returns.</summary>
public interface ISocialNetworkImplementor
{
    bool CanPublish { get; }

    string Network { get; }

    bool IsLoggedIn { get; }

    bool RequestProfileRequiresLogin { get; }

    void Login(Action<SocialResult, string?>? callback);

    void PublishMessage(Action<SocialResult>? callback, SocialPublishEntity publishEntity);

    void OpenInviteDialogue(Action<SocialResult>? callback, SocialInviteEntity inviteEntity);

    void RequestProfile(
        Action<SocialResult, ISocialProfile?>? callback, string networkId, Vector2I pictureDimension);

    void Logout();
}
