/*
 * Attaches rules to a quest; rules already there stay.
 */
namespace Vorn.Controller;

public sealed class BehaviourRegisterQuestNotification
    : CustomControllerNotification<BehaviourRegisterQuestNotification>
{
    public required QuestItem QuestItem;

    public required IBehaviourContainer Behaviour;
}
