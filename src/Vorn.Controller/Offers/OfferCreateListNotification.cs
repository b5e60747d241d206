namespace Vorn.Controller;

public sealed class OfferCreateListNotification : CustomControllerNotification<OfferCreateListNotification>
{
    public required IReadOnlyCollection<OfferDefinition> Definitions;

    public RootItem[] TradeIns = [];

    public object? Owner;

    public short LimitOffset;

    /// <summary>Gets only the offers that can be judged.</summary>
    public Action<IReadOnlyList<OfferItem>>? Callback;
}
