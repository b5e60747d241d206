namespace Vorn.Controller;

public sealed class QuestSetViewStateNotification : CustomControllerNotification<QuestSetViewStateNotification>
{
    public required QuestItem QuestItem;

    public QuestViewState ViewState;
}
