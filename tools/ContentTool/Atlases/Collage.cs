using System.Collections.Concurrent;
using System.Numerics;
using Output;
using SkiaSharp;
using Thing = (string Sprite, float X, float Y, float Size);

namespace ContentTool;

/// <summary>Composes a picture of the game's finished sprites. A thing is a sprite, where its pivot stands, and its size.</summary>
internal sealed class Collage(OutputFolder output)
{
    private readonly Dictionary<string, string> files = ByName(output.Files("sprites").Concat(output.Files("ground")));
    private readonly Dictionary<string, string> shadows = ByName(output.Files("shadows"));
    private readonly Dictionary<string, List<(string Kind, Vector2 At)>> places = TileObjectFolder.ReadPlaces(output);
    private readonly ConcurrentDictionary<string, (SKImage Image, SKPoint Pivot)> decoded = [];

    /// <summary>Each thing, followed by its flags, wheels and animals, which are pictures of their own.</summary>
    public List<Thing> WithFittings(IEnumerable<Thing> things) =>
    [
        .. things.SelectMany(thing => Fitting.Find(places.GetValueOrDefault(thing.Sprite) ?? []).Where(it => it.Moves)
            .Select(it => (Sprite: it.FirstPicture, thing.X + (it.At.X * Thumbnail.PixelsPerUnit * thing.Size),
                thing.Y - (it.At.Y * Thumbnail.PixelsPerUnit * thing.Size), it.Size * thing.Size)).Prepend(thing)),
    ];

    /// <summary>Changes whenever one of the sprites does.</summary>
    public byte[] StampOf(IEnumerable<string> sprites) => output.StampOf(sprites.Distinct().Select(name => files[name]));

    public SKImage Read(string sprite) => SKImage.FromEncodedData(files[sprite]);

    public void Stand(SKCanvas canvas, IEnumerable<Thing> things, SKPaint? paint = null)
    {
        foreach (var thing in things)
            Draw(canvas, files[thing.Sprite], thing, paint);
    }

    public void ThrowShadows(SKCanvas canvas, IEnumerable<Thing> things)
    {
        // Shadows have half as many pixels.
        foreach (var thing in things.Where(thing => shadows.ContainsKey(thing.Sprite)))
            Draw(canvas, shadows[thing.Sprite], thing with { Size = thing.Size * 2 }, null);
    }

    public static void Save(string file, int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        draw(surface.Canvas);
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }

    private void Draw(SKCanvas canvas, string file, Thing thing, SKPaint? paint)
    {
        var (image, pivot) = decoded.GetOrAdd(file, Decode);
        canvas.Save();
        canvas.Translate(thing.X, thing.Y);
        canvas.Scale(thing.Size);
        canvas.DrawImage(image, -pivot.X, -pivot.Y, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        canvas.Restore();
    }

    private static (SKImage, SKPoint) Decode(string file)
    {
        var picture = PictureFile.Read(file);
        return (PictureFile.ToImage(picture), new SKPoint(picture.PivotX, picture.PivotY));
    }

    private static Dictionary<string, string> ByName(IEnumerable<string> files) =>
        files.ToDictionary(file => Path.GetFileNameWithoutExtension(file));
}
