/*
 * Carries an order with its new ViewState already set, beside the former one.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class DemandViewStateChangedNotification : CustomViewNotification<DemandViewStateChangedNotification>
{
    public required DemandItem DemandItem;

    public DemandViewState PreviousViewState;
}
