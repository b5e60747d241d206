using Engine;
using SkiaSharp;

namespace ContentTool;

/// <summary>The picture of a tile object in shops and windows.</summary>
internal static class Thumbnail
{
    /// <summary>Counts up when the picture changes its form.</summary>
    public const byte Version = 1;

    /// <summary>Of the longer side: 64 units of a window.</summary>
    private const int Side = 256;

    public static Picture Draw(byte[] png)
    {
        using var image = SKImage.FromEncodedData(png);
        float scale = Math.Min(1, (float)Side / Math.Max(image.Width, image.Height));
        var info = new SKImageInfo((int)MathF.Ceiling(image.Width * scale), (int)MathF.Ceiling(image.Height * scale), SKColorType.Rgba8888,
            SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.DrawImage(image, new SKRect(0, 0, info.Width, info.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return new Picture(info.Width, info.Height, bitmap.Bytes);
    }
}
