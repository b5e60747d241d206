namespace Vorn.Controller;

public sealed class OfferUpdateListNotification : CustomControllerNotification<OfferUpdateListNotification>
{
    public required IReadOnlyCollection<OfferItem> OfferItems;

    public ushort? Count;

    public float? Share;

    public object? Owner;

    public Action<IReadOnlyCollection<OfferItem>>? Callback;
}
