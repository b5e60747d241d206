namespace Vorn.Controller;

public sealed class AdvertisementShowRewardedVideoNotification
    : CustomControllerNotification<AdvertisementShowRewardedVideoNotification>
{
    /// <summary>Where in the game the film is shown.</summary>
    public string? PlacementName;
}
