using System.Text;
using Output;
using SkiaSharp;

namespace ContentTool;

/// <summary>What the player sees first: the castle on a piece of its island, above a sea of mist. Composed of the game's sprites.</summary>
internal static class LoadingPicture
{
    private const int Width = 1600, Height = 900, Bluffs = 44;

    private static readonly SKRect Lawn = new(300, 462, 1300, 722);

    /// <summary>From back to front: the sprite, where its pivot stands, and its size.</summary>
    private static readonly (string Sprite, float X, float Y, float Size)[] Behind =
    [
        ("cloud_2", 170, 190, 0.6f), ("cloud_1", 1430, 130, 0.55f), ("cloud_1", 330, 360, 0.3f), ("cloud_2", 1290, 320, 0.28f),
        .. Banks(560, 0.55f, 150), .. Banks(620, 0.8f, 230), ("mist-nimbo", 1425, 625, 0.5f), .. Banks(720, 0.9f, 290),
        .. Banks(800, 1, 310),
        .. Enumerable.Range(0, Bluffs).Select(i => (Number: i, Angle: MathF.PI * (((float)i / (Bluffs - 1) * 1.1f) - 0.05f)))
            .Select(bluff => ($"bluff-{bluff.Number % 5}", Lawn.MidX + (MathF.Cos(bluff.Angle) * (Lawn.Width / 2 - 14)),
                Lawn.MidY + (MathF.Sin(bluff.Angle) * (Lawn.Height / 2 - 6)), 0.46f)).OrderBy(bluff => bluff.Item3),
    ];

    /// <summary>These stand on the lawn and throw their shadows on it.</summary>
    private static readonly (string Sprite, float X, float Y, float Size)[] Standing =
    [
        ("tree03_level1", 640, 486, 0.42f), ("tree03_level1", 960, 486, 0.44f), ("tree01_level1", 570, 500, 0.42f),
        ("tree03_level1", 500, 506, 0.46f), ("tree02_level1", 1020, 498, 0.4f), ("tree03_level1", 1170, 524, 0.44f),
        ("star_tower01_level2", 1095, 545, 0.36f), ("tree03_level1", 425, 530, 0.38f), ("tree05_level1", 1230, 556, 0.42f),
        ("tree04_level1", 365, 572, 0.44f), ("castle01_level6", 800, 612, 0.4f), ("inn01_level1", 490, 590, 0.36f),
        ("bush-pink", 1262, 606, 0.45f), ("cottage01_level3", 1160, 626, 0.36f), ("bush-red", 365, 630, 0.45f),
        ("cottage01_level2", 1035, 664, 0.36f), ("tree-apple", 440, 660, 0.4f), ("cottage01_level1", 580, 674, 0.36f),
        ("plant-poppies", 520, 686, 0.5f), ("plant-daisies", 1090, 686, 0.5f), ("plant-buttercups", 720, 702, 0.5f),
        ("bush-pink", 905, 700, 0.45f), ("plant-daisies", 820, 712, 0.5f),
    ];

    private static readonly (string Sprite, float X, float Y, float Size)[] Before =
        [("mist-1", 230, 745, 0.8f), ("mist-3", 1370, 750, 0.8f), .. Banks(880, 0.72f, 200), .. Banks(950, 1, 300)];

    public static void Make(OutputFolder output, Collage collage)
    {
        var things = Behind.Concat(collage.WithFittings(Standing)).Concat(Before).ToList();
        byte[] source =
        [
            .. collage.StampOf(things.Select(thing => thing.Sprite).Append("ground-grass")),
            .. Encoding.UTF8.GetBytes(string.Join(' ', things) + Lawn),
        ];
        output.Make("backgrounds/loading.png", source, file => Collage.Save(file, Width, Height, canvas => Draw(canvas, collage)));
    }

    /// <summary>A row of mist across the whole picture.</summary>
    private static IEnumerable<(string Sprite, float X, float Y, float Size)> Banks(float y, float size, int gap) =>
        Enumerable.Range(0, (Width / gap) + 2)
            .Select(i => ($"mist-{1 + ((i + gap) % 3)}", (i - 0.3f) * gap, y + (i % 2 * 24 * size), size));

    private static void Draw(SKCanvas canvas, Collage collage)
    {
        DrawSky(canvas);
        collage.Stand(canvas, Behind);

        using var outline = new SKRoundRect(Lawn, Lawn.Width / 2, Lawn.Height / 2);
        using var grass = collage.Read("ground-grass");
        canvas.Save();
        canvas.ClipRoundRect(outline, antialias: true);
        canvas.DrawImage(grass, SKRect.Create(Lawn.Left, Lawn.Top, Lawn.Width, Lawn.Width / 2), new SKSamplingOptions(SKFilterMode.Linear));
        collage.ThrowShadows(canvas, Standing);
        canvas.Restore();
        collage.Stand(canvas, [.. collage.WithFittings(Standing), .. Before]);
    }

    private static void DrawSky(SKCanvas canvas)
    {
        SKColor[] colors = [new(0xFF3FA0E6), new(0xFF8FD3F6), new(0xFFDCE4FB)];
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
