/*
 * Paints the portraits of traders and visited folk, each from a mood and in layers, back to front.
 * Long hair and clothes come before Head(mood), and fringes, hats, moustaches and glasses after
 * it. Grandma shows why the order counts: her first Curls stand behind the face, her second fall
 * over the forehead. A beard hides the mouth, so Jory gets a patch of skin on top of it and a
 * further call of Mouth(mood), without which his mood would not show there. Twins and Gundo are
 * put together from helpers, and the head of Gundo can also be had alone.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Those who come to trade, and those who are visited.</summary>
internal static partial class People
{
    /// <summary>Her cottage is dry again. The kettle is always on.</summary>
    private static Figure Grandma(Mood mood) => new Figure()
        .Add(Shoulders(Pink.Dark(.1f))).Solid("M34 100Q64 128 94 100L104 106Q64 144 24 106Z", Cream, 4)
        .Curls(White, 28, 46, 22, 58, 23, 71, 29, 82, 100, 46, 106, 58, 105, 71, 99, 82).Head(mood, Peach, Stone)
        .Curls(White, 34, 44, 44, 36, 56, 32, 70, 32, 82, 36, 92, 44).Add(Glasses(Gold.Dark(.1f)), 64, 71, 1.05f);

    /// <summary>Bella Panna sells everything that can be whipped.</summary>
    private static Figure BellaPanna(Mood mood) => new Figure()
        .Solid("M28 54C14 80 22 104 34 104H94C106 104 114 80 100 54Z", Gold.Light(.15f), 6)
        .Add(Shoulders(Pink)).Solid("M42 132V104Q64 118 86 104V132Z", White, 4).Head(mood, Peach, Gold.Dark(.35f))
        .Solid("M30 62C32 40 50 34 72 36C62 50 46 56 30 62Z", Gold.Light(.2f), 5).Solid("M98 62C98 44 88 36 66 36C74 50 84 56 98 62Z", Gold.Light(.2f), 5)
        .Solid("M36 38C20 26 32 4 48 10C54 -8 80 -8 84 8C102 4 110 26 92 38Z", Cream, 8).Solid(Circle(66, -2, 8), Red, 4).Solid(Tube("M36 38Q64 28 92 38", 9), Pink, 4);

    /// <summary>Old Jory has seen every harbour. Twice.</summary>
    private static Figure Jory(Mood mood) => new Figure()
        .Add(Shoulders(Blue.Dark(.35f))).Line("M10 114H118M12 126H116", 5, Cream)
        .Head(mood, Tanned, Stone, 33).Solid("M28 74C34 80 38 84 44 84Q64 76 84 84C90 84 94 80 100 74C104 96 92 116 64 116C36 116 24 96 28 74Z", Stone.Light(.55f), 6)
        .Solid(Oval(64, 94, 18, 11), Tanned, 0).Mouth(mood).Solid("M28 48C26 10 102 10 100 48Z", Teal, 7)
        .Solid(Tube("M28 46Q64 36 100 46", 12), Teal.Dark(.15f), 4).Solid(Circle(64, 14, 9), Cream, 4);

    /// <summary>Marta of the Dunes: a straw hat against the sun, a scarf against the sand.</summary>
    private static Figure Marta(Mood mood) => new Figure()
        .Solid("M28 56C16 78 24 112 38 118H90C104 112 112 78 100 56Z", Raven.Light(.08f), 6)
        .Add(Shoulders(Orange)).Solid("M34 98Q64 124 94 98L98 112Q64 134 30 112Z", Teal, 5).Head(mood, Tanned.Dark(.14f), Raven, 30)
        .Solid("M32 60C36 46 50 42 66 42C56 52 46 58 32 60Z", Raven.Light(.08f), 4).Solid("M96 60C92 46 80 42 62 42C74 52 84 58 96 60Z", Raven.Light(.08f), 4)
        .Solid("M34 38C32 4 96 4 94 38Z", Gold.Light(.35f), 7).Solid(Oval(64, 39, 62, 12), Gold.Light(.45f), 5).Line("M36 31Q64 41 92 31", 7, Teal);

    /// <summary>The Quiet Twins. Nobody knows who of them says nothing.</summary>
    private static Figure Twins(Mood mood) => new Figure().Add(Twin(mood, Green), -2, 31, .74f).Add(Twin(mood, Purple), 40, 33, .74f);

    /// <summary>
    /// Twins draws this figure twice with the same mood and a scale of .74, so the two differ only
    /// in the colour of their clothes and in their place. The temples at x 30 and 98 become 20.2
    /// and 70.5 for the first twin, while the left temple of the second lands on 62.2. The heads
    /// therefore overlap a little, with the second in front because it is added later. The hair
    /// follows Head so that its fringe lies over the forehead; its lower edge rises from y 66 at
    /// the temples to about 46 and leaves the face open.
    /// </summary>
    private static Figure Twin(Mood mood, SKColor cloth) => new Figure()
        .Add(Shoulders(cloth)).Head(mood, Peach.Dark(.03f), Raven, 30).Solid("M30 66C22 16 106 16 98 66C94 52 88 46 82 48H46C40 46 34 52 30 66Z", Raven.Light(.05f), 6);

    /// <summary>Don Limone: everything about him is polished, even the fruit.</summary>
    private static Figure Limone(Mood mood) => new Figure()
        .Add(Shoulders(White.Dark(.03f))).Solid("M46 100L64 132L82 100Z", Teal, 3).Solid("M50 100Q42 110 48 116L64 108L80 116Q86 110 78 100L64 106Z", Gold, 4)
        .Head(mood, Tanned, Raven, 31).Solid("M64 84Q54 78 44 82Q36 84 32 78Q36 92 48 90Q58 90 64 87Q70 90 80 90Q92 92 96 78Q92 84 84 82Q74 78 64 84Z", Raven, 3)
        .Solid("M34 42C34 8 94 8 94 42Z", Cream, 7).Solid(Oval(64, 42, 50, 9), Cream.Dark(.03f), 5).Line("M36 34Q64 42 92 34", 7, Gold).Solid(Leaf(84, 32, 26, 14, 60), Green, 3);

    /// <summary>Captain Ondina steers by smell.</summary>
    private static Figure Ondina(Mood mood) => new Figure()
        .Solid("M28 54C10 84 20 110 30 116H98C108 110 118 84 100 54Z", Red.Dark(.15f), 6)
        .Add(Shoulders(Blue.Dark(.4f))).Line("M64 104V132", 3, Gold).Solid(Oval(20, 108, 14, 7), Gold, 4)
        .Solid(Oval(108, 108, 14, 7), Gold, 4).Head(mood, Tanned.Dark(.06f), Red.Dark(.35f), 31)
        .Solid("M32 62C34 46 48 40 64 42C80 40 94 46 96 62C84 52 76 50 64 50C52 50 44 52 32 62Z", Red.Dark(.1f), 4)
        .Solid("M12 52Q30 14 64 16Q98 14 116 52Q90 38 64 42Q38 38 12 52Z", Blue.Dark(.4f), 7).Line("M16 50Q40 34 64 38Q88 34 112 50", 4.5f, Gold).Solid(Star(64, 28, 8, 4, soft: 1), Gold, 2);

    /// <summary>Aunt Olga knits while she counts.</summary>
    private static Figure Olga(Mood mood) => new Figure()
        .Add(Shoulders(Moss)).Solid("M30 98Q64 126 98 98L104 112Q64 142 24 112Z", Red, 5).Mark(Harvest.Seeds(44, 114, 64, 122, 84, 114), Cream)
        .Solid("M22 66C18 10 110 10 106 66C110 92 100 108 64 108C28 108 18 92 22 66Z", Red.Light(.08f), 7).Mark(Harvest.Seeds(64, 30, 44, 36, 84, 36, 30, 52, 98, 52, 28, 72, 100, 72), Cream)
        .Head(mood, Peach, Wood, 30).Solid("M34 62C36 44 50 42 64 46C78 42 92 44 94 62C84 54 76 52 64 52C52 52 44 54 34 62Z", Stone.Light(.3f), 4);

    /// <summary>Professor Pip explains the price, and the history of prices.</summary>
    private static Figure Pip(Mood mood) => new Figure()
        .Add(Shoulders(Wood.Light(.1f))).Solid("M46 98L64 122L82 98Z", Cream, 3).Solid(Circle(64, 108, 6), Red, 3)
        .Solid(Leaf(62, 108, 18, 14, -90), Red, 3).Solid(Leaf(66, 108, 18, 14, 90), Red, 3)
        .Curls(Orange.Dark(.2f), 28, 52, 23, 64, 26, 76, 100, 52, 105, 64, 102, 76).Head(mood, Peach, Orange.Dark(.4f), 31)
        .Add(Glasses(Purple), 64, 71, 1.08f).Curls(Orange.Dark(.2f), 36, 48, 92, 48)
        .Solid("M36 46V30H92V46Q64 36 36 46Z", Purple.Dark(.25f), 5).Solid(Poly(4, 64, 4, 122, 24, 64, 44, 6, 24), Purple.Dark(.15f), 5)
        .Solid(Tube("M64 24L108 30V50", 3.5f), Gold, 1).Solid(Circle(108, 54, 6), Gold, 3);

    /// <summary>A hill giant, shy. The coat is borrowed; the pockets were full already.</summary>
    public static Figure GundosHead() => GundosHead(new Figure(), Mood.Calm);

    /// <summary>
    /// The coat is finished first and handed over as the body, and the head is then drawn onto that
    /// same figure, so it covers the collar. The coat is his own shape instead of Shoulders: it
    /// runs from x -6 to 134, and so past both sides of a picture 128 wide. The public GundosHead
    /// goes the same way with an empty figure and the calm mood, which yields the head without the
    /// coat.
    /// </summary>
    private static Figure Gundo(Mood mood) => GundosHead(new Figure()
        .Solid("M-6 132C-6 100 20 90 64 90C108 90 134 100 134 132Z", Moss.Dark(.1f), 7).Solid("M40 94L64 122L88 94L80 90H48Z", Gold.Light(.3f), 4).Mark(Circle(64, 126, 4), Gold), mood);

    /// <summary>
    /// Draws into the figure it is given and returns the result of the chain, so a caller should
    /// pass a fresh figure that nobody else holds. The nose is placed after Head to lie on the
    /// face. The moss hair is one closed shape whose ragged lower edge has its corners between y 42
    /// and 58, which keeps it above the nose at 80. The two blossoms come last, or the moss would
    /// hide them. A change here shows both in the portrait and in the head alone; a change to the
    /// coat shows only in the portrait.
    /// </summary>
    private static Figure GundosHead(Figure body, Mood mood) => body
        .Head(mood, Stone.Light(.25f), Moss.Dark(.3f), 40).Solid(Oval(64, 80, 12, 9), Stone.Light(.1f), 5)
        .Solid("M22 58C14 24 38 10 64 12C90 10 114 24 106 58C98 44 92 48 84 42C76 50 68 40 60 48C52 40 44 50 38 44C32 46 28 48 22 58Z", Moss, 8)
        .Add(Harvest.Blossom(Gold, Orange), 36, 28, .36f).Add(Harvest.Blossom(White, Gold), 88, 24, .32f);
}
