/*
 * Fits a label's text into its given size and adds shadow, outline, letters and pictures to a
 * mesh. Build calls Measure, which seeks a size only when Version has changed, then lays the text
 * out again for the drawing methods. They read the one static Layout, so no other label may be
 * laid out between filling it and drawing. Its ems times size give lengths in the label's box.
 */
using System.Numerics;

namespace Engine;

public sealed partial class UiLabel
{
    private const float UsualSize = 8, Smallest = 0.35f, CapitalHeight = 0.7f;

    // All labels share it: a layout is only needed while the label is measured or drawn anew.
    private static readonly TextLayout Layout = new();

    private int measured = -1;
    private float size;
    private Vector2 printed;
    private bool overflows;

    private protected override void Build(UiMesh target)
    {
        Measure();
        if (Letters.IsEmpty)
            return;
        var face = Face;
        // Measure may have returned early while Layout holds another label's text, so it is filled
        // again at the size found.
        Layout.Read(Letters, face, Markup);
        Layout.Wrap(Room);
        BalanceCentredLines();

        var template = Template;
        var color = Color.A > 0 ? Color : template?.Color is { A: > 0 } inherited ? inherited : Color32.White;
        // The whole label is chosen, not just the colour, so that width and colour come from the
        // same one.
        var border = Outline.A > 0 || template == null ? this : template;
        var shade = Shadow.A > 0 || template == null ? this : template;
        DrawPictures(target);
        if (shade.Shadow.A > 0)
        {
            DrawLetters(target, face, shade.Shadow, border.Outline.A > 0 ? border.OutlineWidth : 0, shade.ShadowOffset * size,
                colored: false);
        }

        if (border.Outline.A > 0)
            DrawLetters(target, face, border.Outline, border.OutlineWidth, Vector2.Zero, colored: false);
        DrawLetters(target, face, color, 0, Vector2.Zero, colored: true);
    }

    /// <summary>Where lines stand: -1 at the left, 0 in the middle, 1 at the right.</summary>
    private float Side => Align switch { TextAlign.Left => -1, TextAlign.Center => 0, TextAlign.Right => 1, _ => Pivot.Direction().X };

    /// <summary>
    /// In ems: a width of 200 at size 20 gives 10.001, the extra keeping rounding from breaking a
    /// line that just fits.
    /// </summary>
    private float Room => GivenSize.X > 0 && MaxLines != 1 ? GivenSize.X / size + 0.001f : float.PositiveInfinity;

    private void Measure()
    {
        if (measured == Version)
            return;
        measured = Version;
        var room = GivenSize;
        float full = size = WantedSize;
        Layout.Read(Letters, Face, Markup);
        Layout.Wrap(Room);
        while (!Fits(room) && size > full * Smallest)
        {
            // A single line needs no trying.
            size = Layout.Lines.Length == 1 && room.X > 0 && Layout.Width * size > room.X
                ? Math.Max(room.X / Layout.Width, full * Smallest)
                : size * 0.96f;
            Layout.Wrap(Room);
        }
        overflows = !Fits(room);
        BalanceCentredLines();
        printed = new Vector2(Layout.Width, Layout.Lines.Length * LineHeight) * size;
    }

    private void BalanceCentredLines()
    {
        if (Side == 0)
            Layout.Balance(Room);
    }

    private bool Fits(Vector2 room)
    {
        int lines = Layout.Lines.Length;
        // Zero or less sets no limit. The last line counts as one em, not a LineHeight: three
        // lines need 2 * LineHeight + 1.
        return (room.X <= 0 || (Layout.Width * size <= room.X * 1.001f && !Layout.CutsWord))
            && (room.Y <= 0 || ((lines - 1) * LineHeight + 1) * size <= room.Y * 1.001f)
            && (MaxLines <= 0 || lines <= MaxLines);
    }

    private void DrawLetters(UiMesh target, DistanceFont face, Color32 color, float grow, Vector2 offset, bool colored)
    {
        var (edge, softness) = DistanceFont.Shape(grow, 0);
        var paint = Paint(color);
        for (int line = 0; line < Layout.Lines.Length; line++)
        {
            var pen = Start(line) + offset;
            foreach (ref readonly var item in Layout.Items[Layout.Lines[line].First..Layout.Lines[line].End])
            {
                if (item.Picture == null && face[item.Letter] is { IsBlank: false } glyph)
                {
                    // Advance already holds the kerning, so the box is moved by it before the pen
                    // is.
                    target.Add(face.Texture, glyph.Box.Scaled(size).Moved(pen + new Vector2(item.Kerning * size, 0)), glyph.Source,
                        colored && item.Color.A > 0 ? Paint(item.Color.Faded(color.A / 255f)) : paint, edge, softness);
                }

                pen.X += item.Advance * size;
            }
        }
    }

    private void DrawPictures(UiMesh target)
    {
        var paint = Paint(Color32.White);
        for (int line = 0; line < Layout.Lines.Length; line++)
        {
            var pen = Start(line) + new Vector2(TextLayout.PictureAdvance, CapitalHeight) * size / 2;
            foreach (ref readonly var item in Layout.Items[Layout.Lines[line].First..Layout.Lines[line].End])
            {
                if (item.Picture is { } picture)
                {
                    // The longer side fills PictureSize: 64 by 32 becomes 33 by 16.5 at size 20.
                    var half = picture.Size * (TextLayout.PictureSize * size / Math.Max(picture.Size.X, picture.Size.Y) / 2);
                    target.Add(picture.Texture, new Rect(pen.X - half.X, pen.Y - half.Y, pen.X + half.X, pen.Y + half.Y),
                        picture.Source, paint);
                }
                pen.X += item.Advance * size;
            }
        }
    }

    /// <summary>Left end of a line's baseline. Capitals stand in the middle of their line.</summary>
    private Vector2 Start(int line)
    {
        var box = Box;
        var direction = Pivot.Direction();
        float side = Side;
        float height = Layout.Lines.Length * LineHeight * size;
        // A direction Y of 1 puts the lines at the box's top, 0 in its middle, -1 at its bottom.
        float top = box.Center.Y + height / 2 + direction.Y * (box.Height - height) / 2;
        // In a box 200 wide around 0, a line of 120 begins at -100, -60 or -20 for side -1, 0 or
        // 1.
        return new Vector2(
            box.Center.X + side * box.Width / 2 - (side + 1) / 2 * Layout.Lines[line].Width * size - FirstKerning(line) * size,
            top - ((line + 0.5f) * LineHeight + CapitalHeight / 2) * size);
    }

    /// <summary>
    /// An empty line has no first item to ask.
    /// </summary>
    private static float FirstKerning(int line) => Layout.Lines[line] is var l && l.End > l.First ? Layout.Items[l.First].Kerning : 0;
}
