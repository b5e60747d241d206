/*
 * Measures a font by shaping letters with HarfBuzz and dividing the advances by the units per em.
 * Advance and Kerning both rest on Width, which reuses one buffer, so an instance must not be used
 * by two threads at once. It holds native objects and has to be disposed.
 */
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace ContentTool;

/// <summary>Widths, line heights and kerning of a font, in ems.</summary>
internal sealed class FontMeasures : IDisposable
{
    // Less than this nobody sees.
    private const float SmallestKerning = 0.003f;

    private readonly Blob blob;
    private readonly Face face;
    private readonly Font font;
    private readonly Buffer text = new();

    private FontMeasures(string file)
    {
        blob = Blob.FromFile(file);
        face = new Face(blob, 0);
        font = new Font(face);
        // With this scale HarfBuzz answers in the font's own units, so 500 of 1000 units per em
        // becomes 0.5.
        font.SetScale(face.UnitsPerEm, face.UnitsPerEm);
    }

    public float Ascent => font.TryGetHorizontalFontExtents(out var extents) ? (float)extents.Ascender / face.UnitsPerEm : 1;

    /// <summary>
    /// HarfBuzz gives the descender as negative below the baseline; the sign is turned so that -200
    /// of 1000 becomes 0.2.
    /// </summary>
    public float Descent => font.TryGetHorizontalFontExtents(out var extents) ? (float)-extents.Descender / face.UnitsPerEm : 0;

    public static FontMeasures Open(string file) => new(file);

    public float Advance(int letter) => Width([letter]);

    /// <summary>What a pair is wider than its letters.</summary>
    public Dictionary<(int, int), float> Kerning(int[] letters)
    {
        // The letters must be distinct, or ToDictionary throws. Widths are measured once here,
        // while each ordered pair is shaped below.
        var widths = letters.ToDictionary(letter => letter, Advance);
        var result = new Dictionary<(int, int), float>();
        foreach (int left in letters)
        {
            foreach (int right in letters)
            {
                if (Width([left, right]) - widths[left] - widths[right] is var kerning && Math.Abs(kerning) >= SmallestKerning)
                    result.Add((left, right), kerning);
            }
        }

        return result;
    }

    public void Dispose()
    {
        text.Dispose();
        font.Dispose();
        face.Dispose();
        blob.Dispose();
    }

    private float Width(ReadOnlySpan<int> letters)
    {
        text.ClearContents();
        text.AddCodepoints(letters);
        text.GuessSegmentProperties();
        // Without ligatures and contextual alternates a pair is not merged or swapped for other
        // shapes by these features, which would pass for kerning.
        font.Shape(text, new Feature(new Tag('l', 'i', 'g', 'a'), 0), new Feature(new Tag('c', 'a', 'l', 't'), 0));
        int width = 0;
        foreach (var position in text.GetGlyphPositionSpan())
            width += position.XAdvance;
        return (float)width / face.UnitsPerEm;
    }
}
