/*
 * Supplies the sprites of a castle hall: tower, battlements, framed wall, cup, two banners and a
 * star socket. All yields them lazily, each with a name, a size and a callback that composes its
 * Figure only when it is asked to draw. Tower and Battlements share Bricks, which lays the same
 * courses over any masonry, and the colours below keep the pieces matched.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The castle wall between two towers that is the window of the awards, and the banners that hang in it.</summary>
internal static class AwardsHall
{
    private static readonly SKColor Masonry = Sand, Joint = Tan.Dark(.3f), Velvet = Purple.Dark(.45f);

    public static IEnumerable<Sprite> All()
    {
        yield return new("hall-tower", 150, 850, 0, 0, canvas => Tower().Draw(canvas, 3.5f, 5));
        yield return new("hall-battlements", 1130, 120, 0, 0, canvas => Battlements().Draw(canvas, 3.5f, 4));
        yield return new("hall-wall", 160, 160, 50, 50, canvas => Wall().Draw(canvas, 3.5f, 4));
        yield return new("hall-cup", 150, 130, 0, 0, canvas => Cup().Draw(canvas, 3.5f, 4));
        yield return new("hall-banner", 250, 326, 0, 0, canvas => Banner(Cream, Red).Draw(canvas, 3, 5));
        yield return new("hall-banner-gold", 250, 326, 0, 0, canvas => Banner(Gold.Light(.62f), Teal).Draw(canvas, 3, 5));
        yield return new("hall-star-socket", 40, 40, 0, 0, canvas => new Figure().Solid(Star(20, 21, 20, 11, 5, 3), Tan.Dark(.12f), -3).Draw(canvas, 0, 0));
    }

    /// <summary>
    /// Adds to the figure it is given and returns that same figure, so it can stand in the middle
    /// of a chain. The results of Line and Mark are dropped inside because those calls change the
    /// figure in place.
    /// </summary>
    private static Figure Bricks(this Figure wall, float top, float bottom, float width)
    {
        // A course starts wherever its top lies above the bottom, so the last one may reach past
        // it: from 34 to 110 the courses start at 34, 70 and 106, and the last ends at 142.
        for (int row = 0; top + row * 36 < bottom; row++)
        {
            float y = top + row * 36;
            wall.Line($"M0 {y}H{width}", 2.2f, Joint.Fade(.55f));
            // Odd rows start at 45 instead of 14, half a brick of 62 further on, so that the
            // upright joints do not line up.
            for (float x = row % 2 * 31 + 14; x < width; x += 62)
            {
                wall.Line($"M{x} {y}v36", 2.2f, Joint.Fade(.55f));
                // Picks the tinted bricks by arithmetic, so the wall looks irregular but comes out
                // the same at each drawing. In row 0 the bricks at 14, 76 and 138 leave 3, 2 and
                // 1; the one at 200 leaves 0 and is tinted.
                if (((int)x * 7 + row * 3) % 5 == 0)
                    wall.Mark(Box(x + 3, y + 3, 56, 30, 5), Joint.Fade(.2f));
            }
        }
        return wall;
    }

    private static Figure Tower()
    {
        var tower = new Figure().Solid(Box(18, 220, 114, 620, 8), Masonry, 9).Bricks(250, 840, 150).Mark(Box(104, 220, 40, 630, 0), Joint.Fade(.35f), 9);
        // Both windows hang from y, the top of the arch: it springs at y + 28 with radius 28, and
        // the sill at y + 80 covers the feet of the frame.
        foreach (float y in new[] { 330f, 560f })
            tower.Solid($"M47 {y + 84}V{y + 28}A28 28 0 0 1 103 {y + 28}V{y + 84}Z", Wood, 3)
                .Solid($"M55 {y + 78}V{y + 29}A20 20 0 0 1 95 {y + 29}V{y + 78}Z", Gold.Light(.3f), -4).Line($"M75 {y}v80M50 {y + 42}h50", 3.5f, Bark)
                .Solid(Box(40, y + 80, 70, 13, 5), Masonry.Dark(.12f), 3);
        // The order hides the joins: the roof, from y = 52, covers the lower end of the flagpole,
        // which reaches 70, and the bushes come last to cover the foot of the wall at 840.
        return tower.Solid(Box(6, 200, 138, 48, 10), Masonry.Light(.3f), 5).Line("M40 200v48M75 200v48M110 200v48", 2.2f, Joint.Fade(.55f))
            .Solid(Box(72, 0, 6, 70, 3), Wood, 2).Solid("M78 4Q98 -2 108 9T140 16Q124 34 108 30T78 36Z", Red, 4)
            .Solid("M75 52Q96 140 150 200Q75 226 0 200Q54 140 75 52Z", Teal.Dark(.1f), 8)
            .Line("M40 112Q75 126 110 112M20 146Q75 164 130 146M0 176Q75 198 150 176", 3, Teal.Dark(.45f)).Solid(Circle(75, 54, 9), Gold, 4)
            .Solid(Circle(34, 812, 34), Moss, 8).Solid(Circle(116, 816, 32), Moss, 8).Solid(Oval(74, 824, 42, 27), Green, 8)
            .Solid(Circle(30, 802, 6), Pink, 2).Solid(Circle(80, 818, 6), Cream, 2).Solid(Circle(122, 806, 6), Pink, 2);
    }

    private static Figure Battlements()
    {
        var outline = Box(0, 46, 1130, 66, 4);
        // Plus returns the joined path, so it must be assigned back. The eleven teeth overlap the
        // wall from y = 46 to 60 and become one outline with it; the last ends at 1108, which
        // leaves 22 free, as at the left.
        for (int i = 0; i < 11; i++)
            outline = outline.Plus(Box(22 + i * 102, 0, 66, 60, 8));
        return new Figure().Solid(outline, Masonry, 5).Bricks(34, 110, 1130).Solid(Box(0, 100, 1130, 20, 6), Masonry.Light(.3f), 4);
    }

    private static Figure Wall() => new Figure().Solid(Box(0, 0, 160, 160, 8), Masonry, 5).Solid(Box(14, 14, 132, 132, 20), Gold, 3)
        .Solid(Box(20, 20, 120, 120, 15), Velvet, -6).Mark(Box(30, 30, 100, 100, 6), Velvet, 3);

    /// <summary>
    /// The handles and the foot come before the bowl, which covers their inner ends. The right
    /// handle mirrors the left about x = 75, so a change to one needs its counterpart, x becoming
    /// 150 - x.
    /// </summary>
    private static Figure Cup() => new Figure()
        .Solid(Tube("M40 22C0 12 4 66 54 70", 11), Gold.Dark(.12f), 3).Solid(Tube("M110 22C150 12 146 66 96 70", 11), Gold.Dark(.12f), 3)
        .Solid(Poly(4, 67, 78, 83, 78, 92, 116, 58, 116), Gold.Dark(.12f), 4).Solid(Box(42, 110, 66, 20, 6), Gold, 4)
        .Solid("M34 6H116Q118 86 75 90Q32 86 34 6Z", Gold, 9).Shine(Oval(49, 36, 4, 16))
        .Solid(Box(28, 0, 94, 14, 7), Gold.Light(.3f), 3).Solid(Star(75, 46, 21, 11, 5, 3), Red, 4);

    /// <summary>
    /// The gold shape is the larger one below, and shows as a border 7 wide at both sides of the
    /// cloth.
    /// </summary>
    private static Figure Banner(SKColor cloth, SKColor head) => new Figure()
        .Solid(Poly(8, 8, 8, 242, 8, 242, 296, 125, 328, 8, 296), Gold.Dark(.08f), 3)
        .Solid(Poly(6, 15, 8, 235, 8, 235, 290, 125, 320, 15, 290), cloth, 2)
        .Solid("M15 8H235V52Q125 88 15 52Z", head, 4).Line("M15 44Q125 80 235 44", 2.5f, Gold.Light(.3f))
        .Solid(Box(0, 0, 250, 13, 6), Wood, 3).Solid(Circle(2, 6, 9), Gold, 4).Solid(Circle(248, 6, 9), Gold, 4);
}
