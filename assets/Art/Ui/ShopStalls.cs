/*
 * Yields a roof and a wall for each category colour and one counter for all. Roof lays striped
 * cloth over rounded flaps and finishes with a beam; its width and number of stripes can be
 * chosen, so it also serves callers outside this class.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The stalls of the shop. Roof and wall are named after the category whose colour they have.</summary>
internal static class ShopStalls
{
    /// <summary>
    /// Width is both the sprite's width and the default for Roof, which keeps the two equal.
    /// </summary>
    private const int Width = 372, Stripes = 9;

    /// <summary>
    /// The category becomes the end of the sprite names, as in stall-roof-category_homes.
    /// </summary>
    private static readonly (string Category, SKColor Color)[] Colors =
    [
        ("supplies", Orange), ("homes", Red), ("farming", Green), ("workshops", Blue), ("decorations", Purple), ("good_certificates", Teal),
    ];

    public static IEnumerable<Sprite> All()
    {
        foreach (var (category, color) in Colors)
        {
            yield return new($"stall-roof-category_{category}", Width, 73, 0, 0, canvas => Roof(color).Draw(canvas, 3, 5));
            yield return new($"stall-wall-category_{category}", 96, 96, 24, 24, canvas => Wall(color).Draw(canvas, 2, 0));
        }
        yield return new("stall-counter", 120, 84, 36, 36, canvas => Counter().Draw(canvas, 3, 3));
    }

    public static Figure Roof(SKColor color, int width = Width, int stripes = Stripes)
    {
        // The cloth narrows by 22 on each side: 328 / 9 is about 36.4 above and 372 / 9 about 41.3
        // below. Both divisions must be in floats, or the stripes would fall short of the width.
        float top = (width - 44f) / stripes, bottom = (float)width / stripes;
        var figure = new Figure();
        for (int i = 0; i < stripes; i++)
        {
            // With an odd number of stripes both ends have the category's colour.
            var cloth = i % 2 == 0 ? color : Cream;
            // The flap comes first, so the cloth hides its upper part down to y 48.
            figure.Solid(Box(i * bottom, 30, bottom, 43, bottom / 2), cloth.Dark(.08f), 4)
                .Solid(Poly(1, 22 + i * top, 4, 22 + (i + 1) * top, 4, (i + 1) * bottom, 48, i * bottom, 48), cloth, 2);
        }
        return figure.Solid(Box(12, -2, width - 24, 12, 6), Wood, 3).Solid(Circle(12, 4, 9), Gold, 4).Solid(Circle(width - 12, 4, 9), Gold, 4);
    }

    private static Figure Wall(SKColor color) => new Figure().Solid(Box(0, 0, 96, 96, 4), color.Light(.62f), 0).Mark(Box(0, 0, 96, 96, 0), color.Light(.62f))
        .Solid(Box(0, -4, 13, 104, 4), Wood, 3).Solid(Box(83, -4, 13, 104, 4), Wood, 3);

    private static Figure Counter() => new Figure().Solid(Box(2, 10, 116, 74, 12), Wood, 5).Line("M0 40H120M0 62H120", 2.5f, Bark.Fade(.55f))
        .Solid(Box(-4, 0, 128, 20, 8), Wood.Light(.3f), 4);
}
