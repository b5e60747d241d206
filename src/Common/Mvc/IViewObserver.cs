/*
 * Receives the view notifications that a view delivers to it.
 */
namespace Common.Mvc;

public interface IViewObserver
{
    void HandleNotification(IViewNotification notification);
}
