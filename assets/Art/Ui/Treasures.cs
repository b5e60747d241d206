/*
 * Maps icon names to functions that draw money, ratings and keepsakes as layered figures. A caller
 * looks up a name in All and invokes the function, which starts a new Figure and chains solids,
 * lines, marks and shines onto it. Coin and SeaGlass build the bases that several entries share: a
 * coin entry adds its emblem to what Coin returns, while a sea glass entry only passes a colour
 * and an outline. The chained calls alter the figure they are made on, so All stores functions and
 * not finished figures; otherwise one user's additions would show up in another's picture.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Money, meters, and what is worth keeping.</summary>
internal static class Treasures
{
    /// <summary>
    /// Entries are set through the indexer, so a repeated key silently replaces the earlier one
    /// instead of throwing. An emblem has to be centred on the coin's face at (61, 62), not on 64:
    /// the bar in "coin" runs from 39 to 39 + 44 = 83, whose middle is 61. The two stars share one
    /// outline, so nothing shifts when one replaces the other. In "repairkit" the notches are
    /// turned by 18 about the centre of each wrench head to match the handle, which rises 12 over
    /// 38, about 17.5 degrees.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["coin"] = () => Coin(Gold)
            .Solid("M39 78L34 48L49 59L61 40L73 59L88 48L83 78Z", Gold.Light(.35f), 4)
            .Solid(Box(39, 79, 44, 8, 4), Gold.Light(.35f), 3),
        ["gem"] = () => new Figure()
            .Solid(Poly(5, 36, 20, 92, 20, 117, 50, 64, 114, 11, 50), Pink.Dark(.15f), 5)
            .Mark(Poly(0, 36, 20, 64, 20, 42, 50, 8, 50), Pink.Light(.35f))
            .Mark(Poly(0, 64, 20, 92, 20, 86, 50, 42, 50), Pink.Light(.6f))
            .Mark(Poly(0, 92, 20, 120, 50, 86, 50), Pink)
            .Mark(Poly(0, 8, 50, 42, 50, 64, 116), Pink)
            .Mark(Poly(0, 42, 50, 86, 50, 64, 116), Pink.Light(.2f))
            .Mark(Poly(0, 86, 50, 120, 50, 64, 116), Red.Dark(.3f))
            .Shine(Poly(2, 40, 26, 54, 26, 40, 43, 26, 43), .75f),
        ["star"] = () => new Figure().Solid(Star(64, 70, 64, 37, soft: 15), Gold, 10).Shine(Oval(45, 53, 5, 10).Turn(38, 45, 53), .8f),
        ["star-empty"] = () => new Figure().Solid(Star(64, 70, 64, 37, soft: 15), Tan.Dark(.22f), -6),
        ["heart"] = () => new Figure().Solid(Heart(64, 68, 52), Red, 11).Shine(Oval(38, 46, 8, 13).Turn(40, 38, 46), .65f),
        ["trophy"] = () => new Figure()
            .Solid(Tube("M34 30H16Q14 62 42 64M94 30H112Q114 62 86 64", 9), Gold.Dark(.12f), 3)
            .Solid(Box(56, 74, 16, 24, 3), Gold.Dark(.12f), 3)
            .Solid("M30 16H98C100 52 90 84 64 84C38 84 28 52 30 16Z", Gold, 9)
            .Mark(Star(64, 46, 19, 10, soft: 3), Cream)
            .Solid(Box(38, 94, 52, 22, 6), Bark.Light(.1f), 5),
        ["crown"] = () => new Figure()
            .Solid("M20 96L10 42L40 62L64 22L88 62L118 42L108 96Z", Gold, 8)
            .Solid(Circle(12, 40, 9), Red, 3).Solid(Circle(64, 20, 10), Blue, 3).Solid(Circle(116, 40, 9), Red, 3)
            .Solid(Box(18, 88, 92, 22, 8), Gold.Dark(.1f), 5).Mark(Circle(40, 99, 6), Teal).Mark(Circle(64, 99, 6), Red).Mark(Circle(88, 99, 6), Teal),
        ["pearls"] = () => new Figure()
            .Solid("M44 96L8 58Q0 38 20 32Q22 12 44 16Q64 -4 84 16Q106 12 108 32Q128 38 120 58L84 96Z", Purple.Light(.3f), 8)
            .Line("M56 90L44 18M72 90L84 18M48 90L20 34M80 90L108 34", 4, Purple.Dark(.1f))
            .Solid("M8 92Q64 76 120 92Q112 122 64 122Q16 122 8 92Z", Purple.Light(.15f), 7)
            .Solid(Circle(64, 72, 32), White, 11).Shine(Oval(53, 60, 7, 10).Turn(30, 53, 60), 1),
        ["wheel_coin"] = () => Coin(Blue.Light(.1f)).Solid(Svg("M61 34C68 50 82 58 82 70A21 19 0 0 1 40 70C40 58 54 50 61 34Z"), White, 4),
        ["gems_emerald"] = () => SeaGlass(Green.Dark(.08f), "M50 14C80 2 118 40 116 70C114 104 70 122 40 114C10 106 6 74 18 50C24 36 34 20 50 14Z"),
        ["gems_opal"] = () => SeaGlass(Blue.Light(.75f), "M64 8C90 10 122 44 118 66C114 92 84 118 62 118C40 118 10 88 10 64C10 40 40 6 64 8Z"),
        ["gems_ruby"] = () => SeaGlass(Red, "M24 30C40 10 96 8 108 30C124 58 100 118 70 118C38 118 4 62 24 30Z"),
        ["level"] = () => new Figure()
            .Solid(Poly(3, 36, 66, 14, 112, 34, 108, 46, 122, 66, 78), Red, 4).Solid(Poly(3, 92, 66, 114, 112, 94, 108, 82, 122, 62, 78), Red, 4)
            .Solid(Star(64, 54, 50, 42, 14, 5), Purple, 6).Solid(Circle(64, 54, 34), Purple.Light(.25f), -4).Solid(Star(64, 53, 28, 15), Gold, 5),
        ["joy"] = () => new Figure()
            .Solid(Star(64, 64, 58, 42, 12, 7), Orange, 6).Solid(Circle(64, 64, 38), Gold, 9)
            .Mark(Circle(44, 74, 6), Orange.Fade(.6f), 2).Mark(Circle(84, 74, 6), Orange.Fade(.6f), 2).Line("M44 60Q50 52 56 60M72 60Q78 52 84 60M50 74Q64 90 78 74", 5, Ink),
        ["repairkit"] = () => new Figure()
            .Solid(Tube("M44 42V28Q44 18 54 18H74Q84 18 84 28V42", 9), Steel, 4)
            .Solid(Box(12, 38, 104, 74, 12), Red, 8).Line("M0 62H128", 5, Red.Dark(.35f)).Solid(Box(52, 52, 24, 20, 5), Gold, 4)
            .Solid(Tube("M42 94L80 82", 11), Cream, 3).Solid(Circle(38, 95, 11).Minus(Box(20, 90, 16, 9, 2).Turn(-18, 38, 95)), Cream, 3)
            .Solid(Circle(84, 81, 11).Minus(Box(86, 76, 16, 9, 2).Turn(-18, 84, 81)), Cream, 3),
    };

    /// <summary>A coin without its emblem.</summary>
    private static Figure Coin(SKColor metal) => new Figure().Solid(Circle(68, 69, 47), metal.Dark(.25f)).Solid(Circle(61, 62, 49), metal).Solid(Circle(61, 62, 36), metal.Dark(.1f), -5);

    /// <summary>The sea has rounded it and taken its gloss.</summary>
    private static Figure SeaGlass(SKColor color, string shape) => new Figure().Solid(shape, color, 12)
        .Mark(Svg(shape).Scale(.6f).Move(26, 30), color.Light(.4f).Fade(.6f), 5).Shine(Oval(44, 40, 13, 7).Turn(-38, 44, 40), .8f).Shine(Circle(90, 92, 5), .4f);
}
