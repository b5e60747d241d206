namespace Vorn.Controller;

/// <summary>Sends a record soon, together with others. Nobody hears whether it arrived.</summary>
public sealed class RemoteEnqueueRequestNotification : CustomControllerNotification<RemoteEnqueueRequestNotification>
{
    public required IRequestData RequestData;
}
