using Node = Common.Tree.Composite<Vorn.Controller.TileObjectBehaviourContext>;

namespace Vorn.Controller;

/// <summary>
/// What the rules of tile objects are composed of. The first part of a tree whose moment has come takes the run, so the
/// order of the parts is the rule: what is being built can't be torn down, what is being moved does not produce.
/// </summary>
public abstract partial class TileObjectBehaviourBase : BehaviourBase<TileObjectBehaviourContext>
{
    protected override TileObjectBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((TileObjectItem)actor, treeEvent);

    protected Node SetViewStateDecoratorContinue(TileObjectViewState viewState) => DoIf(
        context => context.TileObjectItem.ViewState != viewState,
        context => Controller.ExecuteCommand(new PlayfieldTileObjectSetViewStateNotification
        {
            TileObjectItem = context.TileObjectItem,
            ViewState = viewState,
        }));

    /// <summary>Holds the tile object back from everything that follows until the player has moved it.</summary>
    protected Node EditRunningDecorator() => If(
        context => context.TileObjectItem.ActionState == TileObjectActionState.Editing,
        If(context => context.Event is EditExitEvent, SetActionState(TileObjectActionState.Default)));

    protected Node EditTriggerDecorator() =>
        If(context => context.Event is EditEnterEvent, SetActionState(TileObjectActionState.Editing));

    /// <summary>Ends the rules of the tile object until they are attached anew.</summary>
    protected Node RemoveBehaviourAction() => Do(context => Controller.ExecuteCommand(
        new BehaviourUnregisterTileObjectNotification { TileObjectItem = context.TileObjectItem }));

    private protected void Reward(
        TileObjectItem tileObject,
        ImmutableArray<RewardDefinition> rewards,
        bool notify = true,
        RewardDefinition.RewardType rewardType = RewardDefinition.RewardType.Default)
    {
        if (rewards.IsEmpty)
            return;

        Controller.ExecuteCommand(new PlayerRewardsNotification
        {
            RewardDefinitions = rewards,
            ParentItem = tileObject,
            DoNotNotify = !notify,
            RewardType = rewardType,
        });
    }

    /// <summary>The new end of a process that takes so many seconds; never in the past.</summary>
    private protected static long Boost(in TileObjectBehaviourContext context, long finish, float duration)
    {
        var boost = (BoostEvent)context.Event!;
        float seconds = boost.Type == BoostEvent.BoostType.Seconds ? boost.BoostFactor : duration * boost.BoostFactor;
        return Math.Max(GameTime.AddSeconds(finish, -seconds), context.CurrentTick);
    }

    private Node SetActionState(TileObjectActionState actionState) => DoIf(
        context => context.TileObjectItem.ActionState != actionState,
        context => Controller.ExecuteCommand(new PlayfieldTileObjectSetActionStateNotification
        {
            TileObjectItem = context.TileObjectItem,
            ActionState = actionState,
        }));
}
