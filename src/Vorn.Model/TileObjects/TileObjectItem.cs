using System.ComponentModel;

namespace Vorn.Model;

/// <summary>
/// A tile object of the player. Times are ticks of the game clock; a member named "Rewarded" holds the tick at which the
/// rewards of that step were granted, 0 while they were not.
/// </summary>
public partial class TileObjectItem : RootItem
{
    public TileObjectItem()
    {
        UpgradeFromItems = new(this);
        FloatingUpgradedTo = new(this);
    }

    /// <summary>0 as drawn, 1 turned.</summary>
    [field: Property("P26")]
    public byte Rotation { get; set => Announce(Property.TileObjectRotation, field = value); }

    /// <summary>The anchor: the footprint's tile of greatest x and least z.</summary>
    [field: Property("P27")]
    public int PositionTileX { get; set => Announce(Property.TileObjectPositionTileX, field = value); }

    [field: Property("P28")]
    public int PositionTileZ { get; set => Announce(Property.TileObjectPositionTileZ, field = value); }

    /// <summary>When the running construction will end.</summary>
    [field: Property("P52"), DefaultValue(long.MinValue)]
    public long ConstructTimeFinish { get; set => Announce(Property.TileObjectConstructTimeFinish, field = value); } = long.MinValue;

    [field: Property("P54")]
    public long ConstructFinishRewarded { get; set => Announce(Property.TileObjectConstructFinishRewarded, field = value); }

    [field: Property("P55")]
    public long ConstructStartRewarded { get; set => Announce(Property.TileObjectConstructStartRewarded, field = value); }

    [field: Property("P64")]
    public long DestructFinishRewarded { get; set => Announce(Property.TileObjectDestructFinishRewarded, field = value); }

    [field: Property("P66")]
    public long DestructStartRewarded { get; set => Announce(Property.TileObjectDestructStartRewarded, field = value); }

    /// <summary>When construction ended; 0 while it runs.</summary>
    [field: Property("P75")]
    public long ConstructTimeFinished { get; set => Announce(Property.TileObjectConstructTimeFinished, field = value); }

    /// <summary>When the running demolition will end.</summary>
    [field: Property("P84"), DefaultValue(long.MinValue)]
    public long DestructTimeFinish { get; set => Announce(Property.TileObjectDestructTimeFinish, field = value); } = long.MinValue;

    [field: Property("P99")]
    public uint RepairTimeFinishedCount { get; set => Announce(Property.TileObjectRepairTimeFinishedCount, field = value); }

    /// <summary>How often it was placed or moved.</summary>
    [field: Property("P100")]
    public uint PlacedOnPlayfieldCount { get; set => Announce(Property.TileObjectPlacedOnPlayfieldCount, field = value); }

    /// <summary>When demolition ended.</summary>
    [field: Property("P132")]
    public long DestructTimeFinished { get; set => Announce(Property.TileObjectDestructTimeFinished, field = value); }

    [field: Property("P140")]
    public uint ConstructBoostedCount { get; set => Announce(Property.TileObjectConstructBoostedCount, field = value); }

    [field: Property("P141")]
    public uint DestructBoostedCount { get; set => Announce(Property.TileObjectDestructBoostedCount, field = value); }

    /// <summary>The end of the first construction that was no upgrade of another building.</summary>
    [field: Property("P174")]
    public long ConstructInitialTimeFinished { get; set => Announce(Property.TileObjectConstructInitialTimeFinished, field = value); }

    /// <summary>The end of the first construction in the whole chain of upgrades.</summary>
    [field: Property("P175")]
    public long ConstructVanillaTimeFinished { get; set => Announce(Property.TileObjectConstructVanillaTimeFinished, field = value); }

    [Property("P136")]
    public uint[]? UpgradeFromItemsIds { get => UpgradeFromItems.Ids; set => UpgradeFromItems.Ids = value; }

    /// <summary>The objects that this one replaced by an upgrade.</summary>
    public ItemCollection<TileObjectItem> UpgradeFromItems { get; }

    /// <summary>The way back of <see cref="UpgradeFromItems"/>; gathered anew after each load.</summary>
    public ItemCollection<TileObjectItem> FloatingUpgradedTo { get; }

    public IBehaviourContainer? Behaviour { get; set; }

    public TileObjectViewState ViewState { get; internal set; }

    public TileObjectActionState ActionState { get; internal set; }

    public new TileObjectDefinition Definition => (TileObjectDefinition)base.Definition!;

    public override string ToString() =>
        $"{base.ToString()} pos({PositionTileX}x{PositionTileZ}) des({DestructTimeFinish};{DestructTimeFinished})";

    public string? GetConstructAsset() => Definition.ConstructAsset is { Length: > 0 } asset ? asset : null;

    /// <summary>The building from which this one was upgraded, if it was exactly one.</summary>
    public TileObjectDefinition? GetUpgradeAsset() =>
        UpgradeFromItems.Count == 1 ? UpgradeFromItems.First!.Definition : null;

    /// <summary>Whether it, or the last of the buildings that replaced it, still exists.</summary>
    public bool IsReferencedByAnyTileObject()
    {
        if (!IsArchived())
            return true;
        if (Definition.Family == Family.HarvestBuildingPlantDecay)
            return false;

        foreach (var successor in FloatingUpgradedTo)
        {
            if (successor.IsReferencedByAnyTileObject())
                return true;
        }

        return false;
    }

    public float CalculateCurrentConstructingRatio(long currentTick) =>
        Progress(currentTick, Definition.ConstructTimeDuration, ConstructTimeFinish);

    public float CalculateCurrentDestructingRatio(long currentTick) =>
        Progress(currentTick, Definition.DestructTimeDuration, DestructTimeFinish);

    internal bool IsUpgradedFrom(TileObjectDefinition definition)
    {
        foreach (var predecessor in UpgradeFromItems)
        {
            if (predecessor.Definition == definition)
                return true;
        }

        return false;
    }

    /// <summary>The part of a process that has passed; negative before its start, 1 when none runs.</summary>
    private protected static float Progress(long currentTick, float durationSeconds, long finish)
    {
        if (!(durationSeconds > 0) || currentTick >= finish)
            return 1;

        long duration = (long)(durationSeconds * TimeSpan.TicksPerSecond);
        return (float)(currentTick + duration - finish) / duration;
    }
}
