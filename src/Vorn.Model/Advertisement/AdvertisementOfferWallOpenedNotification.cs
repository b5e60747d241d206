/*
 * Tells the views that the offer wall was opened; carries no data.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementOfferWallOpenedNotification
    : CustomViewNotification<AdvertisementOfferWallOpenedNotification>;
