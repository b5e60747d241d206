/*
 * Composes faces for moods, hands, a villager, birds and other animals, plus a flower. All maps
 * names to delegates that build a new Figure at each call. Mood faces grow in steps: Face gives
 * the bare head, OpenEyes adds eyes, the entry adds mouth and brows, and Mood puts the result
 * between frame and hat. Bird and Hand are shared shapes that vary by colour, and Hen stands
 * outside the table for other pictures to place.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Animals, and faces for moods.</summary>
internal static class Creatures
{
    /// <summary>
    /// Coordinates grow downwards, which decides the look of a mouth: in "content" the curve dips
    /// from 85 to 91.5 at its middle and smiles, in "sad" it rises from 93 to 88.5 and frowns.
    /// "smile" starts from Face() because its eyes are closed arcs. Mood adds hair and hat after
    /// the face, so features must stay below the fringe. Wings, ears and spikes come before the
    /// body that hides their roots, and pupils and glints after the whites of the eyes.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["smile"] = () => Mood(Green, Face().Line("M40 68Q47 57 54 68M74 68Q81 57 88 68", 5, Ink)
            .Mark(Svg("M46 79H82Q80 100 64 100Q48 100 46 79Z"), Ink).Mark(Oval(64, 95, 9, 4.5f), Red.Light(.2f)).Mark(Box(51, 80, 26, 5, 2), White)),
        ["content"] = () => Mood(Gold, OpenEyes().Line("M50 85Q64 98 78 85", 5, Ink)),
        ["sad"] = () => Mood(Orange, OpenEyes().Line("M53 93Q64 84 75 93", 5, Ink).Line("M38 56L52 52M90 56L76 52", 3.5f, Bark)),
        ["scared"] = () => Mood(Purple.Light(.2f), OpenEyes().Mark(Oval(64, 91, 8, 8), Ink).Line("M39 55Q46 48 53 52M89 55Q82 48 75 52", 3.5f, Bark)
            .Mark(Leaf(96, 76, 16, 10, 0), Blue.Light(.2f))),
        ["hand"] = () => Hand(Peach).Solid(Box(36, 94, 56, 24, 8), Blue, 6),
        ["moss_hand"] = () => Hand(Green).Solid(Leaf(64, 122, 54, 30, -64), Moss, 4).Solid(Leaf(64, 122, 54, 30, 64), Moss, 4).Solid(Leaf(64, 124, 36, 28, 0), Moss.Light(.15f), 4),
        ["folk"] = () => new Figure()
            .Solid("M16 122C14 92 34 80 64 80C94 80 114 92 112 122Z", Teal, 8).Solid("M46 82Q64 98 82 82L76 104Q64 110 52 104Z", Red, 4)
            .Solid(Circle(64, 56, 33), Peach, 8).Mark(Oval(53, 60, 4, 6), Ink).Mark(Oval(75, 60, 4, 6), Ink)
            .Mark(Circle(42, 70, 6), Pink.Fade(.6f), 2).Mark(Circle(86, 70, 6), Pink.Fade(.6f), 2).Line("M54 73Q64 82 74 73", 4, Ink)
            .Solid("M34 40C34 -2 94 -2 94 40Z", Gold.Light(.1f), 7).Solid(Oval(64, 41, 48, 11), Gold.Light(.2f), 5).Line("M36 34Q64 42 92 34", 6, Red),
        ["griffin"] = () => new Figure()
            .Solid(Leaf(40, 122, 104, 34, -24), Blue.Dark(.12f), 5).Solid(Leaf(38, 122, 84, 32, -42), Blue.Light(.1f), 5).Solid(Leaf(38, 122, 64, 30, -62), Blue.Light(.4f), 5)
            .Solid(Poly(6, 30, 56, 36, 8, 64, 38), Blue, 5).Mark(Poly(4, 36, 46, 40, 22, 54, 38), Pink)
            .Solid(Poly(6, 62, 36, 88, 6, 96, 46), Blue, 5).Mark(Poly(4, 70, 36, 85, 18, 88, 42), Pink)
            .Solid("M26 120C16 80 24 30 64 28C92 28 106 44 104 64C102 78 92 84 90 96Q90 110 98 120Z", White, 9)
            .Mark(Svg("M10 130V102L28 92L36 104L48 94L56 108L68 98L74 110L88 102L110 110V130Z"), Gold.Dark(.05f))
            .Solid("M88 52Q116 50 121 76Q121 90 112 92Q110 81 96 81Q84 80 82 68Q82 56 88 52Z", Gold.Dark(.04f), 6)
            .Line("M89 71Q102 68 112 77", 3, Orange.Dark(.5f))
            .Solid(Circle(70, 58, 11), White, 0).Mark(Circle(73, 59, 8), Ink).Mark(Circle(75.5f, 56, 3), White),
        ["bird"] = () => Bird(Blue, Cream, Blue),
        ["bird_robin"] = () => Bird(Wood.Light(.1f), Orange, Wood.Light(.1f)),
        ["bird_tit"] = () => Bird(Teal.Light(.1f), Gold.Light(.25f), Blue),
        ["bird_finch"] = () => Bird(Gold.Dark(.04f), Cream, Red),
        ["bird_owl"] = () => new Figure()
            .Solid(Poly(6, 20, 44, 26, 6, 58, 26), Wood, 5).Solid(Poly(6, 108, 44, 102, 6, 70, 26), Wood, 5)
            .Solid("M64 18C100 18 112 46 112 76C112 106 92 120 64 120C36 120 16 106 16 76C16 46 28 18 64 18Z", Wood, 11)
            .Mark(Oval(64, 104, 32, 30), Tan.Light(.2f)).Line("M50 88Q56 94 62 88M66 88Q72 94 78 88M58 102Q64 108 70 102", 4, Wood)
            .Solid(Leaf(22, 64, 50, 26, 172), Bark.Light(.12f), 5).Solid(Leaf(106, 64, 50, 26, -172), Bark.Light(.12f), 5)
            .Solid(Circle(43, 54, 23), Cream, 5).Solid(Circle(85, 54, 23), Cream, 5).Solid(Circle(45, 56, 12), Ink.Light(.08f), 0)
            .Shine(Circle(49, 51, 4.5f), 1).Solid(Circle(83, 56, 12), Ink.Light(.08f), 0).Shine(Circle(87, 51, 4.5f), 1)
            .Solid(Poly(4, 55, 62, 73, 62, 64, 82), Gold, 4),
        ["dragon"] = () => new Figure()
            .Solid(Leaf(40, 42, 34, 20, -20), Orange, 4).Solid(Leaf(64, 32, 34, 20, 0), Orange, 4).Solid(Leaf(88, 42, 34, 20, 20), Orange, 4)
            .Solid(Leaf(20, 56, 34, 18, -66), Green.Dark(.1f), 4).Solid(Leaf(108, 56, 34, 18, 66), Green.Dark(.1f), 4)
            .Solid("M64 22C98 22 110 46 106 68C122 84 110 118 64 118C18 118 6 84 22 68C18 46 30 22 64 22Z", Green, 11)
            .Mark(Oval(64, 100, 44, 20), Green.Light(.35f)).Mark(Oval(46, 86, 4, 3), Green.Dark(.5f)).Mark(Oval(82, 86, 4, 3), Green.Dark(.5f))
            .Mark(Circle(24, 84, 7), Pink.Fade(.8f), 2).Mark(Circle(104, 84, 7), Pink.Fade(.8f), 2)
            .Line("M44 100Q64 114 84 100", 4, Green.Dark(.6f)).Mark(Poly(1, 54, 105, 62, 107, 57, 114), White)
            .Solid(Circle(44, 56, 15), White, 0).Mark(Circle(47, 58, 9.5f), Ink).Mark(Circle(50, 54, 3.5f), White)
            .Solid(Circle(84, 56, 15), White, 0).Mark(Circle(81, 58, 9.5f), Ink).Mark(Circle(84, 54, 3.5f), White),
        ["flower"] = () =>
        {
            // This entry needs a loop, hence a body with a return instead of a single chain. Solid
            // changes the figure in place, so its result can be dropped in the loop.
            var flower = new Figure();
            // The petal is drawn above the centre and turned about (64, 64) in steps of 60, so six
            // of them close the circle. Even ones are plain pink and odd ones lighter; the number
            // must stay even, or the first and last petals would be neighbours of the same shade.
            for (int i = 0; i < 6; i++) flower.Solid(Oval(64, 32, 19, 23).Turn(i * 60, 64, 64), Pink.Light(i % 2 * .2f), 6);
            // Comes last to hide the petals' inner ends: they reach to y = 55 at the top, and the
            // heart of radius 20 starts at 44.
            return flower.Solid(Circle(64, 64, 20), Gold, 6);
        },
    };

    /// <summary>A villager in a round frame, whose colour tells the mood from afar.</summary>
    private static Figure Mood(SKColor color, Figure face) => new Figure().Solid(Circle(64, 64, 60), color, 7)
        .Solid(Circle(25, 72, 8), Peach, 3).Solid(Circle(103, 72, 8), Peach, 3).Add(face)
        .Solid("M25 62Q20 40 36 34H92Q108 40 103 62Q96 54 95 45Q76 50 66 42Q54 50 33 45Q32 54 25 62Z", Wood, 4)
        .Solid("M38 32C38 0 90 0 90 32Z", Gold.Light(.15f), 6).Line("M38 26Q64 32 90 26", 7, Red).Solid("M16 38Q64 20 112 38Q112 46 100 44Q64 34 28 44Q16 46 16 38Z", Gold.Light(.15f), 4);

    /// <summary>
    /// Has no eyes or mouth, so that an entry can choose both. The head spans x from 25 to 103,
    /// exactly the centres of the ears that Mood draws beforehand, so it covers their inner halves.
    /// Its top, at y = 32, disappears under the hair and the hat.
    /// </summary>
    private static Figure Face() => new Figure().Solid(Oval(64, 71, 39, 39), Peach, 8)
        .Mark(Circle(37, 81, 7), Pink.Fade(.6f), 2).Mark(Circle(91, 81, 7), Pink.Fade(.6f), 2).Mark(Oval(64, 74, 5, 3.5f), Tanned);

    /// <summary>
    /// Builds on the figure from Face and returns it, so a mouth or brows chained on afterwards lie
    /// above the eyes. The eyes mirror each other about x = 64, but both glints move the same way,
    /// 1.5 right and 3 up, as if lit from one side. The eyes begin at y = 58.5, which leaves room
    /// for the brows of "sad" and "scared" above them.
    /// </summary>
    private static Figure OpenEyes() => Face()
        .Mark(Oval(48, 66, 5.5f, 7.5f), Ink).Mark(Oval(80, 66, 5.5f, 7.5f), Ink).Mark(Circle(49.5f, 63, 2.2f), White).Mark(Circle(81.5f, 63, 2.2f), White);

    /// <summary>A round little bird that looks to the right.</summary>
    private static Figure Bird(SKColor feathers, SKColor belly, SKColor cap) => new Figure()
        .Solid(Leaf(30, 82, 40, 24, -110), feathers.Dark(.2f), 5).Solid(Leaf(32, 86, 36, 22, -138), feathers.Dark(.2f), 5)
        .Solid(Leaf(66, 30, 24, 15, -30), cap, 3).Solid(Leaf(68, 30, 24, 15, 8), cap, 3)
        .Solid(Poly(4, 96, 50, 121, 63, 96, 76), Gold, 4)
        .Solid(Circle(66, 70, 43), feathers, 10).Mark(Oval(70, 32, 42, 18), cap).Mark(Oval(78, 94, 36, 32), belly).Mark(Circle(90, 78, 8), Pink.Fade(.7f))
        .Solid(Circle(82, 58, 11), White, 0).Mark(Circle(85, 59, 7.5f), Ink).Mark(Circle(87.5f, 56, 3), White)
        .Solid("M28 62Q52 56 62 78Q58 100 34 94Q22 84 28 62Z", feathers.Dark(.14f), 6);

    /// <summary>A hen that looks to the left.</summary>
    public static Figure Hen() => new Figure()
        .Solid(Leaf(92, 66, 46, 28, 24), Cream.Dark(.1f), 5).Solid(Leaf(96, 74, 46, 28, 52), Cream.Dark(.04f), 5)
        .Solid(Tube("M58 108V120M74 108V120", 6), Orange, 2)
        .Solid(Circle(26, 18, 8), Red, 4).Solid(Circle(38, 13, 9), Red, 4).Solid(Circle(50, 18, 8), Red, 4)
        .Solid(Poly(4, 18, 40, -2, 50, 18, 58), Gold, 4).Solid(Leaf(20, 54, 20, 14, 184), Red, 4)
        .Solid("M38 18C56 18 62 34 64 50C78 62 92 58 106 54C116 84 96 112 64 112C30 112 18 84 20 58C16 32 24 18 38 18Z", Cream, 10)
        .Mark(Circle(32, 40, 5), Ink).Mark(Circle(30.5f, 38, 1.8f), White).Solid("M50 70Q76 66 88 76Q78 98 58 94Q46 84 50 70Z", Tan.Light(.2f), 5);

    /// <summary>An open hand, ready to help.</summary>
    private static Figure Hand(SKColor skin) => new Figure()
        .Solid(Tube("M30 76L14 54", 19), skin, 6).Solid(Tube("M44 60L36 24", 18), skin, 6)
        .Solid(Tube("M60 56V14", 18), skin, 6).Solid(Tube("M77 58L84 20", 18), skin, 6).Solid(Tube("M90 68L106 40", 17), skin, 6)
        .Solid("M36 56Q64 46 98 60C102 82 94 104 64 104C42 104 30 92 24 74Z", skin, 7).Mark(Box(30, 46, 66, 26, 10), skin.Light(.05f), 3).Line("M44 84Q60 72 82 78", 3.5f, skin.Dark(.3f));
}
