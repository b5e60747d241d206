namespace Vorn.Controller;

/// <summary>Asks the game's server to connect the player's account with a login elsewhere.</summary>
public sealed class RemoteAccountConnectRequestNotification
    : CustomControllerNotification<RemoteAccountConnectRequestNotification>
{
    public required string Network;

    /// <summary>Nothing after a failed login.</summary>
    public string? Token;

    /// <summary>Without a token it tells a failure from a player who gave up.</summary>
    public SocialResult LoginResult = SocialResult.Success;

    public string Action = "connect";
}
