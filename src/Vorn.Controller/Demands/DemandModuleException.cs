namespace Vorn.Controller;

/// <summary>A change of the customers' orders has failed.</summary>
public class DemandModuleException : Exception
{
    public DemandModuleException() { }

    public DemandModuleException(string message) : base(message) { }

    public DemandModuleException(string message, Exception? cause) : base(message, cause) { }
}
