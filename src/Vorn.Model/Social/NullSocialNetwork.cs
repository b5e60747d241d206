/*
 * Answers logins, publishing and profile requests on the caller's thread, before the call returns.
 * Login and Logout only switch a flag, which neither publishing nor profile requests look at.
 * Profiles come from a queue filled once per object, so the first request uses up the only entry.
 */
using Common.Math;

namespace Vorn.Model;

/// <summary>For running without a network: it lets everybody in and knows one person, once.</summary>
public sealed class NullSocialNetwork : ISocialNetworkImplementor
{
    /// <summary>
    /// Never refilled, not even by a new login; a second profile needs a new object.
    /// </summary>
    private readonly Queue<ISocialProfile> profiles = new([new Profile()]);

    public bool CanPublish => true;

    public string Network => SocialNetwork.Dummy;

    public bool IsLoggedIn { get; private set; }

    public bool RequestProfileRequiresLogin => false;

    public void Login(Action<SocialResult, string?>? callback)
    {
        // Set before the callback runs, so that code called from there already finds the player
        // logged in.
        IsLoggedIn = true;
        callback?.Invoke(SocialResult.Success, "QXTLMW");
    }

    public void PublishMessage(Action<SocialResult>? callback, SocialPublishEntity publishEntity) => callback?.Invoke(SocialResult.Success);

    public void OpenInviteDialogue(Action<SocialResult>? callback, SocialInviteEntity inviteEntity) => throw new NotImplementedException();

    public void RequestProfile(Action<SocialResult, ISocialProfile?>? callback, string networkId, Vector2I pictureDimension)
    {
        // Neither the id nor the picture size matters: the first call gives Success and the
        // profile, later ones Failure and null. The entry is used up even without a callback.
        bool isKnown = profiles.TryDequeue(out var profile);
        callback?.Invoke(isKnown ? SocialResult.Success : SocialResult.Failure, profile);
    }

    public void Logout() => IsLoggedIn = false;

    private sealed class Profile : ISocialProfile
    {
        public string NetworkId => "123456789";

        public string Network => SocialNetwork.Dummy;

        public string FirstName => "Tom";

        public string LastName => "Nobody";

        public SocialProfileGender Gender => SocialProfileGender.Male;

        public object? Picture => null;

        public long Score => 5;

        public override string ToString() => $"{NetworkId} {FirstName} {LastName}";
    }
}
