/*
 * Builds the branch of the behaviour tree that takes a tile object through its construction. The
 * stage is read from the TileObjectItem: ConstructTimeFinish is 0 before the start,
 * ConstructTimeFinished is 0 until the end. The first run sets the finish time and pays the start
 * rewards, later ones accept boosts, and the run that reaches the finish time stops construction,
 * pays, calls finish and sets the next view state.
 */
using static Vorn.Model.TileObjectViewState;
using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

// Rewards are stamped after they were paid: a payment that fails is tried again, one that succeeds is never repeated.
public abstract partial class TileObjectBehaviourBase
{
    /// <summary>Takes every run until the tile object is built.</summary>
    /// <param name="notify">Whether the views hear of the rewards at the end.</param>
    protected Node ConstructDecorator(TileObjectViewState nextState, bool notify) =>
        ConstructDecorator(nextState, notify, _ => { });

    /// <summary>
    /// The run that starts construction ignores a BoostEvent, since the two are arms of one IfElse.
    /// The due test follows in the same run, so a duration of 0 is finished at once.
    /// </summary>
    private protected Node ConstructDecorator(
        TileObjectViewState nextState, bool notify, Action<TileObjectBehaviourContext> finish) => If(
        context => context.TileObjectItem.ConstructTimeFinished == 0,
        AllOf(
            IfElse(
                context => context.TileObjectItem.ConstructTimeFinish > 0,
                DoIf(context => context.Event is BoostEvent, BoostConstruction),
                Do(StartConstruction)),
            DoIf(context => context.TileObjectItem.ConstructStartRewarded == 0, PayConstructionStart),
            FirstOf(
                If(
                    context => context.CurrentTick >= context.TileObjectItem.ConstructTimeFinish,
                    AllOf(
                        Do(StopConstruction),
                        DoIf(
                            context => context.TileObjectItem.ConstructFinishRewarded == 0,
                            context => PayConstructionFinish(context, notify)),
                        Do(finish),
                        SetViewStateDecoratorContinue(nextState))),
                SetViewStateDecoratorContinue(Constructing))));

    private static void StartConstruction(TileObjectBehaviourContext context)
    {
        var tileObject = context.TileObjectItem;
        tileObject.ConstructTimeFinish =
            GameTime.AddSeconds(context.CurrentTick, tileObject.Definition.ConstructTimeDuration);

        // An upgrade inherits the latest vanilla time of the buildings it replaces: 100 and 250
        // give 250. The check also makes sure that Max has at least one value to work on.
        if (ReplacesBuilding(tileObject))
        {
            tileObject.ConstructVanillaTimeFinished = tileObject.UpgradeFromItems
                .Where(predecessor => !IsBuildingSite(predecessor))
                .Max(predecessor => predecessor.ConstructVanillaTimeFinished);
        }
    }

    private static void BoostConstruction(TileObjectBehaviourContext context)
    {
        var tileObject = context.TileObjectItem;
        // Replaces the finish time before the due test of the same run, so a boost can complete
        // the construction immediately.
        tileObject.ConstructTimeFinish =
            Boost(context, tileObject.ConstructTimeFinish, tileObject.Definition.ConstructTimeDuration);
        tileObject.ConstructBoostedCount++;
    }

    private void StopConstruction(TileObjectBehaviourContext context)
    {
        var tileObject = context.TileObjectItem;
        // Takes the planned time and not the current tick, so a late run makes no difference: due
        // at 500 and seen at 620, the object is finished at 500.
        tileObject.ConstructTimeFinished = tileObject.ConstructTimeFinish;
        Controller.ExecuteCommand(new PlayerTrustAccountClearNotification { ParentItem = tileObject });

        // Only a new building is stamped here; an upgrade keeps the vanilla time that
        // StartConstruction took over.
        if (!ReplacesBuilding(tileObject))
        {
            tileObject.ConstructInitialTimeFinished = tileObject.ConstructTimeFinish;
            tileObject.ConstructVanillaTimeFinished = tileObject.ConstructTimeFinish;
        }
    }

    private void PayConstructionStart(TileObjectBehaviourContext context)
    {
        Reward(context.TileObjectItem, context.TileObjectItem.Definition.ConstructStartRewards);
        context.TileObjectItem.ConstructStartRewarded = context.CurrentTick;
    }

    private void PayConstructionFinish(TileObjectBehaviourContext context, bool notify)
    {
        var tileObject = context.TileObjectItem;
        // The caller's notify reaches only this payment; the loans below always pass false.
        Reward(tileObject, tileObject.Definition.ConstructFinishRewards, notify);
        Reward(
            tileObject, tileObject.Definition.ConstructFinishRewardLoans, false, RewardDefinition.RewardType.Loan);
        tileObject.ConstructFinishRewarded = context.CurrentTick;
    }

    // What rises on a building site is new, and no upgrade.
    private static bool ReplacesBuilding(TileObjectItem tileObject) =>
        tileObject.UpgradeFromItems.Any(predecessor => !IsBuildingSite(predecessor));

    /// <summary>
    /// Goes by the family alone. An object with no predecessors, or with sites only, therefore
    /// counts as new in ReplacesBuilding.
    /// </summary>
    private static bool IsBuildingSite(TileObjectItem tileObject) =>
        tileObject.Definition.Family is Family.TileObjectBuildingSites or Family.TileObjectBuildingSiteStatic;
}
