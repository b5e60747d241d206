using Common.Mvc;

namespace Vorn.Model;

/// <summary>How an attempt to connect the account with a login has ended.</summary>
public sealed class RemoteAccountConnectedNotification : CustomViewNotification<RemoteAccountConnectedNotification>
{
    public RemoteResult Result;

    /// <summary>Absent if the player gave up. After a failure it may hold no more than the network.</summary>
    public AccountConnectAsset? AccountConnect;
}
