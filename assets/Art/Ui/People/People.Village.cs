/*
 * Paints the portraits of the villagers, each from a mood and in layers, back to front: clothes,
 * Head(mood), then hair, scarves and hats. Stripes and buttons that belong to the clothes are
 * drawn onto the Shoulders figure before it is added, as for Rosalba and Bertolin. Ottokar's beard
 * covers his mouth, so skin and Mouth(mood) are laid over it again before the moustache. Key moves
 * the icon so that its ring is at the origin; the angle given to Add then swings a key around that
 * ring, and Bertolin's three small keys start about 11 to 12 from the centre of his key ring.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

internal static partial class People
{
    /// <summary>The farmer: black curls, a green scarf, an ear of wheat behind the ear.</summary>
    private static Figure Rosalba(Mood mood) => new Figure()
        .Add(Harvest.Ear(), 94, 72, .66f, 32)
        .Add(Shoulders(Cream).Line("M22 106V132M36 100V132M92 100V132M106 106V132", 3, Red.Light(.3f)))
        .Solid("M36 132V104L46 102L50 114Q64 118 78 114L82 102L92 104V132Z", Blue, 4)
        .Line("M50 121H78", 2, Blue.Dark(.3f)).Mark(Circle(43, 112, 3.5f), Gold).Mark(Circle(85, 112, 3.5f), Gold)
        .Curls(Raven, 28, 46, 21, 57, 22, 70, 27, 82, 100, 46, 107, 57, 106, 70, 101, 82)
        .Head(mood, Tanned, Raven).Mark(Harvest.Seeds(38, 81, 45, 85, 83, 85, 90, 81), Bark.Fade(.5f))
        .Curls(Raven, 35, 52, 45, 45, 57, 41, 71, 41, 83, 45, 93, 52)
        .Solid("M41 22Q38 8 30 -2Q25 5 17 5Q22 20 35 26Z", Green, 4).Solid("M38 18Q26 16 15 20Q19 27 14 34Q28 35 38 27Z", Green, 4)
        .Solid("M27 48C22 22 42 8 64 8C86 8 106 22 101 48C90 32 38 32 27 48Z", Green, 7).Mark(Harvest.Seeds(48, 28, 57, 18, 74, 26, 60, 31, 88, 34, 34, 38), Cream)
        .Solid(Circle(36, 21, 7), Green, 3);

    /// <summary>The porter: a moustache like a broom and all the keys.</summary>
    private static Figure Bertolin(Mood mood) => new Figure()
        .Add(Shoulders(Teal.Dark(.2f)).Line("M64 104V132", 2.5f, Teal.Dark(.6f)).Mark(Circle(57, 121, 3.5f), Gold).Mark(Circle(71, 121, 3.5f), Gold))
        .Solid("M44 100Q64 112 84 100L78 114Q64 119 50 114Z", Cream, 3)
        .Head(mood, Peach, Tan.Dark(.3f))
        .Solid("M64 80C54 74 44 76 34 77C24 78 16 84 8 95L17 96L16 103L27 99L30 105L39 98L45 100L52 92Q58 93 64 89Q70 93 76 92L83 100L89 98L98 105L101 99L112 103L111 96L120 95C112 84 104 78 94 77C84 76 74 74 64 80Z", Tan, 5)
        .Line("M56 83L50 94M47 82L37 95M38 82L24 94M28 84L17 92M72 83L78 94M81 82L91 95M90 82L104 94M100 84L111 92", 2, Tan.Dark(.4f))
        .Solid(Oval(64, 77, 9, 7.5f), Peach.Dark(.12f), 4)
        .Solid("M28 45Q64 31 100 45Q104 53 94 53Q64 43 34 53Q24 53 28 45Z", Raven, 4)
        .Solid("M30 43C20 21 30 7 64 7C98 7 108 21 98 43Q64 29 30 43Z", Teal.Dark(.2f), 7).Line("M30 40Q64 26 98 40", 6, Gold)
        .Add(Key(), 57, 21, .2f, 45)
        .Solid(Circle(96, 110, 12).Minus(Circle(96, 110, 8)), Steel, 2).Add(Key(), 88, 119, .24f, 165).Add(Key(), 98, 121, .24f, 130).Add(Key(), 107, 115, .24f, 95);

    /// <summary>The baker: a red scarf, and flour wherever she has touched her face.</summary>
    private static Figure Tilda(Mood mood) => new Figure()
        .Solid("M28 60C14 84 20 104 34 104H94C108 104 114 84 100 60Z", Orange.Dark(.3f), 6)
        .Add(Shoulders(Cream)).Solid("M38 132V106Q64 120 90 106V132Z", White, 4).Line("M38 104Q64 120 90 104", 5, Red)
        .Head(mood, Peach, Orange.Dark(.45f), 34).Mark(Oval(36, 76, 7, 5).Turn(-24, 36, 76), White.Fade(.85f)).Mark(Oval(92, 88, 6, 4).Turn(20, 92, 88), White.Fade(.85f))
        .Solid("M32 58C34 42 50 38 62 40C52 48 44 54 32 58Z", Orange.Dark(.3f), 4).Solid("M96 58C94 42 78 38 60 40C72 48 84 54 96 58Z", Orange.Dark(.3f), 4)
        .Solid("M92 24Q104 16 118 18Q112 26 118 36Q104 38 92 30Z", Red, 4)
        .Solid("M26 50C20 22 40 6 64 6C88 6 108 22 102 50C90 32 38 32 26 50Z", Red, 7).Mark(Harvest.Seeds(46, 24, 64, 16, 82, 24, 56, 32, 74, 33, 36, 38, 92, 38), Cream)
        .Solid(Circle(94, 27, 7), Red.Dark(.08f), 3);

    /// <summary>The smith: large, bald, leather apron, and never a loud word.</summary>
    private static Figure Ottokar(Mood mood) => new Figure()
        .Solid("M2 158V132C2 104 28 96 64 96C100 96 126 104 126 132V158Z", Red.Dark(.25f), 6)
        .Solid("M30 158L40 98L52 96Q64 108 76 96L88 98L98 158Z", Wood, 5).Line("M43 138H85", 3, Bark)
        .Head(mood, Tanned.Dark(.04f), Bark, 36).Shine(Oval(48, 40, 10, 5).Turn(-18, 48, 40), .5f)
        .Solid("M27 70C32 78 36 84 42 84Q64 74 86 84C92 84 96 78 101 70C106 98 92 120 64 120C36 120 22 98 27 70Z", Bark, 7)
        .Solid(Oval(64, 95, 19, 12), Tanned.Dark(.04f), 0).Mouth(mood)
        .Solid(Tube("M42 86Q52 76 64 82Q76 76 86 86", 9), Bark.Light(.08f), 4);

    /// <summary>The market mistress: a plum-coloured turban, and six purses (two of them in the picture).</summary>
    private static Figure Zanetta(Mood mood) => new Figure()
        .Add(Shoulders(Gold)).Line("M20 110Q64 130 108 110", 5, Orange).Solid("M44 98L64 120L84 98Z", Tanned, 3)
        .Head(mood, Tanned.Dark(.1f), Raven, 31).Mark(Circle(82, 90, 1.8f), Raven)
        .Solid(Circle(30, 86, 6), Gold, 3).Solid(Circle(98, 86, 6), Gold, 3)
        .Solid("M26 52C10 30 30 4 64 4C98 4 118 30 102 52C84 36 44 36 26 52Z", Plum, 9).Line("M30 44Q50 16 92 12M44 38Q72 24 102 30", 4.5f, Plum.Dark(.4f))
        .Solid("M24 54Q44 34 68 38Q92 40 104 54Q102 60 96 58Q64 42 32 58Q26 60 24 54Z", Plum.Light(.15f), 5)
        .Solid(Oval(64, 34, 9, 11), Teal, 5).Solid(Leaf(66, 24, 30, 13, 14), Gold, 4)
        .Add(Purse(Red), 8, 104).Add(Purse(Teal), 96, 104);

    /// <summary>The weaver: all in purple silk, her tape measure around her neck.</summary>
    private static Figure Sidonia(Mood mood) => new Figure()
        .Solid(Circle(64, 20, 18), Stone.Light(.5f), 6).Line("M52 16Q64 8 74 18", 3, Stone)
        .Solid("M26 60C16 20 112 20 102 60C108 80 100 92 94 92H34C28 92 20 80 26 60Z", Stone.Light(.5f), 6)
        .Add(Shoulders(Purple)).Solid("M42 98Q64 122 86 98L96 104Q64 142 32 104Z", Purple.Light(.35f), 4)
        .Solid(Box(29, 102, 13, 30, 2), Gold.Light(.35f), 2).Line("M28 108H36M28 114H38M28 120H36M28 126H38", 2, Ink)
        .Solid(Box(86, 102, 13, 30, 2), Gold.Light(.35f), 2).Line("M100 108H92M100 114H90M100 120H92M100 126H90", 2, Ink)
        .Head(mood, Peach, Steel, 30).Mark(Circle(88, 88, 1.6f), Ink)
        .Solid("M30 62C26 34 48 26 70 30C58 40 44 44 30 62Z", Stone.Light(.55f), 5).Solid("M98 62C102 34 82 26 64 30C76 40 86 46 98 62Z", Stone.Light(.55f), 5)
        .Solid(Tube("M84 6L46 30", 4), Teal, 2).Solid(Circle(85, 6, 5), Teal, 3).Solid(Circle(33, 84, 4.5f), Purple, 2).Solid(Circle(95, 84, 4.5f), Purple, 2);

    /// <summary>
    /// This is a property and not a stored field, so the colour is worked out anew at each read,
    /// and no order of static set-up matters within this class. Zanetta's turban takes three shades
    /// from it: the cloth as it is, the folds with Dark(.4f) and the band with Light(.15f).
    /// Changing the mixture here therefore shifts the whole turban together, and the contrast
    /// between its parts still comes from those two calls.
    /// </summary>
    private static SKColor Plum => Mix(Purple, Red, .45f).Dark(.2f);

    /// <summary>
    /// The purse is not centred on the origin: its outline mirrors itself about x 12, as its upper
    /// corners at 4 and 20 show, and runs from y 6 to 30. Zanetta adds it unscaled at x 8 and 96,
    /// which puts the middles at 20 and 108, equally far from the middle of the portrait at 64.
    /// With y 104 the purses reach from 110 to 134. Whoever scales or moves one must reckon with
    /// that 12, or the pair will no longer be even. The gold line at y 9 lies across the narrow
    /// neck and is drawn after the bag so that it stays visible.
    /// </summary>
    private static Figure Purse(SKColor color) => new Figure().Solid("M4 6H20L18 10C26 16 26 30 12 30C-2 30 -2 16 6 10Z", color, 4).Line("M6 9H18", 3, Gold);

    /// <summary>A key that hangs by its ring at the origin.</summary>
    private static Figure Key() => new Figure().Add(Icons.All["key"](), -40, -88);
}
