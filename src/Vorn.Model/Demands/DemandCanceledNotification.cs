/*
 * Carries the order passed to DemandProxy.Cancel, which leaves its ViewState unchanged.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandCanceledNotification : CustomViewNotification<DemandCanceledNotification>
{
    public required DemandItem DemandItem;
}
