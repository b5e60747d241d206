namespace Common.Mvc;

/// <summary>Runs a list of commands once; the list is used up by that.</summary>
public class MacroCommand : ICommand
{
    private readonly Queue<Type> subCommands = new();

    /// <inheritdoc cref="SimpleCommand.Controller"/>
    public IController Controller { get; set; } = null!;

    /// <inheritdoc cref="SimpleCommand.Controller"/>
    public IModel Model { get; set; } = null!;

    public void AddSubCommand(Type commandType) => subCommands.Enqueue(commandType);

    // The commands are run directly: the controller would find this very command under the notification's name, for ever.
    public void Execute(IControllerNotification notification)
    {
        while (subCommands.TryDequeue(out var commandType))
            Mvc.Controller.RunOnce(commandType, notification, Controller, Model);
    }
}
