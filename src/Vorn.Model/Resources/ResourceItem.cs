namespace Vorn.Model;

/// <summary>The stock of one resource; there is at most one item for each.</summary>
public sealed class ResourceItem : RootItem
{
    [field: Property("P33")]
    public long StockAmount { get; set => Announce(Property.ResourceStockAmount, field = value); }

    /// <summary>The highest stock ever.</summary>
    [field: Property("P97")]
    public long StockPeakAmount { get; set => Announce(Property.ResourceStockPeakAmount, field = value); }

    [field: Property("P178")]
    public long StockTotalIncreasedAmount { get; set => Announce(Property.ResourceStockTotalIncreasedAmount, field = value); }

    /// <summary>What was taken from the stock; overdrawing does not count.</summary>
    [field: Property("P179")]
    public long StockTotalDecreasedAmount { get; set => Announce(Property.ResourceStockTotalDecreasedAmount, field = value); }

    public new ResourceDefinition Definition => (ResourceDefinition)base.Definition!;

    public long GetStock() => Manager!.Resources.GetStock(Definition);
}
