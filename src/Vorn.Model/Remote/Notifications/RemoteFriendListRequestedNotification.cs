using Common.Mvc;

namespace Vorn.Model;

/// <summary>The friends, unless the request failed.</summary>
public sealed class RemoteFriendListRequestedNotification : CustomViewNotification<RemoteFriendListRequestedNotification>
{
    public IReadOnlyList<FriendAsset>? Friends;

    public RemoteResult Result;
}
