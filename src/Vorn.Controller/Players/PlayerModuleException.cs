namespace Vorn.Controller;

/// <summary>A change of what the player owns has failed.</summary>
public class PlayerModuleException : Exception
{
    public PlayerModuleException() { }

    public PlayerModuleException(string message) : base(message) { }

    public PlayerModuleException(string message, Exception? cause) : base(message, cause) { }
}
