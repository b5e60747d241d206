/*
 * Builds illustrations out of layered shapes, looked up by name. The dictionary holds functions,
 * so a picture is made anew on each call, and what an entry borrows from Icons.All or Harvest is
 * not asked for before then. PaperLantern and Laurel build parts around their own origin, which
 * the entries place, and where needed scale, through Add. Later layers lie over earlier ones, so
 * the order of calls within an entry is part of the picture.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Pictures of festive days and great moments.</summary>
internal static class Festivals
{
    /// <summary>
    /// Some shapes work only by covering others. The moon of lantern_night01 is a gold circle of
    /// radius 15 with one of radius 13 laid over it, 8.6 away; the second has the colour of the
    /// night behind it, Blue.Dark(.5f), so change both together or the crescent shows a blot. In
    /// reward the coins, gem and pearls come before the front of the chest, so whatever reaches
    /// below its rim at y = 58 is hidden. In summer_lawn01 the pole comes before the parasol for
    /// the same reason.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["lantern_night01"] = () => new Figure()
            .Solid(Circle(64, 60, 58), Blue.Dark(.5f), 8).Mark(Circle(92, 30, 15), Gold.Light(.6f)).Mark(Circle(99, 25, 13), Blue.Dark(.5f))
            .Mark(Star(30, 26, 6, 3, soft: 1), Cream).Mark(Star(58, 14, 5, 2.5f, soft: 1), Cream).Mark(Star(112, 58, 5, 2.5f, soft: 1), Cream)
            .Solid(Tube("M4 42Q64 68 124 40", 4), Bark.Light(.2f), 1)
            .Add(PaperLantern(Red), 30, 60, 1.05f).Add(PaperLantern(Teal), 98, 58, 1.05f).Add(PaperLantern(Gold), 64, 68, 1.3f),
        ["snow_days01"] = () => new Figure()
            .Solid(Tube("M38 72L12 54M12 54V44M12 54H3M92 72L118 56M118 56V46M118 56H127", 5), Bark, 2)
            .Solid(Circle(64, 92, 34), White, 11).Solid(Circle(64, 46, 26), White, 10).Mark(Circle(54, 42, 3.6f), Ink).Mark(Circle(74, 42, 3.6f), Ink)
            .Line("M53 57Q64 65 75 57", 3.2f, Ink).Mark(Circle(48, 52, 4.5f), Pink.Fade(.6f), 1).Mark(Circle(81, 52, 4.5f), Pink.Fade(.6f), 1)
            .Solid(Leaf(66, 54, 24, 9, 98), Orange, 3)
            .Solid("M36 64Q64 80 92 64L95 74Q80 84 70 83L76 108L60 110L56 83Q42 82 33 74Z", Red, 5).Line("M58 98L76 96", 4, Cream)
            .Solid(Box(44, -6, 40, 28, 6), Purple, 6).Solid(Box(32, 16, 64, 10, 5), Purple.Dark(.1f), 4),
        ["summer_lawn01"] = () => new Figure()
            .Solid(Circle(98, 24, 20), Gold, 7)
            .Solid(Tube("M62 44L76 116", 7), Wood, 3)
            .Solid("M4 66C2 22 34 -2 66 8C96 14 112 34 110 52Z", Red, 9)
            .Mark(Svg("M22 64C20 32 38 14 60 7C46 24 42 44 42 62Z"), Cream).Mark(Svg("M66 58C68 34 68 18 60 7C84 20 88 40 88 55Z"), Cream)
            .Solid("M2 112Q30 96 74 104Q108 100 126 112Q110 122 64 122Q16 122 2 112Z", Green, 5)
            .Solid(Circle(32, 98, 17), Blue, 6).Mark(Leaf(32, 98, 20, 16, 0), Cream)
            .Mark(Leaf(32, 98, 20, 16, 120), Cream).Mark(Leaf(32, 98, 20, 16, -120), Cream).Solid(Circle(32, 97, 4), Gold, 1),
        ["quiet_sunday01"] = () => new Figure()
            .Solid(Tube("M88 66Q116 58 120 34", 13), Teal, 4).Solid(Tube("M34 56C2 46 2 100 36 94", 10), Teal, 4)
            .Solid("M30 56C30 40 96 40 96 56C108 74 102 106 88 112H38C24 106 18 74 30 56Z", Teal, 11).Add(Harvest.Blossom(Pink, Gold), 62, 82, .62f)
            .Solid(Oval(63, 48, 30, 9), Teal.Light(.2f), 4).Solid(Circle(63, 36, 7), Gold, 3).Solid(Tube("M52 22Q44 14 52 6M72 22Q64 14 72 6", 5), White, 2),
        ["lighthouse_lens"] = () => new Figure()
            .Solid(Poly(5, 30, 96, 98, 96, 112, 120, 16, 120), Gold.Dark(.1f), 6).Solid(Box(56, 84, 16, 18, 3), Gold, 4)
            .Solid(Circle(64, 50, 46), Gold, 7).Solid(Circle(64, 50, 36), Blue.Light(.5f), -5).Mark(Circle(64, 50, 25), Blue.Light(.7f))
            .Mark(Circle(64, 50, 15), Gold.Light(.6f), 3).Shine(Oval(50, 34, 12, 6).Turn(-38, 50, 34), .9f),
        ["reward"] = () => new Figure()
            .Solid("M12 52L22 14Q24 6 34 6H94Q104 6 106 14L116 52Z", Wood.Dark(.2f), 6).Mark(Svg("M24 50L32 16H96L104 50Z"), Bark.Dark(.2f))
            .Add(Icons.All["coin"](), 14, 22, .42f, -10).Add(Icons.All["coin"](), 66, 22, .42f, 12)
            .Add(Icons.All["gem"](), 38, 8, .46f).Add(Icons.All["pearls"](), 84, 34, .3f).Add(Icons.All["coin"](), 42, 34, .36f)
            .Solid(Box(8, 62, 112, 56, 8), Wood, 8).Line("M8 90H120", 3.5f, Bark).Solid(Box(22, 60, 14, 58, 3), Gold, 4).Solid(Box(92, 60, 14, 58, 3), Gold, 4)
            .Solid(Box(4, 58, 120, 13, 5), Gold, 4).Solid(Box(50, 58, 28, 30, 8), Gold.Light(.2f), 5).Mark(Circle(64, 70, 4.5f), Ink).Line("M64 72V80", 4.5f, Ink),
        ["level_up"] = () => new Figure().Add(Laurel(), 64, 124).Add(Icons.All["star"](), 10, 0, .84f)
            .Solid("M14 96L2 108L16 118L34 112V94ZM114 96L126 108L112 118L94 112V94Z", Red.Dark(.2f), 4).Solid("M22 88Q64 104 106 88V108Q64 126 22 108Z", Red, 5),
        ["castle"] = () => new Figure()
            .Solid(Box(14, 52, 24, 66, 3), Cream.Dark(.06f), 6).Solid(Box(90, 52, 24, 66, 3), Cream.Dark(.06f), 6)
            .Solid(Poly(5, 26, 18, 44, 56, 8, 56), Teal, 6).Solid(Poly(5, 102, 18, 120, 56, 84, 56), Teal, 6)
            .Solid(Box(34, 66, 60, 52, 3), Cream, 6).Solid(Box(46, 32, 36, 44, 3), Cream, 5).Solid(Poly(6, 64, -6, 92, 38, 36, 38), Teal.Light(.1f), 7)
            .Solid("M50 118V96Q50 82 64 82Q78 82 78 96V118Z", Wood, 4).Line("M64 84V118", 2, Bark).Solid("M56 64V53Q56 45 64 45Q72 45 72 53V64Z", Gold.Light(.3f), 3)
            .Mark(Oval(26, 72, 4, 6), Bark).Mark(Oval(102, 72, 4, 6), Bark).Solid(Circle(10, 114, 10), Moss, 5).Solid(Circle(118, 114, 10), Moss, 5),
    };

    /// <summary>
    /// Hangs from x = 0, with the cord starting at y = -14 and the tassel ending at y = 52. The
    /// callers choose y so that the cord meets the rope: the middle lantern, at y = 68 and scale
    /// 1.3, starts at 68 - 18.2 = 49.8, while the rope passes x = 64 at y = 54.5.
    /// </summary>
    private static Figure PaperLantern(SKColor color) => new Figure()
        .Solid(Tube("M0 -14V0M0 40V52", 3), Bark, 1).Solid(Oval(0, 22, 21, 20), color, 8)
        .Mark(Oval(0, 22, 10, 14), Gold.Light(.6f).Fade(.7f), 4).Line("M-12 4Q-20 22 -12 40M12 4Q20 22 12 40", 2, color.Dark(.3f))
        .Solid(Box(-9, -1, 18, 7, 3), Wood, 2).Solid(Box(-9, 38, 18, 7, 3), Wood, 2);

    /// <summary>Two twigs that rise from the origin.</summary>
    private static Figure Laurel()
    {
        var laurel = new Figure();
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < 6; i++)
            {
                // The angles run 20, 45, 70, 95, 120, 145 degrees, measured from straight down
                // around a circle of radius 56 with its centre at (0, -58). The first leaf sits
                // near (19, -5), the last near (32, -104), which leaves the top of the wreath
                // open.
                var (sin, cos) = MathF.SinCos((20 + i * 25) * MathF.PI / 180);
                // Multiplying both x and the turn by side mirrors the twig. The turn falls from 70
                // to -55 in the same steps of 25 as the angle, so the leaves keep their slant to
                // the curve.
                laurel.Solid(Leaf(side * sin * 56, -58 + cos * 56, 30, 17, side * (70 - i * 25)), i % 2 == 0 ? Moss : Green, 4);
            }
        return laurel;
    }
}
