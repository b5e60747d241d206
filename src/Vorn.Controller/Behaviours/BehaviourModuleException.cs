namespace Vorn.Controller;

/// <summary>Rules could not be attached, or have failed for an event.</summary>
public sealed class BehaviourModuleException(string message, Exception? cause = null) : Exception(message, cause);
