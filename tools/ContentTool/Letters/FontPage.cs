/*
 * Makes a font page on which each texel tells how far it lies from the edge of its letter. Draw
 * keeps the letters that the font has, has DrawLetter turn each outline into a field of distances,
 * packs the fields on one page and joins them with the measures of FontMeasures. DrawLetter
 * flattens curves into lines and takes the nearest line for the amount, and the shape itself for
 * the side.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace ContentTool;

/// <summary>Draws a font's letters as distances to their edge and measures them.</summary>
internal static class FontPage
{
    private const int Spread = DistanceFont.Spread, TexelsPerEm = DistanceFont.TexelsPerEm;

    public static DistanceFont Draw(string name, string file, int[] letters)
    {
        using var typeface = SKTypeface.FromFile(file) ?? throw new InvalidDataException($"{file}: not a font.");
        // At this size one unit of an outline is one texel. Hinting is off so that the outlines
        // are not bent to a pixel grid.
        using var outlines = new SKFont(typeface, TexelsPerEm) { Hinting = SKFontHinting.None, Subpixel = true };
        using var measures = FontMeasures.Open(file);
        int[] present = [.. letters.Where(letter => outlines.ContainsGlyph(letter))];

        var drawn = present.Select(letter => DrawLetter(letter, outlines.GetGlyphPath(outlines.GetGlyph(letter)))).ToList();
        // Letters without an outline, such as the space, take no room here but still get a glyph
        // with an advance below. Single throws unless the packer gives exactly one page.
        var page = Packer.Pack(drawn.Where(letter => letter.Width > 0), letter => (letter.Width, letter.Height)).Single();
        byte[] pixels = new byte[page.Width * page.Height * 4];
        var sources = new Dictionary<int, Rect>();
        foreach (var (letter, x, y) in page.Items)
        {
            // The index runs row by row: in a letter 10 wide, 23 is row 2, column 3. All four
            // channels get the same distance.
            for (int i = 0; i < letter.Distances.Length; i++)
                pixels.AsSpan(((y + i / letter.Width) * page.Width + x + i % letter.Width) * 4, 4).Fill(letter.Distances[i]);
            sources[letter.CodePoint] = Rect.InTexture(x, y, letter.Width, letter.Height, page.Width, page.Height);
        }
        return new DistanceFont(name, new Texture(name, new Picture(page.Width, page.Height, pixels)), measures.Ascent, measures.Descent,
            drawn.ToDictionary(letter => letter.CodePoint,
                letter => new Glyph(measures.Advance(letter.CodePoint), letter.Box, sources.GetValueOrDefault(letter.CodePoint))),
            measures.Kerning(present));
    }

    private static DrawnLetter DrawLetter(int codePoint, SKPath? outline)
    {
        if (outline == null || outline.IsEmpty)
            return new DrawnLetter(codePoint, default, 0, 0, []);
        // Strokes of a letter overlap; their edges inside the shape are no edges.
        using var shape = outline.Simplify();
        var bounds = shape.TightBounds;
        // The bounds are rounded outwards and widened by the spread, so the distances can fall to
        // their lowest value before the picture ends.
        var (left, top) = ((int)MathF.Floor(bounds.Left) - Spread, (int)MathF.Floor(bounds.Top) - Spread);
        var (right, bottom) = ((int)MathF.Ceiling(bounds.Right) + Spread, (int)MathF.Ceiling(bounds.Bottom) + Spread);
        var lines = Flatten(shape);
        byte[] distances = new byte[(right - left) * (bottom - top)];
        for (int i = 0; i < distances.Length; i++)
        {
            // Half a texel is added to measure from the texel's centre.
            var at = new Vector2(left + i % (right - left) + 0.5f, top + i / (right - left) + 0.5f);
            float distance = Distance(at, lines) / Spread;
            // The edge is 128; a full spread inside gives 255 and a full spread outside gives 1.
            // Distance never exceeds the spread, so the byte cannot overflow.
            distances[i] = (byte)MathF.Round(128 + (shape.Contains(at.X, at.Y) ? distance : -distance) * 127);
        }
        // Skia's y grows downwards, so top and bottom change places and sign, and the box is then
        // scaled to ems.
        return new DrawnLetter(codePoint, new Rect(left, -bottom, right, -top).Scaled(1f / TexelsPerEm), right - left,
            bottom - top, distances);
    }

    private static List<(Vector2 From, Vector2 To)> Flatten(SKPath path)
    {
        var lines = new List<(Vector2, Vector2)>();
        var points = new SKPoint[4];
        using var curves = path.CreateIterator(forceClose: true);
        for (var verb = curves.Next(points); verb != SKPathVerb.Done; verb = curves.Next(points))
        {
            int order = verb switch
            {
                SKPathVerb.Line => 1,
                SKPathVerb.Quad => 2,
                SKPathVerb.Cubic => 3,
                SKPathVerb.Conic => throw new InvalidDataException("Letters are not made of conics."),
                _ => 0,
            };
            // A line stays one piece and a curve becomes 16. Moves and closes add nothing
            // themselves, since the forced closing edge comes as a line of its own.
            int steps = order <= 1 ? order : 16;
            for (int i = 0; i < steps; i++)
                lines.Add((Bend(points, order, (float)i / steps), Bend(points, order, (i + 1f) / steps)));
        }
        return lines;
    }

    /// <summary>A point of a curve with one to three bends.</summary>
    private static Vector2 Bend(SKPoint[] points, int order, float t)
    {
        // Blends neighbouring points until one is left: a curve with three points gives two, then
        // one. Only the first order + 1 points matter; the rest of the array may be left over from
        // an earlier verb.
        Span<Vector2> left = [.. points.Select(point => new Vector2(point.X, point.Y))];
        for (; order > 0; order--)
        {
            for (int i = 0; i < order; i++)
                left[i] = Vector2.Lerp(left[i], left[i + 1], t);
        }

        return left[0];
    }

    /// <summary>To the nearest line, and at most the spread.</summary>
    private static float Distance(Vector2 point, List<(Vector2 From, Vector2 To)> lines)
    {
        // Starting from the squared spread caps the result. Squares are compared, so only one root
        // is needed at the end.
        float nearest = Spread * Spread;
        foreach (var (from, to) in lines)
        {
            var along = to - from;
            // Clamping keeps the nearest point between the ends of the line. A line of no length
            // would divide zero by zero, so its start is used.
            float length = along.LengthSquared(), t = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - from, along) / length, 0, 1);
            nearest = float.MinNative(nearest, Vector2.DistanceSquared(point, from + along * t));
        }
        return MathF.Sqrt(nearest);
    }

    private sealed record DrawnLetter(int CodePoint, Rect Box, int Width, int Height, byte[] Distances);
}
