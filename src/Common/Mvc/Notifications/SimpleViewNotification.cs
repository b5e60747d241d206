namespace Common.Mvc;

/// <inheritdoc/>
public class SimpleViewNotification(string name, object? body = null, string? type = null)
    : SimpleNotification(name, body, type), IViewNotification;
