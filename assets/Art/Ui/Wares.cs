/*
 * Maps the names of workshop goods to functions that build their icons, each call giving a new
 * Figure. Goods of one family share a builder and differ in arguments: Jar serves honey and jam,
 * Roll serves cloth and linen, and Pie serves both pies, which then add their own filling. Nail,
 * RoofTile and Ingot are small parts drawn around their own origin, which an entry places several
 * times with Add. Some entries also shrink a whole icon from Icons.All into their picture, so
 * those names must exist there when the function runs.
 */
using SkiaSharp;
using static UiArt.Harvest;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>What the workshops make.</summary>
internal static class Wares
{
    /// <summary>
    /// The order of a chain matters, because later parts are laid over earlier ones: "tile" adds
    /// its lower row first so that the upper row can overlap it. Marks and lines often run wider
    /// than the object, as the jug's band does from 0 to 128, and count on staying within the solid
    /// before them, so they have to follow the right one. Icons.All is read inside the functions
    /// and not while this table is built; a missing name throws only when that icon is asked for. A
    /// repeated key would silently replace the earlier entry.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["flour"] = () => new Figure()
            .Solid("M38 36Q10 64 16 96Q18 116 38 116H90Q110 116 112 96Q118 64 90 36Z", Tan, 10)
            .Add(Ear(), 64, 108, .62f)
            .Solid("M34 14Q64 24 94 14Q98 26 90 38Q64 46 38 38Q30 26 34 14Z", Tan.Light(.3f), 5)
            .Solid(Tube("M40 38Q64 46 88 38", 7), Red, 2),
        ["bread"] = () => new Figure()
            .Solid("M12 78C8 52 34 30 66 30C98 30 122 50 116 76C114 96 98 102 64 102C30 102 14 98 12 78Z", Orange.Dark(.12f), 11)
            .Line("M34 46Q46 54 44 74M58 38Q70 48 68 68M82 40Q94 48 92 66", 10, Tan.Light(.3f)),
        ["garland"] = () => new Figure()
            .Solid(Poly(7, 8, 40, 46, 52, 20, 98), Red, 6).Solid(Poly(7, 46, 54, 84, 54, 65, 108), Gold, 6).Solid(Poly(7, 84, 52, 120, 40, 110, 98), Blue, 6)
            .Solid(Tube("M6 34Q64 68 122 34", 9), Wood, 3),
        ["honey"] = () => Jar(Gold.Dark(.08f), Red, Hexagon(26)).Solid(Hexagon(14), Orange, 3),
        ["iron"] = () => new Figure().Add(Ingot(), 64, 18).Add(Ingot(), 38, 62).Add(Ingot(), 90, 62),
        ["cloth"] = () => Roll(Purple, Gold),
        ["potion"] = () => new Figure()
            .Solid("M50 30H78V48C98 56 110 70 110 86C110 106 94 117 64 117C34 117 18 106 18 86C18 70 30 56 50 48Z", Cream.Dark(.1f), 6)
            .Mark(Svg("M18 78Q40 66 64 78Q88 90 112 76V120H16Z"), Teal).Mark(Circle(48, 96, 6), Teal.Light(.6f))
            .Mark(Circle(74, 102, 4), Teal.Light(.6f)).Mark(Circle(82, 90, 5), Teal.Light(.6f))
            .Shine(Oval(38, 68, 5, 11).Turn(35, 38, 68))
            .Solid(Box(45, 12, 38, 22, 7), Wood, 5),
        ["juice"] = () => new Figure()
            .Solid(Tube("M70 60L88 10H104", 8), Red, 3)
            .Solid("M26 34H102L92 110Q91 118 82 118H46Q37 118 36 110Z", White.Dark(.03f), 6)
            .Mark(Svg("M20 50Q44 44 64 50Q86 56 108 48V130H20Z"), Gold.Dark(.06f)).Mark(Oval(64, 51, 36, 5), Gold.Light(.5f)).Shine(Box(42, 58, 8, 40, 4), .6f)
            .Add(Icons.All["apple"](), 2, 68, .42f),
        ["soup"] = () => new Figure()
            .Solid(Tube("M92 50L114 18", 10), Wood, 4)
            .Solid("M10 56H118C118 92 96 112 64 112C32 112 10 92 10 56Z", Teal, 10).Line("M16 76Q64 92 112 76", 5, Cream)
            .Solid(Oval(64, 56, 54, 17), Teal.Light(.3f), 3).Solid(Oval(64, 57, 45, 12), Orange, -3)
            .Mark(Oval(46, 57, 10, 5), Gold.Light(.2f)).Mark(Oval(74, 60, 10, 5), Gold.Light(.2f)).Mark(Leaf(64, 55, 16, 8, 70), Green)
            .Solid(Tube("M44 34Q36 26 44 18T44 4M66 30Q58 22 66 14", 6), White, 2),
        ["pie"] = () => Pie(Red).Mark(Oval(64, 56, 40, 16), Red).Line("M20 46L84 78M44 34L108 66M108 46L44 78M84 34L20 66", 6, Crust.Light(.5f)),
        ["fishpie"] = () => Pie(Blue).Add(Fish(Cream.Dark(.04f), Orange), 24, 26, .62f),
        ["linen"] = () => Roll(Cream, Blue),
        ["butter"] = () => new Figure()
            .Solid(Oval(64, 94, 58, 20), Blue.Light(.35f), 6).Solid(Oval(64, 90, 44, 12), White, -3)
            .Solid(Poly(6, 20, 48, 66, 62, 66, 98, 20, 82), Gold.Light(.3f), 5)
            .Solid(Poly(6, 66, 62, 106, 48, 106, 82, 66, 98), Gold.Dark(.06f), 5).Solid(Poly(6, 20, 48, 62, 34, 106, 48, 66, 62), Gold.Light(.6f), 4)
            .Solid("M30 46C34 30 52 26 62 36C72 44 62 52 52 48", Gold.Light(.45f), 4),
        ["jug"] = () => new Figure()
            .Solid(Tube("M88 38Q120 38 112 66Q106 84 90 86", 11), Orange.Dark(.3f), 4)
            .Solid("M36 12H86Q92 26 84 40C102 52 106 70 100 88C96 104 88 116 62 116C36 116 28 104 24 88C18 70 26 52 40 40Q34 34 24 22Z", Orange.Dark(.22f), 11)
            .Mark(Svg("M0 62H128V84H0Z"), Cream).Line("M14 73Q22 64 30 73T46 73T62 73T78 73T94 73T110 73", 5, Blue)
            .Solid("M30 10H88Q94 12 90 20Q62 26 36 20Q24 20 24 14Z", Orange.Dark(.1f), 4),
        ["honeycake"] = () => new Figure()
            .Solid("M14 64V96C14 122 114 122 114 96V64Z", Crust.Dark(.12f), 9)
            .Solid("M12 58C12 26 116 26 116 58C118 78 108 88 102 78C98 70 92 74 92 86C92 98 80 98 80 86C78 74 68 74 66 80C62 92 54 88 52 80C50 74 42 72 40 82C36 98 26 94 26 80C22 74 12 76 12 58Z", Gold, 8)
            .Shine(Oval(38, 50, 14, 6).Turn(-14, 38, 50)).Solid(Leaf(64, 62, 26, 16, 10), Bark.Light(.2f), 4)
            .Solid(Leaf(66, 62, 22, 14, 74), Bark.Light(.3f), 4).Solid(Leaf(60, 62, 22, 14, -62), Bark.Light(.3f), 4),
        ["jam"] = () => Jar(Red.Dark(.05f), Blue, Circle(64, 80, 27)).Add(Icons.All["strawberry"](), 41, 56, .36f),
        ["oil"] = () => new Figure()
            .Solid("M52 30H76V46C76 56 98 60 98 78V106Q98 118 86 118H42Q30 118 30 106V78C30 60 52 56 52 46Z", Gold, 9).Shine(Box(38, 76, 8, 30, 4), .6f)
            .Solid(Box(50, 8, 28, 24, 7), Wood, 5).Add(Icons.All["sunflower"](), 44, 66, .37f),
        ["nails"] = () => new Figure().Add(Nail(), 24, 22, 1, -22).Add(Nail(), 104, 22, 1, 22).Add(Nail(), 64, 10, 1.1f),
        ["blanket"] = () => new Figure()
            .Solid(Tube("M20 98V114M34 102V118M48 102V118M62 102V118M76 102V118M90 102V118M104 98V114", 6), Cream, 2)
            .Solid(Box(10, 70, 104, 36, 10), Red.Dark(.08f), 7).Mark(Box(26, 70, 12, 40, 0), Gold.Light(.3f)).Mark(Box(84, 70, 12, 40, 0), Gold.Light(.3f)).Line("M0 88H128", 5, Cream)
            .Solid(Box(12, 42, 104, 34, 14), Red, 7).Mark(Box(28, 42, 12, 40, 0), Gold.Light(.3f)).Mark(Box(86, 42, 12, 40, 0), Gold.Light(.3f)).Line("M0 59H128", 5, Cream)
            .Solid(Box(14, 16, 104, 32, 14), Red.Light(.12f), 7).Mark(Box(30, 16, 12, 40, 0), Gold.Light(.3f)).Mark(Box(88, 16, 12, 40, 0), Gold.Light(.3f)).Line("M0 32H128", 5, Cream),
        ["cheese"] = () => new Figure()
            .Solid(Poly(7, 10, 62, 118, 62, 118, 106, 10, 106), Gold, 7).Mark(Circle(36, 84, 11), Gold.Dark(.22f))
            .Mark(Circle(76, 94, 9), Gold.Dark(.22f)).Mark(Circle(98, 74, 7), Gold.Dark(.22f))
            .Solid(Poly(8, 10, 62, 92, 18, 118, 62), Gold.Light(.42f), 5).Mark(Oval(76, 46, 11, 6), Gold).Mark(Oval(50, 56, 8, 4), Gold),
        ["candle"] = () => new Figure()
            .Solid("M64 4C74 18 80 24 80 34A16 15 0 0 1 48 34C48 24 54 18 64 4Z", Orange, 5).Mark(Leaf(64, 46, 24, 14, 0), Gold.Light(.5f))
            .Solid(Box(43, 50, 42, 54, 8), Cream, 8)
            .Solid("M41 54Q41 46 64 46Q87 46 87 56V70Q87 77 81 77Q76 77 76 68Q68 60 62 68V80Q61 86 55 86Q50 86 50 78V66Q41 68 41 54Z", Cream.Light(.5f), 4).Line("M64 50V40", 4, Ink)
            .Solid(Tube("M96 104Q118 102 116 90Q112 82 102 90", 7), Gold.Dark(.1f), 3).Solid("M18 100H106Q104 118 84 118H40Q20 118 18 100Z", Gold, 6),
        ["tile"] = () => new Figure()
            .Add(RoofTile(Orange.Dark(.1f)), 6, 46).Add(RoofTile(Red.Dark(.05f)), 45, 46).Add(RoofTile(Orange.Dark(.04f)), 84, 46)
            .Add(RoofTile(Red), 25, 8).Add(RoofTile(Orange), 64, 8),
        ["lantern"] = () => new Figure()
            .Solid(Tube("M40 36Q40 6 64 6Q88 6 88 36", 7), Steel, 3)
            .Solid(Box(30, 46, 68, 60, 10), Gold.Light(.35f), 6).Mark(Circle(64, 78, 24), White, 9)
            .Mark(Leaf(64, 98, 32, 20, 0), Orange).Mark(Leaf(64, 98, 18, 10, 0), Gold.Light(.5f)).Line("M46 40V110M82 40V110", 5, Steel.Dark(.25f))
            .Solid(Poly(7, 46, 26, 82, 26, 108, 52, 20, 52), Teal, 6).Solid(Box(20, 100, 88, 17, 7), Teal, 6),
        ["banner"] = () => new Figure()
            .Solid(Tube("M12 18H116", 9), Wood, 4).Solid(Circle(12, 18, 9), Gold, 4).Solid(Circle(116, 18, 9), Gold, 4)
            .Solid("M24 20H104V116L64 94L24 116Z", Blue, 7).Line("M34 16V110M94 16V110", 5, Gold).Solid(Star(64, 56, 25, 13), Gold, 4),
        ["soap"] = () => new Figure()
            .Solid(Box(12, 56, 96, 56, 22), Purple.Light(.25f), 10).Solid(Oval(60, 76, 35, 12), Purple.Light(.3f), -4).Add(Blossom(Purple, Gold), 60, 76, .3f)
            .Solid(Circle(94, 36, 19), Blue.Light(.6f), 5).Shine(Circle(88, 30, 5)).Solid(Circle(62, 26, 12), Blue.Light(.6f), 4)
            .Shine(Circle(58, 22, 3.5f)).Solid(Circle(110, 66, 10), Blue.Light(.6f), 4).Shine(Circle(107, 63, 3)),
        ["feastcake"] = () => new Figure()
            .Solid(Oval(64, 106, 58, 13), Blue.Light(.35f), 4)
            .Solid(Box(14, 70, 100, 38, 12), Pink.Light(.2f), 7)
            .Solid("M14 80V74Q14 66 24 66H104Q114 66 114 74V80Q106 92 98 82Q90 92 81 82Q73 92 64 82Q55 92 47 82Q38 92 30 82Q22 92 14 80Z", Cream, 4)
            .Solid(Box(32, 38, 64, 34, 10), Pink.Light(.2f), 6).Solid("M32 46V42Q32 34 42 34H86Q96 34 96 42V46Q88 57 80 48Q72 57 64 48Q56 57 48 48Q40 57 32 46Z", Cream, 4)
            .Add(Icons.All["strawberry"](), 42, -6, .35f),
        ["bell"] = () => new Figure()
            .Solid(Box(54, 4, 20, 42, 9), Wood, 5).Solid(Circle(64, 108, 12), Gold.Dark(.25f), 5)
            .Solid("M64 34C88 34 92 52 94 70Q96 86 110 94Q114 106 102 106H26Q14 106 18 94Q32 86 34 70C36 52 40 34 64 34Z", Gold, 10)
            .Line("M30 88H98", 5, Gold.Dark(.25f)).Shine(Oval(50, 58, 5, 14).Turn(10, 50, 58)),
        ["platter"] = () => new Figure()
            .Solid(Circle(64, 18, 10), Gold, 4)
            .Solid("M16 84C16 46 36 26 64 26C92 26 112 46 112 84Z", Stone.Light(.35f), 11).Shine(Svg("M28 74Q30 46 54 38Q40 52 38 74Z"), .85f)
            .Solid(Box(14, 76, 100, 12, 6), Gold, 4).Solid(Oval(64, 96, 60, 14), Stone.Light(.2f), 6),
    };

    /// <summary>
    /// The baked colour shared by the pies and the honey cake, mixed anew at each read. Pie
    /// lightens it for the inner oval and the "pie" entry lightens it further for the lattice, so a
    /// change here recolours all of them together.
    /// </summary>
    private static SKColor Crust => Mix(Gold, Wood, .45f);

    /// <summary>A glass with a cloth over its lid.</summary>
    private static Figure Jar(SKColor filling, SKColor cloth, SKPath label) => new Figure()
        .Solid("M28 42H100C112 52 114 64 114 78C114 104 104 116 90 116H38C24 116 14 104 14 78C14 64 16 52 28 42Z", filling, 9).Mark(label, Cream)
        .Solid("M24 20Q64 8 104 20L108 38Q104 48 94 42Q86 52 76 44Q64 54 52 44Q42 52 34 42Q24 48 20 38Z", cloth, 5)
        .Mark(Seeds(38, 27, 64, 23, 90, 27, 51, 37, 77, 37), Cream);

    /// <summary>
    /// Builds a hexagon standing on a point, with its centre fixed at (64, 80), the middle of the
    /// jar's label area; the round label for jam uses the same centre. The factor .87 approximates
    /// the sine of 60 degrees. For r = 26 the tips are at y 54 and 106, and the sides lie at x 64 ±
    /// 22.62 between y 67 and 93. Honey lays one with r = 14 inside this one, and the shared centre
    /// keeps its border even.
    /// </summary>
    private static SKPath Hexagon(float r) => Poly(4, 64, 80 - r, 64 + r * .87f, 80 - r / 2, 64 + r * .87f, 80 + r / 2, 64, 80 + r, 64 - r * .87f, 80 + r / 2, 64 - r * .87f, 80 - r / 2);

    /// <summary>A rolled piece of cloth with two stripes.</summary>
    private static Figure Roll(SKColor cloth, SKColor stripes) => new Figure()
        .Solid("M30 42L104 24Q118 26 116 42V92Q116 98 110 99L42 116Q34 117 34 108Z", cloth, 7)
        .Line("M34 92L118 72M34 104L118 84", 4, stripes)
        .Solid("M22 26L92 12Q116 12 114 32Q112 44 104 46L34 62Z", cloth.Light(.12f), 7)
        .Solid(Circle(28, 44, 19), cloth.Light(.3f), 4)
        .Line("M28 44Q34 40 34 47Q30 56 21 50Q15 40 25 33Q38 29 42 42", 3.5f, cloth.Dark(.4f));

    /// <summary>
    /// The crust comes after the dish because it hides the dish's straight upper edge: the dish
    /// starts at y 64, while the crust's oval covers y 29 to 87 and x 5 to 123. The ribs begin just
    /// about where that oval ends, for example at y 84 for x 34, where the crust reaches about 83.
    /// A filling should stay inside the paler oval, 45 by 19 around (64, 56), as the red one with
    /// 40 by 16 does.
    /// </summary>
    private static Figure Pie(SKColor dish) => new Figure()
        .Solid("M10 64H118L106 100Q103 110 92 110H36Q25 110 22 100Z", dish, 8).Line("M34 84L38 104M54 86L55 106M74 86L73 106M94 84L90 104", 5, dish.Light(.45f))
        .Solid(Oval(64, 58, 59, 29), Crust, 8).Solid(Oval(64, 56, 45, 19), Crust.Light(.12f), -3);

    /// <summary>
    /// The origin is the middle of the head's top edge and the tip lies 96 below it, so the
    /// position given to Add says where the head goes. The head is laid over the shank, whose top
    /// at y 8 disappears under it. At scale 1.1 from y 10, the middle nail reaches about y 116.
    /// </summary>
    private static Figure Nail() => new Figure()
        .Solid(Poly(3, -6, 8, 6, 8, 5, 78, 0, 96, -5, 78), Steel.Light(.15f), 4).Solid(Box(-17, 0, 34, 13, 6), Steel.Light(.35f), 4);

    /// <summary>
    /// The origin is the top left corner, and a tile is 38 wide and 66 high. "tile" sets them 39
    /// apart, which leaves a gap of 1, and shifts the upper row by about half a tile: the one at x
    /// 25 covers 25 to 63 and so hides the joint at 44. The upper row ends at y 8 + 66 = 74, which
    /// is 28 over the lower row's top at 46. A new size here means new positions there.
    /// </summary>
    private static Figure RoofTile(SKColor color) => new Figure()
        .Solid("M0 8Q0 0 8 0H30Q38 0 38 8V44Q38 66 19 66Q0 66 0 44Z", color, 7);

    /// <summary>
    /// The origin is the middle of the top edge, and the bar widens from 34 to 54 over a height of
    /// 40. In "iron" the upper bar therefore ends at 18 + 40 = 58, just above the lower pair at 62.
    /// The pale mark is the lit upper face and widens with the sides.
    /// </summary>
    private static Figure Ingot() => new Figure()
        .Solid(Poly(5, -17, 0, 17, 0, 27, 40, -27, 40), Steel.Light(.1f), 5).Mark(Poly(3, -14, 4, 14, 4, 17, 16, -17, 16), Steel.Light(.65f));
}
