namespace Vorn.Model;

/// <summary>Whatever stands on the playfield's tiles.</summary>
public partial class TileObjectDefinition : RootDefinition
{
    /// <summary>In tiles, from the anchor towards smaller x.</summary>
    [Property("P3")] public uint DimensionTileWidth = 1;

    /// <summary>Only drawing uses the height; no rule does.</summary>
    [Property("P4")] public uint DimensionTileHeight = 1;

    /// <summary>In tiles, from the anchor towards greater z.</summary>
    [Property("P5")] public uint DimensionTileDepth = 1;

    /// <summary>In seconds; 0 builds at once.</summary>
    [Property("P6")] public float ConstructTimeDuration;
    [Property("P7"), RefersTo(typeof(RewardDefinition))] public uint[] ConstructStartRewardsIds = [];

    /// <summary>A note of the content; no rule reads it.</summary>
    [Property("P8"), RefersTo(typeof(RewardDefinition))] public uint[] InventoryPendingRewardsIds = [];

    /// <summary>The level within its chain of upgrades.</summary>
    [Property("P9")] public ushort BuildingLevel = 1;
    [Property("P53"), RefersTo(typeof(RewardDefinition))] public uint[] ConstructFinishRewardsIds = [];
    [Property("P62"), RefersTo(typeof(RewardDefinition))] public uint[] DestructStartRewardsIds = [];
    [Property("P63"), RefersTo(typeof(RewardDefinition))] public uint[] DestructFinishRewardsIds = [];

    /// <summary>In seconds.</summary>
    [Property("P74")] public float DestructTimeDuration = 1;

    /// <summary>Shown while it is being built; empty for nothing special.</summary>
    [Property("P83")] public string ConstructAsset = "";

    /// <summary>Lent when construction ends, and taken back with the building.</summary>
    [Property("P146"), RefersTo(typeof(RewardDefinition))] public uint[] ConstructFinishRewardLoansIds = [];

    public ImmutableArray<RewardDefinition> ConstructStartRewards => Resolve(ref field, ConstructStartRewardsIds);

    public ImmutableArray<RewardDefinition> InventoryPendingRewards => Resolve(ref field, InventoryPendingRewardsIds);

    public ImmutableArray<RewardDefinition> ConstructFinishRewards => Resolve(ref field, ConstructFinishRewardsIds);

    public ImmutableArray<RewardDefinition> DestructStartRewards => Resolve(ref field, DestructStartRewardsIds);

    public ImmutableArray<RewardDefinition> DestructFinishRewards => Resolve(ref field, DestructFinishRewardsIds);

    public ImmutableArray<RewardDefinition> ConstructFinishRewardLoans =>
        Resolve(ref field, ConstructFinishRewardLoansIds);

    // An upgraded building is archived, but keeps its place under the limit as long as its successor stands.
    private protected override int CountTowardsLimit(ItemManager itemManager) =>
        itemManager.TileObjects.GetEntriesByDefinition(Id, true).Count(item => item.IsReferencedByAnyTileObject());
}
