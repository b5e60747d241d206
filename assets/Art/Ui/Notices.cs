/*
 * Builds the pictures for messages, largely from existing icons laid over each other in the order
 * of the calls. All maps a name to a function, so Icons.All is read when a picture is asked for
 * and not while this table is being set up. Asked puts a red question sign on the icon of the
 * lacking thing. Sign draws its badge around the origin, so a caller picks the corner with the
 * offset alone.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Pictures of messages: what is lacking, full, broken, sold or about to happen.</summary>
internal static class Notices
{
    /// <summary>
    /// Later calls cover earlier ones, and some pictures rest on that. In exit_game the moon is a
    /// gold circle partly hidden by a second one in the colour of the doorway, so both uses of
    /// Blue.Dark(.45f) must change together. In harvest_all the front of the basket goes over the
    /// apple and the carrot with the same offset and scale as the basket, 10, 34 and .84; otherwise
    /// the two halves would part. The sign in Asked sits at 98, 96 with scale 1.1: its radius of 25
    /// becomes 27.5 and reaches x 125.5.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["deficiency_default"] = () => Asked("basket"),
        ["deficiency_workforce"] = () => Asked("hand"),
        ["deficiency_workforce_goblin"] = () => Asked("moss_hand"),
        ["deficiency_certificate"] = () => Asked("land_certificate"),
        ["deficiency_marketlicense"] = () => Asked("marketlicense"),
        ["deficiency_gems"] = () => Asked("gems_emerald"),
        ["limit_exceeded"] = () => new Figure().Add(Icons.All["build"](), -6, 36, .62f).Add(Icons.All["build"](), 54, 36, .62f)
            .Add(Icons.All["build"](), 24, -2, .62f).Add(Sign(Red).Solid(Tube("M-14 0H14", 11), White, 3), 94, 92, 1.1f),
        ["purchase_zone"] = () => new Figure()
            .Solid("M8 78L64 48L120 78V92L64 122L8 92Z", Wood, 6).Solid(Poly(5, 8, 78, 64, 48, 120, 78, 64, 108), Green, 6).Mark(Oval(38, 80, 12, 6), Moss).Mark(Oval(86, 86, 14, 6), Moss)
            .Solid(Tube("M62 78V12", 7), Wood, 3).Solid("M64 10Q84 2 112 16Q98 26 108 42Q86 32 64 42Z", Red, 5),
        ["destruct"] = () => Icons.All["remove"](),
        ["inventory_insert"] = () => new Figure().Add(Icons.All["inventory"](), 12, 34, .8f).Add(Icons.All["arrow"](), 99, -8, .66f, 90),
        ["exit_game"] = () => new Figure()
            .Solid("M14 120V54C14 -2 94 -2 94 54V120Z", Wood, 7).Solid("M24 120V56C24 12 84 12 84 56V120Z", Blue.Dark(.45f), -4).Mark(Circle(56, 50, 15), Gold.Light(.4f))
            .Mark(Circle(64, 45, 14), Blue.Dark(.45f)).Mark(Star(40, 76, 5, 2.5f, soft: 1), Cream).Mark(Star(70, 82, 5, 2.5f, soft: 1), Cream)
            .Add(Icons.All["arrow"](), 58, 58, .52f),
        // Also what says "not yet", so nothing on it is broken.
        ["error"] = () => new Figure().Solid(Oval(64, 113, 34, 10), Green, 4).Solid(Tube("M64 70V110", 13), Wood.Dark(.15f), 4)
            .Solid(Box(12, 10, 104, 76, 12).Turn(-5, 64, 48), Wood, 7).Solid(Box(22, 19, 84, 58, 7).Turn(-5, 64, 48), Cream, -3)
            .Solid(Tube("M62 31L64 50", 12), Red, 3).Solid(Circle(65, 66, 6.5f), Red, 3),
        ["market_refresh"] = () => new Figure().Add(Icons.All["shop"]()).Add(Sign(Blue).Add(Icons.All["rotate"](), -20, -20, .31f), 98, 98, 1.1f),
        ["matinee"] = () => new Figure().Add(Icons.All["video"]()).Add(Icons.All["gem"](), 64, 62, .52f),
        ["auto_repair"] = () => new Figure().Add(Icons.All["settings"]()).Add(Icons.All["hammer"](), 24, 20, .82f),
        ["harvest_boost"] = () => new Figure().Add(Icons.All["video"]()).Add(Icons.All["wheat"](), 58, 50, .58f),
        ["finish_now"] = () => new Figure().Add(Icons.All["clock"]()).Add(Icons.All["bolt"](), 52, 44, .7f),
        ["harvest_all"] = () => new Figure().Add(Icons.All["basket"](), 10, 34, .84f)
            .Add(Icons.All["apple"](), 18, 26, .4f).Add(Icons.All["carrot"](), 62, 16, .42f).Add(Baskets.Front(), 10, 34, .84f),
    };

    /// <summary>Something that is lacking.</summary>
    private static Figure Asked(string thing) => new Figure().Add(Icons.All[thing](), 0, 0, .94f)
        .Add(Sign(Red).Solid(Tube("M-7 -6Q-6 -13 0 -13Q8 -13 8 -6Q8 -1 1 2V4", 6.5f), White, 2).Solid(Circle(1, 12, 4), White, 2), 98, 96, 1.1f);

    /// <summary>A round sign at the origin, for the corner of a picture.</summary>
    private static Figure Sign(SKColor color) => new Figure().Solid(Circle(0, 0, 25), White, 4).Solid(Circle(0, 0, 20), color, 5);
}
