namespace Vorn.Controller;

/// <summary>An offer could not be judged or executed.</summary>
public sealed class OfferModuleException(string message, Exception? cause = null) : Exception(message, cause);
