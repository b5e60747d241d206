using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A picture as the content describes it.</summary>
public class Asset2DTexture : IAsset2D
{
    [Property("asset_name", Required = Required.Always)] public string AssetName { get; set; } = "";

    [Property("resolution", Required = Required.Always)] public ushort Resolution { get; set; }
}
