using System.Text;
using Output;
using SkiaSharp;
using Thing = (string Sprite, float X, float Y, float Size);

namespace ContentTool;

/// <summary>The wide picture of each festive day: sky, sea and a piece of the island, composed of the game's sprites.</summary>
internal static partial class FestivePictures
{
    /// <summary>Counts up when the way of drawing changes.</summary>
    private const byte Version = 1;

    private const int Width = 1410, Height = 804, Horizon = 245, Corner = 24;

    private static readonly SKRect Whole = new(0, 0, Width, Height);

    public static void Make(OutputFolder output, Collage collage)
    {
        var icons = output.Files("icons").ToDictionary(file => Path.GetFileNameWithoutExtension(file));
        Parallel.ForEach(Scenes, scene =>
        {
            var things = collage.WithFittings(scene.Far.Concat(scene.Near));
            string? rain = scene.Rain == null ? null : icons[scene.Rain];
            byte[] source =
            [
                Version, .. collage.StampOf(things.Select(thing => thing.Sprite).Append(scene.Ground ?? "ground-water")),
                .. rain == null ? [] : File.ReadAllBytes(rain),
                .. Encoding.UTF8.GetBytes(scene + string.Concat(things) + string.Concat(scene.Sky) + string.Concat(scene.Lights)),
            ];
            output.Make($"pictures/festive_{scene.Name}.png", source,
                file => Collage.Save(file, Width, Height, canvas => Draw(canvas, collage, scene, rain)));
        });
    }

    private static void Draw(SKCanvas canvas, Collage collage, Scene scene, string? rain)
    {
        using var frame = new SKRoundRect(Whole, Corner);
        canvas.ClipRoundRect(frame, antialias: true);
        DrawSky(canvas, scene);

        using var tint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(scene.Tint, SKBlendMode.Modulate) };
        canvas.SaveLayer(tint);
        DrawSea(canvas, collage, scene);
        collage.Stand(canvas, collage.WithFittings(scene.Far));
        DrawGround(canvas, collage, scene);
        collage.ThrowShadows(canvas, scene.Near);
        using var snow = scene.Ground == null ? Snow() : null;
        collage.Stand(canvas, collage.WithFittings(scene.Near.OrderBy(thing => thing.Y)), snow);
        canvas.Restore();

        foreach (var (x, y, radius) in scene.Lights)
        {
            // Gives back the colours that the dusk has taken, and then a little haze.
            Glow(canvas, x, y, radius * 1.3f, 0xFF9A7030, SKBlendMode.ColorDodge);
            Glow(canvas, x, y, radius, 0x38FFC060, SKBlendMode.Screen);
            if (scene.HasBeams)
                DrawBeams(canvas, x, y);
        }

