namespace Vorn.Model;

/// <summary>Produces goods in cycles, and may need a repair now and then.</summary>
public sealed class HarvestBuildingDefinition : TileObjectDefinition
{
    /// <summary>What one full cycle yields.</summary>
    [Property("P58"), RefersTo(typeof(RewardDefinition))] public uint[] ProduceRewardsIds = [];

    /// <summary>Seconds of one cycle.</summary>
    [Property("P59")] public float ProduceTimeDuration = 1;
    [Property("P70"), RefersTo(typeof(RewardDefinition))] public uint[] RepairStartRewardsIds = [];

    /// <summary>In seconds.</summary>
    [Property("P73")] public float RepairTimeDuration;

    public ImmutableArray<RewardDefinition> ProduceRewards => Resolve(ref field, ProduceRewardsIds);

    public ImmutableArray<RewardDefinition> RepairStartRewards => Resolve(ref field, RepairStartRewardsIds);
}
