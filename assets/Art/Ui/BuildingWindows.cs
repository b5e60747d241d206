/*
 * Supplies the sprites for the windows of buildings: a view through an arch, and a tiled workshop
 * wall with its shelf, cloth and plus sign. All yields them lazily, and each callback composes its
 * Figure at the time of drawing. Arch, Wall and Cloth build the larger pieces; the small ones are
 * composed on the spot.
 */
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The furniture of the buildings' windows: an arch to look through, and a workshop's wall, shelf and cloth.</summary>
internal static class BuildingWindows
{
    public static IEnumerable<Sprite> All()
    {
        yield return new("building-arch", 350, 400, 0, 0, canvas => Arch().Draw(canvas, 3, 3));
        yield return new("workshop-wall", 782, 210, 0, 0, canvas => Wall().Draw(canvas, 2, 0));
        yield return new("workshop-shelf", 240, 36, 40, 0, canvas => new Figure().Solid(Box(0, 0, 240, 36, 12), Wood, 4)
            .Line("M50 14q35 -4 65 0t60 0M90 25q30 -3 50 0t50 0", 2, Wood.Dark(.4f).Fade(.4f))
            .Solid(Circle(15, 18, 4.5f), Gold, 2).Solid(Circle(225, 18, 4.5f), Gold, 2).Draw(canvas, 3, 4));
        yield return new("workshop-cloth", 232, 102, 0, 0, canvas => Cloth().Draw(canvas, 3, 4));
        yield return new("workshop-plus", 40, 40, 0, 0,
            canvas => new Figure().Solid(Tube("M20 10V30M10 20H30", 9), White, 1).Draw(canvas, 4, 0));
    }

    private static Figure Arch()
    {
        var figure = new Figure().Solid(Svg("M0 170Q0 0 175 0Q350 0 350 170V400H0Z").Soft(12), Gold, 4)
            .Solid(Svg("M10 170Q10 10 175 10Q340 10 340 170V390H10Z").Soft(7), Blue.Light(.3f), 0)
            .Mark(Box(-60, 170, 470, 300, 0), Blue.Light(.85f), 55);
        // Each cloud is built around the origin, scaled there and only then moved, so that its
        // size does not alter its position: the smaller one still lands on (296, 84).
        foreach (var (x, y, size) in new[] { (62f, 118f, 1f), (296f, 84f, .8f) })
            figure.Mark(Circle(-42, 8, 22).Plus(Circle(-12, -8, 32)).Plus(Circle(24, 0, 26)).Plus(Box(-60, 6, 124, 26, 13)).Scale(size).Move(x, y), White.Fade(.92f), 1);
        return figure.Mark(Oval(50, 330, 220, 110), Green.Light(.4f)).Mark(Oval(340, 340, 200, 100), Green.Light(.25f))
            .Mark(Oval(175, 400, 320, 140), Mix(Green, Gold, .15f));
    }

    private static Figure Wall()
    {
        var figure = new Figure().Solid(Box(0, 0, 782, 210, 16), Teal.Light(.82f), 0);
        // Columns start at -1 because odd rows move right by 46: that tile then runs from -44 to
        // 44 and fills the gap at the left edge. Tiles of 88 by 42 on a grid of 92 by 46 leave
        // joints of 4. The 9 in the shade keeps the sum positive at column -1, where % could
        // otherwise give a negative rest; row 0 there gives 6 % 4 = 2, a shade of .59.
        for (int row = 0; row < 5; row++)
            for (int column = -1; column < 10; column++)
                figure.Mark(Box(2 + column * 92 + row % 2 * 46, 2 + row * 46, 88, 42, 7), Teal.Light(.52f + (row * 7 + column * 3 + 9) % 4 * .035f));
        return figure.Mark(Box(0, -10, 782, 18, 0), Teal.Dark(.6f).Fade(.3f), 6).Mark(Circle(660, 118, 110), Cream.Fade(.8f), 40);
    }

    private static Figure Cloth()
    {
        var figure = new Figure().Solid(Svg("M0 19H232V91Q116 107 0 91Z").Soft(8), Cream, 3);
        // The eighth stripe runs from 217 to 232 and ends flush with the cloth.
        for (int i = 0; i < 8; i++) figure.Mark(Box(i * 31, 17, 15, 100, 0), Red.Fade(.35f));
        for (int i = 0; i < 3; i++) figure.Mark(Box(0, 27 + i * 30, 240, 15, 0), Red.Fade(.35f));
        // The white oval comes last, over the upper edge of the cloth at y = 19.
        return figure.Solid(Oval(116, 15, 104, 15), White, 3);
    }
}
