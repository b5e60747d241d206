using Common.Math;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A picture with a size and a place.</summary>
public class Asset2DSprite : Asset2DTexture
{
    public Vector2F FrameSize { get; set; }

    public Vector2F LocalPosition { get; set; }

    [Property("size", Required = Required.Always)]
    public float[] Size { get => [FrameSize.X, FrameSize.Y]; set => FrameSize = new(value[0], value[1]); }

    [Property("position")]
    public float[] Position { get => [LocalPosition.X, LocalPosition.Y]; set => LocalPosition = new(value[0], value[1]); }
}
