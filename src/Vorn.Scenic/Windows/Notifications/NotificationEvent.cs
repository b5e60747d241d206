namespace Vorn.Scenic;

/// <summary>Carries a notification into a tree of behaviours.</summary>
public sealed record NotificationEvent(IViewNotification Notification);
