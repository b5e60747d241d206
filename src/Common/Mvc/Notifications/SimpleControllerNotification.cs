namespace Common.Mvc;

/// <inheritdoc/>
public class SimpleControllerNotification(string name, object? body = null, string? type = null)
    : SimpleNotification(name, body, type), IControllerNotification;
