/*
 * Asks for a building's harvest, whose rewards are scaled by the production ratio at that moment.
 */
namespace Vorn.Controller;

public sealed class PlayfieldHarvestBuildingHarvestNotification
    : CustomControllerNotification<PlayfieldHarvestBuildingHarvestNotification>
{
    public required HarvestBuildingItem HarvestBuildingItem;
}
