/*
 * Builds the behaviour tree of one citizen's task, from the offer's creation to the task's
 * removal. Each child of the root answers one kind of event, and the first child that takes the
 * event keeps it from those below. The created offer starts the timed task and shows a face;
 * selecting the icon locks the task and opens a prompt, whose events execute the offer or unlock
 * the task. The paths that finish a task go through End. CreateSupply hands out the trees and
 * reuses those whose entity is no longer among the mediator's tasks.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

/// <summary>Somebody stops and waves for a while. He cheers when his wish is granted, and sighs when nobody has come.</summary>
public sealed class DefaultCitizenTaskEntityBehaviour : CitizenTaskEntityBehaviourBase
{
    private const float Seconds = 10;
    private const string Satisfaction = "scorequotient", Prompt = "popup_prompt_citizen_task";

    /// <summary>
    /// Built at the first read and then kept. Order matters: an offer update with state OK is taken
    /// by the empty action, so it never reaches the next branch, which ends the task. The lock
    /// taken before the prompt opens keeps the expiry branch off, so a task that expires meanwhile
    /// is ended by the Close event instead; one that has not expired is only unlocked.
    /// </summary>
    public override Composite<object> Composite => field ??= new PrioritySelector(
        IsUserUpdateItemValueNotificationDecorator(IsTaskStartedDecorator(UpdateOfferAction())),
        IsAddTaskEventDecorator(IsAddTaskEventOwnerDecorator(SendCreateTaskOffersAction())),
        IsOfferCreatedOwnerDecorator(new Sequence(
            StartCreatedOfferTaskAction(Seconds),
            new PrioritySelector(
                HasValidTaskDecorator(new Sequence(ShowFace(), SendChangeBehaviourAction(CitizenBehaviours.Attention))),
                RemoveTaskAction()))),
        IsTaskExpiredEventDecorator(IsTaskExpiredEventOwnerDecorator(IsExpiredTaskNotLockedDecorator(
            End(SendOneShotBehaviourAction(CitizenBehaviours.Sad))))),
        IsSelectedIconParentDecorator(IsTaskNotLockedDecorator(new Sequence(LockTaskAction(), OpenPrompt()))),
        IsCustomEventOwnerDecorator(new PrioritySelector(
            IsCustomEventNameDecorator(ViewEventAction.Apply, SendExecuteOfferAction()),
            IsCustomEventNameDecorator(ViewEventAction.Close, new PrioritySelector(
                IsTaskExpiredDecorator(End(EmptyAction())),
                UnlockTaskAction())))),
        HasOfferExecutedItemDecorator(End(SendOneShotBehaviourAction(CitizenBehaviours.Joy))),
        IsUpdatedOfferStateDecorator(OfferState.OK, EmptyAction()),
        IsOfferUpdatedOwnerDecorator(End(EmptyAction())),
        IsParentOfferUpdatedOwnerDecorator(OpenDeficienciesPromptAction("popup_prompt_citizen_task_error", "Icons/error")));

    /// <summary>Gives each wish a tree. The nodes keep nothing of a wish, so the tree of one that has ended serves the next.</summary>
    public static Func<ScenicCitizenTaskMediator, ViewCitizenTaskEntity, CitizenTaskEntityBehaviourBase> CreateSupply()
    {
        List<DefaultCitizenTaskEntityBehaviour> made = [];
        return (mediator, entity) =>
        {
            // A tree is free when its entity is not among the tasks, so an entity must be listed
            // there before the next call, or its tree is given away. With two running tasks a
            // third gets a new tree; once one of them ends, the next wish takes over its tree.
            if (made.Find(other => !mediator.GetTasks().Values.Contains(other.Entity)) is not { } behaviour)
                made.Add(behaviour = new() { Mediator = mediator, Entity = entity });
            // Needed for a reused tree, which still points to its former entity.
            behaviour.Entity = entity;
            return behaviour;
        };
    }

    /// <summary>
    /// The bands join without overlap, so a stock of 75 gives the sad sprite. If no band matches,
    /// the sequence in Composite stops before the attention behaviour and its selector falls
    /// through to RemoveTaskAction.
    /// </summary>
    private PrioritySelector ShowFace() => new(
        HasResourceStockAmountDecorator(Satisfaction, 0, 60, SendAddItemAction("Sprites/citizen_score_scared01")),
        HasResourceStockAmountDecorator(Satisfaction, 61, 80, SendAddItemAction("Sprites/citizen_score_sad01")),
        HasResourceStockAmountDecorator(Satisfaction, 81, 90, SendAddItemAction("Sprites/citizen_score_satisfied01")),
        HasResourceStockAmountDecorator(Satisfaction, 91, 100, SendAddItemAction("Sprites/citizen_score_happy01")));

    /// <summary>
    /// The last entry has no condition, so a prompt opens even when no amount matches. The amounts
    /// are the upper ends of the bands in ShowFace; change both together.
    /// </summary>
    private PrioritySelector OpenPrompt() => new(
        IsOfferRequirementAmountDecorator(Satisfaction, 60, OpenTaskPromptAction(Prompt, "Icons/citizen_score_scared")),
        IsOfferRequirementAmountDecorator(Satisfaction, 80, OpenTaskPromptAction(Prompt, "Icons/citizen_score_sad")),
        IsOfferRequirementAmountDecorator(Satisfaction, 90, OpenTaskPromptAction(Prompt, "Icons/citizen_score_satisfied")),
        OpenTaskPromptAction(Prompt, "Icons/citizen_score_happy"));

    /// <summary>
    /// The task is removed last, so the icon, the walk and the reaction are dealt with while it
    /// still exists.
    /// </summary>
    private Sequence End(Composite<object> reaction) =>
        new(SendRemoveIconAction(), SendChangeBehaviourAction(CitizenBehaviours.Walk), reaction, RemoveTaskAction());
}
