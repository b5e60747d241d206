/*
 * Yields the sprites of the quest book and of the feast, each with its name, its size and a
 * callback that paints it. Most callbacks build a Figure and draw it at the end; Page, Lines,
 * Bunting, Rays and Glow take the canvas themselves, because they clip it, draw several times or
 * need a paint of their own. Shapes are added from back to front, and no state is shared between
 * sprites.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The big book with its marks, and the ornaments of a level's feast.</summary>
internal static class QuestBook
{
    /// <summary>
    /// An iterator: a sprite is made when the caller asks for it, and its painting waits until the
    /// callback is run.
    /// </summary>
    public static IEnumerable<Sprite> All()
    {
        yield return new("book-mark-new", 48, 48, 0, 0, canvas => Mark(Red).Solid(Poly(3, 18.5f, 9, 29.5f, 9, 27, 29, 21, 29), Cream, 1).Solid(Circle(24, 36, 4.2f), Cream, 1).Draw(canvas, 3, 3));
        yield return new("book-mark-done", 48, 48, 0, 0, canvas => Mark(Green).Solid(Tube("M13 25L21 33L35 15", 8), Cream, 1).Draw(canvas, 3, 3));
        // Radius 18 instead of the 24 in Mark makes this disc smaller than the other two marks in
        // the same 48 square.
        yield return new("book-mark-pending", 48, 48, 0, 0, canvas => new Figure().Solid(Circle(24, 24, 18), Blue, 4).Mark(Circle(15, 24, 3).Plus(Circle(24, 24, 3)).Plus(Circle(33, 24, 3)), Cream).Draw(canvas, 3, 3));
        yield return new("book-cover", 240, 240, 110, 110, canvas => Cover().Draw(canvas, 4, 6));
        yield return new("book-page", 598, 240, 0, 100, Page);
        yield return new("book-ribbon", 44, 100, 0, 0, canvas => new Figure().Solid(Svg("M0 0H44V100L22 80L0 100Z").Soft(3), Red, 4).Draw(canvas, 3, 4));
        // The gap from x 140 to 208 is centred on 174, half of the width of 348.
        yield return new("book-rule", 348, 6, 0, 0, canvas => new Figure().Solid(Tube("M2 3H140M208 3H346", 3), Wood, 0).Draw(canvas, 0, 0));
        // Radius 168 fills the sprite, and the blue disc of 152 leaves a gold rim of 16.
        yield return new("book-medallion", 336, 336, 0, 0, canvas => new Figure().Solid(Circle(168, 168, 168), Gold, 7).Solid(Circle(168, 168, 152), Blue.Light(.5f), -5)
            .Mark(Oval(60, 110, 50, 24).Plus(Circle(62, 90, 26)), White).Mark(Oval(224, 318, 240, 110), Green).Draw(canvas, 3, 4));
        yield return new("book-lines", 490, 580, 0, 0, Lines);
        yield return new("book-quill", 220, 220, 0, 0, canvas => Quill().Draw(canvas, 3, 4));
        yield return new("feast-bunting", 660, 130, 0, 0, Bunting);
        yield return new("feast-lawn", 188, 98, 0, 0, canvas => Lawn().Draw(canvas, 3, 4));
        yield return new("feast-rays", 400, 400, 0, 0, Rays);
        yield return new("feast-scrap", 16, 9, 0, 0, canvas => new Figure().Solid(Box(0, 0, 16, 9, 2), SKColors.White, 0).Draw(canvas, 0, 0));
        yield return new("feast-glow", 128, 128, 0, 0, Glow);
    }

    private static Figure Mark(SKColor color) => new Figure().Solid(Circle(24, 24, 24), color, 4);

    private static Figure Cover()
    {
        var cover = new Figure().Solid(Box(0, 0, 240, 240, 34), Purple.Dark(.15f), 9);
        // The ornament is drawn for the top left corner at the origin, so it must be turned before
        // it is moved; the other way round it would swing away from its corner. It overhangs the
        // cover by 5.
        foreach (var (x, y, angle) in new[] { (0, 0, 0), (240, 0, 90), (240, 240, 180), (0, 240, 270) })
            cover.Solid(Svg("M-5 30Q-5 -5 30 -5H96Q92 40 52 46Q44 90 -5 96Z").Turn(angle).Move(x, y), Gold, 5);
        return cover;
    }

    /// <summary>The right one, cut off at the spine; the left one is its mirror image.</summary>
    private static void Page(SKCanvas canvas)
    {
        // A larger d lowers the sheet and pushes its right edge out: 18 puts that edge at 578 +
        // 16.2 = 594.2, still inside the 598 of the sprite.
        static SKPath Sheet(float d) => Svg($"M-12 {34 + d}H0C120 {-16 + d} 380 {4 + d} {578 + d * .9f} {16 + d}V{206 + d}C380 {194 + d} 120 {174 + d} 0 {222 + d}H-12Z");
        var pages = new Figure();
        // Goes 18, 12, 6, so the deepest sheet comes first and nearer ones cover it. Only 12
        // divides by 12, which makes the middle sheet Sand between two Tan ones.
        for (int d = 18; d > 0; d -= 6)
            pages.Solid(Sheet(d), d % 12 == 0 ? Sand : Tan, 0);
        // Without Save and Restore the clip would stay on the canvas for whatever is drawn next.
        canvas.Save();
        // The sheets begin at x -12; cutting at -1 gives the straight edge at the spine. It must
        // be set before Draw.
        canvas.ClipRect(new SKRect(-1, -20, 620, 260));
        // Both shadows are centred on x 0, so the clip leaves just their right halves.
        pages.Solid(Sheet(0), Parchment, 0).Mark(Box(-22, -100, 44, 440, 0), Wood.Fade(.55f), 20).Mark(Box(-3, -100, 6, 440, 0), Bark.Fade(.5f), 2).Draw(canvas, 3, 3);
        canvas.Restore();
    }

    private static void Lines(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Wood.Fade(.3f) };
        // Ten lines, from y 56 to 56 + 9 * 58 = 578; with a thickness of 2.5 the last one still
        // fits into 580.
        for (int y = 56; y < 580; y += 58)
            canvas.DrawPath(Tube($"M4 {y}H486", 2.5f), paint);
    }

    /// <summary>
    /// The shaft ends at 70, 148, where the gold collar, added later, hides its end.
    /// </summary>
    private static Figure Quill() => new Figure()
        .Solid(Leaf(88, 126, 160, 54, 42), Teal.Light(.2f), 6).Line("M112 76L128 82M132 54L148 60M124 108L122 92M148 84L144 68", 2.5f, Teal.Dark(.25f))
        .Solid(Tube("M70 148L168 38", 5), Cream, 0)
        .Solid("M48 150H92V160Q124 168 122 198Q122 214 104 214H36Q18 214 18 198Q16 168 48 160Z", Purple.Dark(.25f), 8).Shine(Oval(36, 186, 5, 12))
        .Solid(Box(42, 140, 56, 16, 6), Gold, 4).Solid(Star(72, 188, 16, 8, soft: 3), Gold, 3);

    private static void Bunting(SKCanvas canvas)
    {
        SKColor[] colors = [Red, Gold, Teal, Pink, Blue, Orange, Purple];
        for (int i = 0; i < 10; i++)
        {
            // t is the middle of each tenth of the width, .05 to .95, and u is its counterpart in
            // the curve formula.
            float t = (i + .5f) / 10, u = 1 - t;
            // The slope of the cord's curve at t, with the common factor 2 left out; 57.3 turns
            // radians into degrees. For t = .05 it is atan2(78.6, 330), about 13.4 degrees.
            float angle = MathF.Atan2(u * 89 - t * 119, 330) * 57.3f;
            // Places the pennant on the curve of the cord below: t = .05 gives x 33, y 38.4.
            // Changing the cord means changing this and the angle too. The eighth pennant starts
            // the colours again.
            new Figure().Solid(Poly(6, -26, 0, 26, 0, 0, 62).Turn(angle).Move(660 * t, u * u * 30 + 2 * u * t * 119), colors[i % 7], 4).Draw(canvas, 2.5f, 3);
        }
        // Comes last so that the cord covers the upper edges of the pennants.
        new Figure().Solid(Tube("M0 30Q330 119 660 0", 4), Tan, 0).Draw(canvas, 2, 0);
    }

    private static Figure Lawn()
    {
        // The brown oval lies 11 lower than the green one and shows as the edge of the turf.
        var lawn = new Figure().Solid(Oval(94, 54, 92, 43), Wood.Dark(.15f), 4).Solid(Oval(94, 43, 94, 43), Mix(Green, Gold, .18f), 4);
        for (int i = 0; i < 22; i++)
        {
            // Reads as (i * 7) % 10, which scatters the tufts between .6 and .87 of the radius in
            // the same way every time; i = 3 gives .63.
            float far = .6f + i * 7 % 10 * .03f;
            lawn.Mark(Tube("M0 0l-2 -5m5 5l2 -6", 1.6f).Move(94 + MathF.Cos(i * 2.4f) * 94 * far, 45 + MathF.Sin(i * 2.4f) * 43 * far), Moss.Fade(.7f));
        }
        return lawn;
    }

    private static void Rays(SKCanvas canvas)
    {
        // The gradient's radius is half of the sprite, so the rays have faded out where they reach
        // its sides.
        using var shader = SKShader.CreateRadialGradient(new(200, 200), 200, [Cream.Fade(.4f), Cream.Fade(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        // Twenty turns of 18 degrees make the full circle. A wedge is about 9.7 degrees wide,
        // which leaves a gap of about 8.3 before the next.
        for (int i = 0; i < 20; i++)
            canvas.DrawPath(Poly(0, 200, 200, 183, 0, 217, 0).Turn(i * 18, 200, 200), paint);
    }

    private static void Glow(SKCanvas canvas)
    {
        // With no positions given the three colours are spread evenly, at radius 0, 32 and 64.
        using var shader = SKShader.CreateRadialGradient(new(64, 64), 64, [SKColors.White, SKColors.White.Fade(.5f), SKColors.White.Fade(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = shader };
        canvas.DrawCircle(64, 64, 64, paint);
    }
}
