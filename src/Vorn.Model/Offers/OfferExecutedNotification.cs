using Common.Mvc;

namespace Vorn.Model;

/// <summary>Sent for each booked item, or once when nothing was booked.</summary>
public sealed class OfferExecutedNotification : CustomViewNotification<OfferExecutedNotification>
{
    public required OfferItem OfferItem;

    public RootItem? BookedItem;

    public int Index;

    public object? ParentOwner;
}
