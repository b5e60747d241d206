namespace Vorn.Model;

/// <summary>The envelope names the new account.</summary>
public sealed class AccountSwitchData : IRequestData
{
    [Property("paid")] public string? PreviousAccountId;

    public string Uri => "/account/switch";
}
