using Common.Math;

namespace Vorn.Scenic;

/// <summary>Draws what stands nearer to the lower edge of the playfield in front, and streets behind everything else.</summary>
/// <param name="depthGap">Depth of one tile.</param>
public sealed class ScenicSceneDefault(FloatRange depthRange, float depthGap) : IScenicScene
{
    private readonly List<IDisplayObject> displayObjects = [];
    private readonly List<IDisplayObject> longObjects = [];
    private readonly float depthCenter = depthRange.Min + ((depthRange.Max - depthRange.Min) * 0.5f);

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<IDisplayObject> DisplayObjects => displayObjects;

    public void AddDisplayObject(IDisplayObject displayObject)
    {
        displayObjects.Add(displayObject);
        if (displayObject.Dimension.X > displayObject.Dimension.Z)
            longObjects.Add(displayObject);
    }

    public void RemoveDisplayObject(IDisplayObject displayObject)
    {
        displayObjects.Remove(displayObject);
        longObjects.Remove(displayObject);
    }

    public float GetDepth(IDisplayObject displayObject)
    {
        if (displayObject is TileObjectDisplayObject { Model: StreetItem })
            return depthRange.Max;

        var position = displayObject.Position;
        float depth = depthCenter - (depthGap * (position.X - position.Z - displayObject.Dimension.Z));
        if (displayObject is not CharacterDisplayObject)
            return depth;

        // A long thing has the depth of its right end: a figure that passes before its left end would vanish behind it.
        foreach (var thing in longObjects)
        {
            var way = thing.Position - position;
            if (way.Z is > 0 and < 1.5f && way.X > 0 && way.X < thing.Dimension.X + 1)
                depth = Math.Min(depth, GetDepth(thing) - (depthGap / 4));
        }

        return depth;
    }
}
