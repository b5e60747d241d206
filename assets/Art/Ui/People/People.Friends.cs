/*
 * Draws the portraits of the friends in layers, from what lies at the back to what covers the
 * face. Where a mood needs nothing special, the portrait is one chain and passes the mood to Head.
 * Nico, Benno, Rufo and Nimbo keep the figure in a local instead, because some moods add shapes
 * halfway; Mark, Solid and Line change the figure itself, so their result can be dropped there.
 * The shapes after such a branch, such as hats and caps, must stay after it to lie on top.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

internal static partial class People
{
    /// <summary>Nine years old, a gap between his teeth, the news on his head.</summary>
    private static Figure Nico(Mood mood)
    {
        // The hair behind the head is drawn before Head so that the face covers its middle. The
        // freckles come after, or the face would hide them.
        var nico = new Figure().Add(Shoulders(Red)).Line("M10 116H118M12 128H116", 6, Cream)
            .Solid("M28 66C24 30 104 30 100 66Z", Orange.Dark(.12f), 5).Head(mood, Peach, Orange.Dark(.35f), 33)
            .Mark(Harvest.Seeds(37, 80, 44, 84, 84, 84, 91, 80, 64, 75), Orange.Dark(.2f).Fade(.6f));
        // In each mood but Wonder a mouth of his own is laid over the face. The gap is a box 5
        // wide from x 61.5, centred on 64, in the same dark red as the open mouth, so the two
        // colours must match.
        if (mood != Mood.Wonder)
            nico.Mark(Svg("M49 87Q64 92 79 87Q76 103 64 103Q52 103 49 87Z"), Red.Dark(.3f))
                .Mark(Svg("M51 87Q64 92 77 87L75 93Q64 97 53 93Z"), White).Mark(Box(61.5f, 87, 5, 9, 1), Red.Dark(.3f));
        // The fringe goes over the forehead, then the paper hat over the fringe, and the brim last
        // to cover the lower edge of the hat.
        return nico.Solid("M32 60C30 42 46 36 58 40L50 52L66 40L72 52L78 40C92 42 98 50 96 60L104 44C92 26 36 26 24 44Z", Orange.Dark(.05f), 5)
            .Solid(Poly(5, 64, 0, 112, 42, 16, 42), Cream, 6).Line("M50 20H78M42 28H60M70 28H88", 3.5f, Stone).Mark(Box(62, 24, 4, 30, 0), Cream)
            .Solid("M8 36Q64 24 120 36L114 50Q64 40 14 50Z", Cream.Dark(.03f), 5).Line("M26 42Q40 38 52 38M74 38Q90 38 102 42", 3.5f, Stone);
    }

    /// <summary>He keeps the animals, or they keep him. The hen has chosen his hat.</summary>
    private static Figure Benno(Mood mood)
    {
        // Clothes and back hair come before Head, so the face lies in front of both.
        var benno = new Figure().Add(Shoulders(Moss)).Solid("M46 98L64 116L82 98Z", Cream, 3)
            .Solid("M26 70C22 40 106 40 102 70V88H26Z", Wood.Light(.1f), 5).Head(mood, Peach.Dark(.03f), Wood);
        // Calm makes him drowsy: two patches close to the colour of his skin cover the eyes from y
        // 62 down to 71, and a line at 71 draws the edge of each lid. Other moods keep the eyes
        // that Head draws.
        if (mood == Mood.Calm)
            benno.Mark(Svg("M42 62H58V71H42ZM70 62H86V71H70Z"), Peach.Dark(.06f)).Line("M43 71H57M71 71H85", 3, Ink);
        // Fringe, crown, brim and ribbon are stacked in this order, and the hen is added last to
        // stand in front of the crown. Her origin is at y -22, so the portrait reaches above zero.
        return benno.Solid("M30 62C34 50 44 46 52 48L48 56L64 46L76 56L78 46C90 48 94 54 98 62L100 44H28Z", Wood.Light(.15f), 4)
            .Solid("M34 44C32 22 96 22 94 44Z", Gold.Light(.2f), 6).Solid(Oval(64, 45, 54, 10), Gold.Light(.3f), 5).Line("M36 38Q64 46 92 38", 5, Moss)
            .Add(Creatures.Hen(), 36, -22, .46f);
    }

    /// <summary>The stargazer: one pair of glasses for the sky and one for breakfast.</summary>
    private static Figure Celestin(Mood mood) => new Figure()
        .Solid(Tube("M92 120L118 56", 17), Wood, 5).Solid(Tube("M114 66L122 46", 21), Gold, 5)
        .Add(Shoulders(Blue.Dark(.4f))).Mark(Star(28, 118, 8, 4, soft: 1), Gold).Mark(Star(86, 122, 6, 3, soft: 1), Gold).Solid("M44 98L64 122L84 98L76 94H52Z", Blue.Light(.3f), 3)
        .Solid(Circle(30, 50, 15).Plus(Circle(38, 32, 15)).Plus(Circle(52, 20, 14)).Plus(Circle(70, 18, 15)).Plus(Circle(88, 30, 16)).Plus(Circle(98, 50, 15)).Plus(Box(32, 30, 64, 40, 8)), White, 8)
        .Line("M40 40Q44 24 58 24M88 40Q84 24 70 24", 3, Stone.Light(.4f))
        .Head(mood, Peach, Stone, 27)
        .Solid(Leaf(38, 88, 26, 16, -24), White, 4).Solid(Leaf(90, 88, 26, 16, 24), White, 4)
        .Add(Glasses(Gold.Dark(.1f)), 64, 71).Add(Glasses(Red), 64, 44, .86f);

    /// <summary>The elder of the moss folk under her leaf.</summary>
    private static Figure Ulma(Mood mood) => new Figure()
        .Solid(Tube("M112 132V30", 7), Wood, 3).Add(Shoulders(Wood.Light(.1f))).Line("M24 112Q64 134 104 112", 6, Gold.Light(.3f))
        .Curls(Moss.Dark(.2f), 28, 50, 22, 62, 21, 75, 25, 88, 32, 98, 100, 50, 106, 62, 107, 75, 103, 88, 96, 98)
        .Head(mood, Green.Light(.5f), Moss.Dark(.3f), 31).Mark(Circle(42, 84, 8), Pink.Fade(.5f), 2).Mark(Circle(86, 84, 8), Pink.Fade(.5f), 2)
        .Curls(Moss.Dark(.1f), 33, 50, 43, 43, 54, 39, 66, 38, 78, 40, 88, 45, 96, 52)
        .Add(Harvest.Blossom(White, Gold), 34, 48, .34f).Add(Harvest.Blossom(Pink, Gold), 92, 46, .28f)
        .Solid("M2 34C10 0 50 -20 86 -10C110 -4 126 12 126 34Q108 24 94 34Q78 22 62 32Q44 22 30 34Q16 26 2 34Z", Green.Dark(.1f), 8)
        .Line("M66 -10Q64 12 62 30M66 -6Q40 4 30 30M66 -6Q90 4 94 30", 3, Moss.Dark(.2f));

    /// <summary>The griffin who carries the post, with cap and satchel.</summary>
    private static Figure Rufo(Mood mood)
    {
        // He is the griffin icon with things put on it, not Shoulders and Head, so his moods have
        // to be painted over the icon here. Calm leaves its face as it is.
        var rufo = new Figure().Add(Icons.All["griffin"]());
        // A white disc hides the eye of the icon, and an arc from y 61 up to about 55.5 takes its
        // place. These numbers depend on where the icon has its eye.
        if (mood == Mood.Joy)
            rufo.Solid(Circle(70, 58, 12), White, 0).Line("M61 61Q70 50 79 61", 4.5f, Ink);
        // Wonder needs a slightly larger disc, 14 instead of 12, to hold a wide pupil and its
        // glint.
        if (mood == Mood.Wonder)
            rufo.Solid(Circle(70, 57, 14), White, 0).Mark(Circle(71, 57, 8), Ink).Mark(Circle(74, 53, 3.2f), White);
        // The strap comes before the bag, so the bag covers its lower end. The cap follows the
        // eyes, with the peak over its lower edge and the badge on top.
        return rufo.Solid(Tube("M30 84Q44 104 66 112", 7), Blue.Dark(.3f), 3).Solid(Box(56, 98, 44, 28, 8), Blue.Dark(.15f), 5)
            .Solid("M54 100H102L96 112Q78 118 60 112Z", Blue, 4).Solid(Circle(78, 113, 4.5f), Gold, 2)
            .Solid("M34 36C32 10 92 4 98 30Q66 24 34 36Z", Blue.Dark(.1f), 7)
            .Solid("M32 38Q64 22 110 34Q116 42 106 42Q66 32 38 46Q30 46 32 38Z", Ink.Light(.12f), 4).Solid(Circle(72, 18, 8), Gold, 4);
    }

    /// <summary>The mist itself, never quite awake.</summary>
    private static Figure Nimbo(Mood mood)
    {
        // The body is one path. The box runs from x 27 to 101 and ends at y 112, level with the
        // two lower circles (91 + 21), and so fills the hollow between them.
        var nimbo = new Figure()
            .Solid(Circle(27, 91, 21).Plus(Circle(101, 91, 21)).Plus(Circle(38, 66, 26)).Plus(Circle(88, 66, 27)).Plus(Circle(62, 52, 30)).Plus(Box(27, 74, 74, 38, 0)), White, 10)
            .Mark(Oval(64, 116, 60, 16), Purple.Fade(.22f), 7)
            .Line("M12 100A9 9 0 1 1 28 96A5.5 5.5 0 1 1 20 92M116 100A9 9 0 1 0 100 96A5.5 5.5 0 1 0 108 92", 3, Purple.Light(.6f))
            .Mark(Circle(41, 93, 6.5f), Pink.Fade(.55f), 2).Mark(Circle(87, 93, 6.5f), Pink.Fade(.55f), 2);
        // Only Calm has sleepy eyes and a mouth drawn by hand; any other mood takes the shared
        // Eyes and Mouth. The lids mirror each other about x 64, as 42.5 and 85.5 do, so change
        // them in pairs.
        if (mood == Mood.Calm)
            nimbo.Mark(Svg("M42.5 79.5Q49 74 57 75C58 83 55 88 50 88C45 88 42 85 42.5 79.5Z"), Ink).Mark(Svg("M85.5 79.5Q79 74 71 75C70 83 73 88 78 88C83 88 86 85 85.5 79.5Z"), Ink)
                .Mark(Circle(52, 81, 2), White).Mark(Circle(77, 81, 2), White).Line("M40 81Q48 73 58 74.5M88 81Q80 73 70 74.5", 3, Ink)
                .Line("M41 68Q46 61 54 60M87 68Q82 61 74 60", 2.5f, Steel).Line("M58 94Q64 99 70 94", 3, Ink);
        else
            nimbo.Eyes(mood, Steel).Mouth(mood);
        // The nightcap covers the brow. Its stripes come before the band, which hides their lower
        // ends.
        return nimbo.Solid("M30 46C30 18 60 2 86 8C108 12 118 30 116 50C104 38 98 36 94 42Q62 30 30 46Z", Purple, 7)
            .Line("M48 18Q62 24 68 36M72 8Q86 18 92 40M96 12Q108 22 112 42", 5, Purple.Light(.45f))
            .Solid(Tube("M31 48Q62 33 95 45", 12), Gold.Light(.3f), 4).Solid(Circle(115, 56, 10), Gold.Light(.3f), 4);
    }

    /// <summary>
    /// The glasses are centred on the origin, with lenses at -14 and 14. Added at 64, 71 without a
    /// scale they land on x 50 and 78. The inner circles are cut out, leaving a rim 4 wide through
    /// which the eyes show.
    /// </summary>
    private static Figure Glasses(SKColor frame) => new Figure()
        .Solid(Circle(-14, 0, 14).Minus(Circle(-14, 0, 10)), frame, 2).Solid(Circle(14, 0, 14).Minus(Circle(14, 0, 10)), frame, 2).Solid(Box(-3, -3, 6, 4, 2), frame, 1);
}
