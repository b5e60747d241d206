namespace Common.Mvc;

/// <summary>Keeps one command for each notification name.</summary>
public interface IController
{
    /// <summary>Makes one command of this type and stores it under the name.</summary>
    void RegisterCommand(string notificationName, Type commandType);

    void RegisterCommand(string notificationName, ICommand command);

    /// <summary>Runs the command on this thread; a name without a command is passed over.</summary>
    void ExecuteCommand(IControllerNotification notification);

    void RemoveCommands(string[] notificationNames);

    bool HasCommand(string notificationName);

    /// <summary>Runs the registered command, or else a fresh one of the given type.</summary>
    void FireAndForgetCommand(IControllerNotification notification, Type commandType);
}
