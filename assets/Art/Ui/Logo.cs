/*
 * Draws the title in two passes on one canvas: first the ribbon with its mirrored tails, then the
 * letters over it. Each letter becomes a path of its own, is measured, and is set and turned along
 * a wide arc, so spacing comes from the outlines. Draw reads the font from a relative path, so the
 * working directory matters.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>The game's name in gold on a ribbon, with the bell as the dot of its i.</summary>
internal static class Logo
{
    public const int Width = 760, Height = 270;

    private const string Font = "assets/Fonts/PlaypenSans_800ExtraBold.ttf", Name = "Tormelin";

    // Letters and ribbon lie on arcs around a point so far below the first line.
    private const float Radius = 1500, Line = 178;

    public static void Draw(SKCanvas canvas)
    {
        var logo = new Figure();
        foreach (int side in new[] { -1, 1 })
        {
            SKPath Side(SKPath path) => path.Scale(side, 1).Move(Width / 2f, 0);
            logo.Solid(Side(Poly(4, 270, 140, 366, 164, 334, 196, 346, 246, 250, 222)), Red.Dark(.25f), 6)
                .Solid(Side(Poly(1, 250, 222, 256, 196, 298, 212)), Red.Dark(.6f), 0);
        }
        logo.Solid(Svg("M-316 122Q0 56 316 122L298 214Q0 152 -298 214Z").Soft(6).Move(Width / 2f, 0), Red, 9)
            .Line("M60 132Q380 66 700 132M76 202Q380 140 684 202", 3, Gold.Light(.3f)).Draw(canvas, 4, 5);

        using var typeface = SKTypeface.FromFile(Font);
        using var font = new SKFont(typeface, 128);
        // The T is enlarged before anything is measured, so the spacing below already counts its
        // true width.
        var letters = Name.Select((letter, i) => font.GetTextPath($"{letter}").Simplify()!.Scale(i == 0 ? 1.3f : 1)).ToList();
        // The T reaches over the o.
        float[] gaps = [.. letters.Select((_, i) => i == 0 ? -14f : 6)];
        // Starts half the total width left of zero, so that the name is centred.
        float x = -(letters.Sum(letter => letter.TightBounds.Width) + gaps.Sum()) / 2;
        var name = new Figure();
        foreach (var (i, letter) in letters.Index())
        {
            var box = letter.TightBounds;
            // Distance along the arc divided by the radius is the angle: a letter centred at 300
            // gets 0.2 radians, which puts it 298 to the side and 30 lower.
            var (sin, cos) = MathF.SinCos((x + box.Width / 2) / Radius);
            // Cuts away everything above y = -76, the dot, to make room for the bell.
            var shape = (Name[i] == 'i' ? letter.Minus(Box(-50, -200, 150, 124, 0)) : letter).Move(-box.MidX, 0);
            var figure = new Figure().Solid(shape.Move(2, 6), Orange.Dark(.35f), 0).Solid(shape, Gold.Light(.2f), 4)
                .Mark(Box(-100, -30, 200, 60, 0), Orange.Fade(.3f), 12).Mark(Box(-100, -160, 200, 104, 0), Cream.Fade(.45f), 8);
            if (Name[i] == 'i')
                figure.Add(Icons.All["bell"](), -24, -152, 0.55f, 14);
            name.Add(figure, Width / 2f + sin * Radius, Line - 14 + (1 - cos) * Radius, 1, float.RadiansToDegrees(MathF.Asin(sin)));
            x += box.Width + gaps[i];
        }
        name.Draw(canvas, 5, 4);
    }
}
