using Common.Tree;

namespace Tormelin;

/// <summary>The placing ends with the first copy.</summary>
public sealed class TileObjectsOfferItemSinglePlaceBehaviour : TileObjectsOfferItemBehaviourBase
{
    protected override Composite<object> AfterPlacingAction() => TileObjectsOfferBehaviourBase.EndOfferAction(this);
}
