/*
 * Holds simple signs by name, each with a function that builds a new figure from a few thick
 * strokes, discs or polygons. The coloured ones and the white glyphs share one table and are told
 * apart by their colour and by the glyph- at the start of the name.
 */
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Plain signs; the white ones are for buttons.</summary>
internal static class Signs
{
    /// <summary>
    /// Entries are set by index, so a name used twice would silently replace the earlier sign.
    /// Signs made of two parts, such as question, add stroke and dot as separate solids, while the
    /// crossing strokes of plus or cross share a single Tube and so become one shape.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["question"] = () => new Figure().Solid(Tube("M40 42Q40 20 65 20Q90 20 90 42Q90 56 76 63Q65 69 65 82", 21), Blue, 7).Solid(Circle(65, 107, 12), Blue, 6),
        ["exclamation"] = () => new Figure().Solid("M48 24Q48 10 64 10Q80 10 80 24L75 76Q74 84 64 84Q54 84 53 76Z", Gold, 7).Solid(Circle(64, 104, 13), Gold, 6),
        ["wax"] = () => new Figure().Solid(Star(64, 64, 58, 48, 12, 8), Red, 8).Solid(Circle(64, 64, 34), Red.Dark(.1f), -5).Solid(Heart(64, 66, 20), Red.Light(.3f), 4),
        ["plus"] = () => new Figure().Solid(Tube("M64 26V102M26 64H102", 28), Green, 8),
        ["minus"] = () => new Figure().Solid(Tube("M26 64H102", 28), Red, 8),
        ["check"] = () => new Figure().Solid(Tube("M24 68L52 96L104 36", 25), Green, 8),
        ["cross"] = () => new Figure().Solid(Tube("M34 34L94 94M94 34L34 94", 25), Red, 8),
        ["arrow"] = () => new Figure().Solid(Poly(8, 10, 46, 62, 46, 62, 18, 118, 64, 62, 110, 62, 82, 10, 82), Green, 8),

        // White signs for buttons
        ["glyph-close"] = () => new Figure().Solid(Tube("M38 38L90 90M90 38L38 90", 20), White, 4),
        ["glyph-back"] = () => new Figure().Solid(Tube("M100 64H34M60 34L30 64L60 94", 18), White, 4),
        ["glyph-next"] = () => new Figure().Solid(Tube("M50 30L84 64L50 98", 20), White, 4),
        ["glyph-add"] = () => new Figure().Solid(Tube("M64 30V98M30 64H98", 22), White, 4),
        ["glyph-info"] = () => new Figure().Solid(Circle(64, 30, 13), White, 4).Solid(Tube("M64 62V102", 22), White, 4),
        ["glyph-check"] = () => new Figure().Solid(Tube("M30 68L54 92L98 40", 20), White, 4),
    };
}
