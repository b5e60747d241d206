using Common.Math;

namespace Vorn.Scenic;

/// <summary>Draws what stands nearer to the lower edge of the playfield in front, and streets behind everything else.</summary>
/// <param name="depthGap">Depth of one tile.</param>
public sealed class ScenicSceneDefault(FloatRange depthRange, float depthGap) : IScenicScene
{
    private readonly List<IDisplayObject> displayObjects = [];
    private readonly float depthCenter = depthRange.Min + ((depthRange.Max - depthRange.Min) * 0.5f);

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<IDisplayObject> DisplayObjects => displayObjects;

    public void AddDisplayObject(IDisplayObject displayObject) => displayObjects.Add(displayObject);

    public void RemoveDisplayObject(IDisplayObject displayObject) => displayObjects.Remove(displayObject);

    public float GetDepth(IDisplayObject displayObject)
    {
        if (displayObject is TileObjectDisplayObject { Model: StreetItem })
            return depthRange.Max;

        var position = displayObject.Position;
        return depthCenter - (depthGap * (position.X - position.Z - displayObject.Dimension.Z));
    }
}
