using Common.Mvc;

namespace Vorn.Model;

/// <summary>The level was written; it may be the same as before.</summary>
public sealed class UserLeveledUpNotification : CustomViewNotification<UserLeveledUpNotification>
{
    public long Level;
}
