/*
 * Yields the sprites of a wooden shed and of a crate split into back, front and label. The larger
 * pieces are built by Wall, Roof, Straw and Front, the small ones in place; each figure is made
 * when its sprite is painted.
 */
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The shed that is the storeroom's window, and its crates. A thing stands between the back and the front of its crate.</summary>
internal static class Storeroom
{
    public static IEnumerable<Sprite> All()
    {
        // Roof and posts hide its edges, so a third of its size on the screen is enough.
        yield return new("shed-wall", 387, 275, 0, 0, canvas => Wall().Draw(canvas, 1.2f, 3));
        // The width is that of the twelve tiles in Roof: 11 * 54 + 68 = 662.
        yield return new("shed-roof", 662, 56, 0, 0, canvas => Roof().Draw(canvas, 4, 6));
        yield return new("shed-post", 40, 96, 0, 30, canvas => new Figure().Solid(Box(0, 0, 40, 96, 8), Wood, 5).Mark(Circle(20, 78, 4), Bark).Draw(canvas, 4, 3));
        yield return new("crate-back", 228, 58, 0, 0, canvas => Straw().Draw(canvas, 3, 0));
        // Eight wider than the back: the boards start at x 4 and are 228 wide, just like the back.
        yield return new("crate-front", 236, 120, 0, 0, canvas => Front().Draw(canvas, 3, 4));
        yield return new("crate-label", 64, 36, 14, 14, canvas => new Figure().Solid(Box(0, 0, 64, 36, 8), Cream, 2).Draw(canvas, 1.5f, 2));
    }

    private static Figure Wall()
    {
        var wall = new Figure().Solid(Poly(3, 0, 47, 193.5f, 0, 387, 47, 387, 275, 0, 275), Wood.Light(.2f), 0);
        // Fifteen seams at steps of 24.2 divide the width of 387 into sixteen planks.
        for (int i = 1; i < 16; i++)
            wall.Line($"M{i * 24.2f} 0V280", 1, Bark.Fade(.45f));
        // The band follows the slope of the gable and runs 7 past each side, so its ends don't
        // show.
        return wall.Mark(Tube("M-7 50L193.5 3L394 50", 20), Bark.Fade(.6f), 5);
    }

    private static Figure Roof()
    {
        var roof = new Figure();
        // Goes from right to left, so each tile overlaps its right neighbour by 14. The shade
        // repeats every three tiles.
        for (int i = 11; i >= 0; i--)
            roof.Solid(Box(i * 54, 0, 68, 56, 16), Teal.Dark(.1f + i % 3 * .07f), 5);
        return roof;
    }

    private static Figure Straw()
    {
        var crate = new Figure().Solid(Poly(6, 16, 0, 212, 0, 228, 56, 0, 56), Bark, 3).Solid(Poly(14, 22, 7, 206, 7, 220, 58, 8, 58), Gold.Light(.35f), 2);
        // The fixed seed gives the same straw at every run; adding or reordering calls of Next
        // would change it all.
        var chance = new Random(4);
        // The upper bounds of Next are exclusive, so stalks start at x 10 to 209 and y 6 to 55.
        for (int i = 0; i < 60; i++)
            crate.Line($"M{chance.Next(10, 210)} {chance.Next(6, 56)}l{chance.Next(8, 20)} {chance.Next(-8, 8)}", 2, i % 2 == 0 ? Gold.Dark(.3f) : Cream);
        return crate;
    }

    /// <summary>
    /// The posts come after the boards and cover their ends.
    /// </summary>
    private static Figure Front() => new Figure().Solid(Box(4, 2, 228, 58, 8), Wood.Light(.25f), 3).Solid(Box(4, 60, 228, 58, 8), Wood.Light(.15f), 3)
        .Solid(Box(0, 0, 22, 120, 6), Wood, 3).Mark(Circle(11, 106, 3), Bark).Solid(Box(214, 0, 22, 120, 6), Wood, 3).Mark(Circle(225, 106, 3), Bark);
}
