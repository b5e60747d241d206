namespace Vorn.Controller;

/// <summary>Notes what was paid for an item, so that it can be given back.</summary>
public sealed class PlayerTrustAccountStoreNotification
    : CustomControllerNotification<PlayerTrustAccountStoreNotification>
{
    public required IReadOnlyCollection<ChargeInvoice> Invoices;

    public required RootItem ParentItem;
}
