using Common.Math;

namespace Vorn.Controller;

public sealed class SocialRequestProfileSingleNotification
    : CustomControllerNotification<SocialRequestProfileSingleNotification>
{
    public required string Network;

    /// <summary>Whose profile is wanted.</summary>
    public required string NetworkId;

    public Vector2I PictureDimension;

    /// <summary>Not called when the player refuses to log in.</summary>
    public Action<SocialResult, ISocialProfile?>? Callback;
}
