/*
 * Lists sprites by name and size, each with a function that paints it, and builds the larger
 * figures behind them: the frame, the coat and the pockets. All is an iterator, so a sprite is
 * created when the caller asks for the next one, and its figure is built only when its paint
 * function runs. Coat and Pocket draw around x = 0, and All moves them onto the sprite's field.
 * The coat is layered from the hands up to the fur collar, and that order decides what hides what.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The icons and windows of festive days, and Gundo with his coat.</summary>
internal static class FestiveWindows
{
    private static readonly SKColor Cloth = Moss.Dark(.2f), Skin = Stone.Light(.25f);

    public static IEnumerable<Sprite> All()
    {
        yield return new("festive-ring", 92, 92, 0, 0, canvas => new Figure().Solid(Circle(46, 46, 46), Gold, 4).Solid(Circle(46, 46, 38), Purple.Light(.35f), -3).Draw(canvas, 3, 4));
        yield return new("festive-pill", 64, 30, 15, 14, canvas => new Figure().Solid(Box(0, 0, 64, 30, 15), Purple.Dark(.3f), 3).Draw(canvas, 2.5f, 3));
        yield return new("festive-rope", 4, 60, 1, 20, canvas => new Figure().Solid(Box(0, 0, 4, 60, 2), Tan, 0).Draw(canvas, 2, 0));
        yield return new("festive-frame", 200, 200, 80, 80, canvas => Frame().Draw(canvas, 3, 0));
        yield return new("gundo-head", 300, 280, 0, 0, canvas => new Figure().Add(People.GundosHead(), -23, -24, 2.7f).Draw(canvas, 4, 5));
        // The coat spans about y = 210 at the top of the fur to 878 at the hem; moving it by -210
        // fits that into the height of 670, and 670 is half the width.
        yield return new("gundo-coat", 1340, 670, 0, 0, canvas => new Figure().Add(Coat(), 670, -210).Draw(canvas, 4, 6));
        // The index goes into the name: 0 is Orange, 1 is Blue, 2 is Pink, so reordering the
        // colours changes which name has which pocket.
        foreach (var (number, color) in new[] { Orange, Blue, Pink }.Index())
            yield return new($"gundo-pocket-{number}", 304, 248, 0, 0, canvas => new Figure().Add(Pocket(color), 152, 4).Draw(canvas, 3, 6));
    }

    private static Figure Frame()
    {
        // Cutting the inner box out leaves a wooden border 24 wide with an open middle. The gold
        // strip runs from 19 to 27 and so straddles the inner edge of the wood.
        var figure = new Figure().Solid(Box(0, 0, 200, 200, 40).Minus(Box(24, 24, 152, 152, 20)), Wood, 5)
            .Solid(Box(19, 19, 162, 162, 24).Minus(Box(27, 27, 146, 146, 18)), Gold, 2);
        foreach (int x in new[] { 20, 180 })
            foreach (int y in new[] { 20, 180 })
                figure.Solid(Circle(x, y, 13), Gold, 5);
        return figure;
    }

    /// <summary>Around x = 0. It was borrowed from somebody smaller: the sleeves are short and the elbows patched.</summary>
    private static Figure Coat()
    {
        var figure = new Figure();
        foreach (int side in new[] { -1, 1 })
        {
            // The arm is described once, for positive x, and a scale of -1 mirrors it. Shapes must
            // be turned before they pass through here, or both arms would lean the same way.
            SKPath At(SKPath path) => path.Scale(side, 1);
            var hand = Tube("M586 660V740", 100).Plus(Oval(592, 756, 68, 54));
            // The fingers are merged into the hand so that it is shaded as one shape. The lines
            // marked next, at x = 622 and 586, fall midway between the fingers at 638, 604 and
            // 568.
            foreach (var (x, length) in new[] { (638, 20), (604, 40), (568, 38) })
                hand = hand.Plus(Tube($"M{x} 770v{length}", 44));
            figure.Solid(At(hand), Skin, 10).Mark(At(Tube("M622 782V812M586 788V824", 3.5f)), Steel.Dark(.35f))
                .Mark(At(Box(500, 690, 180, 22, 0)), Ink.Fade(.25f), 5);
            figure.Solid(At(Tube("M360 385Q560 440 578 600", 172)), Cloth.Dark(.08f), 12);
            for (int i = 0; i < 5; i++)
                figure.Mark(At(Box(300, 320 + i * 84, 400, 22, 0).Turn(-14, 500, 500)), Gold.Fade(.1f));
            figure.Mark(At(Tube("M505 520Q540 500 560 470M520 570Q560 560 590 530", 4)), Cloth.Dark(.4f).Fade(.6f));
            var cuff = Box(496, 636, 168, 52, 26);
            for (int i = 0; i < 5; i++)
                cuff = cuff.Plus(Circle(514 + i * 33, 682, 21)).Plus(Circle(514 + i * 33, 644, 19));
            figure.Solid(At(cuff), Cream, 7);
            // The patch has its own height and colour on each side, so it takes side into its
            // numbers instead of going through At.
            Patch(figure, side * 596, side < 0 ? 520 : 560, side * -14, side < 0 ? Gold : Red);
        }

        // The body comes after both arms and covers the shoulder ends of the sleeves, which start
        // at (360, 385).
        figure.Solid("M-120 250H120Q380 280 462 390Q524 520 530 826Q530 868 484 872Q0 884 -484 872Q-530 868 -530 826Q-524 520 -462 390Q-380 280 -120 250Z", Cloth, 12);
        for (int i = 0; i < 14; i++)
            figure.Mark(Box(-557 + i * 84, 240, 22, 650, 0), Ink.Fade(.1f)).Mark(Box(-550, 270 + i * 84, 1100, 22, 0), Gold.Fade(.1f));
        for (int x = -490; x < 490; x += 28)
            figure.Mark(Box(x, 856, 16, 3.5f, 1.5f), Cream.Fade(.55f));
        figure.Mark(Box(-2, 300, 4, 580, 0), Cloth.Dark(.5f)).Mark(Box(2, 300, 12, 580, 0), Ink.Fade(.18f), 4);
        foreach (int y in new[] { 410, 540, 670, 800 })
            figure.Solid(Circle(-28, y, 17), Gold, 5).Mark(Circle(-33, y, 2.5f), Bark).Mark(Circle(-23, y, 2.5f), Bark);

        var fur = Oval(0, 272, 190, 52);
        // The half step keeps the tufts symmetric about x = 0: the first sits at 11.25 degrees,
        // the last at -11.25.
        for (int i = 0; i < 16; i++)
            fur = fur.Plus(Circle(MathF.Cos((i + .5f) * MathF.Tau / 16) * 190, 278 + MathF.Sin((i + .5f) * MathF.Tau / 16) * 30, 38));
        // He holds it open with his thumbs.
        foreach (int side in new[] { -1, 1 })
            figure.Solid(Tube("M556 738Q530 744 514 768", 38).Scale(side, 1), Skin, 6);
        figure.Solid(fur, Cream, 9).Mark(Oval(0, 240, 110, 46), Bark.Fade(.45f), 9);
        foreach (var (x, y) in new[] { (-182, 266), (-140, 246), (-122, 286), (172, 266), (130, 246), (112, 286) })
            figure.Line($"M{x - 8} {y}q12 14 24 0", 3, Tan.Dark(.2f));
        return figure;
    }

    /// <summary>
    /// Sews three stitches on each edge of a patch. The 32 and 36 in the path are half the box's
    /// width and height, so they must change with it. It is built around the origin so that the
    /// turn spins it about its own middle.
    /// </summary>
    private static void Patch(Figure figure, int x, int y, float turn, SKColor color)
    {
        var patch = new Figure().Solid(Box(-32, -36, 64, 72, 10), color, 3);
        for (int i = -1; i <= 1; i++)
            patch.Line($"M{i * 18} -36v11M{i * 18} 36v-11M-32 {i * 20}h11M32 {i * 20}h-11", 3, Bark);
        figure.Add(patch, x, y, 1, turn);
    }

    private static Figure Pocket(SKColor color)
    {
        var figure = new Figure().Solid(Svg("M-146 0H146V170Q146 226 80 232L0 244L-80 232Q-146 226 -146 170Z").Soft(10), color.Light(.1f), 7);
        // The seam follows the pocket's outline about 14 further in. It is cut into dashes of 9
        // with gaps of 9, and stopping at Length - 9 keeps the end of the last dash on the path.
        using var seam = new SKPathMeasure(Svg("M-132 66V168Q-132 214 -78 219L0 230L78 219Q132 214 132 168V66"));
        for (float at = 0; at < seam.Length - 9; at += 18)
        {
            var (from, to) = (seam.GetPosition(at), seam.GetPosition(at + 9));
            // Coordinates are fractions here, and a culture with decimal commas would write 12,5,
            // which path data reads as two numbers.
            figure.Line(FormattableString.Invariant($"M{from.X} {from.Y}L{to.X} {to.Y}"), 3, Cream);
        }
        // The flap comes last and ends at y = 54, above the seam's start at 66. With the shift of
        // 4 in All the pocket fills its 304 x 248 exactly.
        return figure.Solid(Box(-152, -4, 304, 58, 14), Parchment, 4);
    }
}
