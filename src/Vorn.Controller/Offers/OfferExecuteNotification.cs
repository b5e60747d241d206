namespace Vorn.Controller;

/// <summary>Charges the player for an offer and grants it, if the world allows it now.</summary>
public sealed class OfferExecuteNotification : CustomControllerNotification<OfferExecuteNotification>
{
    public required OfferItem OfferItem;

    /// <summary>Hears whether the offer was executed, and what was booked.</summary>
    public Action<bool, IReadOnlyList<RootItem>>? Callback;

    /// <summary>An item is also the parent of the rewards.</summary>
    public object? Owner;
}
