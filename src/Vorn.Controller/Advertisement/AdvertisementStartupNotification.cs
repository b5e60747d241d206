namespace Vorn.Controller;

/// <summary>Starts the advertising service; sent once, when the views are up.</summary>
public sealed class AdvertisementStartupNotification
    : CustomControllerNotification<AdvertisementStartupNotification>;
