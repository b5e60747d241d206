using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A tile object from one level on: the thing itself, and what stands on it.</summary>
public sealed class TileObjectLevelAsset : Asset2DTexture
{
    /// <summary>The picture for windows; only its file name counts.</summary>
    [Property("thumbnail", Required = Required.Always)] public string Thumbnail { get; set; } = "";

    /// <summary>From back to front.</summary>
    [Property("sprites")] public TileObjectSprite[] Sprites { get; set; } = [];
}
