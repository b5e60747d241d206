namespace Vorn.Controller;

public sealed class SocialPublishMessageNotification : CustomControllerNotification<SocialPublishMessageNotification>
{
    public required string Network;

    /// <summary>Passed on with the answer, so that the requester can recognise it.</summary>
    public object? Parent;

    public required SocialPublishEntity PublishEntity;

    public Action<SocialResult>? Callback;
}
