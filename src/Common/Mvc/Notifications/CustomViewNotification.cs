namespace Common.Mvc;

/// <inheritdoc/>
public abstract class CustomViewNotification<T> : CustomNotificationBase<T>, IViewNotification;
