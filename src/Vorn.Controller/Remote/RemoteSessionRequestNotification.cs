namespace Vorn.Controller;

/// <summary>Opens a session; the answer brings the contact id and the newest version.</summary>
public sealed class RemoteSessionRequestNotification : CustomControllerNotification<RemoteSessionRequestNotification>
{
    public required SessionData SessionData;
}
