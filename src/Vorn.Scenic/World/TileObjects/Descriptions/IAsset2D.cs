namespace Vorn.Scenic;

public interface IAsset2D
{
    string AssetName { get; }
}
