using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentTool;

/// <summary>The picture of a tile object in shops and windows.</summary>
internal static class Thumbnail
{
    /// <summary>Counts up when the picture changes its form.</summary>
    public const byte Version = 2;

    /// <summary>Of the longer side: 64 units of a window.</summary>
    private const int Side = 256;

    public const float PixelsPerUnit = 128;

    /// <param name="pieces">From the farthest to the nearest, each with the place of its pivot in units of the world.</param>
    public static Picture Draw(IEnumerable<(string File, Vector2 At, float Size)> pieces)
    {
        var layers = (from piece in pieces
                      let picture = PictureFile.Read(piece.File)
                      select (Picture: picture, Place: Locate(picture, piece.At, piece.Size))).ToList();
        var whole = layers.Select(layer => layer.Place).Aggregate(SKRect.Union);
        float scale = Math.Min(1, Side / Math.Max(whole.Width, whole.Height));
        var info = new SKImageInfo((int)MathF.Round(whole.Width * scale), (int)MathF.Round(whole.Height * scale), SKColorType.Rgba8888,
            SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(-whole.Left, -whole.Top);
        foreach (var (picture, place) in layers)
        {
            using var image = PictureFile.ToImage(picture);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return new Picture(info.Width, info.Height, bitmap.Bytes);
    }

    private static SKRect Locate(Picture picture, Vector2 at, float size) => SKRect.Create(
        at.X * PixelsPerUnit - picture.PivotX * size, -at.Y * PixelsPerUnit - picture.PivotY * size,
        picture.Width * size, picture.Height * size);
}
