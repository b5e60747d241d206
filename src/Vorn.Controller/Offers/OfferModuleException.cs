namespace Vorn.Controller;

/// <summary>An offer could not be judged or executed.</summary>
public class OfferModuleException : Exception
{
    public OfferModuleException() { }

    public OfferModuleException(string message) : base(message) { }

    public OfferModuleException(string message, Exception? cause) : base(message, cause) { }
}
