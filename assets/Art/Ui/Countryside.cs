/*
 * Composes a view of hills and castles through an arched window, and a wagon to be used in other
 * pictures. All offers only the view as a sprite; Wagon is handed out as a Figure for callers to
 * place. View layers everything from far to near, and uses Cloud, Tree and Keep, which are drawn
 * in small coordinates of their own and then scaled into the scene.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The view to the neighbours' hills, and the wagon in which a castle moves house.</summary>
internal static class Countryside
{
    public static IEnumerable<Sprite> All()
    {
        yield return new("neighbours-view", 450, 760, 0, 0, canvas => View().Draw(canvas, 3.5f, 4));
    }

    public static Figure Wagon()
    {
        var wagon = new Figure().Solid(Tube("M104 92L123 101", 6), Bark, 2)
            .Solid(Poly(4, 18, 72, 114, 72, 108, 104, 24, 104), Wood, 4).Line("M18 83H114M18 94H114", 1.6f, Bark)
            .Solid(Box(14, 67, 104, 9, 4), Red, 3);
        // The wheels come after the body and cover its lower edge. All spokes are measured from x;
        // the slanted ones go 8 each way, about 11.3 along the slant, to match the straight ones
        // of 11.
        foreach (float x in new[] { 41f, 91f })
            wagon.Solid(Circle(x, 108, 16), Bark, 3).Solid(Circle(x, 108, 11), Tan, -2)
                .Line($"M{x - 11} 108h22M{x} 97v22M{x - 8} 100l16 16M{x + 8} 100l-16 16", 2, Bark).Solid(Circle(x, 108, 3.5f), Gold, 2);
        return wagon;
    }

    private static Figure View()
    {
        // Stands 22 inside the frame at both sides: the arc's radius of 203 is half the distance
        // from 22 to 428.
        var opening = Svg("M22 738V225A203 203 0 0 1 428 225V738Z");
        // Later layers cover earlier ones, so sky, sea, hills and paths must stay in this order.
        // The paths start at the castles' gates and widen towards the viewer, from 9 to 17 and 19.
        var view = new Figure().Solid(Svg("M0 760V225A225 225 0 0 1 450 225V760Z").Soft(14), Wood, 8)
            .Solid(opening, Blue.Light(.4f), -8).Mark(Box(0, 210, 450, 200, 0), Cream.Fade(.75f), 45)
            .Mark(Circle(318, 128, 62), Gold.Light(.6f).Fade(.7f), 16).Mark(Circle(318, 128, 38), Gold.Light(.35f))
            .Mark(Cloud(130, 128, 1), White.Fade(.92f)).Mark(Cloud(372, 222, .62f), White.Fade(.85f))
            .Line("M206 84q11-11 20 0q9-11 20 0M238 186q8-8 15 0q7-8 15 0", 3.5f, Steel)
            .Mark(Box(0, 345, 450, 140, 0), Blue.Light(.12f)).Line("M300 366h44M362 388h46M212 380h34", 4, White.Fade(.7f))
            .Mark(Svg("M0 350Q110 236 236 372L290 600H0Z"), Mix(Green, Teal, .35f).Light(.3f))
            .Mark(Svg("M120 520Q320 330 450 440V640H120Z"), Green.Light(.2f))
            .Mark(Svg("M0 540Q110 470 260 590Q360 560 450 610V760H0Z"), Green)
            .Mark(Svg("M0 690Q180 630 450 716V760H0Z"), Moss)
            .Line("M112 316Q150 380 120 410T120 500", 9, Sand)
            .Line("M332 452Q330 520 280 548T250 620", 17, Sand).Line("M112 590Q150 636 246 628", 19, Sand)
            .Mark(Svg("M236 612Q300 660 190 760H340Q356 650 264 606Z"), Sand);
        // Size grows with y to give depth, for castles and trees alike. A castle's gate lies at
        // (64, 132) in its own coordinates: the blue one's comes to about (335, 451), where the
        // path from (332, 452) begins, so moving a castle means moving its path. The wooden sill
        // comes last and covers the bushes' feet.
        return view.Add(Keep(Purple), 72, 216, .72f).Add(Keep(Blue), 270, 316, 1.02f).Add(Keep(Red), 36, 410, 1.36f)
            .Tree(196, 372, .5f).Tree(52, 366, .45f).Tree(236, 484, .66f).Tree(384, 556, .9f).Tree(376, 690, 1.15f)
            .Solid(Box(108, 640, 11, 92, 3), Bark, 3).Solid(Poly(3, 74, 648, 152, 648, 170, 663, 152, 678, 74, 678), Tan, 3).Line("M86 663h58", 4, Bark)
            .Solid(Circle(58, 718, 24), Moss, 6).Solid(Circle(88, 726, 17), Green, 5).Solid(Circle(52, 710, 5), Pink, 2).Solid(Circle(88, 722, 4.5f), Cream, 2)
            .Solid(Box(0, 730, 450, 30, 10), Wood.Light(.15f), 6);
    }

    /// <summary>
    /// The parts lie around the origin and are scaled before the move, so x and y are the place in
    /// the view whatever the size. Only the path is returned; the caller picks the colour.
    /// </summary>
    private static SKPath Cloud(float x, float y, float size) =>
        Circle(-34, 8, 22).Plus(Circle(0, -4, 32)).Plus(Circle(36, 8, 22)).Plus(Box(-34, 8, 70, 22, 0)).Scale(size).Move(x, y);

    /// <summary>
    /// The origin is at the foot of the trunk, so x and y name the spot on the ground. The crown
    /// reaches 77 above it: at size .5 and y = 372 its top is at 333.5.
    /// </summary>
    private static Figure Tree(this Figure view, float x, float y, float size) => view.Add(
        new Figure().Solid(Box(-6, -26, 12, 30, 3), Bark, 2).Solid(Circle(-14, -36, 18).Plus(Circle(14, -36, 18)).Plus(Circle(0, -56, 21)), Moss, 7),
        x, y, size);

    /// <summary>
    /// Placed by its upper left corner, not by its foot. The middle tower comes first, then the
    /// wall with the gate, then the side towers, which cover the wall's ends and mirror each other
    /// about x = 64.
    /// </summary>
    private static Figure Keep(SKColor roof) => new Figure()
        .Solid(Box(62, 0, 4, 26, 2), Bark, 1).Solid("M66 1L86 8L66 15Z", Gold, 2)
        .Solid(Box(42, 52, 44, 60, 3), Cream, 4).Solid(Poly(3, 64, 16, 93, 58, 35, 58), roof, 5).Solid(Box(58, 64, 12, 16, 6), Gold, -2)
        .Solid(Box(22, 88, 84, 44, 3), Sand, 4).Solid("M52 132V112A12 12 0 0 1 76 112V132Z", Wood, -3)
        .Solid(Box(8, 76, 27, 58, 3), Cream, 4).Solid(Poly(3, 21, 46, 41, 80, 2, 80), roof, 4).Solid(Box(17, 92, 9, 14, 4), Gold, -2)
        .Solid(Box(93, 76, 27, 58, 3), Cream, 4).Solid(Poly(3, 107, 46, 126, 80, 87, 80), roof, 4).Solid(Box(102, 92, 9, 14, 4), Gold, -2);
}
