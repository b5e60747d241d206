/*
 * Builds the tree of an object that can be cleared away: display steps stand first, then a
 * priority selector lets the first fitting branch answer the event.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>Trees and rocks, which a tap clears away.</summary>
public sealed class ScenicDefaultEnvironmentComposite : TileObjectCompositeBaseView
{
    /// <summary>
    /// In Idle a focus event merely offers Destruct as an option; the item itself goes in the last
    /// branch, when the destruct event arrives.
    /// </summary>
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(Cancel, Destruct),
            IsCurrentViewStateDecorator(TileObjectViewState.Idle, IsEventOfTypeDecorator(Focused, OpenOptionAction(Destruct))),
            IsDestructEvent(DestructItemAction())));
}
