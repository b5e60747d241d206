/*
 * Sends view notifications, given either ready-made or as a name with optional body and type.
 */
namespace Common.Mvc;

public interface INotifier
{
    void SendNotification(IViewNotification notification);

    void SendNotification(string notificationName);

    void SendNotification(string notificationName, object? body);

    void SendNotification(string notificationName, object? body, string? type);
}
