/*
 * Carries the quest item, already in its new view state, and the state before; both are equal if
 * the state stayed.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class QuestViewStateChangedNotification : CustomViewNotification<QuestViewStateChangedNotification>
{
    public required QuestItem QuestItem;

    public QuestViewState PreviousViewState;
}
