using System.Text;

namespace Engine;

/// <summary>A line that is being typed: its caret, what is marked, and what the keys do with it.</summary>
internal sealed class TextField
{
    private string text = "";

    /// <summary>Setting it puts the caret at its end.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = value.Length > MaxLength ? value[..MaxLength] : value;
            Caret = Anchor = text.Length;
        }
    }

    public bool IsSecret { get; init; }

    /// <summary>What the player sees, and may copy.</summary>
    public string Shown => IsSecret ? new string('*', text.Length) : text;

    /// <summary>In characters, like <see cref="Caret"/>.</summary>
    public int MaxLength { get; set; } = 256;

    /// <summary>Told the text so far and the next code point.</summary>
    public Func<string, int, bool>? Accepts { get; set; }

    public int Caret { get; private set; }

    /// <summary>Where the marked part began; equal to the caret when nothing is marked.</summary>
    public int Anchor { get; private set; }

    public (int From, int To) Marked => (Math.Min(Caret, Anchor), Math.Max(Caret, Anchor));

    public void MoveTo(int caret, bool mark)
    {
        Caret = Math.Clamp(caret, 0, text.Length);
        if (!mark)
            Anchor = Caret;
    }

    public void MarkAll() => (Anchor, Caret) = (0, text.Length);

    public void Type(Rune letter)
    {
        var (from, to) = Marked;
        if (Rune.IsControl(letter) || text.Length - (to - from) + letter.Utf16SequenceLength > MaxLength
            || Accepts?.Invoke(text, letter.Value) == false)
        {
            return;
        }

        Replace(letter.ToString());
    }

    public void Press(Keys keys, bool shift, IBackend clipboard)
    {
        var (from, to) = Marked;
        if ((keys & Keys.SelectAll) != 0)
            MarkAll();
        if ((keys & (Keys.Copy | Keys.Cut)) != 0 && to > from)
            clipboard.Clipboard = Shown[from..to];
        if ((keys & Keys.Cut) != 0)
            Replace("");
        if ((keys & Keys.Paste) != 0)
        {
            foreach (var letter in clipboard.Clipboard.EnumerateRunes())
                Type(letter);
        }

        if ((keys & Keys.Backspace) != 0)
            Remove(-1);
        if ((keys & Keys.Delete) != 0)
            Remove(1);
        if ((keys & Keys.Left) != 0)
            MoveTo(shift || from == to ? Beside(-1) : from, shift);
        if ((keys & Keys.Right) != 0)
            MoveTo(shift || from == to ? Beside(1) : to, shift);
        if ((keys & (Keys.Home | Keys.Up)) != 0)
            MoveTo(0, shift);
        if ((keys & (Keys.End | Keys.Down)) != 0)
            MoveTo(text.Length, shift);
    }

    private void Remove(int direction)
    {
        if (Caret == Anchor)
            Anchor = Beside(direction);
        Replace("");
    }

    /// <summary>The place next to the caret; letters of two characters are not torn apart.</summary>
    private int Beside(int direction)
    {
        int place = Math.Clamp(Caret + direction, 0, text.Length);
        return place > 0 && place < text.Length && char.IsLowSurrogate(text[place]) ? place + direction : place;
    }

    private void Replace(string with)
    {
        var (from, to) = Marked;
        text = string.Concat(text.AsSpan(0, from), with, text.AsSpan(to));
        Caret = Anchor = from + with.Length;
    }
}
