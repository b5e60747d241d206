using static Vorn.Model.QuestViewState;
using Node = Common.Tree.Composite<Vorn.Controller.QuestBehaviourContext>;

namespace Vorn.Controller;

/// <summary>
/// A quest is offered or starts by itself, runs until its tasks are done or its time is up, and waits for the player to
/// take the rewards. Tasks are asked before the deadline: a quest finished in the last moment counts as finished.
/// </summary>
public sealed class DefaultStoryBehaviour : QuestBehaviourBase
{
    protected override Node GetComposite() => FirstOf(
        If(context => context.QuestItem.QuestTimeDeclined > 0, Do(Unregister)),
        If(
            context => context.QuestItem.QuestTimeFinished == 0,
            IfElse(IsAvailable, RunDecorator(), SetViewState(NotAvailable))),
        AllOf(SetViewState(Completed), Do(Unregister)));

    private Node RunDecorator() => FirstOf(
        If(
            context => context.QuestItem.QuestTimeStart == 0,
            IfElse(context => context.Definition.AwaitsConfirmation, OfferDecorator(), Do(Accept))),
        If(context => context.CurrentTick < context.QuestItem.QuestTimeStart, SetViewState(Waiting)),
        If(
            context => context.QuestItem.QuestResult is null,
            FirstOf(
                If(AreTasksFinished, AllOf(SetResult(true), ConfirmationDecorator())),
                If(IsTimeout, AllOf(SetResult(false), ConfirmationDecorator())),
                SetViewState(Running))),
        ConfirmationDecorator());

    private Node OfferDecorator() => FirstOf(
        If(context => context.Event is CancelEvent, AllOf(Do(Decline), SetViewState(Declined))),
        If(context => context.Event is ApplyEvent, Do(Accept)),
        SetViewState(Unaccepted));

    // Only what the player can see is worth waiting for.
    private Node ConfirmationDecorator() => FirstOf(
        If(context => HasPublicRewards(context) && context.Event is not ApplyEvent, SetViewState(Yield)),
        If(
            context => !HasRewards(context) && LoopsAgain(context) && context.Definition.AwaitsConfirmation,
            SetViewState(Yield)),
        AllOf(Do(PayRewards), Do(Conclude), SetViewState(Acknowledged)));

    private Node SetViewState(QuestViewState viewState) => DoIf(
        context => context.QuestItem.ViewState != viewState,
        context => Controller.ExecuteCommand(
            new QuestSetViewStateNotification { QuestItem = context.QuestItem, ViewState = viewState }));

    private Node SetResult(bool result) => Do(context =>
    {
        context.QuestItem.QuestResult = result;
        PushScore();
    });

    private static bool IsAvailable(QuestBehaviourContext context) => context.QuestItem.IsAccepted()
        ? context.QuestItem.FulfillsStateRequirements(context.World)
        : context.Definition.HasFinishedDependencies(context.World)
            && context.Definition.FulfilsAllRequirements(context.World);

    private static bool IsTimeout(QuestBehaviourContext context) =>
        context.QuestItem.QuestTimeFinish > 0 && context.CurrentTick > context.QuestItem.QuestTimeFinish;

    private static bool LoopsAgain(QuestBehaviourContext context) =>
        context.QuestItem.QuestFinishedCount < context.Definition.QuestLoops;

    private static bool HasRewards(QuestBehaviourContext context) =>
        !context.Definition.QuestSuccessRewards.IsEmpty || !context.Definition.QuestFailureRewards.IsEmpty;

    private static bool HasPublicRewards(QuestBehaviourContext context) =>
        HasPublic(context, context.Definition.QuestSuccessRewards)
        || HasPublic(context, context.Definition.QuestFailureRewards);

    private static bool HasPublic(QuestBehaviourContext context, ImmutableArray<RewardDefinition> rewards)
    {
        foreach (var reward in rewards)
        {
            if (!reward.IsInternal && reward.FulfilsAllRequirements(context.World))
                return true;
        }

        return false;
    }

    private void Decline(QuestBehaviourContext context)
    {
        context.QuestItem.QuestTimeDeclined = context.CurrentTick;
        PushScore();
    }

    private void Accept(QuestBehaviourContext context)
    {
        Restart(context);
        PushScore();
        if (context.QuestItem.QuestFirstStartRewarded > 0)
            return;

        Reward(context.QuestItem, context.Definition.QuestFirstStartRewards);
        context.QuestItem.QuestFirstStartRewarded = context.CurrentTick;
    }

    private bool AreTasksFinished(QuestBehaviourContext context)
    {
        bool areFinished = true;
        foreach (var task in context.Definition.QuestObserveTasks)
        {
            if (TryFinishTask(context, task))
                Announce(context, task);
            areFinished &= !IsTaskOpen(context, task);
        }

        return areFinished;
    }

    private void PayRewards(QuestBehaviourContext context) => Reward(
        context.QuestItem,
        context.QuestItem.QuestResult == true
            ? context.Definition.QuestSuccessRewards
            : context.Definition.QuestFailureRewards);

    private void Conclude(QuestBehaviourContext context)
    {
        var quest = context.QuestItem;
        bool loopsAgain = LoopsAgain(context);
        quest.QuestFinishedCount++;
        if (loopsAgain)
            Restart(context);
        else
            quest.QuestTimeFinished = quest.QuestTimeFinish > 0 ? quest.QuestTimeFinish : context.CurrentTick;
        PushScore();
    }
}
