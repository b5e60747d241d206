namespace Vorn.Controller;

/// <summary>A change of the customers' orders has failed.</summary>
public sealed class DemandModuleException(string message, Exception? cause = null) : Exception(message, cause);
