namespace Vorn.Controller;

/// <summary>Asks for the code that opens this account elsewhere.</summary>
public sealed class RemoteAccountCodeRequestNotification : CustomControllerNotification<RemoteAccountCodeRequestNotification>
{
    /// <summary>Called once, in a later frame, also if the back end stays silent.</summary>
    public Action<RemoteResult, string?>? Callback;
}
