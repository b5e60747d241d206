namespace Vorn.Model;

public partial class TileObjectItem
{
    /// <summary>Counts what happened to another object of the same definition as if it had happened to this one.</summary>
    public virtual void AddCounters(TileObjectItem other)
    {
        RepairTimeFinishedCount += other.RepairTimeFinishedCount;
        PlacedOnPlayfieldCount += other.PlacedOnPlayfieldCount;
        ConstructBoostedCount += other.ConstructBoostedCount;
        DestructBoostedCount += other.DestructBoostedCount;
    }
}
