namespace Vorn.Model;

// A building is upgraded by a construction offer that it owns and that offers the next building. Field and plant turn
// into each other that way, so every walk along the chain remembers where it has been.
public partial class TileObjectDefinition
{
    /// <summary>The highest level that the player could reach from here now.</summary>
    public ushort GetMaximumBuildingLevel(ItemManager itemManager)
    {
        var highest = this;
        while (highest.CheckNextUpgrade(itemManager) is { } next)
            highest = next;
        return highest.BuildingLevel;
    }

    /// <summary>The shop offers of this building or, if it is reached by upgrades alone, of the first of its chain.</summary>
    public ImmutableArray<OfferDefinition> GetBasicShopOffers()
    {
        RootDefinition? current = this;
        var visited = new HashSet<uint>();
        while (current is not null && visited.Add(current.Id))
        {
            var shopOffers = OffersOf(current, Family.OfferShop).ToImmutableArray();
            if (!shopOffers.IsEmpty)
                return shopOffers;
            current = OffersOf(current, Family.OfferConstruct).FirstOrDefault()?.OfferOwnerDefinitions.FirstOrDefault();
        }

        return [];
    }

    /// <summary>This definition or the first one along its upgrades that is of the class.</summary>
    public T? GetFirstOfTypeInUpgrades<T>()
        where T : RootDefinition
    {
        RootDefinition? current = this;
        var visited = new HashSet<uint>();
        while (current is not null && visited.Add(current.Id))
        {
            if (current is T found)
                return found;
            current = current.GetOwningOffersByFamily(Family.OfferConstruct).FirstOrDefault()?.OfferedDefinition;
        }

        return null;
    }

    /// <summary>With upgrades, also the objects that replaced one of this definition.</summary>
    public IEnumerable<TileObjectItem> GetItemsOnPlayfield(PlayfieldItem playfieldItem, bool includeUpgraded)
    {
        ArgumentNullException.ThrowIfNull(playfieldItem);
        return playfieldItem.GetCompleteStock().OfType<TileObjectItem>()
            .Where(item => item.Definition == this || (includeUpgraded && item.IsUpgradedFrom(this)));
    }

    /// <summary>With upgrades, the search goes on with the buildings from which this one is upgraded.</summary>
    public TileObjectItem? GetItemOnPlayfield(PlayfieldItem playfieldItem, bool includeUpgraded) =>
        GetItemsOnPlayfield(playfieldItem, includeUpgraded).FirstOrDefault()
        ?? (includeUpgraded ? GetPredecessorOnPlayfield(playfieldItem, []) : null);

    private TileObjectDefinition? CheckNextUpgrade(ItemManager itemManager) =>
        GetOwningOffersByFamily(Family.OfferConstruct)
            .Where(offer => offer.OfferedDefinition is TileObjectDefinition next
                && next.BuildingLevel > BuildingLevel && offer.FulfilsAllRequirements(itemManager))
            .Select(offer => (TileObjectDefinition)offer.OfferedDefinition!)
            .MaxBy(next => next.BuildingLevel);

    private TileObjectItem? GetPredecessorOnPlayfield(PlayfieldItem playfieldItem, HashSet<uint> visited)
    {
        if (!visited.Add(Id))
            return null;

        foreach (var owner in OffersOf(this, Family.OfferConstruct).SelectMany(offer => offer.OfferOwnerDefinitions))
        {
            if (owner is TileObjectDefinition predecessor
                && (predecessor.GetItemsOnPlayfield(playfieldItem, true).FirstOrDefault()
                    ?? predecessor.GetPredecessorOnPlayfield(playfieldItem, visited)) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    private IEnumerable<OfferDefinition> OffersOf(RootDefinition offered, Family family) =>
        Manager!.Offers.GetEntriesByFamily(family).Where(offer => offer.OfferedDefinitionId == offered.Id);
}
