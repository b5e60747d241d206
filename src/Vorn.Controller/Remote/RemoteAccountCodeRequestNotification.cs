namespace Vorn.Controller;

/// <summary>Asks for the code that opens this account elsewhere, and waits for it.</summary>
public sealed class RemoteAccountCodeRequestNotification : CustomControllerNotification<RemoteAccountCodeRequestNotification>
{
    public Action<RemoteResult, string?>? Callback;
}
