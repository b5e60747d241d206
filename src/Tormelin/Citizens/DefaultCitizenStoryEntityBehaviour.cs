/*
 * Describes one errand's citizen as a tree in which event decorators guard the branches and each
 * selector takes the first child that succeeds. At the start the character and an icon for the
 * errand's state are added, a selected icon opens a matching window, and later changes swap the
 * icon or remove the citizen.
 */
using Common.Tree;
using static Vorn.Model.QuestViewState;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

/// <summary>Somebody walks under a bubble that tells how far his errand has come, and leaves when it is done.</summary>
public sealed class DefaultCitizenStoryEntityBehaviour : CitizenStoryEntityBehaviourBase
{
    private const string YieldIcon = "Sprites/citizen_story_yield01", RunningIcon = "Sprites/citizen_story_running01";

    /// <summary>
    /// Children without a condition stand last in their selector, since they would otherwise hide
    /// those after them: a Running errand falls through to "story_item_tasks". On completion the
    /// entity itself goes last, after its icon and character.
    /// </summary>
    public override Composite<object> Composite => new PrioritySelector(
        IsInitializeEvent(new Sequence(
            AddCharacterAction(CitizenBehaviours.Walk),
            new PrioritySelector(
                IsQuestViewStateDecorator(Yield, AddIconAction(YieldIcon)),
                IsQuestViewStateDecorator(Running, AddIconAction(RunningIcon)),
                AddIconAction("Sprites/citizen_story01")))),
        IsSelectedIconParentDecorator(new PrioritySelector(
            IsQuestViewStateDecorator(Unaccepted, OpenQuestItemAction("story_item_description")),
            IsQuestViewStateDecorator(Yield, new PrioritySelector(
                HasQuestItemOutroDecorator(OpenQuestItemAction("story_item_outro")),
                OpenQuestItemAction("reward_story"))),
            OpenQuestItemAction("story_item_tasks"))),
        IsChangedQuestParentDecorator(new PrioritySelector(
            IsChangedQuestViewStateDecorator(Yield, new Sequence(RemoveIconAction(), AddIconAction(YieldIcon))),
            IsChangedQuestViewStateDecorator(Running, new Sequence(RemoveIconAction(), AddIconAction(RunningIcon))),
            IsChangedQuestViewStateDecorator(Completed, new Sequence(
                OneShotIconAction("Sprites/effect_story_npc01"),
                RemoveIconAction(),
                RemoveCharacterAction(),
                RemoveCitizenStoryEntityAction())))),
        IsUserRewardedParentStoryDecorator(OneShotRewardIconAction("Sprites/sprite_reward_jumping")));
}
