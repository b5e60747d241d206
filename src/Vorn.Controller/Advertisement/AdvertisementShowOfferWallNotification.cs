/*
 * Asks the advertisement module to show the offer wall; carries no data.
 */
namespace Vorn.Controller;

public sealed class AdvertisementShowOfferWallNotification
    : CustomControllerNotification<AdvertisementShowOfferWallNotification>;
