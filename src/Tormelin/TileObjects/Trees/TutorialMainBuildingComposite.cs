using Common.Logging;
using Common.Tree;
using static Vorn.Scenic.TileObjectBehaviourTreeEventType;

namespace Tormelin;

/// <summary>The castle while the game is being explained: a tap is enough to raise it, once somebody has asked for it.</summary>
public sealed class TutorialMainBuildingComposite(Func<bool> isExplained) : TileObjectCompositeBaseView
{
    public override Composite<object> Composite => new Sequence(
        IconsLoopHarvestDecoratorContinue(),
        AssetDecoratorContinue(),
        IsCurrentViewStateDecorator(TileObjectViewState.Idle, IsEventOfTypeDecorator(Focused, new Decorator(
            _ => isExplained(),
            new Sequence(
                OneShotIngameIconAction("Particles/castle_upgrade01", new(0, 4, 0), IngameIconAlignment.CenteredTopFront),
                AutoExecuteOfferAction(KnownIds.FirstCastleUpgrade))))));

    /// <summary>Puts what the offer gives in the place of the building.</summary>
    private TreeAction AutoExecuteOfferAction(uint offerId) => new(_ =>
    {
        if (Facade.DefinitionManager.Offers[offerId] is not { } definition)
        {
            Log.Error(nameof(TutorialMainBuildingComposite), "There is no offer {0}.", offerId);
            return;
        }

        Controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = definition,
            Callback = offer => Controller.ExecuteCommand(new PlayfieldTileObjectReplaceOfferNotification
            {
                OfferItem = offer,
                PlayfieldItem = Facade.ItemManager.Playfields.First!,
                ReplaceTileObjectItem = Item,
            }),
        });
    });
}
