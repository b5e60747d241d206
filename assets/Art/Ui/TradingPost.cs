/*
 * Supplies the sprites of one screen as a lazy sequence of names, sizes and drawing callbacks. A
 * sprite is created when the caller reaches it, and its callback paints on the canvas it is
 * handed. Most art is built as a Figure and then drawn, while the sea and the wave are filled
 * directly. Jetty and Rope lay out shapes past x = Half and clip just beyond it, so that a
 * mirrored copy can meet them.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The jetty of the griffin's post, its letters and its basket. Jetty and rope are left halves, which the window mirrors.</summary>
internal static class TradingPost
{
    private const int Half = 720, Height = 752, Horizon = 378, Shore = 128, Corner = 14;

    public static IEnumerable<Sprite> All()
    {
        yield return new("post-sea", 48, Height, 20, 0, Sea);
        yield return new("post-jetty", Half, Shore, 0, 0, Jetty);
        yield return new("post-rope", Half, 44, 0, 0, Rope);
        yield return new("post-wave", 44, 12, 0, 0, canvas => Fill(canvas, Tube("M2 7q10 -7 20 0t20 0", 3), Cream.Fade(.6f)));
        yield return new("post-peg", 22, 52, 0, 0, canvas => new Figure().Solid(Box(2, 0, 18, 52, 5), Wood.Light(.3f), 3).Line("M11 0V52", 1.5f, Bark)
            .Solid(Box(0, 18, 22, 7, 3), Steel, 2).Draw(canvas, 2.5f, 3));
        yield return new("post-letter", 196, 250, 0, 0, canvas => Letter(Cream, Red.Fade(.9f), Blue.Fade(.9f)).Draw(canvas, 3, 6));
        yield return new("post-letter-chosen", 196, 250, 0, 0, canvas => Letter(Cream, Gold, Gold).Draw(canvas, 3, 6));
        yield return new("post-letter-served", 196, 250, 0, 0, canvas => Letter(Sand, Red.Fade(.35f), Blue.Fade(.35f)).Draw(canvas, 3, 6));
        yield return new("post-stamp", 74, 74, 0, 0, canvas => new Figure().Solid(Star(37, 37, 37, 31, 14, 4), Green.Dark(.1f), 4).Solid(Circle(37, 37, 25), Green, -2).Draw(canvas, 2.5f, 3));
        yield return new("post-basket", 324, 120, 0, 0, canvas => Basket().Draw(canvas, 3, 8));
        yield return new("post-dot", 22, 22, 0, 0, canvas => new Figure().Solid(Circle(11, 11, 11), Tan, -2).Draw(canvas, 0, 0));
        yield return new("post-dot-full", 22, 22, 0, 0, canvas => new Figure().Solid(Circle(11, 11, 11), Green, 3).Draw(canvas, 1.5f, 0));
        yield return new("post-surprise", 160, 146, 0, 0, canvas => Surprise().Draw(canvas, 3, 4));
        yield return new("post-bollard", 110, 120, 0, 0, canvas => Bollard().Draw(canvas, 3, 6));
        // Index counts from 0, so the order of the colours fixes the names: Pink is post-parcel-1,
        // Red is post-parcel-6. Each callback keeps its own colour because the loop variable is
        // new on every turn.
        foreach (var (number, color) in new[] { Pink, Gold, Teal, Purple, Orange, Red }.Index())
            yield return new($"post-parcel-{number + 1}", 84, 90, 0, 0, canvas => Parcel(color).Draw(canvas, 3, 3));
    }

    private static void Fill(SKCanvas canvas, SKPath shape, SKColor color, SKShader? shader = null)
    {
        // Under a shader the paint's colour lends only its alpha, which is why the sea passes
        // opaque White.
        using var paint = new SKPaint { IsAntialias = true, Color = color, Shader = shader };
        canvas.DrawPath(shape, paint);
    }

    private static void Sea(SKCanvas canvas)
    {
        const float horizon = (float)Horizon / Height;
        // The middle stops lie .002 apart, about 1.5 of 752 units, so the horizon is a sharp edge
        // at 378 and not a blend.
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [Blue.Light(.1f), Mix(Blue, White, .85f), Mix(Mix(Teal, Blue, .6f), White, .2f), Blue.Dark(.1f)], [0, horizon, horizon + .002f, .87f], SKShaderTileMode.Clamp);
        Fill(canvas, Box(-1.5f, -1.5f, 51, Height + 3, Corner + 1.5f), Ink);
        Fill(canvas, Box(1.5f, 1.5f, 45, Height - 3, Corner - 1.5f), White, shader);
    }

    private static void Jetty(SKCanvas canvas)
    {
        var planks = new Figure();
        // Plank 0 spans 672 to 768 at the top and 665.5 to 774.5 at y 144, so the mirror line at
        // 720 runs down its middle. Invariant formatting keeps the decimal point that path data
        // needs in any culture.
        for (int i = 0; i < 9; i++)
            planks.Solid(FormattableString.Invariant($"M{Half + 48 - i * 96} 0h-96L{Half - 54.5f - i * 109} 144h109Z"), Wood.Light(.22f + i % 3 * .05f), 3);
        // This box is twice Half wide and starts above the canvas, so only its lower left corner
        // rounds the jetty here. The next clip cuts 2 past the mirror line.
        canvas.ClipPath(Box(1.5f, -30, 2 * Half, Shore + 28.5f, Corner - 1.5f), antialias: true);
        canvas.ClipRect(new(0, -30, Half + 2, Shore));
        planks.Draw(canvas, 3, 0);
    }

    private static void Rope(SKCanvas canvas)
    {
        const string way = "M4 4Q720 74 1436 4";
        canvas.ClipRect(new(-16, -16, Half + 2, 60));
        var rope = new Figure().Solid(Tube(way, 6), Tan, 1);
        // The control point lies midway in x, so the curve is x = 4 + 1432t, y = 4 + 140t(1 - t),
        // and the marks can follow it unmeasured. At t = .5 that gives (720, 39).
        for (float t = .005f; t < .51f; t += .008f)
            rope.Mark(Box(-1, -5, 2, 10, 0).Turn(30).Move(4 + 1432 * t, 4 + 140 * t * (1 - t)), Wood);
        rope.Draw(canvas, 2.2f, 2);
    }

    private static Figure Letter(SKColor paper, SKColor first, SKColor second)
    {
        var letter = new Figure().Solid(Box(0, 0, 196, 250, 12), paper, 3);
        // Stripe i lies on x + y = 34i, from 0 at one corner to 442 near the opposite one at 446.
        // Minus removes the inner box and leaves a border 8 wide.
        for (int i = 0; i < 14; i++)
            letter.Mark(Tube($"M-20 {i * 34 + 20}l240 -240", 12).Minus(Box(8, 8, 180, 234, 7)), i % 2 == 0 ? first : second);
        return letter;
    }

    private static Figure Basket()
    {
        var basket = new Figure().Solid("M12 14H312L286 106Q282 120 266 120H58Q42 120 38 106Z", Tan.Dark(.2f), 6);
        // Odd rows shift by 20, half the step of 40. The rim follows last because it overlaps the
        // body's top.
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 9; i++) basket.Mark(Box(2 + i * 40 + row % 2 * 20, 30 + row * 23, 32, 17, 8), Tan.Light(.3f));
        return basket.Solid(Box(0, 0, 324, 30, 15), Wood.Light(.2f), 4);
    }

    private static Figure Parcel(SKColor color) => new Figure().Solid(Box(0, 20, 84, 70, 9), color, 5).Solid(Box(37, 19, 10, 70, 3), Cream, 2)
        .Solid(Tube("M42 18C8 -8 6 26 42 18C76 -8 78 26 42 18", 6), Cream, 2);

    private static Figure Surprise() => new Figure().Solid(Box(2, 28, 156, 116, 12), Tan.Dark(.12f), 6).Line("M2 28L30 60L2 92M158 28L130 60L158 92", 2, Wood)
        .Solid(Box(0, 80, 160, 9, 4), Cream, 2).Solid(Box(75, 26, 10, 120, 4), Cream, 2).Solid(Tube("M80 26C20 -16 20 40 80 26C140 -16 140 40 80 26", 8), Cream, 2);

    private static Figure Bollard() => new Figure().Solid(Box(22, 14, 66, 104, 14), Wood, 6).Line("M42 30V116M68 30V116", 2, Bark).Solid(Oval(55, 16, 36, 15), Wood.Light(.35f), 4)
        .Solid(Tube("M18 58Q55 76 92 58", 12), Tan, 3).Solid(Tube("M18 72Q55 90 92 72", 12), Tan, 3).Solid(Tube("M88 76Q112 96 96 116", 11), Tan, 3);
}
