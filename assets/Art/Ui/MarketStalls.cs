/*
 * Lists the sprites of the market and builds those that are its own: walls, discs, counter,
 * shutter, bunting and glow. The awnings come from ShopStalls.Roof. All is an iterator whose
 * entries carry paint functions, so figures are built when a sprite is painted. Posts is shared by
 * wall and shutter.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The stalls of the market. Awning, wall and disc carry the number of their colour.</summary>
internal static class MarketStalls
{
    private const int Width = 324, WallWidth = 72, Stripes = 7;

    private static readonly SKColor[] Colors = [Green, Purple, Pink, Red, Blue, Gold];

    public static IEnumerable<Sprite> All()
    {
        // Each round has its own number and color, which the paint functions keep for later. The
        // numbers follow the order of Colors, from 0 for Green to 5 for Gold.
        foreach (var (number, color) in Colors.Index())
        {
            yield return new($"market-awning-{number}", Width, 73, 0, 0, canvas => ShopStalls.Roof(color, Width, Stripes).Draw(canvas, 3, 5));
            yield return new($"market-wall-{number}", WallWidth, 170, 32, 80, canvas => Wall(color).Draw(canvas, 3, 0));
            yield return new($"market-disc-{number}", 40, 40, 0, 0, canvas => Disc(color).Draw(canvas, 0, 0));
        }
        yield return new("market-ring", 184, 184, 0, 0, canvas => new Figure().Solid(Circle(92, 92, 92).Minus(Circle(92, 92, 81)), Gold, 4).Draw(canvas, 3, 0));
        yield return new("market-awning-closed", Width, 73, 0, 0, canvas => ShopStalls.Roof(Tan.Dark(.2f), Width, Stripes).Draw(canvas, 3, 5));
        yield return new("market-counter", Width, 116, 0, 0, canvas => Counter().Draw(canvas, 3, 4));
        yield return new("market-shutter", Width, 200, 0, 0, canvas => Shutter().Draw(canvas, 3, 0));
        yield return new("market-bunting", 420, 80, 0, 0, canvas => Bunting().Draw(canvas, 2.5f, 3));
        yield return new("market-glow", 160, 160, 70, 70, Glow);
    }

    /// <summary>
    /// Adds to the figure it is given and returns it. It is called last, so the posts stand in
    /// front, both 10 from the edge.
    /// </summary>
    private static Figure Posts(Figure figure, float width, float height) =>
        figure.Solid(Box(10, 0, 16, height, 5), Wood, 3).Solid(Box(width - 26, 0, 16, height, 5), Wood, 3);

    private static Figure Wall(SKColor color) => Posts(new Figure().Solid(Box(18, 0, WallWidth - 36, 170, 4), color.Light(.62f), 0)
        .Mark(Box(0, 0, WallWidth, 170, 0), color.Light(.62f)).Mark(Box(-40, -10, WallWidth + 80, 64, 0), color.Dark(.6f).Fade(.5f), 9), WallWidth, 170);

    private static Figure Disc(SKColor color) => new Figure().Solid(Circle(20, 20, 20), color.Light(.62f), 0);

    private static Figure Counter()
    {
        var figure = new Figure();
        // Six boards of 50 fill x from 12 to 312, leaving 12 free on both sides of the 324.
        for (int i = 0; i < 6; i++)
            figure.Solid(Box(12 + i * 50, 16, 50, 100, 6), Wood.Dark(i % 2 * .08f), 3);
        return figure.Solid(Box(0, 0, Width, 38, 12), Tan, 4);
    }

    private static Figure Shutter()
    {
        var figure = new Figure();
        // Slats of 29 at steps of 28.5 overlap by half a unit, so no gap shows, and the seventh
        // ends exactly at 200.
        for (int i = 0; i < 7; i++)
            figure.Solid(Box(22, i * 28.5f, Width - 44, 29, 5), Wood.Light(.25f), 3);
        return Posts(figure.Solid(Tube("M100 92L162 48L224 92", 3), Bark, 0).Solid(Circle(162, 48, 5), Gold, 2), Width, 200);
    }

    private static Figure Bunting()
    {
        SKColor[] colors = [Red, Gold, Teal, Pink, Blue, Orange, Purple];
        var figure = new Figure();
        for (int i = 0; i < 8; i++)
        {
            float t = (i + .5f) / 8;
            // The height is the cord's own curve: for the path below, y works out as 4 + 112t(1 -
            // t), which is 32 in the middle. If the cord changes, this must follow. The tilt goes
            // from about 13 degrees to -13, and the eighth flag is red again.
            figure.Solid(Poly(4, -18, 0, 18, 0, 0, 44).Turn(15 * (1 - 2 * t)).Move(420 * t, 4 + 112 * t * (1 - t)), colors[i % 7], 4);
        }
        return figure.Solid(Tube("M0 4Q210 60 420 4", 3), Tan, 0);
    }

    private static void Glow(SKCanvas canvas)
    {
        // The order matters: the smaller, sharper cream square lies over the wider, softer gold
        // one, which shows around it as a halo.
        foreach (var (inset, color, blur) in new[] { (24f, Gold, 10f), (32f, Cream, 5f) })
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
            canvas.DrawPath(Box(inset, inset, 160 - 2 * inset, 160 - 2 * inset, 26), paint);
        }
    }
}
