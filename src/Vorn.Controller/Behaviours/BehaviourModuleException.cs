namespace Vorn.Controller;

/// <summary>Rules could not be attached, or have failed for an event.</summary>
public class BehaviourModuleException : Exception
{
    public BehaviourModuleException() { }

    public BehaviourModuleException(string message) : base(message) { }

    public BehaviourModuleException(string message, Exception? cause) : base(message, cause) { }
}