        if (scene.HasLanterns)
            DrawLanterns(canvas);
        if (scene.Ground == null)
            Scatter(canvas, 260, Height, 6, 0xE0FFFFFF);
        if (rain != null)
            DrawRain(canvas, rain);
    }

    private static void DrawSky(SKCanvas canvas, Scene scene)
    {
        using var sky = Gradient(0, Horizon, scene.Sky);
        canvas.DrawPaint(sky);
        if (scene.HasLanterns)
            Scatter(canvas, 90, Horizon - 40, 2.4f, 0xE0FFF6D0);
        if (scene.Sun is not var (x, y))
            return;

        Glow(canvas, x, y, scene.HasLanterns ? 130 : 300, 0xB0FFF6C8, SKBlendMode.SrcOver);
        using var disc = new SKPaint { IsAntialias = true, Color = 0xFFFFF8D6 };
        canvas.DrawCircle(x, y, 46, disc);
    }

    private static void DrawSea(SKCanvas canvas, Collage collage, Scene scene)
    {
        var sea = Whole with { Top = Horizon };
        using var water = Pattern(collage, "ground-water");
        canvas.DrawRect(sea, water);
        using var haze = Gradient(Horizon, (Horizon + scene.Shore) / 2f + 20, [scene.Sky[^1] & 0xC0FFFFFF, scene.Sky[^1] & 0xFFFFFF]);
        canvas.DrawRect(sea, haze);
    }

    private static void DrawGround(SKCanvas canvas, Collage collage, Scene scene)
    {
        int y = scene.Shore;
        using var land = SKPath.ParseSvgPathData(
            $"M-20 {y - 6}Q180 {y - 26} 380 {y}T760 {y + 4}T1120 {y - 8}T{Width + 20} {y}V{Height + 20}H-20Z");
        using var beach = new SKPaint { IsAntialias = true, IsStroke = true };
        foreach (var (width, color) in new (int, uint)[] { (40, 0x50FFFFFF), (26, 0xFFF4FBFF), (18, 0xFFF2DCA6) })
        {
            (beach.StrokeWidth, beach.Color) = (width, scene.Ground == null ? 0x90FFFFFF : color);
            canvas.DrawPath(land, beach);
        }

        using var ground = scene.Ground == null ? Gradient(y, Height, [0xFFFFFFFF, 0xFFDDE8FA]) : Pattern(collage, scene.Ground);
        canvas.DrawPath(land, ground);
        using var depth = Gradient(y, Height, [0x38FFF6C0, 0x00FFFFFF, 0x28103050]);
        canvas.DrawPath(land, depth);
    }

    /// <summary>Frosts a sprite, and lays a cap on its upper outline.</summary>
    private static SKPaint Snow()
    {
        using var frost = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(0x38F0F6FF, SKBlendMode.SrcATop));
        using var white = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(0xFFFAFDFF, SKBlendMode.SrcIn));
        using var below = SKImageFilter.CreateBlur(2, 2, SKImageFilter.CreateOffset(0, 26));
        using var cap = SKImageFilter.CreateBlendMode(SKBlendMode.DstOut, white, below);
        return new SKPaint { ImageFilter = SKImageFilter.CreateMerge(frost, cap) };
    }

    private static void DrawLanterns(SKCanvas canvas)
    {
        uint[] colors = [0xFFFF9A3A, 0xFFFFC84A, 0xFFF2706A, 0xFFC9A0FF];
        using var rope = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3, Color = 0xFF2A1B33 };
        using var paper = new SKPaint { IsAntialias = true };
        foreach (int side in new[] { 0, Width })
        {
            using var line = SKPath.ParseSvgPathData($"M{side} 150Q{(side + (Width / 2)) / 2} 260 {Width / 2} 50");
            using var way = new SKPathMeasure(line);
            canvas.DrawPath(line, rope);
            for (int i = 0; i < 9; i++)
            {
                var at = way.GetPosition(way.Length * (i + 0.5f) / 9) + new SKPoint(0, 19);
                uint color = colors[i % colors.Length];
                Glow(canvas, at.X, at.Y, 56, color & 0x90FFFFFF, SKBlendMode.Screen);
                paper.Shader = SKShader.CreateRadialGradient(at, 18, [0xFFFFF8D0, color], SKShaderTileMode.Clamp);
                canvas.DrawOval(at.X, at.Y, 15, 18, paper);
                canvas.DrawLine(at.X - 6, at.Y - 17, at.X + 6, at.Y - 17, rope);
                canvas.DrawLine(at.X - 5, at.Y + 18, at.X + 5, at.Y + 18, rope);
            }
        }
    }

    private static void DrawBeams(SKCanvas canvas, int x, int y)
    {
        using var beams = SKPath.ParseSvgPathData($"M{x} {y}l-700 -50v150ZM{x} {y}l700 -90v150Z");
        using var light = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(new(x, y), 640, [0xD0FFF4B8, 0x00FFF4B8], SKShaderTileMode.Clamp),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5),
        };
        canvas.DrawPath(beams, light);
    }

    private static void DrawRain(SKCanvas canvas, string file)
    {
        using var icon = SKImage.FromEncodedData(file);
        (int X, int Y)[] places =
            [(430, 110), (520, 210), (900, 100), (950, 230), (200, 220), (1250, 230), (70, 420), (1340, 400), (590, 90)];
        foreach (var (i, (x, y)) in places.Index())
        {
            float half = 26 + (i * 7 % 16);
            Glow(canvas, x, y, half * 2, 0x90FFF6C8, SKBlendMode.SrcOver);
            canvas.Save();
            canvas.RotateDegrees((i * 23 % 50) - 25, x, y);
            canvas.DrawImage(
                icon, new SKRect(x - half, y - half, x + half, y + half), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
    }

    private static void Scatter(SKCanvas canvas, int count, int height, float largest, SKColor color)
    {
        var chance = new Random(7);
        using var dot = new SKPaint { IsAntialias = true, Color = color, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.8f) };
        for (int i = 0; i < count; i++)
            canvas.DrawCircle(chance.Next(Width), chance.Next(height), largest * (0.3f + (0.7f * chance.NextSingle())), dot);
    }

    private static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor color, SKBlendMode mode)
    {
        using var glow = new SKPaint
        {
            BlendMode = mode,
            Shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp),
        };
        canvas.DrawCircle(x, y, radius, glow);
    }

    private static SKPaint Gradient(float top, float bottom, uint[] colors) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(
            new(0, top), new(0, bottom), Array.ConvertAll(colors, color => new SKColor(color)), SKShaderTileMode.Clamp),
    };

    private static SKPaint Pattern(Collage collage, string ground)
    {
        using var image = collage.Read(ground);
        return new()
        {
            IsAntialias = true,
            Shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear),
                SKMatrix.CreateScale(1, 0.5f)),
        };
    }

    /// <param name="Sky">From the top to the horizon.</param>
    /// <param name="Ground">None for snow.</param>
    private sealed record Scene(string Name, uint[] Sky, string? Ground)
    {
        /// <summary>Where the land begins.</summary>
        public int Shore { get; init; } = 305;

        /// <summary>The light of the hour, on all but the sky.</summary>
        public uint Tint { get; init; } = 0xFFFFFFFF;

        /// <summary>Or the moon.</summary>
        public (int X, int Y)? Sun { get; init; }

        /// <summary>In the sky and on the sea, from back to front.</summary>
        public Thing[] Far { get; init; } = [];

        /// <summary>On the land, in any order.</summary>
        public Thing[] Near { get; init; } = [];

        public (int X, int Y, int Radius)[] Lights { get; init; } = [];

        public bool HasLanterns { get; init; }

        public bool HasBeams { get; init; }

        /// <summary>An icon that falls from the sky.</summary>
        public string? Rain { get; init; }
    }
}
