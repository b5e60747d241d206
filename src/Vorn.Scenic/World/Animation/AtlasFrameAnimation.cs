namespace Vorn.Scenic;

/// <summary>Its pictures are those of the atlas, in their order.</summary>
[Kept]
public sealed class AtlasFrameAnimation
{
    public string Name = "";

    public Atlas? Atlas;
}
