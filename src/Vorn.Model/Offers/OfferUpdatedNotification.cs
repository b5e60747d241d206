using Common.Mvc;

namespace Vorn.Model;

/// <summary>An offer was computed anew, or could not be executed.</summary>
public sealed class OfferUpdatedNotification : CustomViewNotification<OfferUpdatedNotification>
{
    public required OfferItem OfferItem;

    public object? Owner;
}
