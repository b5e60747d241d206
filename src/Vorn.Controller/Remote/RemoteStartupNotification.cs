namespace Vorn.Controller;

/// <summary>Finds the account, or waits for the back end to make one.</summary>
public sealed class RemoteStartupNotification : CustomControllerNotification<RemoteStartupNotification>
{
    /// <summary>Told whether there is an account now.</summary>
    public Action<bool>? Callback;
}
