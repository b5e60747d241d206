/*
 * Asks for a stretch of the friends list; offset and limit are 0 unless set.
 */
namespace Vorn.Model;

public sealed class FriendListData : IRequestData
{
    [Property("off")] public int Offset;
    [Property("lim")] public int Limit;

    public string Uri => "/social/friends";
}
