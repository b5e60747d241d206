using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A picture that moves.</summary>
public sealed class Asset2DSpriteAnimation : Asset2DSprite
{
    [Property("frames", Required = Required.AllowNull)] public Asset2DSpriteAnimationFrame[]? Frames { get; set; }
}
