namespace Vorn.Scenic;

public static partial class ScenicTileObjectRepresentationFactory
{
    private static readonly Dictionary<string, Texture?> Thumbnails = [];
}
