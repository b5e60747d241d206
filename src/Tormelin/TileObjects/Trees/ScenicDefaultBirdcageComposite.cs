using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

public sealed class ScenicDefaultBirdcageComposite : TileObjectCompositeBaseView
{
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            EditLoopDecorator(Apply, Cancel, Rotate, Destruct),
            IsCurrentViewStateDecorator(TileObjectViewState.Idle,
                IsEventOfTypeDecorator(Focused, OpenPopupAction("general", "popup_info_birdcage_overview"))),
            ConstructLoopDecorator("popup_info_main_construction_goblin"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator()));
}
