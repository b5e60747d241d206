namespace Vorn.Controller;

public sealed class DemandSetViewStateNotification : CustomControllerNotification<DemandSetViewStateNotification>
{
    public required DemandItem DemandItem;

    public DemandViewState ViewState;
}
