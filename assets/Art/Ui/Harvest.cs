/*
 * Builds pictures of crops, materials and animal goods, looked up by name in a dictionary of
 * functions that make a new figure on each call. Parts that occur several times, such as logs,
 * ears, nuggets and blossoms, are built around their own origin by the methods below the
 * dictionary, and the entries set them in place with Add, giving position, scale and turn.
 * Blossom, Fish, Seeds and Ear are open to other classes; Festivals uses Blossom for its teapot.
 * Layers are added from back to front.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>What grows, is dug up or comes from animals.</summary>
internal static class Harvest
{
    /// <summary>
    /// In stone and ore each light facet repeats two corners of the rock added just before it: the
    /// first rock and its facet share (84, 18) and (108, 30). Move such a corner in both places, or
    /// the facet slips off the edge. In water the arc is exactly half an ellipse, because its ends
    /// at x = 106 and x = 22 lie 84 apart, twice the radius of 42; it reaches down to y = 122.
    /// Bundles such as wheat add the middle ear last, so that it stands in front.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["wood"] = () => new Figure().Add(Log(), 44, 50, .95f).Add(Log(), 28, 84, .95f).Add(Log(), 66, 95, .95f),
        ["stone"] = () => new Figure()
            .Solid(Poly(9, 60, 40, 84, 18, 108, 30, 116, 66, 100, 84, 62, 78), Stone.Dark(.1f), 7)
            .Mark(Poly(3, 84, 18, 108, 30, 98, 46, 76, 40), Stone.Light(.45f))
            .Solid(Poly(10, 12, 80, 26, 46, 54, 38, 78, 62, 80, 102, 40, 112, 14, 104), Stone, 8)
            .Mark(Poly(4, 26, 46, 54, 38, 66, 56, 38, 66), Stone.Light(.5f))
            .Solid(Poly(8, 72, 92, 88, 74, 110, 80, 118, 100, 104, 114, 78, 112), Stone.Light(.12f), 6)
            .Mark(Poly(3, 88, 74, 110, 80, 104, 90, 86, 88), Stone.Light(.6f)),
        ["wheat"] = () => new Figure()
            .Add(Ear(), 54, 114, .94f, -22).Add(Ear(), 74, 114, .94f, 22).Add(Ear(), 64, 114, 1.04f)
            .Solid("M46 86Q64 95 82 86L84 99Q64 109 44 99Z", Red, 4),
        ["carrot"] = () => new Figure()
            .Solid(Leaf(82, 46, 42, 22, 70), Moss, 4).Solid(Leaf(82, 46, 42, 22, -2), Moss, 4).Solid(Leaf(82, 46, 48, 24, 34), Green, 4)
            .Solid("M58 34C74 24 104 50 96 70C88 88 46 110 18 116C12 117 10 114 12 109C18 84 42 44 58 34Z", Orange, 9)
            .Line("M60 52Q68 54 72 62M40 70Q48 72 50 80M76 74Q72 82 78 86M50 94Q46 100 48 102", 3.5f, Orange.Dark(.35f)),
        ["apple"] = () => new Figure()
            .Solid(Tube("M64 40Q64 24 72 14", 7), Bark, 2)
            .Solid(Leaf(70, 30, 36, 22, 66), Green, 4)
            .Solid("M64 40C84 26 114 36 114 68C114 96 92 118 78 116C70 115 68 112 64 112C60 112 58 115 50 116C36 118 14 96 14 68C14 36 44 26 64 40Z", Red, 10)
            .Shine(Oval(38, 58, 9, 14).Turn(25, 38, 58), .55f),
        ["milk"] = () => new Figure()
            .Solid("M48 26H80V42C80 52 96 56 96 74V104Q96 116 84 116H44Q32 116 32 104V74C32 56 48 52 48 42Z", Cream, 8)
            .Mark(Box(28, 70, 72, 28, 0), Blue).Mark(Leaf(64, 94, 24, 19, 0), White)
            .Solid(Box(43, 12, 42, 19, 7), Blue, 5),
        ["egg"] = () => new Figure()
            .Solid(Egg().Turn(18).Scale(.86f).Move(82, 60), Tan.Dark(.08f), 8)
            .Solid(Egg().Turn(-10).Move(50, 70), Cream, 10)
            .Shine(Oval(36, 54, 7, 12).Turn(20, 36, 54), .9f),
        ["water"] = () => new Figure()
            .Solid("M64 8C78 38 106 58 106 84A42 38 0 0 1 22 84C22 58 50 38 64 8Z", Blue, 11)
            .Mark(Svg("M88 84Q86 104 66 108Q92 112 96 84Z"), White.Fade(.45f)).Shine(Oval(44, 72, 8, 16).Turn(24, 44, 72)),
        ["clay"] = () => new Figure()
            .Solid(Tube("M88 50L112 10", 10), Wood, 4)
            .Solid("M22 62C14 40 36 24 52 28C60 10 92 18 92 36C110 38 114 54 106 64Z", Clay, 10).Line("M42 44Q56 36 70 44M70 54Q82 46 94 52", 5, Clay.Dark(.3f))
            .Solid("M16 58H112L102 108Q100 118 90 118H38Q28 118 26 108Z", Wood, 8).Line("M44 62L48 116M64 62V116M84 62L80 116", 3, Bark)
            .Solid(Box(12, 54, 104, 14, 7), Steel.Light(.2f), 4).Solid(Box(22, 92, 84, 11, 4), Steel.Light(.2f), 4),
        ["strawberry"] = () => new Figure()
            .Solid("M64 34C92 18 118 40 110 66C102 92 76 118 64 118C52 118 26 92 18 66C10 40 36 18 64 34Z", Red, 11)
            .Mark(Seeds(40, 56, 64, 60, 88, 56, 50, 76, 78, 76, 64, 94, 30, 68, 98, 68), Gold.Light(.4f))
            .Solid(Tube("M64 30Q64 16 76 10", 7), Moss, 2)
            .Solid(Leaf(64, 28, 34, 20, -84), Moss, 3).Solid(Leaf(64, 28, 34, 20, 84), Moss, 3)
            .Solid(Leaf(64, 26, 28, 20, -136), Green, 4).Solid(Leaf(64, 26, 28, 20, 136), Green, 4).Solid(Leaf(64, 24, 27, 18, 180), Green, 4),
        ["flax"] = () => new Figure()
            .Solid(Tube("M64 116Q62 84 38 54M64 116Q66 84 92 56M64 116V36", 6), Moss, 2)
            .Solid(Leaf(60, 96, 34, 14, -48), Green, 4).Solid(Leaf(68, 98, 34, 14, 48), Green, 4)
            .Add(Blossom(Blue, Gold), 34, 50, .62f).Add(Blossom(Blue, Gold), 96, 52, .62f, 20).Add(Blossom(Blue.Light(.2f), Gold), 65, 32, .72f, 8),
        ["sunflower"] = () =>
        {
            // The two green leaves go in first so that the petals and the disc cover their upper
            // ends.
            var flower = new Figure().Solid(Leaf(50, 92, 40, 26, 236), Green, 4).Solid(Leaf(78, 92, 40, 26, 124), Green, 4);
            // Twelve petals at 30 degrees close the circle. Each is set 22 above the origin,
            // turned about the origin and only then moved to (64, 62); moving first would swing it
            // around the corner of the picture. Even petals are plain gold, odd ones a little
            // darker, so neighbours stay distinct.
            for (int i = 0; i < 12; i++) flower.Solid(Leaf(0, -22, 34, 26, 0).Turn(i * 30).Move(64, 62), i % 2 == 0 ? Gold : Gold.Dark(.1f), 5);
            // The disc must follow the petals: its radius of 27 is greater than their distance of
            // 22 and hides where they begin. The sixteen numbers make eight seeds.
            return flower.Solid(Circle(64, 62, 27), Bark, 8).Mark(Seeds(52, 54, 64, 50, 76, 54, 58, 64, 70, 64, 64, 76, 50, 70, 78, 70), Gold.Dark(.2f));
        },
        ["wool"] = () => new Figure()
            .Solid(Tube("M88 104Q108 118 118 104Q122 96 112 92", 7), Pink, 2)
            .Solid(Circle(58, 62, 50), Pink.Light(.25f), 11)
            .Line("M20 40Q54 20 92 32M12 56Q54 30 104 50M12 74Q34 52 58 46M26 98Q30 62 70 44M50 110Q48 74 84 52M78 106Q74 82 100 62", 4.5f, Pink.Dark(.12f)),
        ["ore"] = () => new Figure()
            .Solid(Poly(9, 10, 88, 22, 44, 56, 18, 96, 28, 118, 70, 106, 110, 36, 114), Steel.Dark(.22f), 9)
            .Mark(Poly(3, 22, 44, 56, 18, 66, 42, 34, 62), Steel.Light(.25f))
            .Add(Nugget(), 50, 80).Add(Nugget(), 86, 56, .8f, 30).Add(Nugget(), 90, 94, .55f, 80),
        ["trout"] = () => Fish(Teal, Pink),
        ["lavender"] = () => new Figure()
            .Add(Spike(), 50, 116, 1, -24).Add(Spike(), 78, 116, 1, 24).Add(Spike(), 64, 116, 1.1f)
            .Solid("M48 84Q64 92 80 84L82 97Q64 106 46 97Z", Pink, 4),
        ["flowerpot"] = () => new Figure()
            .Solid(Leaf(50, 78, 40, 24, -54), Green, 4).Solid(Leaf(78, 78, 40, 24, 54), Green, 4).Solid(Tube("M64 78V44", 7), Moss, 2)
            .Add(Blossom(Purple.Light(.2f), Gold), 28, 44, .66f, 10).Add(Blossom(Gold, Orange), 100, 44, .66f, 30).Add(Blossom(Pink, Gold), 64, 32, .84f)
            .Solid("M24 80H104L94 114Q92 120 84 120H44Q36 120 34 114Z", Clay, 8).Solid(Box(18, 72, 92, 16, 6), Clay.Light(.15f), 5),
        ["mushroom"] = () => new Figure()
            .Solid("M44 66H84Q80 90 88 110Q90 119 64 119Q38 119 40 110Q48 90 44 66Z", Cream, 8)
            .Solid("M8 68C8 34 32 10 64 10C96 10 120 34 120 68Q118 80 100 80H28Q10 80 8 68Z", Red, 11)
            .Mark(Oval(40, 44, 12, 10), Cream).Mark(Oval(82, 34, 13, 10), Cream).Mark(Oval(100, 64, 9, 8), Cream).Mark(Oval(62, 66, 10, 8), Cream),
        ["pumpkin"] = () => new Figure()
            .Solid("M58 36Q60 20 50 12L66 8Q78 20 74 38Z", Moss, 4)
            .Solid(Oval(30, 74, 24, 36), Orange.Dark(.1f), 8).Solid(Oval(98, 74, 24, 36), Orange.Dark(.1f), 8)
            .Solid(Oval(46, 74, 25, 41), Orange, 9).Solid(Oval(82, 74, 25, 41), Orange, 9).Solid(Oval(64, 75, 22, 42), Orange.Light(.12f), 9)
            .Solid(Leaf(70, 36, 36, 24, 76), Green, 4),
    };

    /// <summary>
    /// Worked out anew on each read, from inside the functions for clay and flowerpot, so it does
    /// not depend on the order in which static fields are set up.
    /// </summary>
    private static SKColor Clay => Mix(Orange, Wood, .35f).Dark(.14f);

    /// <summary>Five petals around the origin.</summary>
    public static Figure Blossom(SKColor petals, SKColor middle)
    {
        var blossom = new Figure();
        // Five turns of 72 degrees close the circle. A petal spans 2 to 40 from the centre, so a
        // blossom has a radius of 40 before scaling, about 25 at .62. Petals 1 and 3 are lighter;
        // as five is odd, the last and the first are neighbours of the same shade.
        for (int i = 0; i < 5; i++) blossom.Solid(Oval(0, -21, 17, 19).Turn(i * 72), i % 2 == 0 ? petals : petals.Light(.15f), 6);
        // Comes last to cover the spot where the petals meet.
        return blossom.Solid(Circle(0, 0, 11), middle, 4);
    }

    /// <summary>A fish that swims to the left, in its favourite shape.</summary>
    public static Figure Fish(SKColor back, SKColor stripe) => new Figure()
        .Solid(Poly(8, 92, 62, 122, 34, 114, 64, 122, 96), back.Dark(.15f), 5)
        .Solid(Leaf(54, 44, 30, 34, 28), back.Dark(.1f), 4).Solid(Leaf(58, 84, 24, 24, 150), back.Dark(.1f), 4)
        .Solid("M8 66C20 38 70 26 104 64C70 104 20 96 8 66Z", back, 10)
        .Mark(Svg("M4 76Q50 92 108 64Q70 124 4 90Z"), Cream).Line("M40 66Q70 76 102 64", 7, stripe)
        .Mark(Seeds(52, 50, 66, 46, 78, 52, 62, 57), back.Dark(.4f))
        .Line("M40 50Q48 64 40 80", 4, back.Dark(.3f)).Solid(Circle(26, 60, 7.5f), White, 0).Mark(Circle(25, 60, 5), Ink).Mark(Circle(23.5f, 58, 1.8f), White);

    /// <summary>Small drops at the points x, y, x, y, …</summary>
    public static SKPath Seeds(params ReadOnlySpan<float> xy)
    {
        // The builder lives only for this call; Detach hands the finished path to the caller.
        // Without numbers the path is empty.
        using var seeds = new SKPathBuilder();
        // Takes the numbers in pairs, so their count must be even: with an odd count, xy[i + 1]
        // reads past the end and throws. A seed is 5.6 wide and 7.6 high, so the pair 52, 54 fills
        // x from 49.2 to 54.8 and y from 50.2 to 57.8.
        for (int i = 0; i < xy.Length; i += 2) seeds.AddOval(new SKRect(xy[i] - 2.8f, xy[i + 1] - 3.8f, xy[i] + 2.8f, xy[i + 1] + 3.8f));
        return seeds.Detach();
    }

    /// <summary>
    /// Lies roughly around the origin, so that ore can reuse it at scales 1, .8 and .55 with turns
    /// of 0, 30 and 80 without the lump wandering off its place.
    /// </summary>
    private static Figure Nugget() => new Figure().Solid(Poly(5, -20, 6, -8, -16, 14, -14, 22, 6, 6, 20, -12, 18), Orange, 6).Mark(Poly(2, -18, 5, -8, -14, 2, -13, -4, 6), Gold.Light(.5f));

    private static Figure Spike()
    {
        var spike = new Figure().Solid(Tube("M0 0V-60", 5), Moss, 2);
        // The pairs of buds sit at y = -42, -56, -70 and -84. The step of 14 is less than their
        // diameter of 19, so they overlap and leave no gaps in the spike.
        for (int i = 0; i < 4; i++) spike.Solid(Circle(-8, -42 - i * 14, 9.5f), Purple, 4).Solid(Circle(8, -42 - i * 14, 9.5f), Purple.Light(.12f), 4);
        // The tip stands at -98, where a fifth pair would be: -42 - 4 * 14. If the number of pairs
        // changes, it has to move as well.
        return spike.Solid(Oval(0, -98, 8, 10), Purple.Light(.3f), 4);
    }

    /// <summary>
    /// Centred on the origin, 72 wide and 90 high, with its widest part at y = 12, below the
    /// middle. The egg entry therefore turns and scales it in place and moves it last; moving first
    /// would make the turn and the scale shift it too.
    /// </summary>
    private static SKPath Egg() => Svg("M0 -46C22 -46 36 -8 36 12C36 32 20 44 0 44C-20 44 -36 32 -36 12C-36 -8 -22 -46 0 -46Z");

    /// <summary>
    /// The origin is the middle of the cut end, and the trunk runs from there up to the right. The
    /// circle's radius of 18 is half the trunk's width of 36, so the two fit. The discs of 11, 8
    /// and 3 must keep their order: each covers the one before, which leaves a growth ring 3 wide
    /// and a dark core.
    /// </summary>
    private static Figure Log() => new Figure()
        .Solid(Tube("M0 0L42 -16", 36), Wood, 7).Line("M12 -16L44 -28M22 4L52 -8", 3, Bark)
        .Solid(Circle(0, 0, 18), Tan, 4).Mark(Circle(0, 0, 11), Wood.Light(.25f)).Mark(Circle(0, 0, 8), Tan).Mark(Circle(0, 0, 3), Wood);

    /// <summary>An ear of wheat whose stalk starts at the origin and points up.</summary>
    public static Figure Ear()
    {
        var ear = new Figure().Solid(Tube("M0 0V-60", 6), Gold.Dark(.2f), 2);
        // Grains grow in pairs leaning 32 degrees to either side, at y = -36, -50, -64 and -78. As
        // the foot of the stalk is the origin, a turn given to Add fans whole ears out from their
        // feet, as wheat does with -22 and 22.
        for (int i = 0; i < 4; i++)
            ear.Solid(Leaf(-2, -36 - i * 14, 26, 15, -32), Gold, 4).Solid(Leaf(2, -36 - i * 14, 26, 15, 32), Gold.Dark(.06f), 4);
        // The top grain shares y = -78 with the last pair and stands upright between its two
        // grains, so it depends on the number of pairs.
        return ear.Solid(Leaf(0, -78, 26, 15, 0), Gold.Light(.2f), 4);
    }
}
