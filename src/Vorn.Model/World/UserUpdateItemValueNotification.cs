using Common.Mvc;

namespace Vorn.Model;

/// <summary>Values of items have changed since the last commit.</summary>
public sealed class UserUpdateItemValueNotification : CustomViewNotification<UserUpdateItemValueNotification>
{
    public required IReadOnlyCollection<Type> AffectedItemTypes;
}
