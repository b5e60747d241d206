using System.Numerics;

namespace Engine;

public sealed partial class UiInput
{
    private const float HintStrength = 0.5f;

    // What does not fit is left out at the beginning, and after the caret.
    private int first, end;
    private double lastChange;

    protected override void OnUpdate()
    {
        if (Caret != null && Focused == this)
            Caret.Enabled = (Time.Now - lastChange) % 1 < 0.6;
    }

    private void Show()
    {
        lastChange = Time.Now;
        if (!Running || Label is not { } label)
            return;
        bool typing = Focused == this, empty = text.Length == 0;
        label.Alpha = empty ? HintStrength : 1;
        label.Text = empty ? typing ? "" : Hint : Visible(label);
        var (from, to) = line.Marked;
        Caret?.Enabled = typing;
        Marker?.Enabled = typing && to > from;
        if (!typing)
            return;
        PlaceAt(Caret, label, X(line.Caret), X(line.Caret));
        PlaceAt(Marker, label, X(Math.Max(from, first)), X(Math.Min(to, end)));
    }

    private string Visible(UiLabel label)
    {
        first = Math.Min(first, line.Caret);
        float room = Room(label);
        while (first < line.Caret && Measure(first, line.Caret) > room)
            first++;
        end = text.Length;
        while (end > line.Caret && Measure(first, end) > room)
            end--;
        return text[first..end];
    }

    private static float Room(UiLabel label) => label.Box is { Width: > 0 } box ? box.Width : float.PositiveInfinity;

    private float Measure(int from, int to) =>
        Label is { } label && to > from ? TextLayout.Measure(text.AsSpan(from, to - from), label.Face) * label.WantedSize : 0;

    private float X(int letter) => Measure(first, letter);

    private static void PlaceAt(UiWidget? widget, UiLabel label, float from, float to)
    {
        if (widget == null)
            return;
        if (to > from)
            widget.Width = to - from;
        var start = label.Transform.LocalPosition + new Vector3(label.Box.Left, label.Box.Center.Y, 0);
        widget.Pivot = Pivot.Left;
        widget.Transform.LocalPosition = start + new Vector3(from, 0, 0);
    }

    private int LetterUnderPointer()
    {
        if (Label is not { } label)
            return 0;
        float at = UiRoot.PointerIn(label.Transform).X - label.Box.Left;
        int letter = first;
        while (letter < text.Length && X(letter) + Measure(letter, letter + 1) / 2 < at)
            letter++;
        return letter;
    }
}
