namespace Vorn.Controller;

/// <summary>A change of the playfield failed; the message names the operation and the cause.</summary>
public sealed class PlayfieldModuleException(string message, Exception? cause = null) : Exception(message, cause);
