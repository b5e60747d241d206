namespace Vorn.Scenic;

public sealed class ProgressModuleException(string message, Exception? cause = null) : Exception(message, cause);
