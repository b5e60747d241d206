namespace Vorn.Controller;

/// <summary>Orders a production.</summary>
public sealed class PlayfieldHarvestBuildingExecuteProduceOfferNotification
    : CustomControllerNotification<PlayfieldHarvestBuildingExecuteProduceOfferNotification>
{
    public required OfferItem OfferItem;

    /// <summary>The building whose offer it is, when it is one that the parent has replaced.</summary>
    public HarvestBuildingItem? OfferHarvestBuildingItem;

    /// <summary>The building that produces.</summary>
    public required HarvestBuildingItem ParentHarvestBuildingItem;
}
