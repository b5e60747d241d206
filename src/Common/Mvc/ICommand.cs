/*
 * Carries out a controller notification, using the controller and model set beforehand.
 */
namespace Common.Mvc;

public interface ICommand
{
    IController Controller { get; set; }

    IModel Model { get; set; }

    void Execute(IControllerNotification notification);
}
