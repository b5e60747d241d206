/*
 * Builds the tree of a producing building with its own feed icon and popups, while StatesSelector
 * arranges the reactions for each state.
 */
using Common.Tree;

namespace Tormelin;

/// <summary>Nests and enclosures. What lives there is fed while it settles in.</summary>
public sealed class ScenicDefaultMonsterComposite : ScenicHarvestCompositeBase
{
    /// <summary>
    /// Shared by the branches for running and for finished production, so that both get the same
    /// sound id.
    /// </summary>
    private const string HarvestSound = "harvest_materialresource";

    public override Composite<object> Composite => new Sequence(
        ProduceSpritesDecoratorContinue(),
        IconsLoopHarvestDecoratorContinue("Sprites/behaviour_monster_feed01"),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        StatesSelector("popup_info_construction_monster",
            ProducingLoopDecorator(HarvestSound, "popup_info_production_monster"), HarvestSound));
}
