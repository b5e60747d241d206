/*
 * Draws the pictures of paper things, and the cloud, as functions kept under their names in All.
 * Each entry starts from a new figure or from a shared base, Deed or Sheet, and lays details over
 * it in the order of the calls. The wax and the shop are fetched from Icons.All inside the
 * functions, so setting up this table does not touch that one.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Deeds, licences, lists, news: whatever is written on paper.</summary>
internal static class Papers
{
    /// <summary>
    /// The three land certificates share Deed and differ only in what is put on top of it. The
    /// ticket's notches are circles centred on its short edges, at x 8 and 120; they are cut out
    /// before Turn so that they tilt with the paper, and its star gets the same -14. The entries
    /// save and cloud use one outline, so a change to Cloud alters both.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["land_certificate"] = () => Deed().Add(Icons.All["wax"](), 74, 70, .4f),
        ["land_certificate_fake"] = () => Deed().Solid("M70 84C74 68 98 64 110 76C122 90 112 114 92 114C76 114 66 100 70 84Z", Wood.Light(.2f), 6)
            .Mark(Harvest.Seeds(84, 82, 100, 88, 88, 102), Bark),
        ["land_certificate_real"] = () => Deed().Solid(Poly(2, 80, 92, 74, 122, 88, 114, 100, 122, 104, 92), Red, 3)
            .Solid(Star(91, 86, 24, 19, 12, 4), Gold, 5).Solid(Star(91, 86, 13, 6.5f, soft: 3), Gold.Light(.6f), 2),
        ["marketlicense"] = () => Sheet().Add(Icons.All["shop"](), 36, 16, .46f).Line("M36 88H74M36 100H62", 5, Tan.Dark(.3f)).Add(Icons.All["wax"](), 74, 74, .4f),
        ["newspaper"] = () => new Figure()
            .Solid(Box(92, 30, 26, 84, 8), Tan, 5).Solid(Box(10, 14, 94, 100, 9), Cream, 6)
            .Line("M24 32H90", 9, Ink).Mark(Box(22, 48, 34, 30, 4), Blue.Light(.3f)).Mark(Circle(47, 58, 5), Gold)
            .Mark(Svg("M22 78V70Q38 58 56 72V78Z"), Green).Line("M66 52H90M66 64H90M66 76H90M24 90H90M24 102H70", 4.5f, Tan.Dark(.3f)),
        ["errands"] = () => new Figure()
            .Solid(Box(16, 16, 96, 102, 12), Wood, 7).Solid(Box(26, 28, 76, 80, 5), Cream, 4).Solid(Box(44, 8, 40, 20, 8), Steel.Light(.2f), 5)
            .Line("M58 50H92M58 70H92M58 90H82", 5.5f, Tan.Dark(.3f)).Solid(Tube("M34 50L40 56L49 44M34 70L40 76L49 64", 6.5f), Green, 0).Solid(Box(34, 84, 13, 13, 4), Tan, -2),
        ["reminder"] = () => new Figure().Solid(Tube("M64 16V12", 10), Gold, 2).Solid(Circle(64, 108, 12), Gold.Dark(.25f), 4)
            .Solid("M64 14C92 14 98 40 100 66Q102 82 114 92Q118 104 106 104H22Q10 104 14 92Q26 82 28 66C30 40 36 14 64 14Z", Gold, 10).Shine(Oval(46, 46, 6, 16).Turn(14, 46, 46)),
        ["ticket"] = () => new Figure().Solid(Box(8, 32, 112, 64, 9).Minus(Circle(8, 64, 10)).Minus(Circle(120, 64, 10)).Turn(-14, 64, 64), Teal, 7)
            .Add(Icons.All["star"](), 30, 36, .46f, -14).Solid(Tube("M86 36L98 84", 4), Cream, 0),
        ["language"] = () => new Figure().Solid(Circle(64, 64, 52), Blue, 10)
            .Line("M10 64H118M64 8V120M64 10Q28 40 28 64T64 118M64 10Q100 40 100 64T64 118M22 36Q64 50 106 36M22 92Q64 78 106 92", 4.5f, White.Fade(.85f)),
        ["save"] = () => new Figure().Solid(Cloud(), White, 9).Solid(Poly(5, 64, 46, 88, 74, 74, 74, 74, 98, 54, 98, 54, 74, 40, 74), Green, 5),
        ["disk"] = () => new Figure().Solid("M24 14H94L114 34V104Q114 114 104 114H24Q14 114 14 104V24Q14 14 24 14Z", Blue, 8)
            .Solid(Box(36, 14, 52, 34, 5), Steel.Light(.5f), 3).Mark(Box(68, 21, 11, 20, 3), Ink)
            .Solid(Box(30, 64, 68, 50, 6), Cream, 3).Line("M42 81H86M42 97H74", 6, Tan.Dark(.3f)),
        ["cloud"] = () => new Figure().Solid(Cloud(), White, 9),
    };

    /// <summary>
    /// One path is made of four circles and a box, so that it gets a single edge. The outer circles
    /// end at y 100 (76 + 24 and 78 + 22), and so does the box (62 + 38), which closes the gap
    /// between them with a flat base. Move one of these and the others must follow.
    /// </summary>
    private static SKPath Cloud() => Circle(32, 76, 24).Plus(Circle(98, 78, 22)).Plus(Circle(52, 54, 28)).Plus(Circle(82, 58, 26)).Plus(Box(32, 62, 66, 38, 8));

    /// <summary>
    /// The outline cuts the upper right corner from 84,10 to 108,34. The tan shape starts on that
    /// same edge and folds inwards to 84,34, so both paths must keep these two points.
    /// </summary>
    private static Figure Sheet() => new Figure().Solid("M28 10H84L108 34V110Q108 118 100 118H28Q20 118 20 110V18Q20 10 28 10Z", Cream, 6).Solid("M84 10L108 34H90Q84 34 84 28Z", Tan, 3);

    /// <summary>A scroll with a small map of the land that it gives away.</summary>
    private static Figure Deed() => new Figure()
        .Solid(Box(22, 18, 84, 92, 4), Parchment, 5).Mark(Svg("M32 76Q50 50 66 66Q80 52 96 70V80H32Z"), Green).Mark(Circle(84, 42, 7), Gold).Line("M36 40H66M36 92H70", 5, Tan.Dark(.25f))
        .Solid(Box(12, 8, 104, 18, 9), Tan, 5).Solid(Box(12, 102, 104, 18, 9), Tan, 5);
}
