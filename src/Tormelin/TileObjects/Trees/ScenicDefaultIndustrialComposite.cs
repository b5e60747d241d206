/*
 * Builds the tree of a producing building with construction effects and leaves the reaction in
 * each state to the inherited StatesSelector.
 */
using Common.Tree;

namespace Tormelin;

/// <summary>Homes that pay taxes.</summary>
public sealed class ScenicDefaultIndustrialComposite : ScenicHarvestCompositeBase
{
    /// <summary>
    /// Goes to the producing branch and to StatesSelector, which needs it for finished production.
    /// </summary>
    private const string HarvestSound = "harvest_softcurrency";

    public override Composite<object> Composite => new Sequence(
        ProduceSpritesDecoratorContinue(),
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        StatesSelector("popup_info_construction", ProducingLoopDecorator(HarvestSound, "popup_info_production"), HarvestSound));
}
