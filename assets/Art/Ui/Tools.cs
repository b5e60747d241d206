/*
 * Holds the pictures for tools and menus by name, each with a function that builds its figure on
 * demand. Simple ones are a single chain of shapes from back to front; those with repeated or
 * turned parts use the helpers below, which return either a bare path to be coloured, such as Gear
 * and Awning, or a finished figure, such as Person and Wheel. Some entries borrow others through
 * Icons.All or build on Awards.Book. The shapes are laid out around 64, 64, which is also the
 * point that parts are turned about.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Buttons and their windows.</summary>
internal static class Tools
{
    /// <summary>
    /// anvil, upgrade and calendar look up hammer and star in Icons.All inside their functions, so
    /// the look-up waits until the picture is built and doesn't depend on the order in which the
    /// tables are filled. Renaming hammer or star here means changing those entries and the scenes
    /// that use such names. Within an entry the order matters: the shop's awnings come last to hang
    /// over its wall, and the lid of remove covers the top of the bin.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        // Tools
        ["bolt"] = () => new Figure().Solid(Poly(7, 72, 8, 24, 72, 58, 72, 46, 120, 106, 50, 70, 50, 86, 8), Gold, 7),
        ["clock"] = () => new Figure()
            .Solid(Circle(64, 64, 54), Blue, 7)
            .Solid(Circle(64, 64, 40), Cream, -5)
            .Line("M64 30V35M64 93V98M30 64H35M93 64H98", 5, Tan.Dark(.35f)).Line("M64 42V64L80 74", 8, Ink).Mark(Circle(64, 64, 6), Red),
        ["asleep"] = () => new Figure().Solid(Tube("M20 58H68L20 110H68", 20), Blue, 5).Solid(Tube("M80 18H110L80 52H110", 15), Blue.Light(.3f), 4),
        ["trowel"] = () => new Figure().Solid(Tube("M52 76L80 48", 9), Steel.Dark(.2f), 3).Solid(Tube("M82 46L106 22", 22), Green, 6)
            .Solid("M12 116Q8 74 42 50L78 86Q54 120 12 116Z", Steel.Light(.2f), 7).Line("M58 70L32 96", 5, Steel.Dark(.25f)),
        ["hammer"] = () => new Figure()
            .Solid(Tube("M28 106L74 50", 17), Wood, 5)
            .Line("M24 98L38 110M32 90L45 101", 4, Red)
            .Solid("M42 28Q50 12 70 18L110 50Q118 58 112 66L104 76Q98 82 90 76L72 60L56 58Q44 50 42 28Z", Steel.Light(.12f), 8)
            .Line("M84 33L70 52", 5, Steel.Dark(.25f)),
        ["move"] = () => new Figure().Solid(Poly(5,
            64, 8, 88, 34, 74, 34, 74, 54, 94, 54, 94, 40, 120, 64, 94, 88, 94, 74, 74, 74, 74, 94, 88, 94,
            64, 120, 40, 94, 54, 94, 54, 74, 34, 74, 34, 88, 8, 64, 34, 40, 34, 54, 54, 54, 54, 34, 40, 34), Blue, 6),
        ["rotate"] = () => new Figure()
            .Solid(Turning(), Teal, 6).Solid(Turning().Turn(180, 64, 64), Gold, 6),
        ["remove"] = () => new Figure()
            .Solid("M26 42H102L94 108Q93 117 84 117H44Q35 117 34 108Z", Red, 8)
            .Line("M48 58L51 100M64 58V100M80 58L77 100", 6, Red.Dark(.35f))
            .Solid(Tube("M50 24Q50 13 64 13Q78 13 78 24", 8), Red.Dark(.1f), 2)
            .Solid(Box(16, 23, 96, 20, 9), Red.Light(.12f), 5),
        ["build"] = () => new Figure()
            .Solid(Poly(4, 28, 62, 100, 62, 100, 116, 28, 116), Cream, 6)
            .Mark(Box(54, 82, 22, 40, 10), Wood).Mark(Box(82, 74, 12, 14, 3), Blue).Mark(Box(34, 74, 12, 14, 3), Blue)
            .Solid(Box(82, 18, 16, 30, 3), Stone, 4)
            .Solid(Poly(8, 64, 10, 120, 68, 8, 68), Red, 8),
        ["anvil"] = () => new Figure()
            .Solid("M40 82H88L96 118H32Z", Wood, 6).Line("M38 100H90", 3, Bark)
            .Solid("M6 46H118V58Q118 64 112 64Q92 66 86 74L92 88H36L42 74Q34 66 24 64Q8 62 6 46Z", Steel, 9).Mark(Box(30, 46, 90, 8, 0), Steel.Light(.5f))
            .Add(Icons.All["hammer"](), 44, -16, .56f, 0),
        ["upgrade"] = () => new Figure().Solid(Poly(7, 64, 6, 116, 58, 86, 58, 86, 84, 42, 84, 42, 58, 12, 58), Green, 8)
            .Solid(Box(40, 92, 48, 14, 6), Green.Light(.15f), 5).Solid(Box(40, 110, 48, 10, 5), Green.Light(.3f), 4).Add(Icons.All["star"](), 42, 30, .34f),
        ["magnifier"] = () => new Figure().Solid(Tube("M78 78L110 110", 18), Wood, 6).Solid(Circle(52, 52, 42), Gold, 6)
            .Solid(Circle(52, 52, 31), Blue.Light(.5f), -5).Shine(Oval(40, 40, 11, 6).Turn(-40, 40, 40), .9f),
        ["photo"] = () => new Figure().Solid(Box(34, 18, 44, 26, 8), Steel.Light(.2f), 5).Solid(Box(8, 34, 112, 76, 14), Purple, 8).Line("M0 54H128", 4, Purple.Dark(.3f))
            .Solid(Circle(64, 74, 29), Cream, 5).Solid(Circle(64, 74, 20), Blue.Dark(.2f), -4).Shine(Oval(56, 66, 7, 4).Turn(-40, 56, 66), .9f).Solid(Circle(104, 46, 5), Gold, 2),
        ["screen"] = () => new Figure().Solid(Poly(3, 48, 92, 80, 92, 86, 116, 42, 116), Steel, 4).Solid(Box(8, 18, 112, 78, 10), Steel.Dark(.2f), 6)
            .Solid(Box(18, 28, 92, 58, 4), Blue.Light(.2f), -4).Solid(Tube("M34 56V42H48M94 56V42H80M34 60V74H48M94 60V74H80", 7), White, 2),

        // Menus
        ["shop"] = () => new Figure()
            .Solid(Box(20, 54, 88, 62, 6), Wood, 6)
            .Mark(Box(30, 62, 68, 28, 4), Ink.Light(.12f)).Mark(Circle(44, 88, 9), Red).Mark(Circle(60, 88, 9), Orange).Mark(Circle(82, 87, 11), Green)
            .Mark(Box(14, 90, 100, 7, 0), Wood.Light(.5f))
            .Solid(Awning(0), Red, 5).Solid(Awning(1), Cream, 5).Solid(Awning(2), Red, 5).Solid(Awning(3), Cream, 5).Solid(Awning(4), Red, 5),
        ["cart"] = () => new Figure()
            .Solid(Tube("M10 26H24L40 82H100", 8), Steel, 2)
            .Solid(Poly(8, 26, 34, 118, 34, 104, 74, 38, 74), Gold, 6)
            .Line("M50 40L54 68M70 40V68M94 40L87 68", 5, Gold.Dark(.3f))
            .Solid(Circle(48, 102, 12), Red, 4).Solid(Circle(92, 102, 12), Red, 4),
        ["quests"] = () => Awards.Book(Purple, "star").Solid("M80 92H96V120L88 112L80 120Z", Red, 3),
        ["inventory"] = () => new Figure()
            .Solid(Box(14, 54, 100, 60, 8), Wood, 7)
            .Line("M14 76H114M14 96H114", 3, Bark)
            .Solid("M14 60V46Q14 18 42 18H86Q114 18 114 46V60Z", Wood.Light(.12f), 8)
            .Line("M14 40H114", 3, Bark)
            .Solid(Box(26, 18, 13, 96, 3), Gold, 4).Solid(Box(89, 18, 13, 96, 3), Gold, 4).Solid(Box(12, 54, 104, 12, 4), Gold, 4)
            .Solid(Box(49, 46, 30, 34, 9), Gold.Light(.2f), 5).Mark(Circle(64, 59, 5), Ink).Line("M64 60V69", 5, Ink),
        ["settings"] = () => new Figure()
            .Solid(Gear(64, 64, 54, 8).Minus(Circle(64, 64, 18)), Steel.Light(.15f), 8),
        ["mail"] = () => new Figure()
            .Solid(Box(10, 28, 108, 78, 10), Cream, 7)
            .Line("M14 102L50 66M114 102L78 66", 4, Tan.Dark(.15f))
            .Solid("M12 38Q12 29 22 29H106Q116 29 116 38L72 72Q64 78 56 72Z", Cream.Dark(.04f), 6)
            .Solid(Circle(64, 70, 19), Red, 6).Mark(Heart(64, 71, 9), Cream),
        ["friends"] = () => new Figure()
            .Add(Person(Teal, Bark, Tan), 86, 12, .84f).Add(Person(Blue, Orange, Parchment), 44, 20, .98f),
        ["gift"] = () => new Figure()
            .Solid(Box(20, 52, 88, 64, 8), Teal, 7).Mark(Box(54, 50, 20, 70, 0), Gold)
            .Solid(Box(12, 36, 104, 26, 7), Teal.Light(.15f), 5).Mark(Box(52, 34, 24, 32, 0), Gold.Light(.15f))
            .Solid("M62 36C34 42 22 28 30 16C40 4 60 16 62 36Z", Gold, 5).Solid("M66 36C94 42 106 28 98 16C88 4 68 16 66 36Z", Gold, 5)
            .Solid(Circle(64, 34, 9), Gold.Dark(.05f), 3),
        ["key"] = () => new Figure()
            .Solid(Tube("M54 74L104 24M100 28L113 41M84 44L97 57", 13), Gold, 5)
            .Solid(Circle(40, 88, 28).Minus(Circle(38, 90, 10)), Gold, 6),
        ["map"] = () => new Figure()
            .Solid(Poly(4, 12, 28, 46, 16, 46, 102, 12, 114), Parchment, 5).Mark(Circle(16, 98, 24), Green)
            .Solid(Poly(4, 46, 16, 82, 28, 82, 114, 46, 102), Tan, 5).Mark(Circle(50, 20, 18), Blue.Light(.25f))
            .Solid(Poly(4, 82, 28, 116, 16, 116, 102, 82, 114), Parchment, 5).Mark(Circle(110, 108, 22), Green)
            .Solid(Tube("M22 66L30 62M42 62L50 66M60 74L66 78", 6), Red, 0)
            .Solid("M88 84C70 62 66 54 66 45A22 22 0 0 1 110 45C110 54 106 62 88 84Z", Red, 6).Mark(Circle(88, 45, 9), Cream),
        ["wheel"] = Wheel,
        ["video"] = () => new Figure()
            .Solid(Box(10, 44, 108, 70, 10), Purple, 7).Solid(Poly(6, 52, 58, 86, 79, 52, 100), Cream, 4)
            .Solid(Box(10, 18, 108, 22, 6).Turn(-6, 14, 38), Ink.Light(.2f), 4)
            .Mark(Poly(0, 26, 10, 42, 10, 32, 44, 16, 44), Cream).Mark(Poly(0, 58, 6, 74, 6, 64, 44, 48, 44), Cream).Mark(Poly(0, 90, 2, 106, 2, 96, 40, 80, 40), Cream),
        ["chat"] = () => new Figure()
            .Solid("M30 16H98Q118 16 118 36V70Q118 90 98 90H62L34 114L36 90H30Q10 90 10 70V36Q10 16 30 16Z", Cream, 7)
            .Mark(Circle(38, 53, 8), Blue).Mark(Circle(64, 53, 8), Blue).Mark(Circle(90, 53, 8), Blue),
        ["sound"] = () => new Figure()
            .Solid(Poly(6, 12, 46, 34, 46, 64, 18, 64, 110, 34, 82, 12, 82), Blue, 6)
            .Solid(Tube("M80 46Q92 64 80 82M96 30Q120 64 96 98", 10), Blue.Light(.15f), 3),
        ["music"] = () => new Figure()
            .Solid(Tube("M44 94V30L100 18V82", 11), Pink, 3).Solid(Poly(2, 39, 24, 105, 10, 105, 32, 39, 46), Pink, 3)
            .Solid(Oval(32, 96, 19, 15).Turn(-18, 32, 96), Pink, 6).Solid(Oval(88, 84, 19, 15).Turn(-18, 88, 84), Pink, 6),
        ["help"] = () =>
        {
            // Minus cuts the hole out of the disc, which leaves a ring 31 wide, from radius 23 to
            // 54.
            var ring = new Figure().Solid(Circle(64, 64, 54).Minus(Circle(64, 64, 23)), Cream, 9);
            // Each red band is a triangle with its tip in the middle, about 41 degrees wide.
            // Starting at 45 and going on by 90 puts the four on the diagonals, with slightly
            // wider cream parts between them.
            for (int i = 0; i < 4; i++) ring.Mark(Poly(0, 64, 64, 40, 0, 88, 0).Turn(45 + i * 90, 64, 64), Red);
            // Mark changes ring itself, so the bands are kept although the loop ignores its
            // result.
            return ring;
        },
        ["shield"] = () => new Figure().Solid("M64 8Q88 24 114 22C118 74 100 104 64 120C28 104 10 74 14 22Q40 24 64 8Z", Blue, 9)
            .Solid("M64 24Q82 36 100 36C100 72 88 92 64 104C40 92 28 72 28 36Q46 36 64 24Z", Blue.Light(.25f), -4).Solid(Tube("M46 62L60 76L84 48", 13), White, 4),
        ["calendar"] = () => new Figure().Solid(Box(12, 20, 104, 98, 12), Cream, 7).Mark(Box(0, 10, 128, 40, 0), Red)
            .Solid(Box(32, 8, 11, 26, 5), Steel, 3).Solid(Box(85, 8, 11, 26, 5), Steel, 3).Add(Icons.All["star"](), 36, 54, .44f),
        ["lock"] = () => new Figure()
            .Solid(Tube("M40 60V40Q40 18 64 18Q88 18 88 40V60", 13), Steel.Light(.2f), 5)
            .Solid(Box(20, 52, 88, 64, 14), Gold, 9).Mark(Circle(64, 78, 10), Ink).Line("M64 80V97", 9, Ink),
    };

    /// <summary>
    /// One half of the rotate sign: an arc of radius 42 around 64, 64, running clockwise over the
    /// top from 22, 64, with an arrowhead joined to its end. Since it is centred there, the entry
    /// gets the second half by turning the same path by 180 degrees. Moving the arc off the centre
    /// would pull the halves apart.
    /// </summary>
    private static SKPath Turning() => Tube("M22 64A42 42 0 0 1 90 31", 15).Plus(Poly(3, 104, 10, 106, 50, 70, 44));

    /// <summary>
    /// One strip of the shop's awning, counted from the left; the shop uses 0 to 4. It returns only
    /// the path, so the caller can alternate Red and Cream.
    /// </summary>
    private static SKPath Awning(int i)
    {
        // Strips are 16 wide above and 22.4 below, so the five spread from 24–104 at the top to
        // 8–120 at the bottom, both centred on 64. Another number of strips would need new starts
        // and widths to stay centred.
        float top = 24 + i * 16, bottom = 8 + i * 22.4f;
        // The right edge of a strip is the left edge of the next: strip 1 runs from 40 to 56 above
        // and from 30.4 to 52.8 below, with its round tip at 41.6. The invariant format keeps the
        // decimal point; a decimal comma would be read as a separator between two numbers.
        return Svg(FormattableString.Invariant($"M{top} 14H{top + 16}L{bottom + 22.4f} 50Q{bottom + 22.4f} 64 {bottom + 11.2f} 64Q{bottom} 64 {bottom} 50Z"));
    }

    /// <summary>
    /// The outline of a cogwheel with r as the radius to the tips of its teeth. It is solid; the
    /// settings entry cuts the hole for the axle itself.
    /// </summary>
    private static SKPath Gear(float x, float y, float r, int teeth)
    {
        // The body stops at .78 of r, and the teeth make up the rest. For r = 54 that is about 42.
        var gear = Circle(x, y, r * .78f);
        // Each tooth is drawn at the top and then turned into place, by steps of 45 degrees for
        // eight teeth. Its foot at .6 of r lies inside the body, so no gap opens between them: for
        // r = 54 the corners of the foot are about 35 from the centre, against 42 for the body.
        // The 360f keeps the division in floats, so numbers of teeth that don't divide 360 are
        // spaced evenly too.
        for (int i = 0; i < teeth; i++) gear = gear.Plus(Poly(4, x - r * .24f, y - r * .6f, x - r * .16f, y - r, x + r * .16f, y - r, x + r * .24f, y - r * .6f).Turn(360f * i / teeth, x, y));
        // With no teeth the loop is skipped and the plain disc comes back.
        return gear;
    }

    /// <summary>
    /// Head and shoulders drawn around x 0 instead of 64, so the x that friends passes to Add sets
    /// the middle of the person. The head covers the collar of the shirt, and the hair comes last
    /// to lie over the forehead. In friends the person added first stands behind the other.
    /// </summary>
    private static Figure Person(SKColor shirt, SKColor hair, SKColor skin) => new Figure()
        .Solid("M-34 96C-36 66 -22 54 0 54C22 54 36 66 34 96Z", shirt, 7)
        .Solid(Circle(0, 30, 25), skin, 6).Mark(Oval(-8, 34, 3.4f, 5), Ink).Mark(Oval(9, 34, 3.4f, 5), Ink).Line("M-6 44Q0 49 7 44", 3, Ink)
        .Solid("M-27 30C-32 -6 32 -10 27 30C22 26 18 20 14 14C2 22 -14 22 -20 18Q-24 22 -27 30Z", hair, 5);

    /// <summary>
    /// The wheel of fortune, built from back to front: stand, rim, face, coloured wedges, hub and
    /// pointer.
    /// </summary>
    private static Figure Wheel()
    {
        // One colour for each wedge, clockwise from the top. The loop below counts to 8 and turns
        // by 45, so a change in the number of colours needs both changed, and the width of the
        // wedge as well.
        SKColor[] colors = [Red, Gold, Teal, Purple, Orange, Green, Blue, Pink];
        // The stand comes first, so the wheel hides its upper part. Radius 51 against 41 leaves a
        // golden rim of 10.
        var wheel = new Figure().Solid(Poly(4, 40, 96, 88, 96, 100, 120, 28, 120), Wood, 4).Solid(Circle(64, 64, 51), Gold, 6).Solid(Circle(64, 64, 41), Cream, 0);
        // A wedge is 40 wide at a distance of 48, about 45.2 degrees, a little more than the step
        // of 45, so no cream shows between neighbours. For i = 2 the Teal one is turned by 90
        // degrees and points to the right.
        for (int i = 0; i < 8; i++) wheel.Mark(Poly(0, 64, 64, 44, 16, 84, 16).Turn(i * 45, 64, 64), colors[i]);
        // The hub covers the point where the tips of the wedges meet. The pointer is added after
        // the rim so that it lies over it, with its tip at 64, 32 on the first wedge.
        return wheel.Solid(Circle(64, 64, 12), Cream, 5).Solid(Poly(4, 52, 6, 76, 6, 64, 32), Red, 4);
    }
}
