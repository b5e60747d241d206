/*
 * Builds the tree of a producing object without the construction effect steps; StatesSelector
 * still gives construction its popup.
 */
using Common.Tree;

namespace Tormelin;

/// <summary>Trees and bushes that bear again and again.</summary>
public sealed class ScenicDefaultPlantComposite : ScenicHarvestCompositeBase
{
    /// <summary>
    /// Given to the branches for running and for finished production.
    /// </summary>
    private const string HarvestSound = "harvest_materialresource";

    public override Composite<object> Composite => new Sequence(
        ProduceSpritesDecoratorContinue(),
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        StatesSelector("popup_info_construction_plant", ProducingLoopDecorator(HarvestSound, "popup_info_production_plant"), HarvestSound));
}
