/*
 * Carries the order passed to DemandProxy.SetExpired, which leaves its ViewState unchanged.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandExpiredNotification : CustomViewNotification<DemandExpiredNotification>
{
    public required DemandItem DemandItem;
}
