/*
 * Detaches a quest's rules, then pushes a progress score.
 */
namespace Vorn.Controller;

public sealed class BehaviourUnregisterQuestNotification
    : CustomControllerNotification<BehaviourUnregisterQuestNotification>
{
    public required QuestItem QuestItem;
}
