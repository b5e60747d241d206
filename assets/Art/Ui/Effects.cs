/*
 * Paints small pictures straight onto an SKCanvas, looked up by name in a dictionary of painting
 * functions. Nothing is drawn until a caller invokes one of them with its canvas. They share two
 * helpers: Fill paints a flat shape, with a soft edge if a blur is given, and Shine paints a round
 * light that fades out. The ring strokes its circle without either.
 */
using SkiaSharp;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Small pictures that fly about in numbers, on a field of 128 x 128. They are white: each effect gives its own colour.</summary>
internal static class Effects
{
    /// <summary>On the screen they are small.</summary>
    public const int Size = 64;

    public static readonly Dictionary<string, Action<SKCanvas>> All = new()
    {
        ["confetti"] = canvas => Fill(canvas, Box(36, 20, 56, 88, 12), SKColors.White),
        ["drop"] = canvas =>
        {
            // The arc closes the drop with a half circle: its ends at x = 98 and x = 30 lie 68
            // apart, twice the radius of 34, so the drop reaches down to y = 116.
            Fill(canvas, Svg("M64 10C76 36 98 56 98 82A34 34 0 0 1 30 82C30 56 52 36 64 10Z"), SKColors.White);
            Fill(canvas, Oval(80, 88, 8, 14), new SKColor(0x40506090));
        },
        ["glow"] = canvas => Shine(canvas, 64, SKColors.White),
        ["leaf"] = canvas =>
        {
            Fill(canvas, Svg("M14 114C10 54 50 14 114 14C118 78 78 118 14 114Z"), SKColors.White);
            Fill(canvas, Svg("M14 114L88 34L94 40Z"), new SKColor(0x30402010));
        },
        ["puff"] = canvas =>
        {
            SKPath[] cloud = [Circle(44, 72, 30), Circle(84, 74, 28), Circle(64, 48, 30), Circle(64, 82, 28)];
            foreach (var part in cloud)
                Fill(canvas, part, new SKColor(0xFFD8DCE8), blur: 3);
            // Points are scaled first and then shifted, so (64, 64) lands near (57, 54) and the
            // grey cloud peeps out at the lower right as shade. The transform stays on the canvas
            // after the picture ends.
            canvas.Translate(-3, -6);
            canvas.Scale(0.94f);
            foreach (var part in cloud)
                Fill(canvas, part, SKColors.White, blur: 5);
        },
        ["ring"] = canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 10 };
            canvas.DrawCircle(64, 64, 54, paint);
        },
        ["snore"] = canvas =>
        {
            // The wide stroke must come first: the one of 16 over it leaves a rim of 7 on either
            // side.
            Fill(canvas, Tube("M34 32H94L34 96H94", 30), new SKColor(0xFF8A70C8));
            Fill(canvas, Tube("M34 32H94L34 96H94", 16), SKColors.White);
        },
        ["spark"] = canvas =>
        {
            Shine(canvas, 60, new SKColor(0x90FFFFFF));
            Fill(canvas, Star(64, 64, 60, 12, 4, 3), SKColors.White);
        },
    };

    private static void Fill(SKCanvas canvas, SKPath shape, SKColor color, float blur = 0)
    {
        using var soft = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) : null;
        using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = soft };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Light that fades away towards the edge.</summary>
    private static void Shine(SKCanvas canvas, float radius, SKColor color)
    {
        // For white the alpha runs 255, 63, 0, with the 63 reached at 45 % of the radius, which is
        // 28.8 for a radius of 64.
        using var light = SKShader.CreateRadialGradient(new SKPoint(64, 64), radius, [color, color.WithAlpha((byte)(color.Alpha / 4)), color.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(64, 64, radius, paint);
    }
}
