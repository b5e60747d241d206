using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>Workshops, which stand idle until the player orders something.</summary>
public sealed class ScenicDefaultCraftingComposite : TileObjectCompositeBaseView
{
    private const string HarvestSound = "harvest_softcurrency";

    public override Composite<object> Composite => new Sequence(
        SpritesDecoratorContinue(),
        new DecoratorContinue(IsProducingFinishedCondition(IsEventOfTypeDecorator(
            Focused,
            OneShotIngameIconAction("Particles/stars03", default, IngameIconAlignment.CenteredTopFront)))),
        IconsLoopCraftingDecoratorContinue(),
        AssetDecoratorContinue(),
        ConstructEffectDecoratorContinue(),
        ConstructedEffectDecoratorContinue(),
        new PrioritySelector(
            CraftingIdleLoopDecorator(),
            RemoveEventDecorator(),
            ConstructLoopDecorator("popup_info_crafting_construction"),
            DestructingLoopDecorator(),
            DestructedLoopDecorator(),
            EditLoopDecorator(Apply, Cancel, Rotate, Destruct),
            ProducingLoopDecorator(HarvestSound, "popup_info_crafting_production"),
            ProducingFinishedLoopDecorator(HarvestSound),
            RepairLoopDecorator()));
}
