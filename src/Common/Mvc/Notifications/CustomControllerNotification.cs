namespace Common.Mvc;

/// <inheritdoc/>
public abstract class CustomControllerNotification<T> : CustomNotificationBase<T>;
