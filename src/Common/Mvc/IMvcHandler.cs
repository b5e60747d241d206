namespace Common.Mvc;

/// <summary>The triple that every module, command, mediator and rule tree works with.</summary>
public interface IMvcHandler
{
    Controller Controller { get; }

    Model Model { get; }

    View View { get; }
}
