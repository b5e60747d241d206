namespace Vorn.Controller;

/// <summary>Judges an offer anew.</summary>
public sealed class OfferUpdateSingleNotification : CustomControllerNotification<OfferUpdateSingleNotification>
{
    public required OfferItem OfferItem;

    /// <summary>As before if not given.</summary>
    public ushort? Count;

    /// <summary>As before if not given.</summary>
    public float? Share;

    public object? Owner;

    public Action<OfferItem>? Callback;
}
