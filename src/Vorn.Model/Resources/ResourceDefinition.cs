namespace Vorn.Model;

/// <summary>What the player has in amounts: currencies, materials, meters such as the level.</summary>
public sealed class ResourceDefinition : RootDefinition
{
    /// <summary>With a denominator, the stock is the share of the one in the other, in percent.</summary>
    [Property("P95"), RefersTo(typeof(ResourceDefinition))] public uint NumeratorResourceId;
    [Property("P96"), RefersTo(typeof(ResourceDefinition))] public uint DenominatorResourceId;

    /// <summary>Increases stop here.</summary>
    [Property("P187")] public long StockMaxLimit = long.MaxValue;

    /// <summary>Overdrawing stops here.</summary>
    [Property("P188")] public long StockMinLimit = long.MinValue;
    [Property("P190"), RefersTo(typeof(CategoryDefinition))] public uint[] ResourceCategoryDefinitionsIds = [];

    public ResourceDefinition? NumeratorResource => field ??= Find<ResourceDefinition>(NumeratorResourceId);

    public ResourceDefinition? DenominatorResource => field ??= Find<ResourceDefinition>(DenominatorResourceId);

    public ImmutableArray<CategoryDefinition> ResourceCategoryDefinitions =>
        Resolve(ref field, ResourceCategoryDefinitionsIds, distinct: true);

    public bool HasStockMaxLimit() => StockMaxLimit != long.MaxValue;

    public bool HasStockMinLimit() => StockMinLimit != long.MinValue;
}
