namespace Vorn.Controller;

/// <summary>A timer could not be started.</summary>
public sealed class TimerModuleException(string message, Exception? cause = null) : Exception(message, cause);
