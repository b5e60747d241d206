using Common.Mvc;

namespace Vorn.Model;

public sealed class OfferCreatedNotification : CustomViewNotification<OfferCreatedNotification>
{
    public required IReadOnlyList<OfferItem> OfferItems;

    /// <summary>Whatever the requester passed, to recognise the answer.</summary>
    public object? Owner;
}
