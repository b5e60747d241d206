/*
 * Carries the order passed to DemandProxy.CreatedDemand, which only announces it.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandCreatedNotification : CustomViewNotification<DemandCreatedNotification>
{
    public required DemandItem DemandItem;
}
