/*
 * Supplies the sprites laid over the well's close-up as a lazy sequence of names, sizes and
 * drawing callbacks. Bubbles, day markers and the arrow are built as Figures inside their
 * callbacks, while Dusk paints a gradient straight onto the canvas.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>What lies over the close-up of the wishing well.</summary>
internal static class WishingWell
{
    public static IEnumerable<Sprite> All()
    {
        yield return new("well-bubble", 112, 112, 0, 0, canvas => Bubble(56, Mix(Blue, White, .4f)).Draw(canvas, 3, 0));
        yield return new("well-bubble-gold", 132, 132, 0, 0, canvas => Bubble(66, Gold).Draw(canvas, 3, 0));
        yield return new("well-day", 38, 38, 0, 0, canvas => new Figure().Solid(Circle(19, 19, 19), Tan, 3).Draw(canvas, 2.5f, 2));
        yield return new("well-day-reached", 38, 38, 0, 0, canvas => new Figure().Solid(Circle(19, 19, 19), Gold, 3).Draw(canvas, 2.5f, 2));
        yield return new("well-hollow", 124, 124, 0, 0, canvas => new Figure().Solid(Circle(62, 62, 62), Parchment, 5).Solid(Circle(62, 62, 50), Tan.Light(.25f), -5).Draw(canvas, 3, 3));
        yield return new("well-arrow", 370, 130, 0, 0, canvas => Arrow().Draw(canvas, 3, 0));
        yield return new("well-dusk", 160, 90, 1, 1, Dusk);
    }

    /// <summary>
    /// Everything scales with r, so both bubbles share one design. The highlight's ends lie about
    /// .84r from the centre, the same as the arc's radius, so it runs parallel to the rim.
    /// </summary>
    private static Figure Bubble(float r, SKColor color) => new Figure().Solid(Circle(r, r, r), color, 7).Mark(Circle(r, r, r * .72f), White.Fade(.9f), 9)
        .Line(FormattableString.Invariant($"M{r * .2f} {r * .75f}A{r * .84f} {r * .84f} 0 0 1 {r * .7f} {r * .22f}"), 5, White.Fade(.9f));

    /// <summary>From the coin at the lower right to the water.</summary>
    private static Figure Arrow()
    {
        var figure = new Figure();
        using var way = new SKPathMeasure(Svg("M360 120Q180 -24 36 36"));
        // Dots follow the measured curve every 26 units and stop at least 8 before its end,
        // leaving room for the head placed near there.
        for (float along = 0; along < way.Length - 8; along += 26)
            figure.Solid(Circle(way.GetPosition(along).X, way.GetPosition(along).Y, 5), Gold.Light(.2f), 2);
        return figure.Solid(Poly(4, -22, 0, 14, -19, 8, 0, 14, 19).Turn(-18).Move(22, 41), Gold, 3);
    }

    private static void Dusk(SKCanvas canvas)
    {
        var night = new SKColor(0x00, 0x16, 0x30);
        // The centre stays clear, and the radius of 92 roughly equals the distance to the corners,
        // so they get nearly the full .74 shade.
        using var shade = SKShader.CreateRadialGradient(new SKPoint(80, 46), 92, [night.Fade(0), night.Fade(.03f), night.Fade(.42f), night.Fade(.74f)], [0, .24f, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawPaint(paint);
    }
}
