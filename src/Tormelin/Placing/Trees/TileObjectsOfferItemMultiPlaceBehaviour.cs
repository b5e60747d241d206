using Common.Tree;

namespace Tormelin;

/// <summary>Each copy that is put down brings the next one.</summary>
public sealed class TileObjectsOfferItemMultiPlaceBehaviour : TileObjectsOfferItemBehaviourBase
{
    protected override Composite<object> AfterPlacingAction() =>
        new TreeAction(_ => View.SendNotification(new ScenicTileObjectPlaceOfferSetItemNotification { OfferItem = OfferItem }));
}
