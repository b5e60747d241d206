using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>A quest is told, shows its tasks, thanks the player and pays: each in a window of its own, one leading to the next.</summary>
public sealed class DefaultQuestBookBehaviour : QuestBookBehaviourBase
{
    private const string Description = "story_item_description", Tasks = "story_item_tasks", Outro = "story_item_outro";
    private const string Reward = "reward_story";
    private const string Tutorial = "category_quest_tutorial", Campaign = "category_quest_campaign";

    public override Node Composite => new PrioritySelector(
        IsOpenQuestBookNotificationDecorator(OpenQuestBookAction()),
        IsOpenQuestItemNotificationDecorator(OpenNotifcationQuestItemViewAction()),
        IsQuestViewStateChangedNotificationDecorator(
            IsChangedQuestFamilyDecorator([Family.QuestAchievement, Family.QuestStory], FollowChange())),
        IsSocialPublishedNotificationDecorator(IsRewardPublishedParentDecorator(new PrioritySelector(
            IsSocialPublishedNotificationResultDecorator(true, RewardPublishedAction()),
            RewardPublishFailedAction()))),
        IsScenicEventArguments(FollowClick()));

    private PrioritySelector FollowChange() => new(
        IsChangedQuestViewStateDecorator(QuestViewState.Unaccepted, IsQuestItemOpenDecorator(false, new PrioritySelector(
            IsChangedQuestItemCategoryDecorator(Tutorial, IsChangedQuestNobodysTaskDecorator(OpenDescription())),
            IsChangedQuestItemCategoryDecorator(Campaign, OpenDescription())))),
        IsChangedQuestViewStateDecorator(QuestViewState.Yield, new Sequence(
            // The thanks wait until the player has closed the others.
            CloseChangedQuestItemViewAction(),
            TileObjectToolDisableAction(),
            new PrioritySelector(
                IsNotChangedQuestPreviousViewStateDecorator(QuestViewState.NotAvailable, new PrioritySelector(
                    HasChangedQuestOutroDecorator(OpenChangedQuestItemViewAction(Outro)),
                    AutoOpenQuestRewardViewAction(Reward))),
                // Done before anybody asked for it: the wish comes first, and leads to the thanks.
                OpenChangedQuestItemViewAction(Description)))),
        IsChangedQuestViewStateDecorator(QuestViewState.Running, IsNotChangedQuestPreviousViewStateDecorator(QuestViewState.Unaccepted,
            IsChangedQuestItemCategoryDecorator(Tutorial, new PrioritySelector(
                // Every start of the game announces all that run; one reminder is enough.
                IsNotChangedQuestPreviousViewStateDecorator(QuestViewState.Undefined, OpenDescription()),
                IsQuestItemOpenDecorator(false, OpenDescription()))))));

    private Sequence OpenDescription() =>
        new(TileObjectToolDisableAction(), SetChangedSelectedQuestItemAction(), OpenChangedQuestItemViewAction(Description));

    private PrioritySelector FollowClick() => new(
        IsScenicEventArgumentAction(ViewEventAction.Close, CloseAllAction()),
        IsScenicEventArgumentAction(ViewEventAction.Back, CloseAllAction()),
        IsScenicEventArgumentAction(ViewEventAction.SelectItem, new Sequence(
            SetSelectedQuestItemAction(),
            CloseQuestBookAction(),
            TileObjectToolDisableAction(),
            new PrioritySelector(
                IsEventQuestItemViewStateDecorator(QuestViewState.Unaccepted, OpenQuestItemViewAction(Description)),
                IsEventQuestItemViewStateDecorator(QuestViewState.Running, OpenQuestItemViewAction(Tasks)),
                IsEventQuestItemViewStateDecorator(QuestViewState.Yield, new PrioritySelector(
                    HasEventQuestItemOutroDecorator(OpenQuestItemViewAction(Outro)),
                    OpenQuestRewardViewAction(Reward)))))),
        IsScenicEventArgumentAction(ViewEventAction.SelectCategory, new PrioritySelector(
            IsEventQuestItemViewStateDecorator(QuestViewState.Yield, HasEventQuestItemOutroDecorator(IsEventQuestItemOpenDecorator(
                Description, new Sequence(CloseAllAction(), TileObjectToolDisableAction(), OpenQuestItemViewAction(Outro))))),
            new Sequence(
                CloseAllAction(),
                TileObjectToolDisableAction(),
                new PrioritySelector(
                    IsEventQuestItemViewStateDecorator(QuestViewState.Yield, OpenQuestRewardViewAction(Reward)),
                    OpenQuestItemViewAction(Tasks))))),
        IsScenicEventArgumentAction(ViewEventAction.Apply, new PrioritySelector(
            IsEventQuestItemViewStateDecorator(QuestViewState.Unaccepted, new Sequence(StartSelectedQuestItemAction(), CloseAllAction())),
            IsEventQuestItemViewStateDecorator(QuestViewState.Yield,
                new Sequence(ApplyStoryRewardAction(), CloseRewardAction(), OpenNextYieldingQuestAction(Tutorial, Outro))),
            CloseAllAction())),
        IsEventObjectParameterTypeTaskDecorator(new PrioritySelector(
            IsScenicEventArgumentAction(ViewEventAction.Buy, new Sequence(StartSelectedQuestItemAction(), TaskOfferExecuteAction())),
            IsScenicEventArgumentAction(ViewEventAction.TakeMeThere,
                new Sequence(StartSelectedQuestItemAction(), TakeMeThereTaskAction(), CloseAllAction())))),
        IsEventObjectParameterTypeQuestItemDecorator(IsScenicEventArgumentAction(ViewEventAction.Buy,
            new Sequence(
                ApplyStoryRewardAction(), CloseRewardAction(), PublishStoryRewardAction(), OpenNextYieldingQuestAction(Tutorial, Outro)))));
}
