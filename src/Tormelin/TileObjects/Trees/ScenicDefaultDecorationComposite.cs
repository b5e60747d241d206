using Common.Tree;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>Ornaments and streets.</summary>
public sealed class ScenicDefaultDecorationComposite : TileObjectCompositeBaseView
{
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        SelectedEffectDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            RemoveEventDecorator(),
            ConstructLoopDecorator("popup_info_construction"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(Apply, Cancel, Rotate, Destruct)));
}
