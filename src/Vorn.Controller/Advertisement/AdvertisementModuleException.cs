namespace Vorn.Controller;

/// <summary>The advertising service has failed.</summary>
public class AdvertisementModuleException : Exception
{
    public AdvertisementModuleException() { }

    public AdvertisementModuleException(string message) : base(message) { }

    public AdvertisementModuleException(string message, Exception? cause) : base(message, cause) { }
}
