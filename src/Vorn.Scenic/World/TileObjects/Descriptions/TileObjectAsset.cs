using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>How a tile object looks, level by level.</summary>
public sealed class TileObjectAsset : Asset2DTexture
{
    /// <summary>By the lowest level that has this look.</summary>
    [Property("levels", Required = Required.Always)] public Dictionary<int, TileObjectLevelAsset> LevelAssets { get; set; } = [];

    /// <summary>The look of the highest level that is not above this one; below all of them, that of the lowest.</summary>
    public TileObjectLevelAsset GetLevel(int level) =>
        LevelAssets[LevelAssets.Keys.Where(key => key <= level).DefaultIfEmpty(LevelAssets.Keys.Min()).Max()];
}
