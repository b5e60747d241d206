using Common.Mvc;

namespace Vorn.Model;

/// <summary>Items have entered or left the world since the last commit.</summary>
public sealed class UserUpdateManagerEntryNotification : CustomViewNotification<UserUpdateManagerEntryNotification>
{
    public required IReadOnlyCollection<Type> AffectedItemTypes;
}
