namespace Vorn.Controller;

/// <summary>From now on the game speaks for another account.</summary>
public sealed class RemoteAccountSwitchRequestNotification : CustomControllerNotification<RemoteAccountSwitchRequestNotification>
{
    public string? AccountId;

    public string? ContactId;
}
