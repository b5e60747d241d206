/*
 * Makes PlayfieldModule clear the payment noted for this building, through the same handler as a
 * cancelled object offer.
 */
namespace Vorn.Controller;

public sealed class PlayfieldHarvestBuildingCancelProduceOfferNotification
    : CustomControllerNotification<PlayfieldHarvestBuildingCancelProduceOfferNotification>
{
    public required HarvestBuildingItem OfferHarvestBuildingItem;
}
