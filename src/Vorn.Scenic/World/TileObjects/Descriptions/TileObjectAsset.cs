using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>How a tile object looks, level by level.</summary>
public sealed class TileObjectAsset : Asset2DTexture
{
    /// <summary>By the lowest level that has this look.</summary>
    [Property("levels", Required = Required.Always)] public Dictionary<int, TileObjectLevelAsset> LevelAssets { get; set; } = [];

    /// <summary>The look of the highest level that is not above this one.</summary>
    /// <exception cref="InvalidDataException">There is none.</exception>
    public TileObjectLevelAsset GetLevel(int level) => LevelAssets.Where(look => look.Key <= level).MaxBy(look => look.Key).Value
        ?? throw new InvalidDataException($"\"{AssetName}\" has no look for level {level}.");
}
