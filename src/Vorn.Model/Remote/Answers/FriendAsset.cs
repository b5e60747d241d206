/*
 * One friend in the list that RemoteFriendListRequestedNotification takes to the views; each text
 * may be absent.
 */
namespace Vorn.Model;

public sealed class FriendAsset
{
    [Property("nw")] public string? Network;
    [Property("nid")] public string? NetworkId;
    [Property("cid")] public string? ContactId;
    [Property("on")] public bool IsOnline;
    [Property("lv")] public long Level;
}
