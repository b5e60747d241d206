using Engine;
using SkiaSharp;
using WorldArt;

namespace ContentTool;

/// <summary>The single pictures of the finished content: drawings are PNG, renderings WebP.</summary>
internal static class PictureFile
{
    public static bool Is(string file) => Path.GetExtension(file) is ".png" or ".webp";

    public static Picture Read(string file)
    {
        if (Path.GetExtension(file) == ".png")
            return Png.Read(file);
        var (width, height, pixels, pivotX, pivotY) = Webp.Read(file);
        return new Picture(width, height, pixels, pivotX, pivotY);
    }

    public static SKImage ToImage(Picture picture) => SKImage.FromPixelCopy(
        new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.PremultipliedRgba);
}
