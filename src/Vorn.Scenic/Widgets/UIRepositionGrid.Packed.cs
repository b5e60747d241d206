using System.Numerics;

namespace Vorn.Scenic;

public sealed partial class UIRepositionGrid
{
    /// <summary>
    /// Rows and columns: each child takes the box of its own widget, whatever its pivot and scale, so nothing shifts while
    /// one of them pops. The widget beside the grid takes the size of them all, and its pivot aligns them.
    /// Of <see cref="Arrangement"/> only the direction counts.
    /// </summary>
    public bool Packs;

    /// <summary>A packed grid that is wider gets smaller as a whole; 0 sets no limit.</summary>
    public float Room;

    /// <summary>A widget that stays higher than the packed grid by <see cref="FramePadding"/>.</summary>
    public UiWidget? Frame;

    public float FramePadding;

    /// <summary>The frame follows the width, not the height.</summary>
    public bool FramesWidth;

    private readonly List<(Transform Cell, Rect Box)> packed = [];

    private void PlacePacked()
    {
        if (Object.Get<UiWidget>() is not { } space)
            throw new InvalidOperationException($"{this}: a grid that packs needs a {nameof(UiSpace)} on its own object.");

        packed.Clear();
        foreach (var cell in cells)
        {
            if (cell.Object.Get<UIRepositionGrid>() is { Packs: true } inner)
                inner.LayOut();
            if (GetBox(cell) is { Width: > 0, Height: > 0 } box)
                packed.Add((cell, box));
        }

        // From here on x runs along the lines and y across them, both in the direction of reading.
        int perLine = MaxPerLine >= 1 ? MaxPerLine : Math.Max(1, packed.Count);
        var whole = Vector2.Zero;
        for (int from = 0; from < packed.Count; from += perLine)
        {
            var line = MeasureLine(from, perLine);
            whole = new Vector2(Math.Max(whole.X, line.X), whole.Y + (from > 0 ? Space : 0) + line.Y);
        }
        Resize(space, Turn(whole));

        var corner = new Vector2(space.Box.Left, space.Box.Top);
        float alignment = (1 + Turn(space.Pivot.Direction() * new Vector2(1, -1)).Y) / 2, across = 0;
        for (int from = 0; from < packed.Count; from += perLine)
        {
            float thickness = MeasureLine(from, perLine).Y, along = 0;
            for (int i = from; i < Math.Min(packed.Count, from + perLine); i++)
            {
                var (cell, box) = packed[i];
                var size = Turn(new Vector2(box.Width, box.Height));
                var at = Turn(new Vector2(along, across + (thickness - size.Y) * alignment));
                Place(cell, corner + new Vector2(at.X - box.Left, -at.Y - box.Top));
                along += size.X + Space;
            }
            across += thickness + Space;
        }
    }

    private Vector2 Turn(Vector2 value) => IsHorizontal ? value : new Vector2(value.Y, value.X);

    private Vector2 MeasureLine(int from, int perLine)
    {
        var line = new Vector2(-Space, 0);
        for (int i = from; i < Math.Min(packed.Count, from + perLine); i++)
        {
            var size = Turn(new Vector2(packed[i].Box.Width, packed[i].Box.Height));
            line = new Vector2(line.X + Space + size.X, Math.Max(line.Y, size.Y));
        }
        return line;
    }

    private void Resize(UiWidget space, Vector2 size)
    {
        if (size == new Vector2(space.Width, space.Height))
            return;

        (space.Width, space.Height) = (size.X, size.Y);
        if (FramesWidth)
            Frame?.Width = size.X + FramePadding;
        else
            Frame?.Height = size.Y + FramePadding;
        if (Room > 0)
            Transform.LocalScale = new Vector3(new Vector2(Math.Min(1, Room / size.X)), 1);
        // The scroll view above has to measure again.
        RepositionNow = true;
    }

    /// <summary>The box of the object's own widget; without one, of all that is shown below it.</summary>
    private static Rect? GetBox(Transform place)
    {
        if (place.Object.Get<UiWidget>() is { } widget)
            return widget.Box;

        Rect? all = null;
        foreach (var child in place)
        {
            if (child.Object.ActiveSelf && GetBox(child)?.Moved(new Vector2(child.LocalPosition.X, child.LocalPosition.Y)) is { } box)
                all = all?.Enclosing(box) ?? box;
        }
        return all;
    }
}
