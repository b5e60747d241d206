namespace Vorn.Model;

/// <summary>What all content shares. References are stored as ids and resolved on first use.</summary>
public class RootDefinition : EntityDefinitionBase
{
    private ImmutableArray<OfferDefinition> owningOffers;
    private Dictionary<Family, ImmutableArray<OfferDefinition>>? offersByFamily;

    [Property("P2")] public string Asset = "";
    [Property("P15"), RefersTo(typeof(RequirementDefinition))] public uint[] RequirementsIds = [];

    /// <summary>Most items at a time; below 1 there is no limit.</summary>
    [Property("P51")] public int Limit;
    [Property("P93"), RefersTo(typeof(RewardDefinition))] public uint[] LoansIds = [];
    [Property("P148")] public string LocalizationTag = "";
    [Property("P186"), RefersTo(typeof(RepositoryDefinition))] public uint[] RepositoryDefinitionsIds = [];

    /// <summary>The editions that contain it; empty means all.</summary>
    [Property("P204")] public uint[] Packages = [];

    public ImmutableArray<RequirementDefinition> Requirements => Resolve(ref field, RequirementsIds);

    /// <summary>What comes with an item of this definition and leaves with it.</summary>
    public ImmutableArray<RewardDefinition> Loans => Resolve(ref field, LoansIds);

    public ImmutableArray<RepositoryDefinition> RepositoryDefinitions => Resolve(ref field, RepositoryDefinitionsIds);

    /// <summary>Whether <paramref name="addAmount"/> more items would exceed the limit.</summary>
    public bool LimitReached(ItemManager itemManager, int addAmount)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        if (addAmount == 0)
            throw new ArgumentException("addAmount cannot be 0");

        return Limit >= 1 && Limit < addAmount + CountTowardsLimit(itemManager);
    }

    /// <summary>An empty list of families asks for every requirement.</summary>
    public bool FulfilsAllRequirements(ItemManager itemManager, params ReadOnlySpan<Family> requirementFamilies)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        foreach (var requirement in Requirements)
        {
            if (!requirementFamilies.IsEmpty && !requirementFamilies.Contains(requirement.Family))
                continue;
            if (!requirement.IsFulfilled(itemManager))
                return false;
        }

        return true;
    }

    /// <summary>The offers that this definition makes, in the order of the offer group.</summary>
    public ImmutableArray<OfferDefinition> GetOwningOffers()
    {
        if (owningOffers.IsDefault)
            owningOffers = [.. Manager!.Offers.Entries.Where(offer => offer.OfferOwnerDefinitions.Contains(this))];
        return owningOffers;
    }

    public ImmutableArray<OfferDefinition> GetOwningOffersByFamily(Family family)
    {
        offersByFamily ??= GetOwningOffers().GroupBy(offer => offer.Family)
            .ToDictionary(offers => offers.Key, offers => offers.ToImmutableArray());
        return offersByFamily.GetValueOrDefault(family, []);
    }

    private protected virtual int CountTowardsLimit(ItemManager itemManager) =>
        itemManager.Roots.GetEntriesByDefinition(Id, false).Length;

    private protected T? Find<T>(uint id)
        where T : RootDefinition => id == 0 ? null : Manager!.Group<T>()[id];

    // Two threads may both resolve a list; they find the same definitions, and either result may stay.
    private protected ImmutableArray<T> Resolve<T>(ref ImmutableArray<T> resolved, uint[] ids, bool distinct = false)
        where T : RootDefinition
    {
        if (resolved.IsDefault)
        {
            var found = ids.Select(Find<T>).OfType<T>();
            resolved = [.. distinct ? found.Distinct() : found];
        }

        return resolved;
    }
}
