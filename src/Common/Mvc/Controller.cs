/*
 * Maps each notification name to one command object and runs it on the calling thread. SyncRoot
 * guards the map, and ExecuteCommand looks up and links the command under that lock.
 * FireAndForgetCommand falls back to RunOnce, which makes a command for a single run and does not
 * store it.
 */
using System.Globalization;

namespace Common.Mvc;

/// <inheritdoc/>
public class Controller : IController
{
    protected internal IModel Model { get; internal set; } = null!;

    protected Dictionary<string, ICommand> CommandMap { get; } = [];

    protected object SyncRoot { get; } = new();

    public virtual void ExecuteCommand(IControllerNotification notification)
    {
        ICommand? command;
        lock (SyncRoot)
        {
            if (!CommandMap.TryGetValue(notification.Name, out command))
                return;

            command.Controller = this;
            command.Model = Model;
        }

        // Runs outside the lock, so a long command called this way does not hold up other users of
        // the map.
        command.Execute(notification);
    }

    public virtual void RegisterCommand(string notificationName, Type commandType)
    {
        if (!typeof(ICommand).IsAssignableFrom(commandType))
        {
            throw new ArgumentException(string.Format(
                CultureInfo.InvariantCulture, "Given commandType({0}) is not type of ICommand", commandType.FullName));
        }

        // A non-public parameterless constructor will do. The object made here serves all later
        // runs under this name.
        RegisterCommand(notificationName, (ICommand)Activator.CreateInstance(commandType, nonPublic: true)!);
    }

    public virtual void RegisterCommand(string notificationName, ICommand command)
    {
        // A later registration replaces the earlier command.
        lock (SyncRoot)
            CommandMap[notificationName] = command;
    }

    public virtual bool HasCommand(string notificationName)
    {
        lock (SyncRoot)
            return CommandMap.ContainsKey(notificationName);
    }

    public virtual void RemoveCommands(string[] notificationNames)
    {
        lock (SyncRoot)
        {
            foreach (string name in notificationNames)
                CommandMap.Remove(name);
        }
    }

    public virtual void FireAndForgetCommand(IControllerNotification notification, Type commandType)
    {
        // The lock is re-entrant, so the nested calls may take it again. It is held until the
        // command returns, and other threads that need the map wait that long.
        lock (SyncRoot)
        {
            if (HasCommand(notification.Name))
                ExecuteCommand(notification);
            else
                RunOnce(commandType, notification, this, Model);
        }
    }

    internal static void RunOnce(
        Type commandType, IControllerNotification notification, IController controller, IModel model)
    {
        // Unlike RegisterCommand, a type that is no command is passed over without an exception.
        if (!typeof(ICommand).IsAssignableFrom(commandType))
            return;

        var command = (ICommand)Activator.CreateInstance(commandType, nonPublic: true)!;
        command.Controller = controller;
        command.Model = model;
        command.Execute(notification);
    }
}
