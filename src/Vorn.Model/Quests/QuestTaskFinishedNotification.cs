/*
 * Tells the views which task was finished and the quest item it belongs to.
 */
using Common.Mvc;

namespace Vorn.Model;

public sealed class QuestTaskFinishedNotification : CustomViewNotification<QuestTaskFinishedNotification>
{
    public required TaskDefinition TaskDefinition;

    public required QuestItem ParentQuestItem;
}
