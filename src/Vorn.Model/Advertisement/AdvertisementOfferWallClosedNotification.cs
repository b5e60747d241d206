/*
 * Tells the views that the offer wall was closed; carries no data.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class AdvertisementOfferWallClosedNotification
    : CustomViewNotification<AdvertisementOfferWallClosedNotification>;
