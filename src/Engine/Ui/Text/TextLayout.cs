using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>
/// Cuts a text into letters, pictures and lines; lengths are in ems. "[RRGGBB]" changes the colour, "[-]" brings the
/// last one back, "{name}" is a picture. What is no markup stays as it is written, so that a mistake can be seen.
/// </summary>
internal sealed class TextLayout
{
    /// <summary>Room that a picture takes in its line, and the larger square that it fills.</summary>
    public const float PictureAdvance = 1.45f, PictureSize = 1.65f;

    private readonly List<TextItem> items = new(256);
    private readonly List<TextLine> lines = new(16);
    private readonly List<Color32> colors = new(4);

    public ReadOnlySpan<TextItem> Items => CollectionsMarshal.AsSpan(items);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public float Width { get; private set; }

    /// <summary>A word had to be cut, because it alone is wider than the room.</summary>
    public bool CutsWord { get; private set; }

    public void Read(ReadOnlySpan<char> text, DistanceFont font, bool markup)
    {
        items.Clear();
        colors.Clear();
        for (int previous = 0; text.Length > 0;)
        {
            if (markup && text[0] == '[' && TakeColor(ref text))
                continue;
            var color = colors.Count > 0 ? colors[^1] : default;
            if (markup && text[0] == '{' && TakePicture(ref text) is { } picture)
            {
                items.Add(new TextItem(0, picture, color, PictureAdvance, 0));
                previous = 0;
                continue;
            }
            Rune.DecodeFromUtf16(text, out var rune, out int length);
            text = text[length..];
            int letter = rune.Value;
            float kerning = font.Kerning(previous, letter);
            items.Add(new TextItem(letter, null, color, letter == '\n' ? 0 : font[letter].Advance + kerning, kerning));
            previous = letter;
        }
    }

    /// <param name="room">Width of a line; infinite where only the text itself breaks.</param>
    public void Wrap(float room)
    {
        lines.Clear();
        (Width, CutsWord) = (0, false);
        int first = 0, afterSpace = -1;
        float width = 0;
        for (int i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.IsBreak)
            {
                EndLine(first, i);
                (first, afterSpace, width) = (i + 1, -1, 0);
                continue;
            }
            width += item.Advance;
            if (item.IsSpace)
            {
                afterSpace = i + 1;
            }
            else if (width > room && i > first)
            {
                CutsWord |= afterSpace < 0;
                int next = afterSpace > 0 ? afterSpace : i;
                EndLine(first, next);
                (first, afterSpace, width) = (next, -1, 0);
                for (int k = next; k <= i; k++)
                    width += items[k].Advance;
            }
        }
        EndLine(first, items.Count);
    }

    /// <summary>After <see cref="Wrap"/>: makes the same number of lines about equally long, so that no word is left alone.</summary>
    public void Balance(float room)
    {
        const float Step = 0.5f;
        int count = lines.Count;
        if (count < 2 || CutsWord || float.IsInfinity(room))
            return;

        for (float narrower = Width - Step; narrower > 0; narrower -= Step)
        {
            Wrap(narrower);
            if (lines.Count > count || CutsWord)
                break;
            room = narrower;
        }
        Wrap(room);
    }

    /// <summary>Width of letters that are shown as they are typed.</summary>
    public static float Measure(ReadOnlySpan<char> text, DistanceFont font)
    {
        float width = 0;
        int previous = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            width += font.Kerning(previous, rune.Value) + font[rune.Value].Advance;
            previous = rune.Value;
        }
        return width;
    }

    private void EndLine(int first, int end)
    {
        int last = end;
        while (last > first && items[last - 1].IsSpace)
            last--;
        float width = 0;
        for (int i = first; i < last; i++)
            width += items[i].Advance;
        // The kerning of the first letter belongs to the line above.
        if (last > first)
            width -= items[first].Kerning;
        lines.Add(new TextLine(first, last, width));
        Width = Math.Max(Width, width);
    }

    private bool TakeColor(ref ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
        {
            if (colors.Count > 0)
                colors.RemoveAt(colors.Count - 1);
            text = text[3..];
            return true;
        }
        if (text is not ['[', _, _, _, _, _, _, ']', ..] || !uint.TryParse(text[1..7], NumberStyles.AllowHexSpecifier, null, out uint rgb))
            return false;
        colors.Add(new Color32((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb));
        text = text[8..];
        return true;
    }

    private static AtlasSprite? TakePicture(ref ReadOnlySpan<char> text)
    {
        int end = text.IndexOf('}');
        if (end < 2 || UiSkin.Find(text[1..end].ToString()) is not { } picture)
            return null;
        text = text[(end + 1)..];
        return picture;
    }
}
