using System.ComponentModel;

namespace Vorn.Model;

/// <summary>A building at work. Times are ticks of the game clock.</summary>
public sealed class HarvestBuildingItem : TileObjectItem
{
    /// <summary>When the running cycle will end; 0 once production has stopped.</summary>
    [field: Property("P60"), DefaultValue(long.MinValue)]
    public long ProduceTimeFinish { get; set => Announce(Property.HarvestBuildingProduceTimeFinish, field = value); } = long.MinValue;

    [field: Property("P67")]
    public long ProduceTimeStart { get; set => Announce(Property.HarvestBuildingProduceTimeStart, field = value); }

    [field: Property("P69")]
    public long RepairStartRewarded { get; set => Announce(Property.HarvestBuildingRepairStartRewarded, field = value); }

    /// <summary>When the running repair will end; 0 after a reset.</summary>
    [field: Property("P72"), DefaultValue(long.MinValue)]
    public long RepairTimeFinish { get; set => Announce(Property.HarvestBuildingRepairTimeFinish, field = value); } = long.MinValue;

    /// <summary>When the last repair ended; 0 while one runs.</summary>
    [field: Property("P76")]
    public long RepairTimeFinished { get; set => Announce(Property.HarvestBuildingRepairTimeFinished, field = value); }

    /// <summary>0 stands for a cycle that has not been harvested yet.</summary>
    [field: Property("P78")]
    public long ProduceTimeFinished { get; set => Announce(Property.HarvestBuildingProduceTimeFinished, field = value); }

    /// <summary>When it was last harvested.</summary>
    [field: Property("P82")]
    public long ProduceRewarded { get; set => Announce(Property.HarvestBuildingProduceRewarded, field = value); }

    /// <summary>Harvests of full cycles.</summary>
    [field: Property("P98")]
    public uint ProduceRewardedCount { get; set => Announce(Property.HarvestBuildingProduceRewardedCount, field = value); }

    /// <summary>Harvests before the end of a cycle.</summary>
    [field: Property("P133")]
    public uint ProducePartialRewardedCount { get; set => Announce(Property.HarvestBuildingProducePartialRewardedCount, field = value); }

    [field: Property("P139")]
    public uint ProduceBoostedCount { get; set => Announce(Property.HarvestBuildingProduceBoostedCount, field = value); }

    [field: Property("P142")]
    public uint RepairBoostedCount { get; set => Announce(Property.HarvestBuildingRepairBoostedCount, field = value); }

    /// <summary>When production was last boosted.</summary>
    [field: Property("P167")]
    public long ProduceBoosted { get; set => Announce(Property.HarvestBuildingProduceBoosted, field = value); }

    [field: Property("P169")]
    public uint ProduceRewardedSinceRepairCount
    {
        get;
        set => Announce(Property.HarvestBuildingProduceRewardedSinceRepairCount, field = value);
    }

    /// <summary>0 for this building itself.</summary>
    [Property("P189")]
    public uint ProduceActiveItemId { get; set; }

    /// <summary>The building whose definition governs the running cycle, when it is not this one's own.</summary>
    public HarvestBuildingItem? ProduceActiveItem
    {
        get => ProduceActiveItemId == 0 ? null : Manager?.HarvestBuildings[ProduceActiveItemId];
        set
        {
            ProduceActiveItemId = value?.Id ?? 0;
            Announce<object?>(Property.None, null);
        }
    }

    public HarvestBuildingDefinition CurrentProducerDefinition => (ProduceActiveItem ?? this).Definition;

    public new HarvestBuildingDefinition Definition => (HarvestBuildingDefinition)base.Definition;

    public float CalculateCurrentProductionRatio(long currentTick) =>
        Progress(currentTick, CurrentProducerDefinition.ProduceTimeDuration, ProduceTimeFinish);

    public float CalculateCurrentRepairingRatio(long currentTick) =>
        Progress(currentTick, Definition.RepairTimeDuration, RepairTimeFinish);

    /// <summary>The offers of this building and, after it, of all harvest buildings that it replaced.</summary>
    public Dictionary<HarvestBuildingItem, ImmutableArray<OfferDefinition>> GetHarvestOffersWithChildren(Family family)
    {
        var offers = new Dictionary<HarvestBuildingItem, ImmutableArray<OfferDefinition>>();
        Collect(this);
        return offers;

        void Collect(HarvestBuildingItem building)
        {
            if (!offers.TryAdd(building, building.Definition.GetOwningOffersByFamily(family)))
                return;
            foreach (var predecessor in building.UpgradeFromItems)
            {
                if (predecessor is HarvestBuildingItem replaced)
                    Collect(replaced);
            }
        }
    }

    public HarvestBuildingItem GetHarvestBuildingByOfferDefinition(OfferDefinition offerDefinition) =>
        GetHarvestOffersWithChildren(offerDefinition.Family).First(pair => pair.Value.Contains(offerDefinition)).Key;

    public override void AddCounters(TileObjectItem other)
    {
        base.AddCounters(other);
        var building = (HarvestBuildingItem)other;
        ProduceRewardedCount += building.ProduceRewardedCount;
        ProducePartialRewardedCount += building.ProducePartialRewardedCount;
        ProduceRewardedSinceRepairCount += building.ProduceRewardedSinceRepairCount;
        ProduceBoostedCount += building.ProduceBoostedCount;
        RepairBoostedCount += building.RepairBoostedCount;
    }
}
