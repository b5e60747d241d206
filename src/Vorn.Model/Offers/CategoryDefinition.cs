namespace Vorn.Model;

/// <summary>A tab of the shop, or a sort of resources or quests. A category is a parent of those it lists.</summary>
public sealed class CategoryDefinition : RootDefinition
{
    [Property("P144"), RefersTo(typeof(CategoryDefinition))] public uint[] SubCategoriesIds = [];

    public ImmutableArray<CategoryDefinition> SubCategories => Resolve(ref field, SubCategoriesIds, distinct: true);

    public bool HasChildren() => !SubCategories.IsEmpty;

    public bool HasParent() => GetParents().Any();

    public IEnumerable<CategoryDefinition> GetParents() =>
        Manager!.Categories.Entries.Where(category => category.SubCategories.Contains(this));

    public IEnumerable<OfferDefinition> GetOffers(RootDefinition owner) =>
        owner.GetOwningOffers().Where(offer => offer.OfferCategoryDefinitions.Contains(this));

    /// <summary>The offers of this category and of those directly below it; deeper ones are left out.</summary>
    public Dictionary<CategoryDefinition, IEnumerable<OfferDefinition>> GetOffersRecursively(RootDefinition owner) =>
        SubCategories.Prepend(this).ToDictionary(category => category, category => category.GetOffers(owner));

    public bool HasAnyOffer(RootDefinition owner, ItemManager itemManager) =>
        GetOffersRecursively(owner).Values.Any(offers => offers.Any(offer => offer.FulfilsAllRequirements(itemManager)));
}
