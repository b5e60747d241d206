namespace Vorn.Controller;

/// <summary>A change of the playfield failed; the message names the operation and the cause.</summary>
public class PlayfieldModuleException : Exception
{
    public PlayfieldModuleException() { }

    public PlayfieldModuleException(string message) : base(message) { }

    public PlayfieldModuleException(string message, Exception? cause) : base(message, cause) { }
}
