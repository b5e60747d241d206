using Common.Tree;

namespace Tormelin;

/// <summary>Crops that are gone after the harvest, so nobody takes them when they are half grown.</summary>
public sealed class ScenicDefaultPlantDecayComposite : ScenicHarvestCompositeBase
{
    public override Composite<object> Composite => new Sequence(
        ProduceSpritesDecoratorContinue(),
        IconsLoopHarvestDecoratorContinue(),
        AssetInterstageDecoratorContinue(),
        StatesSelector(
            "popup_info_construction_plant",
            ProducingLoopIgnoreHarvestHalfDecorator("popup_info_production_plant"),
            "harvest_materialresource"));
}
