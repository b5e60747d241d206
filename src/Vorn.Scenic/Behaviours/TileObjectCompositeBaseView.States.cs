using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>
/// Here: what a tile object does in each of its states. Most parts succeed only when they acted; an object waiting for a harvest or
/// a repair consumes every event.
/// </remarks>
public partial class TileObjectCompositeBaseView
{
    protected Node ConstructLoopDecorator(string windowAsset) =>
        IsCurrentViewStateDecorator(Constructing, Tapped(OpenPopupAction("constructing", windowAsset)));

    protected Node DestructingLoopDecorator() =>
        IsCurrentViewStateDecorator(Destructing, Tapped(OpenPopupAction("destructing", "popup_info_destructing")));

    protected Node DestructedLoopDecorator() => IsCurrentViewStateDecorator(Destructed, ViewStateChanged(RequestRemoveItemAction()));

    /// <param name="options">What the player may do while he moves it, in the order of the buttons.</param>
    protected Node EditLoopDecorator(params ViewEventAction[] options) =>
        IsCurrentActionStateDecorator(TileObjectActionState.Editing, new PrioritySelector(
            IsEventOfTypeDecorator(TileObjectBehaviourTreeEventType.ActionStateChanged, StartEditItemAction(options)),
            IsTileObjectPlaceEvent(new Sequence(IsItemChangedDecoratorContinue(UpdateItemAction()), EndEditItemAction())),
            IsCancelEvent(new Sequence(ResetItemAction(), EndEditItemAction())),
            IsDestructEvent(new Sequence(ResetItemAction(), DestructItemAction(), EndEditItemAction()))));

    /// <summary>Half of the harvest may be taken before its time.</summary>
    protected Node ProducingLoopDecorator(string harvestSoundId, string popup) => IsProducingDecorator(Tapped(new PrioritySelector(
        IsCurrentViewStateDecorator(Producing, OpenPopupAction("producing", popup)),
        IsCurrentViewStateDecorator(WaitForHarvestHalf, Harvest(harvestSoundId)))));

    protected Node ProducingLoopIgnoreHarvestHalfDecorator(string popup) =>
        IsProducingDecorator(Tapped(OpenPopupAction("producing", popup)));

    /// <summary>Whatever has been produced may be taken at any time.</summary>
    protected Node ProducingImmediateHarvestLoopDecorator(string harvestSoundId, string popup) =>
        IsCurrentViewStateDecorator(Producing, Tapped(new PrioritySelector(
            HasProducedMinimumRewardDecorator(Harvest(harvestSoundId)),
            OpenPopupAction("producing", popup))));

    protected Node ProducingFinishedLoopDecorator(string harvestSoundId) => IsProducingFinishedCondition(Tapped(Harvest(harvestSoundId)));

    /// <summary>A tap starts the repair if the player can pay for it.</summary>
    protected Node RepairLoopDecorator() => new PrioritySelector(
        IsWaitForRepairCondition(Tapped(IsOfferStateChoice(
            KnownIds.AutomaticRepair,
            OfferState.OK,
            RepairAction(),
            OpenPopupAction("wait_for_repair", "popup_info_damaged")))),
        new Condition(_ => Item.ViewState == Repairing, new PrioritySelector(
            Tapped(OpenPopupAction("repairing", "popup_info_repairing")),
            ViewStateChanged(AudioPlayGroupAction("tileobject_repair_start", this)))));

    protected Node CraftingIdleLoopDecorator() => IsCurrentViewStateDecorator(Idle, Tapped(new PrioritySelector(
        IsAssetNameDecorator(
            ["valentine_fountain_of_love01", "cement_factory01", "summer_big_laboratory01", "summer_laboratory01"],
            OpenPopupAction("idle_craft", "popup_info_crafting_idle_advanced")),
        OpenPopupAction("idle_craft", "popup_info_crafting_idle"))));

    private Node Harvest(string soundId) => new Sequence(StartSelectEffectAction(), HarvestAction(), AudioPlayGroupAction(soundId, this));
}
