namespace Vorn.Scenic;

/// <summary>Looks how many entries a list has.</summary>
public sealed class ConditionGrid : ConditionBase
{
    public UIRepositionGrid? Grid;

    /// <summary>Below zero there is no such bound; without both the condition is never true.</summary>
    public int ChildCountMin = -1, ChildCountMax = -1;

    protected override bool? Test()
    {
        if (Grid == null)
            return null;

        int count = Grid.Transform.Count;
        return (ChildCountMin >= 0 || ChildCountMax >= 0)
            && (ChildCountMin < 0 || count >= ChildCountMin)
            && (ChildCountMax < 0 || count <= ChildCountMax);
    }
}
