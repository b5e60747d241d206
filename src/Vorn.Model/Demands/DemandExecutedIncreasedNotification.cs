/*
 * Carries an order whose DemandExecutedCount already includes the latest serving.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandExecutedIncreasedNotification : CustomViewNotification<DemandExecutedIncreasedNotification>
{
    public required DemandItem DemandItem;
}
