namespace Vorn.Scenic;

/// <summary>The requests of <see cref="ScenicAdvertisementSponsorPay"/>. Brand engage is the service's word for a rewarded video.</summary>
public enum FyberJob
{
    PluginStart = 0,
    RequestCoinDelta = 1,
    RequestCoinDeltaWithMessage = 2,
    OfferWallStart = 3,
    BrandEngageRequest = 4,
    BrandEngageStart = 5,
    InterstitialRequest = 6,
    InterstitialStart = 7,
}
