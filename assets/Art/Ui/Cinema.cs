/*
 * Supplies the sprites of a small cinema: skies, sun, cloud, hills and hedge for the films, then
 * curtain, valance, rope, lanterns and guests for the room. All yields them lazily with callbacks
 * that draw later; Sky paints straight on the canvas, and the others go through a Figure. Hills
 * and Hedge repeat with a period of Wide, so that copies can stand side by side without a seam.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The lantern cinema, and the scenery of its films. Hills and hedge join their own copies at both sides.</summary>
internal static class Cinema
{
    /// <summary>
    /// The numbers in Ridge and Hedge are tied to this width without naming it: 84 steps of 10, and
    /// 12 bushes of 70, both make 840. Valance relies on it too, as 9 swags of 100 fill Wide + 60.
    /// Change them together.
    /// </summary>
    private const int Wide = 840;

    private static readonly SKColor Velvet = Red.Dark(.12f), Dusk = Mix(Raven, Mix(Purple, Blue, .2f), .2f);

    public static IEnumerable<Sprite> All()
    {
        yield return new("film-sky", 24, 120, 8, 8, canvas => Sky(canvas, Blue.Light(.2f), Blue.Light(.85f)));
        yield return new("film-night", 24, 120, 8, 8, canvas => Sky(canvas, Mix(Blue.Dark(.75f), Raven, .5f), Mix(Purple, Blue, .4f).Dark(.2f)));
        yield return new("film-sun", 90, 90, 0, 0, canvas => new Figure().Solid(Star(45, 45, 47, 35, 12, 4), Gold.Light(.45f), 2).Solid(Circle(45, 45, 30), Gold.Light(.15f), 7).Draw(canvas, 0, 0));
        yield return new("film-cloud", 150, 60, 0, 0, canvas => new Figure()
            .Solid(Box(0, 28, 150, 32, 16).Plus(Circle(48, 30, 24)).Plus(Circle(86, 28, 28)).Plus(Circle(116, 38, 18)), White, 5).Draw(canvas, 0, 0));
        yield return new("film-hills", Wide, 190, 0, 0, canvas => Hills().Draw(canvas, 0, 0));
        yield return new("film-hedge", Wide, 110, 0, 0, canvas => Hedge().Draw(canvas, 2.5f, 0));
        yield return new("film-curtain", 330, 360, 0, 0, canvas => Curtain().Draw(canvas, 2, 0));
        yield return new("film-valance", Wide + 60, 76, 0, 0, canvas => Valance().Draw(canvas, 3, 5));
        yield return new("film-rope", 300, 70, 0, 0, canvas => new Figure().Solid(Tube("M0 0Q110 96 300 60", 3), Tan, 0).Draw(canvas, 1.5f, 0));
        // The index, from 0, becomes part of the sprite's name, so reordering the colours changes
        // which lantern a name gives. Each callback keeps the colour of its own round.
        foreach (var (number, color) in new[] { Orange, Pink, Teal }.Index())
            yield return new($"film-lantern-{number}", 52, 72, 0, 0, canvas => Lantern(color).Draw(canvas, 2.5f, 0));
        // Guests are numbered by the order of Hats(), so a new hat belongs at the end if the
        // existing names are to keep their pictures.
        foreach (var (number, hat) in Hats().Index())
            yield return new($"film-guest-{number}", 130, 150, 0, 0, canvas => Guest(hat).Draw(canvas, 2, 0));
    }

    private static void Sky(SKCanvas canvas, SKColor above, SKColor below)
    {
        // The gradient runs over the full height of 120, the same as the sprite and the rectangle.
        // The shader is declared before the paint that uses it, so it is disposed after it.
        using var shades = SKShader.CreateLinearGradient(new(0, 0), new(0, 120), [above, below], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shades };
        canvas.DrawRect(0, 0, 24, 120, paint);
    }

    /// <summary>Waves that go on beyond both ends, so that the picture's edge cuts through them.</summary>
    private static SKPath Ridge(float top, float height, int waves, float shift) => Poly(0,
    [
        -40, 240,
        .. Enumerable.Range(-4, 93).SelectMany(i => new[] { i * 10f, top + height * (1 + MathF.Sin(i * MathF.Tau * waves / 84 + shift)) / 2 }),
        Wide + 40, 240,
    ]);

    private static Figure Hills()
    {
        // Ridge takes a top, a height, a number of waves and a shift. The number of waves must be
        // whole, for then x = 0 and x = 840 lie a whole number of turns apart and have the same
        // height: the first ridge stands at about y = 57 on both.
        var figure = new Figure().Solid(Ridge(0, 62, 2, 1), Mix(Green, Blue, .35f).Light(.45f), 0).Solid(Ridge(58, 40, 3, 3), Green.Light(.3f), 0);
        // The trees stay clear of both edges, from x = 48 to 774 with their crowns, so none has to
        // be continued in the next copy.
        foreach (var (x, y) in new[] { (62, 96), (96, 88), (330, 98), (372, 90), (404, 104), (640, 92), (760, 118) })
            figure.Solid(Box(x - 3, y, 6, 16, 2), Wood, 1).Solid(Oval(x, y - 8, 14, 17), Moss.Light(.15f), 5);
        // Comes after the trees to cover low feet, such as the trunk at x = 760 that reaches y =
        // 134.
        return figure.Solid(Ridge(122, 20, 2, 5), Green.Light(.08f), 0);
    }

    private static Figure Hedge()
    {
        SKColor[] blossoms = [Pink, White, Gold, Red];
        var figure = new Figure();
        // Bush 0 and bush 12 stand 840 apart and need the same height for the seam to close; the
        // rest by 3 grants this, since 12 is a multiple of 3.
        for (int i = -1; i <= 12; i++)
            figure.Solid(Circle(i * 70, 44 + (i + 12) % 3 * 4, 44), Moss, 9);
        // Starts one bush early and ends one late: the bush at 805 reaches 855, and the one at -35
        // puts the missing 15 at the left edge. Heights alternate by 2, which also divides 12.
        for (int i = -1; i <= 12; i++)
            figure.Solid(Circle(i * 70 + 35, 92 + (i + 12) % 2 * 6, 50), Moss.Dark(.15f), 9);
        // The scatter is worked out from i and thus repeatable: blossom 3 lands at x = 210 + 24 +
        // 1 = 235 and y = 28 + 25 = 53. The gold blossom takes orange as its second colour, so
        // that its two colours differ.
        for (int i = 0; i < 12; i++)
            figure.Add(Harvest.Blossom(blossoms[i % 4], i % 4 == 2 ? Orange : Gold), i * 70 + 24 + i * 7 % 20, 28 + i * 23 % 44, .3f);
        return figure;
    }

    private static Figure Curtain()
    {
        var figure = new Figure();
        for (int i = 0; i < 6; i++)
        {
            // Each fold is 59 wide at a step of 55, so it overlaps the one before and covers part
            // of its dark right side. That is why a fold is finished, shading and hem included,
            // before the next begins.
            figure.Solid(Box(i * 55 - 2, -30, 59, 388, 22), Velvet.Dark(i % 2 * .1f), 12).Mark(Box(i * 55 + 12, 0, 9, 330, 4), Red.Light(.35f).Fade(.6f), 4)
                .Mark(Box(i * 55 + 44, -30, 20, 400, 0), Velvet.Dark(.6f).Fade(.7f), 5).Mark(Box(i * 55 - 4, 330, 64, 9, 0), Gold);
        }
        return figure;
    }

    private static Figure Valance()
    {
        var figure = new Figure();
        for (int i = 0; i < 9; i++)
        {
            // The gold swag hangs lower than the velvet over it and shows as a fringe, 8 deep at
            // the ends and 11 in the middle, where the curves reach y = 73 and 62.
            figure.Solid($"M{i * 100} 10V34Q{i * 100 + 50} 112 {i * 100 + 100} 34V10Z", Gold, 4)
                .Solid($"M{i * 100} 10V26Q{i * 100 + 50} 98 {i * 100 + 100} 26V10Z", Velvet, 8)
                .Line($"M{i * 100 + 10} 20Q{i * 100 + 50} 68 {i * 100 + 90} 20", 3, Velvet.Dark(.4f));
        }
        // Tassels hang only at the inner joints, from 1 to 8, in a loop of their own so that no
        // later swag covers them.
        for (int i = 1; i < 9; i++)
            figure.Solid(Poly(4, i * 100, 30, i * 100 + 8, 60, i * 100 - 8, 60), Gold, 3);
        return figure.Solid(Box(-6, 0, Wide + 72, 20, 10), Wood, 5).Solid(Star(450, 14, 27, 14, soft: 4), Gold, 5);
    }

    private static Figure Lantern(SKColor color) => new Figure().Solid(Tube("M26 0V14M26 58V70", 3), Gold, 0)
        .Solid(Oval(26, 36, 26, 23), color.Light(.15f), 6).Mark(Oval(26, 37, 13, 14), Gold.Light(.75f), 6)
        .Line("M18 14Q4 36 18 58M34 14Q48 36 34 58", 1.5f, color.Dark(.3f)).Solid(Box(16, 10, 20, 7, 3), Bark, 2).Solid(Box(16, 55, 20, 7, 3), Bark, 2);

    /// <summary>What tells the guests apart from behind: a paper hat, a bun, a cap, a hen, curls.</summary>
    private static SKPath[] Hats() =>
    [
        Poly(4, 65, 2, 118, 56, 12, 56),
        Circle(65, 22, 18).Plus(Tube("M40 30L94 8", 5)),
        Box(28, 22, 74, 34, 12).Plus(Box(20, 48, 90, 12, 6)),
        Oval(65, 52, 60, 9).Plus(Oval(65, 30, 22, 15)).Plus(Circle(82, 12, 10)).Plus(Poly(1, 90, 8, 101, 13, 90, 17)).Plus(Poly(3, 36, 10, 56, 24, 46, 36)),
        Circle(36, 54, 17).Plus(Circle(54, 40, 17)).Plus(Circle(78, 40, 17)).Plus(Circle(95, 54, 17)),
    ];

    /// <summary>
    /// Head, ears, hat and shoulders are joined into one path before they are filled, so the guest
    /// is a single silhouette without inner edges. The hat must be given in the guest's own
    /// coordinates. The body runs down to y = 198, so the sprite's edge at 150 cuts it above its
    /// lower round corners.
    /// </summary>
    private static Figure Guest(SKPath hat) => new Figure()
        .Solid(Circle(65, 76, 36).Plus(Oval(65, 80, 43, 9)).Plus(hat).Plus(Box(4, 108, 122, 90, 42)), Dusk, 5);
}
