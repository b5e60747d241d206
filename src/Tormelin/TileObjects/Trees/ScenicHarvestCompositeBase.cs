using Common.Tree;
using static Vorn.Scenic.ViewEventAction;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>What all buildings that produce have in common: in each state a tap does something else.</summary>
public abstract class ScenicHarvestCompositeBase : TileObjectCompositeBaseView
{
    /// <param name="producing">What a tap does during production.</param>
    protected Node StatesSelector(string constructPopup, Node producing, string harvestSoundId) => new PrioritySelector(
        RemoveEventDecorator(),
        ConstructLoopDecorator(constructPopup),
        DestructingLoopDecorator(),
        DestructedLoopDecorator(),
        EditLoopDecorator(Apply, Cancel, Rotate, Destruct),
        producing,
        ProducingFinishedLoopDecorator(harvestSoundId),
        RepairLoopDecorator());
}
