using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>A level gets its feast, any other achievement with a reward a smaller window.</summary>
public sealed class DefaultRewardBehaviour : RewardBehaviourBase
{
    public override Node Composite => new PrioritySelector(
        IsQuestTaskFinishedNotificationDecorator(IsFinishedTaskAchievementItemDecorator(new PrioritySelector(
            IsFinishedTaskQuestContainedInMappingTableDecorator(OpenMappedAction()),
            IsFinishedTaskQuestAssetNameDecorator("achievement_collect-xp", OpenAction("reward_level_up")),
            HasQuestTaskFinishedRewardsDecorator(OpenAction("reward_achievement"))))),
        IsScenicEventArguments(new PrioritySelector(
            IsScenicEventArgumentAction(ViewEventAction.Close, CloseAction()),
            IsScenicEventArgumentAction(ViewEventAction.Back, CloseAction()),
            IsScenicEventArgumentAction(ViewEventAction.Buy, new Sequence(PublishAction(), CloseAction())))),
        IsSocialPublishedNotificationDecorator(IsRewardPublishedParentDecorator(new PrioritySelector(
            IsSocialPublishedNotificationResultDecorator(true, RewardPublishedAction()),
            RewardPublishFailedAction()))));
}
