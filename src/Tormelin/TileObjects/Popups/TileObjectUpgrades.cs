namespace Tormelin;

internal static class TileObjectUpgrades
{
    /// <summary>Without the offer that turns a bed back into its patch, which would wipe the crop.</summary>
    public static IEnumerable<OfferDefinition> GetUpgradeOffers(this TileObjectDefinition definition) =>
        definition.GetOwningOffersByFamily(Family.OfferConstruct)
            .Where(offer => offer.OfferedDefinition?.Family != Family.IdleBuildingPatch);

    public static TileObjectDefinition? GetNextLevel(this TileObjectDefinition definition) =>
        definition.GetUpgradeOffers().Select(offer => offer.OfferedDefinition).OfType<TileObjectDefinition>().FirstOrDefault();
}
