/*
 * Supplies the newspaper's sprites from an iterator, each with a name, its size and a function
 * that draws it. The iterator only hands these functions over; shapes and scaled icons are put
 * together into a figure when one of them is called.
 */
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Nico's newspaper: its sheet and the pictures of its articles.</summary>
internal static class Newspaper
{
    public static IEnumerable<Sprite> All()
    {
        // The sheet lacks its lower right corner, and the sand shape is the paper folded over
        // there. Both use the edge from 200,140 to 140,200, so they must be moved together.
        yield return new("news-sheet", 200, 200, 80, 80, canvas => new Figure()
            .Solid("M6 0H194Q200 0 200 6V140L140 200H6Q0 200 0 194V6Q0 0 6 0Z", Cream, 3)
            .Solid("M200 140L140 200Q150 176 144 146Q174 152 200 140Z", Sand, 4).Draw(canvas, 3, 4));
        yield return new("news-photo", 360, 270, 0, 0, canvas => Photo().Draw(canvas, 3, 2));
        // The cloud is added after joy so that it lies in front of it.
        yield return new("news-weather", 128, 128, 0, 0, canvas => new Figure().Add(Icons.All["joy"](), 50, 0, .6f)
            .Add(Icons.All["cloud"](), 0, 4, .84f).Add(Icons.All["water"](), 8, 88, .26f).Add(Icons.All["bread"](), 46, 70, .5f).Draw(canvas, 3, 2));
        yield return new("news-snail", 128, 128, 0, 0, canvas => Snail().Draw(canvas, 3, 2));
    }

    /// <summary>The mist on its way off the lawn.</summary>
    private static Figure Photo() => new Figure()
        .Solid(Box(0, 0, 360, 270, 8), Blue.Light(.4f), 0).Mark(Circle(48, 46, 26), Gold.Light(.4f))
        .Mark(Box(0, 150, 360, 120, 0), Blue).Mark(Oval(90, 250, 210, 110), Moss).Mark(Oval(250, 290, 260, 104), Green)
        .Add(Pictures.All["castle"](), 26, 48, 1.25f).Add(Pictures.All["tree"](), 2, 160, .68f)
        .Add(Icons.All["cloud"](), 246, 108, .88f).Add(Pictures.All["quest_nimbo"](), 178, 96, 1.2f)
        .Add(Icons.All["flower"](), 104, 224, .26f).Add(Icons.All["flower"](), 148, 234, .2f);

    /// <summary>
    /// The feelers come first so that the body covers their lower ends at y 58. The shell follows
    /// the body, and the spiral follows the shell.
    /// </summary>
    private static Figure Snail() => new Figure()
        .Solid(Tube("M98 58L90 30M110 58L116 32", 5), Tan, 0).Solid(Circle(90, 28, 6), Tan, 2).Solid(Circle(116, 30, 6), Tan, 2)
        .Solid("M4 116Q20 100 50 98H82V72Q84 50 104 50Q124 52 122 76Q122 116 92 116Z", Tan, 6)
        .Mark(Oval(99, 70, 3, 4.5f), Ink).Mark(Oval(113, 70, 3, 4.5f), Ink).Line("M99 82Q106 89 114 82", 3, Ink)
        .Solid(Circle(50, 66, 38), Orange, 8).Line("M50 68Q60 66 58 57Q52 46 39 54Q28 66 38 81Q54 94 70 79Q82 60 66 42", 5, Bark)
        .Add(Icons.All["level"](), 72, 86, .3f);
}
