using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A description that only names its pictures, before they are measured. The content holds none.</summary>
public sealed class TileObjectRawAsset
{
    [Property("levels", Required = Required.Always)] public Dictionary<int, TileObjectRawLevelAsset> Levels { get; set; } = [];

    public sealed class TileObjectRawLevelAsset
    {
        [Property("thumbnail", Required = Required.Always)] public string Thumbnail { get; set; } = "";

        [Property("sprites", Required = Required.Always)] public string[] Sprites { get; set; } = [];

        [Property("animations", Required = Required.Always)] public string[] Animations { get; set; } = [];

        [Property("tags", Required = Required.AllowNull)] public TileObjectRawTags[]? Tags { get; set; }
    }

    public sealed class TileObjectRawTags
    {
        [Property("name", Required = Required.Always)] public string Name { get; set; } = "";

        [Property("tags", Required = Required.Always)] public string[] Tags { get; set; } = [];
    }
}
