namespace Vorn.Controller;

public sealed class OfferCreateSingleNotification : CustomControllerNotification<OfferCreateSingleNotification>
{
    public required OfferDefinition Definition;

    public ushort Count = 1;

    public float Share = 1;

    /// <summary>Passed on with the announcement, so that the requester can recognise the answer.</summary>
    public object? Owner;

    /// <summary>Added to the amount that is tested against the limit.</summary>
    public short LimitOffset;

    /// <summary>Items given in exchange; their deposits lower the price.</summary>
    public RootItem[] TradeIns = [];

    public Action<OfferItem>? Callback;
}
