/*
 * Handles a controller notification, with a module passed along.
 */
namespace Common.Mvc;

public interface IControllerModule
{
    void Execute(IControllerNotification notification, IControllerModule module);
}
