using Output;
using SkiaSharp;

namespace ContentTool;

/// <summary>What the player sees first: the castle, still half asleep above the mist. Composed of the game's own sprites.</summary>
internal static class LoadingPicture
{
    private const int Width = 1600, Height = 900;

    /// <summary>From back to front: the sprite, where its middle stands, and its size. Negative sizes are mirrored.</summary>
    private static readonly (string Sprite, float X, float Y, float Size)[] Things =
    [
        ("mist-1", 200, 620, 1.5f), ("mist-2", 620, 590, 1.4f), ("mist-1", 1000, 590, -1.4f), ("mist-2", 1400, 620, -1.5f),
        ("tree03_level1", 250, 640, 0.5f), ("tree03_level1", 330, 620, 0.45f), ("tree03_level1", 470, 630, 0.5f),
        ("tree03_level1", 540, 610, 0.45f),
        ("tree03_level1", 1060, 610, 0.45f), ("tree03_level1", 1130, 630, 0.5f), ("tree03_level1", 1300, 620, 0.45f),
        ("tree03_level1", 1380, 640, 0.5f),
        ("star_tower01_level1", 1215, 690, 0.62f), ("inn01_level1", 390, 700, 0.56f),
        ("mist-2", 330, 720, 0.9f), ("mist-1", 1270, 725, 0.9f),
        ("castle01_level6", 800, 775, 0.62f),
        ("cottage01_level2", 200, 790, 0.62f), ("cottage01_level3", 1400, 790, 0.62f), ("tree-apple", 330, 800, 0.62f),
        ("tree02_level1", 1270, 800, 0.62f),
        ("tree01_level1", 70, 800, 0.7f), ("tree04_level1", 1530, 800, 0.7f), ("bush-pink", 500, 790, 0.6f),
        ("bush-pink", 1100, 790, -0.6f),
        ("mist-1", 60, 960, 1.5f), ("mist-2", 430, 985, 1.4f), ("mist-1", 800, 990, 1.5f), ("mist-2", 1170, 985, -1.4f),
        ("mist-1", 1540, 960, -1.5f),
    ];

    public static void Make(OutputFolder output)
    {
        var files = output.Files("sprites").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        byte[] source =
        [
            .. Things.Select(thing => thing.Sprite).Distinct().SelectMany(sprite => File.ReadAllBytes(files[sprite])),
            .. System.Text.Encoding.UTF8.GetBytes(string.Join(' ', Things)),
        ];
        output.Make("backgrounds/loading.png", source, file => Draw(files, file));
    }

    private static void Draw(Dictionary<string, string> files, string to)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        var canvas = surface.Canvas;
        DrawSky(canvas);
        foreach (var (sprite, x, y, size) in Things)
        {
            using var image = SKImage.FromEncodedData(files[sprite]);
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size, Math.Abs(size));
            canvas.DrawImage(image, -image.Width / 2f, -image.Height, new SKSamplingOptions(SKCubicResampler.Mitchell));
            canvas.Restore();
        }
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(to);
        png.SaveTo(stream);
    }

    private static void DrawSky(SKCanvas canvas)
    {
        SKColor[] colors = [new(0xFF3FA0E6), new(0xFF8FD3F6), new(0xFFFFF0CF)];
        using var sky = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(default, new SKPoint(0, Height * 0.7f), colors, [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(sky);
        SKColor[] glow = [new(0xC0FFFBE0), new(0x00FFFBE0)];
        using var sun = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, Height * 0.45f), Height * 0.6f, glow, SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(sun);
    }
}
