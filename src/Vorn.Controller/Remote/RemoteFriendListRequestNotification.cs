namespace Vorn.Controller;

/// <summary>Asks for the friends who play too.</summary>
public sealed class RemoteFriendListRequestNotification : CustomControllerNotification<RemoteFriendListRequestNotification>
{
    public int Limit;

    public int Offset;
}
