/*
 * Builds the tree of a producing building that has construction effects and takes its order of
 * reactions from StatesSelector.
 */
using Common.Tree;

namespace Tormelin;

/// <summary>Pits, quarries and sawmills.</summary>
public sealed class ScenicDefaultProductionComposite : ScenicHarvestCompositeBase
{
    /// <summary>
    /// Passed twice, since the producing branch is built here and the finished one inside
    /// StatesSelector.
    /// </summary>
    private const string HarvestSound = "harvest_materialresource";

    public override Composite<object> Composite => new Sequence(
        ProduceSpritesDecoratorContinue(),
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        StatesSelector("popup_info_construction", ProducingLoopDecorator(HarvestSound, "popup_info_production"), HarvestSound));
}
