using Common.Math;
using Common.Serialization;

namespace Vorn.Scenic;

public sealed class Asset2DSpriteAnimationFrame : Asset2DTexture
{
    [Property("duration")] public ushort Duration { get; set; }

    public Vector4F Area { get; set; }

    [Property("area")]
    public float[] Corners { get => [Area.X, Area.Y, Area.Z, Area.W]; set => Area = new(value[0], value[1], value[2], value[3]); }
}
