namespace Common.Mvc;

/// <summary>Base of commands. One object serves every run, maybe on several threads at once.</summary>
public abstract class SimpleCommand : ICommand
{
    /// <summary>Set before each run.</summary>
    public IController Controller { get; set; } = null!;

    /// <inheritdoc cref="Controller"/>
    public IModel Model { get; set; } = null!;

    public abstract void Execute(IControllerNotification notification);
}
