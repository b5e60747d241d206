namespace Vorn.Scenic;

/// <summary>Display objects that share one range of depth. They join and leave by themselves.</summary>
public interface IScenicScene
{
    void AddDisplayObject(IDisplayObject displayObject);

    void RemoveDisplayObject(IDisplayObject displayObject);

    /// <summary>Where it is to be drawn; smaller is nearer to the viewer.</summary>
    float GetDepth(IDisplayObject displayObject);
}
