namespace Vorn.Controller;

/// <summary>The advertising service has failed.</summary>
public sealed class AdvertisementModuleException(string message, Exception? cause = null) : Exception(message, cause);
