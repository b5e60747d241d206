using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>One dialog on the screen, made of widgets that hang in no scene.</summary>
internal sealed class DialogBox
{
    private const float Width = 260, Edge = 22, Gap = 9, ButtonHeight = 25, LineHeight = 24;
    private static readonly Color32 Ink = new(0x4A, 0x26, 0x17);

    private readonly List<(UiWidget Widget, Vector2 Place)> widgets = [];
    private readonly List<(UiSprite Sprite, Vector2 Place, string Look)> buttons = [];
    private readonly UiMesh mesh = new();
    private readonly UiBackdrop dim = new();
    private readonly UiTexture caret = new() { Color = Ink, Width = 0.8f, Height = 11, Pivot = Pivot.Left };
    private readonly UiTexture marker = new() { Color = new(0x3E, 0xA2, 0xEC, 0x70), Height = 13, Pivot = Pivot.Left };
    private readonly UiLabel typed = new() { Markup = false, FontSize = 9, Pivot = Pivot.Left, Color = Ink };
    private Vector2 lineStart;
    private int pressed = -1;
    private float age;

    public DialogBox(Dialog dialog)
    {
        Dialog = dialog;
        LayOut();
    }

    public Dialog Dialog { get; }

    /// <returns>The number of the chosen button, -1 after Escape, null while the player thinks.</returns>
    public int? Process(InputState input, IBackend backend)
    {
        int over = -1;
        for (int i = 0; i < buttons.Count; i++)
        {
            if (buttons[i].Sprite.Box.Moved(buttons[i].Place).Contains(UiRoot.FromScreen(input.Pointer)))
                over = i;
        }

        // The second half of a double click answers nothing that nobody has read.
        if (input.MouseDown)
            pressed = age < UiEvents.DoubleClickSeconds ? -1 : over;
        age += Time.UnscaledDelta;
        for (int i = 0; i < buttons.Count; i++)
        {
            buttons[i].Sprite.SpriteName = i != over
                ? buttons[i].Look
                : buttons[i].Sprite.Variant(buttons[i].Look, input.MouseHeld && pressed == i ? "-pressed" : "-hover");
        }

        if (input.MouseUp && over >= 0 && over == pressed)
            return over;

        if (Dialog.Line is { } line)
        {
            foreach (int letter in input.Typed)
            {
                if (Rune.IsValid(letter))
                    line.Type(new Rune(letter));
            }

            line.Press(input.KeysDown, input.Shift, backend);
        }
        return (input.KeysDown & Keys.Enter) != 0 ? 0 : (input.KeysDown & Keys.Escape) != 0 && Dialog.Cancelable ? -1 : null;
    }

    public Vector2? PointOf(string button) => Array.IndexOf(Dialog.Buttons, button) is >= 0 and int number
        ? buttons[number].Place * UiRoot.PixelsPerUnit + Screen.Size / 2
        : null;

    public void Draw(IBackend target, double time)
    {
        mesh.Clear();
        (dim.Width, dim.Height) = (UiRoot.Visible.X + 2, UiRoot.Visible.Y + 2);
        Add(dim, Vector2.Zero);
        foreach (var (widget, place) in widgets)
            Add(widget, place);
        if (Dialog.Line is { } line)
            DrawLine(line, time);
        mesh.Draw(target);
    }

    private void LayOut()
    {
        var title = new UiLabel { Text = Dialog.Title, Font = "display", FontSize = 12, Color = Ink, Width = Width - 2 * Edge };
        var text = new UiLabel { Text = Dialog.Text, FontSize = 8.5f, Color = Ink, Width = Width - 2 * Edge };
        float titleHeight = title.Text.Length > 0 ? title.Height + Gap : 0, textHeight = text.Text.Length > 0 ? text.Height + Gap : 0;
        float lineHeight = Dialog.Line != null ? LineHeight + Gap : 0;
        float height = 2 * Edge + titleHeight + textHeight + lineHeight + ButtonHeight, y = height / 2 - Edge;

        widgets.Add((new UiSprite { SpriteName = "window", Width = Width, Height = height }, Vector2.Zero));
        widgets.Add((title, new Vector2(0, y - title.Height / 2)));
        y -= titleHeight;
        widgets.Add((text, new Vector2(0, y - text.Height / 2)));
        y -= textHeight;
        if (Dialog.Line != null)
        {
            widgets.Add(
                (new UiSprite { SpriteName = "inset", Width = Width - 2 * Edge, Height = LineHeight }, new Vector2(0, y - LineHeight / 2)));
            lineStart = new Vector2(Edge + 8 - Width / 2, y - LineHeight / 2);
            y -= lineHeight;
        }
        AddButtons(y - ButtonHeight / 2);
    }

    /// <summary>The first button, which Enter presses too, is green and stands at the right.</summary>
    private void AddButtons(float y)
    {
        int count = Dialog.Buttons.Length;
        float width = Math.Min(110, (Width - 2 * Edge - (count - 1) * Gap) / count);
        for (int i = 0; i < count; i++)
        {
            var place = new Vector2(((count - 1) / 2f - i) * (width + Gap), y);
            string look = i == 0 ? "button-green" : "button-blue";
            var sprite = new UiSprite { SpriteName = look, Width = width, Height = ButtonHeight };
            buttons.Add((sprite, place, look));
            widgets.Add((sprite, place));
            var caption = new UiLabel
            {
                Text = Dialog.Buttons[i],
                FontSize = 9,
                Color = Color32.White,
                Outline = Ink,
                Width = width - 12,
                Height = 12,
            };
            widgets.Add((caption, place + new Vector2(0, 1)));
        }
    }

    private void DrawLine(TextField line, double time)
    {
        const float room = Width - 2 * Edge - 16;
        // The end of a long text is what the player is typing.
        int first = 0;
        while (Measure(line, first, line.Caret) > room)
            first++;
        int end = line.Text.Length;
        while (end > line.Caret && Measure(line, first, end) > room)
            end--;
        typed.Text = line.Text.Length > 0 ? line.Shown[first..end] : Dialog.Hint;
        typed.Alpha = line.Text.Length > 0 ? 1 : 0.5f;
        var (from, to) = line.Marked;
        (from, to) = (Math.Clamp(from, first, end), Math.Clamp(to, first, end));
        if (to > from)
        {
            marker.Width = Measure(line, from, to);
            Add(marker, lineStart + new Vector2(Measure(line, first, from), 0));
        }
        Add(typed, lineStart);
        if (time % 1 < 0.6)
            Add(caret, lineStart + new Vector2(Measure(line, first, line.Caret), 0));
    }

    private float Measure(TextField line, int from, int to) =>
        to > from ? TextLayout.Measure(line.Shown.AsSpan(from, to - from), typed.Face) * typed.WantedSize : 0;

    private void Add(UiWidget widget, Vector2 place) => mesh.Add(widget.Mesh(), Matrix4x4.CreateTranslation(place.X, place.Y, 0), 1);
}
