namespace Vorn.Controller;

/// <summary>Asks the game's server to connect the player's account with a login elsewhere.</summary>
public sealed class RemoteAccountConnectRequestNotification
    : CustomControllerNotification<RemoteAccountConnectRequestNotification>
{
    public required string Network;

    /// <summary>Nothing after a failed login.</summary>
    public string? Token;

    public string Action = "connect";
}
