using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The nodes of the tree behind the windows of levels and awards.</summary>
public abstract class RewardBehaviourBase
{
    public ScenicRewardMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected static Node IsFinishedTaskAchievementItemDecorator(Node child) =>
        IsFinishedQuest(quest => quest.Definition.Family == Family.QuestAchievement, child);

    protected Node IsFinishedTaskQuestContainedInMappingTableDecorator(Node child) =>
        IsFinishedQuest(quest => Mediator.IsContainedInMappingTable(quest), child);

    protected static Node IsFinishedTaskQuestAssetNameDecorator(string asset, Node child) =>
        IsFinishedQuest(quest => quest.Definition.Asset == asset, child);

    protected Node HasQuestTaskFinishedRewardsDecorator(Node child) => Notifies<QuestTaskFinishedNotification>(
        finished => finished.TaskDefinition.FinishRewards.GetPublic(Mediator.Facade.ItemManager).Any(), child);

    protected Node IsRewardPublishedParentDecorator(Node child) =>
        Notifies<SocialPublishedNotification>(published => published.Parent == Mediator, child);

    protected Node OpenAction(string asset) =>
        Handles<QuestTaskFinishedNotification>(finished => Mediator.Open(finished.ParentQuestItem, finished.TaskDefinition, asset));

    protected Node OpenMappedAction() => Handles<QuestTaskFinishedNotification>(finished => Mediator.OpenMapped(finished.ParentQuestItem));

    protected Node CloseAction() => new TreeAction(_ => Mediator.Close());

    protected Node PublishAction() => new TreeAction(_ => Mediator.Publish());

    protected Node RewardPublishedAction() => new TreeAction(_ => Mediator.RewardPublished());

    protected Node RewardPublishFailedAction() => new TreeAction(_ => Mediator.RewardPublishFailed());

    private static Decorator IsFinishedQuest(Func<QuestItem, bool> test, Node child) =>
        Notifies<QuestTaskFinishedNotification>(finished => test(finished.ParentQuestItem), child);
}
