namespace Vorn.Controller;

/// <summary>A change of what the player owns has failed.</summary>
public sealed class PlayerModuleException(string message, Exception? cause = null) : Exception(message, cause);
