using Vorn.Model;

namespace ContentTool;

internal sealed class UpgradesClimb : EditionRule
{
    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var offer in content.Definitions.Offers.GetEntriesByFamily(Family.OfferConstruct))
        {
            foreach (var old in offer.OfferOwnerDefinitions.OfType<TileObjectDefinition>())
            {
                if (offer.OfferedDefinition is not TileObjectDefinition next || offer.OfferedAmount != 1)
                {
                    yield return content.Fault(offer, "gives no single building");
                    continue;
                }
                bool isSown = old.Family == Family.HarvestBuildingPlantDecay || next.Family == Family.HarvestBuildingPlantDecay;
                if (next.BuildingLevel <= old.BuildingLevel && !isSown)
                    yield return content.Fault(offer, $"{next.Name} is no higher than {old.Name}");
                if ((next.DimensionTileWidth, next.DimensionTileDepth) != (old.DimensionTileWidth, old.DimensionTileDepth))
                    yield return content.Fault(offer, $"{next.Name} covers other tiles than {old.Name}");
            }
        }
    }
}
